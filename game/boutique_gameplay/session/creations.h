#pragma once
// The designs that the player has submitted: their records in her progress, and their pictures.
#include <vector>

#include "game/persistence/records/progress/designs.h"
#include "game/results/pictures/picture_files.h"

namespace creations {

using ::SearchedFile;

// The newest picture of each design, newest first. Then come the designs whose pictures have stayed on another
// device; they have no path.
std::vector<SearchedFile> FindPictures(const MYDProgression& progress);

// Null when there is no such design.
const MYDSubmitted* GetMYDSubmitted(const MYDProgression& progress, int levelID);
// The one that was opened again last, or else the oldest.
const MYDSubmitted* GetLastSubmittedLook(const MYDProgression& progress);

// Whether a look has nothing that was not submitted under its number.
bool IsSubmitted(const MYDProgression& progress, int levelID, const EventInfo& look);

// A new design comes to the front. One that was there stays in its place, and its old picture goes.
void SubmitMYD(MYDProgression& progress, MYDSubmitted design);

}  // namespace creations
