// Scenes that lie over others are never there twice.
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "tests/support/journey.h"

using namespace engine;

TEST(Overlays, OpenOnceHoweverOftenTheyAreAskedFor) {
  Playtest game;
  journey::PlayFirstRun(game);
  const std::pair<const char*, const char*> overlays[] = {
      {Strings::SCENE_SETTINGS, ""},
      {Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL},
      {Strings::SCENE_POPUP, Strings::POPUP_NOT_ENOUGH_COIN}};
  for (const auto& [scene, panel] : overlays) {
    SCOPED_TRACE(scene);
    // The first round asks twice before the overlay is there, the second while it is open from the
    // round before, so both ways to a duplicate are tried.
    for (int frame = 0; frame < 2; ++frame) {
      LevelLoader::LoadLevelAdditive(scene, panel);
      LevelLoader::LoadLevelAdditive(scene, panel);
      game.Wait(0.5);
      // Two are the scene below and one overlay; a second copy would make three.
      EXPECT_EQ(Scenes::Open().size(), 2u);
    }
    game.PressBack();
    game.Wait(1);
    EXPECT_EQ(Scenes::Open().size(), 1u);
  }
}

TEST(Overlays, OneThatIsClosedAndAskedForInOneFrameIsNew) {
  Playtest game;
  journey::PlayFirstRun(game);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_SETTINGS);
  game.Frame();
  // The reference turns false when its object is destroyed, which tells a new scene from the old
  // one kept open.
  const Ref<Object> old = Scenes::Open().back()->Roots().front();
  LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_SETTINGS);
  game.Frame();
  EXPECT_FALSE(old);
  EXPECT_TRUE(Scenes::IsOpen(Strings::SCENE_SETTINGS));
}
