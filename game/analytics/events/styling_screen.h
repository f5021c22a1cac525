/*
 * Declares reports for the styling screen's settings, canvas popups, toasts, closet and video
 * unlocks; the words that describe the moment come from the caller, except in the congratulations
 * popup, which takes its item from the styling state.
 */
#pragma once
// Styling screen: side panel, help, closet, levels against the clock.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void OpenSettings(Text source, Text action);
void TriggerTapArrowGameplay(GameScreen source, GameAction action);
void DisplayFTUECanvasShiftPopup(GameScreen source, Text buttonName, GameAction action);
void DisplayCanvasShiftPopup(GameScreen source, Text buttonName, GameAction action);
void ClearButtonStatus(Text item_category, Text item_name, Text item_type, bool dynamic_status);
void DisplayMutlipleAccJewToastPopup(Text action, Text buttonname, Text popup);
void DisplayToastMessageCompanion(Text action);
void DisplayToastMessageFilter(Text action);
void TapClosetItem(Text action, Text itemCategory, Text itemType, Text itemName);
void DisplayFTUEAssetsCongratsPopup(Text action);
void TapViewLook(Text button_name);
void LogFreeRelevantUnlockItem(Text type, Text item_name, bool isAttempt);
void DisplayToastRudeDiza(Text action, Text source);
// Call it with no name when the popup appears and with the button's name when one is tapped.
void Display_Times_up_popup(Text buttonName = {});
void WatchVideoRudeDiza(bool isAttempt, Text placement);

}  // namespace QorvFireBaseEvents
