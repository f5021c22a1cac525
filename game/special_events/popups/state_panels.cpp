/*
 * Fills the popup panels for the states of the special events and carries out their buttons. When
 * a panel is enabled it takes prizes, times and names from the one SpecialEventHandler, through
 * small helpers that give empty values when there is none. Panels with a countdown refresh it by a
 * repeating call. The buttons take the popup down and then lead on to a level, a screen or the
 * event, and most panels log what was shown or tapped. Unload is used where the player moves on,
 * CloseWithTransition where the popup is simply closed.
 */
#include "game/special_events/popups/state_panels.h"

#include <utility>

#include "engine/core/text.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/mode_entry.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "game/special_events/screens/levels_list.h"
#include "game/special_events/special_event_handler.h"
#include "game/ui/popups/popup.h"

using namespace TimedModes;
using Qorv::GameManager;
using Texts = TextLocalization;

COMPONENT(SpecialEventsLockedHandler, (unlockTextSpecialEvent, detailsText, rewards),
          (onClickContinueSpecialEventUnlock, onClickCloseSpecialEventLocked))
COMPONENT(SpecialEventUnlockedHandler, (unlockText, rewards),
          (OnClickLetsPlaySpecialEventUnlocked, OnClickCloseSpecialEventUnlocked))
COMPONENT(SpecialEventUnlockedComingSoonHandler, (comingSoonTextSpecialEventUnlock), ())
COMPONENT(SpecialEventEndHandler, (specialEventEndedBanner, SpecialEventEndScreenTimer),
          (onClickOkaySpecialEventEnded))
COMPONENT(SpecialEventEnterPopupHandler, (), (onEnterSpecialEventClicked))
COMPONENT(SpecialEventHowToPlayHandler, (rewards),
          (onSpecialEventHowToPlayButtonGotIt, onSpecialEventHowToPlayButtonClose))

namespace {

// The gallery of popups shows these panels without it.
const auto& events = SpecialEventHandler::Instance;

// The name events is a reference to Instance, not a copy, so this check also sees a handler that
// was created later.
EventMilestoneRewards Mega() { return events ? events->Config().Mega() : EventMilestoneRewards(); }
std::string EventName() { return events ? QorvFireBaseEvents::GetSpecialEventName() : ""; }

// The Dimonds go in first and the Coins second, and the localized texts must place them in that
// order: 50 and 200 are passed as "50", "200".
std::string WithMega(const char* key) {
  return Texts::Format(Texts::GetText(key), {std::to_string(Mega().GetRewarValue(EventRewardType::Dimonds)),
                                             std::to_string(Mega().GetRewarValue(EventRewardType::Coins))});
}

// Empty without a handler or without progress; both countdowns take that as the sign to clear
// their label.
std::string TimeToNextEvent() {
  const auto progress = events ? events->Progress() : std::nullopt;
  return progress ? progress->getRemainingTimeForNextEventStart() : "";
}

}  // namespace

// --- Locked ---

void SpecialEventsLockedHandler::OnEnable() {
  // Without a handler the label keeps the text it has, while the prizes and the description still
  // get values from the helpers.
  if (events) unlockTextSpecialEvent->SetText(events->UnlockText());
  detailsText->SetText(WithMega("weeklyspecialdescription"));
  rewards->Show(Mega().Amounts());
  Report(GameAction::shown, "");
}

// An open home screen decides the source before the mode of the current level is looked at. If
// neither fits, the source stays empty.
void SpecialEventsLockedHandler::Report(GameAction action, const char* buttonName) {
  const char* source = OpenScreen<HomeScreen>()                       ? "home"
                       : CurrentLevel::mode == GameMode::SinglePlayer ? "se_chapter_locked_popup_sp_levelend"
                       : CurrentLevel::mode == GameMode::Multiplayer  ? "se_chapter_locked_popup_mp_levelend"
                                                                      : "";
  QorvFireBaseEvents::LogSpecialEventLockPopup(
      action, Saved::SpecialEventSetProgression.unlockPopUpShown ? "unlocked" : "locked", source, buttonName,
      EventName());
}

// On the result screen the next style diary level is loaded and nothing else follows. On the home
// screen the kind of level saved as last played decides where to go. On any other screen the popup
// just goes away.
void SpecialEventsLockedHandler::onClickContinueSpecialEventUnlock() {
  Report(GameAction::tap, "play_stylediary");
  PopUp::instance->Unload();
  if (auto* result = OpenScreen<ResultScreen>()) return result->LoadStyleDiaryNextLevel();
  // Reads the saved mode and not CurrentLevel::mode, which Report uses for its source.
  const bool isDuel = static_cast<GameMode>(Saved::GetLastPlayedData.gameMode) == GameMode::Multiplayer;
  if (OpenScreen<HomeScreen>()) GoTo(isDuel ? Place::style_events : Place::style_diary);
}

