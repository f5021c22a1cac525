/*
 * Runs the popup that sells or celebrates the multiplayer levels. ShowPanel picks one of two faces
 * by the name the popup was opened with: the price, with either the unlock or the buy button, or
 * the congratulations. Paying switches from the first face to the second in place. The other
 * buttons take the popup away and lead on to the store, to a game mode or back, and some choose
 * their route by whether the home or the result screen is open. isShort_ remembers whether the
 * price last shown was out of reach.
 */
#include "game/ui/popups/unlock_multiplayer_popup.h"

#include <algorithm>

#include "engine/core/event.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved_properties.h"
#include "game/ui/popups/popup.h"
#include "game/ui/screens.h"

using namespace engine;
using MyGame::CurrencyType;
using Qorv::GameManager;
using Saved = SavedProperties;

COMPONENT(UnlockMultiplayerPopup,
          (lockedPanel, unlockedPanel, topDescriptionText, walletValue, unlockNowButton, buyNowButton),
          (OnClickUnlockNow, OnClickBuyNow, OnClickPlaySP, OnClickPlayOnUnlock, OnClickCloseButton))

namespace {

// What opening all versus levels costs.
struct Price {
  // Currency and amount are fixed when a Price is made, while Balance reads the wallet afresh on
  // each call.
  const CurrencyType currency = GameDatas::MPUnlockConfig.UnlockCurrencyType;
  const int amount = GameDatas::MPUnlockConfig.UnlockCurrencyAmount;

  bool IsCoins() const { return currency == CurrencyType::Coin; }
  int Balance() const { return IsCoins() ? Saved::CoinBalance : Saved::DiamondBalance; }
  // Does not look at the balance; the caller must have compared it with amount, or it could go
  // below zero.
  void Pay() const {
    if (IsCoins()) Saved::CoinBalance -= amount;
    else Saved::DiamondBalance -= amount;
    (IsCoins() ? Saved::TotalCoinSpent : Saved::TotalDiamondSpent) += amount;
  }
};

std::string Formatted(const char* key, std::vector<std::string> values) {
  return TextLocalization::Format(TextLocalization::Get(key), values);
}

// Reports name the end of a level as their source while a result screen is open, otherwise the
// chapter selection.
GameScreen Source() { return OpenScreen<ResultScreen>() ? GameScreen::levelend : GameScreen::chapter_select; }

void ReportShortage(GameAction action) {
  Price price;
  QorvFireBaseEvents::InSufficentCurrency(action, Source(), "", "chapter", "", "multiplayer", price.currency,
                                          price.amount, 0);
}

}  // namespace

void UnlockMultiplayerPopup::ShowPanel() {
  QorvFireBaseEvents::DisplayMPLockPopup("shown", "");
  if (LevelLoader::activePanel != Strings::POPUP_MULTIPLAYER_UNLOCK_ENDSCREEN) return ShowPrice();
  // A 2 is kept; any other value becomes 1.
  if (Saved::MP_CONGRATS_SHOWN != 2) Saved::MP_CONGRATS_SHOWN = 1;
  ShowUnlocked("endscreen");
}

void UnlockMultiplayerPopup::ShowPrice() {
  lockedPanel->SetActive(true);
  unlockedPanel->SetActive(false);
  const int played = Saved::LevelsPlayed;
  // With 7 levels played and the next milestone at 10, 3 are left. If both were equal the
  // difference would be 0, which is raised to 1 so that the text never asks for none.
  const int left = std::max(1, GameDatas::MPUnlockConfig.GetNextMilestoneLevel(played) - played);
  topDescriptionText->SetText(
      Formatted(left == 1 ? "play_to_unlock_mp_cs1" : "play_to_unlock_mp_cs", {std::to_string(left)}));

  Price price;
  walletValue->SetText(Formatted(price.IsCoins() ? "unlockstyleevent" : "unlock_for_diamonds",
                                 {std::to_string(price.Balance()), std::to_string(price.amount)}));
  // An exact match is enough: 50 of 50 can pay, 49 cannot. One of the two buttons below shows,
  // never both.
  isShort_ = price.Balance() < price.amount;
  unlockNowButton->GetObject()->SetActive(!isShort_);
  buyNowButton->GetObject()->SetActive(isShort_);
  if (isShort_) ReportShortage(GameAction::shown);
  else
    QorvFireBaseEvents::LogSufficientCurrency(GameAction::shown, GameScreen::ingame, "", "chapter", "",
                                              "multiplayer", price.currency, price.amount, 0);
}

