/*
 * Declares the reports sent around a styling level, from tips and start to score, pause and
 * leaving. Two of them do more than report: CompareScreenEvent clears the multiplayer time-over
 * flag and AbondenLevel moves a call counter.
 */
#pragma once
// Styling level.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void TipLevelInfo(Text action, Text source);
// Silent unless the mode is single player and the level is 4, so callers need no check of their
// own.
void LevelStart(GameMode gameMode, int level);
void Preview();
void CompareScreenEvent();
void IncorrectItemPopupSeen(Text assetId);
void IncorrectItemPopupAction(bool action, Text assetID);
void IngameButton(MyGame::Category category);
void IngameButton(Text tapType);
void Restyle(Text assests);
void InitialRestyle(GameMode gameMode, Text assets);
void InCompleteMandatoryItem(Text selectedItem, Text unselectedItem);
// letStyle true reports a tap on the toast's button, false reports that the toast was shown.
void DisplayToastPopup(Text unselectedCanvas, bool letStyle, Text itemcategory);
void DisplayToastPopup_Undo(Text unselectedCanvas, Text action, Text itemcategory);
void LogHomeScreen(Text source);
// The board has a score for each category of the level.
void DisplayStyleScore(Text action, const analytics::NamedNumbers& scoreBoard, Text buttonTap, int itemCount,
                       bool ShowTimeSpent);
void LogPauseScreenDisplay(GameAction action, Text buttonName);
void AbondenLevel(Text action, Text a_Assets);
void SelectCategory(Text canvasName, Text action);
void DisplayMentorPopup(Text action, Text source, Text txt);
// The explanation before the system's question about tracking, and that question.
void LogAttPopupDisplay(Text action, Text buttonName, int sessionCount, Text source);
void LogAttPopupNative(Text action, Text buttonName, int sessionCount, Text source);

}  // namespace QorvFireBaseEvents
