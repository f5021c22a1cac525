/*
 * Checks how a look is turned into points out of a hundred, and what the mentor's tape and face
 * make of them. The first tests feed remote score data straight into the scorer, mostly with
 * ranges of one value so that no draw can change the result. The fixture then goes the whole way:
 * it points the game's static state at its own scorer and look, runs the calculator, and catches
 * the stars and the number of items reported on the way. That state must be set before the
 * calculator runs, and the reported pair is worth reading only afterwards. The last test needs
 * just the rules of the face.
 */
#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/files/files.h"
#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/styling/score/fashion_score.h"
#include "tests/support/data.h"

using namespace engine;
using Qorv::GameManager;
using QorvPlugin::Scoring;
using enum MyGame::Category;
using enum Scoring::ItemType;

namespace {

// Nothing is left to chance: free items bring 1 point, hot ones 3, perfect ones 5.
constexpr const char* kFixedPoints = R"({
  "topScoreTarget": {"min": 5, "max": 10}, "levelNumberRange": {"min": 1, "max": 100},
  "freeItemScoreRange": {"min": 1, "max": 1}, "hotItemScoreRange": {"min": 3, "max": 3},
  "perfectItemScoreRange": {"min": 5, "max": 5}})";

Scoring FixedPoints() {
  Scoring scoring;
  scoring.OnRemoteConfigFetched(kFixedPoints);
  return scoring;
}

// The first single-player level, with items that no table knows: they are free.
class LookScore : public testing::Test {
 protected:
  // Player and opponent share one look, so a difference between their scores comes from the
  // calculator and not from the clothes.
  LookScore() {
    CurrentLevel::mode = GameMode::SinglePlayer;
    GameManager::scoringSP = &scoring;
    GameManager::ItemCategory = {Dress, Shoes, Hair, Accessory, Groom};
    GameManager::currentPlayerEvent = GameManager::currentOpponentEvent = look;
    FashionScoreUIController::UpdateScoreUIAction.Add([this](int stars, int items) {
      shown = {stars, items};
    });
  }
  static float Player() { return ScoreCalculator::CalculateScoreV2(false, true); }

  Playtest game;
  Scoring scoring = FixedPoints();
  std::shared_ptr<EventInfo> look = std::make_shared<EventInfo>();
  // No real report is -1, so a pair of zeros proves that the tape was told and not merely left
  // alone.
  std::pair<int, int> shown{-1, -1};
};

}  // namespace

TEST(Scoring, TheTargetRisesWithTheLevelAndIsNeverBelowOne) {
  const struct {
    QorvPlugin::RangeClass levels;
    int level, target;
  } cases[] = {{{1, 100}, 1, 5}, {{1, 100}, 51, 7}, {{1, 100}, 400, 10}, {{7, 7}, 1, 10}, {{90, 100}, 1, 1}};
  for (const auto& [levels, level, target] : cases)
    EXPECT_EQ((QorvPlugin::ScoreData{.topScoreTarget{5, 10}, .levelNumberRange = levels}.Target(level)),
              target)
        << "level " << level << " of " << levels.min << " to " << levels.max;
}

// The content's check counts by the same cases: tests/content/tools_test.py.
TEST(Scoring, ALookScoresAsTheContentsCheckCounts) {
  const Json data = ParseJson(Files::ReadText(TestData("scores.json")).value());
  Scoring scoring;
  scoring.OnRemoteConfigFetched(data["scoreData"].dump());
  for (const Json& test : data["cases"]) {
    int count = 0;
    Scoring::Counts items;
    for (const auto& [name, type] :
         {std::pair("Perfect", PERFECT), {"Hot", HOT}, {"Relevant", RELEVANTUNLOCKED}, {"Free", FREE}})
      count += items[type] = test["items"].value(name, 0);
    // The number of items never goes in below 2, so a single piece is measured against two.
    const float score = scoring.GetScore(test.value("level", 1), std::max(count, 2), items);
    EXPECT_NEAR(Scoring::OutOfHundred(score, test.value("multiplier", 1.f)), test["score"].get<float>(), 1e-4)
        << test.dump();
  }
}

TEST(Scoring, AnItemKeepsItsPointsForOneLevel) {
  Scoring scoring = FixedPoints();
  EXPECT_EQ(scoring.GetScorePerItem("dress_1", HOT), 3);
  // The points are remembered by the item's name. Asked for again as a perfect one it still brings
  // the 3 it drew as a hot one, until InitScoring forgets them.
  EXPECT_EQ(scoring.GetScorePerItem("dress_1", PERFECT), 3);
  scoring.InitScoring();
  EXPECT_EQ(scoring.GetScorePerItem("dress_1", PERFECT), 5);
}

