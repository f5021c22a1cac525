/*
 * Reports on catalogues: the store, the popups about their price and the unlocking of their items.
 * The two currency popups pack their numbers into a Tray and hand a started Report to AddTray,
 * which completes and sends it. CatalogUnlock covers both the attempt and the finished unlock, and
 * follows separate paths for payment by video and by currency; CataloguePlacement names the
 * video's placement for the former. Much of the content comes from report.now, so the functions
 * have to be called while the catalogue and the screen behind it are still in the state to be
 * reported.
 */
#include "game/analytics/events/catalogues.h"

#include <array>
#include <cmath>

#include "engine/core/text.h"
#include "game/analytics/context.h"
#include "game/analytics/locked_items.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/constants/tunables.h"

using analytics::CatalogueItem;
using analytics::Report;
using MyGame::CurrencyType;

namespace {

// What the popups about a catalogue's price say.
struct Tray {
  // Both currency popups fill this struct by position, so a change of the order here has to be
  // made in their brace lists too; the five integers would otherwise swap without an error. The
  // item type is only a view, which is enough because the struct does not outlive the call to
  // AddTray.
  GameAction action;
  GameScreen source;
  std::string_view itemType;
  int cost, videos, totalVideos, discount, originalCost;
};

// The videos that a price is worth without any discount; halves go to the even number.
int PlainVideoCount(analytics::Money price) {
  // The cast keeps the fraction that an integer division would drop. If one video were worth 100,
  // a price of 250 would give 2.5 and round to 2, and 350 would give 3.5 and round to 4, under the
  // default rounding mode.
  const double videos = static_cast<double>(price.amount) / PriceRules::GetOneVideoEquivalent(price.currency);
  // The cap is applied after rounding, so a high price never yields more than
  // RewardedVideoCountCap.
  return std::min(static_cast<int>(std::nearbyint(videos)), Tunables::RewardedVideoCountCap);
}

// Expects a report that already has its opening parameters, adds the rest and sends it, so callers
// must not send it again.
void AddTray(Report& report, const CatalogueItem& item, const Tray& tray, bool sufficient) {
  const auto& now = report.now;
  report.Add("catalog_type", "full_catalog")
      .Add("action", tray.action)
      .Catalogue(item)
      .Add("item_category", item.category)
      .Add("item_name", item.item)
      .Add("item_type", tray.itemType);
  // LogSufficientCurrency has already added the mode before it comes here; the insufficient popup
  // relies on this line for it.
  if (!sufficient) report.ModeName();
  // The same cost goes under a key that depends on the currency. For any other currency neither
  // key is added, though currency_type still names it.
  if (item.price.currency == CurrencyType::Diamond) report.Add("count_diamonds", tray.cost);
  if (item.price.currency == CurrencyType::Coin) report.Add("count_coins", tray.cost);
  report.Add("currency_type", engine::Lower(engine::NameOf(item.price.currency)))
      .Add("count_video", tray.videos)
      .Add("count_total_video", tray.totalVideos)
      .Add("discount", tray.discount)
      .Add("count_catalog_original_cost", tray.originalCost)
      .ModelType();
  // The locked entry is optional and is read just below, so it must be tested first.
  if (now.open.catalogue && now.catalogue.locked) {
    // Two prices for the same item: full takes the one kept in the catalogue's state, single the
    // one that came with the item.
    const analytics::LockedItem full{item.item, item.price.currency, now.catalogue.locked->price};
    const analytics::LockedItem single{item.item, item.price.currency, item.price.amount};
    AddFullPrice(report, full);
    AddPrice(report, single, analytics::Ask().price(single, now.catalogue.videos));
    report.Add("count_total_video", PlainVideoCount(item.price)).Add("count_video", now.catalogue.videos);
  }
  report.Add("source", WithMoreCatalogues(now, engine::NameOf(tray.source))).Send();
}

// The placement of a video for a whole catalogue: by the screen, and on most screens by the mode.
std::string CataloguePlacement(const analytics::State& now, bool sufficient) {
  // The store is checked before the other screens and needs no mode in its name. Elsewhere the
  // name is put together from screen, mode and tray: styling, the first mode and a sufficient tray
  // give "rv_ingame_catalog_sp_diamond".
  const auto& open = now.open;
  if (open.store) return sufficient ? "rv_store_catalog_diamond" : "rv_store_catalog_no_diamond";
  const std::string screen = open.styling                              ? "ingame"
                             : open.result                             ? "lvlend"
                             : open.levelList || open.specialEventList ? "lvlslt"
                                                                       : "";
  // An empty screen means that none of the three groups matched. Home has fixed names of its own,
  // without a mode; anywhere else there is no placement and the result is empty.
  if (screen.empty()) {
    if (!open.home) return {};
    return sufficient ? "rv_chpslt_catalog_diamond" : "rv_chpslt_catalog_no_diamond";
  }
  // The numeric value of the game mode is the index into this list, so its order must follow the
  // enumeration.
  static constexpr std::array<std::string_view, 5> modes = {"sp", "mp", "se", "bfo", "myd"};
  const auto mode = static_cast<std::size_t>(now.level.mode);
  // A mode past the end of the list gives no placement. A negative value would become a huge one
  // in the unsigned cast and be caught here as well.
  if (mode >= modes.size()) return {};
  return "rv_" + screen + "_catalog_" + std::string(modes[mode]) + (sufficient ? "_diamond" : "_nodiamond");
}

}  // namespace

