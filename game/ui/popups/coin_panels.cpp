/*
 * Runs the popups that sell a mode of the game for coins. The unlock panel reads from its scene's
 * argument which mode is meant, and either offers to play it or to buy it. A purchase compares the
 * balance with the price, then charges, reports and moves on, while a short balance swaps the
 * popup for the one that says so. That second panel learns the wanted mode from flags in
 * GameManager. The home screen may be absent, so navigation after a purchase depends on whether it
 * is open.
 */
#include "game/ui/popups/coin_panels.h"

#include <optional>

#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/persistence/spending.h"
#include "game/ui/popups/popup.h"

using namespace engine;
using MyGame::CurrencyType;
using Qorv::GameManager;

COMPONENT(NotEnoughCoinPanel,
          (notEnoughCoinText, styleEventText1, styleEventText2, styleDiaryBtn, styleEventBtn), ())
COMPONENT(UnlockModePanel,
          (title, playnowButton, unlockButton, okayButton, styleDiaryunlocked, styleEventunlocked,
           styleEventUnlockCoin),
          ())

namespace {

// The text of a key with the balance and a price.
std::string WithPrice(const char* key, int price) { return Translated(key, Saved::CoinBalance, price); }

// So many levels open the mode that the player asked for; none when only coins do.
std::optional<int> LevelsToOpen() {
  // The events are looked at first, so their threshold wins if both modes are flagged as clicked.
  // A ViaLevel setting of 0 means that levels don't open that mode.
  const bool isEvent = GameManager::styleEventClicked && Saved::MultiplayerUnlockViaLevel != 0;
  if (isEvent) return GameDatas::MPUnlockConfig.Threshold();
  if (GameManager::styleDiaryClicked && Saved::SinglePlayeUnlockViaLevel != 0)
    return Saved::SinglePlayeUnlockViaLevel;
  return {};
}

void TellCoinsAreShort() {
  // The present popup goes first, then its successor is loaded into the same popup scene under
  // another name.
  PopUp::instance->Unload();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_NOT_ENOUGH_COIN);
}

}  // namespace

void NotEnoughCoinPanel::OnEnable() {
  // The button shown is that of the other mode: someone who wanted the events is offered the
  // diary, and the reverse.
  const bool isEvent = GameManager::styleEventClicked;
  styleDiaryBtn->GetObject()->SetActive(isEvent);
  styleEventBtn->GetObject()->SetActive(!isEvent);
  const std::optional<int> levels = LevelsToOpen();
  styleEventText1->GetObject()->SetActive(!levels);
  styleEventText2->GetObject()->SetActive(levels.has_value());
  if (levels) styleEventText2->SetText(Translated("notenoughcoin", *levels));
  notEnoughCoinText->SetText(WithPrice("coinsnotenough", GameManager::coinAmount));
}

void UnlockModePanel::OnEnable() {
  const bool isStyleDiary = GetObject()->GetScene()->argument == Strings::POPUP_UNLOCK_STYLE_DIARY;
  // The diary has a saved flag of its own, while the events count as unlocked only when all of
  // them are open.
  Show(isStyleDiary, isStyleDiary ? Saved::SinglePlayerUnlocked == 1 : StyleEventAccess::Now().AreAllOpen());
  title->SetKey(isStyleDiary ? "tile_style_diary" : "tile_style_events");
  styleEventUnlockCoin->SetText(WithPrice(
      "unlockstyleevent", isStyleDiary ? Saved::SinglePlayeUnlockCost : Saved::MultiplayerUnlockCost));
  // The handlers are replaced, not added, because OnEnable can run again and a click would
  // otherwise act more than once. The mode is captured by value, since the handlers run after this
  // method has returned.
  playnowButton->ReplaceAll([=, this] { isStyleDiary ? onClickPlayNowSTYLEDIARY() : onclickPlayNow(); });
  unlockButton->ReplaceAll(
      [=, this] { isStyleDiary ? onClickUnlockStyleDiary() : onClickUnlockStyleEvent(); });
}

