#pragma once
// One step of the reward streak.
#include <vector>

#include "engine/core/event.h"
#include "engine/tween/tween.h"
#include "game/economy/prizes/prize_view.h"
#include "game/economy/store/store_slot.h"

enum class RelayVideoPackState { ReadyToClaim, Claimed, CannotClaim };

namespace engine {
class Button;
}

class WatchRelayVideoSlot : public StoreSlot {
 public:
  COMPONENT_TYPE(WatchRelayVideoSlot)
  engine::Ref<engine::Label> sequenceText, claimButtonText;
  engine::Ref<PrizeView> prize;
  engine::Ref<engine::Button> watchButton;
  engine::Ref<engine::Object> claimedIcon, cantClaimedIcon, selectedOutline, transitionGraphic;
  // The picture grows with the step; the last of each list serves all later ones.
  engine::Ref<engine::Image> currencyIcon;
  std::vector<engine::Ref<engine::Sprite>> coinIcons, diamondIcons, combinationIcons;
  engine::Ref<engine::Sprite> diamondIcon2;  // of a single diamond
  float selectionAnimationSpeed = 0.6f, selectionAnimationScale = 1.2f;

  engine::Event<int /*sequence*/, Payout::Amounts> OnWatchedVideo;

  void InitWatchVideoSlot(const std::vector<Qorv::DailyRewards::RewardType>& relayData, int sequence);
  void SetState(RelayVideoPackState state);
  void InitSlot() override;
  void OnClickBuyProduct() override;

 private:
  MyGame::CurrencyType Currency() const;  // none for both

  Payout::Amounts reward_;
  int _sequence = 0;
  engine::Tween heartbeat_;
};
