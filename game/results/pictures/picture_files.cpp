/*
 * Stores submitted looks as picture files whose names and folders carry level, stars and chapter,
 * and reads those facts back from the paths. KeepSubmitted saves the level's name, fixes the path
 * of the picture and queues it. The queue is written at once and again with each step of the file
 * writer, until a write succeeds. Looks waiting there are shared between both callers. The
 * remaining functions list pictures, compare paths and clear out older pictures of one level.
 */
#include "game/results/pictures/picture_files.h"

#include <filesystem>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/gamedata/state/game_datas.h"
#include "game/results/stars.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;

std::optional<SearchedFile> SearchedFile::Of(const std::string& path) {
  // The stem drops only ".bytes", so ".png" is removed by hand. "3/MVLB_12_4_12.png.bytes" splits
  // into four parts and gives level 12, score 4, sequence 12 and event 3.
  const auto parts = Split(ReplaceAll(std::filesystem::path(path).stem().string(), ".png", ""), '_');
  if (parts.size() < 4) return std::nullopt;
  auto number = [&](std::size_t part) { return ParseNumber<int>(parts[part]).value_or(0); };
  const std::string folder = std::filesystem::path(path).parent_path().filename().string();
  return SearchedFile{path, number(1), number(2), number(3), ParseNumber<int>(folder).value_or(0)};
}

std::vector<SearchedFile> SearchedFile::AllOf(GameMode mode) {
  std::vector<SearchedFile> found;
  for (const std::string& path : Files::List(ProfilePath(mode), "*.bytes", Files::Depth::All))
    if (auto picture = Of(path)) found.push_back(*picture);
  return found;
}

// The folder of the chapter that is being played, or of its mode.
static std::string Folder() {
  // Without a current chapter the event is 0 and the mode's own folder is used. ProfilePath has to
  // end in a separator, because the rest is appended directly.
  const auto* chapters = TimedModes::ModeHandler::Current();
  const int event = chapters ? chapters->Config().eventId : 0;
  return ProfilePath(CurrentLevel::mode) + (event > 0 ? fmt::format("{}/", event) : "");
}

void LookPictures::KeepNameOfLevel() {
  const auto* chapters = TimedModes::ModeHandler::Current();
  if (!chapters) return;
  const int level = CurrentLevel::id;
  const std::string key = chapters->NameOfLevelIn(chapters->Config().eventId, level);
  Files::Write(fmt::format("{}{}.name", Folder(), level), TextLocalization::GetText(key));
}

std::string LookPictures::NameOfLevel(GameMode mode, int event, int level) {
  return Files::ReadText(fmt::format("{}{}/{}.name", ProfilePath(mode), event, level)).value_or("");
}

std::string LookPictures::creationName() {
  const std::string folder = Folder();
  Files::MakeFolder(folder);
  std::string path = fmt::format("{}MVLB_{}_{}_{}.png.bytes", folder, CurrentLevel::id,
                                 LevelStars(GameDatas::myCurrentScore), CurrentLevel::id);
  LogInfo("[InGameScript:] FilePath: {}", path);
  return path;
}

// Looks that belong into the album, and are not there yet.
struct Unwritten {
  std::string file;
  std::shared_ptr<const Bytes> png;
};
// Held in memory only. Each entry shares ownership of its PNG, so it survives when `submitted` is
// replaced by a later look.
static std::vector<Unwritten> unwritten;

static void WriteIntoAlbum() {
  std::erase_if(unwritten, [](const Unwritten& look) {
    // Returning false keeps the look in the queue for the next try; with too little disk space no
    // write is attempted.
    if (!GameDatas::DiskSpaceAvailable() || !Files::Write(look.file, *look.png)) return false;
    LogInfo("[SCREEN_CAPTURE]: Screenshot Saved at {}", look.file);
    return true;
  });
}

void LookPictures::KeepSubmitted() {
  // A static initializer runs once, so the hook is registered on the first call and not again for
  // later looks.
  [[maybe_unused]] static const int withEachSave = FileWriter::Step::ending.Add(WriteIntoAlbum);
  KeepNameOfLevel();
  // The path is worked out now, from the running level and its score. A later retry therefore
  // still lands under the right name after another level has begun.
  if (submitted) unwritten.push_back({creationName(), submitted});
  WriteIntoAlbum();
}

void LookPictures::DeleteExistingMYDScreenshotsForLevel(const std::string& folder, int levelId,
                                                        const std::string& pathToKeep) {
  if (folder.empty()) return;
  for (const std::string& file : Files::List(folder, "*.bytes")) {
    const auto fields = Split(std::filesystem::path(file).stem().string(), '_');
    // A second field that is no number compares unequal to any level, so foreign files are left
    // alone. With an empty pathToKeep nothing matches, and all pictures of the level in this
    // folder are deleted.
    if (fields.size() < 4 || ParseNumber<int>(fields[1]) != levelId || IsSameScreenshotPath(file, pathToKeep))
      continue;
    if (!Files::Delete(file)) LogWarning("[MYD] Failed to delete orphan screenshot {}", file);
  }
}

bool LookPictures::IsSameScreenshotPath(const std::string& a, const std::string& b) {
  // Makes both paths absolute, resolves "." and ".." by text alone and lowers the case, so
  // "A\x\..\B.png" equals "a/b.png". If the absolute path cannot be had, the path with plain
  // slashes is compared.
  auto plain = [](const std::string& path) {
    const std::filesystem::path slashed = ReplaceAll(path, "\\", "/");
    std::error_code error;
    const std::filesystem::path full = std::filesystem::absolute(slashed, error);
    return Lower((error ? slashed : full.lexically_normal()).string());
  };
  return !a.empty() && !b.empty() && plain(a) == plain(b);
}
