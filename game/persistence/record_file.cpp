#include "game/persistence/record_file.h"

#include "engine/core/log.h"
#include "engine/data/one_string.h"
#include "engine/files/file_writer.h"

using engine::Files;
using engine::FileWriter;

bool RecordFile::LoadText(const std::string& path, const std::function<void(std::string_view)>& read) {
  FileWriter::Finish();  // what was saved a moment ago counts
  for (const std::string& file : {path, FileWriter::Previous(path)}) {
    auto json = engine::LoadOneString(file);
    if (!json) continue;
    try {
      read(*json);
      if (file != path) engine::LogWarning("{} could not be used: the save before it counts", path);
      return true;
    } catch (const std::exception& error) {
      Files::SetAside(file, error.what());
    }
  }
  return !Files::Exists(path);
}

void RecordFile::SaveText(const std::string& path, std::string_view json) {
  FileWriter::Replace(path, engine::PackOneString(json));
}
