/*
 * Checks that two camera handlers frame the model as their layout says. The main one is called by
 * hand: it sets the camera at once and its mask follows a little later, so that test has to let
 * time pass. The other one reads the current model while its scene loads and needs no call.
 */
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"
#include "game/ui/cameras/hair_camera_handler.h"
#include "game/ui/cameras/main_camera_handler.h"

using namespace engine;
using MyGame::CharacterPose;

TEST(MainCameraHandler, FramesEachModelAndPlacesItsMask) {
  Playtest game;
  Layouts::Define("scenes/Catalogue", R"(<scene>
      <object name="Mask" position="1 2 3"/><canvas name="Canvas"><box name="Main"/></canvas>
      <camera name="Camera"><MainCameraHandler masking="@Mask" main-canvas="@Main" mask-offset="-2">
        <camera-positions model="brd_a" device-type="IPHONE" ortho-size="4" local-position="0 1 -9" local-position2="0 3 -9"/>
      </MainCameraHandler></camera></scene>)");
  game.Load("Catalogue");
  auto& camera = *game.Find("Camera").Get<Camera>();
  auto& handler = *game.Find("Camera").Get<MainCameraHandler>();
  const Object& mask = game.Find("Mask");

  handler.SetCameraOrtho(CharacterPose::brd_a, Devices::DeviceType::IPHONE);
  EXPECT_EQ(camera.size, 4);
  game.Wait(0.1);
  EXPECT_EQ(mask.LocalPosition().x, 1) << "the canvas may still change";
  // The canvas is scaled after the call and still counts, as the mask is placed late: x is scale 3
  // times size 4 times offset -2, so -24, while y and z stay.
  game.Find("Main").SetLocalScale(glm::vec3(3));
  game.Frame();
  EXPECT_EQ(mask.LocalPosition(), glm::vec3(3 * 4 * -2, 2, 3));

  handler.SetCameraOrtho(CharacterPose::brd_b, Devices::DeviceType::IPHONE);
  EXPECT_EQ(camera.size, 4) << "no framing of its own";
  // With false the second position of the entry is taken, y 3 instead of 1.
  handler.SetCameraPosition(false, CharacterPose::brd_a, Devices::DeviceType::IPHONE);
  EXPECT_EQ(game.Find("Camera").LocalPosition().y, 3);
  EXPECT_EQ(game.Errors(), "");
}

TEST(HairCameraHandler, TakesTheLastEntryOfTheModel) {
  Playtest game;
  // Set before the scene loads, since the handler picks its entry then. Two phone entries fit
  // brd_b and the later one wins.
  RunState::CurrentModelName = "brd_b";
  Layouts::Define("scenes/Hair", R"(<scene><camera name="Camera"><HairCameraHandler>
      <phone model-id="brd_b" field-of-view="20"/><phone model-id="brd_b" local-position="0 5 0" field-of-view="30"/>
      <phone model-id="brd_c" field-of-view="40"/><tab model-id="brd_b" field-of-view="50"/>
    </HairCameraHandler></camera></scene>)");
  game.Load("Hair");
  EXPECT_EQ(game.Find("Camera").Get<Camera>()->fieldOfView, 30);
  EXPECT_EQ(game.Find("Camera").LocalPosition().y, 5);
}
