// The rules behind results, without a scene.
#include <gtest/gtest.h>

#include <set>

#include "engine/testing/playtest.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/go.h"
#include "game/results/compare/count_down.h"
#include "game/results/epilogue/epilogue_message.h"
#include "game/results/rewards/level_reward.h"
#include "game/results/routing/routes.h"
#include "game/results/screen/result_title.h"
#include "game/results/stars.h"
#include "game/results/unlocks/versus_unlock.h"
#include "game/styling/clock/clock_face.h"

using enum GameMode;

// Stars are a tenth of the score with halves going to the even number: 75 and 85 both give 8,
// while 65 gives 6. Coins are stars times the rate, rounded up: three stars at 12.5 are 37.5, paid
// as 38. A rate of 0 is replaced by 100 a star, so 50 pays 500. The bonus here is twice the base,
// as the 2 handed to the reward says.
TEST(ResultRules, ALevelPaysByItsStars) {
  // Each entry differs, so the amount shows which one was taken: 19 is the last and 10 the first.
  constexpr int diamonds[] = {10, 11, 12, 13, 14, 15, 16, 17, 18, 19};
  const struct {
    const char* name;
    LevelOutcome outcome;
    float coinsPerStar;
    Payout::Amounts base, bonus;
  } cases[] = {
      {"the bonus begins at 75", {SinglePlayer, 75}, 10, {80, 18}, {160, 36}},
      {"65 is six stars", {SinglePlayer, 65}, 10, {60, 15}, {}},
      {"85 is eight stars, and the best diamonds", {SinglePlayer, 85}, 10, {80, 19}, {160, 38}},
      {"alone, diamonds go by the exact score", {SinglePlayer, 74.96f}, 10, {70, 16}, {}},
      {"in versus by one decimal", {Multiplayer, 74.96f, true}, 10, {70, 18}, {}},
      {"coins are rounded up", {SinglePlayer, 30}, 12.5f, {38, 12}, {}},
      {"a rate that is none", {SinglePlayer, 50}, 0, {500, 14}, {}},
      {"no star", {SinglePlayer, 4}, 10, {0, 10}, {}},
      {"a challenge played alone has no bonus coins", {SpecialChallenge, 90}, 10, {90, 19}, {0, 38}},
      {"one against an opponent has", {SpecialChallenge, 90, true}, 10, {90, 19}, {180, 38}},
      {"lost by the clock", {Multiplayer, 90, true, true}, 10, {}, {}},
      {"designs pay nothing", {MakeYourDress, 90}, 10, {}, {}},
  };
  // The third value of an outcome says there is an opponent, the fourth that the clock ran out. An
  // empty pair means nothing is paid.
  for (const auto& each : cases) {
    const LevelReward reward = LevelReward::For(each.outcome, {each.coinsPerStar, diamonds, 2});
    EXPECT_EQ(reward.base, each.base) << each.name;
    EXPECT_EQ(reward.bonus, each.bonus) << each.name;
  }
  // A score of 90 wants an entry beyond the three that are left, which gives 0 diamonds and no
  // read past the end.
  EXPECT_EQ(LevelReward::For({SinglePlayer, 90}, {10, std::span(diamonds, 3)}).base.diamonds, 0)
      << "a short table";
  // The score is first rounded to one decimal and then cut: 87.96 becomes 88.0 and 88, but 87.94
  // becomes 87.9 and 87, where plain rounding would give 88.
  EXPECT_EQ(ReportedScore(87.96f), 88);
  EXPECT_EQ(ReportedScore(87.94f), 87);
}

// Three draws for nine stars must give three different words. The draws for five stars in between
// would break this if all kinds shared one turn.
TEST(ResultRules, AWordOfPraiseComesAgainOnlyAfterTheOthers) {
  std::set<std::string> heard;
  for (int look = 0; look < 3; ++look) {
    heard.insert(ResultTitle::Next(9).key);
    ResultTitle::Next(5);  // looks of other kinds come between
  }
  EXPECT_EQ(heard.size(), 3u);
}

