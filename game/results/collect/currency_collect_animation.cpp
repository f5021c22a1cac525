/*
 * Claims a list of rewards at once and only then shows the money travelling, so stopping the show
 * does not undo the payment. ShowReward builds two sets of rows, plain and multiplied, and keeps a
 * second, unclaimed payout in multiplied_. DoubleCurrency claims that one with the factor
 * ShowReward took, so ShowReward has to come first. Both use Collect, which walks the rows and
 * waits for each flight.
 */
#include "game/results/collect/currency_collect_animation.h"

#include "engine/object/children.h"
#include "engine/ui/layout.h"
#include "game/economy/prizes/currency_rows.h"
#include "game/results/rewards/level_reward.h"

using namespace engine;
using MyGame::CurrencyType;
using Type = Qorv::DailyRewards::RewardType::Type;

COMPONENT(CurrencyCollectAnimation,
          (m_rewardCurrencyPrefab, m_rewardMultiplyPrefab, m_rewardContent, m_multiplyRewardContent,
           m_currencyTransactionAnim_Coin, m_currencyTransactionAnim_Diamond, m_rewardMultiplyText),
          (DoubleCurrency))

namespace {

void List(const CurrencyCollectAnimation::Rewards& rewards, int times, const Object& row, Object& rows) {
  DestroyChildren(rows);
  for (const auto& reward : rewards)
    Object::Copy(&row, &rows)
        ->Get<RewardCurrencyPrefab>()
        ->InitShowCurrency(reward.SelectedType, reward.Amount * times);
  // Collect starts in the same call as the plain list and hands its rows to the flights, so the
  // layout cannot wait for a later frame.
  Layout::RebuildNow(*rows.GetRect());
}

}  // namespace

void CurrencyCollectAnimation::ShowReward(const Rewards& rewards) {
  // Collect holds bare pointers to the rows, so it has to stop before List destroys them.
  StopRoutines();
  GetObject()->SetActive(true);
  m_currencyMultiply = TakeRewardMultiplier();
  m_rewardMultiplyText->SetKey(m_currencyMultiply > 2 ? "reward_tripled" : "reward_doubled");
  List(rewards, 1, *m_rewardCurrencyPrefab, *m_rewardContent);
  List(rewards, m_currencyMultiply, *m_rewardMultiplyPrefab, *m_multiplyRewardContent);

  Payout::Amounts amounts;
  for (const auto& reward : rewards) {
    if (reward.SelectedType == Type::COIN) amounts.coins = reward.Amount;
    if (reward.SelectedType == Type::DIAMOND) amounts.diamonds = reward.Amount;
  }
  multiplied_ = Payout(amounts);
  Payout(amounts).Claim();
  StartRoutine(Collect(m_rewardContent, amounts));
}

void CurrencyCollectAnimation::DoubleCurrency() {
  // A refused claim returns before StopRoutines, so a second tap leaves the running show alone.
  if (!multiplied_.Claim(m_currencyMultiply)) return;
  ReportMultipliedReward(multiplied_.Offered(), m_currencyMultiply, true);
  StopRoutines();
  StartRoutine(CollectMultiplied());
}

Routine CurrencyCollectAnimation::CollectMultiplied() {
  co_await Collect(m_multiplyRewardContent, multiplied_.Paid());
  MultiplyAnimComplete();
}

Routine CurrencyCollectAnimation::Collect(Ref<Object> rows, Payout::Amounts paid) {
  constexpr int kCoinIcons = 10, kMostIcons = 100;
  // Shared with the icons, which fly on when this is stopped.
  const auto coins = std::make_shared<MoneyUnderway>(CurrencyType::Coin, paid.coins);
  const auto diamonds = std::make_shared<MoneyUnderway>(CurrencyType::Diamond, paid.diamonds);
  for (RewardCurrencyPrefab* row : rows->GetAllInChildren<RewardCurrencyPrefab>()) {
    if (row->GetRewardType == Type::NONE || row->GetRewardAmount < 1) continue;
    const bool isCoin = row->GetRewardType == Type::COIN;
    const auto money = isCoin ? coins : diamonds;
    const Ref<CurrencyTransactionAnim> flight =
        isCoin ? m_currencyTransactionAnim_Coin : m_currencyTransactionAnim_Diamond;
    // A row of 250 diamonds sends 100 icons and one of 30 sends 30, while coins send 10 whatever
    // the amount. The callback counts down from there, for coins 10, 9 and so on.
    const int icons = isCoin ? kCoinIcons : std::min(row->GetRewardAmount, kMostIcons);
    flight->StartAnimation(money->Currency(), icons, row->GetObject(), nullptr, {},
                           [money, left = icons](bool) mutable { money->ArriveOneOf(left--); });
    // Rows of one currency share a flight object, so the next row waits until it is free.
    co_await Until([flight] { return flight->HasFinished; });
  }
}
