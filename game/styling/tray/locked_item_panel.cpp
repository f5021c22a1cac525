/*
 * Runs the panel for an item that is tried on before it is owned. Offer puts the row's price entry
 * and video count on the styling screen, and CheckTrayLogic compares price and balance and draws
 * the result. From there the player buys the item or goes to the store, watches videos that lower
 * the price or unlock it, or closes the panel and loses the item. The steps share the screen's
 * locked item, so Offer must have set it first. While the panel is open, a change of balance or
 * language draws it again.
 */
#include "game/styling/tray/locked_item_panel.h"

#include "game/analytics/context.h"
#include "game/analytics/events/item_tray.h"
#include "game/analytics/events/styling_extras.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/events/video_unlock.h"
#include "game/economy/offers/more_offers_handler.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved.h"
#include "game/persistence/spending.h"
#include "game/services/achievements/achievements.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/watch_video_for_discount_button.h"

using namespace engine;
using MyGame::CurrencyType;
using MyGame::GameVariables;

COMPONENT(LockedItemPanel,
          (lockedText, lockedItemCostText, lockedScoreTxt, currencyIcon, coin, diamond, discountButton,
           m_ingameRVRelayPanel),
          (OnGetButton, hideLockScreen))

// The player leaves the panel without the item: by closing it, or for the store.
static void ReportLeaving(bool isForCoins) {
  const LockedItemCategory& item = LockedItem();
  // For a coin item this is the balance that paying the full price would leave, below zero when
  // money is short: 300 coins against a price of 500 give -200.
  QorvFireBaseEvents::Assets(item.itemName, InGameScript::instance->ItemType,
                             Saved::CoinBalance - item.currencyValue, !isForCoins, isForCoins);
}

// Depends only on its arguments and two saved switches. For 500 coins lowered to 400 with a video
// on offer, switch value 1 gives "getWenoughcoins" with 500, any other "buyOrUseCoins" with 400.
// Without a video the amount is the full price either way.
LockedItemPanel::Prompt LockedItemPanel::PromptFor(const LockedItemCategory& item, int reducedPrice,
                                                   bool offersVideo) {
  const bool isCoin = item.IsCoin();
  const int price = item.currencyValue;
  if (offersVideo) {
    if (Saved::SufficentTrayTextWVideoType == 1)
      return {isCoin ? "getWenoughcoins" : "getWenoughdiamonds", price};
    // Picks the singular text: 3 diamonds lowered to 1 give "buyOrUseDiamond". Coins have no
    // singular form here.
    const bool isOne = reducedPrice < 2 || item.IsSingularDiamond();
    return {isCoin ? "buyOrUseCoins" : isOne ? "buyOrUseDiamond" : "buyOrUseDiamonds", reducedPrice};
  }
  if (Saved::SufficentTrayTextWOVideoType == 1) return {isCoin ? "enoughcoins" : "enoughdiamonds", price};
  return {isCoin ? "youneedtext" : price < 2 ? "you_need_diamond" : "you_need_diamonds", price};
}

void LockedItemPanel::OnEnable() {
  // Videos, swaps and the store all end in another balance.
  Saved::CoinBalance.changed.Add(this, [this](int) { UpdateCurrecny(); });
  // The new balance that is passed in is ignored, because drawing reads price and balance afresh.
  Saved::DiamondBalance.changed.Add(this, [this](int) { UpdateCurrecny(); });
  TextLocalization::LocalizationChanged.Add(this, &LockedItemPanel::UpdateCurrecny);
}

// Takes back what OnEnable added, by the same key. Left in place, the handlers would pile up with
// each opening.
void LockedItemPanel::OnDisable() {
  Saved::CoinBalance.changed.RemoveAll(this);
  Saved::DiamondBalance.changed.RemoveAll(this);
  TextLocalization::LocalizationChanged.RemoveAll(this);
  // Hiding the panel resets this flag, so OnGetButton has to read it before it calls HandleUI.
  event_notEnoughOpen = false;
  WatchVideoForDiscountButton::onVideoWatchedForItem.clear();
}

