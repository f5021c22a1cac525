#pragma once
// Holes in a garment. A cut-out's own sprite is never seen: its shape and place go to the garment's material.
#include <vector>

#include "engine/object/component.h"
#include "engine/render/material.h"
#include "engine/render/sprite_renderer.h"

// A hole as "Custom/MultiCutoutShader" wants it.
struct Hole {
  // Where a renderer's sprite, which it must have, lies in the world.
  explicit Hole(const engine::SpriteRenderer& cutout);
  glm::vec4 place;  // middle and size
  glm::vec3 shape;  // left, top and width in its texture
  float angle;
};

// Beside the base dress. All cut-outs have their shapes in one texture.
class MultiCutoutManager : public engine::Component {
 public:
  static constexpr std::size_t MAX_CUTOUTS = 100;  // later ones cut nothing

  // One that is destroyed cuts no more.
  void AddCutout(engine::SpriteRenderer& cutout);
  // The dress, and each pattern on it.
  void AddTarget(engine::SpriteRenderer& target) { target.material = &material_; }

  // The holes are places of the world, so they follow after all that moves the model.
  void OnLateUpdate() override;

 private:
  std::vector<engine::Ref<engine::SpriteRenderer>> cutoutRenderers;
  engine::Material material_{"Custom/MultiCutoutShader"};
  std::vector<glm::vec4> cutoutData, cutoutUVs;
};
