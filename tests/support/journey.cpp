#include "tests/support/journey.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved_properties.h"

using namespace engine;

namespace journey {

bool IsAt(const std::string& scene) { return LevelLoader::GetActiveSceneName() == scene; }

void AcceptTheTerms(Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Terms/Accept"); }, 15);
  game.Tap("Terms/Accept");
  game.WaitFor([] { return IsAt("MainMenu"); }, 3);
}

void PlayFirstRun(Playtest& game) {
  game.Load("Preloader");
  AcceptTheTerms(game);
  game.WaitFor([&] { return game.IsShown("Begin"); }, 5);
  EXPECT_EQ(game.TextOf("Coins/Amount"), "0");
  game.Tap("Begin");
  game.WaitFor([&] { return game.IsShown("NotNow"); }, 10);
  game.PressBack();
  game.Wait(2);
}

void BecomeAdvanced(Playtest& game) {
  PlayFirstRun(game);
  SavedProperties::LevelsPlayed = 40;
  GameDataManager::SavePlayerData(false);
  World::Quit();
}

void StartAgain(Playtest& game) {
  game.Load("Preloader");
  game.WaitFor([] { return IsAt("Intro"); }, 5);
  game.Wait(0.2);
  game.Tap("Anywhere");  // whoever knows the way need not wait
  game.WaitFor([] { return IsAt("MainMenu"); }, 1);
  game.Wait(2);
}

void InAnEarlierRun(const std::string& folder, const std::function<void(Playtest&)>& steps) {
  std::fflush(nullptr);
  if (pid_t run = fork(); run != 0) {
    int result = -1;
    waitpid(run, &result, 0);
    ASSERT_EQ(result, 0) << "the earlier run has failed";
    return;
  }
  Playtest game;
  Places::Use(folder);
  try {
    steps(game);
  } catch (const std::exception& fault) {
    ADD_FAILURE() << fault.what();
  }
  std::fflush(nullptr);
  _exit(testing::Test::HasFailure());
}

void WatchTheVideo(Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Ad/Close"); }, 40);
  game.Tap("Ad/Close");
  game.Wait(0.1);
}

}  // namespace journey
