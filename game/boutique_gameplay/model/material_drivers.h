#pragma once
// Two simpler ways to change a garment's cloth, for scenes that need no MultiCutoutManager.
#include "engine/object/component.h"
#include "engine/render/material.h"
#include "engine/render/sprite_renderer.h"

// One upright hole, in a garment and in the pattern on it. Their materials have "Custom/MultiCutoutShader".
class CutOutMask : public engine::Component {
 public:
  COMPONENT_TYPE(CutOutMask)
  engine::Ref<engine::SpriteRenderer> cutoutSprite;
  engine::Ref<engine::Material> topMaterial, patternMaterial;

  void OnLateUpdate() override;
};

// Repeats a texture all over the sprite beside it.
class PetternOverlayFromSprite : public engine::Component {
 public:
  COMPONENT_TYPE(PetternOverlayFromSprite)
  engine::Ref<engine::Texture> patternTexture;
  float patternScale = 1;     // repeats in a unit of the world
  float patternRotation = 0;  // degrees
  glm::vec2 patternOffset{0};
  engine::Color colorTint;

  void OnStart() override;
  void OnUpdate() override;

 private:
  engine::Material material{"Custom/PatternOverlay"};
};
