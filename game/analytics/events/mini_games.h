/*
 * Reports the showing, playing, leaving and rewarding of mini-games, along with the popups and
 * buttons that lead to them. Three queries at the end describe the current tray and the
 * play-and-earn toggle for use in such reports.
 */
#pragma once
// Mini-games and their rewards.
#include <string>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void LogDisplayMiniGame(GameAction action, Text minigame, Text buttonName = {});
// The scenario reaches the report for "redeem_insta" only.
void LogDisplayMiniGameGamePlay(GameAction action, Text minigame, MiniGameStatus status, Text buttonName = {},
                                Text scenario = {});
void LogDisplayMiniGameAbandon(GameAction action, Text minigame, MiniGameStatus status, Text buttonName = {});
void LogDisplayMiniGameReward(GameAction action, Text minigame, MiniGameStatus status,
                              MyGame::CurrencyType currencyType, int amount, Text buttonName = {});
// Give the price in one currency: diamonds are dropped as soon as coins is 1 or more.
void LogUnlockItemMiniGame(Text itemName, Text placement, bool isAttempt, int coins, int diamonds);
void LogFreeRewardList(GameAction action, Text minigame, Text buttonName = {});
void LogFTUEFreeRewardList(GameAction action, Text minigame);
void LogMiniGameRewardButton(Text action, GameScreen source, Text buttonname);
void LogMiniGameUpsellPopup(Text action, Text buttonname);
void LogNewFeaturePopup(Text action, Text buttonname);
void DiplayToastPopupForRedeem(GameAction action, Text scenario, Text minigame);
// The item tray that the player is looking at, or "none".
std::string GetCurrentTray();
GameScreen GetTrayMinigamePopupSource();
std::string_view GetPlayAndEarnToggleState();  // "on" or "off"

}  // namespace QorvFireBaseEvents