// --- Showing ---

const LockedItemCategory& LockedItem() { return *InGameScript::instance->lockedItemCategory; }

void LockedItemPanel::Offer(const Table& row) {
  InGameScript& screen = *InGameScript::instance;
  // Null when the item has no price. HandleUI does not read the locked item, so it can still be
  // called then.
  screen.lockedItemCategory = Qorv::GameManager::GetItemCost(row.label());
  screen.VideoCount = row.VideoCount();
  if (!screen.lockedItemCategory) return HandleUI();  // what has no price is not locked
  // Steps that were begun go on, and the price stays the one that they showed.
  m_ingameRVRelayPanel->GetObject()->SetActive(false);
  // Decided before CheckTrayLogic, because Price uses the relay's rule just while this panel is
  // showing.
  if (screen.VideoCount > 0) m_ingameRVRelayPanel->Display();
  CheckTrayLogic();
}

// Both rules start from the full price and the number of videos, so asking again does not lower
// the price twice.
int LockedItemPanel::Price() const {
  const int videos = InGameScript::instance->VideoCount;
  if (IsDiscountRVRelayActive())
    return PriceRules::GetItemPriceInRelay(LockedItem().currencyValue, LockedItem().itemName,
                                           LockedItem().currencyType, videos);
  return PriceRules::GetItemPrice(LockedItem().currencyValue, LockedItem().currencyType, videos);
}

// A balance equal to the price is enough: 50 diamonds buy an item for 50.
void LockedItemPanel::CheckTrayLogic() {
  displayLockedScreen(Price(), QorvPlayerState::GetCurrencyBalance(LockedItem().currencyType) >= Price());
}

// The check matters because CheckTrayLogic opens the panel. Without it, a video count set while
// the panel is closed would bring it up.
void LockedItemPanel::UpdateCurrecny() {
  if (IsActive()) CheckTrayLogic();
}

void LockedItemPanel::displayLockedScreen(int price, bool isAffordable) {
  const LockedItemCategory& item = LockedItem();
  GetObject()->SetActive(true);
  event_notEnoughOpen = !isAffordable;
  RunState::InGameVideoFrom = isAffordable ? 2 : 1;
  RunState::VideoSource = "ingame_asset_tray";
  RunState::FirebaseItemName =
      GameVariables::GetCategoryName(GameVariables::GetCategoryFromItemName(item.itemName));
  QorvFireBaseEvents::AD_FOR = item.IsCoin() ? "_coin" : "_diamond";

  // Judged by the full price, so the offer does not vanish as videos lower the amount to pay.
  const bool offersVideo = Saved::HandleOutfitUnlockByViedo == 1 &&
                           PriceRules::UnlockItemVideoThreshold(item.currencyValue, item.currencyType);
  const auto [key, amount] = PromptFor(item, price, offersVideo);
  lockedText->SetText(Translated(key, amount));
  lockedItemCostText->SetText(std::to_string(price));
  currencyIcon->SetSprite(item.IsCoin() ? coin.Get() : diamond.Get());
  // Counted from the lowered price: 80 to pay and 50 in hand show 30 missing. When the balance
  // suffices the line stays empty.
  const int missing = price - QorvPlayerState::GetCurrencyBalance(item.currencyType);
  lockedScoreTxt->SetText(isAffordable ? "" : Translated("locked_missing", missing));
  discountButton->SetActive(offersVideo);
  if (offersVideo) discountButton->InitDiscountVideoButton();
  if (IsDiscountRVRelayActive()) m_ingameRVRelayPanel->Display();
  MoreOffersHandler::RefreshExchangeButtons();
}

// Hides the panel itself because RemoveLockedItem can return before it does so. The Clear button
// comes last, since it depends on what is still worn.
void LockedItemPanel::hideLockScreen() {
  ReportLeaving(false);
  Hide();
  InGameScript::instance->RemoveLockedItem();
  InGameScript::instance->HandleClearButtonAfterDelete();
}

