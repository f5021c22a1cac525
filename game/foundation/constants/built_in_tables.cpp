#include "game/foundation/constants/built_in_tables.h"

#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/formats.h"

using engine::Json;
using engine::JsonError;

namespace {

template <class T>
std::vector<T> List(const Json& table, const std::string& key, bool (Json::*isKind)() const noexcept) {
  auto list = table.find(key);
  if (list == table.end() || !list->is_array()) throw JsonError(fmt::format("has no list \"{}\"", key));
  std::vector<T> values;
  for (const Json& value : *list) {
    if (!(value.*isKind)()) throw JsonError(fmt::format("\"{}\" holds {}", key, value.dump()));
    values.push_back(value.get<T>());
  }
  return values;
}

}  // namespace

std::string BuiltInTables::LoadTextAssets(const std::string& path) {
  auto text = engine::Resources::Text(path);
  if (!text) engine::LogError("The resource {} is missing", path);
  return text.value_or("");
}

Json BuiltInTables::LoadTextAsset(const std::string& path) {
  Json table = Json::object();
  std::string text = LoadTextAssets(path);
  if (!text.empty()) engine::Guard(path, [&] { table = engine::ParseJson(text); });
  return table.is_object() ? table : Json::object();
}

std::vector<int> BuiltInTables::GetIntList(const Json& table, const std::string& key) {
  return List<int>(table, key, &Json::is_number_integer);
}
std::vector<std::string> BuiltInTables::GetStringList(const Json& table, const std::string& key) {
  return List<std::string>(table, key, &Json::is_string);
}
std::vector<float> BuiltInTables::GetFloatList(const Json& table, const std::string& key) {
  return table.contains(key) ? List<float>(table, key, &Json::is_number) : std::vector<float>();
}

float BuiltInTables::GetJsonVersion(const Json& table) {
  auto version = table.find("version");
  if (version == table.end()) return 1;
  float number = 0;
  if (version->is_string()) Formats::FloatTryParse(version->get_ref<const std::string&>(), number);
  return number;
}
