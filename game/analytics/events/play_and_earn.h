#pragma once
// Play and earn, ad breaks, surprise rewards.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void TriggerAdStartingSoon(MyGame::CurrencyType rewardType, int amount, GameAction action);
void CurrencyEarned(Text param, MyGame::CurrencyType type, int reward);
void SurpriseRewardPopup(Text action, Text buttonname, Text source);
void SurpriseRewardBonusRewardVideo(Text placement, Text source, bool isAttempt);
void PlayAndEarnBadge(Text action, Text state);
inline std::string_view GetPlayAndEarnBadgeFlip() { return "free_rewards"; }
void PlayAndEarnPopup(Text source, Text action, Text buttonname);
// How often the popup has opened by itself; kept in the settings.
int PlayAndEarnPopupCount();
void SetPlayAndEarnPopupCount(int count);

}  // namespace QorvFireBaseEvents
