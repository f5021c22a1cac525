/*
 * Fills the card of a style diary level and, on a tap, starts the level or opens the list's oops
 * panel. For the first card, initObject goes on to LeadNewPlayer, which either taps the card for
 * the player or puts the pointer on it, depending on the saved tutorial state. clickedButton
 * passes the lock and LevelChoice::MayStart before it points the game at the level, and calls
 * StartLevel after that.
 */
#include "game/levels/buttons/event_button_utility.h"

#include <fmt/format.h>

#include <utility>

#include "game/analytics/events/navigation.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/persistence/saved.h"

using MyGame::FTUEStates;

COMPONENT_DERIVED(EventButtonUtility, LevelButton, (), (clickedButton, onClickShowUnlockNotice))

void EventButtonUtility::initObject(int index, const std::string& tagName) {
  Fill(index, tagName,
       {.textPrefix = "",
        .looks = MyGame::EventCategory::StyleDiary,
        // Six digits hide what a tenth of a score is off by.
        .scoreText = [](float score) { return fmt::format("{:g}", score); }});
  // Cleared on each fill, so that a pointer from an earlier fill does not stay on the card.
  tapToContinueButton->SetActive(false);
  if (index == 0) LeadNewPlayer();
}

void EventButtonUtility::LeadNewPlayer() {
  // In this state the player need not tap: the card acts as if tapped, and clickedButton moves the
  // state on to InfoScreen once the level may start.
  if (Saved::FTUE == FTUEStates::LevelInfoScreen) return clickedButton();
  if (Saved::FTUE != FTUEStates::FTUE2Level) return;
  tapToContinueButton->SetActive(true);
  if (std::exchange(isTriggered, true)) return;
  GAHelper::LogFireBaseEvent("display_ftue_levelselect_sp", "action", "shown", true);
  // While this state is saved, LeadNewPlayer returns early, so the next fill leaves the pointer
  // off.
  Saved::FTUE = FTUEStates::FTUEFinished;
  RunState::canShowFtueStartLevel1_sp = true;
}

void EventButtonUtility::onClickShowUnlockNotice() { list->DisplayOopsPanel(); }

void EventButtonUtility::clickedButton() {
  if (!isActive()) {
    onClickShowUnlockNotice();
    return ReportTap("select_sp_level", "locked");
  }
  ReportFirstTap();
  if (!LevelChoice::MayStart(id)) return;
  Choose();
  // Choose has just set a "level_select" source, so "ftue" has to be set after it to last. The
  // pointer's visibility is what tells that the player was led here, so it is read before the
  // pointer is hidden.
  if (tapToContinueButton->IsActive()) {
    LevelChoice::SetSource("ftue");
    ReportLedTap("tap_ftue_levelselect_sp");
    tapToContinueButton->SetActive(false);
  }
  GAHelper::LogFireBaseEvent("screen", "start_screen", "style_diary", true);
  list->loadingPatchGameObject->SetActive(true);
  if (Saved::FTUE == FTUEStates::LevelInfoScreen) {
    Saved::FTUE = FTUEStates::InfoScreen;
    QorvFireBaseEvents::DisplayLevelSelect();
  }
  Qorv::GameManager::StartLevel();
  ReportTap("select_sp_level", "unlocked");
}
