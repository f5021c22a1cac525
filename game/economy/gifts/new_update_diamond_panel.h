#pragma once
// Diamonds for a player who has updated the game, once: the panel "NewDiamondUpdate" of the scene "PopUp".
#include "engine/ui/label.h"
#include "game/persistence/payout.h"

class CurrencyTransactionAnim;

class NewUpdateDiamondPanel : public engine::Component {
 public:
  COMPONENT_TYPE(NewUpdateDiamondPanel)
  static bool IsDiamondUpdatePanelActive() { return engine::Object::FindAny<NewUpdateDiamondPanel>(); }

  engine::Ref<engine::Label> m_diamondText;  // those still to fly
  engine::Ref<CurrencyTransactionAnim> m_currencyTransactionAnim;

  void OnClickClaimButton();
  void OnEnable() override;

 private:
  Payout gift_;
};
