#pragma once
// Carries what a payout has paid from the rows that showed it to the counters.
#include <functional>

#include "game/economy/prizes/prize_view.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"

class PrizeFlight : public engine::Component {
 public:
  COMPONENT_TYPE(PrizeFlight)
  engine::Ref<CurrencyTransactionAnimTqx> coinAnimation, diamondAnimation;

  // The end is told when both currencies have arrived; at once when nothing was paid.
  void Carry(const Payout::Amounts& paid, const PrizeView& from, std::function<void()> onEnd = {});
};
