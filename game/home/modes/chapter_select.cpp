/*
 * Fills a home-screen tile that features one challenge chapter: the one whose turn it is by the
 * player's saved index, or one handed in as a recommendation. Whether indexToLoad_ holds a value
 * decides between the two, for title, art, play button and tap alike. A tap opens the chapters
 * through OpenSpecialChallenge or enters the recommended chapter directly, and is then reported.
 */
#include "game/home/modes/chapter_select.h"

#include <algorithm>
#include <utility>

#include "game/analytics/context.h"
#include "game/analytics/events/home.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/special_challenges.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/home/modes/entrance.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/timed_modes/screens/titles.h"

using TimedModes::ChapterArt;

namespace Qorv::SpecialChallenge {

COMPONENT_DERIVED(ChapterSelectUI, TimedModes::HomeBanner, (), (OnClickPlayButton))

namespace {
MainChallengeHandler& Challenges() { return *MainChallengeHandler::instance; }
}  // namespace

TimedModes::ModeHandler* ChapterSelectUI::Mode() const { return MainChallengeHandler::instance.Get(); }

// --- What it shows ---

// The home screen counts further than a set has chapters.
int ChapterSelectUI::Featured() const {
  // With 5 chapters a saved index of 7 gives 7 % 5 = 2, and a negative one counts as 0. The set
  // must have at least one chapter, or the remainder is undefined.
  const int turn = std::max(QorvPlayerState::FFo_ChapterSelect_Index(), 0) % Challenges().ChapterCount();
  // A recommended index goes out as it came; only the turn falls back to chapter 0 when its
  // chapter is not there.
  return indexToLoad_.value_or(Challenges().ChapterAt(turn) ? turn : 0);
}

void ChapterSelectUI::ShowTitle() {
  const std::string key = Challenges().TitleKey(Featured());
  TimedModes::ShowTitle(*m_specialEventActualTitleText, key, TimedModes::Letters::Capitals);
  // Only the rotating tile reports its title here, with the unwrapped index.
  if (!indexToLoad_)
    ReportShown(QorvFireBaseEvents::SPECIAL_CHALLENGE, key, QorvPlayerState::FFo_ChapterSelect_Index(),
                LoggedChapterSelectIndex);
}

ChapterArt ChapterSelectUI::RunningArt() const {
  ChapterArt shown = Challenges().CardArt(Featured());
  shown.banner = Challenges().GetChapterSelectBanner(Featured());
  return shown;
}

engine::Sprite* ChapterSelectUI::NextBanner() const {
  return Challenges().GetNextChallengeBanner(EventIndex());
}

void ChapterSelectUI::OnRunning() {
  // Only an unlocked recommendation gets the play button, and showing it also settles the saved
  // mark of the unlock popup.
  const bool invites = indexToLoad_ && !IsLockActive();
  playNowButtonSpecialEvent->SetActive(invites);
  if (invites) Saved::SpecialChallengeSetProgression.unlockPopUpShown = true;
}

void ChapterSelectUI::HandleRecommendationLayout(int index, Redirection redirection,
                                                 std::vector<analytics::Recommendation> shown) {
  indexToLoad_ = index;
  redirection_ = redirection;
  shown_ = std::move(shown);
  // Comes last, because the overrides read the index stored above.
  HandleLayout();
}

// --- Where it leads ---

void ChapterSelectUI::OnClickPlayButton() {
  if (redirection_ == Redirection::GamePlay) {
    if (!indexToLoad_) OpenSpecialChallenge();
    return QorvFireBaseEvents::LogHomeScreenDisplay(QorvFireBaseEvents::SPECIAL_CHALLENGE, currentEventName,
                                                    "tap");
  }
  // A chapter that is not entered sends no report, since LoadChallenge answers false.
  if (redirection_ == Redirection::ModeSelect) OpenSpecialChallenge();
  else if (!LoadChallenge()) return;
  QorvFireBaseEvents::TriggerModeUpsellPopup(GameAction::tap, shown_, 0, "bfo_mode");
}

bool ChapterSelectUI::LoadChallenge() {
  // The source is set before the second question below, so that it already stands when that one is
  // asked with true.
  if (!NetworkChecks::NetworkAvailable(false)) RunState::Firebase_Event_No_Internet_Source = "special_event";
  if (!NetworkChecks::NetworkAvailable(true) || Challenges().IsEntering()) return false;
  QorvFireBaseEvents::TapFashionFaceOffSelectScreen(EventIndex(), "incomplete");
  Challenges().EnterChapter(EventIndex());
  return true;
}

}  // namespace Qorv::SpecialChallenge
