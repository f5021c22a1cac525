#pragma once
// The tables behind GameDataManager.
#include <map>
#include <string>
#include <vector>

#include "game/gamedata/tables/game_data_manager.h"

// What one of the two regular modes says about its levels. Tagged items go by level id and header pictures by
// level, the multipliers by the position in the order.
struct LevelTables {
  std::vector<float> coinMultipliers, scoreMultipliers;
  std::vector<std::string> hot, perfect, relevant;  // item ids joined with ","
  std::vector<int> order;
  std::vector<int> headers;
  EventsContestScriptableObject levels;
};

struct StaticTables {
  LevelTables singlePlayer, versus;
  std::vector<float> botScores;  // of versus levels
  std::string botScoreData;
  LockedItemCurrecyData itemCosts;
  CompanionLooksScriptableObject companionLooks;
  std::map<MyGame::Category, OutfitDatas> outfits;
  GameDataManager::MaskLookup accessoryMasks, bottomMasks, dressMasks, topMasks;

  // Versus for that mode, single player for all others.
  LevelTables& Of(GameMode mode) { return mode == GameMode::Multiplayer ? versus : singlePlayer; }
  static StaticTables& Get();
};

// Reads all of them. Init does it once; measurements do it again and again.
void ReadStaticTables();

// Takes tables of a mode out of their text.
// One that is no such table is an error in the log and changes nothing.
void TakeCoinMultipliers(const std::string& text, GameMode mode);
void TakeScoreMultipliers(const std::string& text, GameMode mode);
void TakeTaggedItems(const std::string& text, GameMode mode);
void TakeLevelOrder(const std::string& text, GameMode mode);
void TakeHeaders(const std::string& text, GameMode mode);
