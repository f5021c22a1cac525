#pragma once
// The popup of the daily reward, the scene "DailyReward": the day's reward, or a larger one for a video. The
// player is always paid, once: closing it takes what was asked for last.
#include <string>
#include <vector>

#include "game/economy/daily/reward_collection.h"
#include "game/economy/prizes/gift_opening.h"
#include "game/economy/prizes/prize_flight.h"

namespace engine {
class Canvas;
}
class PopupTransaction;

class DailyRewardsScene : public engine::Component {
 public:
  COMPONENT_TYPE(DailyRewardsScene)
  static inline engine::Ref<DailyRewardsScene> Instance;
  static inline std::string OpenedFromSource = "auto";  // for the reports

  engine::Ref<engine::Canvas> m_ThisCanvas;
  engine::Ref<PopupTransaction> m_popupTransaction;
  engine::Ref<engine::Object> m_collectPanel, m_collectedPanel, m_claimButton, m_bonusButton;
  engine::Ref<engine::Object> invitation;  // around the closed box
  engine::Ref<PrizeView> dayPrize, bonusPrize, claimedPrize;
  engine::Ref<GiftOpening> giftBox;
  engine::Ref<PrizeFlight> flight;
  engine::Ref<engine::Object> m_coinShowerEffects, m_diamondShowerEffects;
  engine::Ref<engine::Object> days, dayMarker;  // a row with a copy of the marker for each set of the chain

  void OnClickCollectButton();
  void OnClickCollectDouble();
  void OnClickCloseButton();
  // For the store, which may lie over it.
  void ToggleDailyRewardView(bool isVisible);

  void OnCreate() override;
  void OnStart() override;

 private:
  void ShowDays();
  void Offer(bool bonus);
  void Collect2XRewards();
  engine::Routine Collect(MoneyUnderway coins, MoneyUnderway diamonds);
  void StartCollecting();
  void RewardClaimed();
  void Report(const char* action) const;
  void Closed(bool wasUnclaimed);

  Qorv::DailyRewards::RewardSet set_;
  Payout reward_;
};
