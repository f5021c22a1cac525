/*
 * Throws icons out into a ring, then sends them to a common end while they fade. Start plans the
 * whole run in advance with real-time timers: one for each launch, one when the last has left and
 * one for the end. Launch takes an icon from the pool and builds its sequence. The timers share
 * one Flying, which collects the icons so that the end can give them back together.
 */
#include "game/ui/flights/icon_burst.h"

#include <algorithm>
#include <glm/trigonometric.hpp>
#include <memory>
#include <numeric>

#include "engine/core/random.h"
#include "engine/layout/layouts.h"
#include "engine/tween/objects.h"
#include "engine/tween/sequence.h"

using namespace engine;

struct IconBurst::Flying : Run {
  explicit Flying(Run run) : Run(std::move(run)) {}
  std::vector<Ref<Object>> icons;
};

// The flight takes 1 / speed seconds and the fade its duration; the longer one counts, or icons
// would return to the pool too early.
float BurstMotion::Length() const { return Leaves() + std::max(1 / speed, duration); }

void IconBurst::Start(Run run) {
  auto flying = std::make_shared<Flying>(std::move(run));
  auto at = [&](float seconds, std::function<void()> call) {
    tween::After(owner_, seconds, std::move(call)).RealTime();
  };
  float time = 0;
  for (int count : flying->waves) {
    // Each direction of the ring once, in whole degrees.
    std::vector<int> directions(static_cast<std::size_t>(count));
    std::iota(directions.begin(), directions.end(), 0);
    Random::Shuffle(directions);
    for (int direction : directions) {
      // The time runs on across waves, so a wave begins after the one before it.
      time += flying->motion.Pause(count);
      // Whole division comes first: 10 icons stand 36 degrees apart, 7 stand 51 apart with the
      // last at 306.
      at(time, [this, flying, degrees = 360 / count * direction] { Launch(flying, degrees); });
    }
  }
  at(time, [flying] {
    if (flying->allLeft) flying->allLeft();
  });
  at(time + flying->motion.Length(), [this, flying] {
    for (const auto& icon : flying->icons)
      if (icon) pool_.GiveBack(icon.Get());
    if (flying->finished) flying->finished();
  });
}

void IconBurst::Launch(const std::shared_ptr<Flying>& run, int degrees) {
  const BurstMotion& motion = run->motion;
  Object* below = owner_->GetObject();
  Object* icon = pool_.Take(*run->icon, below, run->start);
  run->icons.push_back(icon);
  auto* look = icon->GetOrAdd<ItemHandler>();
  // A pooled icon may still be faded from its last flight.
  look->resetColor(icon->GetInChildren<Image>());
  if (sparkle_) sparkle_->SetSiblingIndex(-1);

  // Counter-clockwise from the top.
  const float angle = glm::radians(static_cast<float>(degrees));
  const float distance = Random::Range(motion.burstDistance * 0.5f, motion.burstDistance) * UnitSize(*below);
  // 0 degrees points up and 90 to the left.
  const glm::vec3 ring = run->start + glm::vec3(-glm::sin(angle), glm::cos(angle), 0) * distance;
  Tween flight = tween::MoveWorld(icon, run->end, 1 / motion.speed);
  if (run->arrived) flight.OnComplete(run->arrived);
  Sequence(icon)
      .Insert(0, tween::MoveWorld(icon, ring, 1 / motion.burstSpeed))
      .Insert(motion.Leaves(), flight)
      .Insert(motion.Leaves(), look->Fade(motion.duration))
      .RealTime();
}

void IconBurst::ShowSparkle(glm::vec3 position) {
  if (!sparkle_ && hasSparkle_) {
    sparkle_ = Layouts::Make("effects/SourceBlastEffect", owner_->GetObject());
    // Remembers a failed load, so that later bursts do not try again.
    hasSparkle_ = sparkle_ != nullptr;
  }
  if (!sparkle_) return;
  sparkle_->SetWorldPosition(position);
  sparkle_->SetActive(false);  // begins anew when it is shown already
  sparkle_->SetActive(true);
}
