/*
 * Runs the pause between two reward streaks from a stored start time and a stored length. UpdateUI
 * looks at the clock and either starts the visible countdown or goes straight to OnTimerFired.
 * Both ways tell listeners through the same events, so the streak's screen can begin again.
 * Skipping moves the start back by a whole interval and, once the video has paid, runs UpdateUI
 * again.
 */
#include "game/economy/streak/reward_streak_status_manager.h"

#include "engine/settings/settings.h"
#include "game/ads/watch_video.h"
#include "game/analytics/events/mini_games.h"
#include "game/economy/gifts/reward_system.h"
#include "game/foundation/constants/placements.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using std::chrono::seconds;

COMPONENT_DERIVED(RewardStreakStatusManager, MiniGameTimeManager, (), (OnClickSkipTimer))

namespace {
constexpr int kInterval = 600;
constexpr const char* kSkip = Placements::SKIP_TIMER_MINIGAME_REWARD_STREAK;
}  // namespace

int RewardStreakStatusManager::ResetInterval() { return Settings::GetInt(_intervalKey, kInterval); }
void RewardStreakStatusManager::SetResetInterval(int interval) { Settings::SetInt(_intervalKey, interval); }

DateTime RewardStreakStatusManager::End() { return WaitEnds(unlockKey, ResetInterval()); }
// At the exact moment of the end the pause already counts as over.
bool RewardStreakStatusManager::TimerActive() { return RewardSystem::Now() < End(); }

void RewardStreakStatusManager::SetUnlockTimeWithOffset(int offset) {
  // The offset goes backwards: 0 begins the pause now, and 600 makes it begin 600 seconds ago,
  // which uses up the default interval.
  SetLastUnlock(unlockKey, RewardSystem::Now() + seconds(-offset));
}

void RewardStreakStatusManager::OnCreate() {
  timer->onTimerUpdate.Add(this, [this] { onTimerUpdateUI.Raise(true); });
  timer->onTimerFiredEvent.Add(this, [this] { OnTimerFired(); });
}

void RewardStreakStatusManager::UpdateUI() {
  if (!TimerActive()) return OnTimerFired();
  timerUpdated = true;
  timer->SetTimer(End());
  SetVisibility(true);
  SetTimerVisibility(true);
}

void RewardStreakStatusManager::OnTimerFired() {
  // Cleared before the events go out. A call from UpdateUI with no countdown behind it finds false
  // here and does not save.
  const bool hasRun = std::exchange(timerUpdated, false);
  onTimerOver.Raise();
  onTimerUpdateUI.Raise(false);
  // Saved after onTimerOver, so that what its listeners have reset is in the save.
  if (hasRun) QorvPlayerState::Save(false);
  SetTimerVisibility(false);
  SetVisibility(false);
}

// The pause is over from the tap on, whatever becomes of the video.
void RewardStreakStatusManager::OnClickSkipTimer() {
  SetUnlockTimeWithOffset(ResetInterval());
  QorvFireBaseEvents::LogFreeRewardList(GameAction::tap, "reward_streak", "play_again_timer_reset_video");
  WatchVideo(this, {.placement = kSkip, .pay = [this] { DeductTimer(); }});
}

void RewardStreakStatusManager::DeductTimer() {
  UpdateUI();
  for (bool isAttempt : {true, false})
    QorvFireBaseEvents::LogUnlockItemMiniGame("reward_streak", kSkip, isAttempt, 0, 0);
}
