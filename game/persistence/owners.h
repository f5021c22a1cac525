#pragma once
// What the player's state needs of the floors above it. Each owner sets its answers when it starts; until then
// the answers here hold.
#include <functional>
#include <string>
#include <vector>

#include "game/gamedata/look/ai_looks.h"

namespace persistence {

struct Owners {
  // --- Advertisements ---
  // "video", or "rv_to_Interstitial_video" for an interstitial in its place.
  std::function<std::string()> lastVideoType = [] { return std::string(); };
  std::function<bool()> isVideoDiscountOffered = [] { return false; };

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
