/*
 * Places, sizes, scales or turns interface elements once, when their component is created or
 * started. Two handlers take the entry of DevicePlacements that fits the class of device, and the
 * header bar chooses between two sets of values by class too. The last two components work from
 * the screen's pixel measures instead. CheckIfThisISPOCO alone waits for a caller, and it relies
 * on the flag that OnCreate has set.
 */
#include "game/ui/fitting/device_placement.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/render/screen.h"
#include "game/foundation/levels/level_source.h"

using namespace engine;
using Type = Devices::DeviceType;

COMPONENT(IOSResolutionHandler,
          (places, scrollViewRect, dontUseThis, onlyScale, onlyCoinHeaderPrefab, positionXPoco), ())
COMPONENT(IOSResolutionHandlerV2,
          (places, scrollViewRect, androidPlatform, dontUseThis, onlyScale, overrideScale, overridePosition,
           overrideDeltaSize, overrideRotation, iPadOffset_Y, eulerAngles_iPhone, eulerAngles_iPhoneX,
           eulerAngles_iPad),
          ())
COMPONENT(AspectRatioHelper, (targetPositionForLowerAspect, targetPositionForHigherAspect), ())
COMPONENT(HUDHeaderHandler,
          (mainCanvas, anchorPos, localScale, anchorPos_TAB, localScale_TAB, updateSizeDelta), ())
COMPONENT(AdjustHeightAndWidthOfRect, (refResolution, componentsSize, componentScale), ())

const DevicePlacement& DevicePlacements::For(Type device) const {
  // A zero scale marks the tall phone's entry as not filled in. Such a phone then gets the iPad
  // entry, as does a device of class NONE.
  if (device == Type::IPHONEX && iPhoneX.scale.x > 0) return iPhoneX;
  return device == Type::IPHONE ? iPhone : iPad;
}

// ------------------------------------------------------------------------------------ by class of device

void IOSResolutionHandler::OnCreate() {
  // Set before the early return, so that CheckIfThisISPOCO works also where dontUseThis is on.
  IsIPhoneX = Devices::IsIPhoneX();
  if (dontUseThis) return;
  const DevicePlacement& place = places.For(Devices::deviceType());
  Rect& rect = *GetObject()->GetRect();
  if (!onlyScale) {
    if (scrollViewRect) scrollViewRect->SetSizeDelta(place.scrollViewDelta);
    rect.SetAnchoredPosition(place.position);
    rect.SetSizeDelta(place.deltaSize);
  }
  GetObject()->SetLocalScale(place.scale);
}

void IOSResolutionHandler::CheckIfThisISPOCO() {
  if (IsIPhoneX && onlyCoinHeaderPrefab) GetObject()->GetRect()->SetAnchoredPosition(positionXPoco);
}

void IOSResolutionHandlerV2::OnCreate() {
  if (!androidPlatform || dontUseThis) return;
  const Type device = Devices::deviceType();
  const DevicePlacement& place = places.For(device);
  // Compares the entry and not the class: a tall phone that fell back to the iPad entry is raised
  // as well.
  const float raised = &place == &places.iPad ? iPadOffset_Y.value : 0;
  Rect& rect = *GetObject()->GetRect();
  if (!onlyScale) {
    if (scrollViewRect && overrideDeltaSize) scrollViewRect->SetSizeDelta(place.scrollViewDelta);
    if (overridePosition) rect.SetAnchoredPosition(place.position + glm::vec2(0, raised));
    if (overrideDeltaSize) rect.SetSizeDelta(place.deltaSize);
  }
  if (overrideScale) GetObject()->SetLocalScale(place.scale);
  // The angles go by the class itself. A tall phone placed by the iPad entry still turns by
  // eulerAngles_iPhoneX, and NONE keeps its rotation.
  if (overrideRotation && device != Type::NONE)
    GetObject()->SetLocalRotation(device == Type::IPHONEX  ? eulerAngles_iPhoneX
                                  : device == Type::IPHONE ? eulerAngles_iPhone
                                                           : eulerAngles_iPad);
}

void HUDHeaderHandler::OnStart() {
  // What is neither phone nor tablet counts as tall here.
  const bool isTall = !Devices::IsPhone() && !Devices::IsTablet();
  const glm::vec3 scale = isTall ? localScale : localScale_TAB;
  float y = isTall ? anchorPos.y : anchorPos_TAB.y;
  const bool isSidePanel = std::ranges::any_of(GetObject()->Components(), [](const auto& component) {
    return component->TypeName() == "SidePanelUIHandler";
  });
  if (isSidePanel && CurrentLevel::mode == GameMode::MakeYourDress) y = MakeYourDressAnchorPosY;

  Rect& rect = *GetObject()->GetRect();
  rect.SetAnchoredY(y);
  // The scale set below shrinks or widens the bar again, so the width is divided by it first: a
  // canvas of 1080 at scale 0.9 needs 1200 units.
  if (updateSizeDelta) rect.SetSizeDelta({mainCanvas->SizeDelta().x / scale.x, rect.SizeDelta().y});
  GetObject()->SetLocalScale(scale);
}

// ------------------------------------------------------------------------------- by the screen's measures

float AspectRatioHelper::AspecRatio() {
  const glm::vec2 screen = Screen::Size();
  return screen.y / screen.x;
}

void AspectRatioHelper::OnStart() {
  GetObject()->GetRect()->SetAnchoredPosition(AspecRatio() < 1.7f ? targetPositionForLowerAspect
                                                                  : targetPositionForHigherAspect);
}

void AdjustHeightAndWidthOfRect::OnStart() {
  const glm::vec2 screen = Screen::Size();
  // Each axis has its own factor. On 1080 by 2400 with the default reference, 200 by 100 becomes
  // 200 by 125. It multiplies the present size, so a second run would add to the first.
  for (const auto& rect : componentsSize) rect->SetSizeDelta(screen / refResolution * rect->SizeDelta());
  for (const auto& rect : componentScale) {
    // Capped at 1, so larger screens enlarge nothing; 720 by 1280 gives 2000 / 3000, about 0.67.
    const float share = std::min((screen.x + screen.y) / (refResolution.x + refResolution.y), 1.f);
    const float scale = share * rect->GetObject()->LocalScale().x;
    LogInfo("{}", scale);
    rect->GetObject()->SetLocalScale({scale, scale, 1});
  }
}
