/*
 * Reports the spot the difference mini game, from bundle download through play to a win, a loss or
 * giving up. Small helpers keep shared groups of fields alike: AddReward for pay, AddHints for
 * hints, and AddProgress for a level in play, which calls AddHints itself. They only add to the
 * caller's Report, which the caller must still send. Level figures come from the arguments, except
 * in the gameplay event, which reads them from report.now.differences.
 */
#include "game/analytics/events/spot_the_difference.h"

#include "engine/core/text.h"
#include "game/analytics/mini_game_reports.h"

using analytics::Money;
using analytics::Report;
using MyGame::CurrencyType;

namespace {

// One spelling of the game's name for the events here, so that they can be matched with each
// other.
constexpr std::string_view spotIt = "spot_the_difference";

// Marks a background download in the action, so both kinds share one event: an action named
// "start" would become background_start.
std::string DownloadAction(GameAction action, bool background) {
  return (background ? "background_" : "") + std::string(engine::NameOf(action));
}

// What the level paid: nothing, or one currency.
void AddReward(Report& report, Money reward) {
  // Without this return, a level that pays nothing would be reported as paying diamonds, since
  // whatever is not Coin falls to diamonds below.
  if (reward.currency == CurrencyType::None) return;
  const bool coins = reward.currency == CurrencyType::Coin;
  // The currency picks the key as well as the value: 30 coins go out as count_coins 30, with no
  // count_diamonds.
  report.Add("currency_type", coins ? "coins" : "diamonds")
      .Add(coins ? "count_coins" : "count_diamonds", reward.amount);
}

void AddHints(Report& report, int hints) {
  // Zero hints still send both fields, as "no" and 0.
  report.Add("hint_used", hints > 0 ? "yes" : "no").Add("hint_number", hints);
}

void AddProgress(Report& report, const analytics::State::Differences& level) {
  // Wrong picks are derived from the lives: with maxLives 3 and lives 1, lost is 2.
  const int lost = level.maxLives - level.lives;
  report.Add("total_differences", level.total)
      .Add("differences_found", level.found)
      .Add("lives_left", level.lives)
      .Add("correct_differences", level.found)
      .Add("wrong_differences", lost);
  AddHints(report, level.hints);
  // Right and wrong picks together: 2 lost and 4 found give 6.
  report.Add("spot_diff_count", lost + level.found);
}

}  // namespace

