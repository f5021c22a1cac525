/*
 * Declares the reports of the item tray and its currency popups; the two popup calls take the same
 * arguments in the same order.
 */
#pragma once
// Item tray and prices.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// isLocked does not affect the report: perfect goes before hot, and the rest count as locked.
void TapItemButton(Text buttonName, Text asset_id, Text item_category, bool isLocked, bool isHot,
                   bool isPerfect);
// Sends nothing once the current level is above tuning.freeLevels.
void UnlockItemFree(Text itemCategory, Text itemName);
// coinDifference: the balance less the price.
void Assets(Text assetId, Text itemType, int coinDifference, bool close, bool buyCoins);
void InSufficentCurrency(GameAction action, GameScreen source, Text buttonName, Text itemType, Text category,
                         Text itemName, MyGame::CurrencyType currencyType, int currencyAmount,
                         int videocount);
void LogSufficientCurrency(GameAction action, GameScreen source, Text buttonName, Text itemType,
                           Text category, Text itemName, MyGame::CurrencyType currencyType,
                           int currencyAmount, int videocount);

}  // namespace QorvFireBaseEvents
