#pragma once
// The player's progress with catalogues, as the saved player record keeps it.
#include <vector>

#include "engine/core/describe.h"

struct CatalogProgression {
  int catalogId = 0;
  bool isOwned = false;
  int videoCount = 0;  // videos watched for it, all kinds
  int videoCount_Rewarded = 0;
  int videoCount_Interstitial = 0;
};
DESCRIBE(CatalogProgression, catalogId, isOwned, videoCount, videoCount_Rewarded, videoCount_Interstitial)

struct CatalogProgressionData {
  std::vector<CatalogProgression> catalogDatas;
  bool isFtueShown = false;         // the mentor's message about an unlocked catalogue
  bool firstTimeFtueShown = false;  // the catalogue panel's first tip
  bool isFirstUser = true;
  int ftueCatalogTrousseauPopup = 0;  // 0 not due, 1 due, 2 shown and closed
};
DESCRIBE(CatalogProgressionData, catalogDatas, isFtueShown, firstTimeFtueShown, isFirstUser,
         ftueCatalogTrousseauPopup)
