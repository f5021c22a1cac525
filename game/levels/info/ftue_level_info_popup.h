#pragma once
// The mentor's two tips about a level's card, which a new player gets while the first card appears. The
// card's sequence waits for the messages "Ftue1Seen" and "Ftue2Seen".
#include "engine/ui/fade_group.h"

class FTUELevelInfoPopup : public engine::Component {
 public:
  COMPONENT_TYPE(FTUELevelInfoPopup)
  engine::Ref<engine::Object> ftueLevelDescription, ftueCustomerRequest;  // tips 1 and 2
  engine::Ref<engine::FadeGroup> ftueGradientPatch;
  engine::Ref<engine::Object> ftueStaticCRDescription;  // stays on the first card

  // The card has come to the place of a tip: shows the tip when it is due, else lets the card go on.
  void Reach(int tip);
  void ShowFTUELevelDescription();
  void ShowFTUECustomerRequest();
  void ShowStaticFTUEDescrtiption() { ftueStaticCRDescription->SetActive(true); }
  void OnClickOkayButton();
  // Lets the steps go on that wait for a tip.
  static void Pass(int tip);

 private:
  void Show(int tip);
  void ActivateGradient();

  int currentTipNumber = 0;  // which is on the screen or on its way; 0 for none
  bool shownFTUE1inCurrentSession = false;
};
