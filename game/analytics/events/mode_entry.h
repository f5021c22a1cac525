/*
 * Reports the steps by which a player enters a mode, from the home screen through level and event
 * lists to the download of content. Several of the events change their name or their parameters
 * with the current mode or special event.
 */
#pragma once
// The way into a mode: banners, level lists, lists of events.
#include <string>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void LogHomeScreenDisplay(Text eventType, Text specialEventName, Text action);
void LogSpecialEventContentDownload(GameAction action, Text contentState, Text bundleId,
                                    Text specialEventName);
void LogHowToPlay(bool isFTUE, GameAction action, Text buttonName, Text specialEventName, GameScreen source);
// The total comes before the collected stars, here and in LogDisplayLevelSelect; swapped numbers
// would compile unnoticed.
void LogSpecialEventLevelSelect(GameAction action, Text buttonName, float totalStar, float collectedStar,
                                Text specialEventName);
void LogDisplayCongratulationPopup(Text action, Text itemType, Text itemName, Text source, Text buttonName,
                                   Text specialEventName);
void LogDisplayLevelSelect(GameAction action, Text buttonName, int totalStar, int collectedStar,
                           Text specialEventName);
// isButton: false for the device's back key.
void TriggerLevelSelectBackSelectSpecialevnt(Text source, bool isButton);
void DisplaySpecialEventSelectScreen(const std::vector<std::string>& list, Text status, Text action,
                                     Text buttonName = {});
// index is the position in the list, counted from 0.
void TapSpecialEventSelectScreen(int index, Text status);
// A placement that isn't empty becomes part of the event's name.
void DisplayInstaFollowPopup(Text source, Text placement = {});
void TapPlayMoreSpecialEvent();
void DisplayFTUESpecialEventSelectScreen(Text source);
void DownloadSEBundleEvent(Text action, Text buttonname, Text status);
// Status and buttonname stand in the opposite order to DownloadSEBundleEvent, and both are Text,
// so the compiler can't catch a mix-up.
void DownloadBFOBundleEvent(GameAction action, Text status, Text buttonname);

}  // namespace QorvFireBaseEvents
