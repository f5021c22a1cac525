/*
 * Builds the names of an item's front and back pictures, with the pose's suffix where the item was
 * drawn for the person's pose.
 */
#include "game/character/poses.h"

#include <algorithm>

#include "engine/resources/resources.h"
#include "game/gamedata/items/outfit_datas.h"

std::vector<std::string> Poses::PicturesOf(const OutfitInfo& layout, const std::string& person) {
  std::vector<std::string> names{layout.id, layout.backItemImage};
  const auto* all = engine::Resources::Get<Poses>("Poses");
  if (!all) return names;
  // The binary search needs sorted items. An empty back name gets no suffix, so it still means
  // none.
  for (const Pose& pose : all->poses)
    if (std::ranges::count(pose.people, person) > 0 && std::ranges::binary_search(pose.items, layout.id))
      for (std::string& name : names)
        if (!name.empty()) name += "@" + pose.name;
  return names;
}
