/*
 * Builds the tweens that move, turn and scale objects from a few shared helpers, which take a
 * reader and a setter for one property. Plain movements go through Tween::To. Punches, shakes and
 * paths bring tracks of their own: Begin notes where the object is, and Show works out the value
 * for a progress. Begin can run a second time after a delay or inside a sequence, so a track must
 * keep what it needs to begin again.
 */
#include "engine/tween/objects.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/random.h"
#include "engine/object/object.h"
#include "engine/tween/path.h"

namespace engine::tween {

namespace {

using Read = glm::vec3 (*)(const Object&);
using Write = void (Object::*)(glm::vec3);

// The function pointer and member pointer are captured by value, since the tween outlives this
// call.
Tween Whole(Object* object, Read read, Write write, glm::vec3 to, float seconds) {
  return Tween::To(
      object, [=] { return read(*object); }, to, seconds,
      [=](const glm::vec3& value) { (object->*write)(value); });
}

// Moves one component of a vector: 0 is x, 1 is y, 2 is z.
Tween Axis(Object* object, Read read, Write write, int axis, float to, float seconds) {
  return Tween::To(
      object, [=] { return read(*object)[axis]; }, to, seconds,
      [=](float value) {
        // The vector is read anew at each step, so the other two axes keep what other tweens or
        // code gave them. With MoveX at 5, an object at (1, 2, 3) is set to (5, 2, 3).
        glm::vec3 all = read(*object);
        all[axis] = value;
        (object->*write)(all);
      });
}

// Leaves a value, and comes back to it by the end.
template <class Offset>
struct Swing : TweenTrack {
  Swing(Object* object, Read read, Write write, Offset offset)
      : object(object), read(read), write(write), offset(std::move(offset)) {}
  // The offsets are added to this value and never to the current one, so steps do not pile up.
  void Begin() override { rest = read(*object); }
  // At both ends the rest value itself is written, so no rounding is left behind. An ease that
  // overshoots 0 or 1 also gives the rest value, and the offset function sees only progress
  // strictly between them.
  void Show(float progress) override {
    (object->*write)(progress <= 0 || progress >= 1 ? rest : rest + offset(progress));
  }
  Object* object;
  Read read;
  Write write;
  Offset offset;
  glm::vec3 rest{0};
};

Tween Punch(Object* object, Read read, Write write, glm::vec3 by, float seconds, int vibrato,
            float elasticity) {
  // Counts half waves, at least two so that it goes both ways. A vibrato of 10 over 0.5 seconds
  // makes 5.
  float swings = std::max(2.0f, std::round(static_cast<float>(vibrato) * seconds));
  auto offset = [=](float progress) {
    // The sine swings and the second factor lets it die away. With 5 swings, progress 0.1 gives 1
    // * 0.9 = 0.9 of the strength, and progress 0.3 gives -0.7, which an elasticity of 0.5 reduces
    // to -0.35.
    float wave = std::sin(progress * swings * std::numbers::pi_v<float>) * (1 - progress);
    return by * (wave < 0 ? wave * elasticity : wave);
  };
  return Tween::Start(object, seconds,
                      std::make_unique<Swing<decltype(offset)>>(object, read, write, offset));
}

// The jolts are drawn once, when the tween is made, so repeated loops show the same shake.
Tween Shake(Object* object, Read read, Write write, glm::vec3 strength, float seconds, int vibrato) {
  // A jolt for each moment, and the rest position at both ends.
  int jolts = std::max(2, static_cast<int>(std::round(static_cast<float>(vibrato) * seconds)));
  // One more entry than jolts; the first and last stay zero, so the shake leaves from rest and
  // returns to it.
  std::vector<glm::vec3> moments(jolts + 1, glm::vec3(0));
  for (int i = 1; i < jolts; ++i) {
    // The range shrinks evenly: with 5 jolts and a strength of 10, the first lies within 8 either
    // way and the fourth within 2. An axis without strength draws no random number.
    float left = 1 - static_cast<float>(i) / static_cast<float>(jolts);
    for (int axis = 0; axis < 3; ++axis)
      moments[i][axis] = strength[axis] == 0 ? 0 : strength[axis] * left * Random::Range(-1.0f, 1.0f);
  }
  auto offset = [moments = std::move(moments), jolts](float progress) {
    float at = progress * static_cast<float>(jolts);
    // The limit keeps i + 1 inside the list should rounding bring the product up to the number of
    // jolts. With 5 jolts, progress 0.5 is 2.5, halfway from moment 2 to moment 3.
    int i = std::min(static_cast<int>(at), jolts - 1);
    return Blend(moments[i], moments[i + 1], at - static_cast<float>(i));
  };
  return Tween::Start(object, seconds,
                      std::make_unique<Swing<decltype(offset)>>(object, read, write, offset));
}

// Follows a curve through the given points, in world or parent space. Without points the curve is
// the start alone, and the object stays there.
struct PathTrack : TweenTrack {
  PathTrack(Object* object, bool inWorld, std::vector<glm::vec3> points)
      : object(object), inWorld(inWorld), points(std::move(points)) {}
  void Begin() override {
    std::vector<glm::vec3> all{inWorld ? object->WorldPosition() : object->LocalPosition()};
    // Copied, not moved: a later Begin builds the path again from the same points and a new start.
    all.insert(all.end(), points.begin(), points.end());
    path = SmoothPath(std::move(all));
  }
  void Show(float progress) override {
    // The path holds its end points for progress outside 0 to 1, so an overshooting ease does not
    // carry the object past them.
    inWorld ? object->SetWorldPosition(path.At(progress)) : object->SetLocalPosition(path.At(progress));
  }
  Object* object;
  bool inWorld;
  std::vector<glm::vec3> points;
  SmoothPath path;
};

// Lambdas without captures turn into plain function pointers, which lets one Read type serve all
// three properties.
constexpr Read position = [](const Object& object) -> glm::vec3 { return object.LocalPosition(); };
constexpr Read rotation = [](const Object& object) -> glm::vec3 { return object.LocalRotation(); };
constexpr Read scale = [](const Object& object) -> glm::vec3 { return object.LocalScale(); };
constexpr Write setPosition = &Object::SetLocalPosition, setRotation = &Object::SetLocalRotation,
                setScale = &Object::SetLocalScale;

}  // namespace

Tween Move(Object* object, glm::vec3 to, float seconds) {
  return Whole(object, position, setPosition, to, seconds);
}
Tween MoveX(Object* object, float to, float seconds) {
  return Axis(object, position, setPosition, 0, to, seconds);
}
Tween MoveY(Object* object, float to, float seconds) {
  return Axis(object, position, setPosition, 1, to, seconds);
}
// Start and steps are both in world coordinates, so the course does not depend on the parent's
// place.
Tween MoveWorld(Object* object, glm::vec3 to, float seconds) {
  return Tween::To(
      object, [object] { return object->WorldPosition(); }, to, seconds,
      [object](const glm::vec3& value) { object->SetWorldPosition(value); });
}
Tween MovePath(Object* object, std::vector<glm::vec3> points, float seconds) {
  return Tween::Start(object, seconds, std::make_unique<PathTrack>(object, false, std::move(points)));
}
Tween MoveWorldPath(Object* object, std::vector<glm::vec3> points, float seconds) {
  return Tween::Start(object, seconds, std::make_unique<PathTrack>(object, true, std::move(points)));
}

Tween Scale(Object* object, glm::vec3 to, float seconds) {
  return Whole(object, scale, setScale, to, seconds);
}
Tween ScaleX(Object* object, float to, float seconds) {
  return Axis(object, scale, setScale, 0, to, seconds);
}
Tween ScaleY(Object* object, float to, float seconds) {
  return Axis(object, scale, setScale, 1, to, seconds);
}

// The three angles are blended as plain numbers, without seeking the shorter way: from 350 to 10
// it turns back through 340 degrees.
Tween Rotate(Object* object, glm::vec3 to, float seconds) {
  return Whole(object, rotation, setRotation, to, seconds);
}
Tween RotateZ(Object* object, float to, float seconds) {
  return Axis(object, rotation, setRotation, 2, to, seconds);
}

Tween PunchScale(Object* object, glm::vec3 by, float seconds, int vibrato, float elasticity) {
  return Punch(object, scale, setScale, by, seconds, vibrato, elasticity);
}
Tween PunchPosition(Object* object, glm::vec3 by, float seconds, int vibrato, float elasticity) {
  return Punch(object, position, setPosition, by, seconds, vibrato, elasticity);
}
Tween PunchRotation(Object* object, glm::vec3 by, float seconds, int vibrato, float elasticity) {
  return Punch(object, rotation, setRotation, by, seconds, vibrato, elasticity);
}

Tween ShakePosition(Object* object, glm::vec3 strength, float seconds, int vibrato) {
  return Shake(object, position, setPosition, strength, seconds, vibrato);
}
Tween ShakeRotation(Object* object, glm::vec3 strength, float seconds, int vibrato) {
  return Shake(object, rotation, setRotation, strength, seconds, vibrato);
}

}  // namespace engine::tween
