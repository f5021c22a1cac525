/*
 * Fits the shared chapters screen to the special challenges by giving it their handler, layout
 * choice, scroll position, network check and reports. The back button and the device's back key
 * both end in OnBackPressed, whose flag tells them apart. The handler's instance must exist before
 * this screen is created, as it is used here without a test.
 */
#include "game/special_challenge/screens/chapters_list.h"

#include "engine/device/device.h"
#include "game/analytics/context.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/special_challenges.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/special_challenge/main_challenge_handler.h"

namespace Qorv::SpecialChallenge {

COMPONENT_DERIVED(SpecialChallengeListUI, TimedModes::ChaptersScreen, (),
                  (MoveUp, OnBackPressed, OnClickInstagram))

TimedModes::ModeHandler& SpecialChallengeListUI::Mode() const { return *MainChallengeHandler::instance; }

void SpecialChallengeListUI::OnCreate() {
  ChaptersScreen::OnCreate();
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackPressed(true);
    return true;
  });
}

bool SpecialChallengeListUI::HasFeaturedLayout() const {
  // A maximum of 0 still counts as having the featured layout; only a negative one, such as the
  // default -1, turns it off.
  return MainChallengeHandler::instance->GetSpecialChallengeSet().MaxFeaturedEventCount >= 0;
}

float& SpecialChallengeListUI::ScrolledPostion() const {
  // The static outlives the screen, so the list comes back where it was left for as long as the
  // program runs. The first visit starts at 1.
  static float position = 1;
  return position;
}

bool SpecialChallengeListUI::MayChoose() {
  // The source is written before the second check, so that it is already in place when that call
  // runs. The second answer alone decides whether the card may be chosen.
  if (!NetworkChecks::NetworkAvailable(false)) RunState::Firebase_Event_No_Internet_Source = "special_event";
  return NetworkChecks::NetworkAvailable(true);
}

void SpecialChallengeListUI::ReportScreen(const char* status, const char* action,
                                          const char* buttonName) const {
  QorvFireBaseEvents::DisplaySpecialChallengeSelectScreen({}, status, action, buttonName);
}

void SpecialChallengeListUI::ReportChoice(int index, const char* status) const {
  QorvFireBaseEvents::TapFashionFaceOffSelectScreen(index, status);
}

void SpecialChallengeListUI::OnBackPressed(bool deviceback) {
  GoStraightTo(Place::home);
  QorvFireBaseEvents::TriggerLevelSelectBackSelectSpecialChallenge(
      BackSource(QorvFireBaseEvents::DisplaySpecialChallengeSource, "DerevezeruzavEventsSelectUI"),
      !deviceback);
}

void SpecialChallengeListUI::OnClickInstagram() {
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, "bfo_select_screen");
  // The tap has been reported by now, so it counts offline too. The popup report and the page
  // itself follow only with a connection.
  if (!NetworkChecks::NetworkAvailable(false))
    return LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_OTHER_NO_INTERNET_PANEL);
  QorvFireBaseEvents::DisplayInstaFollowPopup("bfo_select_screen", "bfo_events_list");
  engine::Device::OpenAddress(AppConfiguration::INSTAGRAM_CONFIG.PageURL);
}

}  // namespace Qorv::SpecialChallenge
