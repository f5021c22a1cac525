#pragma once
// The files of submitted looks. The profile and the gallery of designs read level and stars from their names:
// "MVLB_<level>_<stars>_<level, or number of the design>.png.bytes".
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/files/files.h"
#include "game/foundation/vocabulary.h"

// What the name of a picture tells.
struct SearchedFile {
  std::string filePath;
  int level = 0, score = 0, sequence = 0;
  int event = 0;  // the chapter in whose folder it lies; 0 for none, as in earlier versions

  // None for a name with fewer parts; a part that is no number is 0.
  static std::optional<SearchedFile> Of(const std::string& path);
  // The pictures in the folder of a mode, by name.
  static std::vector<SearchedFile> AllOf(GameMode mode);
};

struct LookPictures {
  // The look that was handed over last, as PNG; null when no picture came.
  static inline std::shared_ptr<const engine::Bytes> submitted;
  // Puts it into the album. What cannot be written is tried again with each save.
  static void KeepSubmitted();
  // The path for the picture of the running level, by its present score. Its folder exists then. Each special
  // event and each challenge has one of its own, since all count their levels from 0.
  static std::string creationName();
  // A chapter takes its texts along when it leaves its set. So the name of the running level is kept beside its
  // picture, as the player reads it now. Empty for one that was not kept.
  static void KeepNameOfLevel();
  static std::string NameOfLevel(GameMode mode, int event, int level);
  // Leaves one picture of a design's level in a folder.
  static void DeleteExistingMYDScreenshotsForLevel(const std::string& folder, int levelId,
                                                   const std::string& pathToKeep);
  // Whatever their letter case and separators.
  static bool IsSameScreenshotPath(const std::string& a, const std::string& b);
};
