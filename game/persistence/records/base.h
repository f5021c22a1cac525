#pragma once
// What the two saved records share.
#include <string>

#include "game/foundation/vocabulary.h"

// The stem of a record's file stands first in its JSON.
struct BaseScriptableObject {
  std::string fileName;
};
DESCRIBE(BaseScriptableObject, fileName)

// The level played last.
struct LastPlayedData {
  int level = 0;
  GameMode gameMode = GameMode::NONE;
};
DESCRIBE(LastPlayedData, level, gameMode)

// An event's achievement that was reached.
struct EventAchievement {
  std::string EventType, EventName;
  bool operator==(const EventAchievement&) const = default;
};
DESCRIBE(EventAchievement, EventType, EventName)
