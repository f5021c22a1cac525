#pragma once
// Items and extra time unlocked by video.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

// After each video for a locked item, and again with isUnlockAttempt false when they are enough.
void AssetUnlockByVideo(int videoCount, bool isUnlockAttempt, Text itemType, Text itemName);
void IngameVideoUnlockItem(int totalCount, Text itemType, Text itemName, int rvCount, int interstitialCount);
void BuyTimeViaVideo(int videoCount, bool isUnlockAttempt);
void BuyTimePopup();
void TimeUpPopup();

}  // namespace QorvFireBaseEvents
