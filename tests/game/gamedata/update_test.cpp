/*
 * Checks what happens to a player's progress when the game starts in a newer version: results are
 * fitted to a new level order, scores of replaced levels reset and pictures without a result
 * deleted. Some tests call one step of UpdateScenario, others the whole of
 * GameDatas::HandleUpdateScenario, which first has to tell a first run from a later start and from
 * an update. The state lives in Saved, StaticTables, the player prefs and the profile folder, so
 * the tests fill these before the call and look at them afterwards.
 */
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/services/player_prefs.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/state/update_scenario.h"
#include "game/gamedata/tables/static_tables.h"
#include "game/persistence/saved.h"

using MyGame::EventCategory;

namespace {

// Looks as "id:score", those of completed levels with "!".
std::string Story(const LookList& looks) {
  std::string text;
  for (const auto& look : looks)
    text += fmt::format("{}{}:{}{}", text.empty() ? "" : " ", look->eventID, look->score,
                        look->isCracked ? "!" : "");
  return text;
}
LookList Looks(std::initializer_list<std::pair<int, float>> completed) {
  LookList looks;
  for (auto [id, score] : completed) {
    // LookOf adds a look when the list has none with this id, which is how the empty list grows.
    EventInfo& look = UpdateScenario::LookOf(looks, id, EventCategory::StyleDiary);
    look.isCracked = true;
    look.score = score;
  }
  return looks;
}

TEST(UpdateScenario, ProgressBelongsToThePlacesInTheOrder) {
  LookList looks = Looks({{0, 90}, {1, 80}, {2, 70}});
  UpdateScenario::LookOf(looks, 3, EventCategory::StyleDiary).score = 5;
  // Scores move by place: 90, 80 and 70 go to the first three levels of the new order, 5, 1 and 0.
  // Levels 3 and 2 follow uncompleted, and the 5 points of unfinished level 3 are lost. The
  // returned 3 is the number of completed levels.
  EXPECT_EQ(UpdateScenario::ReOrder(looks, {5, 1, 0, 3, 2}, 78, EventCategory::StyleDiary), 3);
  EXPECT_EQ(Story(looks), "5:90! 1:80! 0:70! 3:0 2:0");
  // The update may run again before it is over.
  UpdateScenario::ReOrder(looks, {5, 1, 0, 3, 2}, 78, EventCategory::StyleDiary);
  EXPECT_EQ(Story(looks), "5:90! 1:80! 0:70! 3:0 2:0");
}

// Whoever has bought the style events plays them in any order: their results are not those of the first places.
TEST(UpdateScenario, ResultsOfBoughtStyleEventsStayWithTheirLevels) {
  Saved::INSTALLED_VERSION = 12;
  Saved::AreStyleEventsBought = true;
  StaticTables::Get().versus.order = {4, 1, 2, 3, 5};  // numbers: the ids are one below
  // As ids the order is 3, 0, 1, 2, 4. The looks are therefore sorted to 0 and then 4, but both
  // keep their own scores, and no looks are added for the places between.
  Saved::MultiPlayerEventInfos = Looks({{4, 90}, {0, 40}});
  const std::string profile = engine::Places::Persistent() + "/Profile/MultiPlayer/";
  for (const char* picture : {"MVLB_4_9.png.bytes", "MVLB_2_7.png.bytes"})
    engine::Files::Write(profile + picture, std::string_view("picture"));

  UpdateScenario::CheckForReOrderedLevel(GameMode::Multiplayer);
  EXPECT_EQ(Story(Saved::MultiPlayerEventInfos), "0:40! 4:90!");
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 2);
  // The first number in the name is the level's id. Level 4 has a result and keeps its picture;
  // level 2 has none and loses it.
  EXPECT_TRUE(engine::Files::Exists(profile + "MVLB_4_9.png.bytes"));
  EXPECT_FALSE(engine::Files::Exists(profile + "MVLB_2_7.png.bytes"));
}

TEST(UpdateScenario, ReplacedLevelsLoseTheirScores) {
  struct Case {
    float installed;
    const char* after;
  };
  // Level 7 is reset when coming from 3.2 but not from 3.3, level 10 from both but not from 3.5,
  // and level 11 from none. Only the score goes to 0; the level stays completed.
  for (auto [installed, after] :
       {Case{3.2f, "7:0! 10:0! 11:3!"}, {3.3f, "7:1! 10:0! 11:3!"}, {3.5f, "7:1! 10:2! 11:3!"}}) {
    LookList single = Looks({{7, 1}, {10, 2}, {11, 3}}), versus;
    UpdateScenario::ResetReplacedLevels(installed, single, versus);
    EXPECT_TRUE(Story(single).starts_with(after)) << installed;
  }
}

