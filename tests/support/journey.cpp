/*
 * Leads a playtest from the first scene to the home screen, the level lists and a level. Each
 * helper waits for the scene or button it needs before it taps, and starts from the place where
 * another one ends. Saved state is written directly only to skip long play, and one helper runs
 * its steps in a forked child so that only files pass on to the test.
 */
#include "tests/support/journey.h"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"
#include "engine/text/capitals.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/featured/featured_tile.h"
#include "game/levels/info/level_info_panel.h"
#include "game/levels/info/level_info_popup.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/persistence/saved.h"
#include "tests/support/styling.h"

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
  // Tests leap ahead by many levels; the surprise gifts on the way count as had.
  Saved::GetSurpriseRewardProgress.showPopAt = 1000;
}

// Plays the first run, then overwrites the progress in memory, saves it and quits the world. To go
// on from here, a test needs a new start, such as StartAgain.
void BecomeAdvanced(Playtest& game) {
  PlayFirstRun(game);
  Saved::LevelsPlayed = 40;
  // As the milestones on the way would have left it.
  Saved::MultiPlayerUnlocked = 1;
  // The count here has to match LevelsPlayed above, or the unlocked milestones would not fit the
  // progress.
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(
      GameDatas::MPUnlockConfig.GetUnlockedMilestoneLevels(40));
  Saved::MultiPlayerLevelsPlayed = 15;
  // Takes back the 1000 that PlayFirstRun has set, so the saved state holds the default progress.
  Saved::GetSurpriseRewardProgress = {};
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

// Compares the labels with the localized text in capitals, so the case in which a tile is drawn
// does not matter. Labels outside the carousel are tried first, in their old order, and one
// without a button above it is passed over.
void TapTile(Playtest& game, const std::string& nameKey) {
  // A page of the carousel only for what has no tile that stands still.
  std::vector<Label*> labels = Object::FindAll<Label>();
  std::ranges::stable_partition(
      labels, [](Label* label) { return !label->GetInParents<Qorv::FeaturedEventsItem>(); });
  for (const Label* label : labels) {
    auto* tile = label->GetInParents<Button>();
    if (!tile || Capitals(label->Text()) != Capitals(TextLocalization::GetText(nameKey))) continue;
    game.ScrollTo(*tile->GetObject());
    return game.Tap(tile->GetObject()->Path());
  }
  throw PlayerError("there is no tile " + nameKey);
}

void OpenTheDiary(Playtest& game) {
  TapTile(game, "tile_style_diary");
  game.WaitFor([] { return IsAt("OfflineEventsLists"); }, 1);
  game.Wait(0.5);
}

void OpenTheEvents(Playtest& game) {
  TapTile(game, "tile_style_events");
  game.WaitFor([] { return IsAt("OnlineEventsLists"); }, 1);
  game.Wait(0.5);
  styling::TapAny(game, {"NPCTipsPanel/Box/Go"});
}

// Drags by what is still missing, at most 500 a swipe, until the row is within a third of its
// height. With rows of 300, position 4 lies at 1200: from 0 that asks for swipes of 500, 500 and
// 200, if the content follows the finger exactly. The distance is measured anew each time, so a
// swipe that falls short is made up by the next.
void ScrollToLevel(Playtest& game, int position) {
  const auto* list = Object::FindAny<OEventsListsManager>();
  const float row = list->RowHeight();
  auto distance = [&] {
    return row * static_cast<float>(position) - list->scrollContent->AnchoredPosition().y;
  };
  for (int swipes = 0; std::abs(distance()) > row / 3 && swipes < 400; ++swipes) {
    game.Drag("List", {0, std::clamp(distance(), -500.f, 500.f)}, 0.2);
    // Stops the glide after the swipe, which would otherwise spoil the next measurement.
    list->scrollContent->GetInParents<ScrollView>()->SetSpeed({0, 0});
  }
  game.Frame();
}

void PassTheCard(Playtest& game) {
  game.WaitFor([] { return static_cast<bool>(LevelInfoPopup::Instance); }, 10);
  // Looked up anew at each call, since which of the two buttons is shown can change while tips are
  // passed.
  auto button = [&] { return game.IsShown("Main/Cool") ? "Main/Cool" : "FirstCard/First"; };
  // The condition itself taps tips away as they come up, so any number of them is passed before
  // the card has settled.
  game.WaitFor([&] {
    if (game.IsShown("Tips/Continue")) game.Tap("Tips/Continue");
    return !LevelInfoPopup::Instance->m_LevelInfoPanel->IsAppearing() && game.IsShown(button());
  });
  game.Tap(button());
}

void EnterLevel(Playtest& game, int position) {
  OpenTheDiary(game);
  ScrollToLevel(game, position);
  game.Tap(std::to_string(position));
  PassTheCard(game);
  // Both are needed: the styling scene can be open while the loader still lies over it.
  game.WaitFor([] { return Scenes::IsOpen("Ingame") && !Scenes::IsOpen(Strings::SCENE_GAMEPLAY_LOADER); },
               20);
}

void InAnEarlierRun(const std::string& folder, const std::function<void(Playtest&)>& steps) {
  // Output still in the buffers would be copied by the fork and printed by both processes.
  std::fflush(nullptr);
  if (pid_t run = fork(); run != 0) {
    int result = -1;
    waitpid(run, &result, 0);
    // The status is 0 only if the child left by itself with exit code 0; a crash or a failed
    // expectation there fails the test here.
    ASSERT_EQ(result, 0) << "the earlier run has failed";
    return;
  }
  Log::enabled = false;
  Playtest game;
  Places::Use(folder);
  try {
    steps(game);
  } catch (const std::exception& fault) {
    // An exception must not leave this function in the child, or the child would go on with the
    // rest of the parent's test.
    ADD_FAILURE() << fault.what();
  }
  std::fflush(nullptr);
  // Ends without destructors or exit handlers, so nothing is saved by an orderly shutdown. It also
  // skips the flush of stdio, hence the one before it.
  _exit(testing::Test::HasFailure());
}

void WatchTheVideo(Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Ad/Close"); }, 40);
  game.Tap("Ad/Close");
  game.Wait(0.1);
}

}  // namespace journey
