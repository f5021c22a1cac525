#pragma once
// The reward streak, the scene "RewardStreak": rewards that are taken in their order, one for each video. After
// the last one it pauses, and then begins again.
#include <vector>

#include "game/economy/streak/reward_streak_status_manager.h"
#include "game/economy/streak/watch_relay_video_slot.h"
#include "game/foundation/analytics_names.h"

class UIRewardStreak : public engine::Component {
 public:
  COMPONENT_TYPE(UIRewardStreak)
  static inline engine::Ref<UIRewardStreak> instance;
  engine::Ref<engine::Object> m_relayVideoCoinsParent, m_watchRelayVideoPrefab;
  engine::Ref<RewardStreakStatusManager> rewardStreakStatusManager;

  void OnClickBackButton() { Leave(MiniGameStatus::abandon, "back", "back"); }
  void OnClickCloseButton() { Leave(MiniGameStatus::abandon, "close", "close"); }
  void OnDeviceBack() {
    Leave(MiniGameStatus::abandon_device_backbutton, "abandon_device_backbutton", "device_backbutton");
  }

  void OnCreate() override;
  void OnStart() override;

 private:
  void ResetRelayVideoStates();
  void OnRealyVideoWatchedCallback(int videoSequence, Payout::Amounts rewards);
  void Leave(MiniGameStatus status, const char* abandonButton, const char* button);

  std::vector<engine::Ref<WatchRelayVideoSlot>> rewardStreakVideoSlots;
};
