/*
 * Checks the reports about unlocking and buying: items in the tray, unlocks by video, purchases,
 * the search for an ad, and catalogues. Most rows put a locked item into the state with Offer and
 * let the call work out what remains of its price and how many videos it takes. Those sums come
 * from owners, which ReducePrices replaces. Offer is a change of the state, but ReducePrices has
 * to run inside the call, since Check gives every row default owners. Placement and source of an
 * ad are partly variables of QorvFireBaseEvents, which must be set before the report that reads
 * them.
 */
#include "game/analytics/events/unlocks.h"

#include <gtest/gtest.h>

#include "game/analytics/context.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/catalogues.h"
#include "game/analytics/events/item_tray.h"
#include "game/analytics/events/video_rewards.h"
#include "game/analytics/events/video_unlock.h"
#include "game/foundation/constants/price_rules.h"
#include "tests/game/analytics/recorded.h"

using namespace analytics;
using MyGame::CurrencyType;

namespace {

// Prices fall by 1000 coins a video, and a video costs that much.
void ReducePrices() {
  // May fall below zero: 2500 after three videos gives -500, which the reports show as
  // count_coins#0.
  Ask().price = [](const LockedItem& item, int videos) { return item.price - 1000 * videos; };
  // Rounds up, so a started thousand takes a whole video: (2500 + 999) / 1000 is 3.
  Ask().videosFor = [](Money money) { return (money.amount + 999) / 1000; };
}

// Returns a change for a row, with its arguments copied into it. Besides the locked item it fills
// in the words that reports repeat: itemWord becomes item_category, lastVideo the action and
// stepButton the button_name. The number of videos is how many have been watched so far, not how
// many are needed.
auto Offer(CurrencyType currency, int price, int videos, GameMode mode = GameMode::SinglePlayer) {
  return [=](State& now) {
    now.level.mode = mode;
    now.open.styling = true;
    now.styling.locked = {"hair_3", currency, price};
    now.styling.videos = videos;
    now.tuning.itemWord = "hair";
    now.tuning.videoSource = "asset_tray";
    now.ads.lastVideo = "video";
    now.ads.stepButton = "rvd_1";
  };
}

// The limit for free items is inclusive: at level 4, freeLevels 3 reports nothing and 4 still
// reports. An item that is both perfect and hot is named only as perfect. Item names and
// categories go out in lower case.
TEST(AnalyticsEvents, ItemTray) {
  Check({
      {"free items only in the first levels",
       [](State& now) { now.tuning.freeLevels = 3; },
       [] { QorvFireBaseEvents::UnlockItemFree("Hair", "Hair_3"); },
       {}},
      {"the last of them",
       [](State& now) { now.tuning.freeLevels = 4; },
       [] { QorvFireBaseEvents::UnlockItemFree("Hair", "Hair_3"); },
       {"unlock_item_free: content_name=singleplayer, level#4, canvas_panel=left, item_category=hair, "
        "model_type=female, item_name=hair_3"}},
      {"perfect before hot",
       {},
       [] { QorvFireBaseEvents::TapItemButton("buy", "hair_3", "Hair", true, true, true); },
       {"tap_item_button: content_name=singleplayer, level#4, action=tap, button_name=buy, "
        "perfect_asset_id=hair_3, "
        "model_type=female, item_category=hair"}},
      {"the price as videos lowered it",
       Offer(CurrencyType::Coin, 2500, 2),
       [] {
         // Two videos bring the price of 2500 down to 500, so the event has count_total_coins#2500
         // and count_coins#500. The whole price is worth 3 videos, of which 2 are watched.
         ReducePrices();
         // The first flag alone gives the tag new_seen; the second alone, in the test of unlocks
         // by video, gives new_unseen.
         Ask().arrival = [](const std::string&) { return Owners::Arrival{true, false}; };
         QorvFireBaseEvents::InSufficentCurrency(GameAction::shown, GameScreen::ingame, "", "locked", "hair",
                                                 "hair_3", CurrencyType::Coin, 2500, 2);
       },
       {"display_insufficient_currency_popup: content_name=singleplayer, level#4, level_category=boho, "
        "action=shown, "
        "source=ingame, item_type=locked, item_category=hair, tag=new_seen, item_name=hair_3, video_count#2, "
        "count_coins#2500, model_type=female, count_total_coins#2500, count_coins#500, count_total_video#3, "
        "count_video#2, currency_type=coin"}},
      {"outside the styling screen",
       {},
       [] {
         // No styling screen is open and no item is locked, so the prices and video totals are
         // missing and only the currency is named. The source is the screen passed in, and the
         // empty button and category add nothing.
         QorvFireBaseEvents::LogSufficientCurrency(GameAction::shown, GameScreen::levelend, "", "chapter", "",
                                                   "multiplayer", CurrencyType::Diamond, 5, 0);
       },
       {"display_sufficient_currency_popup: content_name=singleplayer, level#4, level_category=boho, "
        "action=shown, "
        "source=levelend, item_type=chapter, item_name=multiplayer, video_count#0, model_type=female, "
        "currency_type=diamond"}},
  });
}

TEST(AnalyticsEvents, ACatalogueCountsItsVideosWithoutTheDiscount) {
  State now = SomeLevel();
  now.open.catalogue = true;
  // The price of this locked item must not enter the count, which follows the price of the
  // catalogue's item passed to the call.
  now.catalogue.locked = LockedItem{"dress_1", CurrencyType::Coin, 9000};
  // Taken from the price rules so that the cases below are stated in videos and do not depend on
  // what one video is worth in coins.
  const int video = PriceRules::GetOneVideoEquivalent(CurrencyType::Coin);
  // Halves go to the even neighbour: 2.5 videos count as 2, but 3.5 count as 4. Plain rounding up
  // would give 3 for the first, and cutting off would give 3 for the second. The products are
  // exact halves only while the worth of a video is an even number.
  for (auto [price, videos] : {std::pair{video * 5, 5}, {video * 5 / 2, 2}, {video * 7 / 2, 4}}) {
    const CatalogueItem item{.item = "dress_1", .price = {.currency = CurrencyType::Coin, .amount = price}};
    auto sent = Sent(now, [&] {
      QorvFireBaseEvents::InSufficentCurrency(item, GameAction::shown, GameScreen::home, "", 0, 0, 99, 0, 0);
    });
    // The comma after the number keeps 5 from matching 50 or 55. Using at() makes the test fail in
    // an orderly way if nothing was sent.
    EXPECT_NE(sent.at(0).find("count_total_video#" + std::to_string(videos) + ","), std::string::npos)
        << sent[0];
  }
}

// The type of the ad and its source are worked out from the open screen, the panel and the offer,
// and each is left out when it cannot be found. Where several screens are open, the catalogue goes
// before the store and the store before the styling screen.
TEST(AnalyticsEvents, SearchForAnAd) {
  auto popup = [] { QorvFireBaseEvents::TriggerSearchForAdsEvents("shown", ""); };
  // The same offer can get another type here than in the popup: only this question marks a
  // design's companion, with the ending "_cp", and it writes the parameters in another order.
  auto again = [] { QorvFireBaseEvents::TriggerSearchForAdsTryAgianEvents("yes", ""); };
  // Builds on Offer and then sets the panel: 1 is reported as the popup for too few diamonds, 2 as
  // the one for enough. A panel without a locked item yields neither type nor source, as a later
  // row shows.
  auto offer = [](int panel, CurrencyType currency, GameMode mode, bool companion = false) {
    return [=](State& now) {
      Offer(currency, 5, 0, mode)(now);
      now.tuning.videoPanel = panel;
      now.styling.companion = companion;
    };
  };
  const std::string single = "display_searching_ads_popup: ";
  // The part after type and source, which differ from row to row. A design needs its own version,
  // because both the content name and the level (8 instead of 4) change with the mode.
  const std::string rest =
      "content_name=singleplayer, action=shown, level_category=boho, count_sec~0, level#4";
  const std::string design =
      "content_name=make_your_dress, action=shown, level_category=boho, count_sec~0, level#8";
  Check({
      {"store",
       [](State& now) { now.open.store = now.open.styling = true; },
       [&] {
         // With the store open, this source also determines the type,
         // get_free_diamonds_video_store. On the result screen in the next row the source is sent
         // alone.
         QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "store_diamonds";
         popup();
       },
       {single + "type=get_free_diamonds_video_store, source=store_diamonds, " + rest}},
      {"result screen, no placement of its own",
       [](State& now) { now.open.result = true; },
       [&] {
         QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "mega_reward_double";
         popup();
       },
       {single + "source=mega_reward_double, " + rest}},
      {"single item of a catalogue",
       [](State& now) {
         // The store is open as well, so the row shows that the catalogue wins. Its key and theme
         // go out in front of the type, and the theme is written in lower case.
         now.open.catalogue = now.open.store = true;
         now.catalogue.selected = {.key = "spring", .theme = MyGame::SubCategory::Vintage};
       },
       [&] {
         // The catalogue's placement is sent as the type unchanged, and it also yields
         // catalog_type=single_item.
         QorvFireBaseEvents::CATALOG_TYPE_PLACEMENT = "rv_store_ctlg_itm_diamond";
         popup();
       },
       {single +
        "catalog_name=spring, catalog_theme=vintage, type=rv_store_ctlg_itm_diamond, "
        "catalog_type=single_item, " +
        rest}},
      {"the player lacks diamonds",
       offer(1, CurrencyType::Diamond, GameMode::SinglePlayer),
       popup,
       {single + "type=assets_video_no_diamonds_sp, source=not_enough_diamonds_popup, " + rest}},
      {"nothing is offered", [](State& now) { now.tuning.videoPanel = 1; }, popup, {single + rest}},
      {"a design's companion is plain in the popup",
       offer(2, CurrencyType::Diamond, GameMode::MakeYourDress, true),
       popup,
       {single + "type=rv_assets_ingame_diamonds_myd, source=enough_diamonds_popup, " + design}},
      {"but not in the question",
       offer(2, CurrencyType::Diamond, GameMode::MakeYourDress, true),
       again,
       {"display_searching_ads_try_again: content_name=make_your_dress, action=yes, level_category=boho, "
        "count_sec~0, type=rv_assets_ingame_dmnds_myd_cp, source=enough_diamonds_popup, level#8"}},
      {"tray of the popup that sells a look",
       [](State& now) { now.styling.popupLocked = {"hair_3"}; },
       [&] {
         // Serves twice: it is appended to the source, giving assets_tray_coin, and it leads to
         // the placement for coins. The item comes from popupLocked here, with no currency set.
         QorvFireBaseEvents::AD_FOR = "_coin";
         popup();
       },
       {single + "type=rv_assets_ingame_sp_coins, source=assets_tray_coin, " + rest}},
      {"a panel does not repeat its screen's report",
       {},
       [] {
         // Five calls make four lines. Before any screen has reported, both calls of a panel go
         // out. After the report of the home screen, one of the next two is held back, so a panel
         // that opens together with its screen is not counted twice.
         for (int i = 0; i < 2; ++i) QorvFireBaseEvents::TriggerNoInternetEvents("", "auto", "shown", "ad");
         QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::home, "play");
         for (int i = 0; i < 2; ++i) QorvFireBaseEvents::TriggerNoInternetEvents("", "auto", "shown", "ad");
       },
       std::vector<std::string>{
           "display_no_internet_popup: content_name=singleplayer, level#4, action=shown, source=none, "
           "button_name=auto, type=ad",
           "display_no_internet_popup: content_name=singleplayer, level#4, action=shown, source=none, "
           "button_name=auto, type=ad",
           "display_no_internet_popup: content_name=singleplayer, level#4, source=home, type=play",
           "display_no_internet_popup: content_name=singleplayer, level#4, action=shown, source=none, "
           "button_name=auto, type=ad"}},
  });
}

