#pragma once
// Three tables of rewards that ship with the game and are tuned by the remote configuration.
//
//   int seconds = Qorv::IngameInterstitialRewardManager::rewardCollectionData().TimerValue;
#include <vector>

#include "game/foundation/rewards/store_reward.h"
#include "game/foundation/vocabulary.h"

namespace Qorv {

struct ModeWiseSurpriseReward {
  GameMode m_mode = GameMode::NONE;
  int m_Flag = 0;  // 1: on
};
DESCRIBE(ModeWiseSurpriseReward, m_mode, m_Flag)

// What a level pays in place of its multiplied reward, in the modes where that is switched on.
struct EndScreenSurpriseRewardCollection {
  std::vector<DailyRewards::StoreReward> EndScreenSurpriseReward;  // from one star on: coins, then diamonds
  bool GlobalToggleSurpriseReward = true;
  std::vector<ModeWiseSurpriseReward> ModeWiseSurpriseRewardList;
};
DESCRIBE(EndScreenSurpriseRewardCollection, EndScreenSurpriseReward, GlobalToggleSurpriseReward,
         ModeWiseSurpriseRewardList)

struct IngameInterstitialRewardCollection {
  int TimerValue = 0;                              // seconds of the countdown before an ad break
  std::vector<DailyRewards::StoreReward> rewards;  // breaks pay the first entry of one row after the other
};
DESCRIBE(IngameInterstitialRewardCollection, TimerValue, rewards)

struct RewardStreakCollection {
  std::vector<DailyRewards::StoreReward> rewards;  // a row for each video of the streak
};
DESCRIBE(RewardStreakCollection, rewards)

// The holders. InitilizeRemote lays the remote text over the table, now or when it arrives: keys that it has
// replace whole fields. The game's tables call it for all three when they load.

struct EndScreenSurpriseRewardManager {
  static EndScreenSurpriseRewardCollection& EndScreenSurpriseRewardCollectionData();
  static void InitilizeRemote();
  // The first entry of a mode counts; 0 without one.
  static int GetFlagForMode(GameMode mode);
};

struct IngameInterstitialRewardManager {
  static IngameInterstitialRewardCollection& rewardCollectionData();
  static void InitilizeRemote();
};

struct RewardStreakManager {
  static RewardStreakCollection& rewardCollectionData();
  static void InitilizeRemote();
};

}  // namespace Qorv
