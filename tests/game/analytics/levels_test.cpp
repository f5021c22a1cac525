/*
 * Pins the exact text of the analytics events sent while a level is styled, started, submitted and
 * finished. Each test hands Check a table whose rows hold a name, an optional change to a
 * ready-made level, a call, and the complete list of events expected from it, in order. In the
 * expected text = marks a string, # a whole number and ~ a real one, so a parameter that changes
 * type fails just like one that moves. Replacements for Ask() are installed inside the call,
 * because Check resets them before each row.
 */
#include <gtest/gtest.h>

#include "game/analytics/context.h"
#include "game/analytics/events/accessories.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/events/level_submission.h"
#include "game/analytics/events/result_screen.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/events/zoom.h"
#include "tests/game/analytics/recorded.h"

using namespace analytics;

namespace {

// Events count levels from one: position 7 is expected as level#8, while rows that keep the
// ready-made position 3 expect level#4.
void Versus(State& now) {
  now.level.mode = GameMode::Multiplayer;
  now.level.position = 7;
}
// The position stays 3, yet challenge rows expect level#1, so their number does not follow the
// position.
void Challenge(State& now) { now.level.mode = GameMode::SpecialChallenge; }
// Design rows expect level#8 although the position stays 3; the number fits the selected level, 7
// plus one.
void Design(State& now) { now.level.mode = GameMode::MakeYourDress; }

TEST(AnalyticsEvents, StylingLevel) {
  const std::string scored =
      "content_name=singleplayer, level#4, level_category=boho, action=shown, total_asset_count#2, ";
  // Builds the call for one look score, given in tenths of a star. The rows fix both edges of the
  // middle band: 90 is happy and 80 is neutral, while 85, between them, is sad.
  auto score = [](float value) {
    return [=] {
      Ask().lookScore = [=] { return value; };
      // The number beside a category decides where it is listed: hair with 40 is expected as
      // selected, dress with 0 as unselected. The 2 comes back as total_asset_count.
      QorvFireBaseEvents::DisplayStyleScore("shown", {{"dress", 0}, {"hair", 40}}, "category", 2, false);
    };
  };
  const std::string rest =
      ", dynamic_status=off, dress#0, hair#40, selected_category_name=hair, unselected_category_name=dress, "
      "model_type=female, button_tap=category";
  // An empty last list is a strict expectation: the two LevelStart rows fail if anything at all is
  // sent.
  Check({
      {"only the fourth level has a start event",
       {},
       [] { QorvFireBaseEvents::LevelStart(GameMode::SinglePlayer, 3); },
       {}},
      {"nor has the fourth versus level",
       {},
       [] { QorvFireBaseEvents::LevelStart(GameMode::Multiplayer, 4); },
       {}},
      {"preview of a versus level",
       Versus,
       [] { QorvFireBaseEvents::Preview(); },
       {"preview: content_name=multiplayer, chapter_name=style_events, level_name=Garden, "
        "get_time=beforetime, "
        "time_spent#50, model_type=female, level#8"}},
      {"nine stars", {}, score(90), {"display_style_score: " + scored + "expression=happy" + rest}},
      {"between eight and nine", {}, score(85), {"display_style_score: " + scored + "expression=sad" + rest}},
      {"eight stars", {}, score(80), {"display_style_score: " + scored + "expression=neutral" + rest}},
      {"a reminder's button",
       {},
       [] { QorvFireBaseEvents::DisplayToastPopup("hair", true, ""); },
       {"display_toast_popup: content_name=singleplayer, level#4, level_category=boho, action=tap, "
        "button_name=let's style, unselected=hair"}},
      {"pause in a challenge has no category",
       Challenge,
       [] { QorvFireBaseEvents::LogPauseScreenDisplay(GameAction::tap, "resume"); },
       {"display_pause_popup: content_name=bridal_faceoff, level#1, bfo_event_name=English "
        "_specialchallenges, "
        "level_name=Garden, action=tap, button_name=resume, model_type=female"}},
      {"mentor outside versus levels",
       {},
       [] { QorvFireBaseEvents::DisplayMentorPopup("shown", "ingame", "filter_canvas"); },
       {"display_mentor_popup: content_name=singleplayer, level#4, action=shown, expression=happy, "
        "text=filter_canvas, seasonal_tag_text=none, source=ingame"}},
  });
}

TEST(AnalyticsEvents, StartOfALevel) {
  // Keeps only the pointer, so pass a literal or other text that outlives the Check call.
  auto start = [](const char* from) { return [=](State& now) { now.level.startSource = from; }; };
  // Tests a return value instead of an event, hence the empty event lists. Both arguments are
  // captured by copy because the lambda runs after this helper has returned.
  auto source = [](const char* given, std::string expected) {
    return [=] { EXPECT_EQ(QorvFireBaseEvents::ResolveLevelStartSource(given), expected); };
  };
  // The first four rows fix the order of precedence. A given source wins, except that
  // featured_event_carousel gives way to a source noted in the level, such as home. With nothing
  // given, the noted source is used even if it is the carousel, and with neither the result is
  // empty.
  Check({
      {"the given source wins", start("home"), source("level_list", "level_list"), {}},
      {"then what the level noted", start("home"), source("featured_event_carousel", "home"), {}},
      {"then the carousel", start("featured_event_carousel"), source("", "featured_event_carousel"), {}},
      {"or nothing", {}, source("", ""), {}},
      {"versus levels name their timer",
       [](State& now) {
         Versus(now);
         // Expected as timer=on; the versus rows that submit a look leave this unset and expect
         // timer=off.
         now.level.timer = true;
         // The 35th game brings a second event, gameplay_35, after start_level. The challenge row
         // below plays its 46th and expects no such extra.
         now.player.gamesPlayed = 35;
       },
       [] { QorvFireBaseEvents::LogLevelStart("ftue", "Lakeside"); },
       {"start_level: content_name=multiplayer, chapter_name=style_events, level#8, level_id=mp_level_id_21, "
        "canvas_panel=left, level_name=Lakeside, level_category=boho, opening_coin_balance#0, "
        "opening_diamond_balance#0, session_count#0, timer=on, model_type=female, source=ftue, "
        "level_type=none",
        "gameplay_35: count#35"}},
      {"a challenge is named twice",
       [](State& now) {
         // In this mode bfo_event_name is expected twice in one event. Parameters are recorded as
         // a list, not a map, so the repeat and both of its places are checked.
         Challenge(now);
         now.player.gamesPlayed = 46;
       },
       [] { QorvFireBaseEvents::LogLevelStart("ftue", "Lakeside"); },
       {"start_level: content_name=bridal_faceoff, chapter_name=bridal_faceoff, level#1, "
        "level_id=sp_level_id_7, "
        "canvas_panel=left, bfo_event_name=English _specialchallenges, level_name=Lakeside, "
        "level_category=boho, "
        "opening_coin_balance#0, opening_diamond_balance#0, session_count#0, "
        "bfo_event_name=English _specialchallenges, model_type=female, source=ftue, level_type=none"}},
      {"the result's buttons report the level before",
       {},
       [] { QorvFireBaseEvents::DisplayEndScreenEvents("next_level", "tap"); },
       {"display_end_screen: button_name=next_level, content_name=singleplayer, level#3, model_type=female, "
        "model_type=female, action=tap"}},
      {"the welcome is reported once",
       [](State& now) { now.player.welcomeLogged = true; },
       [] { QorvFireBaseEvents::TryLogFtueGamestartCurrencyRewards(); },
       {}},
      {"items of the score card",
       {},
       [] {
         // Selected and unselected items are numbered separately: a and c become selected_1 and
         // selected_2, while b, with 0, becomes unselected_1. The count of 2 is the number of
         // selected items, not the sum of their values, which would be 3.
         QorvFireBaseEvents::GetItemsAddedScorecardEvent("green", {{"a", 1}, {"b", 0}, {"c", 2}});
       },
       {"get_items_added_scorecard: content_name=singleplayer, indicator=green, selected_1=a, "
        "unselected_1=b, "
        "selected_2=c, selected_count#2, level#4"}},
      {"zoom in a challenge",
       Challenge,
       [] { QorvFireBaseEvents::LogZoomFeatureAccess(GameAction::zoom_in, "ingame"); },
       {"tap_zoom_button: content_name=bridal_faceoff, level_name=Garden, "
        "ffo_event_name=English _specialchallenges, item_name=none, item_type=none, category=None, level#1, "
        "source=ingame, action=zoom_in"}},
  });
}

TEST(AnalyticsEvents, SubmittedLook) {
  // Takes scores in tenths of a star; the events report whole stars.
  auto scores = [](float player, float bot) {
    return [=](State& now) {
      now.level.playerScore = player;
      now.level.botScore = bot;
    };
  };
  // The middle part shared by both submit events. Its coins, diamonds and bounties are the
  // arguments 10, 1, 2 and 3 that each row passes.
  const std::string place =
      "level_category=boho, level_name=Garden, count_coins#10, count_diamonds#1, bounty_coins#2, "
      "bounty_diamonds#3, closing_coin_balance#0, closing_diamond_balance#0, ";
  // Submits a look of two items, whose ids are expected joined by a comma in asset_id. The 61.5 is
  // the level time, chosen with a fraction so that it must arrive as a real number.
  auto submit = [] {
    Ask().outfitIds = [] { return std::vector<std::string>{"dress_1", "hair_2"}; };
    QorvFireBaseEvents::SubmitLook(10, 1, 61.5f, 2, 3);
  };
  // Rounding differs by side and mode. A player's started star counts in full, so 45 becomes 5 and
  // 71 becomes 8. A versus rival's 45 also becomes 5, but a challenge rival's 4.5 stars go to the
  // even 4.
  Check({
      {"a tie is lost, a started star counts",
       [&](State& now) {
         Versus(now);
         // Equal scores must give result=lose: the player has to beat the rival, not just match
         // it.
         scores(45, 45)(now);
       },
       submit,
       {"submit_level: result=lose, time_spent#50, bot_score#5, content_name=multiplayer, level#8, "
        "level_id=mp_level_id_21, " +
        place +
        "score#5, level_time~61.5, timer=off, asset_id=dress_1,hair_2, closet#0, "
        "level_type=none"}},
      {"time decides before scores",
       [&](State& now) {
         Versus(now);
         scores(90, 45)(now);
         // Overrides the scores: 90 against 45 would otherwise win, but the result is
         // lose_time_up.
         now.level.lostOnTime = true;
       },
       [] { QorvFireBaseEvents::SubmitLevel(10, 1, 0, 2, 3); },
       {"submit_level_endscreen: result=lose_time_up, time_spent#50, bot_score#5, content_name=multiplayer, "
        "level#8, " +
        place + "score#9, level_time~0, timer=off, closet#0"}},
      {"challenges round a rival's half star to even",
       [&](State& now) {
         Challenge(now);
         scores(71, 45)(now);
       },
       [] { QorvFireBaseEvents::SubmitLevel(10, 1, 0, 2, 3); },
       {"submit_level_endscreen: content_name=bridal_faceoff, level#1, bfo_event_name=English "
        "_specialchallenges, "
        "result=win, time_spent#50, bot_score#4, " +
        place + "score#8, level_time~0, end_reason=tap_to_continue, closet#0"}},
      {"the reason is reported by the first event only, designs have no items",
       Design,
       [&] {
         // Has to be set inside the call, since Check puts back tap_to_continue beforehand. The
         // first event uses this reason up, so the second one, sent right after, reports
         // tap_to_continue again.
         QorvFireBaseEvents::transitionToEndScreen = "timer_over_close";
         submit();
         QorvFireBaseEvents::SubmitLevel(10, 1, 0, 2, 3);
       },
       {"submit_level: content_name=make_your_dress, level#8, level_id=sp_level_id_7, " + place +
            "score#0, level_time~61.5, end_reason=timer_over_close, closet#0, level_type=none",
        "submit_level_endscreen: content_name=make_your_dress, level#8, " + place +
            "score#0, level_time~0, end_reason=tap_to_continue, closet#0"}},
  });
}

TEST(AnalyticsEvents, ItemsOfTheLook) {
  // Gives the look two items of one kind and none of the others, so a row shows which parameters
  // follow that kind. Catalogue accessories are answered as empty, which keeps the same pair from
  // being handed out for that section too.
  auto applied = [](Kind kind) {
    Ask().applied = [=](Look, Section section, Kind asked) {
      const bool found = asked == kind && section != Section::CatalogueAccessories;
      return found ? Applied{"hair_1,hair_2", "head,neck", 2} : Applied();
    };
    Ask().appliedTotal = [](Look, Section) { return 2; };
  };
  const std::string none = "_asset_id=none, ";
  Check({
      {"a look with a hot item is no free look",
       {},
       [&] {
         // One kind decides the outcome: with hot items nothing may be sent, while the same pair
         // as free items in the next row gives the full event.
         applied(Kind::Hot);
         QorvFireBaseEvents::FreeAssetSubmit();
       },
       {}},
      {"a free look",
       {},
       [&] {
         applied(Kind::Free);
         QorvFireBaseEvents::FreeAssetSubmit();
       },
       {"apply_free_assets: chapter_name=style_diary, content_name=singleplayer, level_name=Garden, level#4, "
        "level_category=boho, relevant_asset_id=none, count_relevant#0, irrelevant_asset_id=none, "
        "count_irrelevant#0, locked_item=no, free_asset_id=hair_1,hair_2, free_asset_count#2"}},
      {"levels against the clock have no number",
       [](State& now) { now.level.type = MyGame::LevelType::RudeDiza; },
       [&] {
         applied(Kind::Closet);
         Ask().appliedCatalogue = [] { return std::string("catalogue"); };
         QorvFireBaseEvents::AssetSubmitLevel();
       },
       {"apply_assets: content_name=singleplayer, level_name=Garden, free_asset_id=none, free_asset_count#0, "
        "locked_asset_id=none, locked_asset_count#0, hot_asset_id=none, hot_asset_count#0, "
        "perfect_asset_id=none, "
        "perfect_asset_count#0, closet_asset_id=hair_1,hair_2, closet_asset_count#2, relevant_asset_id=none, "
        "count_relevant#0, relevant_free_asset_id=none, count_relevant_free#0, irrelevant_asset_id=none, "
        "count_irrelevant#0, irrelevant_free_asset_id=none, count_irrelevant_free#0, total_asset_count#2"}},
      {"categories left empty are reported once",
       [](State& now) {
         now.open.styling = true;
         // A category with a card reports the card's name; Beach has an empty one and is expected
         // as swim_none.
         now.styling.noneCards = {{MyGame::Category::Hair, "card_3"}, {MyGame::Category::Beach, ""}};
       },
       [] {
         // Static because the two replacements below stay in Ask() after this call returns, and
         // they share this list as their storage.
         static Owners::None kept;
         Ask().setNoneItems = [](const Owners::None& items) { kept = items; };
         Ask().noneItems = [] { return kept; };
         QorvFireBaseEvents::PersistNoneSelectionsForAnalytics();
         QorvFireBaseEvents::AssetSubmitLevelNone();
         // Repeats the call on purpose: the single expected event shows that the second one sends
         // nothing.
         QorvFireBaseEvents::AssetSubmitLevelNone();
       },
       {"apply_assets_none: content_name=singleplayer, level_name=Garden, level#4, "
        "none_asset_id=card_3,swim_none, "
        "none_count#2"}},
      {"accessories without free ones",
       {},
       [&] {
         // The second text of Applied, head,neck, is expected as the placement name, and kinds
         // without items give none and 0.
         applied(Kind::Hot);
         QorvFireBaseEvents::ApplyAssetsAccessories();
       },
       {"apply_assets_accessories: content_name=singleplayer, level_name=Garden, level#4, "
        "locked_asset_id=none, "
        "locked_category_placement_name=none, locked_asset_count#0, hot_asset_id=hair_1,hair_2, "
        "hot_category_placement_name=head,neck, hot_asset_count#2, perfect_asset_id=none, "
        "perfect_category_placement_name=none, perfect_asset_count#0, closet_asset_id=none, "
        "closet_category_placement_name=none, closet_asset_count#0, model_type=female, "
        "total_accessory_count#2"}},
  });
}

TEST(AnalyticsEvents, ResultScreen) {
  const std::string place = "chapter_endscreen_1: content_name=singleplayer, level#4, level_name=Garden, ";
  // Varies only the scores; 150 coins, 2 diamonds and bounties of 40 and 3 stay fixed. Doubling
  // turns the first two into 300 and 4 but leaves the bounties alone. A score of 85 is reported as
  // 8, and a score of 0 drops the parameter and loses even without an opponent.
  auto screen = [](int score, int bot) {
    return [=] {
      QorvFireBaseEvents::LogChapterEndscreenEvents("chapter_endscreen_1", "shown", "auto", score, bot, 150,
                                                    2, 40, 3);
    };
  };
  Check({
      {"no opponent",
       {},
       screen(85, 0),
       {place +
        "button_name=auto, score#8, count_coins#150, count_diamonds#2, result=win, bounty_diamonds#3, "
        "bounty_coins#40, action=shown"}},
      {"doubled reward",
       [](State& now) { now.result.coinsDoubled = true; },
       screen(0, 0),
       {place + "button_name=auto, count_coins#300, count_diamonds#4, result=lose, bounty_diamonds#3, "
                "bounty_coins#40, action=shown"}},
      {"coins for diamonds",
       {},
       [] {
         // Both amounts are expected under the same name, count_coins, first 500 and then 900, so
         // only their order tells them apart.
         QorvFireBaseEvents::SwapCoinsUnlockItem(GameAction::swap_coins, 500, 900, "store", "earned",
                                                 MyGame::CurrencyType::Coin);
       },
       {"unlock_item: content_name=singleplayer, level#4, action=swap_coins, item_name=swap_currency_coins, "
        "item_type=swap_currency, action=coins, count_coins#500, count_coins#900, currency_type=coin, "
        "spent_type=earned, coins_spent=earned, source=store, level_type=none"}},
  });
}

}  // namespace