TEST(ResultRules, TheBountyFallsBackOnItsFirstRow) {
  using Type = Qorv::DailyRewards::RewardType::Type;
  const Qorv::DailyRewards::StoreReward rows[] = {{"one", {{Type::COIN, 100}, {Type::DIAMOND, 1}}},
                                                  {"two", {{Type::COIN, 200}}}};
  // Rows count from one, so 2 is the second row. It names no diamonds, and these come from the
  // first row. Row 0 and row 9 do not exist and give the whole first row; an empty table gives
  // nothing.
  EXPECT_EQ(WinningBounty(rows, 2), (Payout::Amounts{200, 1}));
  EXPECT_EQ(WinningBounty(rows, 0), (Payout::Amounts{100, 1}));
  EXPECT_EQ(WinningBounty(rows, 9), (Payout::Amounts{100, 1}));
  EXPECT_EQ(WinningBounty({}, 5), Payout::Amounts());
}

TEST(ResultRules, TheMultipliersGoRound) {
  engine::Playtest game;
  std::vector<int> taken(10);
  std::ranges::generate(taken, TakeRewardMultiplier);
  // The values fit a round of seven, 2 2 3 2 2 3 2, which starts again with the eighth. That is
  // why three twos stand together near the end.
  EXPECT_EQ(taken, (std::vector{2, 2, 3, 2, 2, 3, 2, 2, 2, 3}));
}

// Positions count from zero, so 77 of 78 is the last page. Offline with a grace of 10, position 8
// may go on to 9, but 9 may not go on to 10.
TEST(ResultRules, NextLeadsOnWhileThereIsSomethingToPlay) {
  using enum NextStep;
  constexpr Chapter played{.isAllPlayed = true}, done{true, true}, gift{.isAllPlayed = true, .hasGift = true};
  // A duel in mid-list whose next one is still closed, so that only the network and the progress
  // in the diary decide: unread pages send the player to the diary, or to the grace panel when
  // offline, and a finished diary to the list.
  const auto duel = [](bool isOnline, int stories) {
    return RouteFacts{.mode = Multiplayer,
                      .position = 3,
                      .levels = 174,
                      .isOnline = isOnline,
                      .isNextOpen = false,
                      .diaryPlayed = stories,
                      .diaryLevels = 78};
  };
  const struct {
    const char* name;
    RouteFacts facts;
    NextStep step;
    Place list;
  } cases[] = {
      {"diary", {SinglePlayer, 3, 78}, NextLevel, Place::style_diary},
      {"its last page", {SinglePlayer, 77, 78}, LevelList, Place::style_diary},
      {"offline, within grace", {SinglePlayer, 8, 78, false, 10}, NextLevel, Place::style_diary},
      {"offline, beyond it", {SinglePlayer, 9, 78, false, 10}, GracePanel, Place::style_diary},
      {"the last duel", {Multiplayer, 173, 174}, LevelList, Place::style_events},
      {"the last open duel", duel(true, 5), Diary, Place::style_events},
      {"the same offline", duel(false, 5), GracePanel, Place::style_events},
      {"the same after the whole diary", duel(true, 78), LevelList, Place::style_events},
      {"an event that lacks stars",
       {SpecialEvents, 2, 10, true, 0, played},
       NextLevel,
       Place::special_events},
      {"the same from the carousel",
       {SpecialEvents, 2, 10, true, 0, played, false, true},
       LevelList,
       Place::special_events},
      {"a treat", {SpecialEvents, 2, 10, true, 0, played, true}, LevelList, Place::wedding_treats},
      {"an event with all stars",
       {SpecialEvents, 2, 10, true, 0, done},
       LevelList,
       Place::special_event_levels},
      {"the end of one with a gift",
       {SpecialEvents, 9, 10, true, 0, gift},
       LevelList,
       Place::special_event_levels},
      {"a challenge after a treat",
       {SpecialChallenge, 2, 10, true, 0, played, true},
       NextLevel,
       Place::special_challenge},
      {"the end of one with a gift",
       {SpecialChallenge, 9, 10, true, 0, gift},
       LevelList,
       Place::special_challenge_levels},
      {"one with all stars",
       {SpecialChallenge, 2, 10, true, 0, done},
       LevelList,
       Place::special_challenge_levels},
  };
  for (const auto& each : cases) {
    // Both answers come from the same facts: where Next leads, and which list the player returns
    // to.
    EXPECT_EQ(RouteOfNext(each.facts), each.step) << each.name;
    EXPECT_EQ(ListOf(each.facts, false), each.list) << each.name;
  }
}

