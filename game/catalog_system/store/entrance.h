#pragma once
// The way from a screen's catalogue button to the list of catalogues. All that it opens lies under one holder, and
// answers the back key for itself.
//
//   void ShowCatalog() { CatalogEntrance::Open(holder, blip); }
#include "engine/object/object.h"

struct CatalogEntrance {
  // The list, after the download of what it lacks; the blip, if any, goes when it opens. A player who has not met a
  // catalogue yet is told where to find one instead.
  static void Open(engine::Object* holder, engine::Object* blip);
  // The list at once.
  static void OpenStore(engine::Object* holder);
};