void UnlockMultiplayerPopup::ShowUnlocked(const char* source) {
  // Otherwise closing the congratulations would report a shortage left over from ShowPrice.
  isShort_ = false;
  lockedPanel->SetActive(false);
  unlockedPanel->SetActive(true);
  QorvFireBaseEvents::DisplayCongratulationsPopup(source, "shown", "");
}

void UnlockMultiplayerPopup::OnClickUnlockNow() {
  Price price;
  // The balance is compared again at the tap; if it falls short, the price is drawn anew with the
  // buy button in place, and nothing is taken.
  if (price.Balance() < price.amount) return ShowPrice();
  // Reported before GameMode changes below, so that it carries the mode the player came from.
  QorvFireBaseEvents::UnlockChapterPopup("style_events", GameDatas::GameMode);
  price.Pay();
  const int levels = LevelRules::GetMaxLevel(GameMode::Multiplayer);
  MultiplayerUnlockConfiguration::SetUnlockedMPLevels(levels);
  Saved::NoOfMPLevelsUnlocked = levels;
  Saved::MultiPlayerUnlocked = 1;
  GameDataManager::SetHasUnplayedMultiplayerMilestones(true);
  GameDataManager::SavePlayerData(true);
  GameDatas::GameMode = GameMode::Multiplayer;
  if (auto* home = OpenScreen<HomeScreen>()) home->checkForUnlock();
  ShowUnlocked("home");
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "use_diamonds");
  Messages::Send("UnlockMultiplayerFired", std::to_string(RunState::MultiplayerLevelIdToUnlock));
}

void UnlockMultiplayerPopup::OnClickBuyNow() {
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "buy_diamonds");
  RunState::storeAccessed = "mp_chapter_locked_popup_home";
  QorvFireBaseEvents::TapStore(Price().currency);
  PopUp::instance->Unload();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE);
}

void UnlockMultiplayerPopup::OnClickPlaySP() {
  GameDatas::GameMode = GameMode::SinglePlayer;
  PopUp::ForgetOpenRequests();
  // Set before the screen changes, so that the choice is already in the shared state when another
  // scene loads.
  RunState::clickedOnStyleDiary = true;
  GameManager::doOpenStyleDiary = true;
  PopUp::instance->Unload();
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "playnow");
  FromMuliplayerLocked = true;
  if (auto* home = OpenScreen<HomeScreen>()) home->onClickStyleDiary("home_screen");
  else LevelLoader::LoadLevel(Strings::SCENE_OFFLINE_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
}

void UnlockMultiplayerPopup::OnClickPlayOnUnlock() {
  GAHelper::LogFireBaseEvent("display_mp_congratulation_popup", "action", "tap", false);
  GAHelper::LogFireBaseEvent("display_mp_congratulation_popup", "button_name", "playnow", true);
  // Both routes send the same two reports and differ only in the names.
  auto report = [](const char* screen, const char* source) {
    QorvFireBaseEvents::DisplayCongratulationsPopup(screen, "tap", "letsplay");
    QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", "multiplayer", source);
  };
  PopUp::instance->Unload();
  // An open home screen is used directly; otherwise a scene is loaded, and the mode and
  // doOpenStyleEvent have to be set before that.
  if (auto* home = OpenScreen<HomeScreen>()) {
    report("home", "mp_chapter_locked_popup_home");
    home->SetActiveMainmenuPanel(true);
    Select_Content_Set = true;
    home->onClickOnlineEvents("home_screen");
  } else {
    report("endscreen", "mp_congratulation_popup_sp_levelend");
    GameDatas::GameMode = GameMode::Multiplayer;
    RunState::clickedOnStyleEvent = false;
    GameManager::doOpenStyleEvent = true;
    LevelLoader::LoadLevel(Strings::SCENE_ONLINE_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
  }
}

void UnlockMultiplayerPopup::OnClickCloseButton() {
  // Over a result screen the popup goes at once, because the next step follows right away;
  // elsewhere the panel has time to shrink.
  if (auto* result = OpenScreen<ResultScreen>()) {
    PopUp::instance->Unload();
    QorvFireBaseEvents::DisplayCongratulationsPopup("endscreen", "tap", "close");
    result->OnClickNextButton();
  } else {
    PopUp::instance->CloseWithTransition();
  }
  // Still false after a purchase, so that only a player who could not pay is reported.
  if (isShort_) ReportShortage(GameAction::close);
  QorvFireBaseEvents::DisplayMPLockPopup("tap", "close");
}
