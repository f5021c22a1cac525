/*
 * Drives the loading screen, the fade between scenes and the three lines of the finale by letting
 * simulated time pass and then reading what the game shows. The fixture starts with a menu under a
 * pause panel; Go() begins a gameplay load whose callback counts in done. Two static flags steer
 * that load, isLoadingDone and ComingOutOFGameplay, and the tests expect each to be false again
 * once a load has used it.
 */
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/testing/playtest.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/finale_transition.h"
#include "game/foundation/scenes/gameplay_loading.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/scene_fade.h"
#include "game/gamedata/state/game_datas.h"

using namespace engine;

namespace {

class Loading : public testing::Test {
 protected:
  Loading() {
    // The loading screen is the real one.
    for (const char* scene : {"MainMenu", "PopUp", "Ingame"}) Scenes::Define(scene, [] {});
    // The loader has to outlive the scenes it replaces, or the first LoadLevel would take it away
    // with them.
    Object::Make("Loader")->Add<LevelLoader>()->GetObject()->SurviveSceneLoads();
    LevelLoader::LoadLevel("MainMenu", "");
    LevelLoader::LoadLevelAdditive("PopUp", "PauseScreen");
    game.Wait(0.1);
  }
  void Go() {
    GameplayLoading::LoadScene("Ingame", "MainMenu", [this] { ++done; });
    game.Wait(0.5);
  }
  // -1 stands for no loading screen at all, so a missing one can't pass for a bar at zero.
  float Progress() {
    auto* loading = Object::FindAny<GameplayLoading>();
    return loading ? loading->progress->Value() : -1;
  }
  Playtest game;
  int done = 0;
};

TEST_F(Loading, StaysUntilTheLevelIsReady) {
  GameDatas::isLoadingDone = true;  // left over from another screen
  Go();
  game.Wait(5);
  EXPECT_EQ(LevelLoader::ActiveScene, (std::vector<std::string>{"GameplayLoading", "Ingame"}));
  // The bar stops at 0.9 although 5.5 seconds have gone by: the flag left over from before must
  // not count for this load.
  EXPECT_FLOAT_EQ(Progress(), 0.9f);
  GameDatas::isLoadingDone = true;
  game.Wait(1.5);
  // The end is not instant: 1.5 seconds after the flag the callback has not run, 2.5 seconds after
  // it has run once.
  EXPECT_EQ(done, 0);
  game.Wait(1);
  EXPECT_EQ(done, 1);
  EXPECT_EQ(LevelLoader::ActiveScene, std::vector<std::string>{"Ingame"});
  EXPECT_EQ(LevelLoader::GetActiveSceneName(), "Ingame");
  EXPECT_FALSE(GameDatas::isLoadingDone);
}

TEST_F(Loading, OutOfALevelNothingIsWaitedFor) {
  // Here isLoadingDone is not set by the test, and the load still ends within 3.5 seconds.
  GameplayLoading::ComingOutOFGameplay = true;
  Go();
  game.Wait(3);
  EXPECT_EQ(done, 1);
  EXPECT_FALSE(GameplayLoading::ComingOutOFGameplay);
}

TEST_F(Loading, TheOldScreenFadesOverTheNewOneWhichRunsAlready) {
  const auto define = [](const char* name, Color color) {
    // The colour is captured by value because the scene is built later, when define has long
    // returned.
    Scenes::Define(name, [color] {
      Object* ground = Object::Make("Ground", Object::Make("Canvas")->Add<Canvas>()->GetObject());
      ground->Add<Rect>()->SetPreset(AnchorPreset::StretchStretch);
      ground->Add<Image>()->SetColor(color);
    });
  };
  define("Red", {1, 0, 0, 1});
  define("Green", {0, 1, 0, 1});
  // First byte of the picture, the red of its first pixel: 255 under the red scene, 0 under the
  // green one.
  const auto redness = [this] { return game.Look().rgba.front(); };
  LevelLoader::LoadLevel("Red", "MainMenu");
  game.Wait(0.5);
  EXPECT_EQ(redness(), 255);
  LevelLoader::LoadLevel("Green", "Red");
  game.Frame();
  EXPECT_EQ(LevelLoader::GetActiveSceneName(), "Green");
  game.Frame(0.1);
  // The new scene is active after one frame, yet 0.1 seconds later more than half of the old red
  // still lies over it.
  EXPECT_GT(redness(), 128);
  EXPECT_EQ(Object::FindAny<Picture>()->GetObject()->GetRect()->Size(),
            Object::FindAny<SceneFade>()->GetObject()->GetRect()->Size());
  game.Wait(SceneFade::kSeconds);
  EXPECT_EQ(redness(), 0);
  EXPECT_FALSE(Object::FindAny<SceneFade>());
}

TEST(FinaleTransition, LinesPartAndFade) {
  Playtest game;
  Object* canvas = Object::Make("Canvas");
  canvas->Add<Canvas>();
  Layouts::Make("finale-transition", canvas);
  EXPECT_TRUE(game.IsShown("Modern"));
  EXPECT_FALSE(game.IsShown("Others"));
  TransitionScreenController::Instance->ShowTransitionTexts(
      {"One aisle.", "Two people.", "A very long kiss."}, 1);
  game.Wait(0.9);
  EXPECT_FALSE(game.IsShown("ThreeLines"));
  game.Wait(1.2);
  EXPECT_EQ(game.TextOf("ThreeLines/Last"), "A very long kiss.");
  float first = game.Find("ThreeLines/First").LocalPosition().x,
        last = game.Find("ThreeLines/Last").LocalPosition().x;
  // By now the lines have moved apart sideways, the first to the right of the last.
  EXPECT_GT(first, last);
  game.Wait(3);
  EXPECT_EQ(game.Find("ThreeLines/Middle").Get<Label>()->GetColor().a, 0);
}

}  // namespace