TEST(UpdateScenario, NoMoreDuelsWerePlayedThanThereAre) {
  const int duels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  // Completes six more levels than there are duels, so that a plain count of completed looks would
  // come out too high.
  for (int id = 0; id < duels + 6; ++id)
    UpdateScenario::LookOf(Saved::MultiPlayerEventInfos, id, EventCategory::OnlineContest).isCracked = true;
  UpdateScenario::UpdateLevelOrderV2(GameMode::Multiplayer);
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, duels);
}

TEST(UpdateScenario, AFirstRunIsNoUpdate) {
  // Starts at 0 so that an update step touching it during a first run would show.
  Saved::ShowWatchVideoMP = 0;
  GameDatas::HandleUpdateScenario();
  EXPECT_EQ(Saved::INSTALLED_VERSION, 13);
  EXPECT_EQ(Saved::ShowWatchVideoMP, 0);
  EXPECT_EQ(PlayerPrefsWrapper::GetInt("NEWUSER", 0), 1);
  EXPECT_TRUE(PlayerPrefsWrapper::HasKey("installDay"));
  EXPECT_FALSE(analytics::Now().player.returned);
  // The first call has set NEWUSER, so this one counts as a return of the same player.
  GameDatas::HandleUpdateScenario();
  EXPECT_TRUE(analytics::Now().player.returned) << "the second start";
}

// Else the next version would take all steps since 2.7 again, and reset levels.
TEST(UpdateScenario, AMendedVersionIsNoOlderOne) {
  // Only the first two parts of the version make the number: 13.1.2 becomes 13.1.
  engine::Device::Facts().appVersion = "13.1.2";
  EXPECT_EQ(RemoteIntake::APPLICATION_VERSION(), 13.1f);
}

TEST(UpdateScenario, AFullStorageLeavesTheFirstRunForLater) {
  engine::Device::Facts().freeStorage = 20;
  GameDatas::HandleUpdateScenario();
  // The handler must stop before it leaves its marks. With NEWUSER written, the next start would
  // no longer be taken for a first run.
  EXPECT_FALSE(PlayerPrefsWrapper::HasKey("NEWUSER"));
  EXPECT_FALSE(PlayerPrefsWrapper::HasKey("InstallDate13.0"));
}

TEST(UpdateScenario, AnUpdateTakesItsSteps) {
  // A known player with version 10.5 installed, below the running 13, makes this start an update.
  PlayerPrefsWrapper::SetInt("NEWUSER", 1);
  Saved::IsFirstRun = false;
  Saved::INSTALLED_VERSION = Saved::CURRENT_VERSION = 10.5f;
  Saved::PlayAndEarnPopupShown = true;
  Saved::SinglePlayerEventInfos = Looks({{0, 90}, {1, 80}});
  // The new order begins with level 1, so the 90 of the first place goes there and the 80 to level
  // 0. Level 2 gets an empty look.
  StaticTables::Get().singlePlayer.order = {1, 0, 2};
  std::string profile = engine::Places::Persistent() + "/Profile/SinglePlayer/";
  // The name with 22 must not be taken for level 2, and the picture in the subfolder must be found
  // as well.
  for (const char* picture : {"MVLB_0_1.png.bytes", "deep/MVLB_2_7.png.bytes", "MVLB_22_7.png.bytes"})
    engine::Files::Write(profile + picture, std::string_view("picture"));

  GameDatas::HandleUpdateScenario();
  EXPECT_TRUE(RunState::HasPlayerUpdatedVersion);
  EXPECT_FALSE(Saved::PlayAndEarnPopupShown);
  EXPECT_EQ(Saved::LevelsPlayed, 2);
  EXPECT_EQ(Story(Saved::SinglePlayerEventInfos), "1:90! 0:80! 2:0");
  // Two of the three pictures remain, counted through the subfolders too.
  EXPECT_EQ(engine::Files::List(profile, "*", engine::Files::Depth::All).size(), 2u);
  EXPECT_FALSE(engine::Files::Exists(profile + "deep/MVLB_2_7.png.bytes"));
}

}  // namespace