void QorvFireBaseEvents::LogStdLevelContentDownload(GameAction action, Text minigame, Text bundleId,
                                                    int levelNumber, bool isLocalBundle, bool isBackGround,
                                                    Text reason) {
  // The level is the one the caller names for the bundle, not one read from the game state.
  Report("minigame_bundle_downloading")
      .Add("level", levelNumber)
      .Add("action", DownloadAction(action, isBackGround))
      .Add("bundle_id", bundleId)
      .Add("minigame", minigame)
      .Add("islocal", isLocalBundle ? 1 : 0)
      .AddGiven("reason", reason)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::LogStdLevelContentDownloadRetry(GameAction action, Text minigame, Text bundleId,
                                                         int levelNumber, bool isLocalBundle,
                                                         bool isBackGround) {
  // Carries the same fields as the first attempt apart from the reason, which a retry does not
  // take.
  Report("minigame_bundle_downloading_retry")
      .Add("level", levelNumber)
      .Add("action", DownloadAction(action, isBackGround))
      .Add("bundle_id", bundleId)
      .Add("islocal", isLocalBundle ? 1 : 0)
      .Add("minigame", minigame)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::HowToPlayScreen_STD(Text source, Text action, int level, Text buttonName) {
  Report(Events::HOW_TO_PLAY)
      .ContentName()
      .Level()
      .LevelNameGiven()
      .ModeName()
      .AddGiven("button_name", buttonName)
      .Add("minigame", spotIt)
      .Add("action", action)
      .Add("minigame_level", level)
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::TapScreenButton_STD(Text buttonName, int hintUsed, int level) {
  // Sends the number directly and not through AddHints, so this event has no hint_used.
  Report(Events::TAP_SCREEN_BUTTON)
      .ContentName()
      .Level()
      .Add("button_name", buttonName)
      .Add("hint_number", hintUsed)
      .LevelNameGiven()
      .ModeNameByManager()
      .Add("minigame", spotIt)
      .PopupSource()
      .Add("minigame_level", level)
      .Send();
}

void QorvFireBaseEvents::LevelCompleteScreen_STD(bool isWon, Text buttonName, int totalDifferences,
                                                 int differencesFound, int livesLeft, int correctSpot,
                                                 int wrongSpot, int totalHintUsed, const Money& rewards,
                                                 Text action, int level, int multiply) {
  // The outcome picks the event name and also the status; the fields are otherwise built the same
  // way for both.
  Report report(isWon ? Events::LEVEL_CLEARED_SCREEN : "level_failed_screen");
  report.ContentName()
      .Level()
      .Add("status", isWon ? "win" : "lose")
      .Add("total_differences", totalDifferences)
      .Add("differences_found", differencesFound)
      .Add("lives_left", livesLeft)
      .Add("correct_differences", correctSpot)
      .Add("wrong_differences", wrongSpot);
  AddHints(report, totalHintUsed);
  report.Add("minigame", spotIt).LevelNameGiven().ModeNameByManager().AddGiven("button_name", buttonName);
  // rewards.amount is for one difference: 10 coins, 5 differences found and a multiply of 2 are
  // sent as 100. If nothing was found, the amount is 0 but the currency is still named.
  AddReward(report, {rewards.currency, multiply * differencesFound * rewards.amount});
  report.Add("action", action).Add("minigame_level", level).PopupSource().Send();
}

void QorvFireBaseEvents::WatchVideo_STD(bool isAttempt, int level, Text placement, Text itemName,
                                        int differenceFound, const Money& rewards) {
  Report report(isAttempt ? "unlock_item_attempt" : "unlock_item");
  report.ContentName()
      .Level()
      .LevelId()
      .LevelNameGiven()
      .ModeNameByManager()
      .Add("type", placement)
      .Add("minigame", spotIt)
      .Add("minigame_level", level)
      .VideoAction()
      .Add("item_name", itemName);
  // The factor 2 is fixed here, unlike multiply in LevelCompleteScreen_STD: 10 for each of 5
  // differences is sent as 100.
  AddReward(report, {rewards.currency, rewards.amount * differenceFound * 2});
  report.PopupSource().Send();
}

void QorvFireBaseEvents::LogDisplayMiniGameGamePlay_STD(Text action, Text status, Text livesRestored,
                                                        int level, Text buttonName) {
  Report report(Events::DISPLAY_MINIGAME_GAMEPLAY);
  report.ContentName()
      .Level()
      .Add("action", action)
      .LevelNameGiven()
      .ModeNameByManager()
      .PopupSource()
      .Add("lives_restored", livesRestored)
      .Add("minigame", spotIt)
      .Add("minigame_level", level);
  // differences can be empty, so it is tested before it is dereferenced. The status is compared
  // exactly as passed; lower-casing applies only to the value sent.
  if (report.now.differences && status != "start") AddProgress(report, *report.now.differences);
  report.AddGiven("button_name", buttonName).Add("status", engine::Lower(status)).Send();
}

void QorvFireBaseEvents::LogAbandonLevelDisplay_STD(Text action, int level, Text buttonName) {
  Report(Events::ABONDON_LEVEL_POPUP)
      .ContentName()
      .LevelNameGiven()
      .ModeName()
      .NewTheme()
      .AddGiven("button_name", buttonName)
      .Level()
      .Add("minigame_level", level)
      .Add("minigame", spotIt)
      .Add("action", action)
      .PopupSource()
      .Send();
}

void QorvFireBaseEvents::LogDisplayMiniGameAbandon_STD(Text action, int level, Text buttonName) {
  // Hands the whole event to the shared mini game report and adds only the game's name.
  ReportMiniGameAbandon(spotIt, action, level, buttonName);
}

// The count travels under the key status.
void QorvFireBaseEvents::SpotDiffCount(int count) { Report("spot_diff_count").Add("status", count).Send(); }

void QorvFireBaseEvents::DisplaySTDToastPopup(Text action, int minigameLevel, Text popupType,
                                              Text buttonName) {
  // The game's name comes from the tuning and not from spotIt, so the event follows whichever mini
  // game is set there.
  Report report(Events::DISPLAY_TOAST_POPUP);
  report.ContentName()
      .Level()
      .Add("action", action)
      .ModeNameByManager()
      .Add("minigame", report.now.tuning.miniGame)
      .Add("minigame_level", minigameLevel)
      .AddGiven("button_name", buttonName)
      .PopupSource()
      .Add("popup_type", popupType)
      .Send();
}

void QorvFireBaseEvents::TapSTDScreenButton(Text buttonName, int minigameLevel,
                                            const analytics::CustomParameters& customParameters) {
  Report report(Events::TAP_SCREEN_BUTTON);
  // The custom parameters join the fixed fields of this event, so their keys should differ from
  // the ones used here.
  report.ContentName()
      .Level()
      .ModeNameByManager()
      .Add("button_name", buttonName)
      .PopupSource()
      .Add("minigame", report.now.tuning.miniGame)
      .Add(customParameters)
      .Add("minigame_level", minigameLevel)
      .Send();
}