// The flag in the call separates an attempt from an unlock, and each sends its own set of events.
// An attempt reports the remaining price, while an unlock adds the two short events for the way of
// unlocking and for unlocks in general. Without an offer in the state, item_name and source are
// sent empty.
TEST(AnalyticsEvents, UnlockByVideo) {
  const std::string place = "content_name=singleplayer, level#4, level_id=sp_level_id_7, canvas_panel=left, ";
  Check({
      {"attempt after a second try",
       Offer(CurrencyType::Coin, 2500, 2),
       [] {
         ReducePrices();
         // Marks the second try: the attempt gets source_type=retry_ads, and its source asset_tray
         // becomes asset_tray_retry_ads. It has to be set before the unlock is reported.
         QorvFireBaseEvents::adsEventIngameScource = "retry_yes";
         QorvFireBaseEvents::AD_FOR = "_coin";
         QorvFireBaseEvents::AssetUnlockByVideo(2, true, "locked", "hair_3");
       },
       {"assets_unlock_by_video_attempt: chapter_name=style_diary, level#4, level_name=Garden, "
        "asset_id=hair_3, "
        "item_name=hair, type=locked, video_count#2, content_name=singleplayer, canvas_panel=left, "
        "model_type=female, "
        "source_type=retry_ads, source=asset_tray_retry_ads",
        "unlock_item_attempt: " + place +
            "level_category=boho, type=rv_assets_ingame_sp_coins, source=assets_tray_coin, "
            "button_name=rvd_1, "
            "source_type=retry_ads, action=video, item_type=locked, item_name=hair_3, item_category=hair, "
            "model_type=female, count_total_coins#2500, count_coins#500, count_total_video#3, count_video#2, "
            "count#2, "
            "level_type=none"}},
      {"unlock",
       {},
       [] { QorvFireBaseEvents::AssetUnlockByVideo(3, false, "locked", "hair_3"); },
       {"assets_unlocked_by_video: chapter_name=style_diary, level#4, level_name=Garden, asset_id=hair_3, "
        "item_name=, "
        "type=locked, video_count#3, content_name=singleplayer, canvas_panel=left, model_type=female, "
        "source=",
        "unlock_assets_by_video: action=video", "unlock_assets: action=unlocked"}},
      {"both kinds of videos, new item of the season",
       Offer(CurrencyType::Diamond, 5, 0),
       [] {
         Ask().arrival = [](const std::string&) { return Owners::Arrival{false, true}; };
         // The 3 views are 2 videos and 1 interstitial, and a mix adds action=combine next to
         // action=video. ReducePrices is not called here, so the price stays at 5 diamonds and the
         // default owner counts no videos for it.
         QorvFireBaseEvents::IngameVideoUnlockItem(3, "locked", "hair_3", 2, 1);
       },
       {"unlock_item: " + place +
        "action=video, action=combine, count_video#2, count_interstitial#1, "
        "type=rv_assets_ingame_sp_diamonds, "
        "source=assets_tray, seasonal_tag=none, tag=new_unseen, item_type=locked, item_name=hair_3, "
        "item_category=hair, model_type=female, count_total_diamonds#5, count_diamonds#5, button_name=rvd_1, "
        "count_total_video#0, count_video#0, count#3, level_type=none"}},
  });
}

