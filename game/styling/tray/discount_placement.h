#pragma once
// Under which name a video that lowers a price is reported.
#include <string>

#include "game/foundation/vocabulary.h"

struct DiscountPlacement {
  bool isDiamond = false, isInsufficient = true;
  GameMode mode = GameMode::SinglePlayer;
  bool isCompanionLoaded = false, isFilterLoaded = false;
  bool isTreatEvent = false, isFilterPlay = false;

  // In treat events it has {0} for the event's short name.
  std::string Name() const;
};
