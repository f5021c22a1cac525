#pragma once
// Small animations that are written in layouts.
//
//   <image name="Claim">
//     <Animator>
//       <state name="Rest"/>
//       <state name="Pulse" when="Animate" loop="yes">
//         <track property="Scale" curve="0 1, 0.3 1.1, 0.6 1"/>
//         <track target="@Glow" property="Alpha" curve="0 0, 0.3 1, 0.6 0"/>
//       </state>
//     </Animator>
//   </image>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "engine/tween/ease.h"

namespace engine {

// X and Y are offsets from where the target stands at rest, in interface units or those of the world. Turn is
// in degrees. Active hides the target while the curve is at 0.
enum class AnimatedProperty { X, Y, Scale, ScaleX, ScaleY, Turn, Alpha, Active };
DESCRIBE_ENUM(AnimatedProperty, X, Y, Scale, ScaleX, ScaleY, Turn, Alpha, Active)

struct AnimationTrack {
  Ref<Object> target;  // none: the animator's own object
  AnimatedProperty property = AnimatedProperty::Scale;
  Curve curve;  // over seconds
};
DESCRIBE(AnimationTrack, target, property, curve)

struct AnimationState {
  std::string name;
  std::string when;  // the switch or trigger that leads here from any other state
  std::string next;  // follows at the end; none: it stays at the end
  bool loop = false;
  std::vector<AnimationTrack> track;

  float Length() const;
};
DESCRIBE(AnimationState, name, when, next, loop, track)

// Shows one of its states at a time, beginning with the first.
class Animator final : public Component {
 public:
  COMPONENT_TYPE(Animator)

  float speed = 1;
  // Told at the end of each state that does not loop, with its name.
  Event<const std::string&> finished;

  // From its beginning, also when it is shown already. An unknown name is an error in the log.
  void Play(std::string name);
  // Leads to the state with this "when".
  void Trigger(std::string name);
  // On: the same. Off: back to the first state when that one is shown.
  void SetSwitch(const std::string& name, bool on);
  const std::string& Current() const;
  bool IsPlaying() const { return playing_; }

  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Enter(std::size_t state);
  void Show();
  // Where the targets stand when nothing moves them.
  struct Rest {
    Ref<Object> target;
    float x, y;
  };
  const Rest& RestOf(Object& target);

  std::vector<AnimationState> state_;
  std::vector<Rest> rests_;
  std::size_t current_ = 0;
  float time_ = 0;
  bool playing_ = false;
};

}  // namespace engine
