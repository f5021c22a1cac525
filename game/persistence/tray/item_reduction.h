#pragma once
// How many items a tray leaves out, so that the good ones are found. Items that a level favours always stay.
#include "game/foundation/vocabulary.h"

namespace QorvPlugin {

// For one group of items: the part to leave out, 0 to 1, and how many stay in any case and at most.
struct PerTypeItemCount {
  float reductionPercentage = 0;
  int minimumCount = 0;
  int maximumCount = 0;  // counts only when something is to be left out

  int Kept(int count) const;
};
DESCRIBE(PerTypeItemCount, reductionPercentage, minimumCount, maximumCount)

// The groups: relevant to the level or not, free or with a price.
struct RelvantIrrelevantItemData {
  PerTypeItemCount nonRelevantFreeItemCount, nonRelevantLockedItemCount;
  PerTypeItemCount relevantFreeItemCount, relevantLockedItemCount;
};
DESCRIBE(RelvantIrrelevantItemData, nonRelevantFreeItemCount, nonRelevantLockedItemCount,
         relevantFreeItemCount, relevantLockedItemCount)

class ItemReduction {
 public:
  static constexpr const char* AssetPath = "Configs/ItemReduction";
  RelvantIrrelevantItemData relvantIrrelevantItemData;
};
DESCRIBE(ItemReduction, relvantIrrelevantItemData)

}  // namespace QorvPlugin
