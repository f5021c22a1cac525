/*
 * Turns what happens around the mini-games into analytics events. The functions build a Report
 * under an event name, chain the parameters and finish with Send, without which nothing goes out.
 * Most of the values come from the caller, while the free rewards list also asks GetCurrentTray
 * and GetPlayAndEarnToggleState, which read the game's state anew at that moment. Calls therefore
 * belong at the moment they describe, before the screen or the toggle changes.
 */
#include "game/analytics/events/mini_games.h"

#include "game/analytics/mini_game_reports.h"
#include "game/analytics/report.h"

using analytics::Report;
using MyGame::CurrencyType;

void QorvFireBaseEvents::LogDisplayMiniGame(GameAction action, Text minigame, Text buttonName) {
  Report("display_minigame")
      .ContentName()
      .Level()
      .Add("action", action)
      .PopupSource()
      .ModeNameByManager()
      .AddGiven("button_name", buttonName)
      .Add("minigame", minigame)
      .Send();
}

void QorvFireBaseEvents::LogDisplayMiniGameGamePlay(GameAction action, Text minigame, MiniGameStatus status,
                                                    Text buttonName, Text scenario) {
  // The scenario is passed on for redeem_insta alone; with another mini-game an empty text takes
  // its place, whatever the caller gave.
  Report(Events::DISPLAY_MINIGAME_GAMEPLAY)
      .ContentName()
      .Level()
      .Add("action", action)
      .PopupSource()
      .Add("minigame", minigame)
      .AddGiven("scenario", minigame == "redeem_insta" ? scenario : "")
      .ModeNameByManager()
      .AddGiven("button_name", buttonName)
      .Add("status", status)
      .Send();
}

// Shares its event name with ReportMiniGameAbandon, but takes the status from the caller and
// carries no minigame_level, whereas that helper fixes the status to "abandon".
void QorvFireBaseEvents::LogDisplayMiniGameAbandon(GameAction action, Text minigame, MiniGameStatus status,
                                                   Text buttonName) {
  Report(Events::DISPLAY_MINIGAME_ABONDON)
      .ContentName()
      .Level()
      .Add("action", action)
      .PopupSource()
      .Add("minigame", minigame)
      .ModeNameByManager()
      .AddGiven("button_name", buttonName)
      .Add("status", status)
      .Send();
}

void QorvFireBaseEvents::LogDisplayMiniGameReward(GameAction action, Text minigame, MiniGameStatus status,
                                                  CurrencyType currencyType, int amount, Text buttonName) {
  // This one flag picks both the currency's name and the key of the amount, so the two can't
  // disagree: Coin with 50 gives currency_type "coins" and count_coins 50. Whatever isn't Coin
  // counts as diamonds, so pass a real currency.
  const bool coins = currencyType == CurrencyType::Coin;
  Report("display_minigame_reward")
      .ContentName()
      .Level()
      .Add("action", action)
      .PopupSource()
      .Add("minigame", minigame)
      .ModeNameByManager()
      .Add("currency_type", coins ? "coins" : "diamonds")
      .Add(coins ? "count_coins" : "count_diamonds", amount)
      .AddGiven("button_name", buttonName)
      .Add("status", status)
      .Send();
}

// An attempt and a completed unlock differ in the event name only. Coins take precedence over
// diamonds: 20 and 5 are passed on as 20 and 0, while 0 and 5 stay as they are.
void QorvFireBaseEvents::LogUnlockItemMiniGame(Text itemName, Text placement, bool isAttempt, int coins,
                                               int diamonds) {
  Report(isAttempt ? "unlock_item_attempt" : "unlock_item")
      .ContentName()
      .Level()
      .LevelId()
      .Add("item_name", itemName)
      .Add("type", placement)
      .Add("item_type", "rewards")
      .Add("item_category", "rewards")
      .Currencies(coins, coins >= 1 ? 0 : diamonds)
      .ModeNameByManager()
      .VideoAction()
      .AddGiven("minigame", itemName)
      .PopupSource()
      .Send();
}

void QorvFireBaseEvents::LogFreeRewardList(GameAction action, Text minigame, Text buttonName) {
  Report("display_free_rewards_list")
      .ContentName()
      .Level()
      .Add("action", action)
      .PopupSource()
      .Add("current_tray", GetCurrentTray())
      .Add("state", GetPlayAndEarnToggleState())
      .ModeNameByManager()
      .AddGiven("button_name", buttonName)
      .Add("minigame", minigame)
      .Send();
}

void QorvFireBaseEvents::LogFTUEFreeRewardList(GameAction action, Text minigame) {
  Report("display_ftue_free_rewards_list").Add("action", action).Add("minigame", minigame).Send();
}

void QorvFireBaseEvents::LogMiniGameRewardButton(Text action, GameScreen source, Text buttonname) {
  Report("tap_minigame_reward_button")
      .ContentName()
      .Level()
      .Add("action", action)
      .AddGiven("button_name", buttonname)
      .LevelNameGiven()
      .ModeName()
      .Add("source", source)
      .Send();
}

void QorvFireBaseEvents::LogMiniGameUpsellPopup(Text action, Text buttonname) {
  Report("display_upsell_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .Add("popup_name", "minigame")
      .AddGiven("button_name", buttonname)
      .ModeName()
      .PopupSource()
      .Send();
}

void QorvFireBaseEvents::LogNewFeaturePopup(Text action, Text buttonname) {
  Report("display_feature_popup")
      .ContentName()
      .Level()
      .Add("action", action)
      .AddGiven("button_name", buttonname)
      .Add("popup_name", "minigame")
      .Send();
}

void QorvFireBaseEvents::DiplayToastPopupForRedeem(GameAction action, Text scenario, Text minigame) {
  Report(Events::DISPLAY_TOAST_POPUP)
      .ContentName()
      .Level()
      .ModeName()
      .Add("action", action)
      .Add("scenario", scenario)
      .Add("minigame", minigame)
      .Send();
}

// Builds names such as "insufficient_tray_diamonds" from two facts: whether the player lacks
// currency and what the locked item costs. Without an open styling screen that shows its locked
// panel the answer is "none".
std::string QorvFireBaseEvents::GetCurrentTray() {
  const auto now = analytics::Now();
  const auto& styling = now.styling;
  if (!now.open.styling || !styling.lockedPanel) return "none";
  // The locked item may be absent, so it is tested before its currency is read; without one the
  // name ends in "diamonds".
  const bool coins = styling.locked && styling.locked->currency == CurrencyType::Coin;
  return std::string(styling.lacksCurrency ? "insufficient" : "sufficient") + "_tray_" +
         (coins ? "coins" : "diamonds");
}

// Makes the same choice as GetCurrentTray, but as a GameScreen and without a value for "none" or a
// look at the locked panel. With the styling screen closed it returns
// sufficient_tray_diamonds_minigame.
GameScreen QorvFireBaseEvents::GetTrayMinigamePopupSource() {
  using enum GameScreen;
  const auto now = analytics::Now();
  const auto& styling = now.styling;
  const bool coins = now.open.styling && styling.locked && styling.locked->currency == CurrencyType::Coin;
  if (now.open.styling && styling.lacksCurrency)
    return coins ? insufficient_tray_coins_minigame : insufficient_tray_diamonds_minigame;
  return coins ? sufficient_tray_coins_minigame : sufficient_tray_diamonds_minigame;
}

std::string_view QorvFireBaseEvents::GetPlayAndEarnToggleState() {
  return analytics::Now().player.playAndEarn ? "on" : "off";
}
