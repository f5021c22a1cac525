#pragma once
// Sprites in a scene, and masks in the shape of sprites.
#include <tuple>

#include "engine/render/shape.h"

namespace engine {

// Shows a sprite where its object is.
//
//   auto* dress = object->Add<SpriteRenderer>();
//   dress->sprite = sprite;
//   dress->sortingOrder = 30;
//   dress->color.a = 0.5f;
class SpriteRenderer final : public Renderer {
 public:
  COMPONENT_TYPE(SpriteRenderer)
  Ref<Sprite> sprite;
  Color color;
  bool flipX = false, flipY = false;

 private:
  bool RenewShape(bool moved) override;
  std::tuple<Ref<Sprite>, Color, bool, bool> seen_;
};

// Shows or hides renderers where a sprite is opaque.
// All active masks that cover a renderer's order act as one.
class SpriteMask final : public Shape {
 public:
  COMPONENT_TYPE(SpriteMask)
  Ref<Sprite> sprite;
  // What is more opaque than this is part of the shape.
  float alphaCutoff = 0.2f;
  // Covers only the orders from back to front, both included, and the sorting layers between theirs.
  bool customRange = false;
  int backOrder = 0, frontOrder = 0;
  std::string backLayer, frontLayer;
  // Covers only what lies below this object, where one is named.
  Ref<Object> within;

  bool Covers(const Renderer& renderer) const;

 private:
  bool Renew(bool moved) override;
  std::tuple<Ref<Sprite>, float, bool, int, int, std::string, std::string, Ref<Object>> seen_;
};

// The corners of a sprite around its pivot, in units, lower left first, counter-clockwise, and what they show
// of the texture.
struct SpriteCorners {
  glm::vec2 place[4], uv[4];
  explicit SpriteCorners(const Sprite& sprite, bool flipX = false, bool flipY = false);
};

}  // namespace engine