TEST(AnalyticsEvents, RewardForAVideo) {
  const std::string place = "content_name=singleplayer, level#4, level_id=sp_level_id_7, canvas_panel=left, ";
  Check({
      {"multiplier of the result screen",
       [](State& now) {
         // The result screen is named differently in the two events: interim in unlock_item and
         // levelend in unlock_item_attempt. Both carry the amount twice, as the number
         // count_coins#300 and as the text count=300.
         now.open.result = true;
         now.ads.lastVideo = "rv_to_Interstitial_video";
       },
       [] { QorvFireBaseEvents::RewardsByWatchVideo("rewards_video", 0, 300, 300, 0, 2, true); },
       {"unlock_item: type=rewards_video, " + place +
            "level_category=boho, action=rv_to_interstitials, count_coins#300, count_diamonds#0, "
            "multiplier#2, "
            "currency_type=coins, model_type=female, count=300, source=interim, level_type=none",
        "unlock_item_attempt: type=rewards_video, " + place +
            "level_category=boho, action=rv_to_interstitials, count_coins#300, count_diamonds#0, "
            "multiplier#2, "
            "currency_type=coins, item_type=levelend_multiplier, item_name=sp_reward_multiplier, "
            "model_type=female, "
            "count=300, source=levelend, level_type=none"}},
      {"a video that found no network is only remembered",
       {},
       [] {
         // The second argument is 1 here and 0 in the row above. That is enough to keep every
         // event back, and only the placement and the source are stored for later reports.
         QorvFireBaseEvents::RewardsByWatchVideo("daily_reward_video", 1, 0, 0, 0, 0, true);
         // Compared inside the call because the row's list covers events only. Joining the two
         // values with a blank checks both at once.
         EXPECT_EQ(QorvFireBaseEvents::AD_PLACEMENT + " " + QorvFireBaseEvents::AD_SOURCE,
                   "daily_reward_video auto");
       },
       {}},
      {"milestones of watched ads",
       {},
       [] {
         // The two counters have different milestones: 45 passes unreported for rewarded ads but
         // is reported for all ads together.
         for (int count : {40, 45}) QorvFireBaseEvents::WatchRewardsAdsCount(count);
         for (int count : {45, 55}) QorvFireBaseEvents::WatchCombinedAdsCount(count, "");
       },
       {"watch_rewarded_ads_40: count=40",
        "ads_watched_45: rewarded_video=0, interstitials=0, rv_to_interstitials=0"}},
      {"multiplier without a source",
       {},
       [] { QorvFireBaseEvents::DoubleCoins("rv_multiplier_myd", 2, 0); },
       {"double_coins: chapter_name=style_diary, level#4, level_name=Garden, no_ads_available=1"}},
  });
}

