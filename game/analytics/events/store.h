/*
 * Declares reporting calls as free functions over plain values, so callers pass names, amounts and
 * flags and hold no object between calls. TapVideoButton is an overload set told apart by its
 * second and third arguments; the form that takes a second flag only forwards to
 * TapVideoButtonOfTray.
 */
#pragma once
// Rewards, store, video buttons.
#include <concepts>
#include <vector>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void TriggerOpenEvent(Text eventName, Text action);
void FtueTapStore(MyGame::CurrencyType type);
void TapStore(MyGame::CurrencyType type);
void DisplayDailyReward(Text action, const std::vector<analytics::Money>& rewardType, Text source);
void DisplayDiamondUpdate(Text action);
void OpenGiftBox(Text action, Text contentName, int level, Text state);
void SelectGiftBox(Text contentName, Text giftType);
void ClaimFreeGiftBox(Text contentName, int coins, Text action);
void WatchRewaredVideoEndScreenGift(Text contentName, int itemcounts, Text type, bool freeGift);
void DisplayClaimReward(Text action, Text contentName, int diamonds);
void RewardMultiplier(Text rewardType, int eventType, int reward, int coinsEarned, int diamondEarned,
                      Text action, int multiplier);
void TapVideoButton(Text action, Text buttonName);
void TapVideoButton(Text action, bool isCoin, Text buttonName);
void TapVideoButtonOfTray(Text action, bool isCoin, bool isSufficentTray);
// The same. A template, so that a button's name is never taken for the flag.
inline void TapVideoButton(Text action, bool isCoin, std::same_as<bool> auto isSufficentTray) {
  // A string literal turns into bool by a built-in conversion, which outranks its conversion to
  // the Text class, so a plain bool parameter would win over the button-name overload.
  TapVideoButtonOfTray(action, isCoin, isSufficentTray);
}
void TapVideoButton(Text action, MyGame::CurrencyType type, Text buttonName);
void LogRewardedVideo(Text buttonName);

}  // namespace QorvFireBaseEvents
