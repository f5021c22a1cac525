/*
 * Reads the old look file into the lists at the first Instance() and writes it back at most once
 * in a run. The text comes from the player's folder, else from the previous copy of the file
 * writer, else from the game's resources. Until a text has been parsed, isRead_ keeps Save away
 * from the disk.
 */
#include "game/persistence/look_file.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/resources/resources.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/event_info.h"

using engine::Files;
using engine::Json;

namespace {
std::string Path() {
  return fmt::format("{}/{}.json", engine::Places::Persistent(), Strings::EVENT_INFO_FILE_NAME);
}
}  // namespace

LookFile& LookFile::Instance() {
  static LookFile file;
  return file;
}

LookFile::LookFile() {
  auto text = Files::ReadText(Path());
  if (!text && Files::Exists(Path())) return;  // it is there, but closed to us
  if (!text) text = Files::ReadText(engine::FileWriter::Previous(Path()));
  if (!text) text = engine::Resources::Text(Strings::EVENT_INFO_FILE_NAME);
  bool isWhole = engine::Guard("ParseEventInfoFile", [&] {
    Json tree = engine::ParseJson(text.value_or(""));
    // Set between the parsing and the lists. If the second list fails, the first one stays and may
    // be saved; a text on which the parser throws leaves the flag down, and Save then writes
    // nothing.
    isRead_ = true;
    for (const char* name : {"StyleDiary", "OnlineContest", "BotLook"}) {
      Looks looks;
      for (const Json& look : tree.at(name)) looks.push_back(std::make_shared<EventInfo>(look));
      lists[name] = std::move(looks);
    }
  });
  if (!isWhole && text) Files::Write(Path() + ".damaged", *text);
}

void LookFile::Save() {
  // The first call that gets past isRead_ uses up the one save, so later changes to the lists do
  // not reach the file.
  if (!isRead_ || std::exchange(isSaved_, true)) return;
  Json tree = Json::object();
  for (const char* name : {"StyleDiary", "OnlineContest", "BotLook"}) {
    auto looks = lists.find(name);
    if (looks == lists.end()) continue;
    Json& list = tree[name] = Json::array();
    for (const auto& look : looks->second) list.push_back(look->Serialise());
  }
  std::string text = tree.dump();
  auto bytes = engine::AsBytes(text);
  engine::FileWriter::Replace(Path(), {bytes.begin(), bytes.end()});
}
