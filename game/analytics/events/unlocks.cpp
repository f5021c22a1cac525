/*
 * Reports what was unlocked and what paid for it: items, extra time and chapters. One unlock can
 * send several events in a row; an item bought with coins sends assets, unlock_assets_by_coins,
 * unlock_assets and unlock_item. Where a price is involved, BoughtOrEarned is asked once for a
 * label of the money, and the events of that unlock share it. LogMultiplayerEarnedUnlock continues
 * into UnlockChapter, so it can send the popup event and the chapter events together. The code
 * reports only and changes no balance.
 */
#include "game/analytics/events/unlocks.h"

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/locked_items.h"

using analytics::BoughtOrEarned;
using analytics::Report;
using MyGame::CurrencyType;

namespace {

// What videos have taken off the price of the locked item that was bought.
void AddReduction(Report& report) {
  const auto& now = report.now;
  const auto& item = now.styling.locked;
  // Without a locked item there is no full price to compare with, so the event goes on without the
  // price and video total fields.
  if (!item) return;
  const std::string currency = item->currency == CurrencyType::Coin ? "coins" : "diamonds";
  const int price = PriceNow(now, *item);
  AddFullPrice(report, *item);
  // The reported price stops at 0, but the tests below use the raw one: an item of 100 brought
  // down to -5 is reported as 0 and still counts as changed.
  AddPrice(report, *item, std::max(price, 0));
  // Three outcomes for a coin item of 100. At 60 with a discount running, combine_unlock is
  // rv_discount_coins_video and the percentage is added as a whole number; at 60 without one it is
  // coins_video; still at 100, the field is left out.
  if (price != item->price && now.ads.discount)
    report.Add("combine_unlock", "rv_discount_" + currency + "_video")
        .Add("discount_by_rv", static_cast<int>(now.ads.discountPercent));
  else if (price != item->price) report.Add("combine_unlock", currency + "_video");
  report.Add("count_total_video", VideosFor(*item));
}

}  // namespace

void QorvFireBaseEvents::AssetsUnlockSpecific(Text assetId, Text itemName, int unlockAmount,
                                              CurrencyType currencyType, Text itemType) {
  const bool coins = currencyType == CurrencyType::Coin, diamonds = currencyType == CurrencyType::Diamond;

  Report assets("assets");
  // A reference into assets that is used down to the last event, so assets has to stay alive after
  // its own Send.
  const auto& now = assets.now;
  const Text money = BoughtOrEarned(now, {currencyType, unlockAmount});
  assets.Add("chapter_name", ContentName(now)).Level().CanvasPanel().SpecialEventNameInMode();
  if (now.level.mode == GameMode::SinglePlayer) assets.LevelName();
  assets.Add("asset_id", assetId)
      .Add("buy_these_items", now.tuning.lookSource)
      .Add("buy_now", 1)
      .Add("coin_value", unlockAmount)
      .Add("item_name", itemName)
      .AddGiven("type", itemType);
  if (coins) assets.Add("coin_value", unlockAmount).Add("coin_source", money);
  if (diamonds) assets.Add("diamond_value", unlockAmount).Add("diamond_source", money);
  // With neither currency the unlock is marked by timer_video, and the three events below are
  // skipped, which leaves assets and unlock_item.
  if (!coins && !diamonds) assets.Add("timer_video", "unlocked");
  assets.Send();

  if (coins) Report("unlock_assets_by_coins").Add("action", "coins").Send();
  if (diamonds) Report("unlock_assets_by_diamonds").Add("action", "diamonds").Send();
  if (coins || diamonds) Report("unlock_assets").Add("action", "unlocked").Send();

  Report unlock = analytics::Unlock("unlock_item");
  // Keys change their content between the events: item_name holds the item's name in assets but
  // the asset id here, where the name goes under item_category. The source depends on the item
  // type: none with diamonds gives buy_these_items_diamonds, any type with coins gives
  // assets_tray_coins.
  unlock
      .Add("source", (itemType.empty() ? "buy_these_items_" : "assets_tray_") +
                         std::string(diamonds ? "diamonds" : "coins"))
      .AddGiven("item_type", itemType)
      .RetryMarker()
      .Add("item_name", assetId)
      .Add("item_category", itemName)
      .Add("type", coins      ? "assets_coins"
                   : diamonds ? "assets_diamonds"
                              : "")
      .Add("count", unlockAmount);
  if (coins) unlock.Add("coins_spent", money);
  if (diamonds) unlock.Add("diamonds_spent", money);
  if (coins || diamonds) AddReduction(unlock);
  unlock.Add("count_video", now.styling.videos).ModelType().Send();
}

// One purchase sends two events with the same cost and money label. coins_spent holds the cost in
// the first; in the second it holds the label, and the cost is under count.
void QorvFireBaseEvents::BuyTime() {
  Report bought("buy_time_bought");
  const int cost = bought.now.tuning.extraTimeCost;
  const Text money = BoughtOrEarned(bought.now, {CurrencyType::Coin, cost});
  bought.LevelName().Add("coins_spent", cost).Add("coins_source", money).Level().Send();

  analytics::Unlock("unlock_item")
      .LevelCategory()
      .Add("source", "ingame")
      .Add("type", "count_time")
      .Add("item_type", "time")
      .Add("item_name", "buy_time")
      .Add("count", cost)
      .RetryMarker()
      .ModelType()
      .Add("coins_spent", money)
      .Send();
}

