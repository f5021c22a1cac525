#pragma once
// What loading and downloading need of the screens above. Each owner sets its answer when it starts; until then
// the answers here hold.
#include <functional>
#include <string>
#include <vector>

#include "engine/object/routine.h"

namespace content {

struct Owners {
  // --- Catalogues ---
  std::function<std::vector<std::string>()> catalogueBundles = [] { return std::vector<std::string>(); };
  // The bundle with the catalogue's background; empty for none.
  std::function<std::string()> catalogueBackground = [] { return std::string(); };

  // --- Ready-made looks of the running level: how many of their bundles are missing, and what fetches them ---
  std::function<int()> missingLooks = [] { return 0; };
  std::function<engine::Routine()> fetchLooks;
};
Owners& Ask();

}  // namespace content
