#pragma once
// Icons that spring out of a point in a ring, gather, fly to another point and fade there.
#include <functional>
#include <vector>

#include "game/ui/flights/icons.h"

// Speeds are ways a second: with 8 each way takes an eighth of a second.
struct BurstMotion {
  float burstSpeed = 8;       // of the way into the ring
  float speed = 8;            // of the flight to the end
  float burstDistance = 110;  // interface units to the outer edge of the ring; the inner one is half as far
  float duration = 0.6f;      // seconds in which an icon fades

  // The moment at which an icon leaves the ring, and the length of its whole way.
  float Leaves() const { return 2 / burstSpeed; }
  float Length() const;
  // Seconds between two of so many icons.
  float Pause(int count) const { return duration / (static_cast<float>(count) * 2.5f); }
};

// The bursts of one component. They run in real time and go on while the component is hidden: what waits for
// their end may be a reward. Several may run at once.
class IconBurst {
 public:
  explicit IconBurst(engine::Component* owner) : owner_(owner) {}

  struct Run {
    engine::Ref<engine::Object> icon;  // the template
    glm::vec3 start, end;              // world positions
    BurstMotion motion;
    std::vector<int> waves;          // the number of icons of each
    std::function<void()> arrived;   // for each icon
    std::function<void()> allLeft;   // with the last icon
    std::function<void()> finished;  // all icons have vanished
  };
  void Start(Run run);
  // Lets it sparkle where the icons appear.
  void ShowSparkle(glm::vec3 position);

 private:
  struct Flying;
  void Launch(const std::shared_ptr<Flying>& run, int degrees);

  engine::Component* owner_;
  IconPool pool_;
  engine::Ref<engine::Object> sparkle_;
  bool hasSparkle_ = true;
};
