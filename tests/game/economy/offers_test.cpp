// What the styling screen offers besides its items.
#include "engine/layout/layouts.h"
#include "game/ads/discount/handler.h"
#include "game/economy/play_and_earn/play_and_earn.h"
#include "game/economy/surprise/surprise_reward_config.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/home/promotions/video_no_ads.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/discount_placement.h"
#include "game/styling/tray/locked_item_panel.h"
#include "tests/game/economy/player.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using Amounts = Payout::Amounts;
using MyGame::CurrencyType;

namespace {

// No card of the tray asks for a price, so the panel is opened for a dress that is given one.
Table& TryOnLocked(Playtest& game, CurrencyType currency, int price) {
  // These tests do not pass through ComeHome, so the videos are shortened here.
  Settings::SetInt("ads.seconds", 1);
  styling::OpenLevel(game, 0);
  styling::DismissTips(game);
  auto& dresses = *QorvPlayerState::GetSourceTable(MyGame::Category::Dress, false);
  // The first dress with an entry among the item costs is taken, and the table must hold one, as
  // the result is used unchecked.
  Table& row =
      *std::ranges::find_if(dresses, [](Table& row) { return Qorv::GameManager::GetItemCost(row.label()); });
  // The cost is handed out as const, and the cast lets the test write into the entry that the game
  // itself reads. The row is locked before it is offered, and the returned reference points into
  // the player's own table, so a test sees the unlocking there.
  const_cast<LockedItemCategory*>(Qorv::GameManager::GetItemCost(row.label()))->Update(currency, price);
  row.UpdateStatus(false);
  InGameScript::instance->lockedPopUpPanel->Offer(row);
  game.Wait(0.5);
  return row;
}

}  // namespace

TEST(DiscountButton, LowersAPriceStepByStep) {
  Playtest game;
  Table& row = TryOnLocked(game, CurrencyType::Coin, 3600);
  EXPECT_EQ(game.TextOf("rvd_1/Face/Base/Ribbon"), "Up to 50% off");
  EXPECT_EQ(game.TextOf("Prices/After"), "1800");
  Open(game, "Face/Base");
  // The steps open in order: the second video cannot be watched before the first.
  EXPECT_THROW(game.Tap("rvd_2/Face/Watch"), PlayerError);
  // The first two videos take 600 coins each off 3600, which gives 3000 and then 2400.
  for (auto [step, price] : {std::pair{"rvd_1", "3000"}, {"rvd_2", "2400"}, {"rvd_3", "2400"}}) {
    Watch(game, std::string(step) + "/Face/Watch");
    EXPECT_TRUE(game.IsShown(std::string(step) + "/Face/Watched"));
    EXPECT_EQ(game.TextOf("LockedItem/Panel/Get"), price);
  }
  // The balance is read just before the purchase, so the difference is the price alone.
  const int before = Saved::CoinBalance;
  Open(game, "LockedItem/Panel/Get");
  EXPECT_EQ(Saved::CoinBalance, before - 2400);
  EXPECT_TRUE(row.IsUnlocked());
}

TEST(DiscountButton, UnlocksACheapItemWithOneVideo) {
  Playtest game;
  // At a price of one diamond there are no steps: a single video unlocks the dress and closes the
  // panel, and the ribbon says "SALE" instead of a percentage.
  Table& row = TryOnLocked(game, CurrencyType::Diamond, 1);
  EXPECT_EQ(game.TextOf("Base/Ribbon"), "SALE");
  // The listener has to exist before the tap, or the reports of the tap would be missed.
  const HeardReports heard;
  Watch(game, "Face/Base");
  EXPECT_EQ(heard.Count("tap_video_button", "rvd_1"), 1);
  EXPECT_EQ(heard.Count("tap_video_button_diamonds", "sufficient_tray"), 1);
  EXPECT_EQ(heard.Count("assets_unlock_by_video_attempt", "ingame_asset_tray"), 1);
  EXPECT_EQ(heard.Count("unlock_item", "dress"), 1);
  EXPECT_TRUE(row.IsUnlocked());
  EXPECT_FALSE(game.IsShown("LockedItem"));
}

TEST(DiscountButton, KeepsTheSpellingsOfItsPlacements) {
  using enum GameMode;
  // The spellings differ from case to case, such as "coin" and "coins" or "insuftray" and
  // "insufftray", and "{0}" stays in the name as it is. They are compared letter by letter, so
  // making them uniform would change the names. The first flag picks diamonds over coins, the
  // second a balance that is too small.
  const std::pair<DiscountPlacement, const char*> cases[] = {
      {{}, "dis_by_rv_coins_insufftray_sp"},
      {{true, true, Multiplayer, true}, "dis_by_rv_dmnd_insuftray_sp_cp"},
      {{false, true, SpecialEvents, true, true, true}, "dis_by_rv_coin_insuftray_{0}_cp"},
      {{false, true, SpecialEvents, false, true, true, false}, "dis_by_rv_coin_insuftray_se_fc"},
      {{false, true, SpecialEvents, false, true, false, true}, "dis_by_rv_coin_insuftray_{0}_fc"},
      {{true, false, SpecialEvents, false, true, false, true}, "dis_by_rv_dmnds_sufftray_se_fc"},
      {{true, true, SpecialChallenge}, "dis_by_rv_dmnds_insufftray_bfo"},
      {{false, false, MakeYourDress}, "dis_by_rv_coins_sufftray_myd"}};
  for (const auto& [placement, name] : cases) EXPECT_EQ(placement.Name(), name);
}

