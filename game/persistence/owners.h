#pragma once
// What the player's state needs of the screens and services above it. Each owner sets its answers when it
// starts, and takes those of a screen back when that closes; until then the answers here hold.
#include <functional>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "game/gamedata/look/ai_looks.h"

namespace persistence {

struct Owners {
  // --- The home screen ---
  std::function<void()> refreshLocks = [] {};

  // --- Advertisements: "video", or "rv_to_Interstitial_video" for an interstitial in its place ---
  std::function<std::string()> lastVideoType = [] { return std::string(); };

  // --- The styling screen ---
  std::function<bool()> isPreviewShown = [] { return false; };
  std::function<bool()> isVideoDiscountOffered = [] { return false; };
  // Show how many videos were watched for the offered item. Empty while the screen is closed.
  std::function<void(int videos)> showVideoCount;

  // --- Catalogues ---
  // The bundle of an item's catalogue, when that may be shown in the running level; empty otherwise.
  std::function<std::string(const std::string& item)> catalogueBundle = [](const std::string&) {
    return std::string();
  };

  // --- The AI stylist ---
  std::function<std::vector<Qorv::AIStylist::AIVideoInfos>()> aiLooks = [] {
    return std::vector<Qorv::AIStylist::AIVideoInfos>();
  };
  std::function<int()> aiLevel = [] { return 0; };
  // The ready-made look on the model, without a video; null for none.
  std::function<const Qorv::AIStylist::LookOnModel*()> aiLookOnModel =
      []() -> const Qorv::AIStylist::LookOnModel* { return nullptr; };
};
Owners& Ask();

}  // namespace persistence
