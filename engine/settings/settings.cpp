#include "engine/settings/settings.h"

#include <cmath>
#include <cstdint>
#include <limits>
#include <map>
#include <nlohmann/json.hpp>
#include <variant>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/scene/scenes.h"

namespace engine {

namespace {

using Value = std::variant<std::string, int, float>;
using Tree = nlohmann::json;  // sorted keys: quick to look up, steady in the file

struct Store {
  std::map<std::string, Value, std::less<>> values;
  bool changed = false;
  // The file is there but can be neither read nor set aside: it must not be overwritten.
  bool locked = false;
};

std::string FilePath() { return Places::Persistent() + "/settings.json"; }

// One entry of the file; none for what no setting can be.
std::optional<Value> FromJson(const Tree& json) {
  if (json.is_string()) return json.get<std::string>();
  if (json.is_number_float()) return static_cast<float>(json.get<double>());
  if (!json.is_number_integer()) return {};
  auto number = json.get<std::int64_t>();
  if (number < std::numeric_limits<int>::min() || number > std::numeric_limits<int>::max()) return {};
  return static_cast<int>(number);
}

// False when the file is damaged: it is then set aside, if that can be done.
bool Read(const std::string& path, std::string_view text, Store& store) {
  try {
    const Tree tree = Tree(ParseJson(text));
    if (!tree.is_object()) throw std::runtime_error("it holds no settings");
    for (const auto& [key, json] : tree.items()) {
      if (auto value = FromJson(json)) store.values.insert_or_assign(key, *std::move(value));
      else LogError("{}: \"{}\" is neither a text nor a number that fits", path, key);
    }
    return true;
  } catch (const std::exception& error) {
    Files::SetAside(path, error.what());
    return false;
  }
}

bool Write(Store& store) {
  if (!store.changed) return true;
  if (store.locked) {
    LogError("Settings are not saved: {} cannot be read", FilePath());
    return false;
  }
  Tree tree = Tree::object();
  for (const auto& [key, value] : store.values) {
    // A 32-bit number is written with all the digits of its 64-bit form: that one always reads back exactly.
    std::visit([&](const auto& plain) { tree[key] = plain; }, value);
  }
  // Bytes that are no UTF-8 are replaced: one bad text must not make the whole file unreadable.
  const std::string text = tree.dump(1, ' ', false, Tree::error_handler_t::replace);
  if (!FileWriter::Replace(FilePath(), Bytes(text.begin(), text.end()))) return false;
  store.changed = false;
  return true;
}

// The save before the last one counts when that was cut short.
Store ReadFile() {
  Store store;
  for (const std::string& path : {FilePath(), FileWriter::Previous(FilePath())}) {
    if (const auto text = Files::ReadText(path); text && Read(path, *text, store)) break;
    store.locked = Files::Exists(path);
    if (store.locked) break;
  }
  return store;
}

Store& TheStore() {
  static Store store = [] {
    World::resting.Add([] {
      if (Settings::Save()) FileWriter::Finish();
    });
    FileWriter::Step::ending.Add([] { Write(TheStore()); });
    return ReadFile();
  }();
  return store;
}

template <class Kind>
const Kind* Find(std::string_view key) {
  const auto& values = TheStore().values;
  auto found = values.find(key);
  return found == values.end() ? nullptr : std::get_if<Kind>(&found->second);
}

void Set(std::string_view key, Value value) {
  Store& store = TheStore();
  auto found = store.values.find(key);
  if (found == store.values.end()) store.values.emplace(key, std::move(value));
  else if (found->second == value && !std::holds_alternative<float>(value))  // 0 equals -0
    return;
  else found->second = std::move(value);
  store.changed = true;
}

}  // namespace

std::string Settings::GetText(std::string_view key, std::string_view otherwise) {
  const auto* text = Find<std::string>(key);
  return text ? *text : std::string(otherwise);
}

int Settings::GetInt(std::string_view key, int otherwise) {
  const int* number = Find<int>(key);
  return number ? *number : otherwise;
}

float Settings::GetFloat(std::string_view key, float otherwise) {
  const float* number = Find<float>(key);
  return number ? *number : otherwise;
}

void Settings::SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }
void Settings::SetInt(std::string_view key, int value) { Set(key, value); }
void Settings::SetFloat(std::string_view key, float value) {
  if (std::isfinite(value)) Set(key, value);
  else LogError("The setting \"{}\" cannot be {}", key, value);
}

bool Settings::IsLocked() { return TheStore().locked; }

bool Settings::Has(std::string_view key) { return TheStore().values.contains(key); }

void Settings::Delete(std::string_view key) {
  Store& store = TheStore();
  if (auto found = store.values.find(key); found != store.values.end()) {
    store.values.erase(found);
    store.changed = true;
  }
}

void Settings::DeleteAll() {
  TheStore().values.clear();
  TheStore().changed = true;
}

bool Settings::Save() { return FileWriter::Step::IsOpen() || Write(TheStore()); }

void Settings::Reload() { TheStore() = ReadFile(); }

}  // namespace engine
