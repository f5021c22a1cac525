#pragma once
// The popup in which a code is typed, and that of its reward.
#include "engine/ui/text_field.h"
#include "game/economy/prizes/prize_flight.h"
#include "game/foundation/analytics_names.h"
#include "game/mini_games/rewards/held_prize.h"

class RedeemRewardPopup : public engine::Component {
 public:
  COMPONENT_TYPE(RedeemRewardPopup)
  engine::Ref<PrizeView> claimCoins, claimMultiplierCoins;
  engine::Ref<PrizeFlight> m_CoinAnimation;

  // Spends the code and pays its coins, in one step.
  void Init(const std::string& code, int coins);
  void Claim();
  void ClaimMultiplier();
  // The player leaves: what was not claimed stays plain.
  void CloseButtonHandler();

 private:
  bool Collect(bool isDoubled, const char* button);
  void Report(GameAction action, std::string_view button = {}) const;

  HeldPrize prize_;
};

class RedeemInstaPopup : public engine::Component {
 public:
  COMPONENT_TYPE(RedeemInstaPopup)
  static constexpr const char* RESOURCE_PATH = "mini_games/redeem";
  static inline engine::Ref<RedeemInstaPopup> instance;

  engine::Ref<engine::Object> content;
  engine::Ref<engine::TextField> codefield;
  engine::Ref<engine::Object> infoButton;
  engine::Ref<engine::Label> infoButtontText;
  engine::Ref<RedeemRewardPopup> redeemRewardPopup;

  void OnRedeemClicked();
  void OnClickInstagramButton();
  void HideInfoPopup() { infoButton->SetActive(false); }
  // By "close", "back", "device_back", or "close_reward" when the coins have arrived.
  void ClosePopup(std::string reason);

 private:
  void OnCreate() override;
  void Refuse(const char* message, const char* scenario);
};
