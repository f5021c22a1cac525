#include "game/special_events/screens/levels_list.h"

#include "game/analytics/events.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved_properties.h"
#include "game/special_events/special_event_handler.h"

using Reports = QorvFireBaseEvents;

COMPONENT_DERIVED(SpecialEventsListManager, TimedModes::LevelsScreen, (), (OnClickInfoButton, openInfoPopup))
COMPONENT_DERIVED(SpecialEventProgressHandler, TimedModes::ProgressBlock, (),
                  (onClickOPenMegaPopup, OnClickPlayMoreSpecialEvents))

namespace {
SpecialEventHandler& Events() { return *SpecialEventHandler::Instance; }
}  // namespace

// --- The list ---

TimedModes::ModeHandler& SpecialEventsListManager::Mode() const { return Events(); }

void SpecialEventsListManager::OnCreate() {
  if (IsPlayedInOrder()) SavedProperties::SpecialEventSetProgression.unlockPopUpShown = true;
  LevelsScreen::OnCreate();
}

std::string SpecialEventsListManager::StartSource() const { return Reports::SpecialEventLevelSelectSource; }

void SpecialEventsListManager::ReportLevelSelect(GameAction action, const char* buttonName) const {
  const auto progress = Events().Progress();
  const int unseen = std::string_view(buttonName) == "back_button" ? Events().NewStars() : 0;
  Reports::LogSpecialEventLevelSelect(
      action, buttonName, static_cast<float>(Events().Config().Mega().starsRequired),
      progress ? progress->TotatlStars() - static_cast<float>(unseen) : 0, Reports::GetSpecialEventName());
}

void SpecialEventsListManager::openInfoPopup() {
  Reports::LogHowToPlay(false, GameAction::shown, "", Reports::GetSpecialEventName(),
                        GameScreen::level_select);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FTUE_SPECIAL_EVENT);
}

// --- Its progress block ---

engine::Sprite* SpecialEventProgressHandler::Banner() const {
  return Events().getSpecialEventBanner(Events().selected);
}

bool SpecialEventProgressHandler::MayOfferRewards() const { return Events().Progress()->isAllLevelsPlayed(); }

void SpecialEventProgressHandler::OnNothingDue() { Events().AnnounceTheEnd(); }

void SpecialEventProgressHandler::ReportReward(GameAction action, const char* buttonName,
                                               Payout::Amounts amounts) const {
  Reports::LogDisplaySpecialEventReward(action, buttonName, amounts.coins, amounts.diamonds);
}

void SpecialEventProgressHandler::OpenTheEvents(const char* source, const char* previousScene) {
  Qorv::GameManager::MainMenuScreenNum = 1;
  Reports::DisplaySpecialEventsSource = source;
  LevelLoader::LoadLevel(Strings::SCENE_SPECIAL_EVENTS, previousScene);
}

void SpecialEventProgressHandler::OnClickPlayMoreSpecialEvents() {
  OpenTheEvents("play_more_games_special_event_banner", Strings::SCENE_MAIN_MENU);
  Reports::TapPlayMoreSpecialEvent();
}

void SpecialEventProgressHandler::LeaveToChapters(const char* source) {
  OpenTheEvents(source, Strings::SCENE_SPECIAL_EVENTS_LISTS);
  Events().AnnounceTheEnd();  // after the load, which would take the popup away
}
