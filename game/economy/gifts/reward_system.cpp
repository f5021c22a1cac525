/*
 * Decides whether the free gift is ready by holding the stored moment of the last claim against
 * the clock's time. The first answer of the clock and each tick renew that verdict. A claim goes
 * through ResetTimer, which stores the new start, withdraws both ways to a gift and saves.
 */
#include "game/economy/gifts/reward_system.h"

#include "engine/scene/scenes.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/player/qorv_player_state.h"

COMPONENT_DERIVED(RewardSystem, WorldTime, (), ())

bool& RewardSystem::IsRewardAvailablebyVideo() { return Saved::IsRewardAvailablebyVideo; }

Cooldown RewardSystem::Wait() {
  // The interval is kept in hours: 4 becomes 14,400 seconds.
  return Cooldown::Stored(LAST_REWARD_TIME, Saved::RewardIntervalTime * 3600.0);
}

void RewardSystem::OnCreate() { BecomeTheOne(instance, this); }

void RewardSystem::Initialized() {
  CheckifRewardsAvailable();
  onInitialize.Raise(isErrorConnect, errorMessage);
}

void RewardSystem::CheckifRewardsAvailable() {
  _rewardAvailable = Wait().IsOver(now);
  // A gift that was waited for, seen on its screen, earns the next shortcut.
  if (_rewardAvailable && engine::Scenes::IsOpen(Strings::SCENE_REWARDS))
    Saved::IsRewardsUnlockablebyVideo = true;
}

void RewardSystem::ResetTimer() {
  StartRoutine(InitializeDate());
  Cooldown::Store(LAST_REWARD_TIME, now);
  _rewardAvailable = IsRewardAvailablebyVideo() = false;
  QorvPlayerState::Save(true);
}
