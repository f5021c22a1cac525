#pragma once
// Which code counts when.
#include <span>

#include "engine/time/date_time.h"
#include "game/gamedata/tables/redeem_code_config.h"

namespace MiniGames::RedeemInstaCode {

// The coins that a code brings at a moment in UTC. It is compared letter by letter, and counts for the 24 hours
// after its date. None for any other text or time.
std::optional<int> CoinsFor(std::span<const RewardSet> sets, std::string_view code,
                            const engine::DateTime& utcNow);

}  // namespace MiniGames::RedeemInstaCode
