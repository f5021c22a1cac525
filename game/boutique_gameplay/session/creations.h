#pragma once
// The designs that the player has submitted: their records in her progress, and their pictures.
#include <optional>
#include <string>
#include <vector>

#include "game/persistence/records/progress/designs.h"

namespace creations {

// What the name of a picture tells: "MVLB_<level>_<score>_<sequence>.png.bytes".
struct SearchedFile {
  std::string filePath;
  int level = 0, score = 0, sequence = 0;

  // None for a name with fewer parts; a part that is no number is 0.
  static std::optional<SearchedFile> Of(const std::string& path);
};

// The newest picture of each design, newest first.
std::vector<SearchedFile> FindPictures();

// Null when there is no such design.
const MYDSubmitted* GetMYDSubmitted(const MYDProgression& progress, int levelID);
// The one that was opened again last, or else the oldest.
const MYDSubmitted* GetLastSubmittedLook(const MYDProgression& progress);

// A new design comes to the front. One that was there stays in its place, and its old picture goes.
void SubmitMYD(MYDProgression& progress, MYDSubmitted design);

}  // namespace creations