TEST(ResultRules, OnePopupWaitsForNext) {
  // The first queue holds every kind of popup at once, and the question about notifications wins
  // even on the fast track.
  const PopupQueue all{true, true, EventNews::Unlocked}, news{false, true, EventNews::Ended};
  EXPECT_STREQ(all.First({.isFastTrack = true}), "PNSAllowPopup");
  // The fast track silences the unlock's popup, and the event news behind it does not move up.
  // Without it the unlock comes first, and the news shows only when the unlock has no popup.
  EXPECT_STREQ(news.First({.isFastTrack = true, .unlockHasPopup = true}), nullptr);
  EXPECT_STREQ(news.First({.unlockHasPopup = true}), "PopupMultiplayerUnlockEndscreen");
  EXPECT_STREQ(news.First({}), "SpecialEventEnd");
}

// A milestone pairs the levels played with the number of duels that shall then be open. At 6
// played with 3 open, it opens two from the fourth on, 4_2, up to 5.
TEST(ResultRules, MilestonesOpenVersusLevelsOnce) {
  MultiplayerUnlockConfiguration rule;
  rule.MultiplayerMilestones = {{3, 3}, {6, 5}, {9, 20}};
  auto unlock = [&](int played, int open) {
    const auto found = VersusUnlock::At(rule, played, open, 174);
    return found ? found->SplitUp() + " " + std::to_string(static_cast<int>(found->kind)) : "";
  };
  EXPECT_EQ(unlock(3, 0), "1_3 0");
  EXPECT_EQ(unlock(3, 3), "") << "the level was played again";
  EXPECT_EQ(unlock(4, 3), "");
  EXPECT_EQ(unlock(6, 3), "4_2 1");
  EXPECT_EQ(unlock(6, 174), "") << "all were bought";
  // The last milestone opens all that remain rather than stopping at its 20: from the sixth on 169
  // more, and 5 + 169 is 174.
  EXPECT_EQ(unlock(9, 5), "6_169 2");
}

TEST(ResultRules, ClocksShowTheirSeconds) {
  EXPECT_EQ(ClockText(150), "02:30");
  // Each pair lies at the edge of a stage for a clock of 150 seconds; 38 and 37 are either side of
  // a quarter, 37.5. More time than the whole, 200, stays in stage 0.
  for (auto [left, stage] : {std::pair(90, 0), {89, 1}, {60, 1}, {59, 2}, {38, 2}, {37, 3}, {200, 0}})
    EXPECT_EQ(ClockFace::At(left, 150).stage, stage) << left;
  // The digit falls by one with each full second and stops at 1, so a frame that comes at 3.0 does
  // not show a 0.
  for (auto [elapsed, digit] : {std::pair(0.f, 3), {0.9f, 3}, {1.1f, 2}, {2.1f, 1}, {3.f, 1}})
    EXPECT_EQ(CountDown::Digit(elapsed, 3), digit) << elapsed;
}

TEST(ResultRules, TheLastWordsFitTheScore) {
  using enum MyGame::EpilogueContext;
  constexpr auto vintage = MyGame::SubCategory::Vintage;
  // Only motivation has a number of variants here, two. The other kinds are not in the table and
  // must make do with their first.
  const EpilogueDataSO table{{{vintage, {{MyGame::Character::Bride, {{Motivation, 2}}}}}}};
  // The choice is random, so a hundred draws are collected; with so few variants it is practically
  // certain that each turns up.
  auto drawn = [](auto draw) {
    std::set<std::string> keys;
    for (int i = 0; i < 100; ++i) keys.insert(draw().key);
    return keys;
  };
  auto alone = [&](float score) {
    return drawn([&] { return EpilogueMessage::Alone({vintage, "brd_a", score}, {}, table); });
  };
  auto duel = [&](float score, float bot) {
    return drawn([&] { return EpilogueMessage::AfterDuel({vintage, "brdxl_a", score, bot}, table); });
  };
  using Keys = std::set<std::string>;
  EXPECT_EQ(alone(51), (Keys{"vintage_brd_motivation_01", "vintage_brd_motivation_02"}));
  EXPECT_EQ(alone(81), (Keys{"vintage_brd_appreciation_01", "vintage_brd_thankyouNote_01"}));
  EXPECT_EQ(alone(50), Keys{"vintage_brd_encourage_01"});
  // A set sorts its keys as text, so 11 comes before 9, and the first or last key marks one end of
  // the range drawn from. Both brd_a and brdxl_a lead to keys that begin with brd.
  EXPECT_EQ(*duel(54, 60).begin(), "brd_lose_variation_11");
  EXPECT_EQ(*duel(85, 60).rbegin(), "brd_win_variation_9");
  // Equal scores count as lost.
  EXPECT_EQ(*duel(95, 95).rbegin(), "brd_lose_variation_5");
}
