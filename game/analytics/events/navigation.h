/*
 * Reports what the player meets between levels: loading screens, popups, settings, language and
 * back buttons, and the level picked next.
 */
#pragma once
// Screens, popups and the way between them.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// Sends nothing for later levels' starts in SinglePlayer and Multiplayer, or for completions that
// come before all content is loaded, except in MakeYourDress.
void DownloadInBackground(int level, GameMode gamemode, bool isStart);
void DisplayCommonPopup(Text popupType, Text action);
void TriggerDiskSpaceFullEvent(Text action, Text source);
void TriggerLoadingScreenEvent(Text source);
void TriggerBackPopup(Text action);
void TriggerAssetBundleIssue(Text action);
void DisplayLevelSelect();
void DisplayLanguage(Text action);
void LogLanguageChange(GameAction action, Text defaultLanguage, Text changedLanguage);
void LogStoragePermissionRequestAction(GameAction action);
void LogSettingsAccess(GameScreen source);
void TapMusic();
void LogAbandonLevelDisplay(GameAction action, GameScreen source, Text buttonName);
void TriggerLevelSelectBack(Text source);
// eventname is the name under which the event is sent.
void SelectMPSPLevelEvent(Text eventname, int level, GameAction action, Text source, Text state);
void LogMultiplayerLevelSelect(GameAction action, int level, Text state);

}  // namespace QorvFireBaseEvents
