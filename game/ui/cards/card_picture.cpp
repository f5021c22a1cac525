/*
 * Draws a sprite as one fan of triangles whose outline is a rounded rectangle. PlaceOf works out
 * where the picture would lie, Build walks round the window's corners and limits each point to
 * that place. New sprites and framings are stored and followed by Changed.
 */
#include "game/ui/cards/card_picture.h"

#include <algorithm>
#include <glm/common.hpp>
#include <numbers>

using namespace engine;

COMPONENT_DERIVED(CardPicture, Graphic, (sprite_, radius_), ())

void CardPicture::SetSprite(Sprite* sprite) {
  sprite_ = sprite;
  Changed();
}

void CardPicture::SetFraming(const Framing& framing) {
  framing_ = framing;
  Changed();
}

// Of what is left of the sprite without its clear edges.
Box CardPicture::PlaceOf(const Sprite& sprite) const {
  Box room = GetRect().Area();
  room.min.y += framing_.bottom;
  room.max.y -= framing_.top;
  const glm::vec2 ratios = room.Size() / sprite.FullSize();
  // The larger ratio fills the room in both directions, the smaller one keeps the whole picture
  // inside it.
  const float scale =
      framing_.scale * (framing_.covers ? std::max(ratios.x, ratios.y) : std::min(ratios.x, ratios.y));
  // The full sprite is centred, clear edges included, so trimming does not shift the picture. With
  // a full width of 200, 20 trimmed at the left and scale 0.5, the left edge lies 40 left of the
  // centre.
  const glm::vec2 corner =
      room.Center() +
      (glm::vec2(sprite.trimmed.left, sprite.trimmed.bottom) - sprite.FullSize() / 2.f) * scale;
  return {corner, corner + glm::vec2(sprite.width, sprite.height) * scale};
}

void CardPicture::Build(Mesh& mesh) {
  if (!sprite_ || !sprite_->texture) return;
  const Box window = GetRect().Area(), place = PlaceOf(*sprite_);
  const glm::vec2 page(sprite_->texture->width, sprite_->texture->height);
  // Rows of the page count downwards and the interface upwards, hence the start at the lower edge
  // and the negative height.
  const glm::vec2 lowerLeft(sprite_->x, sprite_->y + sprite_->height), size(sprite_->width, -sprite_->height);
  const std::uint32_t colour = ShownColor().Premultiplied();

  mesh.Use(sprite_->texture.Get(), material_.Get());
  constexpr int kSteps = 4;  // of a corner
  constexpr glm::vec2 kCorners[] = {{1, 1}, {-1, 1}, {-1, -1}, {1, -1}};
  for (int corner = 0; corner < 4; ++corner) {
    const glm::vec2 centre = window.Center() + kCorners[corner] * (window.Size() / 2.f - float(radius_));
    for (int step = 0; step <= kSteps; ++step) {
      // Each corner covers 90 degrees in five points; corner 1 starts at 4 / 4 of a quarter turn,
      // where corner 0 ended.
      const float angle = static_cast<float>(corner * kSteps + step) / kSteps * std::numbers::pi_v<float> / 2;
      // Where the picture is smaller than the window, the outline shrinks to the picture, which
      // also keeps the texture coordinates inside the sprite.
      const glm::vec2 point = glm::clamp(
          centre + glm::vec2(std::cos(angle), std::sin(angle)) * float(radius_), place.min, place.max);
      mesh.corners.push_back({point, (lowerLeft + (point - place.min) / place.Size() * size) / page, colour});
    }
  }
  mesh.Fan(0);
}
