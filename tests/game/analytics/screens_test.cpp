/*
 * Makes each reporting call from a known state of the game and compares the lines it sends, word
 * for word and in order. A row first changes the state that SomeLevel describes, then runs its
 * call; answers of the game's owners come from Ask(), and some inputs are variables of
 * QorvFireBaseEvents itself. Because Check starts every row from default owners and a fresh
 * context, such answers and variables are set inside the row, not before Check. Expected lines
 * also fix the kind of each value, so a number that is sent as text fails the row.
 */
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "game/analytics/context.h"
#include "game/analytics/events/ads.h"
#include "game/analytics/events/design_mode.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/home.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/events/play_and_earn.h"
#include "game/analytics/events/special_challenges.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/analytics/events/start_up.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/styling_extras.h"
#include "game/analytics/events/word_puzzle.h"
#include "tests/game/analytics/recorded.h"

using namespace analytics;
using MyGame::CurrencyType;

namespace {

// Leaves level.specialEvent alone, so the treat's level list reports level#1. Both flags are set
// together with the mode, since an event's handler has to be ready before its treat can count.
void Treat(State& now) {
  now.level.mode = GameMode::SpecialEvents;
  now.specialEvent.ready = now.specialEvent.treat = true;
  now.specialEvent.treatId = "treat9";
}

// An empty list of events is a claim too: the call with no pieces must send nothing at all. The
// rows also show three sources for the level: the number of designs submitted (0 or 1) in
// myd_screen, the selected level's id 7 in the instruction popup, and 1 in select_content,
// although no design has been submitted there.
TEST(AnalyticsEvents, DesignMode) {
  // Makes a change that sets only the number of submitted designs. The inner function copies the
  // number, because it runs long after this one has returned.
  auto order = [](int submitted) { return [=](State& now) { now.design.order = submitted; }; };
  Check({
      {"first design",
       order(0),
       [] { QorvFireBaseEvents::myd_screen("create", "tan", "shown"); },
       {"myd_screen_ftue: content_name=make_your_dress, source=home, skintone=tan, current_screen=create, "
        "level#0, "
        "action=shown"}},
      {"later design, in its level",
       [](State& now) {
         // One submitted design is enough to drop "_ftue" from the event's name and to turn
         // level#0 into level#1. The open styling screen changes the source from home to ingame.
         now.design.order = 1;
         now.open.styling = true;
       },
       [] { QorvFireBaseEvents::myd_screen("create", "tan", "tap", "next"); },
       {"myd_screen: content_name=make_your_dress, source=ingame, skintone=tan, current_screen=create, "
        "button_name=next, level#1, action=tap"}},
      {"the selected level as it is",
       order(1),
       [] { QorvFireBaseEvents::display_instruction_popup_myd("ingame", "shown"); },
       {"tip_level_info: content_name=make_your_dress, source=ingame, level#7, action=shown"}},
      {"no pieces", {}, [] { QorvFireBaseEvents::apply_assets_myd({}); }, {}},
      {"the way in",
       order(0),
       [] { QorvFireBaseEvents::Select_Content(); },
       {"select_content: content_name=make_your_dress, level#1, action=tap, source=Myd_Create_home, "
        "state=unlocked, item_name=Myd_Create"}},
  });
}

// Empty and zero arguments are not treated alike. LevelInterimScreen still writes "button_name="
// for an empty button, while WatchVideo with 0 coins leaves out the currency and its count
// altogether.
TEST(AnalyticsEvents, WordPuzzle) {
  Check({
      {"custom parameters",
       {},
       [] {
         // The list holds one value of each kind: the whole number arrives as words#2, the real
         // one as time~1.5 and the text as hint=x, but the flag leaves no parameter. The status
         // goes out in lower case and after the custom values, and the empty fourth argument adds
         // nothing.
         QorvFireBaseEvents::LogDisplayMiniGameGamePlay(
             "tap", "In_Progress", 3, "",
             {{"words", 2}, {"flag", true}, {"time", 1.5f}, {"hint", std::string("x")}});
       },
       {"display_minigame_gameplay: content_name=singleplayer, level#4, action=tap, level_name=Garden, "
        "source=ingame, "
        "minigame=word_connect, minigame_level#3, words#2, time~1.5, hint=x, status=in_progress"}},
      {"one empty button is reported",
       {},
       [] { QorvFireBaseEvents::LevelInterimScreen("", 3, "shown"); },
       {"level_interim_screen: content_name=singleplayer, level#4, action=shown, button_name=, "
        "minigame=word_connect, "
        "minigame_level#3"}},
      {"video without coins",
       {},
       [] { QorvFireBaseEvents::WatchVideo(false, 3, "rv_hint_word_connect", 0, "home"); },
       {"unlock_item: content_name=singleplayer, level#4, level_id=sp_level_id_7, type=rv_hint_word_connect, "
        "source=home, minigame=word_connect, minigame_level#3, level_type=none"}},
  });
}

// The start of a download is reported for single-player level 7 but not for level 8, and not for
// versus level 2. The end of level 8 is reported only once all content is loaded, whereas a
// design's end goes out without that answer. In the language row, the action none and the empty
// last argument add no parameters.
TEST(AnalyticsEvents, Navigation) {
  // Uses the row's change to replace an owner's answer and ignores the state it is given. That
  // works because the default owners are in place before the change runs.
  auto loaded = [](bool all) { return [=](State&) { Ask().allContentLoaded = [=] { return all; }; }; };
  // The last argument tells the two ends of a download apart: true reports the start, false the
  // completion.
  auto download = [](int level, GameMode mode, bool start) {
    return [=] { QorvFireBaseEvents::DownloadInBackground(level, mode, start); };
  };
  // Both endings begin with a comma, since they are appended directly to a line that stops at the
  // level.
  const std::string start = ", model_type=female, action=background_download_start";
  const std::string complete = ", model_type=female, action=background_download_complete";
  Check({
      {"start of level 7",
       {},
       download(7, GameMode::SinglePlayer, true),
       {"get_asset_bundle: content_name=singleplayer, level#7" + start}},
      {"start of level 8", {}, download(8, GameMode::SinglePlayer, true), {}},
      {"its end",
       loaded(true),
       download(8, GameMode::SinglePlayer, false),
       {"get_asset_bundle: content_name=singleplayer, level#8" + complete}},
      {"while something is missing", {}, download(8, GameMode::SinglePlayer, false), {}},
      {"designs do not wait",
       {},
       download(1, GameMode::MakeYourDress, false),
       {"get_asset_bundle: content_name=make_your_dress, level#1" + complete}},
      {"start of the second versus level", {}, download(2, GameMode::Multiplayer, true), {}},
      {"challenges have no content name",
       {},
       download(2, GameMode::SpecialChallenge, true),
       {"get_asset_bundle: level#2" + start}},
      {"language at the start",
       {},
       [] { QorvFireBaseEvents::LogLanguageChange(GameAction::none, "English", ""); },
       {"language: content_name=singleplayer, level#4, default_language=English"}},
  });
}

TEST(AnalyticsEvents, Feedback) {
  // An empty optional means that the player wrote nothing. The three ratings differ, so a swap of
  // language, outfit and graphics would show in the expected line.
  auto review = [](std::optional<QorvFireBaseEvents::Text> text) {
    return [=] { QorvFireBaseEvents::FeedbackAction("submit", 5, 4, 3, "new", text, "English"); };
  };
  // Everything except the review is the same for each row. The item fields stand at none and 0, so
  // only user_review can show what consent and length do to the text.
  auto expected = [](const std::string& text) {
    return "display_feedback: level#4, content_name=singleplayer, source=, action=submit, "
           "rate_the_language#5, "
           "rate_the_outfit#4, rate_the_graphics#3, type=new, user_review=" +
           text +
           ", user_language=English, free_item_name=none, free_item_count#0, locked_item_name=none, "
           "locked_item_count#0, hot_item_name=none, hot_item_count#0, perfect_item_name=none, "
           "perfect_item_count#0, "
           "closet_asset_id=none, closet_asset_count#0, closet_asset_type=none, seasonal_tag_text=none, "
           "total_item_count#0";
  };
  // Without this flag, a written review is reported as "none", exactly as if nothing had been
  // written. The player's own words therefore must not appear in the event before consent is
  // given.
  auto consents = [](State& now) { now.player.consents = true; };
  std::string longest, longer;
  // Each "é" takes two bytes in UTF-8, so this makes 100 letters in 200 bytes. The longer text has
  // 102 letters in 203 bytes and must come back as the first 100 letters. A cut after 100 bytes
  // would leave only 50 of them, and a cut at an odd byte would split a letter.
  for (int i = 0; i < 100; ++i) longest += "é";
  longer = longest + "é!";
  Check({
      {"nothing written", consents, review(std::nullopt), {expected("none")}},
      {"written without consent", {}, review("call me"), {expected("none")}},
      {"a long one is cut between two letters", consents, review(longer), {expected(longest)}},
      {"the mini-game's popup",
       {},
       [] { QorvFireBaseEvents::LogInstagramAction(GameAction::tap, "ingame"); },
       {"display_insta_followus_popup: content_name=singleplayer, level#4, level_name=Garden, "
        "level_category=boho, "
        "action=tap, model_type=female, minigame=redeem_insta, source=ingame"}},
  });
}

// Parameters form a list, not a map: a name that is added twice, such as model_type in
// tap_diamond_store, is sent twice and keeps its place. When currency is earned, the two user
// properties go out before the event, first the amount just earned (2), then the player's balance
// (12).
TEST(AnalyticsEvents, StoreAndRewards) {
  // Opens two panels at once so that the rows show which one names the source: TapStore picks
  // daily_rewards, FtueTapStore picks gift_box.
  auto both = [](State& now) { now.open.dailyRewards = now.open.gifts = true; };
  Check({
      {"daily rewards before gifts",
       both,
       [] { QorvFireBaseEvents::TapStore(CurrencyType::Diamond); },
       {"tap_diamond_store: level#4, content_name=singleplayer, model_type=female, model_type=female, "
        "source=daily_rewards"}},
      {"but not at the first time",
       both,
       [] { QorvFireBaseEvents::FtueTapStore(CurrencyType::Coin); },
       {"ftue_coin_store: level#4, content_name=singleplayer, model_type=female, source=gift_box"}},
      {"two rewards of one currency",
       {},
       [] {
         // Two rewards in coins give two counts in their order but a single currency_type behind
         // them. The empty third reward adds neither a count nor a currency.
         QorvFireBaseEvents::DisplayDailyReward(
             "shown", {{CurrencyType::Coin, 5}, {CurrencyType::Coin, 6}, {}}, "auto");
       },
       {"display_daily_reward: action=shown, count_coins#5, count_coins#6, currency_type=coins, "
        "source=auto"}},
      {"a button's name is no flag",
       {},
       [] {
         // In C++ a string literal converts to bool more readily than to std::string. With a flag
         // and a text both possible in this place, "store_video" could silently be taken as true
         // and be reported as sufficient_tray, so the name has to be seen in the event. The second
         // argument chooses between the coins and the diamonds event.
         QorvFireBaseEvents::TapVideoButton("tap", true, "store_video");
         QorvFireBaseEvents::TapVideoButton("tap", false, true);
         // With a currency instead of a flag, None selects the combo event. Its empty button name
         // is left out, and the level's name is added.
         QorvFireBaseEvents::TapVideoButton("tap", CurrencyType::None, "");
       },
       {"tap_video_button_coins: content_name=singleplayer, level#4, button_name=store_video, action=tap",
        "tap_video_button_diamonds: content_name=singleplayer, level#4, button_name=sufficient_tray, "
        "action=tap",
        "tap_video_button_combo: content_name=singleplayer, level#4, level_name=Garden, action=tap"}},
      {"surprise rewards",
       [](State& now) { now.ads.lastVideo = "video"; },
       [] {
         // The two answers use different currencies on purpose: if the event asked for the wrong
         // list, reward_diamonds or a 3 would turn up instead of the two coin rewards.
         Ask().surpriseRewards = [](bool bonus) {
           return bonus ? std::vector<Money>{{CurrencyType::Coin, 1}, {CurrencyType::Coin, 2}}
                        : std::vector<Money>{{CurrencyType::Diamond, 3}};
         };
         QorvFireBaseEvents::SurpriseRewardPopup("tap", "bonus_reward", "");
         // No button means that no reward was chosen, so neither list appears in this second line.
         QorvFireBaseEvents::SurpriseRewardPopup("shown", "", "");
       },
       {"suprise_reward_popup: content_name=singleplayer, level#4, action=tap, button_name=bonus_reward, "
        "reward_coins#1, reward_coins#2, source=suprise_reward_popup",
        "suprise_reward_popup: content_name=singleplayer, level#4, action=shown, "
        "source=suprise_reward_popup"}},
      {"earned diamonds",
       [](State& now) { now.player.diamonds = 12; },
       [] { QorvFireBaseEvents::CurrencyEarned("video", CurrencyType::Diamond, 2); },
       {"property total_diamonds_earned=2", "property total_diamonds_balance=12",
        "total_diamonds_earned: content_name=singleplayer, level#4, video#2"}},
  });
}

// With no screen open the source is home. An open store wins over the styling screen that lies
// under it, and the styling screen alone gives ingame.
TEST(AnalyticsEvents, Ads) {
  auto status = [](AdType type) {
    return [=] { QorvFireBaseEvents::TriggerAdsEvents(type, AdStatus::AdOpened, ""); };
  };
  // Starts with a std::string because the pieces are plain character pointers, which cannot be
  // added to each other. The level id ends in the 7 of SomeLevel, while level#4 is its place in
  // the order.
  auto event = [](const char* type, const char* source) {
    return std::string(
               "get_ads_status: content_name=singleplayer, level#4, level_id=sp_level_id_7, ads_type=") +
           type + ", interstitial_timer#0, ads_shown_time~0, source=" + source +
           ", status=AdOpened, level_type=none";
  };
  Check({
      {"no screen", {}, status(AdType::banner), {event("banner", "home")}},
      {"store over the styling screen",
       [](State& now) { now.open.store = now.open.styling = true; },
       status(AdType::banner),
       {event("banner", "store")}},
      {"interstitial",
       [](State& now) { now.open.styling = true; },
       status(AdType::interstitial),
       {event("interstitial", "ingame")}},
      {"second try",
       [](State& now) { now.open.styling = true; },
       [=] {
         // This variable belongs to QorvFireBaseEvents and not to State, so the row sets it within
         // its call, before the ad is reported. It turns the source ingame into ingame_retry.
         QorvFireBaseEvents::adsEventIngameScource = "retry_yes";
         status(AdType::rewarded_video)();
       },
       {event("rewarded_video", "ingame_retry")}},
      {"days played",
       {},
       [] {
         // Of these four days only 45 is reported; the first day, a day in between and a late one
         // must stay silent.
         for (int day : {0, 4, 45, 91}) QorvFireBaseEvents::RetentionEvent(day);
       },
       {"get_user_day_45: action=day_45"}},
  });
}

// The star numbers 9 and 3 are passed as total and then collected, but sent the other way round
// and as real numbers. Outside special events both are dropped along with the event's name. For a
// treat, the download event has "wt" in its name but still calls the treat spl_event_name, while
// the level list uses wt_event_name.
TEST(AnalyticsEvents, WayIntoAMode) {
  Check({
      {"the blank in the name stays",
       {},
       [] {
         // The blank before the colon is part of the event's name, and a suffix is appended after
         // it: "..._list " plus "_bfo_events_list". Trimming it would make a different event. The
         // level is text here, hence level=0 and not level#0.
         QorvFireBaseEvents::DisplayInstaFollowPopup("list");
         QorvFireBaseEvents::DisplayInstaFollowPopup("list", "bfo_events_list");
       },
       {"display_insta_followus_popup_spl_events_list : content_name=NONE, level=0, action=tap, source=list",
        "display_insta_followus_popup_spl_events_list _bfo_events_list: content_name=NONE, level=0, "
        "action=tap, "
        "source=list"}},
      {"stars only in special events",
       {},
       [] { QorvFireBaseEvents::LogDisplayLevelSelect(GameAction::shown, "", 9, 3, "Spring"); },
       {"display_levelselect: content_name=singleplayer, level#4, action=shown, source=home, "
        "count_session#0"}},
      {"a treat's download keeps the old key",
       Treat,
       [] { QorvFireBaseEvents::LogSpecialEventContentDownload(GameAction::shown, "start", "b1", "Treats"); },
       {"get_wt_event_content_downloading: spl_event_name=Treats, action=shown, bundle_id=b1, "
        "content_download=start, "
        "count_session#0"}},
      {"its level list does not",
       Treat,
       [] { QorvFireBaseEvents::LogSpecialEventLevelSelect(GameAction::shown, "", 9, 3, "Treats"); },
       {"display_levelselect_wt_event: content_name=wedding_treats, level#1, wt_event_name=Treats, "
        "action=shown, "
        "source=home, milestone_star_collected~3, total_milestone_star~9, count_session#0"}},
      {"device's back key in a design",
       [](State& now) {
         // The level in this event is the number of online levels played, sent as the text
         // level=6, even though the mode is a design. The false in the call stands for the
         // device's own back key.
         now.level.mode = GameMode::MakeYourDress;
         now.player.onlineLevelsPlayed = 6;
       },
       [] { QorvFireBaseEvents::TriggerLevelSelectBackSelectSpecialChallenge("list", false); },
       {"tap_back_button_derevezeruzav_list: level=6, button_name=device_back_button_mp, "
        "myd_event_name=make_your_dress, action=tap, content_name=make_your_dress, source=list"}},
      {"scores of -1 are unknown",
       {},
       [] { QorvFireBaseEvents::MPCCompareScreen("shown", "player 1", "player 1", 8, "", "", -1, -1); },
       {"compare_screen: content_name=singleplayer, level#4, level_name=Garden, screen=player 1, user=player "
        "1, "
        "score#8, action=shown"}},
      {"rewards of one currency, of none",
       {},
       [] {
         // A count of -1 or 0 leaves no trace, so only diamonds are named here. In the next call
         // both counts are 0, and currency_type disappears with them; milestone_reward_no#0 is
         // sent in both cases.
         QorvFireBaseEvents::LogDisplaySpecialEventReward(GameAction::shown, "", -1, 5);
         QorvFireBaseEvents::LogDisplaySpecialEventReward(GameAction::tap, "close", 0, 0);
       },
       {"display_spl_event_bonus_reward: content_name=singleplayer, level#4, action=shown, "
        "currency_type=diamonds, "
        "count_diamonds#5, milestone_reward_no#0",
        "display_spl_event_bonus_reward: content_name=singleplayer, level#4, action=tap, button_name=close, "
        "milestone_reward_no#0"}},
  });
}

// Where a row offers two candidates for one value, the state of the game beats the argument. The
// last row passes level 5 for the mini-game, but the player's own level 8 is reported.
TEST(AnalyticsEvents, Home) {
  // The first field tells an event (0) from a challenge (1), and the second is the index for which
  // its id is asked. The two texts become popup_type and mode_type.
  const Recommendation spring{0, 1, EventTriggerSource::back, "RECOMMENDATION", "LevelSelect"};
  // Differs from the one before in its texts, which shows that a popup with two recommendations
  // takes its type and mode from the first in the list.
  const Recommendation summer{0, 2, EventTriggerSource::back, "FTUE", "GamePlay"};
  const Recommendation duel{1, 3, EventTriggerSource::back, "FTUE", "GamePlay"};
  // The ids repeat the index they were asked for, so a name such as "English event1_specialevents"
  // proves which index was used. It has to run inside each row's call, as every row begins with
  // default owners.
  auto ids = [] {
    Ask().specialEventId = [](int index) { return "event" + std::to_string(index); };
    Ask().specialChallengeId = [](int index) { return "duel" + std::to_string(index); };
  };
  Check({
      {"before any layout",
       {},
       [] { QorvFireBaseEvents::TriggerHomeScreen(); },
       {"home_screen: featured_event=none, special_recommendation=stylechallenge"}},
      {"two events",
       [](State& now) { now.player.recommendations = 4; },
       [=] {
         // Two events need numbers to tell their names apart, hence spl_event_name_1 and
         // spl_event_name_2. The button's number comes from the third argument: "Play" and 2 make
         // play_2.
         ids();
         QorvFireBaseEvents::TriggerModeUpsellPopup(GameAction::tap, {spring, summer}, 2, "Play");
       },
       {"mode_upsell_popup: action=tap, spl_event_name_1=English event1_specialevents, "
        "spl_event_name_2=English event2_specialevents, top_pos=spl_event, bottom_pos=spl_event, "
        "button_name=play_2, "
        "popup_name=events, popup_type=RECOMMENDATION, sequence_no#4, mode_type=LevelSelect"}},
      {"a challenge and an event",
       {},
       [=] {
         ids();
         // One of each kind needs no numbers. The event's name is written first although the
         // challenge leads the list; top_pos and bottom_pos do follow the list.
         QorvFireBaseEvents::TriggerModeUpsellPopup(GameAction::tap, {duel, spring}, 1, "Play");
       },
       {"mode_upsell_popup: action=tap, spl_event_name=English event1_specialevents, "
        "bfo_event_name=English duel3_specialchallenges, top_pos=bfo_event, bottom_pos=spl_event, "
        "button_name=play, "
        "popup_name=events, popup_type=FTUE, sequence_no#0, mode_type=GamePlay"}},
      {"the screen's own source wins",
       {},
       [] {
         // Takes precedence over the source "other" that the call below passes.
         QorvFireBaseEvents::RecommendationSource = GameScreen::home_banner;
         QorvFireBaseEvents::LogSelectContent("unlocked", "singleplayer", "other", 2, "tap");
       },
       {"select_content: content_name=singleplayer, level#4, state=unlocked, item_name=singleplayer, "
        "source=home_banner, position=2, action=tap"}},
      {"the player's own level of a mini-game",
       [](State& now) { now.player.spotTheDifferenceLevel = 8; },
       [] { QorvFireBaseEvents::LogMiniGameStartLevel("spot_the_difference", 5); },
       {"start_level: content_name=spot_the_difference, level#8, level_type=none"}},
  });
}

TEST(AnalyticsEvents, SpotTheDifference) {
  // With 1 of 3 lives left, wrong_differences#2 is 3 - 1. The 4 found count as correct, and 4 + 2
  // agrees with spot_diff_count#6. One hint is enough for hint_used=yes.
  auto playing = [](State& now) {
    now.differences = {.total = 7, .found = 4, .lives = 1, .maxLives = 3, .hints = 1};
  };
  // Ends in a comma and a blank so that a row can append its own parameters. For the status
  // "start" only the status follows, although the state holds the same progress as for "Skip".
  const std::string place =
      "display_minigame_gameplay: content_name=singleplayer, level#4, action=tap, "
      "level_name=Garden, source=ingame, lives_restored=no, minigame=spot_the_difference, "
      "minigame_level#2, ";
  Check({
      {"progress",
       playing,
       [] { QorvFireBaseEvents::LogDisplayMiniGameGamePlay_STD("tap", "Skip", "no", 2, ""); },
       {place +
        "total_differences#7, differences_found#4, lives_left#1, correct_differences#4, wrong_differences#2, "
        "hint_used=yes, hint_number#1, spot_diff_count#6, status=skip"}},
      {"none at the start",
       playing,
       [] { QorvFireBaseEvents::LogDisplayMiniGameGamePlay_STD("tap", "start", "no", 2, ""); },
       {place + "status=start"}},
      {"reward for each difference",
       {},
       [] {
         QorvFireBaseEvents::WatchVideo_STD(false, 2, "rv", "item", 5, {CurrencyType::Coin, 10});
       },
       {"unlock_item: content_name=singleplayer, level#4, level_id=sp_level_id_7, level_name=Garden, "
        "type=rv, "
        "minigame=spot_the_difference, minigame_level#2, item_name=item, currency_type=coins, "
        "count_coins#100, "
        "source=ingame, level_type=none"}},
      {"background download",
       {},
       [] {
         // One flag turns the action complete into background_complete, and the other is sent as
         // the whole number islocal#1. The level is the 3 from the call, not the player's level 4.
         QorvFireBaseEvents::LogStdLevelContentDownload(GameAction::complete, "STD", "b", 3, true, true, "");
       },
       {"minigame_bundle_downloading: level#3, action=background_complete, bundle_id=b, minigame=STD, "
        "islocal#1, "
        "count_session#0"}},
  });
}

TEST(AnalyticsEvents, ReturnOfTheNetwork) {
  // The network has to be set before the scene is reported, since the call receives only the
  // scene's name and must find the network in the device's facts.
  auto load = [](engine::Reachability network, const char* scene) {
    engine::Device::Facts().network = network;
    QorvFireBaseEvents::TriggerInternetConnected(scene);
  };
  using engine::Reachability;
  // Starts as something other than NONE, so that the check at the end can only pass if the owner
  // was really told to change it.
  GameMode mode = GameMode::Multiplayer;
  const std::string event = "internet_on: content_name=singleplayer, level#4";
  Check({{"once for each return, and a new start leaves the mode",
          {},
          [&] {
            Ask().setMode = [&](GameMode now) { mode = now; };
            // Four loads make two events. The network is there for the first two, which together
            // report once; the third finds none and reports nothing; the fourth finds it again and
            // reports the second return.
            load(Reachability::Mobile, "Intro");
            load(Reachability::Mobile, "MainMenu");
            load(Reachability::None, "Ingame");
            load(Reachability::Mobile, "Preloader");
          },
          {event, event}}});
  // Checked apart from the row, because leaving the mode is a request to an owner and does not
  // show among the events.
  EXPECT_EQ(mode, GameMode::NONE);
}

// The word before the first underscore is cut to three letters and the number is kept:
// accessory_12 becomes acc_12. A third part is dropped, as in jewellery_4_b, and a name without an
// underscore stays whole even if it is longer, as hair does.
TEST(AnalyticsEvents, ShortItemNames) {
  EXPECT_EQ(QorvFireBaseEvents::GetShortItemNames({"accessory_12", "bag_3", "jewellery_4_b", "hair"}),
            (std::vector<std::string>{"acc_12", "bag_3", "jew_4", "hair"}));
}

}  // namespace
