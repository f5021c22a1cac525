/*
 * Holds the fixed table of element names with their components, and looks names up in it.
 */
#include "engine/layout/tags.h"

#include <algorithm>

namespace engine {

// An entry without a third value belongs to the interface; an empty component list, as for box,
// makes a bare object.
static const std::vector<Tag>& Tags() {
  static const std::vector<Tag> tags{
      {"object", {}, false},
      // Interface
      {"canvas", {"Canvas"}},
      {"box", {}},
      {"image", {"Image"}},
      {"picture", {"Picture"}},
      {"text", {"Label"}},
      {"button", {"Button", "Image"}},
      {"toggle", {"Toggle"}},
      {"slider", {"Slider"}},
      {"input", {"TextField"}},
      {"scroll", {"ScrollView", "Clip"}},
      {"row", {"HorizontalLayout"}},
      {"column", {"VerticalLayout"}},
      {"grid", {"GridLayout"}},
      {"group", {"FadeGroup"}},
      // World
      {"sprite", {"SpriteRenderer"}, false},
      {"camera", {"Camera"}, false},
  };
  return tags;
}

const Tag* FindTag(std::string_view name) {
  auto found = std::ranges::find(Tags(), name, &Tag::name);
  // The table is never changed, so the pointer stays valid.
  return found == Tags().end() ? nullptr : &*found;
}

std::vector<std::string> TagNames() {
  // "use" has no entry in the table, so FindTag answers null for it, but it is a name to list.
  std::vector<std::string> names{"use"};
  for (const Tag& tag : Tags()) names.emplace_back(tag.name);
  return names;
}

}  // namespace engine
