/*
 * Offers the calls that report special challenge screens, downloads and taps. Each one builds and
 * sends its event at once; callers pass what is on the screen, while modes and played counts are
 * read from the game state.
 */
#pragma once
// Special challenges.
#include <string>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// The list has no effect on the event.
void DisplaySpecialChallengeSelectScreen(const std::vector<std::string>& list, Text status, Text action,
                                         Text buttonname = {});
// Pass isButton as false for the device's own back key.
void TriggerLevelSelectBackSelectSpecialChallenge(Text source, bool isButton);
void LogSpecialChallengeContentDownload(GameAction action, Text contentState, Text bundleId,
                                        Text challengeName);
void LogSpecialChallengeLevelSelect(GameAction action, Text buttonName, int levelWon, int levelPlayed,
                                    float totalStar, float collectedStar, Text challengeName);
void LogHowToPlay_MPC(bool isFTUE, GameAction action, Text buttonName, Text challengeName, Text source = {});
void LogDisplayFaceOffBonusReward(GameAction action, Text buttonName, int coins, int diamonds,
                                  Text prizeName);
void FaceOffScreen(Text action, Text buttonName);
// A score of -1 is left out.
void MPCCompareScreen(Text action, Text screen, Text user, int score, Text source, Text buttonName,
                      int playerScore, int botScore);
// The index counts from 0, though the key sent counts from 1.
void TapFashionFaceOffSelectScreen(int index, Text status);
// data may be empty; the source is then "none".
void TapFashionFaceOffSelectContent(int index, Text status,
                                    const std::vector<analytics::Recommendation>& data);
void LogZoomFeatureAccessInCompareScreen(GameAction action, Text buttonname, Text source);

}  // namespace QorvFireBaseEvents
