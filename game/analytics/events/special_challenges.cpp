/*
 * Reports what the player does around special challenges: the selection list, content download,
 * level choice, how-to-play pages, comparison screens and bonus rewards. Each function builds one
 * Report and sends it at the end. Challenge names come by three routes: from the caller, from
 * report.now through SpecialChallengeName, or by position through GetSpecialChallengeName. The
 * selection list events take their source from DisplaySpecialChallengeSource, a shared value that
 * is read here but not set, so it must be right before they are called.
 */
#include "game/analytics/events/special_challenges.h"

#include "game/analytics/context.h"
#include "game/analytics/report.h"
#include "game/analytics/shared_values.h"

using analytics::Report;

void QorvFireBaseEvents::DisplaySpecialChallengeSelectScreen(const std::vector<std::string>&, Text status,
                                                             Text action, Text buttonname) {
  // The report has a name because its own state supplies the level, which is sent as text.
  Report report("display_derevezeruzav_select_screen");
  report.Add("content_name", SPECIAL_CHALLENGE)
      .Add("level", std::to_string(report.now.player.lastLevel))
      .Add("status", status)
      .Add("action", action)
      .AddGiven("button_name", buttonname)
      .Add("source", DisplaySpecialChallengeSource)
      .Send();
}

void QorvFireBaseEvents::TriggerLevelSelectBackSelectSpecialChallenge(Text source, bool isButton) {
  Report report("tap_back_button_derevezeruzav_list");
  const auto& now = report.now;
  // Online play is the default, and a mode without a branch below keeps its count and
  // back_button_mp. The modes tested are distinct, so at most one branch replaces the pair.
  int played = now.player.onlineLevelsPlayed;
  std::string button = "back_button_mp";
  // The comma keeps both assignments under the if; the count and the button must change together.
  if (now.level.mode == GameMode::SinglePlayer) played = now.player.levelsPlayed, button = "back_button_sp";
  if (now.level.mode == GameMode::SpecialEvents) played = now.specialEvent.played, button = "back_button_se";
  if (now.level.mode == GameMode::SpecialChallenge)
    played = now.specialChallenge.played, button = "back_button_bfo";
  // The device's own back key is told apart by a prefix: in single player, isButton false gives
  // device_back_button_sp.
  report.Add("level", std::to_string(played)).Add("button_name", (isButton ? "" : "device_") + button);
  if (now.level.mode == GameMode::SpecialChallenge) report.Add("bfo_event_name", SpecialChallengeName(now));
  // MakeYourDress adds an event name but has no branch for its count, so it goes out with
  // onlineLevelsPlayed and back_button_mp.
  if (now.level.mode == GameMode::MakeYourDress) report.Add("myd_event_name", GetMYDEventName());
  report.Add("action", "tap").ContentName().Add("source", source).Send();
}

