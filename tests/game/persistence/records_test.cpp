/*
 * Checks the records as they are written to JSON and read back, and the rules of the setters in
 * Saved that stand in front of them. A test either uses a record of its own or compares Saved with
 * the shared records behind it.
 */
#include <gtest/gtest.h>

#include "engine/core/json.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace {

TEST(SavedRecords, HoldTheirNameFirstAndAllTheirFields) {
  // A record with nothing set shows the values a new player starts with, among them 6000 coins,
  // and the order of the keys.
  std::string text = ToJson(PlayerStateScriptObj());
  EXPECT_TRUE(
      text.starts_with(R"({"fileName":"PlayerState","WatchedVideoForCoinsCount":0,"CoinBalance":6000,)"));
  EXPECT_NE(text.find(R"("lastPlayedData":{"level":0,"gameMode":-1})"), text.npos);
  // Players have these in their files: more may come, none may go.
  EXPECT_GE(TypeOf<PlayerStateScriptObj>().fields.size(), 220u);
  EXPECT_GE(TypeOf<GameDataScriptObj>().fields.size(), 226u);
}

TEST(SavedRecords, AnOlderFileLeavesNewerFieldsAsTheyAre) {
  PlayerStateScriptObj state;
  state.redeemedCodes = {"ROSE"};
  // A key the text lacks keeps its value, so the code "ROSE" survives, and the unknown key "gone"
  // is ignored.
  ReadJson(state,
           std::string_view(
               R"({"MultiPlayerLevelsPlayed":200,"SinglePlayerEventInfos":[{"eventID":3}],"gone":1})"));
  EXPECT_EQ(state.redeemedCodes.size(), 1u);
  EXPECT_EQ(state.MultiPlayerLevelsPlayed, 200);
  EXPECT_EQ(state.SinglePlayerEventInfos.at(0)->eventID, 3);
}

TEST(SavedRecords, ReadingNeverChangesLooksThatOthersHold) {
  PlayerStateScriptObj state;
  auto look = std::make_shared<EventInfo>();
  state.mYDProgression.MYDSubmitted.push_back({.eventInfo = look});
  ReadJson(state, std::string_view(R"({"mYDProgression":{"MYDSubmitted":[{"eventInfo":{"eventID":9}}]}})"));
  // The look is shared by pointer. Reading puts a new object into the record, so the one held
  // outside keeps its id of 0.
  EXPECT_EQ(look->eventID, 0);
  EXPECT_EQ(state.mYDProgression.MYDSubmitted[0].eventInfo->eventID, 9);
}

TEST(Saved, KeepTheRulesOfTheirSetters) {
  // A negative reward becomes 0, and each colon in the id becomes an underscore.
  Saved::PendingReward = -50;
  Saved::GooglePlayerId = "a:b:c";
  Saved::VideoCount += 2;
  EXPECT_EQ(SavedRecords::GameData().PendingReward, 0);
  EXPECT_EQ(std::string(Saved::GooglePlayerId), "a_b_c");
  EXPECT_EQ(Saved::VideoCount, 2);
}

TEST(Saved, AnUpdateBringsOldValuesOverWithTheSameRules) {
  PlayerStateScriptObj& old = SavedRecords::PlayerState();
  // Written straight into the old record, past the setters, so the values still break the rules
  // when the move begins.
  old.PendingReward = -20;
  old.GooglePlayerId = "g:1";
  old.RateUs_CountDay_7 = 4;
  old.OzbAchievements.FirstWalk = true;
  old.IsRewardAvailablebyVideo = true;
  Saved::UpdateGameDataFromPlayerState();
  const GameDataScriptObj& now = SavedRecords::GameData();
  EXPECT_EQ(now.PendingReward, 0);
  EXPECT_EQ(now.GooglePlayerId, "g_1");
  EXPECT_EQ(now.RateUs_CountDay_7, 4);
  EXPECT_TRUE(now.OzbAchievements.FirstWalk);
  // This field is not brought over, although it is set in the old record.
  EXPECT_FALSE(now.IsRewardAvailablebyVideo);
}

}  // namespace
