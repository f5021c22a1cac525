/*
 * Fits the shared level list and progress block to the event that is selected in SpecialEvents().
 * The list names the handler it works on and the source for analytics, and reports what the player
 * does there. The progress block holds rewards back until all levels are played, and has the end
 * of the event announced when nothing is due. No event data is kept here: it is read from the
 * handler at the time of the call, so the handler must exist and have its selection made first.
 */
#include "game/special_events/screens/levels_list.h"

#include "game/analytics/context.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"

COMPONENT_DERIVED(SpecialEventsListManager, TimedModes::LevelsScreen, (), (OnClickInfoButton, openInfoPopup))
COMPONENT_DERIVED(SpecialEventProgressHandler, TimedModes::ProgressBlock, (),
                  (onClickOPenMegaPopup, OnClickPlayMoreSpecialEvents))

// --- The list ---

TimedModes::ModeHandler& SpecialEventsListManager::Mode() const { return SpecialEvents(); }

void SpecialEventsListManager::OnCreate() {
  // A variant answers false to IsPlayedInOrder and runs this method too, so opening its screen
  // leaves the flag as it was.
  if (IsPlayedInOrder()) Saved::SpecialEventSetProgression.unlockPopUpShown = true;
  LevelsScreen::OnCreate();
}

std::string SpecialEventsListManager::StartSource() const {
  return QorvFireBaseEvents::SpecialEventLevelSelectSource;
}

void SpecialEventsListManager::ReportLevelSelect(GameAction action, const char* buttonName) const {
  const auto progress = SpecialEvents().Progress();
  // Stars not yet seen are taken off the total when the player goes back: with 12 stars, 3 of them
  // new, "back_button" reports 9 and another button 12. Without progress the report says 0.
  const int unseen = std::string_view(buttonName) == "back_button" ? SpecialEvents().NewStars() : 0;
  QorvFireBaseEvents::LogSpecialEventLevelSelect(
      action, buttonName, static_cast<float>(SpecialEvents().Config().Mega().starsRequired),
      progress ? progress->TotatlStars() - static_cast<float>(unseen) : 0,
      QorvFireBaseEvents::GetSpecialEventName());
}

void SpecialEventsListManager::openInfoPopup() {
  QorvFireBaseEvents::LogHowToPlay(false, GameAction::shown, "", QorvFireBaseEvents::GetSpecialEventName(),
                                   GameScreen::level_select);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FTUE_SPECIAL_EVENT);
}

// --- Its progress block ---

engine::Sprite* SpecialEventProgressHandler::Banner() const {
  return SpecialEvents().getSpecialEventBanner(SpecialEvents().selected);
}

bool SpecialEventProgressHandler::MayOfferRewards() const {
  // Needs a selected event that has progress, since the result of Progress() is used directly.
  return SpecialEvents().Progress()->isAllLevelsPlayed();
}

void SpecialEventProgressHandler::OnNothingDue() { SpecialEvents().AnnounceTheEnd(); }

void SpecialEventProgressHandler::ReportReward(GameAction action, const char* buttonName,
                                               Payout::Amounts amounts) const {
  QorvFireBaseEvents::LogDisplaySpecialEventReward(action, buttonName, amounts.coins, amounts.diamonds);
}

void SpecialEventProgressHandler::OnClickPlayMoreSpecialEvents() {
  GoStraightTo(Place::special_events, {.from = "play_more_games_special_event_banner"});
  QorvFireBaseEvents::TapPlayMoreSpecialEvent();
}

void SpecialEventProgressHandler::LeaveToChapters(const char* source) {
  GoStraightTo(Place::special_events, {.from = source});
  SpecialEvents().AnnounceTheEnd();  // after the load, which would take the popup away
}
