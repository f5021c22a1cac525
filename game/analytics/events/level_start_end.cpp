/*
 * Reports a level from its start to its end and result screens, along with the welcome and
 * currency steps of a new player. LogLevelStart does more than report: it raises the saved count
 * of games and then lets CheckForGameplayCount send a milestone.
 * TryLogFtueGamestartCurrencyRewards likewise saves a flag once its report has gone out. The
 * remaining functions only read the game's state and send one report each.
 */
#include "game/analytics/events/level_start_end.h"

#include <cmath>

#include "engine/core/log.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/report.h"
#include "game/persistence/saved.h"

using analytics::Report;

// Apart from a restyle after the timer ran out, each call raises Saved::GamePlayCount, so call it
// once per level. Special events are reported without a level category, and the timer setting only
// in multiplayer.
void QorvFireBaseEvents::LogLevelStart(Text source, Text levelname) {
  Report report("start_level");
  const auto& now = report.now;
  report.ContentName().ChapterName().Level().LevelId().CanvasPanel().ModeName().Add("level_name", levelname);
  if (now.level.mode != GameMode::SpecialEvents) report.LevelCategory();
  report.Add("opening_coin_balance", now.player.coins)
      .Add("opening_diamond_balance", now.player.diamonds)
      .SessionCount("session_count");
  if (now.level.mode == GameMode::Multiplayer) report.Add("timer", now.level.timer ? "on" : "off");
  report.ModeName().ModelType().Add("source", ResolveLevelStartSource(source)).Send();
  if (source == "timer_over_restyle") return;  // the same level, begun anew
  // Raised before the milestone check, so that the check runs with this level already counted.
  ++Saved::GamePlayCount;
  CheckForGameplayCount();
}

// Sends gameplay_5, gameplay_10 and so on up to gameplay_45. Counts such as 7 or 50 send nothing.
// It keeps no record of what it sent, so another call at the same count reports again.
void QorvFireBaseEvents::CheckForGameplayCount() {
  const int count = analytics::Now().player.gamesPlayed;
  if (count < 5 || count > 45 || count % 5 != 0) return;
  Report("gameplay_" + std::to_string(count)).Add("count", count).Send();
}

// With the current level at 7, "shown" reports level 7 and any other action level 6. At level 1
// nothing is subtracted, so the reported level never drops to 0 that way.
void QorvFireBaseEvents::DisplayEndScreenEvents(Text buttonname, Text action) {
  Report report("display_end_screen");
  const int level = analytics::CurrentLevel(report.now);
  // A tap comes after the level has been counted; the report is about the level before.
  const bool counted = action != "shown" && level >= 2;
  report.Add("button_name", buttonname).ContentName().Add("level", counted ? level - 1 : level);
  if (counted) report.ModelType();
  report.ModelType().ModeName().Add("action", action).Send();
}

// Time spent and get time are added only in multiplayer.
void QorvFireBaseEvents::DisplayResultScreen_Countdown(GameAction action, Text buttonname) {
  Report report("display_result_screen");
  report.ContentName().Level();
  if (report.now.level.mode == GameMode::Multiplayer) report.TimeSpent().GetTime();
  report.AddGiven("button_name", buttonname).ModeName().Add("action", action).Send();
}

// A screen that is neither Motivational nor ThankYou is reported as the appreciation screen. The
// score is rounded up to tens, so 41 is sent as 5.
void QorvFireBaseEvents::LogMessageScreenAction(GameScreen screen, GameAction action, int variationIndex,
                                                int messageIndex) {
  Report report(screen == GameScreen::Motivational ? "display_motivational_screen"
                : screen == GameScreen::ThankYou   ? "display_thankyou_screen"
                                                   : "display_appreciation_screen");
  report.ContentName()
      .Level()
      .Add("action", action)
      .Add("theme", variationIndex)
      .Add("score", static_cast<int>(std::ceil(report.now.level.playerScore / 10)))
      .Add("message", messageIndex)
      .Send();
}

void QorvFireBaseEvents::LogBridalParty(GameAction action, Text character,
                                        const std::vector<std::string>& companions) {
  Report report("display_bridal_party_screen");
  report.ContentName().Level().ModeName().Add("action", action);
  for (const auto& companion : companions)
    report.Add("bridal_character", std::string(character) + "_" + companion);
  report.SeasonalTag().Add("bridal_character", character).Send();
}

// Selected and unselected items are numbered separately, in list order. Values 1, 0 and 3 give
// selected_1, unselected_1 and selected_2, with a selected count of 2. The unselected count is
// sent only for the "red" indicator, though the unselected items themselves are listed for any.
void QorvFireBaseEvents::GetItemsAddedScorecardEvent(Text indicator,
                                                     const analytics::NamedNumbers& itemlist) {
  Report report("get_items_added_scorecard");
  report.ContentName().Add("indicator", indicator);
  int selected = 0, unselected = 0;
  for (const auto& [item, value] : itemlist)
    report.Add(
        value != 0 ? "selected_" + std::to_string(++selected) : "unselected_" + std::to_string(++unselected),
        item);
  report.Add("selected_count", selected);
  if (indicator == "red") report.Add("unselected_count", unselected);
  report.ModeName().Level().Send();
}

void QorvFireBaseEvents::TapClearEvent(GameAction action, Text item_category, Text item_name, Text item_type,
                                       Text ailookname) {
  Report("tap_clear")
      .ContentName()
      .Level()
      .ModeName()
      .Add("item_category", item_category)
      .AddGiven("looks", ailookname)
      .Add("item_type", item_type)
      .Add("item_name", item_name)
      .ModelType()
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::LogFTUEFlow(int state) { Report("get_ftue_flow").Add("action", state).Send(); }

void QorvFireBaseEvents::LogWelcomeScreenAction(GameAction action, int coins, int diamonds) {
  Report("display_ftue_welcome_screen")
      .Add("action", action)
      .Add("count_coins", coins)
      .Add("count_diamonds", diamonds)
      .Send();
}

// The flag is saved only after the report went through without an exception. A failure is logged
// and leaves the flag unsaved, so a later call can try again. Saving first would lose the report
// for good after one failure.
void QorvFireBaseEvents::TryLogFtueGamestartCurrencyRewards() {
  const auto now = analytics::Now();
  if (now.player.welcomeLogged) return;
  try {
    LogFtueGamestartCurrencyRewards(now.tuning.startCoins, now.tuning.startDiamonds);
    analytics::Ask().saveWelcomeLogged();
  } catch (const std::exception& error) {
    engine::LogWarning("[FTUE] ftue_gamestart_currency_rewards failed: {}", error.what());
  }
}

void QorvFireBaseEvents::LogFtueGamestartCurrencyRewards(int coins, int diamonds) {
  Report("ftue_gamestart_currency_rewards").Add("count_coins", coins).Add("count_diamonds", diamonds).Send();
}

// The screen number becomes part of the event's name: 2 gives display_ftue_level_info_screen2.
void QorvFireBaseEvents::DisplayFTUELevelInfo(int screen, Text action, Text buttonname) {
  Report("display_ftue_level_info_screen" + std::to_string(screen))
      .ContentName()
      .Level()
      .AddGiven("button_name", buttonname)
      .Add("action", action)
      .Send();
}
