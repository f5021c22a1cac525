#pragma once
// What the game manager needs of the screens and services above it. Each owner sets its answer when it
// starts; until then the answers here hold.
#include <functional>
#include <string>
#include <vector>

#include "engine/object/routine.h"
#include "game/foundation/vocabulary.h"

struct BGData;
struct CatalogDataInfo;
namespace engine {
class Sprite;
}

namespace Qorv {

struct Owners {
  // Content: whether all that a level needs is on the device, by the level's number.
  std::function<bool(int level, GameMode)> hasContent = [](int, GameMode) { return true; };
  std::function<void(const BGData&, std::function<void(engine::Sprite*)>)> loadBackground =
      [](const BGData&, const std::function<void(engine::Sprite*)>& callback) { callback(nullptr); };
  // Prepares the chosen level and goes on to its first screen. It runs on the manager, over scene loads.
  std::function<engine::Routine()> prepareLevel;
  // Loads the rules by which videos lower prices.
  std::function<void()> startDiscounts = [] {};
  // The header picture of a regular level.
  std::function<void(int level, GameMode, std::function<void(engine::Sprite*)>)> loadLevelHeader =
      [](int, GameMode, const std::function<void(engine::Sprite*)>& callback) { callback(nullptr); };

  // The ready-made look that an item is part of; empty for none.
  std::function<std::string(const std::string& item)> aiLookOf = [](const std::string&) {
    return std::string();
  };
  // Whether the item is new for the season.
  std::function<bool(const std::string& item)> isSeasonal = [](const std::string&) { return false; };
  // The item's entry in the catalogues; null for none.
  std::function<const CatalogDataInfo*(const std::string& item)> catalogueEntry =
      [](const std::string&) -> const CatalogDataInfo* { return nullptr; };
  // The entries of a catalogue in their order.
  struct CatalogueEntry {
    const CatalogDataInfo* info;
    std::string defaultGroupId;
    MyGame::Category category;
  };
  std::function<std::vector<CatalogueEntry>(int catalogue)> catalogueEntries = [](int) {
    return std::vector<CatalogueEntry>();
  };
  // The design mode numbers the placed pieces of an item.
  std::function<int(MyGame::Category, const std::string& key)> pieceCounter = [](auto&&...) { return 1; };
};
Owners& Ask();

}  // namespace Qorv
