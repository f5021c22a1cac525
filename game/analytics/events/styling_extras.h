/*
 * Declares the reports for currency trays, selection screens, the mentor and ready-made looks,
 * plus two string helpers that send nothing. Callers pass the words that go into an event; the two
 * currency trays look up prices and video counts themselves from the current game state.
 */
#pragma once
// Styling screen: price reduction by video, companions, filters, music, mentor, ready-made looks.
#include <string>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// currencyType has to be spelled "Coin" to be reported under the coin keys; every other text goes
// under the diamond keys.
void LogSufficientCurrencyRVDDisplay(GameAction action, GameScreen source, Text currencyType, Text eventTitle,
                                     Text eventCategory, Text itemType, Text itemName, Text buttonName);
void LogInSufficientCurrencyRVDDisplay(GameAction action, GameScreen source, Text currencyType,
                                       Text eventTitle, Text eventCategory, Text itemType, Text itemName,
                                       Text buttonName);
void TriggerIngameGetButton(Text item_type, Text item_category, Text item_name);
void LogCompanionSelectionScreen(Text action, Text button_name, Text source, Text companion);
void LogfiltersSelectionScreen(Text action, Text button_name, Text source);
void LogMusicSelectionScreen(Text action, Text button_name, Text source, Text companion);
void Log_ftue_mentor_style_score(Text action, Text button_name, Text source);
void Log_mentor_progress_bar(int score, Text currentExpresssion, Text source);
void LogUnlockItemForAILooks(Text item_name, int diamondcount);
void AIStylistBuyTray(Text itemname, Text action, Text button_name);
void AIStylistGetButton(Text itemname);
void AIStylistLooksVideo(Text itemname, Text source, Text buttoname);
void AIStylistLooksTray(Text itemname, Text action, Text source);
void DisplayFTUEAI(Text action, Text button_name, Text itemname);
void DisplayToastPopupAI(Text action, Text toast_message, Text itemname);
// "accessory_12" with a length of 3 is "acc_12".
std::string ShortItemName(Text itemName, int length);
// Cuts the first part of each name to at most three characters, keeping order, count and
// duplicates, so a result can be matched to its input by index. Different names may come out
// equal.
std::vector<std::string> GetShortItemNames(const std::vector<std::string>& itemNames);

}  // namespace QorvFireBaseEvents
