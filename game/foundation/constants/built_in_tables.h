#pragma once
// Tables that ship with the game or arrive with the remote configuration, as free JSON trees.
#include <string>
#include <vector>

#include "engine/core/json.h"

struct BuiltInTables {
  // The text of a resource, and the tree in it. Empty, with an error in the log, when it is missing or no
  // JSON object.
  static std::string LoadTextAssets(const std::string& path);
  static engine::Json LoadTextAsset(const std::string& path);

  // Lists out of a tree. A missing key or a value of the wrong kind throws JsonError; only a missing list of
  // real numbers counts as empty.
  static std::vector<int> GetIntList(const engine::Json& table, const std::string& key);
  static std::vector<std::string> GetStringList(const engine::Json& table, const std::string& key);
  static std::vector<float> GetFloatList(const engine::Json& table, const std::string& key);
  // The "version" of a table, which is written as a text:
  // 1 without one, 0 for anything but a number in a text.
  static float GetJsonVersion(const engine::Json& table);
};