// --- Videos ---

void InGameScript::ShowVideoCount(int videos) {
  // Stored first, since Price reads the count from the screen when the panel draws itself again.
  VideoCount = videos;
  lockedPopUpPanel->UpdateCurrecny();
}

void InGameScript::RefreshLockedItem() { lockedPopUpPanel->UpdateCurrecny(); }

void InGameScript::CloseLockedItem() {
  // A closed panel is left alone, or a departure would be reported that never took place.
  if (lockedPopUpPanel->IsActive()) lockedPopUpPanel->hideLockScreen();
}

bool LockedItemPanel::IsDiscountRVRelayActive() const {
  return m_ingameRVRelayPanel->GetObject()->IsActive();
}

void LockedItemPanel::ShowRVDRelayTray() {
  // Follows Display, so that the price is worked out by the relay's rule.
  m_ingameRVRelayPanel->Display();
  CheckTrayLogic();
  InGameRVRelayPanel::Report(GameAction::shown);
}

void LockedItemPanel::OnVideoWatchedCallback(const Table& row) {
  const std::string& type = InGameScript::instance->ItemType;
  // Each counted video is reported with true; the one that unlocks the item is reported a second
  // time with false.
  QorvFireBaseEvents::AssetUnlockByVideo(row.VideoCount(), true, type, row.label());
  if (!row.IsUnlocked()) return;
  QorvFireBaseEvents::AssetUnlockByVideo(row.VideoCount(), false, type, row.label());
  QorvFireBaseEvents::IngameVideoUnlockItem(row.VideoCount(), type, row.label(), row.VideoCount_Rewarded(),
                                            row.VideoCount_Interstitial());
  Achievements::OnItemUnlocked(false);
  HandleUI();
}

// --- Getting the item ---

void LockedItemPanel::OnGetButton() {
  InGameScript& screen = *InGameScript::instance;
  const LockedItemCategory& item = LockedItem();
  const MyGame::Category category = GameVariables::GetCategoryFromItemName(item.itemName);
  const std::string& word = RunState::FirebaseItemName;
  QorvFireBaseEvents::TriggerIngameGetButton(screen.ItemType, word, item.itemName);
  // Too little money leads to the store and nothing is spent. The panel is not hidden here, so a
  // top-up redraws it through the balance handlers.
  if (event_notEnoughOpen) {
    if (item.IsCoin()) ReportLeaving(true);
    return StoreScene::Open(CurrentLevel::mode == GameMode::Multiplayer ? "se_asset_popup"
                                                                        : "sd_asset_popup");
  }

  // Kept in a variable, so that the sum reported and the sum spent are the same whatever HandleUI
  // changes.
  const int price = Price();
  QorvFireBaseEvents::AssetsUnlockSpecific(item.itemName, word, price, item.currencyType, screen.ItemType);
  // Closing first removes the balance handlers. Otherwise paying 50 out of 60 would redraw the
  // panel with 10 in hand, as if the item could not be afforded.
  HandleUI();
  // Held in a named variable until the method ends, so it outlives the unlocking below; an unnamed
  // result would be destroyed at the end of this line.
  const SavedStep purchase = Spend(item.currencyType, price);
  QorvPlayerState::UnlockItem(category, item.itemName, false);
  QorvPlayerState::SetItemUnlockedByCoin(item.itemName);
  Qorv::GameManager::UpdatePurchasedItem(category, item.itemName);
  Achievements::OnItemUnlocked(true);
}

void LockedItemPanel::HandleUI() {
  InGameScript& screen = *InGameScript::instance;
  Hide();
  // From here on the item belongs to the look, and a later RemoveLockedItem must not take it off.
  screen.lockedItemApplied = false;
  screen.ShowSideCanvas();
  screen.MarkCanvasUsedByPlayer(screen.OpenCategory());
  InGameScript::OnUpdateMandatoryItem.Raise(false, 0);
  screen.RefreshDoneButtons();
}
