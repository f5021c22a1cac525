/*
 * Refreshes once a second which free rewards are ready and copies the wait lengths from the remote
 * configuration into the settings. Tick asks each game's own rules and stores the answers in
 * Timers, from which IsMiniGameUnlocked answers without working them out again. An answer can
 * therefore be about a second old.
 */
#include "game/mini_games/timers/mini_game_timers_updater.h"

#include "engine/settings/settings.h"
#include "game/economy/gifts/reward_system.h"
#include "game/economy/streak/reward_streak_status_manager.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/foundation/timing/singleton.h"
#include "game/mini_games/timers/timed_game.h"

using namespace engine;

COMPONENT(MiniGameTimersUpdater, (Timers), ())

namespace {

void TakeRemoteIntervals() {
  // These are the keys that TimedGame::Interval reads, so a new length also applies to a wait that
  // is already running.
  for (const TimedGame* game : {&TimedGame::spinWheel, &TimedGame::scratchCard})
    Settings::SetInt(game->intervalKey, RemoteConfigManager::FetchInt(game->intervalKey, 0));
  RewardStreakStatusManager::SetResetInterval(
      RemoteConfigManager::FetchInt("reward_streak_reset_interval", 600));
  Settings::Save();
}

bool IsUnlocked(MiniGameID game) {
  switch (game) {
    case MiniGameID::spin_wheel: return !TimedGame::spinWheel.IsLocked();
    case MiniGameID::scratch_card: return !TimedGame::scratchCard.IsLocked();
    // The reward system may not exist yet; the gift then counts as not ready.
    case MiniGameID::gift_box: return RewardSystem::instance && RewardSystem::instance->IsGiftReady();
    case MiniGameID::reward_streak: return !RewardStreakStatusManager::TimerActive();
    default: return false;
  }
}

}  // namespace

void MiniGameTimersUpdater::OnCreate() {
  // An instance that does not become the one leaves the remote configuration alone, so the
  // intervals are not taken twice.
  if (BecomeTheOne(instance, this)) RemoteConfigManager::WhenLoaded(this, TakeRemoteIntervals);
}

Routine MiniGameTimersUpdater::Tick() {
  for (;;) {
    // The first pass comes before the first wait, so the flags are filled as soon as the routine
    // starts.
    for (MiniGameTimerDetails& timer : Timers) timer.isUnlocked = IsUnlocked(timer.gameID);
    co_await Seconds(1);
  }
}

bool MiniGameTimersUpdater::IsMiniGameUnlocked(int position) {
  // The position is an index into Timers, not a MiniGameID. With three entries 0 to 2 are valid;
  // std::ssize keeps the comparison signed.
  return instance && position >= 0 && position < std::ssize(instance->Timers) &&
         instance->Timers[static_cast<std::size_t>(position)].isUnlocked;
}
