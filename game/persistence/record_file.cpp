/*
 * Reads and writes records as single JSON texts, with the save before as a fallback. LoadText
 * tries the newest file first and sets aside what the reader rejects; its result tells the caller
 * whether the file may be replaced.
 */
#include "game/persistence/record_file.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"
#include "game/persistence/scriptable_object_holder.h"

using engine::Files;
using engine::FileWriter;

void RecordFile::ReadOver(const engine::TypeInfo& type, void* record, std::string_view json) {
  const engine::Json tree = engine::ParseJson(json);
  // One known key is enough to accept the object; an empty object or a list ends in the throw.
  if (tree.is_object())
    for (const auto& [key, value] : tree.items())
      if (type.FindField(key)) return engine::json::Read(type, record, tree);
  throw engine::JsonError("has none of the keys of " + std::string(type.name));
}

bool RecordFile::LoadText(const std::string& path, const std::function<void(std::string_view)>& read) {
  for (const std::string& file : {path, FileWriter::Previous(path)}) {
    if (auto json = engine::LoadOneString(file)) {
      try {
        read(*json);
        if (file != path) engine::LogWarning("{} could not be used: the save before it counts", path);
        return true;
      } catch (const std::exception& error) {
        Files::SetAside(file, error.what());
      }
    }
    // What is damaged has been set aside. What is still there may be sound, and newer than anything else.
    if (Files::Exists(file)) return false;
  }
  // Neither file is left in the way, so the record keeps its values and may be saved.
  return true;
}

bool RecordFile::SaveText(const std::string& path, std::string_view json) {
  if (FileWriter::Replace(path, engine::PackOneString(json))) return true;
  ScriptableObjectHolder::ShowSaveFailed();
  return false;
}