// A purchase sends the older, separate events first and the combined unlock_item after them. In
// the last two rows a chapter is unlocked instead of an item; the voting cost of 9 appears there
// as count#9.
TEST(AnalyticsEvents, Spending) {
  const std::string place = "content_name=singleplayer, level#4, level_id=sp_level_id_7, canvas_panel=left, ";
  // The 100 paid and the 2500 of the locked item differ on purpose: coin_value and count come from
  // the call, count_total_coins from the state. An empty type makes the source the popup that
  // sells a look; "hot" makes it the tray.
  auto buy = [](CurrencyType currency, const char* type) {
    return [=] {
      ReducePrices();
      QorvFireBaseEvents::AssetsUnlockSpecific("hair_3", "hair", 100, currency, type);
    };
  };
  Check({
      {"coins, in the popup that sells a look; videos took more than the price",
       [](State& now) {
         // Three videos are worth 3000, more than the price of 2500, so the remaining price is
         // reported as 0 and not as -500.
         Offer(CurrencyType::Coin, 2500, 3)(now);
         // Fewer than the 100 spent, yet the whole purchase counts as paid with bought coins.
         // Without any bought currency, as in the next row, it counts as earned.
         now.player.boughtCoins = 80;
       },
       buy(CurrencyType::Coin, ""),
       {"assets: chapter_name=singleplayer, level#4, canvas_panel=left, level_name=Garden, asset_id=hair_3, "
        "buy_these_items=, buy_now#1, coin_value#100, item_name=hair, coin_value#100, coin_source=bought",
        "unlock_assets_by_coins: action=coins", "unlock_assets: action=unlocked",
        "unlock_item: " + place +
            "source=buy_these_items_coins, item_name=hair_3, item_category=hair, type=assets_coins, "
            "count#100, "
            "coins_spent=bought, count_total_coins#2500, count_coins#0, combine_unlock=coins_video, "
            "count_total_video#3, count_video#3, model_type=female, level_type=none"}},
      {"diamonds, in the tray, with a discount",
       [](State& now) {
         // One video leaves 2500 - 1000 = 1500, and the whole price is still worth 3 videos.
         Offer(CurrencyType::Diamond, 2500, 1)(now);
         now.ads.discount = true;
         // The fraction is dropped, not rounded: 12.9 is sent as discount_by_rv#12. The discount
         // also extends the way of unlocking to rv_discount_diamonds_video.
         now.ads.discountPercent = 12.9f;
       },
       buy(CurrencyType::Diamond, "hot"),
       {"assets: chapter_name=singleplayer, level#4, canvas_panel=left, level_name=Garden, asset_id=hair_3, "
        "buy_these_items=, buy_now#1, coin_value#100, item_name=hair, type=hot, diamond_value#100, "
        "diamond_source=earned",
        "unlock_assets_by_diamonds: action=diamonds", "unlock_assets: action=unlocked",
        "unlock_item: " + place +
            "source=assets_tray_diamonds, item_type=hot, item_name=hair_3, item_category=hair, "
            "type=assets_diamonds, "
            "count#100, diamonds_spent=earned, count_total_diamonds#2500, count_diamonds#1500, "
            "combine_unlock=rv_discount_diamonds_video, discount_by_rv#12, count_total_video#3, "
            "count_video#1, "
            "model_type=female, level_type=none"}},
      {"fast track keeps the chapter's events only",
       [](State& now) { now.tuning.fastTrack = true; },
       [] { QorvFireBaseEvents::LogMultiplayerEarnedUnlock(GameAction::shown, "1-4"); },
       {"unlock_chapter: chapter_name=singleplayer, last_played_level#4, coin_balance#0, coin_source=levels",
        "unlock_item: " + place +
            "source=level, item_type=chapter, item_name=multiplayer, type=level, count#5, level_type=none",
        "unlock_chapter_mp: action=shown"}},
      {"a chapter before the first game",
       [](State& now) { now.tuning.votingCost = 9; },
       [] { QorvFireBaseEvents::UnlockChapterPopup("vote", GameMode::SinglePlayer); },
       {"unlock_chapter: chapter_name=vote, last_played_chapter=style_diary, last_played_level#0, "
        "canvas_panel=left, "
        "diamond_source=earned, diamonds_balance#0",
        "unlock_item: content_name=multiplayer, level#4, level_id=sp_level_id_7, canvas_panel=left, "
        "source=home, "
        "item_type=chapter, item_name=singleplayer, type=chapter_diamonds, count#9, diamonds_spent=earned, "
        "level_type=none"}},
  });
}

