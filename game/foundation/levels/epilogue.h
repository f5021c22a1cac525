/*
 * Nested lists that lead from a theme to a character to a context and end in a count. There is no
 * lookup here, so users walk the levels themselves. Each struct is described before the one that
 * lists it.
 */
#pragma once
// How many texts the customer has after a level, by theme, character and mood.
#include <vector>

#include "game/foundation/vocabulary.h"

struct EpilogueContextData {
  MyGame::EpilogueContext Context{};
  int MessageVariations = 0;
};
DESCRIBE(EpilogueContextData, Context, MessageVariations)
struct EpilogueCharacterData {
  MyGame::Character Character{};
  std::vector<EpilogueContextData> EpilogueContextDataList;
};
DESCRIBE(EpilogueCharacterData, Character, EpilogueContextDataList)
struct EpilogueThemeData {
  MyGame::SubCategory Theme{};
  std::vector<EpilogueCharacterData> EpilogueCharacterDataList;
};
DESCRIBE(EpilogueThemeData, Theme, EpilogueCharacterDataList)
struct EpilogueDataSO {
  std::vector<EpilogueThemeData> EpilogueThemeDataList;
};
DESCRIBE(EpilogueDataSO, EpilogueThemeDataList)