void QorvFireBaseEvents::DisplayCatalogStoreEvent(Text action, int pageno, Text buttonname) {
  Report report("display_catalog_store");
  const auto& now = report.now;
  report.ContentName().Level().Add("action", action);
  if (action == "tap") {
    // The cost and page are reported just for these two buttons. The selected catalogue is
    // dereferenced below, so the test for it has to stay.
    if ((buttonname == "shop_now" || buttonname == "catalog_thumb") && now.catalogue.selected) {
      // A float, so that the discount is not cut off by integer division. A cost of 250 with a
      // discount of 15 percent leaves 212.5, which std::round takes away from zero to 213;
      // PlainVideoCount rounds halves differently.
      const auto cost = static_cast<float>(now.catalogue.cost);
      report.Catalogue(*now.catalogue.selected)
          .Add("state", now.catalogue.ownership)
          .Add("page_no", pageno)
          .Add("count_total_diamonds", now.catalogue.cost)
          .Add("count_diamonds", static_cast<int>(std::round(cost - cost * now.catalogue.discount / 100)));
    }
    report.Add("buton_name", buttonname);
  }
  // An open catalogue is required in both cases; after that, either the thumb that was tapped or
  // the tuning flag is enough to add the suffix.
  const bool more = now.open.catalogue && (buttonname == "more_catalog_thumb" || now.tuning.moreCatalogues);
  report.Add("source", std::string(Scene(now)) + (more ? "_morecatalog" : "")).Send();
}

void QorvFireBaseEvents::GetCatalogNotificationEvents(Text source) {
  Report("get_catalog_notification")
      .ContentName()
      .Level()
      .Add("source", source)
      .Add("action", "notification")
      .Send();
}

void QorvFireBaseEvents::CatalogFTUEPopupEvents(Text eventname, Text action, Text buttonname) {
  Report(eventname)
      .ContentName()
      .Level()
      .Add("action", action)
      .AddGiven("button_name", buttonname)
      .ModeName()
      .SessionCount("session_count")
      .Send();
}

void QorvFireBaseEvents::DisplayCatalogLockedPopup(Text action, Text buttonname) {
  Report report("display_catalog_locked_popup");
  report.ContentName()
      .Level()
      .Add("action", action)
      .Add("source", Scene(report.now))
      .Add("button_name", buttonname)
      .Send();
}

