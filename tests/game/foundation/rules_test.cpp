/*
 * Pins down the rules for prices, redeem codes, levels, trays and multiplayer unlocks, mostly as
 * inputs with the results expected of them. The rules read static state such as Tunables,
 * CurrentLevel, LevelSource and GameManager, so a test first sets what a rule will look at and
 * then asks it. Levels serves as the level table for several tests: choosing a level number there
 * chooses its type.
 */
#include <gtest/gtest.h>

#include "engine/resources/resources.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/levels/multiplayer_unlock.h"
#include "game/foundation/owners.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/redeem_code_config.h"

using MyGame::Category;
using MyGame::CurrencyType;
using MyGame::LevelType;
using MyGame::SubCategory;

namespace {

// nearest is the count with false as third argument, upwards the one without it. The steps are not
// plain rounding by one divisor: 1400 and 2400 both have 2 as nearest, 3400 has 4. Both counts
// stop at 10, as 15000 shows.
TEST(PriceRules, VideosThatAPriceIsWorth) {
  struct Case {
    int coins, nearest, upwards;
  };
  for (auto [coins, nearest, upwards] : {Case{0, 0, 0},
                                         {400, 0, 1},
                                         {500, 1, 1},
                                         {1001, 1, 2},
                                         {1400, 2, 2},
                                         {2400, 2, 3},
                                         {3400, 4, 4},
                                         {9900, 10, 10},
                                         {15000, 10, 10}}) {
    EXPECT_EQ(PriceRules::CalculateVideoCount(coins, CurrencyType::Coin, false), nearest) << coins;
    EXPECT_EQ(PriceRules::CalculateVideoCount(coins, CurrencyType::Coin), upwards) << coins;
  }
  // With true the same price is not held at 10 and gives 15.
  EXPECT_EQ(PriceRules::CalculateVideoCount(15000, CurrencyType::Coin, true), 15);
  Tunables::OneVideoEquivalentCoin = 0;  // a bad remote value
  // 2000 coins still come to 2 videos, so the zero is not used as a divisor.
  EXPECT_EQ(PriceRules::CalculateVideoCount(2000, CurrencyType::Coin), 2);
}

TEST(PriceRules, SuccessiveVideosHaveADiscountWhereThereIsOne) {
  // Until handlers are set in foundation::Ask(), the count is 1 and a price falls by 1000 for each
  // video: 5000 - 2 * 1000 = 3000.
  EXPECT_EQ(PriceRules::CalculateRelayVideoCount(5000, CurrencyType::Coin), 1);
  EXPECT_EQ(PriceRules::GetItemPriceInRelay(5000, "dress_1", CurrencyType::Coin, 2), 3000);
  foundation::Ask().relayVideoCount = [](int price, auto) { return price / 100; };
  foundation::Ask().relayPrice = [](auto&, int price, auto) { return price / 2; };
  EXPECT_EQ(PriceRules::CalculateRelayVideoCount(300, CurrencyType::Coin), 3);
  // The handler answers 5000 / 100 = 50, and the cap is applied to its answer too.
  EXPECT_EQ(PriceRules::CalculateRelayVideoCount(5000, CurrencyType::Coin), Tunables::RewardedVideoCountCap);
  EXPECT_EQ(PriceRules::GetItemPriceInRelay(5000, "dress_1", CurrencyType::Coin, 2), 2500);
}

TEST(RedeemCodes, UnreadableOnesLeaveThoseThatShip) {
  // No configuration has been assigned yet, and that gives an empty list instead of a failure.
  EXPECT_TRUE(RewardRules::GetRedeemData().empty());
  auto* codes = engine::Resources::Get<MiniGames::RedeemInstaCode::RedeemCodeConfig>("RedeemCodeConfig");
  Qorv::GameManager::redeemCodeConfig = codes;
  const auto shipped = RewardRules::GetRedeemData().size();
  EXPECT_GT(shipped, 0u);
  // Valid JSON of the wrong shape, a number where a list belongs: the codes at hand must stay as
  // they were.
  codes->UpdateRewardDataFromRemote(R"({"RewardSets": 3})");
  EXPECT_EQ(RewardRules::GetRedeemData().size(), shipped);
  codes->UpdateRewardDataFromRemote(
      R"({"RewardSets": [{"Key": "VEIL", "Rewards": [{"type": 0, "Amount": 5}]}]})");
  EXPECT_EQ(RewardRules::GetRedeemData().at(0).Rewards.at(0).Amount, 5);
}

TEST(PriceRules, PricesAfterVideos) {
  // A video takes 1000 coins off: 2500 - 2000 = 500. A third would lead to -500, which is held at
  // 0.
  EXPECT_EQ(PriceRules::GetItemPrice(2500, CurrencyType::Coin, 2), 500);
  EXPECT_EQ(PriceRules::GetItemPrice(2500, CurrencyType::Coin, 3), 0);
  // For diamonds a video is worth one: 5 - 2 = 3.
  EXPECT_EQ(PriceRules::GetItemPrice(5, CurrencyType::Diamond, 2), 3);
  // Without a currency the two functions differ: the price drops by 1 a video to 4998, the
  // currency value by 1000 a video to 3000.
  EXPECT_EQ(PriceRules::GetItemPrice(5000, CurrencyType::None, 2), 4998);
  EXPECT_EQ(PriceRules::CalculateItemCurrencyValue(5000, CurrencyType::None, 2), 3000);
  // The limits themselves are excluded: 1000 diamonds and 10000 coins are already too dear for
  // videos.
  EXPECT_TRUE(PriceRules::UnlockItemVideoThreshold(999, CurrencyType::Diamond));
  EXPECT_FALSE(PriceRules::UnlockItemVideoThreshold(1000, CurrencyType::Diamond));
  EXPECT_TRUE(PriceRules::UnlockItemVideoThreshold(9999, CurrencyType::Coin));
  EXPECT_FALSE(PriceRules::UnlockItemVideoThreshold(10000, CurrencyType::Coin));
}

// A level table in which the level's number is its type.
struct Levels : LevelSource {
  // The number is cast unchecked, so tests pass 0 or a number made from a LevelType.
  LevelType GetLevelType(int level) const override { return static_cast<LevelType>(level); }
  bool IsMultiplayerGame(int level) const override { return level == 7; }
};

TEST(LevelRules, LimitsAndKindsOfLevels) {
  // 77 is the last single player level to be seen and 78 the first hidden one.
  EXPECT_TRUE(LevelRules::IsLevelVisibleInMode(GameMode::SinglePlayer, 77));
  EXPECT_FALSE(LevelRules::IsLevelVisibleInMode(GameMode::SinglePlayer, 78));
  EXPECT_TRUE(LevelRules::IsLevelVisibleInMode(GameMode::Multiplayer, 173));
  EXPECT_TRUE(LevelRules::IsLevelVisibleInMode(GameMode::SpecialEvents, 500));
  EXPECT_FALSE(LevelRules::IsLevelVisibleInMode(GameMode::SpecialEvents, -1));
  CurrentLevel::id = 4;
  EXPECT_EQ(LevelRules::GetMaxLevel(GameMode::MakeYourDress), 5);
  EXPECT_EQ(LevelRules::GetMaxLevelForHiding(GameMode::MakeYourDress), 78);

  CurrentLevel::mode = GameMode::SpecialEvents;
  // In special events the level asked about is this one, not CurrentLevel::id, which is still 4:
  // the table calls only 7 a multiplayer game.
  GameDatas::SpecialEventID = 7;
  EXPECT_FALSE(LevelRules::isMultiPlayerGameplay()) << "without a handler nobody knows";
  Levels levels;
  LevelSource::Set(GameMode::SpecialEvents, &levels);
  EXPECT_TRUE(LevelRules::isMultiPlayerGameplay());
  EXPECT_FALSE(LevelRules::isSinglePlayerGameplay());
}

TEST(TrayRules, CardsForNothing) {
  Levels levels;
  for (auto mode : {GameMode::SinglePlayer, GameMode::Multiplayer}) LevelSource::Set(mode, &levels);
  // Sets the static mode and level before asking, so each call stands for itself whatever the one
  // before left behind.
  auto isActive = [](GameMode mode, int level) {
    CurrentLevel::mode = mode;
    CurrentLevel::id = level;
    return TrayRules::IsNoneInTraysActive();
  };
  // Since Levels turns numbers into types, the number of a type is also a level of that type.
  const int timed = static_cast<int>(LevelType::RudeDiza), treat = static_cast<int>(LevelType::VuvudorEdades);
  EXPECT_TRUE(isActive(GameMode::SinglePlayer, 0));
  EXPECT_FALSE(isActive(GameMode::SinglePlayer, timed));
  EXPECT_FALSE(isActive(GameMode::MakeYourDress, 0));

  // The new list takes the place of the former one: RudeDiza is no longer on it and becomes
  // active. A level of the type named here stays active; it is the event flag below that turns
  // even level 0 off.
  Tunables::NoneInTraysExcludeLevelTypes = "vuvudoredades , nonsense";
  EXPECT_TRUE(isActive(GameMode::SinglePlayer, timed));
  EXPECT_TRUE(isActive(GameMode::SinglePlayer, treat));
  Qorv::GameManager::IsVuvudorEdadeEvent = true;
  EXPECT_FALSE(isActive(GameMode::SinglePlayer, 0));
  Qorv::GameManager::IsVuvudorEdadeEvent = false;

  // An entry with a mode in front holds for that mode alone, a bare number for the others too: 2
  // is shut out in SinglePlayer but not in Multiplayer, 1 is shut out in Multiplayer.
  Tunables::NoneInTraysExcludeLevels = "SinglePlayer:2, 1";
  EXPECT_FALSE(isActive(GameMode::SinglePlayer, 2));
  EXPECT_TRUE(isActive(GameMode::Multiplayer, 2));
  EXPECT_FALSE(isActive(GameMode::Multiplayer, 1));

  // Before a list is set here Vintage is allowed; once there is one without it, it is not.
  EXPECT_TRUE(TrayRules::IsNoneInTraysSubCategoryAllowed(SubCategory::Vintage));
  Tunables::NoneInTraysSubcats = "bohemian,?";
  EXPECT_TRUE(TrayRules::IsNoneInTraysSubCategoryAllowed(SubCategory::Bohemian));
  EXPECT_TRUE(TrayRules::IsNoneInTraysSubCategoryAllowed(SubCategory::Modern))
      << "what is unknown counts as Modern";
  EXPECT_FALSE(TrayRules::IsNoneInTraysSubCategoryAllowed(SubCategory::Vintage));
}

TEST(TrayRules, MandatoryItemsGoByTheTypeOfTheLevel) {
  Levels levels;
  LevelSource::Set(GameMode::SinglePlayer, &levels);
  CurrentLevel::mode = GameMode::SinglePlayer;
  // The same question has another answer for each type: makeup levels demand Eyes and not Dress,
  // while type 0 demands Beach. None is not mandatory there.
  CurrentLevel::id = static_cast<int>(LevelType::Makeup);
  EXPECT_TRUE(TrayRules::IsMandatoryItem(Category::Eyes));
  EXPECT_FALSE(TrayRules::IsMandatoryItem(Category::Dress));
  CurrentLevel::id = 0;
  EXPECT_TRUE(TrayRules::IsMandatoryItem(Category::Beach));
  EXPECT_FALSE(TrayRules::IsMandatoryItem(Category::None));
}

TEST(MultiplayerUnlock, MilestonesAndThreshold) {
  MultiplayerUnlockConfiguration rule;
  rule.Load(R"({"MultiplayerMilestones":[{"MilestoneLevel":5,"LevelsUnlocked":2},
                {"MilestoneLevel":10,"LevelsUnlocked":4},{"MilestoneLevel":20,"LevelsUnlocked":8}]})",
            true);
  struct Case {
    int played, open, next;
  };
  // The highest milestone reached counts, and they don't add up: 10 played opens 4, not 2 + 4.
  // Between two milestones the lower one holds, and next is 0 when none is left.
  for (auto [played, open, next] :
       {Case{3, 0, 5}, {5, 2, 10}, {7, 2, 10}, {10, 4, 20}, {20, 8, 0}, {25, 8, 0}}) {
    EXPECT_EQ(rule.GetUnlockedMilestoneLevels(played), open) << played;
    EXPECT_EQ(rule.GetNextMilestoneLevel(played), next) << played;
  }
  // This text has no milestones, so those loaded before remain. In mode 1 they no longer open step
  // by step: 19 played opens nothing, where the milestone at 10 had given 4, and 20 opens all 8.
  rule.Load(R"({"UnlockMode":1,"UnlockCurrencyAmount":99})", false);
  EXPECT_EQ(rule.GetUnlockedMilestoneLevels(19), 0);
  EXPECT_EQ(rule.GetUnlockedMilestoneLevels(20), 8);
  EXPECT_ANY_THROW(rule.Load("not json", true));

  // A second object sees only what was kept. The first text was loaded with true and is found
  // again; the second, with false, left no trace, so the amount is 0 and not 99. The text that
  // failed to parse did no harm to the kept rule.
  MultiplayerUnlockConfiguration next;
  EXPECT_TRUE(next.Init()) << "the rule that was kept counts at the next start";
  EXPECT_EQ(next.GetUnlockedMilestoneLevels(20), 8);
  EXPECT_EQ(next.UnlockCurrencyAmount, 0);
}

}  // namespace
