#pragma once
// The two pages of the result screen: the claim, and behind it the buttons that lead on.
#include <vector>

#include "engine/ui/button.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/persistence/payout.h"

class EndScreenUIScript : public engine::Component {
 public:
  COMPONENT_TYPE(EndScreenUIScript)

  // Shows the claim: what the level has brought, and what a tap makes of it.
  void ActivateAutoDoublerButton(Payout::Amounts plain, Payout::Amounts multiplied);
  // Of the claim button, and of the close button as well.
  void autoDoubleClaimButtonHandler();
  // Turns the page; only the first call does.
  void ActivateEndScreenUI();

  bool isDoubleCoinsActive = false;  // the reward was multiplied

  // The claim page is active until the reward has arrived.
  engine::Ref<engine::Object> interimScreenUIObject, endScreenUIObject;

  engine::Ref<engine::Object> claimAutoDoubleObject;
  engine::Ref<engine::Button> claimAutoDoubleButton;
  engine::Ref<engine::FadeGroup> closeButtonAutoDouble;
  engine::Ref<engine::Object> multiplierTag;
  engine::Ref<engine::Label> claimAutoDoubleCoinsText, claimAutoDoubleDiamondsText;
  engine::Ref<engine::Object> total;  // the reward and its bonus in one line
  engine::Ref<engine::Label> claimAutoDoubleDefaultCoinsText, claimAutoDoubleDefaultDiamondsText;
  engine::Ref<engine::Object> m_rewardsTextObject, m_rewardsClaimedTextObject;

  std::vector<engine::Ref<engine::Button>> navigationButtons;  // in the order in which they turn up
  engine::Ref<engine::FadeGroup> m_giftBoxCanvasGroup, m_promoCanvasGroup;

 private:
  engine::Routine RewardMultiplierAnimation(Payout::Amounts multiplied);
  engine::Routine OpenEndPage();
  engine::Routine ChoosePromotion();
  engine::Routine NavigationButtonsAnimation();
  engine::Routine PromotionAnimation();
};
