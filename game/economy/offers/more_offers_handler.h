#pragma once
// The ways out that the panel of a locked item offers: to the store, to the free rewards, or to the swap of
// coins for diamonds. It stands on the panel, finds the buttons by their names and shows those that help.
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

// What the open panel asks of the player. Without a panel: diamonds, of which there are enough.
struct TrayContext {
  MyGame::CurrencyType currency = MyGame::CurrencyType::Diamond;
  bool isInsufficient = false;

  static std::optional<TrayContext> Now();
  std::string Suffix() const;
  GameScreen Source() const;
};

class MoreOffersHandler : public engine::Component {
 public:
  COMPONENT_TYPE(MoreOffersHandler)
  // The last decision: the player lacks diamonds and has the coins for a swap.
  static inline bool canShowExchange = false;
  // Has the panel that is shown decide anew.
  static void RefreshExchangeButtons();
  // How the store was opened.
  static bool IsMoreOffersStoreAccess();
  static bool IsExchangeStoreAccess();

  // A group that the scene leaves empty is found by name.
  std::vector<engine::Ref<engine::Object>> m_moreOfferCTAs, m_freeRewardCTAs, m_exchangeCTAs;

  void ManageExchangeButtons(const std::optional<TrayContext>& context, bool showsOffers = true);
  void OpenMoreOffers();
  void OpenExchangeCoins();
  void OpenFreeRewards();

  void OnCreate() override;

 private:
  void FindButtons();
  void ApplyButtonMode(engine::Object& button, bool exchangeMode);

  std::set<const engine::Object*> exchangeRewired_;  // free-rewards buttons that lead to the swap
};