// The same call reports an unlock or an attempt, depending on the flag behind the two view counts.
// The source follows the open screens: home by itself, or ingame_morecatalog for a catalogue over
// the styling screen when more catalogues are on offer. A video button sends nothing while no
// catalogue is open.
TEST(AnalyticsEvents, Catalogues) {
  // Has a theme, unlike the one for diamonds below, so the event of the catalogue store can show
  // it.
  const CatalogueItem coins{
      .key = "spring", .theme = MyGame::SubCategory::Vintage, .price = {CurrencyType::Coin, 900}};
  const CatalogueItem diamonds{.key = "spring", .price = {CurrencyType::Diamond, 90}};
  const std::string place = "content_name=singleplayer, level#4, level_id=sp_level_id_7, ";
  Check({
      {"opened with videos of both kinds, on the home screen",
       [](State& now) {
         now.open.home = true;
         now.ads.lastVideo = "video";
       },
       [=] {
         // Adds "_retry" to the source type, which this event carries twice.
         QorvFireBaseEvents::adsEventIngameScource = "retry_yes";
         // Of 5 videos needed, 3 videos and 2 interstitials have been seen, so count_video_balance
         // is 5 - 3 - 2 = 0. The last argument, 100, is the cost before any reduction.
         QorvFireBaseEvents::CatalogUnlock(diamonds, 90, 90, 5, 3, 2, false, "", "hot", "", true, true, "",
                                           "hair_1", "", {{"hair", "hai_1"}}, 0, 100);
       },
       {"unlock_item: " + place +
        "hot_item_name=hair_1, hair=hai_1, item_type=hot, catalog_name=spring, catalog_type=full_catalog, "
        "count_catalog_original_cost#100, count_video#3, count_interstitial#2, count_total_video#5, "
        "count_video_balance#0, type=rv_chpslt_catalog_diamond, action=video, action=combine, source=home, "
        "source_type=assets_tray_diamonds_retry, source_type=assets_tray_diamonds_retry, level_type=none"}},
      {"attempt with coins after two videos",
       [](State& now) { now.open.styling = now.open.catalogue = now.tuning.moreCatalogues = true; },
       [=] {
         // Two of 5 videos leave a balance of 3. The price fell from 900 to 700 coins, and having
         // used both means gives the action combine_rv_and_coins.
         QorvFireBaseEvents::CatalogUnlock(coins, 900, 700, 5, 2, 0, true, "", "hot", "", false, false, "",
                                           "", "", {}, 0, 1000);
       },
       {"unlock_item_attempt: " + place +
        "item_type=hot, catalog_name=spring, catalog_type=full_catalog, count_catalog_original_cost#1000, "
        "count_video_balance#3, currency_type=coins, count_coins#700, count_coins_balance#700, "
        "count_total_coins#900, "
        "coins_spent=earned, action=combine_rv_and_coins, source=ingame_morecatalog, "
        "source_type=not_enough_coins_popup, source_type=not_enough_coins_popup, level_type=none"}},
      {"the store's discount",
       [=](State& now) {
         now.open.home = true;
         // Supplies only the name and the theme. The amounts come from the cost set below, not
         // from this item's 900 coins.
         now.catalogue.selected = coins;
         now.catalogue.cost = 90;
         // 27.5 percent of 90 is 24.75, which leaves 65.25, sent as count_diamonds#65.
         now.catalogue.discount = 27.5f;
       },
       [] { QorvFireBaseEvents::DisplayCatalogStoreEvent("tap", 2, "shop_now"); },
       {"display_catalog_store: content_name=singleplayer, level#4, action=tap, catalog_name=spring, "
        "catalog_theme=vintage, state=, page_no#2, count_total_diamonds#90, count_diamonds#65, "
        "buton_name=shop_now, "
        "source=home"}},
      {"video buttons belong to the catalogue's screen",
       {},
       [] { QorvFireBaseEvents::TapVideoButtonDiamonds(true); },
       {}},
  });
}

}  // namespace
