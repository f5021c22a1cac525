#pragma once
// How saved records are kept: each is one JSON text in a file of its own.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/json.h"
#include "game/persistence/records/ranges.h"

struct RecordFile {
  // Reads a record over its present values; a missing key keeps what is there. A damaged file is set aside,
  // and what it held before the last save is taken. Without any file the record stays as it is.
  //
  // False when there is a file that cannot be opened, or not be moved away: it must not be replaced.
  template <class T>
  static bool Load(const std::string& path, T& record) {
    return LoadText(path, [&record](std::string_view json) { Read(record, json); });
  }

  // False when it could not be written; the player is told.
  template <class T>
  static bool Save(const std::string& path, const T& record) {
    return SaveText(path, engine::ToJson(record));
  }

  // Throws for a text that is no such record, also for one without any of its keys, and changes nothing then.
  template <class T>
  static void Read(T& record, std::string_view json) {
    T copy = record;
    ReadOver(engine::TypeOf<T>(), &copy, json);
    if constexpr (requires { BringIntoRange(copy); }) BringIntoRange(copy);
    record = std::move(copy);
  }

  // The same with the text alone. The reader throws for a text that it cannot use.
  static bool LoadText(const std::string& path, const std::function<void(std::string_view)>& read);
  static bool SaveText(const std::string& path, std::string_view json);

 private:
  static void ReadOver(const engine::TypeInfo& type, void* record, std::string_view json);
};
