// What the discount rules answer to the floors below them.
#include "game/ads/discount/handler.h"
#include "game/analytics/state.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/owners.h"
#include "game/gamedata/manager/owners.h"
#include "game/persistence/owners.h"

using MyGame::CurrencyType;
using Qorv::DiscountBonusReward::Handler;

namespace {

// Looked up anew at each call, so the answers follow the mode of the current level. Null when no
// rule covers it.
auto* RuleNow() { return Handler::GetDiscountInfo(CurrentLevel::mode); }

// Its initializer sets the hooks as the program starts; the value itself is not needed.
[[maybe_unused]] const bool isConnected = [] {
  Qorv::Ask().startDiscounts = Handler::Init;
  persistence::Ask().isVideoDiscountOffered = [] { return RuleNow() != nullptr; };
  analytics::Ask().discountPrice = [](int videos) -> std::optional<int> {
    // The rule holds the steps of the price it was last asked about. Without steps
    // GetDiscountPrice would throw.
    if (!RuleNow() || RuleNow()->IsEmpty()) return std::nullopt;
    return RuleNow()->GetDiscountPrice(videos);
  };
  // StepsOf works on a copy, so this question leaves the rule's stored steps alone, while
  // relayPrice replaces them.
  foundation::Ask().relayVideoCount = [](int price, CurrencyType currency) -> std::optional<int> {
    if (!RuleNow()) return std::nullopt;
    return RuleNow()->StepsOf(price, currency).GetVideoCount();
  };
  foundation::Ask().relayPrice = [](const std::string& item, int price, CurrencyType currency) {
    const int lowered = Handler::CalculateItemRelayCurrencyValue(item, price, currency);
    // Negative means no price; 0 is a valid one.
    return lowered >= 0 ? std::optional(lowered) : std::nullopt;
  };
  return true;
}();

}  // namespace
