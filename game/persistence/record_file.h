#pragma once
// How saved records are kept: each is one JSON text in a file of its own, written beside the running game.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/json.h"

struct RecordFile {
  // Reads a record over its present values; a missing key keeps what is there. A damaged file is set aside,
  // and what it held before the last save is taken. Without any file the record stays as it is.
  //
  // False when there is a file that can be neither read nor moved away: it must not be replaced.
  template <class T>
  static bool Load(const std::string& path, T& record) {
    return LoadText(path, [&record](std::string_view json) { engine::ReadJson(record, json); });
  }

  template <class T>
  static void Save(const std::string& path, const T& record) {
    SaveText(path, engine::ToJson(record));
  }

  // The same with the text alone. The reader throws for a text that it cannot use.
  static bool LoadText(const std::string& path, const std::function<void(std::string_view)>& read);
  static void SaveText(const std::string& path, std::string_view json);
};
