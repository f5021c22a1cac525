#pragma once
// Start and result of a level, first-time flow.
#include <string>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// The level counts as played from here on.
void LogLevelStart(Text source, Text levelname);
// Reported at its milestones only.
void CheckForGameplayCount();
void DisplayEndScreenEvents(Text buttonname, Text action);
void DisplayResultScreen_Countdown(GameAction action, Text buttonname);
void LogMessageScreenAction(GameScreen screen, GameAction action, int variationIndex, int messageIndex);
void LogBridalParty(GameAction action, Text character, const std::vector<std::string>& companions);
// An item counts as selected when its number is not 0.
void GetItemsAddedScorecardEvent(Text indicator, const analytics::NamedNumbers& itemlist);
void TapClearEvent(GameAction action, Text item_category, Text item_name, Text item_type, Text ailookname);
void LogFTUEFlow(int state);
void LogWelcomeScreenAction(GameAction action, int coins, int diamonds);
// Reported once for each player.
void TryLogFtueGamestartCurrencyRewards();
void LogFtueGamestartCurrencyRewards(int coins, int diamonds);
void DisplayFTUELevelInfo(int screen, Text action, Text buttonname);

}  // namespace QorvFireBaseEvents
