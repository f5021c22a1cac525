#pragma once
// The clock of the free gift: one gift in each interval, or at once after a video. It lives for the whole run,
// and the timers of the mini-games go by its `now` too.
#include "engine/core/event.h"
#include "game/foundation/clock/cooldown.h"
#include "game/foundation/clock/world_time.h"

class RewardSystem : public WorldTime {
 public:
  COMPONENT_TYPE(RewardSystem)
  static inline engine::Ref<RewardSystem> instance;
  static constexpr const char* LAST_REWARD_TIME = "LastRewardTime";
  // The first request for the time has ended.
  static inline engine::Event<bool /*error*/, const std::string& /*errorMessage*/> onInitialize;

  // The clock's time; the device's where there is no clock.
  static engine::DateTime Now() { return instance ? instance->now : engine::DateTime::Now(); }

  // The interval has passed, as of the last check; a video has cut it short; either of them.
  bool isRewardAvailable() const { return _rewardAvailable; }
  static bool& IsRewardAvailablebyVideo();
  bool IsGiftReady() const { return isRewardAvailable() || IsRewardAvailablebyVideo(); }
  void CheckifRewardsAvailable();

  // Until the next gift: the whole interval when none was claimed yet, below 0 once it has passed.
  Cooldown::Span GetRemainingTime() const { return Wait().Remaining(now); }
  // The same for any other wait.
  Cooldown::Span GetRemainingTime(const engine::DateTime& start, Cooldown::Span interval) const {
    return Cooldown{start, interval}.Remaining(now);
  }

  // A gift was claimed: the wait begins. It saves.
  void ResetTimer();
  // Calls the wait off; the next check finds the gift.
  void ResetGiftTimer() { Cooldown::Forget(LAST_REWARD_TIME); }

  void OnCreate() override;

 private:
  static Cooldown Wait();
  void Initialized() override;
  void Tick() override { CheckifRewardsAvailable(); }

  bool _rewardAvailable = false;
};
