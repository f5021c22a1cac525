#include "game/boutique_gameplay/pieces/sticker_control.h"

#include <algorithm>

#include "engine/object/object.h"
#include "engine/render/pixels.h"
#include "game/boutique_gameplay/pieces/draw_order.h"

using namespace engine;

void StickerControl::RefreshStickerMask(std::span<SpriteRenderer* const> garments) {
  const Bounds own = spriteRenderer->WorldBounds();
  std::vector<const SpriteMask*> needed;
  for (SpriteRenderer* garment : garments) {
    if (!own.Overlaps(garment->WorldBounds())) continue;
    SpriteMask& mask = MaskOn(*garment);
    mask.sprite = garment->sprite;
    std::tie(mask.backOrder, mask.frontOrder) =
        design::GetCustomRangeForStickerMask(spriteRenderer->sortingOrder);
    needed.push_back(&mask);
  }
  std::erase_if(overlapMasks, [](const auto& mask) { return !mask; });
  for (const auto& mask : overlapMasks) mask->SetEnabled(std::ranges::count(needed, mask.Get()) > 0);
  spriteRenderer->maskInteraction = garments.empty() ? MaskInteraction::None : MaskInteraction::VisibleInside;
}

SpriteMask& StickerControl::MaskOn(const SpriteRenderer& garment) {
  for (const auto& mask : overlapMasks)
    if (mask && mask->GetObject()->Parent() == garment.GetObject()) return *mask;
  Object* object = Object::Make(GetObject()->name + "_StickerMask", garment.GetObject());
  object->layer = GetObject()->layer;
  auto* mask = object->Add<SpriteMask>();
  mask->customRange = true;
  mask->within = GetObject();
  overlapMasks.emplace_back(mask);
  return *mask;
}

void StickerControl::OnDestroy() {
  for (const auto& mask : overlapMasks)
    if (mask) mask->GetObject()->Destroy();
}

namespace {

// A sprite's opacity at places of the world.
class Opacity {
 public:
  explicit Opacity(const SpriteRenderer& renderer)
      : sprite_(*renderer.sprite),
        pixels_(sprite_.texture->Read()),
        toOwn_(glm::inverse(renderer.GetObject()->WorldMatrix())),
        lowerLeft_(SpriteCorners(sprite_).place[0]) {}

  int At(float x, float y) const {
    const glm::ivec2 at =
        glm::floor((glm::vec2(toOwn_ * glm::vec4(x, y, 0, 1)) - lowerLeft_) * sprite_.pixelsPerUnit);
    if (at.x < 0 || at.y < 0 || at.x >= sprite_.width || at.y >= sprite_.height) return 0;
    return pixels_.At(sprite_.x + at.x, sprite_.y + sprite_.height - 1 - at.y)[3];
  }

 private:
  const Sprite& sprite_;
  Pixels pixels_;
  glm::mat4 toOwn_;
  glm::vec2 lowerLeft_;
};

}  // namespace

bool SpritePixelOverlap::Overlap(SpriteRenderer& a, SpriteRenderer& b, int alphaThreshold) {
  const Bounds first = a.WorldBounds(), second = b.WorldBounds();
  if (!a.sprite || !b.sprite || !first.Overlaps(second)) return false;
  const glm::vec3 low = glm::max(first.low, second.low), high = glm::min(first.high, second.high);
  const float step = 1 / std::max(a.sprite->pixelsPerUnit, b.sprite->pixelsPerUnit);
  const Opacity ofA(a), ofB(b);
  for (float x = low.x; x < high.x; x += step)
    for (float y = low.y; y < high.y; y += step)
      if (ofA.At(x, y) > alphaThreshold && ofB.At(x, y) > alphaThreshold) return true;
  return false;
}
