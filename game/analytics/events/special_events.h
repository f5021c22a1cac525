/*
 * Declares the special event reports; each call sends at once, and SpecialEventUnlock sends two
 * events.
 */
#pragma once
// Special events: their button, unlock and prizes.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void LogDisplaySpecialEvent(Text state, Text status, Text specialEventName, Text action);
void LogSpecialEventLockPopup(GameAction action, Text state, Text source, Text buttonName,
                              Text specialEventName);
// source, itemType and itemCategory have no effect on what is sent.
void SpecialEventUnlock(Text source, Text itemType, Text itemCategory, Text spentType, int counts,
                        Text currencyType, bool isOffline);
void LogDisplaySpecialEventReward(GameAction action, Text buttonName, int coins, int diamonds);
void DisplaySuperPrizePopup(GameScreen source, Text buttonName, GameAction action);

}  // namespace QorvFireBaseEvents
