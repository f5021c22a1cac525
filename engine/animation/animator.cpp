/*
 * Plays one named state at a time by applying the curves of its tracks to objects. OnEnable, Play,
 * Trigger and SetSwitch all change the state through Enter, which puts moved objects back, resets
 * the time and shows the first values. OnUpdate then advances the time, and loops, stops or goes
 * on to the next state at the end. X and Y are offsets from a rest position kept for each object,
 * while the other properties are set outright.
 */
#include "engine/animation/animator.h"

#include <algorithm>
#include <cmath>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/render/sprite_renderer.h"
#include "engine/time/clock.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/graphic.h"

namespace engine {

COMPONENT(Animator, (speed, state_), (Play, Trigger))

namespace {

// The first that is found takes the value, so a fade group goes before a graphic on the same
// object. With none of the three nothing happens.
void SetAlpha(const Object& target, float alpha) {
  if (auto* group = target.Get<FadeGroup>()) group->SetAlpha(alpha);
  else if (auto* graphic = target.Get<Graphic>()) graphic->SetAlpha(alpha);
  else if (auto* renderer = target.Get<SpriteRenderer>()) renderer->color.a = alpha;
}

}  // namespace

float AnimationState::Length() const {
  float length = 0;
  // The longest curve decides. Its last point is taken as its end, so points must be in order of
  // time. Without any points the length is 0.
  for (const AnimationTrack& part : track)
    if (!part.curve.Empty()) length = std::max(length, part.curve.Points().back().time);
  return length;
}

const std::string& Animator::Current() const {
  static const std::string none;
  return state_.empty() ? none : state_[current_].name;
}

void Animator::OnEnable() {
  if (!state_.empty()) Enter(0);
}

void Animator::Play(std::string name) {
  auto found = std::ranges::find(state_, name, &AnimationState::name);
  if (found == state_.end()) return LogError("{} has no animation {}", GetObject()->Path(), name);
  Enter(static_cast<std::size_t>(found - state_.begin()));
}

void Animator::Trigger(std::string name) {
  auto found = std::ranges::find(state_, name, &AnimationState::when);
  if (found == state_.end()) return LogError("No animation of {} waits for {}", GetObject()->Path(), name);
  Enter(static_cast<std::size_t>(found - state_.begin()));
}

// Switching on again does not restart the state, and switching off matters only while that very
// state is shown.
void Animator::SetSwitch(const std::string& name, bool on) {
  bool isShown = !state_.empty() && state_[current_].when == name;
  if (on && !isShown) Trigger(name);
  if (!on && isShown) Enter(0);
}

void Animator::Enter(std::size_t state) {
  // What the last state moved goes back to its rest.
  for (const AnimationTrack& track : state_[current_].track) {
    // Only X and Y are put back. Scale, turn, alpha and activity stay as the old state left them,
    // unless the new one has tracks for them.
    Object* target = track.target ? track.target.Get() : GetObject();
    const Rest& rest = RestOf(*target);
    glm::vec3 position = target->LocalPosition();
    if (track.property == AnimatedProperty::X) target->SetLocalPosition({rest.x, position.y, position.z});
    if (track.property == AnimatedProperty::Y) target->SetLocalPosition({position.x, rest.y, position.z});
  }
  current_ = state;
  time_ = 0;
  playing_ = true;
  Show();
}

void Animator::OnUpdate() {
  if (!playing_) return;
  const AnimationState& state = state_[current_];
  float length = state.Length();
  time_ += Time::Delta() * speed;
  if (time_ < length) return Show();
  if (state.loop) {
    // Keeps what ran over: 1.05 in a loop of length 1 goes on at 0.05. A length of 0 is left out,
    // as fmod would give no number.
    time_ = length > 0 ? std::fmod(time_, length) : 0;
    return Show();
  }
  // Stops exactly at the end, so the last values are shown however long the frame was.
  time_ = length;
  Show();
  // Must come before Play, which sets it again for the next state.
  playing_ = false;
  std::string name = state.name, next = state.next;
  if (!next.empty()) Play(next);
  // Raised last, so a listener that plays something else has its way over the next state.
  finished.Raise(name);
}

// The position at the first request stays the rest for good. If other code moves the object later,
// the tracks still count from the old place.
const Animator::Rest& Animator::RestOf(Object& target) {
  for (const Rest& known : rests_)
    if (known.target == &target) return known;
  glm::vec3 position = target.LocalPosition();
  return rests_.emplace_back(Rest{&target, position.x, position.y});
}

void Animator::Show() {
  for (const AnimationTrack& track : state_[current_].track) {
    Object* target = track.target ? track.target.Get() : GetObject();
    float value = track.curve.At(time_);
    // Read anew for each track, so a Y track keeps the x that an X track of the same object has
    // just set.
    glm::vec3 position = target->LocalPosition(), scale = target->LocalScale(),
              turn = target->LocalRotation();
    switch (track.property) {
      case AnimatedProperty::X:
        // Counted from the rest and not from the present place, or the offsets would add up: rest
        // 100 and value 20 give 120 in every frame.
        target->SetLocalPosition({RestOf(*target).x + value, position.y, position.z});
        break;
      case AnimatedProperty::Y:
        target->SetLocalPosition({position.x, RestOf(*target).y + value, position.z});
        break;
      case AnimatedProperty::Scale: target->SetLocalScale({value, value, scale.z}); break;
      case AnimatedProperty::ScaleX: target->SetLocalScale({value, scale.y, scale.z}); break;
      case AnimatedProperty::ScaleY: target->SetLocalScale({scale.x, value, scale.z}); break;
      case AnimatedProperty::Turn: target->SetLocalRotation({turn.x, turn.y, value}); break;
      case AnimatedProperty::Alpha: SetAlpha(*target, value); break;
      case AnimatedProperty::Active: target->SetActive(value > 0); break;
    }
  }
}

}  // namespace engine
