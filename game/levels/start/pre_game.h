#pragma once
// Between the choice of a level and its first screen: the last level's bundles go, this one's are loaded, and
// then comes the level's card, or the search for an opponent. The routines run on their caller.
#include "engine/object/routine.h"

struct PreGameScript {
  // While one runs, another does nothing, and no screen takes input.
  static engine::Routine DoPrecaching(bool loadSceneAfter = true, bool skipInitialUnload = false);
  static bool IsPreparing() { return isPreaching; }
  // The next design is prepared behind the loading screen, which waits for it.
  static engine::Routine PrecacheForMYDSubmitReload();
  // Takes away what covers the screen while a level opens.
  static void DismissAssetDownloaderAndHomeLoadingPatch();

 private:
  static void Route();
  static inline bool isPreaching = false;
};
