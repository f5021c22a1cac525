#pragma once
// Panels that have another place or size on phones, tall phones and tablets. Numbers are interface units.
#include <glm/vec3.hpp>

#include "engine/ui/rect.h"
#include "game/foundation/devices.h"

// Where a panel is on one class of device.
struct DevicePlacement {
  glm::vec2 position{0};     // from its anchors
  glm::vec2 deltaSize{100};  // larger than the distance of its anchors
  glm::vec3 scale{1};
  glm::vec2 scrollViewDelta{0};  // the same as deltaSize, for the list inside
};
DESCRIBE(DevicePlacement, position, deltaSize, scale, scrollViewDelta)

struct DevicePlacements {
  DevicePlacement iPhone, iPad;
  // Tall phones without a scale here are placed like tablets.
  DevicePlacement iPhoneX{.scale = glm::vec3(0)};

  const DevicePlacement& For(Devices::DeviceType device) const;
};
DESCRIBE(DevicePlacements, iPhone, iPad, iPhoneX)

// Places its own element when it is created.
//
//   <IOSResolutionHandler>
//     <places><iPhone position="0 -40" scale="1 1 1"/> ... </places>
//   </IOSResolutionHandler>
class IOSResolutionHandler : public engine::Component {
 public:
  COMPONENT_TYPE(IOSResolutionHandler)
  DevicePlacements places;
  engine::Ref<engine::Rect> scrollViewRect;  // a list inside that gets a size too
  bool dontUseThis = false, onlyScale = false;

  bool IsIPhoneX = false;
  // The header with the coins hangs lower on tall phones, where a screen asks for it.
  bool onlyCoinHeaderPrefab = false;
  glm::vec2 positionXPoco{0, 650};
  void CheckIfThisISPOCO();

  void OnCreate() override;
};

// The same, with a choice of what is set, and with turned panels.
class IOSResolutionHandlerV2 : public engine::Component {
 public:
  COMPONENT_TYPE(IOSResolutionHandlerV2)
  DevicePlacements places;
  engine::Ref<engine::Rect> scrollViewRect;
  bool androidPlatform = true;  // no: the layout stays as it is
  bool dontUseThis = false, onlyScale = false;
  bool overrideScale = true, overridePosition = true, overrideDeltaSize = true, overrideRotation = false;
  engine::Length iPadOffset_Y = 40;  // raises what is placed like on tablets
  glm::vec3 eulerAngles_iPhone{0}, eulerAngles_iPhoneX{0}, eulerAngles_iPad{0};

  void OnCreate() override;
};

// Places its element in one of two ways, by whether the screen is longer than 17:10.
class AspectRatioHelper : public engine::Component {
 public:
  COMPONENT_TYPE(AspectRatioHelper)
  glm::vec2 targetPositionForLowerAspect{0}, targetPositionForHigherAspect{0};

  static float AspecRatio();
  void OnStart() override;
};

// Places and scales a header bar. The plain values are those of tall phones,
// the others those of phones and tablets.
class HUDHeaderHandler : public engine::Component {
 public:
  COMPONENT_TYPE(HUDHeaderHandler)
  // Where the side panel of the styling screen hangs in the design mode, on every device.
  static constexpr float MakeYourDressAnchorPosY = -277;

  engine::Ref<engine::Rect> mainCanvas;
  glm::vec2 anchorPos{0}, anchorPos_TAB{0};  // only y counts
  glm::vec3 localScale{1}, localScale_TAB{1};
  bool updateSizeDelta = false;  // the bar is as wide as the canvas

  void OnStart() override;
};

// Sizes elements by how the screen differs from the one they were drawn for.
class AdjustHeightAndWidthOfRect : public engine::Component {
 public:
  COMPONENT_TYPE(AdjustHeightAndWidthOfRect)
  glm::vec2 refResolution{1080, 1920};  // in pixels
  std::vector<engine::Ref<engine::Rect>> componentsSize, componentScale;

  void OnStart() override;
};
