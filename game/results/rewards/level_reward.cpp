/*
 * Works out what a finished level pays and names and reports rewards that were multiplied.
 * LevelReward::For turns the score into stars, the stars into coins, and the score by way of a
 * table into diamonds; from eight stars on a bonus is added. WinningBounty reads a different
 * reward from a table by stars. TakeRewardMultiplier moves a counter in the run state on with each
 * call, so it must be called once for each reward.
 */
#include "game/results/rewards/level_reward.h"

#include <algorithm>

#include "game/analytics/events/video_rewards.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/results/stars.h"

namespace {

// The eighth entry is never used: tables on the server count on that.
int DiamondsFor(const LevelOutcome& outcome, std::span<const int> table) {
  const double stars = outcome.mode == GameMode::Multiplayer ? ExactStars(outcome.score) : outcome.score / 10;
  // A score of 74 outside multiplayer is 7.4 and takes entry 6, 75 takes entry 8, and 85 takes
  // entry 9. Below one star, entry 0 is used.
  const std::size_t entry = stars >= 8.5 ? 9 : stars >= 7.5 ? 8 : std::max(static_cast<int>(stars), 1) - 1;
  return entry < table.size() ? table[entry] : 0;
}

}  // namespace

LevelReward LevelReward::For(const LevelOutcome& outcome, const RewardRates& rates) {
  if (outcome.isTimeUp || outcome.mode == GameMode::NONE || outcome.mode == GameMode::MakeYourDress)
    return {};
  const int stars = LevelStars(outcome.score);
  const float coinsPerStar = rates.coinsPerStar > 0 ? rates.coinsPerStar : 100;

  LevelReward reward;
  // Rounds up, so a rate of 12.5 at 7 stars pays 88 coins instead of 87.5.
  reward.base = {static_cast<int>(std::ceil(coinsPerStar * static_cast<float>(stars))),
                 DiamondsFor(outcome, rates.diamondsPerScore)};
  if (stars < kBonusStars) return reward;
  // The bonus comes on top of the base. With 8 stars, 100 coins per star and a multiplier of 2,
  // the base is 800, the bonus 1600 and the total 2400.
  reward.bonus = {reward.base.coins * rates.bonusMultiplier, reward.base.diamonds * rates.bonusMultiplier};
  // A challenge without a rival still keeps its bonus diamonds.
  if (outcome.mode == GameMode::SpecialChallenge && !outcome.isVersus) reward.bonus.coins = 0;
  return reward;
}

Payout::Amounts WinningBounty(std::span<const Qorv::DailyRewards::StoreReward> rows, int stars) {
  // Tries the row for the stars, then the first row, separately for each entry. With 0 stars the
  // first try is row -1 and is skipped. When neither row has the entry, the amount is 0.
  auto amount = [&](std::size_t entry) {
    for (int row : {stars - 1, 0})
      if (row >= 0 && row < std::ssize(rows) && entry < rows[row].Rewards.size())
        return rows[row].Rewards[entry].Amount;
    return 0;
  };
  return {amount(0), amount(1)};
}

int TakeRewardMultiplier() {
  const std::vector<int>& factors = RewardRules::GetRewardDoubleSequence();
  if (factors.empty()) return 1;
  // The remainder is taken on reading too, since the list may now be shorter than the count. With
  // factors 2, 3, 5 and a count of 4, place 1 is used, the factor is 3 and the next count is 2.
  const std::size_t place = RunState::RewardDoubleSequenceCount % factors.size();
  RunState::RewardDoubleSequenceCount = static_cast<int>((place + 1) % factors.size());
  // An entry that was no number must not wipe a reward out.
  return std::max(factors[place], 1);
}

std::string MultiplierPlacement(GameMode mode) {
  switch (mode) {
    case GameMode::SinglePlayer: return Placements::REWARD_BOX_ID_SP;
    case GameMode::Multiplayer: return Placements::REWARD_BOX_ID_MP;
    case GameMode::SpecialEvents:
      return Qorv::GameManager::IsVuvudorEdadeEvent
                 ? Formats::FormatTextWithSEEventShortName(Placements::REWARD_BOX_ID_FT)
                 : Placements::REWARD_BOX_ID_SE;
    case GameMode::SpecialChallenge: return Placements::REWARD_BOX_ID_SC;
    case GameMode::MakeYourDress: return Placements::REWARD_BOX_ID_MYD;
    default: return {};
  }
}

void ReportMultipliedReward(Payout::Amounts base, int times, bool isAttempt) {
  const std::string placement = MultiplierPlacement(CurrentLevel::mode);
  // This is the whole amount paid, not the extra: 800 coins three times are reported as 2400. The
  // bonus is no part of it.
  const int coins = base.coins * times;
  QorvFireBaseEvents::DoubleCoins(placement, 0, coins);
  QorvFireBaseEvents::RewardsByWatchVideo(placement, 0, coins, coins, base.diamonds * times, times,
                                          isAttempt);
  QorvFireBaseEvents::TotalCoinsEarned("video", coins);
  GAHelper::UserProperty("total_coins_earned", coins);
}
