#pragma once
// A photo filter as its bundle carries it:
//
//   {"label": "filters_2", "Name": "Sepia", "material": {"shader": "filter", "values": {"saturation": -0.6}}}
#include <memory>
#include <optional>
#include <string>

#include "engine/render/material.h"

namespace PhotoFilters {

struct FilterSO {
  std::string label, Name;
  std::shared_ptr<engine::Material> material;

  // None for an empty text; also for a damaged one, with the item's id in the log.
  static std::optional<FilterSO> Read(const std::string& json, const std::string& itemId);
};

}  // namespace PhotoFilters
