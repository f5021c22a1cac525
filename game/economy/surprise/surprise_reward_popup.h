#pragma once
// The surprise gift at the start of a level: a set of coins and diamonds, or a larger one for a video. However
// the player leaves it, one set is paid.
#include <functional>
#include <string>
#include <vector>

#include "game/economy/prizes/prize_flight.h"

class PopupTransaction;

namespace Qorv::SupriseReward {

class SurpriseRewardPopup : public engine::Component {
 public:
  COMPONENT_TYPE(SurpriseRewardPopup)
  // The callback hears when it has closed.
  static SurpriseRewardPopup* ShowPopup(engine::Object* parent, std::function<void()> callback = {});

  engine::Ref<engine::Image> modelImage;
  engine::Ref<engine::Label> headerText, descriptionText1, descriptionText2;
  std::vector<std::string> headerKeys, description1Keys, description2Keys;  // one for each look
  engine::Ref<PrizeView> claimPrize, bonusPrize;
  engine::Ref<PrizeFlight> flight;
  engine::Ref<PopupTransaction> transition;

  void OnClickClaimButton() { Claim("claim"); }
  void OnClickCloseButton() { Claim("close_claim"); }
  void OnDeviceBackButton() { Claim("back_claim"); }
  void OnClickBonusButton();

 private:
  void OnCreate() override;
  void Dress(int look);
  void Claim(const char* button);
  void CollectRewards(bool isBonus);
  void ClosePopup();

  std::function<void()> OnPopupCloseEvent;
  bool isCollected_ = false;
};

}  // namespace Qorv::SupriseReward
