/*
 * Keeps a sticker's masks in step with the garments beneath it. RefreshStickerMask works from the
 * bounds, sprites and sorting order of the moment, so it has to run again after one of them
 * changes.
 */
#include "game/boutique_gameplay/pieces/sticker_control.h"

#include <algorithm>

#include "engine/object/object.h"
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
  // Also switches a mask on again when the sticker comes back to its garment.
  for (const auto& mask : overlapMasks) mask->SetEnabled(std::ranges::count(needed, mask.Get()) > 0);
  // With garments given but none touched, the sticker still asks for a mask and does not show
  // whole.
  spriteRenderer->maskInteraction = garments.empty() ? MaskInteraction::None : MaskInteraction::VisibleInside;
}

SpriteMask& StickerControl::MaskOn(const SpriteRenderer& garment) {
  // The parent tells whose mask it is, so a garment gets no second one.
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

// The masks hang under the garments, so they would outlive the sticker.
void StickerControl::OnDestroy() {
  for (const auto& mask : overlapMasks)
    if (mask) mask->GetObject()->Destroy();
}
