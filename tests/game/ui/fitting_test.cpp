/*
 * Checks how canvases and panels are fitted to the device. The choice of a reference size and of a
 * placement is tried through plain functions, the components in scenes. There the screen must be
 * set before the scene loads, because the components do their first fitting then. Some also react
 * later, to a turned screen or to being hidden.
 */
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "engine/render/screen.h"
#include "engine/testing/playtest.h"
#include "engine/ui/canvas.h"
#include "game/foundation/levels/level_source.h"
#include "game/ui/fitting/canvas_bounds.h"
#include "game/ui/fitting/canvas_managers.h"
#include "game/ui/fitting/canvas_scaling.h"
#include "game/ui/fitting/device_placement.h"

using namespace engine;

TEST(CanvasScaling, ReferenceByScreen) {
  struct Case {
    const char* name;
    glm::vec2 screen;
    float inches;
    float height;  // of a canvas 768 wide; 0: it stays as it is
  };
  const float tablet = 768 * 2.167939f;
  // Long screens keep their own ratio even when large: 768 * 2 = 1536 at 9 inches. At 1.9 and
  // below the inches matter: a large screen gets the tablet height, about 1665, and a small one of
  // 1.6 or 4:3 is left alone.
  for (const Case& test : {
           Case{"phone", {1080, 1920}, 5.5f, 768 * 1920 / 1080.f},
           Case{"tall phone", {1080, 2280}, 6, 768 * 2280 / 1080.f},
           Case{"a little short of 1.9, large", {1080, 2052}, 7.5f, tablet},
           Case{"a little short of 1.9, small", {1080, 2052}, 6, 768 * 2052 / 1080.f},
           Case{"exactly 1.6, small", {1000, 1600}, 5, 0},
           Case{"4:3, 10 inches", {1536, 2048}, 10, tablet},
           Case{"4:3, small", {1536, 2048}, 6, 0},
           Case{"long and large", {1200, 2400}, 9, 1536},
       }) {
    // The function takes dots per inch, so the size is turned into them: 1536 by 2048 has a
    // diagonal of 2560 pixels, which at 10 inches makes 256.
    const float dpi = glm::length(test.screen) / test.inches;
    auto reference = CanvasScaling::Reference(test.screen, dpi, 768);
    EXPECT_EQ(reference.has_value(), test.height > 0) << test.name;
    if (reference) {
      EXPECT_FLOAT_EQ(reference->x, 768) << test.name;
      EXPECT_FLOAT_EQ(reference->y, test.height) << test.name;
    }
  }
  // The diagonal of 1600 pixels makes 10 inches, so an unknown density counts as 160.
  EXPECT_FLOAT_EQ(CanvasScaling::Diagonal({960, 1280}, 0), 10) << "a screen without dots per inch";
}

TEST(QorvCanvasManager, FitsTheCanvasesOfEveryScene) {
  Playtest game;
  Screen::SetSize(1536, 2048);
  Device::Facts().diagonal = 9.7f;
  Layouts::Define("scenes/First", R"(<scene><object><QorvCanvasManager/></object></scene>)");
  Layouts::Define("scenes/Second", R"(<scene>
      <canvas name="Plain"/>
      <canvas name="Own" reference-width="800"><QorvCanvasManager3/></canvas>
      <canvas name="Done" scale-mode="Match" match="1" reference-width="700" reference-height="900"/>
    </scene>)");
  game.Load("First");
  // The manager stands in the first scene and must still fit the canvases of the second.
  game.Load("Second");
  auto height = [&](const char* name) { return game.Find(name).GetRect()->Size().y; };
  EXPECT_NEAR(height("Plain"), 1665, 0.1);
  EXPECT_NEAR(height("Own"), 1665, 0.1) << "its height has a floor";
  EXPECT_NEAR(height("Done"), 900, 0.1) << "matched to the height already";

  Screen::SetSize(1080, 2400);
  game.Frame();
  EXPECT_NEAR(game.Find("Plain").GetRect()->Size().x, 768, 0.1) << "the screen was turned";
  EXPECT_EQ(game.Errors(), "");
}

TEST(SetCanvasBounds, GivesBackTheHeightOnly) {
  Playtest game;
  Layouts::Define("scenes/Panel", R"(<scene><canvas name="Canvas">
      <box name="Panel" anchors="0.5 0.5" position="0 0" width="400" height="300">
        <SetCanvasBounds ui-element="@."/>
      </box></canvas></scene>)");
  game.Load("Panel");
  Rect& panel = *game.Find("Panel").GetRect();
  // Read after loading, when the panel already has its stretched anchors. Hiding it brings back
  // this lower edge, while the 5 at the left and the anchors stay.
  const float lower = panel.OffsetMin().y;
  EXPECT_EQ(panel.Preset(), AnchorPreset::StretchStretch);
  panel.SetOffsetMin({5, 70});
  game.Find("Panel").SetActive(false);
  EXPECT_EQ(panel.OffsetMin(), glm::vec2(5, lower));
  EXPECT_EQ(panel.Preset(), AnchorPreset::StretchStretch);
}

TEST(DevicePlacements, TallPhonesWithoutTheirOwnAreTablets) {
  using Type = Devices::DeviceType;
  DevicePlacements places;
  // Addresses are compared, since two entries may hold the same values. Without a scale of its own
  // the tall phone takes the tablet's entry; setting the scale is enough to change that.
  EXPECT_EQ(&places.For(Type::IPHONE), &places.iPhone);
  EXPECT_EQ(&places.For(Type::IPHONEX), &places.iPad);
  EXPECT_EQ(&places.For(Type::NONE), &places.iPad);
  places.iPhoneX.scale = glm::vec3(1);
  EXPECT_EQ(&places.For(Type::IPHONEX), &places.iPhoneX);
}

TEST(IOSResolutionHandler, PlacesByTheClassOfTheDevice) {
  Playtest game;  // a phone
  Layouts::Define("scenes/Placed", R"(<scene><canvas name="Canvas">
      <box name="First"><IOSResolutionHandler>
        <places><i-phone position="10 20" delta-size="300 200" scale="2 2 1"/></places>
      </IOSResolutionHandler></box>
      <box name="Second" position="5 5" anchors="0.5 0.5"><IOSResolutionHandlerV2 override-position="no">
        <places><i-phone position="10 20" scale="2 2 1"/></places>
      </IOSResolutionHandlerV2></box>
      <box name="Header" anchors="0.5 1"><HUDHeaderHandler main-canvas="@Canvas" update-size-delta="yes"
        anchor-pos_TAB="0 -50" local-scale_TAB="0.5 0.5 1"/></box>
    </canvas></scene>)");
  game.Load("Placed");
  EXPECT_EQ(game.Errors(), "");
  Object& first = game.Find("First");
  EXPECT_EQ(first.GetRect()->AnchoredPosition(), glm::vec2(10, 20));
  EXPECT_EQ(first.GetRect()->SizeDelta(), glm::vec2(300, 200));
  EXPECT_EQ(first.LocalScale().x, 2);
  // override-position is no, so the position of the entry is left out while its scale still
  // applies.
  EXPECT_NE(game.Find("Second").GetRect()->AnchoredPosition(), glm::vec2(10, 20));
  EXPECT_EQ(game.Find("Second").LocalScale().x, 2);
  EXPECT_EQ(game.Find("Header").GetRect()->AnchoredPosition().y, -50);
  // At a scale of 0.5 the header must be 1536 wide to cover the canvas of 768.
  EXPECT_FLOAT_EQ(game.Find("Header").GetRect()->SizeDelta().x, 768 / 0.5f);
}
