#pragma once
#include <vector>

#include "engine/core/describe.h"

namespace Qorv::SupriseReward {

// When the next surprise gift is due.
struct SurpriceRewardProgress {
  bool firstPopupShown = true;
  std::vector<int> levelPlayedByMode;
  int showPopAt = 4;  // distinct levels played
};
DESCRIBE(SurpriceRewardProgress, firstPopupShown, levelPlayedByMode, showPopAt)

}  // namespace Qorv::SupriseReward
