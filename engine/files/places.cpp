#include <string>

namespace engine {
// Where a developer's build finds the authored and the generated files.
const std::string assetsOfBuild = PRISMAVOW_ASSETS;
const std::string contentOfBuild = PRISMAVOW_CONTENT;
}  // namespace engine
