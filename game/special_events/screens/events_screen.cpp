/*
 * Adapts the general chapters screen to the special events. ChaptersScreen builds the cards and
 * calls the overrides here to learn which mode it shows, which events are listed and whether a
 * card may be chosen. Most answers come straight from the SpecialEventHandler. The screen also
 * leads new players to the first event and moves their tutorial state on when they choose.
 */
#include "game/special_events/screens/events_screen.h"

#include "game/analytics/context.h"
#include "game/analytics/events/mode_entry.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"

using MyGame::FTUEStates;

COMPONENT_DERIVED(SpecialEventsListUIHandler, TimedModes::ChaptersScreen, (), (MoveUp, OnBackPressed))

TimedModes::ModeHandler& SpecialEventsListUIHandler::Mode() const { return SpecialEvents(); }

void SpecialEventsListUIHandler::OnCreate() {
  // Must come before the base class sets up the screen, since the handler behind Mode() gives
  // another level order while the variant flag is on.
  Qorv::GameManager::SetVuvudorEdade(false, SE_EVENT_TYPE::None);  // the mega reward of a variant leads here
  ChaptersScreen::OnCreate();
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackPressed(true);
    return true;
  });
  // Runs after the base class, which has made the cards by then. Only the card of event 0 gets the
  // hand, and in flow 2 none does.
  const bool isLed = Saved::FTUE == FTUEStates::FTUE2Level && Tunables::CurrentFTUEFlow != 2;
  for (const auto& card : cards) card->handClick->SetActive(isLed && card->selectedIndex == 0);
}

bool SpecialEventsListUIHandler::IsListed(int index) const { return SpecialEvents().IsListed(index); }

// A count of 0 still means the featured layout; only a negative one turns it off.
bool SpecialEventsListUIHandler::HasFeaturedLayout() const {
  return SpecialEvents().getEventSet().MaxFeaturedEventCount >= 0;
}

float& SpecialEventsListUIHandler::ScrolledPostion() const {
  // Static, so the position outlives the screen and is found again on the next visit.
  static float position = 1;
  return position;
}

// The tutorial state moves on before the network check, so it has changed even when the answer is
// no.
bool SpecialEventsListUIHandler::MayChoose() {
  if (Saved::FTUE == FTUEStates::FTUE2Level) Saved::FTUE = FTUEStates::InfoScreen;
  return NetworkChecks::NetworkAvailable(GameScreen::special_event_levelselect,
                                         EventTriggerSource::special_event_level, true);
}

void SpecialEventsListUIHandler::ReportScreen(const char* status, const char* action,
                                              const char* buttonName) const {
  QorvFireBaseEvents::DisplaySpecialEventSelectScreen({}, status, action, buttonName);
}

void SpecialEventsListUIHandler::ReportChoice(int index, const char* status) const {
  QorvFireBaseEvents::TapSpecialEventSelectScreen(index, status);
}

// Ignores its argument: the device's back button and the one on the screen do the same.
void SpecialEventsListUIHandler::OnBackPressed(bool) {
  GoStraightTo(Place::home);
  QorvFireBaseEvents::TriggerLevelSelectBackSelectSpecialevnt(
      BackSource(QorvFireBaseEvents::DisplaySpecialEventsSource, "specialEventsSelectUI"), true);
}
