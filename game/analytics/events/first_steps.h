#pragma once
// First steps, choice of a mode, level information.
#include <string>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void FTUE_Tap(Text eventName, Text source = {});
void FTUE_AdPermission();
void FTUE_ChapterName();
void GDPR_Popup(Text eventName, Text eventType);
void FTUE_Level(Text eventId, int level, Text eventName);
void FTUE_Level(Text eventId, int level, Text eventName, GameAction action, bool needContent);
void LogChapterSelect(GameAction action, Text state, Text itemName, Text source);
// What is reported as the source of a level's start:
// the given source when there is one, else what the game noted.
std::string ResolveLevelStartSource(Text source);
void DisplayLevelInfoPopup(Text action, Text buttonName, Text source);
void OnTrousseauPopup(Text action);
void Tutorial(int number, Text action);
void DisplayThemeEndText(Text theme, Text title);

}  // namespace QorvFireBaseEvents
