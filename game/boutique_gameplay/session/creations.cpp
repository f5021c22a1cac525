/*
 * Searches and updates the list of submitted designs and matches it with the picture files on the
 * device. SubmitMYD puts new records at the front, and GetLastSubmittedLook relies on that order
 * when it takes the last record for the oldest. The pointers handed out lead into the list, so a
 * later SubmitMYD can invalidate them.
 */
#include "game/boutique_gameplay/session/creations.h"

#include <algorithm>
#include <filesystem>
#include <set>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/files/files.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/look/profile_folders.h"
#include "game/results/pictures/picture_files.h"

using namespace engine;

namespace creations {
namespace {

// A record may have come from the cloud: whatever it names, only a picture of a design is deleted.
void TryDeleteScreenshotFile(const std::string& previousPath, const std::string& newPath) {
  // Only the file name is taken from the record; the folder is this profile's own. The recorded
  // path must match the result, and nothing is deleted when the new picture has that same path.
  const std::string name = std::filesystem::path(previousPath).filename().string();
  const std::string own = ProfilePath(GameMode::MakeYourDress) + name;
  if (!SearchedFile::Of(name) || !LookPictures::IsSameScreenshotPath(own, previousPath) ||
      LookPictures::IsSameScreenshotPath(own, newPath))
    return;
  if (!Files::Delete(own)) LogWarning("[MYD] Failed to delete previous screenshot: {}", own);
}

}  // namespace

std::vector<SearchedFile> FindPictures(const MYDProgression& progress) {
  std::vector<SearchedFile> found = SearchedFile::AllOf(GameMode::MakeYourDress);
  // Sorted by time and then by level, both descending, so the erase below meets the newest picture
  // of a level first: of two for level 3, the later one stays.
  std::ranges::sort(found, std::greater(), [](const SearchedFile& it) {
    return std::pair(Files::WrittenAt(it.filePath), it.level);
  });
  std::set<int> seen;
  std::erase_if(found, [&](const SearchedFile& it) { return !seen.insert(it.level).second; });
  for (const MYDSubmitted& design : progress.MYDSubmitted)
    if (seen.insert(design.levelID).second) found.push_back({.level = design.levelID});
  return found;
}

const MYDSubmitted* GetMYDSubmitted(const MYDProgression& progress, int levelID) {
  const auto found = std::ranges::find(progress.MYDSubmitted, levelID, &MYDSubmitted::levelID);
  return found == progress.MYDSubmitted.end() ? nullptr : &*found;
}

const MYDSubmitted* GetLastSubmittedLook(const MYDProgression& progress) {
  const MYDSubmitted* edited = GetMYDSubmitted(progress, progress.LastAvatarEdited);
  // With an empty list edited is null too, and so is the answer.
  return edited || progress.MYDSubmitted.empty() ? edited : &progress.MYDSubmitted.back();
}

bool IsSubmitted(const MYDProgression& progress, int levelID, const EventInfo& look) {
  const MYDSubmitted* design = GetMYDSubmitted(progress, levelID);
  // Without a record the look is compared with an empty one, so a look with nothing in it counts
  // as submitted.
  const EventInfo nothing, &submitted = design && design->eventInfo ? *design->eventInfo : nothing;
  auto isTheSame = [&](MyGame::Category category) {
    // An index of -1 and one of 0 are treated alike.
    return std::max(look.getDressIndex(category), 0) == std::max(submitted.getDressIndex(category), 0);
  };
  using enum MyGame::Category;
  // The record knows the skin only once it was tapped, be it the one that she had.
  const bool hasHerSkin =
      look.getDressIndex(Skintone) < 1 || (design && look.GetOutfitID(Skintone) == design->currentSkintone);
  return isTheSame(MYDDress) && hasHerSkin && isTheSame(BG) &&
         look.patternItemsInstanceIdsForMYDDressing == submitted.patternItemsInstanceIdsForMYDDressing &&
         ToJson(look.mydItems()) == ToJson(submitted.mydItems());
}

void SubmitMYD(MYDProgression& progress, MYDSubmitted design) {
  auto& designs = progress.MYDSubmitted;
  const auto before = std::ranges::find_if(designs, [&](const MYDSubmitted& it) {
    return it.levelID == design.levelID && it.sequenceNumber == design.sequenceNumber;
  });
  design.isUpdated = before != designs.end();
  if (design.isUpdated) {
    // Has to come before the assignment, which overwrites the old path.
    TryDeleteScreenshotFile(before->screenshotUrl, design.screenshotUrl);
    *before = std::move(design);
  } else {
    designs.insert(designs.begin(), std::move(design));
  }
}

}  // namespace creations