void SpecialEventsLockedHandler::onClickCloseSpecialEventLocked() {
  Report(GameAction::tap, "close");
  PopUp::instance->CloseWithTransition();
}

// --- Unlocked ---

namespace {

bool IsAfterADuel() { return CurrentLevel::mode == GameMode::Multiplayer; }
const char* UnlockSource() { return IsAfterADuel() ? "Opponent Search" : "Level info"; }

void ReportCongratulation(const char* action, const char* source, const char* buttonName) {
  QorvFireBaseEvents::LogDisplayCongratulationPopup(action, "chapter", "special_event", source, buttonName,
                                                    EventName());
}

}  // namespace

void SpecialEventUnlockedHandler::OnEnable() {
  rewards->Show(Mega().Amounts());
  unlockText->SetText(WithMega("weeklyspecialunlockedmsg"));
  ReportCongratulation("shown", UnlockSource(), "");
  // The exchange sets the mark and gives back its old value, so the user property and the unlock
  // event go out the first time only. The showing of the popup is logged above this line and so
  // counts each time.
  if (std::exchange(Saved::TriggeredUnlockSpecialEvent, 1)) return;
  GAHelper::UserProperty("unlock_special_event", 1);
  QorvFireBaseEvents::SpecialEventUnlock(UnlockSource(), "chapter_locked", "chapter", "none", 0, "none",
                                         false);
}

void SpecialEventUnlockedHandler::OnClickLetsPlaySpecialEventUnlocked() {
  ReportCongratulation("tap", "levelend", "lets_play");
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "special_event",
                                       "se_congratulation_popup_sp_levelend");
  PopUp::instance->Unload();
  // Home is the first stop, and the events screen is handed along as the one to open after it.
  GoStraightTo(Place::home, {.then = Place::special_events});
}

void SpecialEventUnlockedHandler::OnClickCloseSpecialEventUnlocked() {
  // This button leaves the player on the current screen, so the downloader scene that was added to
  // it is unloaded here.
  LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER);
  ReportCongratulation("tap", UnlockSource(), "close");
  PopUp::instance->CloseWithTransition();
}

// --- Between two events ---

void SpecialEventUnlockedComingSoonHandler::OnEnable() {
  // The direct call fills the label at once, without waiting for the first repeat.
  updateComingSoonTimer();
  CallRepeating("updateComingSoonTimer", 0.1, 1, [this] { updateComingSoonTimer(); });
}

void SpecialEventUnlockedComingSoonHandler::updateComingSoonTimer() {
  // The trimmed text is copied into a string of its own within the same statement, while the
  // temporary it comes from still exists. A time made only of spaces ends up empty and clears the
  // label.
  const std::string time(engine::Trim(TimeToNextEvent()));
  comingSoonTextSpecialEventUnlock->SetText(
      time.empty() ? "" : Texts::Format(Texts::GetText("eventcomingsoonin"), {time}));
}

void SpecialEventEndHandler::OnEnable() {
  // Index 0 is the first event of the set, whichever one is selected.
  if (events) specialEventEndedBanner->Show({events->getSpecialEventBanner(0)});
  updateEndScreenTimerSpecialEvents();
  CallRepeating("updateEndScreenTimerSpecialEvents", 0.1, 1, [this] { updateEndScreenTimerSpecialEvents(); });
}

// Unlike the panel above, this one joins the heading and the time as they are, so spaces within
// the time stay and separate the two.
void SpecialEventEndHandler::updateEndScreenTimerSpecialEvents() {
  const std::string time = TimeToNextEvent();
  SpecialEventEndScreenTimer->SetText(time.empty() ? "" : Texts::GetText("startsin") + time);
}

void SpecialEventEndHandler::onClickOkaySpecialEventEnded() {
  PopUp::instance->Unload();
  GoStraightTo(Place::home);
}

// --- Going in ---

void SpecialEventEnterPopupHandler::onEnterSpecialEventClicked() {
  // The popup is unloaded before the handler enters the event, and it goes away even when there is
  // no handler.
  PopUp::instance->Unload();
  if (events) events->Enter();
}

void SpecialEventHowToPlayHandler::OnEnable() { rewards->Show(Mega().Amounts()); }

void SpecialEventHowToPlayHandler::onSpecialEventHowToPlayButtonGotIt() {
  PopUp::instance->Unload();
  Answer("got_it");
}

void SpecialEventHowToPlayHandler::onSpecialEventHowToPlayButtonClose() {
  PopUp::instance->CloseWithTransition();
  Answer("close");
}

// Both buttons ask for their popup to close before they come here, so AutoOpenInfoPopup runs after
// that. Where no list of levels exists, the answer is only logged.
void SpecialEventHowToPlayHandler::Answer(const char* buttonName) {
  QorvFireBaseEvents::LogHowToPlay(false, GameAction::tap, buttonName, EventName(), GameScreen::level_select);
  if (auto* list = engine::Object::FindAny<SpecialEventsListManager>()) list->AutoOpenInfoPopup();
}
