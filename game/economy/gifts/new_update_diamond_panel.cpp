/*
 * Offers the player the diamonds of Saved::InGameDiamond through one Payout: enabling the panel
 * opens the gift and shows its amount, the claim button takes it, and a flight then counts the
 * label down and closes the popup.
 */
#include "game/economy/gifts/new_update_diamond_panel.h"

#include "engine/settings/settings.h"
#include "game/analytics/events/store.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/flights/currency_transaction_anim.h"
#include "game/ui/popups/popup.h"

COMPONENT(NewUpdateDiamondPanel, (m_diamondText, m_currencyTransactionAnim), (OnClickClaimButton))

void NewUpdateDiamondPanel::OnEnable() {
  gift_ = Payout({.diamonds = Saved::InGameDiamond}, [] {
    QorvPlayerState::SetDiamondUpdateShown(true);
    engine::Settings::Save();
  });
  m_diamondText->SetText(std::to_string(gift_.Offered().diamonds));
}

void NewUpdateDiamondPanel::OnClickClaimButton() {
  // A refused claim ends here, so it sends no report and starts no flight.
  if (!gift_.Claim()) return;
  QorvFireBaseEvents::DisplayDiamondUpdate("claim");
  m_currencyTransactionAnim->Carry(
      {MyGame::CurrencyType::Diamond, gift_.Paid().diamonds}, nullptr,
      [this] { GetInParents<PopUp>()->Close(); },
      [this](int left) { m_diamondText->SetText(std::to_string(left)); });
}
