#pragma once
// What loading and downloading need of the screens above. Each owner sets its answer when it starts; until then
// the answers here hold.
#include <functional>
#include <string>
#include <vector>

#include "engine/object/routine.h"

namespace content {

struct Owners {
  // The open item tray shows the thumbnails that have arrived.
  std::function<void()> refreshThumbnails = [] {};

  // --- Catalogues ---
  std::function<std::vector<std::string>()> catalogueBundles = [] { return std::vector<std::string>(); };
  // The bundle with the catalogue's background; empty for none.
  std::function<std::string()> catalogueBackground = [] { return std::string(); };

  // --- Ready-made looks of a level: whether they are on the device, how many bundles are not, and what
  // fetches those ---
  std::function<bool(int level)> hasLooks = [](int) { return true; };
  std::function<int(int level)> missingLooks = [](int) { return 0; };
  std::function<engine::Routine(int level)> fetchLooks;
};
Owners& Ask();

}  // namespace content
