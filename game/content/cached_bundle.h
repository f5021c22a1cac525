#pragma once
#include <string>
#include <vector>

#include "engine/bundles/bundle.h"

// A loaded bundle as a canvas keeps it, with the names of what it carries sorted into thumbnails and items.
struct CachedBundle {
  std::string Name;
  engine::Ref<engine::Bundle> bundle;   // none once it was given back
  std::vector<std::string> ThumbNames;  // file names, in an order of chance
  std::vector<std::string> ContentNames;

  CachedBundle(std::string name, engine::Bundle& bundle);
  // Whether it carries an item's thumbnail, or the item itself as picture, sound or data: by its id, such as
  // "dress_thumb_12" and "dress_12". The packer sees to it that no name is the end of another's.
  bool HasThumb(const std::string& itemName) const;
  bool HasItem(const std::string& itemName) const;
};
