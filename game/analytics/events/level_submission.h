#pragma once
// End of a level: the submitted look and its items.
#include <string>

#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void SubmitLook(int coinsRewarded, int diamondRewarded, float levelTotalSeconds, int coinsBonus,
                int diamondBonus);
void SubmitLevel(int coinsRewarded, int diamondRewarded, float levelTotalSeconds, int coinsBonus,
                 int diamondBonus);
std::string GetItemsApplied();
// Keeps the categories left at "none" for AssetSubmitLevelNone: called before the styling screen closes.
void PersistNoneSelectionsForAnalytics();
std::string BuildNoneAssetIdsForAnalytics();
void AssetSubmitLevelNone();
void AssetSubmitLevel_AI();
void AssetSubmitLevel_AI_Modify();
void AssetSubmitLevel();
void FreeAssetSubmit();
void AssetAbandonLevel(Text assets);
void Screen(Text screen);

}  // namespace QorvFireBaseEvents