void QorvFireBaseEvents::UnlockChapter(Text chapterName, int nextLevel, Text unlockedchapter) {
  Report chapter("unlock_chapter");
  // Positions count from 0 and reported levels from 1, so position 4 goes out as level 5.
  const int level = chapter.now.level.position + 1;
  chapter.Add("chapter_name", chapterName)
      .Add("last_played_level", level)
      .Add("coin_balance", chapter.now.player.coins)
      .Add("coin_source", "levels")
      .Send();
  // The chapter name decides how many events follow: special_events stops after unlock_chapter,
  // multiplayer sends unlock_item and unlock_chapter_mp as well, and any other name sends
  // unlock_item alone.
  if (unlockedchapter != "special_events")
    Report("unlock_item")
        .ContentName()
        .Add("level", level)
        .LevelId()
        .CanvasPanel()
        .ModeName()
        .Add("source", "level")
        .Add("item_type", "chapter")
        .Add("item_name", unlockedchapter)
        .Add("type", "level")
        .RetryMarker()
        .Add("count", nextLevel)
        .Send();
  if (unlockedchapter == "multiplayer") Report("unlock_chapter_mp").Add("action", "shown").Send();
}

void QorvFireBaseEvents::UnlockChapterPopup(Text chapterName, GameMode) {
  Report chapter("unlock_chapter");
  const auto& now = chapter.now;
  const bool versus = now.level.mode == GameMode::Multiplayer;
  const bool unlocksVersus = chapterName == MULTIPLAYER_NAME;
  // A player with no games played gets 0 here instead of position + 1. The unlock_item event below
  // does not make this exception.
  const int lastLevel = now.player.gamesPlayed < 1 ? 0 : now.level.position + 1;
  // A name that matches none of the three tests takes the single player cost, so a chapter with a
  // price of its own needs a branch here.
  const int cost = unlocksVersus             ? now.tuning.versusCost
                   : chapterName == "vote"   ? now.tuning.votingCost
                   : chapterName == "winner" ? now.tuning.winnerCost
                                             : now.tuning.singlePlayerCost;
  const Text money = BoughtOrEarned(now, {CurrencyType::Diamond, cost});
  chapter.Add("chapter_name", chapterName)
      .Add("last_played_chapter", versus ? MULTIPLAYER_NAME : SINGLEPLAYER_NAME)
      .Add("last_played_level", lastLevel)
      .CanvasPanel()
      .Add("diamond_source", money);
  // Looks for "style" anywhere in the name, in lower case. Other chapters go without
  // diamonds_used, but their cost still reaches unlock_item as count.
  if (chapterName.find("style") != Text::npos) chapter.Add("diamonds_used", cost);
  chapter.Add("diamonds_balance", now.player.diamonds).Send();

  // content_name and item_name are opposites: unlocking multiplayer is sent with single player as
  // the content, and the other way round.
  Report("unlock_item")
      .Add("content_name", unlocksVersus ? SINGLEPLAYER_MODE : MULTIPLAYER_MODE)
      .Add("level", now.level.position + 1)
      .LevelId()
      .CanvasPanel()
      .ModeName()
      .Add("source", "home")
      .Add("item_type", "chapter")
      .Add("item_name", unlocksVersus ? MULTIPLAYER_MODE : SINGLEPLAYER_MODE)
      .Add("type", "chapter_diamonds")
      .Add("count", cost)
      .RetryMarker()
      .Add("diamonds_spent", money)
      .Send();
}

void QorvFireBaseEvents::LogMultiplayerEarnedUnlock(GameAction action, Text unLockedLevelSplitup) {
  Report report("display_level_unlock_popup");
  // The fast track skips the popup event alone. The Report is made in any case, because its now is
  // needed for this test and for UnlockChapter below.
  if (!report.now.tuning.fastTrack)
    report.Add("content_name", SINGLEPLAYER_MODE)
        .Level()
        .ModeName()
        .LevelName()
        .LevelCategory()
        .Add("content_unlocked", MULTIPLAYER_MODE)
        .Add("level_unlocked", unLockedLevelSplitup)
        .Add("action", action)
        .Add("source", "levelend")
        .Send();
  // Runs with or without the popup event; the level after the current one goes out as the count in
  // unlock_item.
  UnlockChapter(SINGLEPLAYER_MODE, analytics::CurrentLevel(report.now) + 1, MULTIPLAYER_MODE);
}

// The levels left are the milestone minus the levels played: 10 and 7 give 3, and the count
// reaches 0 when the two meet.
void QorvFireBaseEvents::DisplayMPLockPopup(Text action, Text buttonname) {
  Report report("display_multiplayer_lock_popup");
  report.ContentName()
      .Level()
      .AddGiven("button_name", buttonname)
      .Add("count_level_left", report.now.tuning.nextVersusMilestone - report.now.player.levelsPlayed)
      .Add("action", action)
      .Send();
}

// The item is fixed as the multiplayer chapter, so this fits no other unlock.
void QorvFireBaseEvents::DisplayCongratulationsPopup(Text source, Text action, Text buttonname) {
  Report("display_congratulation_popup")
      .ContentName()
      .Level()
      .ModeName()
      .Add("source", source)
      .Add("item_name", MULTIPLAYER_MODE)
      .Add("item_type", "chapter")
      .AddGiven("button_name", buttonname)
      .Add("action", action)
      .Send();
}

// The content is fixed as multiplayer, whatever mode the player is in, so ContentName is not used.
void QorvFireBaseEvents::LogMultiplayerUnlockFTUE(GameAction action, Text source) {
  Report("tap_ftue_mentor")
      .Add("content_name", MULTIPLAYER_MODE)
      .Add("action", action)
      .Add("source", source)
      .Send();
}
