#pragma once
// Movements of objects: place, turn and size, in their parent's space unless "World" says otherwise.
#include <glm/vec3.hpp>
#include <vector>

#include "engine/tween/tween.h"

namespace engine::tween {

Tween Move(Object* object, glm::vec3 to, float seconds);
Tween MoveX(Object* object, float to, float seconds);
Tween MoveY(Object* object, float to, float seconds);
Tween MoveWorld(Object* object, glm::vec3 to, float seconds);
// Through all points on a smooth course, at an even speed before the ease. It starts where the object is.
Tween MovePath(Object* object, std::vector<glm::vec3> points, float seconds);
Tween MoveWorldPath(Object* object, std::vector<glm::vec3> points, float seconds);

Tween Scale(Object* object, glm::vec3 to, float seconds);
inline Tween Scale(Object* object, float to, float seconds) { return Scale(object, glm::vec3(to), seconds); }
Tween ScaleX(Object* object, float to, float seconds);
Tween ScaleY(Object* object, float to, float seconds);

// Degrees, counter-clockwise; more than a full turn is turned as written.
Tween Rotate(Object* object, glm::vec3 to, float seconds);
Tween RotateZ(Object* object, float to, float seconds);

// Swings around the present value, ever less, and ends there: so many swings a second, of which those
// backwards are weaker by the elasticity.
Tween PunchScale(Object* object, glm::vec3 by, float seconds, int vibrato = 10, float elasticity = 1);
Tween PunchPosition(Object* object, glm::vec3 by, float seconds, int vibrato = 10, float elasticity = 1);
Tween PunchRotation(Object* object, glm::vec3 by, float seconds, int vibrato = 10, float elasticity = 1);

// Jolts in random directions, ever less, and ends at the present value.
Tween ShakePosition(Object* object, glm::vec3 strength, float seconds, int vibrato = 10);
Tween ShakeRotation(Object* object, glm::vec3 strength, float seconds, int vibrato = 10);

}  // namespace engine::tween
