/*
 * Slides a picture between a hidden place below and a shown place above, fading it on the way;
 * setup runs once, from OnStart or from an earlier ToggleUI.
 */
#include "game/ui/motion/appear_image_effect.h"

#include "engine/tween/interface.h"

using namespace engine;

COMPONENT(AppearImageEffect, (image, slideDistance, curentPos, slideSpeed), (ToggleUI))

void AppearImageEffect::EnsureInitialized() {
  if (std::exchange(initialized_, true)) return;
  if (!image) image = Get<Image>();
  if (!image) return;
  image->SetAlpha(0);
  image->GetRect().SetAnchoredY(-slideDistance);
}

void AppearImageEffect::ToggleUI(bool enabled) {
  EnsureInitialized();
  if (!image || enabled == isShown_) return;
  isShown_ = enabled;
  Rect& rect = image->GetRect();
  // The slide belongs to the rect and the fade to the image, so both are killed before the
  // direction changes.
  Tweens::Kill(&rect);
  Tweens::Kill(image.Get());
  tween::Fade(image.Get(), enabled ? 1 : 0, slideSpeed);
  tween::MoveAnchoredY(&rect, enabled ? curentPos.value : -slideDistance, slideSpeed).Ease(Ease::InOutQuad);
}
