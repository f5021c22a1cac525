/*
 * Runs a popup of two pages, where closing the first page opens the second and closing the second
 * destroys the popup. Show makes it and hands over the kind of player, which decides the scale and
 * which shown mark is set later. The close button, the back button and the mini-game button all go
 * through ClosePopup, and currentlyShowingFirstPopup tells it which step is due. The main button
 * of the first page leads to the mode in popupMode, or on to the next page if that mode is not
 * open.
 */
#include "game/fresh_arrival_system/fresh_arrival_popup.h"

#include <utility>

#include "engine/layout/layouts.h"
#include "engine/ui/rect.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/devices.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/persistence/saved.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "game/special_events/special_event_handler.h"

using namespace engine;

COMPONENT(FreshArrivalPopup, (resolutionHandler_Panel, resolutionHandler_Panel_MiniGame, popupMode),
          (OnClickCloseBtn, OnClickAwesomeBtn, OpenMiniGameScreen))

namespace {

constexpr const char* kSource = "whatsnew_popup";

// Without a network nothing is opened or logged, and the saved flag stays as it was, so the first
// tap is still to come.
void Enter(Place place, const char* name, int& wasTapped, const char* firstTap) {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  GoStraightTo(place, {.from = kSource});
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", name, kSource);
  // wasTapped refers to a saved flag. With 0 the exchange sets it to 1 and the first tap is
  // logged; later taps find 1 and log nothing more.
  if (std::exchange(wasTapped, 1) != 1) GAHelper::LogFireBaseEvent(firstTap, "source", kSource, true);
}

}  // namespace

void FreshArrivalPopup::Show(Object* parent, bool isExistingUser) {
  // A popup that is already there is left alone, even if it was made for the other kind of player.
  if (!Object::FindAny<FreshArrivalPopup>())
    Layouts::Make("FreshArrivalPopup", parent)
        ->Get<FreshArrivalPopup>()
        ->InitFreshArrivalPopup(isExistingUser);
}

void FreshArrivalPopup::OnCreate() {
  BackButtonScript::Answer(BackOrder::NewArrivals, this, [this] {
    HandleBackButton();
    return true;
  });
}

void FreshArrivalPopup::InitFreshArrivalPopup(bool existingUser) {
  isExistingUser = existingUser;
  Report("shown", "none");
  // A new player gets 0.95 on any device. An existing player gets 0.73 on a tablet and 1
  // elsewhere. Both pages take the same scale, so the switch between them does not jump.
  const float scale = !isExistingUser ? 0.95f : Devices::IsTablet() ? 0.73f : 1;
  for (const auto& page : {resolutionHandler_Panel, resolutionHandler_Panel_MiniGame})
    page->SetLocalScale(glm::vec3(scale));
}

void FreshArrivalPopup::Report(const char* action, const char* button) const {
  // The name in the report follows the page that is current at the time of the call, so it matters
  // whether a report comes before or after ClosePopup.
  QorvFireBaseEvents::DisplayWhatsNewPopup(
      action, button, "auto", currentlyShowingFirstPopup ? "womens_day_special" : "the_piscean_wedding");
}

void FreshArrivalPopup::ClosePopup() {
  // The exchange reads the page and moves on in one step: the first call finds true and goes on
  // below, the second finds false and destroys the popup.
  if (!std::exchange(currentlyShowingFirstPopup, false)) return GetObject()->Destroy();
  // Leaving the first page is enough to count as shown; the second page need not be closed for it.
  FreshArrivalProgress::UpdateFreshArrvialPopup(true, isExistingUser);
  resolutionHandler_Panel->SetActive(false);
  resolutionHandler_Panel_MiniGame->SetActive(true);
  Report("shown", "none");
}

void FreshArrivalPopup::OnClickCloseBtn() {
  // Reported first, while the current page is still the one that was tapped and the popup still
  // exists.
  Report("tap", "close");
  ClosePopup();
}

void FreshArrivalPopup::HandleBackButton() {
  ClosePopup();
  Report("tap", "awesome");
}

void FreshArrivalPopup::OnClickAwesomeBtn() {
  OpenMode();
  FreshArrivalProgress::UpdateFreshArrvialPopup(true, isExistingUser);
  Report("tap", "awesome");
}

void FreshArrivalPopup::OpenMode() {
  if (popupMode == GameMode::SpecialEvents) {
    // The order matters: Instance is only touched once the event is known to be available.
    if (!SpecialEventHandler::isSpecialEventAvailable() || SpecialEventHandler::Instance->IsLocked())
      return ClosePopup();
    Enter(Place::special_events, "special_event", Saved::FTUE_TAP_CHAPTER_SE, "tap_ftue_chapter_se");
  } else if (popupMode == GameMode::SpecialChallenge) {
    if (!Qorv::SpecialChallenge::MainChallengeHandler::IsSpecialChallengeAvailable()) return ClosePopup();
    Enter(Place::special_challenge, "special_challenge", Saved::FTUE_TAP_CHAPTER_SC, "tap_ftue_chapter_sc");
  }
}

void FreshArrivalPopup::OpenMiniGameScreen() {
  if (!NetworkChecks::NetworkAvailable(true)) return;
  // On the second page this destroys the popup, so the lines after it use none of its members.
  ClosePopup();
  GoTo(Place::free_rewards, {.from = "upsell_popup"});  // first: the reports name it
  QorvFireBaseEvents::LogMiniGameUpsellPopup("tap", "letsplay_whatsnew");
  QorvFireBaseEvents::LogNewFeaturePopup("tap", "letsplay_whatsnew");
}