// The flag affects nothing but the event's name; the start and end of the tutorial level carry the
// same parameters.
void QorvFireBaseEvents::FtueLevelCatalog(bool isStart) {
  Report report(isStart ? "ftue_start_level_catalog" : "ftue_end_level_catalog");
  report.ContentName().Level().OpenCatalogue().Add("source", Scene(report.now)).Send();
}

void QorvFireBaseEvents::DisplayFtueCatalogTrousseauPopup(const CatalogueItem& catalogInfo, GameAction action,
                                                          Text itemType, Text buttonName) {
  Report report("display_ftue_catalog_trousseau_popup");
  report.ContentName()
      .Level()
      .LevelCategory()
      .Catalogue(catalogInfo)
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .SessionCount("session")
      .Add("item_name", catalogInfo.item)
      .Add("item_type", itemType)
      .Add("item_category", catalogInfo.category)
      .Add("source", Scene(report.now))
      .Send();
}

// Starts the report without the mode, which AddTray adds when its last argument is false. Sending
// happens there too.
void QorvFireBaseEvents::InSufficentCurrency(const CatalogueItem& catalogInfo, GameAction action,
                                             GameScreen source, Text itemType, int totalCatalogCost,
                                             int videoCount, int totalVideoCount, int discount,
                                             int actualCatalogCost) {
  Report report("display_insufficient_currency_popup");
  report.ContentName().Level().LevelCategory();
  AddTray(
      report, catalogInfo,
      {action, source, itemType, totalCatalogCost, videoCount, totalVideoCount, discount, actualCatalogCost},
      false);
}

// The counterpart for a player who can pay. It adds the mode itself and passes true, so that
// AddTray does not add it again.
void QorvFireBaseEvents::LogSufficientCurrency(const CatalogueItem& catalogInfo, GameAction action,
                                               GameScreen source, Text itemType, int totalCatalogCost,
                                               int videoCount, int totalVideoCount, int discount,
                                               int actualCatalogCost) {
  Report report("display_sufficient_currency_popup");
  report.ContentName().Level().ModeName().LevelCategoryIfAny();
  AddTray(
      report, catalogInfo,
      {action, source, itemType, totalCatalogCost, videoCount, totalVideoCount, discount, actualCatalogCost},
      true);
}

void QorvFireBaseEvents::TapVideoButtonDiamonds(bool isSufficentTray) {
  Report report("tap_video_button_diamonds");
  // With no catalogue open there is nothing to describe, so the function leaves without sending.
  if (!report.now.open.catalogue) return;
  report.ContentName()
      .Level()
      .ModeName()
      .Add("source", ScreenBehindCatalogue(report.now))
      .OpenCatalogue()
      .ModelType()
      .Add("button_name", isSufficentTray ? "sufficient_tray" : "insufficient_tray")
      .Send();
}

