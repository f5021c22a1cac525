#pragma once
// The folders that the game uses. Paths are UTF-8, with slashes and without one at the end.
#include <string>
#include <string_view>

namespace engine {

struct Places {
  // What the player would miss: saved games, settings, pictures. Survives updates.
  static const std::string& Persistent();
  // What can be fetched or made again.
  static const std::string& Cache();
  // Emptied by the system at some time after the game has ended.
  static const std::string& Temporary();

  // Puts the three folders below another one: each test has its own.
  static void Use(const std::string& folder);

  // The path of a file that ships with the game, by its name such as "wardrobe/dress.tsv" or "kit/kit.json",
  // whether it was written by hand or made by the build. Empty when there is none.
  static std::string Shipped(std::string_view name);
  // The two folders in which Shipped looks.
  static const std::string& Assets();
  static const std::string& Content();
};

}  // namespace engine
