/*
 * Reports taps in the item tray, free unlocks and the popups shown when a player can or cannot
 * afford an item. Both currency popups share AddItem for the item's details and AddReduction for
 * what watched videos did to its price. The price details come from the locked item on the styling
 * screen, not from the callers' arguments. Nothing here changes the balance or the item.
 */
#include "game/analytics/events/item_tray.h"

#include "engine/core/text.h"
#include "game/analytics/locked_items.h"

using analytics::Report;

namespace {

// Category and arrival tag go together: without a category neither is added, although the tag is
// looked up by the item's name.
void AddItem(Report& report, std::string_view type, std::string_view category, std::string_view item,
             int videos) {
  report.Add("item_type", type);
  if (!category.empty()) report.Add("item_category", category).Add("tag", analytics::ArrivalTag(item));
  report.Add("item_name", item).Add("video_count", videos);
}

// What videos have done to the price; only while the styling screen offers a locked item.
void AddReduction(Report& report, MyGame::CurrencyType currency) {
  const auto& now = report.now;
  if (!now.open.styling || !now.styling.locked) return;
  // A copy, so that changing the currency below leaves the styling screen's item as it is.
  analytics::LockedItem item = *now.styling.locked;
  // Must come before the currency is replaced, because the number of videos is asked for the item
  // in its own currency. The prices below are then worked out in the currency of the popup.
  const int videos = analytics::VideosFor(item);
  item.currency = currency;
  AddFullPrice(report, item);
  AddPrice(report, item, PriceNow(now, item));
  report.Add("count_total_video", videos).Add("count_video", now.styling.videos);
}

}  // namespace

// The flags choose the key under which the id is sent. Perfect wins over hot, and an item that is
// neither goes under locked_asset_id; the unnamed locked flag plays no part.
void QorvFireBaseEvents::TapItemButton(Text buttonName, Text asset_id, Text item_category, bool, bool isHot,
                                       bool isPerfect) {
  Report("tap_item_button")
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", "tap")
      .Add("button_name", buttonName)
      .Add(isPerfect ? "perfect_asset_id"
           : isHot   ? "hot_asset_id"
                     : "locked_asset_id",
           asset_id)
      .OpenCatalogue()
      .ModelType()
      .Add("item_category", engine::Lower(item_category))
      .Send();
}

void QorvFireBaseEvents::UnlockItemFree(Text itemCategory, Text itemName) {
  Report report("unlock_item_free");
  // Nothing is sent beyond the free levels; the last free level itself still reports.
  if (analytics::CurrentLevel(report.now) > report.now.tuning.freeLevels) return;
  report.ContentName()
      .Level()
      .ModeName()
      .CanvasPanel()
      .Add("item_category", engine::Lower(itemCategory))
      .ModelType()
      .Add("item_name", engine::Lower(itemName))
      .Send();
}

// The level name is added in single player only. A balance of 300 against a price of 500 gives a
// coin difference of -200.
void QorvFireBaseEvents::Assets(Text assetId, Text itemType, int coinDifference, bool close, bool buyCoins) {
  Report report("assets");
  report.ContentName().ChapterName().Level().ModeName();
  if (report.now.level.mode == GameMode::SinglePlayer) report.LevelName();
  report.Add("asset_id", assetId)
      .Add("buy_these_items", report.now.tuning.lookSource)
      .Add("coin_difference", coinDifference);
  // These two keys appear only when their flag is true, so a missing key means false rather than
  // 0.
  if (close) report.Add("close", 1);
  if (buyCoins) report.Add("buy_coins", 1);
  report.Add("type", itemType).Send();
}

// The amount is sent under a key for its currency; one that is neither coins nor diamonds reports
// its type without an amount. The button name is not reported.
void QorvFireBaseEvents::InSufficentCurrency(GameAction action, GameScreen source, Text, Text itemType,
                                             Text category, Text itemName, MyGame::CurrencyType currencyType,
                                             int currencyAmount, int videocount) {
  Report report("display_insufficient_currency_popup");
  report.ContentName().Level().ModeName().LevelCategory().Add("action", action).Add("source", source);
  AddItem(report, itemType, category, itemName, videocount);
  if (currencyType == MyGame::CurrencyType::Coin) report.Add("count_coins", currencyAmount);
  if (currencyType == MyGame::CurrencyType::Diamond) report.Add("count_diamonds", currencyAmount);
  report.ModelType();
  AddReduction(report, currencyType);
  report.Add("currency_type", engine::Lower(engine::NameOf(currencyType))).Send();
}

// Differs from the insufficient popup in leaving out the amount, which is accepted but not
// reported, and in adding the level category only if there is one.
void QorvFireBaseEvents::LogSufficientCurrency(GameAction action, GameScreen source, Text, Text itemType,
                                               Text category, Text itemName,
                                               MyGame::CurrencyType currencyType, int, int videocount) {
  Report report("display_sufficient_currency_popup");
  report.ContentName().Level().LevelCategoryIfAny().Add("action", action).ModeName().Add("source", source);
  AddItem(report, itemType, category, itemName, videocount);
  report.ModelType();
  AddReduction(report, currencyType);
  report.Add("currency_type", engine::Lower(engine::NameOf(currencyType))).Send();
}
