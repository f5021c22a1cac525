// Where a recommendation leads.
#include <algorithm>
#include <utility>

#include "engine/device/device.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/special_challenges.h"
#include "game/analytics/events/start_up.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/home/modes/entrance.h"
#include "game/home/promotions/other_games.h"
#include "game/home/recommendations/recommendation_popup.h"
#include "game/home/recommendations/recommendation_tile.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"

namespace Qorv::Recommendations {

namespace {

// Sent as the source in the event, chapter and promotion reports below, and as the starting point
// of the trip to the mini-games.
constexpr const char* kSource = "recommended_mode_upsell_popup";

const RecommendationPopup& Popup() { return *RecommendationPopup::instance; }
void ClosePopup() { LevelLoader::UnloadAdditive(Strings::SCENE_RECOMMENDATION); }

// The first check only decides whether to note the source. The answer comes from the second one,
// so the source is already stored when that call runs.
bool IsOnline(const char* source) {
  if (!NetworkChecks::NetworkAvailable(false)) RunState::Firebase_Event_No_Internet_Source = source;
  return NetworkChecks::NetworkAvailable(true);
}

// Stops when offline or without a handler. If the events are not available, it loads the offline
// values and reports that instead of leaving the home screen.
void OpenSpecialEvent() {
  if (!IsOnline("home") || !SpecialEventHandler::Instance) return;
  if (!SpecialEventHandler::isSpecialEventAvailable()) {
    SpecialEventHandler::Instance->LoadValuesForOffline();
    return QorvFireBaseEvents::DownloadSEBundleEvent("shown", "", "start");
  }
  GoStraightTo(Place::special_events);
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "special_event", kSource);
  // The exchange stores 1 and hands back the old value, so the first-tap report goes out once and
  // later taps find 1.
  if (std::exchange(Saved::FTUE_TAP_CHAPTER_SE, 1) != 1)
    GAHelper::LogFireBaseEvent("tap_ftue_chapter_se", "source", "home", true);
}

void OpenSpecialChallenge() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // The home screen may have to wait for the set, and its notice lies below this popup.
  if (!SpecialChallenge::MainChallengeHandler::IsSpecialChallengeAvailable()) ClosePopup();
  SpecialChallenge::OpenSpecialChallenge();
}

}  // namespace

// The tap is reported and the advertisement requested even when the opening was turned back, for
// example offline. LoadChallenge differs: it does both only after Enter has succeeded.
void RecommendationThumbnail::OnClickRecPlayButton() {
  IsChapter() ? OpenSpecialChallenge() : OpenSpecialEvent();
  Popup().ReportTap(eventButtonPos, IsChapter() ? "bfo_mode" : "se_mode");
  Popup().LoadInterstitialAd();
}

void RecommendationThumbnail::LoadChallenge() {
  if (!Enter()) return;
  Popup().ReportTap(eventButtonPos, IsChapter() ? "bfo_mode" : "se_mode");
  Popup().LoadInterstitialAd();
}

// A level tile reports position 0 instead of its own place, and requests no advertisement.
void RecommendationThumbnail::OpenSELevelsFromRec() {
  if (Enter()) Popup().ReportTap(0, "se_mode");
}

// Turns the tap down when offline, without a handler, or while the mode is already entering, so a
// second quick tap neither reports nor enters again. The handler is tested for null before
// IsEntering is asked.
bool RecommendationThumbnail::Enter() {
  auto* mode =
      TimedModes::ModeHandler::Of(IsChapter() ? GameMode::SpecialChallenge : GameMode::SpecialEvents);
  if (!IsOnline("special_event") || !mode || mode->IsEntering()) return false;
  if (IsChapter()) {
    const char* status = isCompleted ? "complete" : "incomplete";
    QorvFireBaseEvents::TapFashionFaceOffSelectScreen(entry_.Sequence, status);
    // The content report also carries the list the popup keeps of the recommendations it showed.
    QorvFireBaseEvents::TapFashionFaceOffSelectContent(entry_.Sequence, status,
                                                       Popup().shownRecommendationListDatas);
  } else {
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "special_event", kSource);
  }
  mode->EnterChapter(entry_.Sequence);
  return true;
}

void RecommendationThumbnail::OnClickMiniGame() {
  if (NetworkChecks::NetworkAvailable(true)) {
    // The games' buttons are named like their places.
    GoTo(Place::free_rewards, {.from = kSource, .then = engine::ValueOf<Place>(engine::NameOf(buttonName))});
    // Closes only when the trip was made. Offline the popup stays, but the tap is still reported
    // below.
    ClosePopup();
  }
  Popup().ReportTap(eventButtonPos, engine::NameOf(entry_.ModeOption));
}

void RecommendationThumbnail::OpenGameLink() {
  // Unlike a mini-game tile, an offline tap here ends before any report.
  if (!NetworkChecks::NetworkAvailable(true)) return;
  const OtherGames& games = OtherGames::Get();
  // Any button name other than quillmark leads to the pvw entry.
  const OtherGame& game = buttonName == EventTriggerSource::quillmark ? games.quillmark : games.pvw;
  engine::Device::OpenAddress(game.storeAddress);
  QorvFireBaseEvents::TapPromotions(GameAction::tap, game.campaign, kSource);
  ClosePopup();
  Popup().ReportTap(eventButtonPos, engine::NameOf(entry_.ModeOption));
}

}  // namespace Qorv::Recommendations