void QorvFireBaseEvents::LogSpecialChallengeContentDownload(GameAction action, Text contentState,
                                                            Text bundleId, Text challengeName) {
  // The challenge name is taken from the caller and not from the state, so a download for a
  // challenge other than the current one can be reported.
  Report("get_derevezeruzav_content_downloading")
      .AddGiven("bfo_event_name", challengeName)
      .NewTheme()
      .Add("action", action)
      .Add("bundle_id", bundleId)
      .Add("content_download", contentState)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::LogSpecialChallengeLevelSelect(GameAction action, Text buttonName, int levelWon,
                                                        int levelPlayed, float totalStar, float collectedStar,
                                                        Text challengeName) {
  // In the parameters totalStar comes before collectedStar, and both are float, so swapped
  // arguments would compile unnoticed.
  Report("display_levelselect_derevezeruzav")
      .ContentName()
      .Level()
      .AddGiven("bfo_event_name", challengeName)
      .Add("action", action)
      .Add("level_played", levelPlayed)
      .Add("level_won", levelWon)
      .AddGiven("button_name", buttonName)
      .Add("stars", collectedStar)
      .Add("total_star", totalStar)
      .Add("source", "DereveZeruzav_levelselect")
      .Send();
}

void QorvFireBaseEvents::LogHowToPlay_MPC(bool isFTUE, GameAction action, Text buttonName, Text challengeName,
                                          Text source) {
  // Both events carry the same fields; isFTUE changes only the name.
  Report(isFTUE ? "display_ftue_derevezeruzav_how_to_play" : "display_derevezeruzav_how_to_play")
      .ContentName()
      .Level()
      .AddGiven("bfo_event_name", challengeName)
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .Add("source", source)
      .SessionCount("count_session")
      .Send();
}

void QorvFireBaseEvents::LogDisplayFaceOffBonusReward(GameAction action, Text buttonName, int coins,
                                                      int diamonds, Text prizeName) {
  // SpecialChallengeName reads this report's state while the chain is being built, so the report
  // cannot be a nameless temporary as in FaceOffScreen.
  Report report("display_bridal_faceoff_bonus_reward");
  report.ContentName()
      .Level()
      .Add("bfo_event_name", SpecialChallengeName(report.now))
      .NewTheme()
      .Add("action", action)
      .AddGiven("button_name", buttonName)
      .AddGiven("reward_type", prizeName)
      .Currencies(coins, diamonds)
      .Add("source", SE_RewardSource)
      .Send();
}

void QorvFireBaseEvents::FaceOffScreen(Text action, Text buttonName) {
  Report("faceoff_screen")
      .ContentName()
      .Level()
      .LevelNameGiven()
      .ModeName()
      .AddGiven("button_name", buttonName)
      .Add("action", action)
      .Send();
}

void QorvFireBaseEvents::MPCCompareScreen(Text action, Text screen, Text user, int score, Text source,
                                          Text buttonName, int playerScore, int botScore) {
  Report report("compare_screen");
  report.ContentName()
      .Level()
      .LevelName()
      .ModeName()
      .Add("screen", screen)
      .AddGiven("user", user)
      .AddGiven("button_name", buttonName)
      .AddGiven("source", source);
  // Only -1 means that there is no score; 0 is a real score and is sent. Each one is tested alone,
  // so playerScore 70 with botScore -1 sends player1_score and no player2_score.
  if (score != -1) report.Add("score", score);
  if (playerScore != -1) report.Add("player1_score", playerScore);
  if (botScore != -1) report.Add("player2_score", botScore);
  report.Add("action", action).Send();
}

void QorvFireBaseEvents::TapFashionFaceOffSelectScreen(int index, Text status) {
  // The key is numbered from 1 while the lookup counts from 0: index 0 sends bfo_event_name_1 with
  // the name at position 0.
  Report("tap_derevezeruzav_event")
      .LastPlayed()
      .Add("bfo_event_name_" + std::to_string(index + 1), GetSpecialChallengeName(index))
      .Add("status", status)
      .Add("action", "tap")
      .Add("source", DisplaySpecialChallengeSource)
      .Send();
}

void QorvFireBaseEvents::TapFashionFaceOffSelectContent(int index, Text status,
                                                        const std::vector<analytics::Recommendation>& data) {
  // Calling front() on an empty vector is undefined, so data is tested first. Only the first entry
  // supplies the source; later ones are ignored.
  Report("select_content")
      .LastPlayed()
      .Add("bfo_event_name_" + std::to_string(index + 1), GetSpecialChallengeName(index))
      .Add("status", status)
      .Add("action", "tap")
      .Add("source", data.empty() ? "none" : data.front().popupType)
      .Send();
}

void QorvFireBaseEvents::LogZoomFeatureAccessInCompareScreen(GameAction action, Text buttonname,
                                                             Text source) {
  // No button_name is sent here: buttonname goes out under user, a key that MPCCompareScreen also
  // uses.
  Report("tap_zoom_button")
      .ContentName()
      .ModeName()
      .Level()
      .Add("source", source)
      .Add("action", action)
      .Add("user", buttonname)
      .Send();
}
