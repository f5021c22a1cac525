/*
 * Takes the player out of a level, by choice or by defeat. BackFromSinglePlayer opens the
 * question, and for DontBuyTime a yes runs GoBack and then LeaveGame, which acts on leaveState and
 * resets it. ShowEndScreen is the way out when the time to decide has run out. It shares hasEnded_
 * with LeaveGame, so whichever comes first ends the level and the other does nothing.
 */
#include "game/analytics/events/level_submission.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/report.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"

using namespace engine;
using Qorv::GameManager;

namespace {

// The look was never scored: what the game's state holds are the scores of an earlier level.
void RecordLoss() {
  // 0 against 1 makes it a defeat and not a tie.
  GameDatas::myCurrentScore = 0;
  GameDatas::botScore = 1;
  if (GameManager::currentPlayerEvent) GameManager::currentPlayerEvent->levelComplete(0);
  QorvFireBaseEvents::PersistNoneSelectionsForAnalytics();
}

}  // namespace

void TimeKeeper::DontBuyTime() {
  BackFromSinglePlayer("quitsure", [this] { GoBack(); });
}

void TimeKeeper::BackFromSinglePlayer(const std::string& textKey, std::function<void()> onYes) {
  QorvFireBaseEvents::DisplayCommonPopup("quitting_the_level", "shown");
  m_DescriptionText->SetKey(textKey);
  // The button serves different questions, so the previous answer is replaced rather than joined
  // by the new one.
  m_YesButtonFromConfirmation->ReplaceAll([onYes = std::move(onYes)] {
    QorvFireBaseEvents::TriggerLoadingScreenEvent("before_level_select_screen_back_button");
    onYes();
  });
  // While this popup is open IsHeld is true, so neither countdown runs on behind the question.
  leavePopup->SetActive(true);
  leaveState = EventLeavingState::GoBack;
}

void TimeKeeper::LeavingFromSinglePlayer() {
  QorvFireBaseEvents::TriggerBackPopup("yes");
  leavePopup->SetActive(false);
}

void TimeKeeper::OnPressNo() {
  QorvFireBaseEvents::TriggerBackPopup("no");
  leavePopup->SetActive(false);
  // Without a state LeaveGame does nothing. The time to decide can still end the level, since
  // ShowEndScreen does not look at leaveState.
  leaveState = EventLeavingState::None;
}

void TimeKeeper::GoBack() {
  leaveState = EventLeavingState::GoBack;
  LeaveGame();
}

void TimeKeeper::LeaveGame() {
  const EventLeavingState state = std::exchange(leaveState, EventLeavingState::None);
  // The order matters: with no state set the method returns before hasEnded_ is touched, so a
  // later way out still works.
  if (state == EventLeavingState::None || std::exchange(hasEnded_, true)) return;
  CancelCalls();
  if (state == EventLeavingState::Abandon) {
    RecordLoss();
    LevelLoader::LoadLevel(Strings::SCENE_SCORE_SCENE, Strings::SCENE_IN_GAME);
    return;
  }
  InGameScript& level = *InGameScript::instance;
  // With the setting at anything but 1, a visible grey preview button counts as a locked item
  // being worn, and the flag is raised before RemoveLockedItem runs.
  if (Saved::PreviewGreyButtonActive != 1 && level.PreviewButtonGrey->IsActive())
    level.lockedItemApplied = true;
  level.RemoveLockedItem();
  QorvFireBaseEvents::AbondenLevel("yes_button", InGameScript::GetOutFit());
  QorvFireBaseEvents::TriggerBackPopup("yes");
  // 2 means the final time-up; before that the player has turned down the offer of extra time.
  if (timeOutPopup->IsActive())
    analytics::Report(timePurchaseCount == 2 ? "time_up_quit" : "buy_time_quit").LevelName().Level().Send();
  GoSlowlyTo(Place::style_events, {.isFromLevel = true, .isReported = true});
}

void TimeKeeper::ShowEndScreen() {
  if (std::exchange(hasEnded_, true)) return;
  CancelCalls();
  // A look that is already cracked does not count as a level played. The count stops at the
  // highest level: with a maximum of 20, 20 stays 20.
  if (const auto& look = GameManager::currentPlayerEvent; look && !look->isCracked) {
    ++Saved::EventsParticipated;
    Saved::MultiPlayerLevelsPlayed =
        std::min(Saved::MultiPlayerLevelsPlayed + 1, LevelRules::GetMaxLevel(GameMode::Multiplayer));
  }
  RecordLoss();
  // Only after RecordLoss, which still reports to the player's look.
  for (const auto& look : {GameManager::currentPlayerEvent, GameManager::currentOpponentEvent})
    if (look) look->setBackToDefault();
  LevelLoader::LoadLevel(Strings::SCENE_SCORE_SCENE, Strings::SCENE_IN_GAME);
}
