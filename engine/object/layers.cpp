/*
 * Gives layer names their numbers in the order in which they are first used, and turns words into
 * sets of layers and back. Both share one list of names; a name's place in it is its number and
 * its bit.
 */
#include "engine/object/layers.h"

#include <algorithm>
#include <sstream>
#include <vector>

#include "engine/core/log.h"

namespace engine {
namespace {

std::vector<std::string>& Names() {
  static std::vector<std::string> names{"Default"};
  return names;
}

}  // namespace

int Layers::Number(std::string_view name) {
  auto& names = Names();
  auto found = std::ranges::find(names, name);
  if (found != names.end()) return static_cast<int>(found - names.begin());
  // A mask has 32 bits. One name more is logged and counts as layer 0, "Default".
  if (names.size() == 32) {
    LogError("layer {}: there are 32 already", name);
    return 0;
  }
  names.emplace_back(name);
  return static_cast<int>(names.size()) - 1;
}

std::string_view Layers::NameOf(int number) {
  return number >= 0 && number < int(Names().size()) ? std::string_view(Names()[number]) : "";
}

LayerMask::LayerMask(std::string_view text) : bits(0) {
  std::istringstream words{std::string(text)};
  for (std::string word; words >> word;) {
    // Words work from left to right: with Interface as layer 2, "all -Interface" sets all bits and
    // then takes 4 out, while "-Interface all" ends with all of them.
    bool without = word[0] == '-';
    std::string name = word.substr(without);
    unsigned layers = name == "all" ? ~0u : 1u << Layers::Number(name);
    bits = without ? bits & ~layers : bits | layers;
  }
}

const TypeInfo& DescribeType(const LayerMask*) {
  static const TypeInfo info = [] {
    TypeInfo made{"layers", TypeInfo::Kind::Value};
    made.parse = [](void* place, std::string_view text) {
      *static_cast<LayerMask*>(place) = LayerMask(text);
      return true;
    };
    made.print = [](const void* place) {
      auto mask = *static_cast<const LayerMask*>(place);
      if (mask.bits == ~0u) return std::string("all");
      std::string text;
      for (int layer = 0; layer < 32; ++layer)
        if (mask.Has(layer) && !Layers::NameOf(layer).empty())
          text.append(text.empty() ? "" : " ").append(Layers::NameOf(layer));
      return text;
    };
    return made;
  }();
  return info;
}

}  // namespace engine
