/*
 * Declares the word puzzle's reports, which take the puzzle level as an argument, except for the
 * common popup, and let callers leave out the custom parameters where they are accepted.
 */
#pragma once
// Word puzzle.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void HowToPlayScreen(Text source, Text action, int minigameLevel, Text buttonName = {});
void LogAbandonLevelPopup(Text action, int minigameLevel, Text buttonName = {});
void LogDisplayMiniGameAbandon(Text action, int minigameLevel, Text buttonName = {});
void LogDisplayMiniGameGamePlay(Text action, Text status, int minigameLevel, Text buttonName = {},
                                const analytics::CustomParameters& customParameters = {});
void TapScreenButton(Text buttonName, int minigameLevel,
                     const analytics::CustomParameters& customParameters = {});
// The last two arguments have the same type, so swapping them compiles unnoticed.
void DisplayToastPopup(Text action, int minigameLevel, Text popupType, Text buttonName);
void LevelClearedScreen(int minigameLevel, Text action, Text buttonName,
                        const analytics::CustomParameters& customParameters = {});
// Button first and action last, unlike LevelClearedScreen.
void LevelInterimScreen(Text buttonName, int minigameLevel, Text action,
                        const analytics::CustomParameters& customParameters = {});
// With isAttempt true the event is "unlock_item_attempt", otherwise "unlock_item".
void WatchVideo(bool isAttempt, int level, Text placement, int coins, Text source);
void DisplayCommonPopup(Text popupType, Text action, Text buttonName,
                        const analytics::CustomParameters& customParameters = {});

}  // namespace QorvFireBaseEvents
