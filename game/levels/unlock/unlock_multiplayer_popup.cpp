/*
 * Sells all versus levels at once, or congratulates on levels that have opened. Each time the
 * panel is enabled, ShowPanel reads the argument of its scene and shows either the end screen
 * panel or the offer, which compares the configured price with the player's balance. A purchase
 * moves on to the alert panel, whose button leads to the levels. The buttons act differently over
 * the home screen and over a result, so they ask which of the two is open.
 */
#include "game/levels/unlock/unlock_multiplayer_popup.h"

#include "engine/core/event.h"
#include "engine/core/log.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/item_tray.h"
#include "game/analytics/events/store.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/ui/popups/popup.h"

using namespace engine;
using MyGame::CurrencyType;
using Qorv::GameManager;

COMPONENT(UnlockMultiplayerPopup,
          (unlockPanel, unlockedAlertPanel, unlockedEndScreenPanel, topDescriptionText, bottomDescriptionText,
           walletValue, unlockNowButton, buyNowButton),
          (OnClickUnlockNow, OnClickBuyNow, OnClickPlaySP, OnClickPlayOnUnlock, OnClickCloseButton))

namespace {

// What opening all versus levels costs.
struct Price {
  // The cost is copied when a Price is made, while Balance asks the player's state at each call.
  // One Price thus keeps the same cost through a whole click or display.
  const CurrencyType currency = GameDatas::MPUnlockConfig.UnlockCurrencyType;
  const int amount = GameDatas::MPUnlockConfig.UnlockCurrencyAmount;

  bool IsCoins() const { return currency == CurrencyType::Coin; }
  int Balance() const { return QorvPlayerState::GetCurrencyBalance(currency); }
  // A balance equal to the price is enough: 50 held against 50 asked passes, 49 does not. With no
  // currency set nothing can be bought, even at an amount of 0.
  bool IsAffordable() const { return currency != CurrencyType::None && Balance() >= amount; }
};

// Whole sentences for each currency: its name cannot simply be put in, since most languages inflect it.
struct Wording {
  const char *balance, *offer, *tooDear;
};
constexpr Wording kInCoins{"you_have_coins", "usecash", "needcash"};
constexpr Wording kInDiamonds{"you_have_diamonds", "usediamonds", "needdiamonds"};

}  // namespace

// Besides OnEnable, a click on unlock that finds the balance too low comes here to draw the offer
// again, so "shown" can be reported more than once for one visit.
void UnlockMultiplayerPopup::ShowPanel() {
  QorvFireBaseEvents::DisplayMPLockPopup("shown", "");
  const std::string& panel = GetObject()->GetScene()->argument;
  if (panel != Strings::POPUP_MULTIPLAYER_UNLOCK_ENDSCREEN)
    return ShowOffer(panel == Strings::POPUP_MULTIPLAYER_UNLOCK_MORE);
  ShowOnly(unlockedEndScreenPanel.Get());
  // A stored 2 is left as it is; any other value becomes 1.
  if (Saved::MP_CONGRATS_SHOWN != 2) Saved::MP_CONGRATS_SHOWN = 1;
  QorvFireBaseEvents::DisplayCongratulationsPopup("endscreen", "shown", "");
}

// The panel is matched by its address, so it must be one of the three; anything else would hide
// them all.
void UnlockMultiplayerPopup::ShowOnly(const Object* panel) {
  for (const auto& each : {unlockPanel, unlockedAlertPanel, unlockedEndScreenPanel})
    each->SetActive(each.Get() == panel);
}

void UnlockMultiplayerPopup::ShowOffer(bool isMore) {
  ShowOnly(unlockPanel.Get());
  const auto* home = OpenScreen<HomeScreen>();
  const int milestone = GameDatas::MPUnlockConfig.GetNextMilestoneLevel(Saved::LevelsPlayed);
  // The home screen's own text is used only for the plain offer with that screen open. The offer
  // for more levels, or one made elsewhere, names the next milestone reached by playing.
  topDescriptionText->SetText(home && !isMore ? home->mpUnlockText : Translated("Unlock_more_mp", milestone));

  const Price price;
  const bool isAffordable = price.IsAffordable();
  const Wording& wording = price.IsCoins() ? kInCoins : kInDiamonds;
  walletValue->SetText(Translated(wording.balance, price.Balance()));
  bottomDescriptionText->SetText(Translated(isAffordable ? wording.offer : wording.tooDear, price.amount));
  // Exactly one of the two buttons shows, by the same test that chose the sentence below the
  // price, so text and button always agree.
  unlockNowButton->SetActive(isAffordable);
  buyNowButton->SetActive(!isAffordable);
  if (isAffordable) return TriggerEventSufficentCurrency(GameAction::shown, price.currency, price.amount);
  LogInfo("YOU HAVE DIAMONDS{}", price.Balance());
  // This call also stores the price for the report on closing; the affordable case above returns
  // without touching it.
  TriggerEventInSufficentCurrency(GameAction::shown, price.currency, price.amount);
}