void UnlockModePanel::Show(bool isStyleDiary, bool isUnlocked) {
  playnowButton->GetObject()->SetActive(isUnlocked);
  okayButton->GetObject()->SetActive(isUnlocked);
  unlockButton->GetObject()->SetActive(!isUnlocked);
  styleEventUnlockCoin->GetObject()->SetActive(!isUnlocked);
  styleDiaryunlocked->GetObject()->SetActive(isUnlocked && isStyleDiary);
  styleEventunlocked->GetObject()->SetActive(isUnlocked && !isStyleDiary);
}

void UnlockModePanel::onClickUnlockStyleDiary() {
  // Null when the panel lies over another screen; the mode is then unlocked without any
  // navigation.
  auto* home = OpenScreen<HomeScreen>();
  const int price = Saved::SinglePlayeUnlockCost;
  // A balance equal to the price is enough.
  if (Saved::CoinBalance < price) {
    TellCoinsAreShort();
  } else {
    // Needs its name: the object lives until the end of this block, past the setting of the
    // unlocked flag, whereas an unnamed result would be gone after this line.
    const SavedStep purchase = Spend(CurrencyType::Coin, price);
    QorvFireBaseEvents::UnlockChapterPopup("style_diary", CurrentLevel::mode);
    GAHelper::spendVirtualCurrency(price, CurrencyType::Coin, "unlock_style_diary");
    Saved::SinglePlayerUnlocked = 1;
    PopUp::instance->Unload();
    if (home) {
      home->SetActiveMainmenuPanel(false);
      home->checkForUnlock();
    }
  }
  // Reached on both paths, so the diary is opened on the home screen even when the coins fell
  // short.
  if (home) GoTo(Place::style_diary);
}

void UnlockModePanel::onClickUnlockStyleEvent() {
  // Without a network the method ends here, before anything is charged or closed.
  if (!NetworkChecks::NetworkAvailable(GameScreen::unlock_multiplayer, EventTriggerSource::unlock, true))
    return;
  auto* home = OpenScreen<HomeScreen>();
  const int price = Saved::MultiplayerUnlockCost;
  if (Saved::CoinBalance < price) {
    TellCoinsAreShort();
    if (home) GoTo(Place::style_events);
    return;
  }
  if (home) home->SetActiveMainmenuPanel(false);
  // Declared before the purchase so that it spans the charge, the report and the step that
  // follows.
  const SavedStep purchase;
  BuyStyleEvents(CurrencyType::Coin, price);
  GAHelper::spendVirtualCurrency(price, CurrencyType::Coin, "unlock_style_events");
  PreccedeWithUnlockStyleEvent();
}

// Over the result screen the panel stays and tells the news.
void UnlockModePanel::PreccedeWithUnlockStyleEvent() {
  // On the home screen the events open at once. Elsewhere the panel switches to its unlocked look,
  // and its play button gets a new handler in place of the one set in OnEnable.
  if (OpenScreen<HomeScreen>()) return OpenStyleEvent();
  Show(false, true);
  playnowButton->ReplaceAll([this] { OpenStyleEvent(); });
}

void UnlockModePanel::OpenStyleEvent() {
  GameDatas::m_IsFirstTimeMultiplayer = true;
  PopUp::instance->Unload();
  // Asked again because the play button also leads here from other screens; there only the popup
  // closes.
  if (OpenScreen<HomeScreen>()) GoTo(Place::style_events);
}

void UnlockModePanel::onClickPlayNowSTYLEDIARY() {
  PopUp::instance->Unload();
  Settings::SetInt("FirstStyleDiary", 0);
  // The way leads through the home screen, with the diary as the place to go on to from there.
  GoStraightTo(Place::home, {.then = Place::style_diary});
}

void UnlockModePanel::onclickPlayNow() {
  GameDatas::m_IsFirstTimeMultiplayer = true;
  BackButtonScript::showStyleEvents();
}
