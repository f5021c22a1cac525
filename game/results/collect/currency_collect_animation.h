#pragma once
// Pays a list of rewards and shows it: a row for each, from which the money flies to the header. The list can
// then be paid once more, multiplied. The scene "ResultEffects" shows it at work.
#include <vector>

#include "engine/ui/label.h"
#include "game/foundation/rewards/store_reward.h"
#include "game/persistence/payout.h"
#include "game/ui/flights/currency_transaction_anim.h"

class CurrencyCollectAnimation : public engine::Component {
 public:
  COMPONENT_TYPE(CurrencyCollectAnimation)
  using Rewards = std::vector<Qorv::DailyRewards::RewardType>;

  // Of two entries of a currency the last is paid.
  void ShowReward(const Rewards& rewards);
  // On top of the first payment; once for each list.
  void DoubleCurrency();

  engine::Ref<engine::Object> m_rewardCurrencyPrefab, m_rewardMultiplyPrefab;
  engine::Ref<engine::Object> m_rewardContent, m_multiplyRewardContent;
  engine::Ref<CurrencyTransactionAnim> m_currencyTransactionAnim_Coin, m_currencyTransactionAnim_Diamond;
  engine::Ref<engine::Label> m_rewardMultiplyText;
  engine::Event<> MultiplyAnimComplete;

 private:
  // The counters wait for all that was paid, and get it row by row.
  engine::Routine Collect(engine::Ref<engine::Object> rows, Payout::Amounts paid);
  engine::Routine CollectMultiplied();

  Payout multiplied_;
  int m_currencyMultiply = 1;
};
