/*
 * Decides which ways out the panel of a locked item shows, and follows them. TrayContext::Now
 * tells which currency is asked for and whether it is lacking, from the open catalogue first and
 * from the styling screen otherwise. RefreshExchangeButtons hands this to one handler, whose
 * ManageExchangeButtons finds the buttons, shows or hides them and may turn a free-rewards button
 * into one for the swap. The same context names the source in the reports when a button is tapped.
 */
#include "game/economy/offers/more_offers_handler.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/ui/button.h"
#include "game/analytics/context.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/state.h"
#include "game/catalog_system/scene/panel.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/economy/store/store_scene.h"
#include "game/economy/store/swap_currency.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;
using MyGame::CurrencyType;
using Buttons = std::vector<Ref<Object>>;

COMPONENT(MoreOffersHandler, (m_moreOfferCTAs, m_freeRewardCTAs, m_exchangeCTAs),
          (OpenMoreOffers, OpenExchangeCoins, OpenFreeRewards))

namespace {

// Both names begin the access name given to StoreScene::Open, and the two access checks look for
// them at the start of storeAccessed. Neither may become a prefix of the other.
constexpr const char* kMoreOffers = "more_offers_button";
constexpr const char* kExchange = "exchange_coins_button";

Buttons Named(const Object& panel, std::initializer_list<std::string_view> names) {
  Buttons found;
  for (Button* button : panel.GetAllInChildren<Button>())
    if (std::ranges::count(names, button->GetObject()->name)) found.emplace_back(button->GetObject());
  return found;
}

void Show(const Buttons& buttons, bool isShown) {
  for (const auto& button : buttons) button->SetActive(isShown);
}

// The open catalogue, while its tray is up.
const CatalogInterface* CatalogueWithTray() {
  const auto& scene = CatalogSceneHandler::Instance;
  return scene && scene->catalogInterface->LockedPanelRoot()->IsActive() ? scene->catalogInterface.Get()
                                                                         : nullptr;
}

void OpenStore(const char* button, StoreSlot::Type section) {
  // Without a panel the default context applies, so the name ends in "sufficient_tray_diamonds". A
  // panel that lacks coins gives "more_offers_button_insufficient_tray_coins".
  const TrayContext context = TrayContext::Now().value_or(TrayContext());
  QorvFireBaseEvents::MoreOfferSource = context.Source();
  StoreScene::Open(fmt::format("{}_{}", button, context.Suffix()), section);
}

}  // namespace

std::optional<TrayContext> TrayContext::Now() {
  // The catalogue goes first, so it wins over a locked item on the styling screen. While its tray
  // is up an item must be selected, as its price type is read directly.
  if (const CatalogInterface* catalogue = CatalogueWithTray())
    return TrayContext{Qorv::GameManager::CurrentSelectedCatalogItem->amountType,
                       catalogue->IsInsufficientTrayActive()};
  const auto styling = analytics::Now().styling;
  if (!styling.locked) return std::nullopt;
  return TrayContext{styling.locked->currency, styling.lacksCurrency};
}

std::string TrayContext::Suffix() const {
  // Every currency but coins is named as diamonds here, and Source splits them the same way.
  return fmt::format("{}_{}", isInsufficient ? "insufficient_tray" : "sufficient_tray",
                     currency == CurrencyType::Coin ? "coins" : "diamonds");
}

GameScreen TrayContext::Source() const {
  using enum GameScreen;
  if (currency == CurrencyType::Coin)
    return isInsufficient ? insufficient_tray_coins_upsell : sufficient_tray_coins_upsell;
  return isInsufficient ? insufficient_tray_diamonds_upsell : sufficient_tray_diamonds_upsell;
}

bool MoreOffersHandler::IsMoreOffersStoreAccess() { return RunState::storeAccessed.starts_with(kMoreOffers); }
bool MoreOffersHandler::IsExchangeStoreAccess() { return RunState::storeAccessed.starts_with(kExchange); }

// --- Which buttons show ---

void MoreOffersHandler::OnCreate() { CatalogInterface::OnTrayHidden.Add(this, RefreshExchangeButtons); }

