#pragma once
// Before version 3.8 the looks of scored levels were kept in the look file alone.
#include "game/persistence/look_file.h"

struct LookPort {
  // Adds the scored looks of a file's list to those of a mode, by their levels. A level that has a scored
  // look already keeps it.
  static void Add(const LookFile::Looks& old, int levelCount, LookFile::Looks& looks);
  // In an update from such a version: over the player's state.
  static void Run();
};
