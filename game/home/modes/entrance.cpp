/*
 * Takes a tap on a home tile to the challenge chapters, or has the player wait when the set is not
 * available yet. OpenSpecialChallenge decides: it needs a network, then opens the chapters at once
 * or puts up the loading popup. The waiting state is shared through the home screen, in the
 * popup's visibility and in canOpenSpecialChallenge, which closing the popup takes back.
 */
#include "game/home/modes/entrance.h"

#include <utility>

#include "game/analytics/context.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"

namespace Qorv::SpecialChallenge {

COMPONENT(SpecialChallengeLoadingPopup, (), (ClosePopup))
COMPONENT(ChapterSelectDefaultUI, (), (OnClickPlayButton))

namespace {

void OpenTheChapters() {
  CurrentLevel::Enter(GameMode::SpecialChallenge);
  GoStraightTo(Place::special_challenge, {.from = "home"});
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "special_challenge", "home");
  // The exchange stores 1 and hands back the old value, so the first-tap report goes out once and
  // later taps find 1.
  if (std::exchange(Saved::FTUE_TAP_CHAPTER_SC, 1) != 1)
    GAHelper::LogFireBaseEvent("tap_ftue_chapter_bfo", "source", "home", true);
}

void WaitForTheSet(MainMenuScript& home) {
  MainChallengeHandler::instance->LoadValuesForOffline();
  home.canOpenSpecialChallenge = true;
  home.specialChallengeLoading->SetActive(true);
  QorvFireBaseEvents::DownloadBFOBundleEvent(GameAction::shown, "start", "");
}

}  // namespace

void OpenSpecialChallenge() {
  MainMenuScript* home = MainMenuScript::instance.Get();
  // Without the home screen or the challenge handler the tap does nothing.
  if (!home || !MainChallengeHandler::instance) return;
  const bool isAvailable = MainChallengeHandler::IsSpecialChallengeAvailable();
  // This report is for a set that could be played but for the network; when the set is missing as
  // well, it is not sent.
  if (isAvailable && !NetworkChecks::NetworkAvailable(false)) {
    QorvFireBaseEvents::AD_PLACEMENT = "bfo_nointernet";
    QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::home, "bfo_nointernet");
  }
  // Read before the popup is hidden on the next line, because its visibility is the only sign here
  // that the player has been waiting. It decides below whether a completed download is reported.
  const bool hasWaited = home->specialChallengeLoading->IsActive();
  home->specialChallengeLoading->SetActive(false);
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // Shows the popup again that was hidden just above.
  if (!isAvailable) return WaitForTheSet(*home);
  if (hasWaited) QorvFireBaseEvents::DownloadBFOBundleEvent(GameAction::complete, "downloaded", "");
  OpenTheChapters();
}

void SpecialChallengeLoadingPopup::OnCreate() {
  // The back button takes the same way as the popup's own close button, with the same report and
  // the same withdrawal of the waiting.
  BackButtonScript::Answer(BackOrder::ChallengesUnderway, this, [this] {
    ClosePopup();
    return true;
  });
}

bool SpecialChallengeLoadingPopup::IsActive() const { return GetObject()->IsActive(); }
void SpecialChallengeLoadingPopup::SetActive(bool active) { GetObject()->SetActive(active); }

void SpecialChallengeLoadingPopup::ClosePopup() {
  QorvFireBaseEvents::DownloadBFOBundleEvent(GameAction::tap, "close", "downloading");
  SetActive(false);
  // Or the set would take the player out of whatever she does next.
  if (MainMenuScript::instance) MainMenuScript::instance->canOpenSpecialChallenge = false;
}

void ChapterSelectDefaultUI::OnClickPlayButton() {
  if (NetworkChecks::NetworkAvailable(false)) return OpenSpecialChallenge();
  // Names the source first, then asks again with true, the form that OpenSpecialChallenge also
  // uses to turn back an offline player.
  RunState::Firebase_Event_No_Internet_Source = "home";
  NetworkChecks::NetworkAvailable(true);
}

}  // namespace Qorv::SpecialChallenge
