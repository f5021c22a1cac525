/*
 * Checks that scene requests made in the same moment do not displace each other, using empty
 * scenes because only their names, arguments and number matter.
 */
#include "game/foundation/scenes/gameplay_loading.h"

#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/foundation/scenes/level_loader.h"

using namespace engine;

TEST(LoadingScreen, LeadsToItsSceneWhenAnOverlayIsOpenedInTheSameMoment) {
  Playtest game;
  for (const char* scene : {"Level", "Overlay"}) Scenes::Define(scene, [] {});
  GameplayLoading::LoadScene("Level", "", {});
  LevelLoader::LoadLevelAdditive("Overlay");
  game.Wait(1);
  EXPECT_TRUE(Scenes::IsOpen("Level"));
}

TEST(Overlays, APopupShowsWhatItWasAskedForLast) {
  Playtest game;
  for (const char* scene : {"PopUp", "Overlay"}) Scenes::Define(scene, [] {});
  LevelLoader::LoadLevelAdditive("PopUp", "MentorPopup");
  LevelLoader::LoadLevelAdditive("PopUp", "FeedBack");
  LevelLoader::LoadLevelAdditive("Overlay");
  EXPECT_EQ(Scenes::ArgumentOf("PopUp"), "FeedBack");
  game.Frame();
  // Two requests for the popup and one for the overlay make two scenes: the later popup request
  // replaces the argument of the first.
  EXPECT_EQ(Scenes::Open().size(), 2u);
  EXPECT_EQ(Scenes::ArgumentOf("PopUp"), "FeedBack");
  LevelLoader::UnloadAdditive("PopUp");
  EXPECT_EQ(Scenes::ArgumentOf("PopUp"), "");
}
