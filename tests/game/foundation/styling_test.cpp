#include <gtest/gtest.h>

#include "engine/resources/resources.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/companions.h"

using namespace MyGame;

namespace {

TEST(Canvases, IconsFollowTheModel) {
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Top), "kit/icons/c-top");
  EXPECT_EQ(CanvasIcons::GetIcon(Category::None), "kit/icons/c-dress");
  RunState::CurrentModelName = "gay_a";
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Top), "kit/icons/c-topmale");
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Hair), "kit/icons/c-hair");
  EXPECT_EQ(CanvasIcons::GetDressupIcon(), "kit/icons/c-dressupmale");
}

TEST(Canvases, TheLastSettingsOfACategoryCount) {
  CanvasCameraConfig config{
      {{Category::Lips, {}, CameraTypes::Camera_1, true}, {Category::Lips, {}, CameraTypes::Camera_3, true}}};
  EXPECT_EQ(config.GetZoomInCameraID(Category::Lips), CameraTypes::Camera_3);
  EXPECT_EQ(config.GetZoomInCameraID(Category::Top), CameraTypes::Camera_0);
  EXPECT_FALSE(config.IsZoomSupported(Category::Hair));
}

TEST(Companions, TheShippedPartyLayoutsAreWhole) {
  auto* party = engine::Resources::Get<BridalPartyLayouts>("BridalPartyLayouts");
  ASSERT_TRUE(party);
  ASSERT_GE(party->layouts.size(), 20u);
  const BridalPartyLayout& first = party->layouts[0];
  EXPECT_EQ(first.LayoutPresetType, BridalPartyLayoutType::BrideWithGroom);
  EXPECT_EQ(first.MainCharacterTransform.Postition.x, -1.8f);
  EXPECT_EQ(first.MainCharacterTransform.TransformEase, engine::Ease::OutBack);
}

TEST(Devices, ScreensByShapeAndSize) {
  using Type = Devices::DeviceType;
  EXPECT_EQ(Devices::Classify(1080, 2400, 12), Type::IPHONEX);
  EXPECT_EQ(Devices::Classify(1000, 1900, 5), Type::IPHONEX);
  EXPECT_EQ(Devices::Classify(1080, 1920, 6.5f), Type::IPHONE);
  EXPECT_EQ(Devices::Classify(1536, 2048, 9.7f), Type::IPAD);
  EXPECT_TRUE(Devices::IsTallCoverScreen(1150, 2700));
  EXPECT_FALSE(Devices::IsTallCoverScreen(1080, 2400));
}

}  // namespace
