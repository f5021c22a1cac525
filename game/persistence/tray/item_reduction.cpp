/*
 * Hands the tray configuration to the game manager and works out how many items of a group stay.
 */
#include "game/persistence/tray/item_reduction.h"

#include <algorithm>
#include <cmath>

#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/start_assets.h"

namespace QorvPlugin {

START_ASSET(ItemReduction::AssetPath, ItemReduction,
            [](ItemReduction* config) { Qorv::GameManager::itemReduction = config; })

int PerTypeItemCount::Kept(int count) const {
  float part = (1 - reductionPercentage) * static_cast<float>(count);
  // Of 10 items at 0.25, 7.5 becomes 8. The maximum is applied last, so it wins over a larger
  // minimum.
  int kept = std::max(static_cast<int>(std::nearbyint(part)), minimumCount);  // halves to the even number
  return reductionPercentage > 0 ? std::min(kept, maximumCount) : kept;
}

}  // namespace QorvPlugin
