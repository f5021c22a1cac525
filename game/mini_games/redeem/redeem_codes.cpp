/*
 * Looks a code up in the reward table and returns its coins while its day lasts.
 */
#include "game/mini_games/redeem/redeem_codes.h"

#include <algorithm>

using engine::DateTime;

namespace MiniGames::RedeemInstaCode {

std::optional<int> CoinsFor(std::span<const RewardSet> sets, std::string_view code, const DateTime& utcNow) {
  const auto set = std::ranges::find(sets, code, &RewardSet::Key);
  if (set == sets.end() || set->Rewards.empty()) return std::nullopt;
  std::optional<DateTime> start = DateTime::Parse(set->Date);
  if (start && start->kind == DateTime::Kind::Local) start = start->ToUtc();
  // Both ends are excluded: from a start at 10:00, neither that moment nor 10:00 a day later
  // counts.
  if (!start || utcNow <= *start || utcNow >= *start + std::chrono::hours(24)) return std::nullopt;
  return set->Rewards.back().Amount;
}

}  // namespace MiniGames::RedeemInstaCode
