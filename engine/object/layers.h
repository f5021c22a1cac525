#pragma once
// Names for the layers of objects. Cameras and hits choose by them.
#include <string>
#include <string_view>

#include "engine/core/describe.h"

namespace engine {

struct Layers {
  // The number of a layer, 0 to 31; a new name gets the next free one. "Default" is 0.
  static int Number(std::string_view name);
  static std::string_view NameOf(int number);
};

// A set of layers. In layouts: "all", "Default MainPlayer", or "all -Interface".
struct LayerMask {
  unsigned bits = ~0u;

  LayerMask() = default;
  explicit LayerMask(std::string_view text);
  bool Has(int layer) const { return bits >> (layer & 31) & 1; }
  bool operator==(const LayerMask&) const = default;
};
const TypeInfo& DescribeType(const LayerMask*);

}  // namespace engine