TEST(MoreOffers, LeadToTheSwapWhileThatHelps) {
  Playtest game;
  TryOnLocked(game, CurrencyType::Diamond, 50);
  // With these coins a swap brings the player closer to the price of 50 diamonds, so the button
  // leads there. After the swap the coins left no longer help, and the same button offers free
  // rewards.
  Saved::CoinBalance = 1500;
  EXPECT_EQ(game.TextOf("FreeRewardsButton"), "Swap coins for diamonds");
  Open(game, "FreeRewardsButton");
  game.Tap("Swap/Do");
  Open(game, "Head/Back");
  EXPECT_EQ(game.TextOf("FreeRewardsButton"), "Free rewards");
  Open(game, "MoreOffersButton");
  // The store keeps the button and the state of the balance it was opened from. The diamonds are
  // still too few after the swap.
  EXPECT_EQ(RunState::storeAccessed, "more_offers_button_insufficient_tray_diamonds");
}

TEST(SurpriseGift, ComesEveryFewLevelsAndPaysOneSet) {
  Playtest game;
  styling::Arrive(game);
  auto& config = *Qorv::GameManager::surpriseRewardConfig;
  // This is a reference into the saved progress: what the test assigns is what the game reads, and
  // the last check sees what the game wrote.
  int& dueAt = Saved::GetSurpriseRewardProgress.showPopAt;
  const int played = Qorv::DiscountBonusReward::Handler::GetTotalLevelPlayedOfAllMode();
  // The gift is due one level later than the player has come, so it must not show yet.
  dueAt = played + 1;
  EXPECT_FALSE(config.CanShowPopup(GameMode::SinglePlayer));

  // The set holds 2 diamonds and a negative amount that must take nothing away. The broken text
  // after it must leave these rewards in force.
  config.UpdateRewardDataFromRemote(R"({"rewards": [{"CurrencyType": 1, "Amount": 2}, {"Amount": -900}]})");
  config.UpdateRewardDataFromRemote("{");
  dueAt = played;
  const Amounts before = Gained();
  styling::OpenLevel(game, 0);
  game.Wait(0.5);
  Open(game, "Surprise/Panel/Close");
  game.WaitFor([&] { return !game.IsShown("Surprise"); }, 4);
  EXPECT_EQ(Gained(), (Amounts{before.coins, before.diamonds + 2})) << "a set without coins closes too";
  // The next gift is due four levels after this one.
  EXPECT_EQ(dueAt, played + 4);
}

TEST(SurpriseGift, TheBackKeyTakesOneSetAndDoesNothingElse) {
  Playtest game;
  styling::Arrive(game);
  Saved::GetSurpriseRewardProgress.showPopAt =
      Qorv::DiscountBonusReward::Handler::GetTotalLevelPlayedOfAllMode();
  styling::OpenLevel(game, 0);
  game.Wait(0.5);
  // The store is opened on top of the gift, so the first press of the back key belongs to the
  // store.
  Open(game, "Flight/Top/Currency/Coins");
  game.PressBack();
  game.Wait(1);
  EXPECT_FALSE(Scenes::IsOpen("Store"));
  EXPECT_TRUE(game.IsShown("Surprise")) << "the store's way back is no answer to it";

  // With the store gone, the same key answers the gift: it pays a set and lets the game run on.
  game.PressBack();
  game.WaitFor([&] { return !game.IsShown("Surprise"); }, 6);
  EXPECT_GT(Gained().coins, 0);
  EXPECT_FALSE(RunState::isGamePaused);
}

TEST(PlayAndEarn, TellsWhatABreakPaysAndNotesTheAnswer) {
  Playtest game;
  ComeHome(game);
  auto* popup = Layouts::Make(PlayAndEarn::RESOURCE_PATH, &game.Find("Home"))->Get<PlayAndEarn>();
  popup->Show();
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("Panel/Words"), "Earn 800 coins or 2 diamonds with each short break.");
  Open(game, "Decline");
  // Declining leaves the breaks off and the popup closed.
  EXPECT_FALSE(Saved::CanShowIngameAds || PlayAndEarn::IsActive());
  popup->Show();
  game.Wait(0.5);
  // The back key counts as declining, so the permission still has to be off.
  game.PressBack();
  game.Wait(0.5);
  EXPECT_FALSE(Saved::CanShowIngameAds || PlayAndEarn::IsActive());
  popup->Show();
  game.Wait(0.5);
  Open(game, "Accept");
  EXPECT_TRUE(Saved::CanShowIngameAds);
}

TEST(AdFree, CountsVideosAndThanksOnce) {
  Playtest game;
  ComeHome(game);
  // With a goal of one video, a single one takes the count from 0/1 to 1/1.
  Tunables::NoAdsVideoCount = 1;
  auto* panel = Layouts::Make("economy/ad-free", &game.Find("Home"))->Get<VideoNoAds>();
  panel->HandleText();
  EXPECT_EQ(game.TextOf("AdFree/Count"), "0/1");
  Watch(game, "AdFree/Watch");
  // The text is refreshed twice at a full count. The thanks are closed after the first time, so if
  // they are seen in the second round they have come again.
  for (bool isFirst : {true, false}) {
    panel->HandleText();
    game.Wait(0.6);
    EXPECT_EQ(game.TextOf("AdFree/Count"), "1/1");
    ASSERT_EQ(game.IsShown("AdRemoved"), isFirst);
    if (isFirst) Open(game, "AdRemoved/Ok");
  }
}