void UnlockMultiplayerPopup::OnClickUnlockNow() {
  // Checked at the click and not only when the offer was drawn, so that levels which are all open
  // already are not paid for again.
  if (StyleEventAccess::Now().AreAllOpen()) return ShowOnly(unlockedAlertPanel.Get());
  // Price and balance are read anew, since either may have changed while the offer was on screen.
  const Price price;
  if (!price.IsAffordable()) return ShowPanel();

  BuyStyleEvents(price.currency, price.amount);
  CurrentLevel::Enter(GameMode::Multiplayer);
  ShowOnly(unlockedAlertPanel.Get());
  QorvFireBaseEvents::DisplayCongratulationsPopup("home", "shown", "");
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "use_diamonds");
  // Sent last, so listeners find the levels bought and the mode already changed. The level id
  // travels as text.
  Messages::Send(kUnlocked, std::to_string(RunState::MultiplayerLevelIdToUnlock));
}

void UnlockMultiplayerPopup::OnClickBuyNow() {
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "buy_diamonds");
  PopUp::instance->Unload();
  GoTo(Place::store, {.from = "mp_chapter_locked_popup_home"});
  QorvFireBaseEvents::TapStore(CurrencyType::Diamond);  // names where the store is opened from
}

void UnlockMultiplayerPopup::OnClickPlaySP() {
  PopUp::instance->Unload();
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "playnow");
  // Over the home screen the move is made with GoTo and says where it came from; from any other
  // screen it goes straight there.
  if (OpenScreen<HomeScreen>()) GoTo(Place::style_diary, {.from = "multiplayer_locked_popup"});
  else GoStraightTo(Place::style_diary);
}

void UnlockMultiplayerPopup::OnClickPlayOnUnlock() {
  GAHelper::LogFireBaseEvent("display_mp_congratulation_popup", "action", "tap", false);
  GAHelper::LogFireBaseEvent("display_mp_congratulation_popup", "button_name", "playnow", true);
  PopUp::instance->Unload();
  // The result is looked for first and wins if the home screen is open as well. With neither open,
  // the popup just closes.
  if (OpenScreen<ResultScreen>()) {
    QorvFireBaseEvents::DisplayCongratulationsPopup("endscreen", "tap", "letsplay");
    // The mode is set before the move, because the result on screen may belong to a level of
    // another mode.
    CurrentLevel::Enter(GameMode::Multiplayer);
    GoStraightTo(Place::style_events);
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "multiplayer",
                                         "mp_congratulation_popup_sp_levelend");
  } else if (auto* home = OpenScreen<HomeScreen>()) {
    QorvFireBaseEvents::DisplayCongratulationsPopup("home", "tap", "letsplay");
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "multiplayer",
                                         "mp_chapter_locked_popup_home");
    home->SetActiveMainmenuPanel(true);
    // The choice of chapter was reported just above, hence the mark that it is done.
    GoTo(Place::style_events, {.isReported = true});
  }
}

void UnlockMultiplayerPopup::OnClickCloseButton() {
  if (auto* result = OpenScreen<ResultScreen>()) {
    PopUp::instance->Unload();
    QorvFireBaseEvents::DisplayCongratulationsPopup("endscreen", "tap", "close");
    // Over a result, closing also stands for the result's own next button, so the player moves on
    // with one tap.
    result->OnClickNextButton();
  } else {
    PopUp::instance->CloseWithTransition();
  }
  TriggerEventInSufficentCurrency(GameAction::close, tempCurrencyType, tempCurrencyAmount);
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "close");
}

void UnlockMultiplayerPopup::TriggerEventSufficentCurrency(GameAction action, CurrencyType currencyType,
                                                           int amount) {
  QorvFireBaseEvents::LogSufficientCurrency(action, GameScreen::ingame, "", "chapter", "", "multiplayer",
                                            currencyType, amount, 0);
}

void UnlockMultiplayerPopup::TriggerEventInSufficentCurrency(GameAction action, CurrencyType currencyType,
                                                             int amount) {
  // Kept so that OnClickCloseButton can report the same price that was found too high, without
  // working it out again.
  tempCurrencyType = currencyType;
  tempCurrencyAmount = amount;
  const GameScreen screen = OpenScreen<ResultScreen>() ? GameScreen::levelend : GameScreen::chapter_select;
  QorvFireBaseEvents::InSufficentCurrency(action, screen, "", "chapter", "", "multiplayer", currencyType,
                                          amount, 0);
}
