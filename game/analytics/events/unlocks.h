/*
 * Declares reporting functions that a caller can use without holding a report object: they take
 * plain values or nothing at all and return nothing, so the caller gets no word on whether an
 * event went out.
 */
#pragma once
// Unlocks and spending.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void AssetsUnlockSpecific(Text assetId, Text itemName, int unlockAmount, MyGame::CurrencyType currencyType,
                          Text itemType);
void BuyTime();
void UnlockChapter(Text chapterName, int nextLevel, Text unlockedchapter);
void UnlockChapterPopup(Text chapterName, GameMode gamemode);
void LogMultiplayerEarnedUnlock(GameAction action, Text unLockedLevelSplitup);
void DisplayMPLockPopup(Text action, Text buttonname);
void DisplayCongratulationsPopup(Text source, Text action, Text buttonname);
void LogMultiplayerUnlockFTUE(GameAction action, Text source);

}  // namespace QorvFireBaseEvents