TEST(Scoring, LuckIsDrawnOnceInALevelAndForEachLook) {
  Scoring scoring;
  // The ranges are wide so that two separate draws hardly ever agree. With narrow ones the checks
  // for a difference would fail by chance.
  scoring.OnRemoteConfigFetched(R"({"topScoreTarget": {"min": 5, "max": 1000}, "CapForMaxItem": 2,
    "levelNumberRange": {"min": 1, "max": 100}, "perfectItemScoreRange": {"min": 1, "max": 1000}})");
  Scoring::Counts items;
  items[PERFECT] = 1;
  const auto score = [&](bool isOpponent = false) { return scoring.GetScore(1, 2, items, isOpponent); };
  const std::pair first(score(), score(true));
  EXPECT_NE(first.first, first.second);
  // Asking again must not draw again: the player and the opponent each keep the luck of their own
  // first call.
  EXPECT_EQ(std::pair(score(), score(true)), first);
  scoring.InitScoring();
  EXPECT_NE(std::pair(score(), score(true)), first);
}

TEST(Scoring, RemoteDataThatCannotScoreIsNotUsed) {
  Playtest game;
  Scoring scoring = FixedPoints();
  // No text, broken text, an empty object, and a target without the rest. After each the perfect
  // item still brings the 5 of the earlier data, so a bad fetch leaves nothing half replaced.
  for (const char* text : {"", "{nonsense", "{}", R"({"topScoreTarget": {"min": 5, "max": 10}})"}) {
    scoring.OnRemoteConfigFetched(text);
    EXPECT_EQ(scoring.GetRandomRange(PERFECT), 5) << text;
  }
  EXPECT_TRUE(game.HasLogged("the remote score data is not used"));
}

TEST_F(LookScore, HairAndTheLevelsOwnGroomDoNotCount) {
  // Groom 4 belongs to the level, so wearing him is no choice of the player's. Groom 5 further
  // down is one and counts.
  RunState::CurrentGroom = 4;
  look->setValues(Hair, 3);
  look->setValues(Groom, 4);
  EXPECT_EQ(Player(), 10) << "a look without items";
  EXPECT_EQ(shown, std::pair(0, 0));

  look->setValues(Groom, 5);
  look->setValues(Dress, 1);
  // Two free items bring 2 points. Two items at a target of 5 make 10, and 2 of 10 is 20 out of a
  // hundred, or 2 stars.
  EXPECT_EQ(Player(), 20);
  EXPECT_EQ(shown, std::pair(2, 2));
  EXPECT_EQ(GameManager::GetAllCanvasScore, (std::map<MyGame::Category, int>{{Dress, 1}, {Groom, 1}}));
}

TEST_F(LookScore, EachAccessoryOfThePlayerCountsButOnlyOneOfTheOpponent) {
  for (int piece : {1, 2, 3}) look->PutOn(Accessory, piece, fmt::format("slot{}", piece));
  // Three pieces bring 3 points against three times 5, again 20. The opponent's one piece is
  // measured against two items, 1 of 10, and of that 10 only 9 is left.
  EXPECT_EQ(Player(), 20);
  EXPECT_EQ(shown, std::pair(0, 3)) << "the mentor waits for a second canvas";
  EXPECT_FLOAT_EQ(ScoreCalculator::CalculateScoreV2(true, false), 9) << "half the points, and held back";
}

TEST_F(LookScore, TheTapeShowsWhatTheResultWillSay) {
  scoring.OnRemoteConfigFetched(R"({"topScoreTarget": {"min": 500, "max": 500},
    "levelNumberRange": {"min": 1, "max": 100}, "freeItemScoreRange": {"min": 427, "max": 427}})");
  look->setValues(Dress, 1);
  look->setValues(Shoes, 1);
  // Two items of 427 points make 854 of 1000, which is 85.4 and is rounded to 85. The stars are
  // taken from the rounded number: 8.5 goes to 8, while 8.54 would have gone to 9.
  EXPECT_EQ(Player(), 85) << "of 85.4";
  EXPECT_EQ(shown, std::pair(8, 2)) << "the nearest even of 8.5";
}

TEST_F(LookScore, AReadyMadeLookIsPerfectAndAMissingOneGetsFive) {
  RunState::hasUsedAILook = true;
  EXPECT_EQ(Player(), 100);
  // Without a look the calculator does not let the failure out: it logs it and answers 5.
  GameManager::currentPlayerEvent = nullptr;
  EXPECT_EQ(Player(), 5);
  EXPECT_TRUE(game.HasLogged("Score Calculator Exception"));
}

TEST(LiveScore, TheMentorJudgesOnceThereAreEnoughItems) {
  using enum FashionExpression;
  const FashionScoreUIConfigSO config{.expressionRules{{4, 6, {}, Neutral}, {7, 10, {}, Happy}}};
  const struct {
    int score, items;
    FashionExpression face;
    float fill;
  } cases[] = {{9, 1, Neutral, 0.9f}, {1, 3, Sad, 0}, {7, 2, Happy, 0.7f}, {12, 5, Sad, 1}};
  for (const auto& [score, items, face, fill] : cases) {
    EXPECT_EQ(config.GetExpression(score, items), face) << score;
    EXPECT_FLOAT_EQ(config.Fill(score), fill) << score;
  }
}