// Reports one item's unlocking, or the attempt at it. The unnamed arguments, which the header
// calls itemCategories, itemNames and discount, are accepted but not used.
void QorvFireBaseEvents::CatalogUnlock(const CatalogueItem& catalogInfo, int itemActualCost, int itemCost,
                                       int totalVideoCount, int rvCount, int interstitialCount,
                                       bool isAttempt, Text, Text itemType, Text, bool isSufficentTray,
                                       bool byVideo, Text perfectItemNames, Text hotItemNames,
                                       Text lockedItemNames, const analytics::NamedTexts& itemsDict, int,
                                       int actualCatalogCost) {
  // Any currency other than diamonds is treated as coins from here on, in the keys as well as in
  // the values.
  const bool diamonds = catalogInfo.price.currency == CurrencyType::Diamond;
  const std::string currency = diamonds ? "diamonds" : "coins";
  // A sufficient tray with diamonds gives "assets_tray_diamonds", an insufficient one with coins
  // gives "not_enough_coins_popup". At most one suffix follows.
  std::string sourceType = isSufficentTray ? "assets_tray_" + currency : "not_enough_" + currency + "_popup";
  // The search popup takes precedence over a retry: when both apply, only its suffix is added.
  if (adsEventIngameScource.find("searchingAdsPopup") != std::string::npos)
    sourceType += "_searching_ads_timer_popup";
  else if (IsRetriedVideo()) sourceType += "_retry";

  Report report(isAttempt ? "unlock_item_attempt" : "unlock_item");
  const auto& now = report.now;
  report.ContentName()
      .Level()
      .LevelId()
      .ModeName()
      .AddGiven("perfect_item_name", perfectItemNames)
      .AddGiven("hot_item_name", hotItemNames)
      .AddGiven("locked_item_name", lockedItemNames);
  // The category itself becomes the parameter's name, so the number of parameters grows with the
  // categories passed in.
  for (const auto& [category, items] : itemsDict) report.Add(category, items);
  report.Add("item_type", itemType)
      .Add("catalog_name", catalogInfo.key)
      .Add("catalog_type", "full_catalog")
      .Add("count_catalog_original_cost", actualCatalogCost);
  if (byVideo)
    report.Add("count_video", rvCount)
        .Add("count_interstitial", interstitialCount)
        .Add("count_total_video", totalVideoCount);
  // The videos still to be watched, reported for either way of paying: of 5 in total, 1
  // interstitial and 2 rewarded leave 2.
  report.Add("count_video_balance", totalVideoCount - interstitialCount - rvCount);
  if (byVideo) {
    report.AddGiven("type", CataloguePlacement(now, isSufficentTray)).VideoAction();
    // Only a finished unlock that used both kinds of video counts as combined; an attempt does not
    // get this action.
    if (!isAttempt && rvCount >= 1 && interstitialCount >= 1) report.Add("action", "combine");
  } else {
    // Even a payment in currency may follow some watched videos, and a single one of either kind
    // is enough.
    const bool alsoVideos = rvCount != 0 || interstitialCount != 0;
    report.Add("currency_type", currency)
        .Add("count_" + currency, itemCost)
        .Add("count_" + currency + "_balance", itemCost)
        .Add("count_total_" + currency, itemActualCost);
    // Both kinds are added up here, unlike in the video path: 2 rewarded and 1 interstitial are
    // reported as 3.
    if (!isAttempt && alsoVideos) report.Add("count_video", rvCount + interstitialCount);
    report.Add(currency + "_spent",
               BoughtOrEarned(now, {diamonds ? CurrencyType::Diamond : CurrencyType::Coin, itemCost}));
    // With diamonds this gives "combine_rv_and_diamonds" if any video was watched, otherwise
    // "diamonds". Attempts get it too.
    report.Add("action", alsoVideos ? "combine_rv_and_" + currency : currency);
  }
  report.Add("source", WithMoreCatalogues(now, Scene(now)))
      .Add("source_type", sourceType)
      .AddGiven("button_name", catalogButtonType)
      .Add("source_type", sourceType)
      .Send();
}

// The event's name comes from the caller. The source is the given screen as it is, without the
// addition for more catalogues that the currency popups make.
void QorvFireBaseEvents::DisplayCatalogPurchaseSuccessPopup(Text eventName, Text catalogname,
                                                            GameAction action, Text buttonname, Text itemname,
                                                            Text itemtype, Text itemcategory,
                                                            Text catalogtype, GameScreen source) {
  Report(eventName)
      .ContentName()
      .Level()
      .Add("catalog_name", catalogname)
      .Add("action", action)
      .Add("button_name", buttonname)
      .Add("item_name", itemname)
      .Add("item_type", itemtype)
      .Add("catalog_type", catalogtype)
      .ModeName()
      .Add("Item_category", itemcategory)
      .Add("source", source)
      .Send();
}
