#pragma once
// Another way to present a day of the chain: boxes that shake in turn, then the opened one with its entries. The
// scene "DailyGiftBoxes" shows both panels; nothing in the game opens it.
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/image.h"
#include "game/economy/prizes/currency_rows.h"
#include "game/persistence/payout.h"
#include "game/ui/flights/currency_transaction_anim.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"

class DailyRewardGiftBoxUI : public engine::Component {
 public:
  COMPONENT_TYPE(DailyRewardGiftBoxUI)
  int giftBoxId = 1;  // counted from 1
  engine::Ref<engine::Image> m_giftImage;
  std::vector<engine::Ref<engine::Sprite>> m_giftBoxClose, m_giftBoxOpen;
  bool m_isCloseBox = false;
  std::string reward_Id;  // key of the group that it stands for

  // Shows that box, open.
  void SetBox(int boxId);
  void ShakeAnimation(std::function<void()> onComplete);
  void OnEnable() override;

 private:
  void Show(const std::vector<engine::Ref<engine::Sprite>>& pictures);
};

class DailyRewardsCollectUI : public engine::Component {
 public:
  COMPONENT_TYPE(DailyRewardsCollectUI)
  std::vector<engine::Ref<DailyRewardGiftBoxUI>> dailyRewardGiftBoxes;
  engine::Ref<engine::Label> m_dayText;

  void InitRewardsCollection(const std::string& setKey,
                             const std::vector<Qorv::DailyRewards::StoreReward>& groups);
  // Below the count; none comes twice before all have come.
  int GetRandomIndex(int count);
  void HidePanelTrans(std::function<void(bool isOpen)> callback);
  void OnClickCloseButton();
  void OnEnable() override { ShakeNext(); }

 private:
  void ShakeNext();
  std::vector<int> undrawn_;
};

class DailyRewardsCollectedUI : public engine::Component {
 public:
  COMPONENT_TYPE(DailyRewardsCollectedUI)
  engine::Ref<engine::Object> m_rewardCurrencyPrefab, m_rewardPanel;
  engine::Ref<engine::Object> m_doubleItButton, m_rewardDoubledText, m_particleSystemEffect;
  engine::Ref<DailyRewardGiftBoxUI> m_rewardGiftBox;
  engine::Ref<CurrencyTransactionAnimTqx> m_currencyTransactionAnim_Coin;
  engine::Ref<CurrencyTransactionAnim> m_currencyTransactionAnim_Diamond;

  // Pays the entries and shows them.
  void RewardCollected(int boxId, const std::vector<Qorv::DailyRewards::RewardType>& rewards);
  // A video pays them once more.
  void OnClickDubleItButton();
  void OnClickCloseButton();

 private:
  void GiveDoubleCoins();
  void Pay(Payout& payout);
  engine::Routine Collect(MoneyUnderway coins, MoneyUnderway diamonds);

  Payout second_;
};

// Feeds the two panels with days of the built-in chain, a box for each, for whoever wants to look at them.
class DailyGiftBoxesShow : public engine::Component {
 public:
  COMPONENT_TYPE(DailyGiftBoxesShow)
  engine::Ref<DailyRewardsCollectUI> collect;
  engine::Ref<DailyRewardsCollectedUI> collected;

  void Open(int boxId);
  void OnStart() override;

 private:
  std::vector<Qorv::DailyRewards::StoreReward> groups_;
};