void MoreOffersHandler::RefreshExchangeButtons() {
  // Scenes that were loaded later lie on top.
  const auto shown = Object::FindAll<MoreOffersHandler>();
  if (shown.empty()) return;
  const CatalogInterface* catalogue = CatalogueWithTray();
  // Without an open catalogue the offers are allowed. With one, the catalogue decides.
  shown.back()->ManageExchangeButtons(TrayContext::Now(),
                                      !catalogue || catalogue->ShowLockedPanelOfferButtons());
}

void MoreOffersHandler::FindButtons() {
  const auto find = [this](Buttons& group, std::initializer_list<std::string_view> names) {
    // Drops references to buttons that are gone. A group is searched for by name only once nothing
    // is left in it, so what the scene has set takes precedence.
    std::erase_if(group, [](const Ref<Object>& button) { return !button; });
    if (group.empty()) group = Named(*GetObject(), names);
  };
  find(m_moreOfferCTAs, {"MoreOffersButton"});
  find(m_freeRewardCTAs, {"FreeRewardsButton"});
  find(m_exchangeCTAs, {"ExchangeCoinsButton", "ExchangeBtn"});
}

void MoreOffersHandler::ManageExchangeButtons(const std::optional<TrayContext>& context, bool showsOffers) {
  FindButtons();
  // The context is tested before it is read, and the cost of the swap is checked last. The result
  // is static, so it holds for the handler that decided last.
  canShowExchange = showsOffers && context && context->currency == CurrencyType::Diamond &&
                    context->isInsufficient && SwapManager::CanSwap(Tunables::SwapCurrencyCoinCost);
  Show(m_moreOfferCTAs, showsOffers);
  Show(m_exchangeCTAs, canShowExchange);
  // With a swap button of its own, the panel shows either that or the free rewards. Without one,
  // the free-rewards button stays visible and takes over the swap. So a player who lacks diamonds
  // but has the coins sees one of the two forms, never both.
  const bool hasOwnButton = !m_exchangeCTAs.empty();
  Show(m_freeRewardCTAs, showsOffers && !(hasOwnButton && canShowExchange));
  // While the offers are hidden the mode of the buttons stays as it was. The next call that shows
  // them sets it again.
  if (!showsOffers || hasOwnButton) return;
  for (const auto& button : m_freeRewardCTAs) ApplyButtonMode(*button, canShowExchange);
  // A separate button for free rewards, hidden while the others lead to the swap.
  Show(Named(*GetObject(), {"FreeRewardBtn"}), !canShowExchange);
}

void MoreOffersHandler::ApplyButtonMode(Object& button, bool exchangeMode) {
  // The set remembers which buttons were changed. Turning back does nothing to a button that is
  // not in it, so one that never led to the swap keeps the wiring and the label of the scene.
  if (exchangeMode) exchangeRewired_.insert(&button);
  else if (!exchangeRewired_.erase(&button)) return;
  button.Get<Button>()->ReplaceAll(
      [this, exchangeMode] { exchangeMode ? OpenExchangeCoins() : OpenFreeRewards(); });
  for (Label* label : button.GetAllInChildren<Label>())
    label->SetKey(exchangeMode ? "exchange_coins" : "free_rewards");
}

// --- Where they lead ---

void MoreOffersHandler::OpenMoreOffers() {
  using enum StoreSlot::Type;
  // Here a missing panel must read as None, not as the diamonds of the default context, so that
  // the store opens without a section.
  const CurrencyType currency = TrayContext::Now().value_or(TrayContext{CurrencyType::None}).currency;
  OpenStore(kMoreOffers, currency == CurrencyType::Coin      ? COIN
                         : currency == CurrencyType::Diamond ? DIAMOND
                                                             : NONE);
}

void MoreOffersHandler::OpenExchangeCoins() { OpenStore(kExchange, StoreSlot::Type::SWAPCURRENCY); }

void MoreOffersHandler::OpenFreeRewards() {
  // Read before the catalogue is closed below, because the context may come from its tray.
  const GameScreen source = TrayContext::Now().value_or(TrayContext()).Source();
  QorvFireBaseEvents::LogMiniGameRewardButton("tap", source, "free_coins");
  CatalogSceneHandler::CloseIfOpen();
  GoStraightTo(Place::free_rewards, {.from = std::string(NameOf(source))});
}
