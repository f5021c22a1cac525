#pragma once
// What a finished level pays.
#include <span>
#include <string>

#include "game/foundation/rewards/store_reward.h"
#include "game/foundation/vocabulary.h"
#include "game/persistence/payout.h"

struct LevelOutcome {
  GameMode mode = GameMode::NONE;
  float score = 0;        // 0 to 100
  bool isVersus = false;  // also such levels of events and challenges
  bool isTimeUp = false;  // lost by the clock

  bool operator==(const LevelOutcome&) const = default;
};

struct RewardRates {
  float coinsPerStar = 0;                 // 100 counts for what is not above 0
  std::span<const int> diamondsPerScore;  // ten entries; missing ones are 0
  int bonusMultiplier = 1;
};

struct LevelReward {
  static constexpr int kBonusStars = 8;  // from which the winning bonus is paid

  Payout::Amounts base, bonus;

  static LevelReward For(const LevelOutcome& outcome, const RewardRates& rates);
  // With the bonus.
  Payout::Amounts Total(int times = 1) const {
    return {(base.coins + bonus.coins) * times, (base.diamonds + bonus.diamonds) * times};
  }
};

// The surprise that takes the place of the base reward. What the table lacks comes from its first row.
Payout::Amounts WinningBounty(std::span<const Qorv::DailyRewards::StoreReward> rows, int stars);

// The factors go round for the whole run, one for each reward.
int TakeRewardMultiplier();

// The name of a multiplied reward for the ad service and the reports; empty for no mode.
std::string MultiplierPlacement(GameMode mode);
// Reports a base reward that was paid so many times.
void ReportMultipliedReward(Payout::Amounts base, int times, bool isAttempt);
