#pragma once
// What the pointer can hit in the world.
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <vector>

#include "engine/object/component.h"
#include "engine/object/layers.h"

namespace engine {

class Camera;
class Collider;

struct Hit {
  Collider* collider;
  Object* object;
  glm::vec3 point;  // in the world
  float distance;   // from the camera, along its view
};

// Base of flat shapes in the plane of their object.
class Collider : public Component {
 public:
  void OnEnable() override;
  void OnDisable() override;

  // Everything below a point of the screen, in pixels from the lower left, always in the same order: nearer
  // ones first; at one distance the higher sorting order, then what was made later.
  static std::vector<Hit> Under(const Camera& camera, glm::vec2 pixel, const LayerMask& layers = {});

 protected:
  // Whether it covers a point of the object's own space.
  virtual bool Covers(glm::vec2 point) const = 0;

 private:
  unsigned serial_ = 0;
};

class BoxCollider final : public Collider {
 public:
  COMPONENT_TYPE(BoxCollider)
  glm::vec2 offset{0, 0};
  // Zero: the rectangle of the object's sprite.
  glm::vec2 size{0, 0};

 private:
  bool Covers(glm::vec2 point) const override;
};

class CircleCollider final : public Collider {
 public:
  COMPONENT_TYPE(CircleCollider)
  glm::vec2 offset{0, 0};
  float radius = 0.5f;

 private:
  bool Covers(glm::vec2 point) const override;
};

}  // namespace engine
