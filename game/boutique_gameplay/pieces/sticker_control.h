#pragma once
// A sticker shows only where it lies on cloth: it has a mask in the shape of each garment that it touches.
#include <span>
#include <vector>

#include "game/boutique_gameplay/pieces/controlled_object.h"

class StickerControl : public ControlledObjectBase {
 public:
  // The garments are the dress and the pieces that are cloth. Without any it shows whole.
  void RefreshStickerMask(std::span<engine::SpriteRenderer* const> garments);

  void OnDestroy() override;

 private:
  engine::SpriteMask& MaskOn(const engine::SpriteRenderer& garment);

  // Each is a child of its garment; one that is not needed is switched off, and kept.
  std::vector<engine::Ref<engine::SpriteMask>> overlapMasks;
};
