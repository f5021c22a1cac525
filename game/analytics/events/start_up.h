#pragma once
// Start of the game, consent, sign-in, other apps.
#include <string>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// Called for every loaded scene: reports the network's return,
// and leaves the mode when the game starts anew.
void TriggerInternetConnected(Text scene);
void Display_No_Internet_Start(Text source, Text action, int status, Text buttonName);
void GoogleCMPNativePopup(bool newUser);
void GoogleCMPPleaseWaitPopup(Text action);
void LogNativePNS(GameAction action);
void SignInPopupEvent(Text action, Text buttonname, Text usertype);
void ProgressFoundEvent(Text action, Text buttonname, int levelsplayed, Text source);
void ProgressRestoredEvent(Text action, Text buttonname, Text restoretype, Text source);
void SignInEvent(Text status);
void DisplayMoreGames(GameAction action, Text buttonName, const std::vector<std::string>& campaign,
                      Text source);
void DisplayPromotions(Text action, Text campaign, Text source);
void TapPromotions(GameAction action, Text campaign, Text source);

}  // namespace QorvFireBaseEvents
