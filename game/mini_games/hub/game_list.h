#pragma once
// The resource "GameListSO": which mini-games are offered, and how they look.
#include <string>
#include <vector>

#include "engine/core/describe.h"

struct MiniGameSO {
  std::string name;         // its place, and the key of its title
  std::string description;  // the key of a text
  std::string bgImage, endScreenImage;
};
DESCRIBE(MiniGameSO, name, description, bgImage, endScreenImage)

struct GameListSO {
  static constexpr const char* ASSET_PATH = "GameListSO";

  std::vector<MiniGameSO> miniGames;             // the slots of the hub
  std::vector<MiniGameSO> miniGamesOnEndscreen;  // where the banner of a result looks first
};
DESCRIBE(GameListSO, miniGames, miniGamesOnEndscreen)
