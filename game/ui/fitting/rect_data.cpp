/*
 * Writes stored places onto elements at the start: one of two, chosen by the notch, for the
 * component's own element, or a list in which each entry names its target.
 */
#include "game/ui/fitting/rect_data.h"

#include "game/foundation/devices.h"

using namespace engine;

COMPONENT(NotchDeviceUIFix, (NotchMode, NormalMode), ())
COMPONENT(RectAnchorPosition, (LocalRectTransform), ())

void RectData::ApplyGlobalRectData(Rect& target) const {
  target.SetSizeDelta(sizeDelta);
  target.SetAnchoredPosition(anchoredPosition);
  target.SetAnchors(anchorMin, anchorMax);
  target.SetPivot(pivot);
}

void NotchDeviceUIFix::OnStart() {
  // Tall phones are those with a notch.
  (Devices::IsIPhoneX() ? NotchMode : NormalMode).ApplyGlobalRectData(*GetObject()->GetRect());
}

void RectAnchorPosition::OnStart() {
  // Each entry needs its rect, which is dereferenced here.
  for (const RectData& place : LocalRectTransform) place.ApplyLocalRectData();
}
