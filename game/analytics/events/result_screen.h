#pragma once
// Result screen, reward streak, exchange of currencies.
#include <string>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// Scores are 0 to 100; a level without an opponent has a botscore of 0.
void LogChapterEndscreenEvents(Text eventname, Text action, Text buttonname, int score, int botscore,
                               int countcoins, int countdiamonds, int bonuscoins, int bonusdiamonds);
void WinnerBountyInfoPopup(Text action, Text buttonName);
void LogRewardStreakPopup(GameAction action, Text itemName, int coins, int diamonds, Text buttonname);
void LogUnlockItemStore(Text source, GameItemCategory category, Text itemName, int count, bool isAttempt,
                        int coins, int diamonds, const analytics::NamedTexts& additionalData = {});
void DisplayToastMessageSwapCurrency(GameAction action, int coins);
void SwapCoinsUnlockItem(GameAction action, int rewardAmount, int coins, Text source, Text coinsSpent,
                         MyGame::CurrencyType currency);
std::string GetSpecialGiftSource();

}  // namespace QorvFireBaseEvents
