/*
 * Turns sprites into two triangles each, for renderers that show them and for masks that cut with
 * them. Both classes compare their fields with a remembered tuple and call Write only when one
 * differs or the object has moved. A new field that affects the result must be added to the tuple
 * and to the tie.
 */
#include "engine/render/sprite_renderer.h"

namespace engine {
namespace {

// A sprite's two triangles in the world.
void Write(const Sprite* sprite, const Object& object, const Color& color, bool flipX, bool flipY,
           std::vector<Vertex>& vertices, std::vector<std::uint32_t>& indices) {
  vertices.clear();
  indices.clear();
  // Checked after clearing, so that without a picture the old triangles are gone.
  if (!sprite || !sprite->texture) return;
  SpriteCorners corners(*sprite, flipX, flipY);
  const glm::mat4& world = object.WorldMatrix();
  std::uint32_t tint = color.Premultiplied();
  for (int i = 0; i < 4; ++i)
    vertices.push_back({glm::vec3(world * glm::vec4(corners.place[i], 0, 1)), corners.uv[i], tint});
  indices.assign({0, 1, 2, 0, 2, 3});
}

}  // namespace

// Places are counted from the pivot. With a full size of 100 by 100, a pivot of 0.5, 10 trimmed at
// the left, a width of 40 and 100 pixels per unit, x runs from (10 - 50) / 100 = -0.4 to 0.
SpriteCorners::SpriteCorners(const Sprite& sprite, bool flipX, bool flipY) {
  glm::vec2 full = sprite.FullSize();
  glm::vec2 low =
      (glm::vec2(sprite.trimmed.left, sprite.trimmed.bottom) - sprite.pivot * full) / sprite.pixelsPerUnit;
  glm::vec2 high = low + glm::vec2(sprite.width, sprite.height) / sprite.pixelsPerUnit;
  // Mirrors around the pivot, not the sprite's middle: -0.4 to 0 becomes 0.4 to 0. The texture
  // coordinates stay with their corners, which turns the picture.
  if (flipX) low.x = -low.x, high.x = -high.x;
  if (flipY) low.y = -low.y, high.y = -high.y;
  glm::vec2 size(sprite.texture ? sprite.texture->width : 1, sprite.texture ? sprite.texture->height : 1);
  glm::vec2 start = glm::vec2(sprite.x, sprite.y) / size;
  glm::vec2 end = glm::vec2(sprite.x + sprite.width, sprite.y + sprite.height) / size;
  place[0] = low, place[1] = {high.x, low.y}, place[2] = high, place[3] = {low.x, high.y};
  uv[0] = {start.x, end.y}, uv[1] = end, uv[2] = {end.x, start.y}, uv[3] = start;
}

COMPONENT_DERIVED(SpriteRenderer, Renderer, (sprite, color, flipX, flipY), ())

bool SpriteRenderer::RenewShape(bool moved) {
  auto now = std::tie(sprite, color, flipX, flipY);
  if (!moved && now == seen_) return false;
  seen_ = now;
  Write(sprite.Get(), *GetObject(), color, flipX, flipY, vertices_, indices_);
  texture_ = sprite ? sprite->texture : nullptr;
  return true;
}

COMPONENT(SpriteMask,
          (sprite, alphaCutoff, customRange, backOrder, frontOrder, backLayer, frontLayer, within), ())

bool SpriteMask::Covers(const Renderer& renderer) const {
  if (within) {
    // The search starts at the renderer's own object, so `within` itself is covered too.
    const Object* above = renderer.GetObject();
    while (above && above != within.Get()) above = above->Parent();
    if (!above) return false;
  }
  if (!customRange) return true;
  auto place = std::pair(SortingLayers::Rank(renderer.sortingLayer), renderer.sortingOrder);
  // Pairs compare the layer first and the order only within equal layers. From (1, 5) to (2, 0),
  // (1, 9) is covered and (2, 3) is not.
  return place >= std::pair(SortingLayers::Rank(backLayer), backOrder) &&
         place <= std::pair(SortingLayers::Rank(frontLayer), frontOrder);
}

bool SpriteMask::Renew(bool moved) {
  auto now = std::tie(sprite, alphaCutoff, customRange, backOrder, frontOrder, backLayer, frontLayer, within);
  if (!moved && now == seen_) return false;
  seen_ = now;
  Write(sprite.Get(), *GetObject(), {}, false, false, vertices_, indices_);
  texture_ = sprite ? sprite->texture : nullptr;
  return true;
}

}  // namespace engine
