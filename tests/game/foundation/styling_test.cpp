/*
 * Checks the lookups behind the dressing screens: icons, cameras, skin colours, party layouts and
 * kinds of device. Most have a fallback for what is not listed, and the tests cover it beside the
 * regular case. Icons also depend on static state, the level source and the name of the current
 * model.
 */
#include <gtest/gtest.h>

#include "engine/core/json.h"
#include "engine/render/texture.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/colours.h"
#include "game/foundation/styling/companions.h"

using namespace MyGame;

namespace {

TEST(Canvases, IconsFollowTheModel) {
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Top), "kit/icons/c-top");
  // A category without an icon of its own falls back to the dress.
  EXPECT_EQ(CanvasIcons::GetIcon(Category::None), "kit/icons/c-dress");
  struct Timed : LevelSource {
    LevelType GetLevelType(int) const override { return LevelType::RudeDiza; }
  } timed;
  LevelSource::Set(CurrentLevel::mode, &timed);
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Accessory), "kit/icons/c-accessorybzlz");
  // A name alone proves little, so the picture is loaded as well.
  EXPECT_TRUE(engine::Resources::Get<engine::Sprite>("kit/icons/c-accessorybzlz"));
  // Taken out again so that the next icons depend on the model alone.
  LevelSource::Set(CurrentLevel::mode, nullptr);
  RunState::CurrentModelName = "gay_a";
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Top), "kit/icons/c-topmale");
  // Not each category has a male picture: Hair keeps the common one while Top changes.
  EXPECT_EQ(CanvasIcons::GetIcon(Category::Hair), "kit/icons/c-hair");
  EXPECT_EQ(CanvasIcons::GetDressupIcon(), "kit/icons/c-dressupmale");
}

TEST(Canvases, TheLastSettingsOfACategoryCount) {
  // Lips is listed twice and the later entry wins. A category that isn't listed gets Camera_0 and
  // no zoom.
  CanvasCameraConfig config{
      {{Category::Lips, {}, CameraTypes::Camera_1, true}, {Category::Lips, {}, CameraTypes::Camera_3, true}}};
  EXPECT_EQ(config.GetZoomInCameraID(Category::Lips), CameraTypes::Camera_3);
  EXPECT_EQ(config.GetZoomInCameraID(Category::Top), CameraTypes::Camera_0);
  EXPECT_FALSE(config.IsZoomSupported(Category::Hair));
}

TEST(Skintones, ItemsWithoutColoursOfTheirOwnHaveTheCommonOnes) {
  auto colours = engine::FromJson<SkintoneConfiguration>(
      R"({"skintoneColorData": [{"key": "lips_3", "skintoneColorOptions": [{"thumbnailName": 2}]}]})");
  ASSERT_EQ(colours.GetColorOptions("lips_3").size(), 1u);
  // The 2 in the JSON is read as the number of the enumerator, not as a name.
  EXPECT_EQ(colours.GetColorOptions("lips_3")[0].thumbnailName,
            ColorOption::ColorThumbnail::default_thumb_1_color_3);
  // The addresses are equal, so the common list itself is handed out and not a copy of it.
  EXPECT_EQ(&colours.GetColorOptions("lips_4"), &colours.defaultColorOptions);
}

TEST(Companions, TheShippedPartyLayoutsAreWhole) {
  auto* party = engine::Resources::Get<BridalPartyLayouts>("BridalPartyLayouts");
  ASSERT_TRUE(party);
  // Stops the test here if the table is short, before layouts[0] is read.
  ASSERT_GE(party->layouts.size(), 20u);
  const BridalPartyLayout& first = party->layouts[0];
  EXPECT_EQ(first.LayoutPresetType, BridalPartyLayoutType::BrideWithGroom);
  EXPECT_EQ(first.MainCharacterTransform.TransformEase, engine::Ease::OutBack);
  // The free hand of a figure hangs on the left: only a mirrored companion on that side can take it.
  EXPECT_GT(first.MainCharacterTransform.Postition.x, first.CompanionTransforms.at(0).Postition.x);
  EXPECT_LT(first.CompanionTransforms.at(0).Scale.x, 0);
}

TEST(Devices, ScreensByShapeAndSize) {
  using Type = Devices::DeviceType;
  // Shape goes before size: 2400 / 1080 is about 2.2 and stays IPHONEX even at 12, and 1.9 is long
  // enough as well. 1920 / 1080, about 1.8, is IPHONE, and 2048 / 1536, about 1.3, is IPAD at 9.7.
  EXPECT_EQ(Devices::Classify(1080, 2400, 12), Type::IPHONEX);
  EXPECT_EQ(Devices::Classify(1000, 1900, 5), Type::IPHONEX);
  EXPECT_EQ(Devices::Classify(1080, 1920, 6.5f), Type::IPHONE);
  EXPECT_EQ(Devices::Classify(1536, 2048, 9.7f), Type::IPAD);
  EXPECT_EQ(Devices::DetectAspectRatio(4 / 3.f), Devices::ScreenAspect::ASPECT_2048_1536);
  // A ratio below all usual ones still gets an answer.
  EXPECT_EQ(Devices::DetectAspectRatio(0.5f), Devices::ScreenAspect::ASPECT_3_2);
  // 2700 / 1150 is about 2.35 and counts as tall; 2400 / 1080, about 2.22, does not.
  EXPECT_TRUE(Devices::IsTallCoverScreen(1150, 2700));
  EXPECT_FALSE(Devices::IsTallCoverScreen(1080, 2400));
}

}  // namespace
