#pragma once
// The end of a level: counts the finds, pays for them once, and offers more lives, another try or the next level.
#include "engine/ui/fade_group.h"
#include "game/economy/prizes/prize_flight.h"

namespace QorvPlugin::STD {

class GameplayCompletePopup : public engine::Component {
 public:
  COMPONENT_TYPE(GameplayCompletePopup)
  static GameplayCompletePopup* OpenPopup(engine::Object* parent);

  engine::Ref<engine::FadeGroup> controls;  // takes no taps during the reveal and while coins fly
  engine::Ref<engine::Object> wonText, loseText, celebration;
  engine::Ref<engine::Object> counterGroup, pictureGroup;
  engine::Ref<engine::Label> foundCountText, plusLivesText;
  engine::Ref<engine::Image> mainImage;
  engine::Ref<engine::Object> foundSpotPrefab;
  engine::Ref<engine::Object> closeBtn, nextBtn, playAgainBtn, claimBtn, claim2XBtn, getMoreLivesBtn;
  engine::Ref<PrizeView> claimReward, claim2XReward, rewardEarned;
  engine::Ref<PrizeFlight> flight;
  float duration = 0.3f;  // of each step of the reveal

  void OnClickClaimButton();
  void OnClickClaim2XButton();
  void OnClickMoreLivesButton();
  void OnClickNextButton();
  void OnClickPlayAgainButton();
  void OnClickCloseButton() { DirectClosePopup("close"); }
  void OnClickBackButton() { DirectClosePopup("back"); }
  void OnClickDeviceBackButton();

 private:
  void ShowPopup();
  engine::Routine Reveal();
  bool CollectRewards(bool isBonus);
  void ShowCollected();
  void OfferVideo(const char* placement, const char* itemName, bool paysMoney, std::function<void()> pay);
  void DirectClosePopup(const char* button);
  void TriggerFirebaseEvent(const char* action, const char* buttonName) const;

  bool animationStarted = true, isBonusCollected = false;
  bool isFlying_ = false, isLeaving_ = false;
};

}  // namespace QorvPlugin::STD
