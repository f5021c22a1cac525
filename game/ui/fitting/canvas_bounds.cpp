/*
 * Stretches a panel over its parent when the screen size changes, and on hiding gives back the
 * vertical offsets noted on showing.
 */
#include "game/ui/fitting/canvas_bounds.h"

#include "engine/render/screen.h"

using namespace engine;

COMPONENT(SetCanvasBounds, (uiElement), ())

void SetCanvasBounds::OnEnable() {
  if (uiElement) offsetsY_ = {uiElement->OffsetMin().y, uiElement->OffsetMax().y};
}

void SetCanvasBounds::OnUpdate() {
  const glm::vec2 screen = Screen::Size();
  // The stored size starts at zero, so the first update with a real screen sets the anchors.
  if (!uiElement || screen == fittedTo_) return;
  fittedTo_ = screen;
  uiElement->SetPreset(AnchorPreset::StretchStretch);
}

void SetCanvasBounds::OnDisable() {
  if (!uiElement) return;
  uiElement->SetOffsetMin({uiElement->OffsetMin().x, offsetsY_.x});
  uiElement->SetOffsetMax({uiElement->OffsetMax().x, offsetsY_.y});
}
