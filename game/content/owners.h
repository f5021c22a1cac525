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

  // --- Ready-made looks: how many of a level's bundles are missing, and what fetches the running level's ---
  std::function<int(int level)> missingLooks = [](int) { return 0; };
  std::function<engine::Routine()> fetchLooks;
};
Owners& Ask();

}  // namespace content
