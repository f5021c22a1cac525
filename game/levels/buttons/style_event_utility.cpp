/*
 * Fills the card of a style event, tells which of two conditions keeps it locked, and starts it on
 * a tap. It also listens for the unlock popup's message, so that cards on the screen change their
 * locks without a new fill. clickedButton deals with the lock and the saved marks; Start then
 * chooses the level, checks the network and calls StartLevel. Without a network the level is
 * chosen but not started.
 */
#include "game/levels/buttons/style_event_utility.h"

#include <fmt/format.h>

#include <utility>

#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"
#include "game/levels/list/events_lists_manager.h"
#include "game/levels/unlock/unlock_multiplayer_popup.h"
#include "game/persistence/saved.h"

using namespace engine;

COMPONENT_DERIVED(StyleEventUtility, LevelButton, (), (clickedButton))

void StyleEventUtility::OnCreate() {
  // A card that is not enabled skips the message; its next Fill sets the lock anyway.
  auto unlock = [this](const std::string&) {
    if (IsActiveAndEnabled()) ShowLock();
  };
  Messages::Listen(UnlockMultiplayerPopup::kUnlocked, this, unlock, true);
}

void StyleEventUtility::initObject(int index, const std::string& tagName) {
  // Scores show without decimals here: 7.6 reads "8" and 6.5 reads "6".
  Fill(index, tagName,
       {.textPrefix = "mp_", .looks = MyGame::EventCategory::OnlineContest, .scoreText = [](float score) {
          return fmt::format("{:.0f}", score);
        }});  // halves to the even number
  tapToContinueButton->SetActive(false);
  if (index == 0) LeadNewPlayer();
}

void StyleEventUtility::LeadNewPlayer() {
  const auto& rule = GameDatas::MPUnlockConfig;
  // The pointer is for players who have played no style event, as long as the configuration asks
  // for it and no tap on an open card has been recorded.
  if (Saved::MultiPlayerLevelsPlayed != 0 || !rule.ShouldShowFTUE || rule.HasShownLevelSelectFTUE()) return;
  EnableTapToContinue();
  // Unlike in the diary, the saved mark is set by the tap and not here. The pointer can therefore
  // return on later fills, while isTriggered keeps this card from reporting it twice.
  if (std::exchange(isTriggered, true)) return;
  RunState::canShowFtueStartLevel1_mp = true;
  GAHelper::LogFireBaseEvent("display_ftue_levelselect_mp", "action", "shown", true);
}

std::string StyleEventUtility::WhyLocked() const {
  // The diary's condition is named first. If the position needs 10 diary levels and 8 are played,
  // the text asks for 10; once 10 are played, it names the style event before this one.
  const int diaryLevels = StyleEventAccess::DiaryLevelsFor(id);
  return diaryLevels > Saved::LevelsPlayed ? Translated("finish_diary_to_open", diaryLevels)
                                           : LevelButton::WhyLocked();
}

void StyleEventUtility::clickedButton() {
  if (!isActive()) {
    list->DisplayOopsPanel();
    return ReportTap("select_mp_level", "locked");
  }
  ReportFirstTap();
  MultiplayerUnlockConfiguration::SetHasShownLevelSelectFTUE(true);
  if (LevelChoice::MayStart(id)) Start();
  // Also reached when MayStart refuses or Start stops at the network check: the report says that
  // the card was open, not that a level began.
  ReportTap("select_mp_level", "unlocked");
}

void StyleEventUtility::Start() {
  GAHelper::LogFireBaseEvent("screen", "start_screen", "style_events", true);
  if (tapToContinueButton->IsActive()) ReportLedTap("tap_ftue_levelselect_mp");
  Choose();
  // Once the count of played levels has reached the mode's maximum, the choice is saved as a
  // number from 1: id 4 is saved as 5.
  if (Saved::MultiPlayerLevelsPlayed >= LevelRules::GetMaxLevel(GameMode::Multiplayer))
    Saved::LAST_PLAYED_LEVEL = id + 1;
  // A rival cannot be found without a network, not even on the first levels.
  if (!NetworkChecks::NetworkAvailable(GameScreen::level_select, EventTriggerSource::select_level_button,
                                       true))
    return;
  // Follows the network check, so that a failed check does not leave the loading patch over the
  // list.
  list->loadingPatchGameObject->SetActive(true);
  Qorv::GameManager::StartLevel();
}
