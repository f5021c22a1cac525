/*
 * Keeps a loader for each asset path and runs it on demand. Static initialisers fill the table
 * through Own and Add; later Load finds a path, waits for the request and hands the result over
 * under a guard.
 */
#include "game/gamedata/manager/start_assets.h"

#include <map>

namespace Qorv {

using Loaders =
    std::map<std::string, std::function<std::shared_ptr<engine::Completion>(std::function<void()>&)>>;
// The table is made at first use, so initialisers in other files can add to it in whatever order
// they run.
static Loaders& AllLoaders() {
  static Loaders loaders;
  return loaders;
}

bool StartAssets::Add(const std::string& path, Loader loader) {
  AllLoaders()[path] = std::move(loader);
  return true;
}

engine::Routine StartAssets::Load(std::string path) {
  auto loader = AllLoaders().find(path);
  if (loader == AllLoaders().end()) co_return;
  std::function<void()> take;
  co_await loader->second(take);
  engine::Guard(path, take);
}

}  // namespace Qorv
