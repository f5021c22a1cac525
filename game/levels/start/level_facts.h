#pragma once
// What the styling screen needs to know of the chosen level, in whichever mode it is played.
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class EventInfo;

struct LevelFacts {
  static std::string Model();
  static std::string Theme();
  static std::vector<MyGame::Category> Canvases();
  // The player's record of the level. It is also the look that is styled: there is no second one.
  static std::shared_ptr<EventInfo> SavedLook();
  // It ends with the finale, not with a comparison or in the gallery of designs.
  static bool IsPlayedAlone();
};
