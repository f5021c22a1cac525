/*
 * Declares the reports of spot the difference, from bundle download to the end of a level. The
 * calls do not depend on each other and send at once. Callers pass level numbers and counts,
 * except for the progress during play, which is read from the game state.
 */
#pragma once
// Spot the difference.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// isBackGround changes the text of the action, not the name of the event.
void LogStdLevelContentDownload(GameAction action, Text minigame, Text bundleId, int levelNumber,
                                bool isLocalBundle, bool isBackGround, Text reason);
void LogStdLevelContentDownloadRetry(GameAction action, Text minigame, Text bundleId, int levelNumber,
                                     bool isLocalBundle, bool isBackGround);
void HowToPlayScreen_STD(Text source, Text action, int level, Text buttonName);
void TapScreenButton_STD(Text buttonName, int hintUsed, int level);
// rewards: for each difference found; none for a level without.
void LevelCompleteScreen_STD(bool isWon, Text buttonName, int totalDifferences, int differencesFound,
                             int livesLeft, int correctSpot, int wrongSpot, int totalHintUsed,
                             const analytics::Money& rewards, Text action, int level, int multiply);
// rewards is for one difference here too, and is doubled before it is sent.
void WatchVideo_STD(bool isAttempt, int level, Text placement, Text itemName, int differenceFound,
                    const analytics::Money& rewards);
// Pass the status "start" in lower case to leave the progress out.
void LogDisplayMiniGameGamePlay_STD(Text action, Text status, Text livesRestored, int level, Text buttonName);
void LogAbandonLevelDisplay_STD(Text action, int level, Text buttonName);
void LogDisplayMiniGameAbandon_STD(Text action, int level, Text buttonName);
void SpotDiffCount(int count);
// The mini game's name comes from the tuning, so none is passed.
void DisplaySTDToastPopup(Text action, int minigameLevel, Text popupType, Text buttonName);
void TapSTDScreenButton(Text buttonName, int minigameLevel,
                        const analytics::CustomParameters& customParameters = {});

}  // namespace QorvFireBaseEvents
