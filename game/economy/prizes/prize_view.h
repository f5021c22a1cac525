#pragma once
// Shows what a reward holds: a row for each currency that is in it, and a picture of the heap.
#include <vector>

#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/foundation/rewards/store_reward.h"
#include "game/persistence/payout.h"

// What entries of a table give together.
Payout::Amounts AmountsOf(const std::vector<Qorv::DailyRewards::RewardType>& rewards);

class PrizeView : public engine::Component {
 public:
  COMPONENT_TYPE(PrizeView)
  engine::Ref<engine::Label> coinText, diamondText;  // each in a row of its own
  engine::Ref<engine::Object> between;               // shown when there are both; may be missing
  engine::Ref<engine::Image> pack;                   // may be missing
  engine::Ref<engine::Sprite> coinPack, diamondPack, currencyPack;

  void Show(const Payout::Amounts& amounts);
  engine::Object* CoinRow() const { return coinText->GetObject()->Parent(); }
  engine::Object* DiamondRow() const { return diamondText->GetObject()->Parent(); }
};
