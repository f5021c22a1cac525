/*
 * Turns the JSON text of a photo filter into a label, a name and a material with its shader's
 * values, or into nothing when the text cannot be used.
 */
#include "game/character/filters/filter_asset.h"

#include <nlohmann/json.hpp>

#include "engine/core/log.h"
#include "engine/resources/materials.h"

using namespace engine;

namespace PhotoFilters {

std::optional<FilterSO> FilterSO::Read(const std::string& json, const std::string& itemId) {
  std::optional<FilterSO> filter;
  if (json.empty()) return filter;
  Guard(itemId, [&] {
    const Json tree = ParseJson(json);
    const std::string name = tree.at("Name");
    auto material = std::make_shared<Material>(tree.at("material").at("shader"), name);
    SetValues(*material, tree.at("material").at("values"));
    // Filled in last, so a field that is missing further up leaves the result empty, not half
    // built.
    filter = {tree.at("label"), name, std::move(material)};
  });
  return filter;
}

}  // namespace PhotoFilters
