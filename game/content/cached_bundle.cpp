/*
 * Sorts the asset paths of a loaded bundle into two lists of file names, once, and answers from
 * them whether an item is there.
 */
#include "game/content/cached_bundle.h"

#include <algorithm>

#include "engine/core/random.h"

namespace {
bool AnyHolds(const std::vector<std::string>& names, const std::string& part) {
  return std::ranges::any_of(names, [&](const std::string& name) { return name.find(part) != name.npos; });
}
}  // namespace

CachedBundle::CachedBundle(std::string name, engine::Bundle& loaded)
    : Name(std::move(name)), bundle(&loaded) {
  for (const std::string& path : loaded.Assets()) {
    // The whole path is tested, so a folder with "thumb" in its name makes its files thumbnails
    // too. A path without a slash is kept whole, since npos + 1 is 0.
    bool isThumb = path.find("thumb") != path.npos;
    (isThumb ? ThumbNames : ContentNames).push_back(path.substr(path.rfind('/') + 1));
  }
  engine::Random::Shuffle(ThumbNames);
}

bool CachedBundle::HasThumb(const std::string& itemName) const {
  // The extension closes the id: "dress_1.png" is not part of "dress_12.png".
  return AnyHolds(ThumbNames, itemName + ".png");
}

bool CachedBundle::HasItem(const std::string& itemName) const {
  return AnyHolds(ContentNames, itemName + ".png") || AnyHolds(ContentNames, itemName + ".ogg") ||
         AnyHolds(ContentNames, itemName + ".asset");
}
