#pragma once
// Where an item goes and what it displaces. Accessories, jewellery and face paint name a slot in their layout,
// their placement; a veil with gloves takes the place of both a hat and a bracelet.
#include <optional>
#include <string_view>
#include <vector>

#include "game/character/model_layers.h"

struct OutfitInfo;

enum class Wearer {
  Player,     // every placement has its slot
  Catalogue,  // the same, but less is displaced
  Opponent,   // one accessory and one jewel
  Companion,  // the same
};

struct Fitting {
  // None: the item is not put on, or its layer is the screen's.
  LayerName layer = nullptr;
  std::vector<LayerName> emptied;
  // The slots of a look whose items leave it.
  struct Slot {
    MyGame::Category category;
    std::string_view placement;
  };
  std::vector<Slot> displaced;
  // Whether the hair is covered from now on; nothing where the item has no say in it.
  std::optional<bool> hijab;
};
Fitting FitItem(MyGame::Category category, const OutfitInfo& layout, Wearer wearer);
// Whatever is put on later wins: what is worn goes too if it would have displaced the new item. A necklace takes
// off the hijab that would hide it, and leaves a turban.
void Displace(Fitting& fitting, MyGame::Category category, const OutfitInfo& layout, MyGame::Category worn,
              const OutfitInfo& wornLayout);

// All slots of a category, and those that are emptied when the item of a placement is taken off.
const std::vector<LayerName>& SlotsOf(MyGame::Category category);
std::vector<LayerName> SlotsOf(MyGame::Category category, std::string_view placement);
