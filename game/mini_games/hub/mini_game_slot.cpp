/*
 * Shows one game of the hub and opens it on a tap or on request. Setup fills in texts and picture
 * and listens to the lock and the streak timer, if the slot has them; their reports reach
 * UpdateUI, which swaps description and play button for the timer. Both ways of starting end in
 * Open, which turns the game's name into a place.
 */
#include "game/mini_games/hub/mini_game_slot.h"

#include "engine/resources/resources.h"
#include "game/analytics/events/mini_games.h"
#include "game/economy/streak/reward_streak_status_manager.h"
#include "game/foundation/scenes/go.h"
#include "game/mini_games/hub/mini_game_level_select.h"
#include "game/mini_games/timers/game_lock.h"

using namespace engine;

COMPONENT(MiniGameSlot, (m_backgroundImage, m_gameName, m_gameDescription, m_PlayButton), ())

void MiniGameSlot::Setup(const MiniGameSO& game, bool isAskedFor) {
  GetObject()->name = gameName = game.name;
  m_backgroundImage->SetSprite(Resources::Get<Sprite>(game.bgImage));
  m_gameName->SetKey(game.name);
  m_gameDescription->SetKey(game.description);
  m_PlayButton->clicked.Add(this, [this] { Open(false); });
  GetObject()->SetActive(gameName != "play_and_earn");

  if (auto* pause = Get<RewardStreakStatusManager>())
    pause->onTimerUpdateUI.Add(this, &MiniGameSlot::UpdateUI);
  if (auto* lock = Get<GameLock>()) {
    // Whether the game is locked is not known yet, so the request waits here for UpdateUI. It is
    // stored before listening, in case a report comes at once.
    isAskedFor_ = isAskedFor;  // until the lock's first report
    lock->onTimerUpdateUI.Add(this, &MiniGameSlot::UpdateUI);
  } else if (isAskedFor && GetObject()->IsActive()) {
    Open(true);
  }
}

void MiniGameSlot::Refresh() {
  // Only slots with a streak timer do anything here; the others wait for their lock to report.
  if (auto* pause = Get<RewardStreakStatusManager>()) pause->UpdateUI();
}

void MiniGameSlot::UpdateUI(bool canShowTimer) {
  m_gameDescription->GetObject()->SetActive(!canShowTimer);
  m_PlayButton->GetObject()->SetActive(!canShowTimer);
  // The first report uses the request up even if the timer shows. A lock that runs out later
  // therefore does not throw the player into the game unasked.
  if (std::exchange(isAskedFor_, false) && !canShowTimer) Open(true);
}

void MiniGameSlot::Open(bool isOnward) {
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, gameName,
                                        gameName == "reward_streak" ? "claim" : "play");
  // The name must match a Place; one that does not is logged, and the player stays in the hub.
  if (const auto place = ValueOf<Place>(gameName)) GoTo(*place, {.isOnward = isOnward});
  else LogError("[MiniGameSlot:] There is no mini-game {}", gameName);
}
