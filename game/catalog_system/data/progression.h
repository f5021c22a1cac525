#pragma once
// Which catalogues are the player's. Only a stored record says so: nothing in the game grants one, since all their
// items are open anyway.
#include <vector>

#include "game/persistence/records/progress/catalogues.h"

struct CatalogProgress {
  // Of the player's record of this moment; a restored game brings another.
  static CatalogProgressionData& Data();
  static bool IsCatalogOwned(int catalogId);
  // In the order of the record.
  static std::vector<CatalogProgression> GetOwnedDatas();
  static int VideoCount(int catalogId);
  static const char* GetCatalogAnalyticsState(int catalogId) {
    return IsCatalogOwned(catalogId) ? "owned" : "all_access";
  }
  // The player has met a catalogue in a level, and may now browse them all.
  static bool IsIntroduced();
};
