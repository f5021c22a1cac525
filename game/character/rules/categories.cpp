/*
 * Answers questions about a category from fixed tables: the layer that shows it, the model's own
 * parts it covers, what remains visible beneath garments, and how far back its rear picture is
 * drawn. Layers are given as pointers to members of ModelLayers, so one answer serves every figure
 * and the caller applies it to its own. No answer depends on an earlier call.
 */
#include "game/character/rules/categories.h"

#include <vector>

#include "game/gamedata/items/table.h"

using MyGame::Category;
using enum MyGame::Category;
using L = ModelLayers;

bool HasSlots(Category category) { return IsAmong(category, {Accessory, Jewellery, Rudedizaface}); }
// Relies on the order of the enumerators: a new kind of design piece must be declared between
// these two to count as one.
bool IsDesignPiece(Category category) { return category >= MYDSleeve && category <= MYDPattern; }
bool IsGarment(Category category) {
  return IsAmong(category, {Dress, Top, Bottom, Beach, Jumpsuit, MYDDress, Undergarment});
}

LayerName LayerOf(Category category) {
  switch (category) {
    case Dress: return &L::dress;
    case Top: return &L::top;
    case Bottom: return &L::bottom;
    case Shoes: return &L::shoes;
    case Bag: return &L::bag;
    case Hair: return &L::hair;
    case Accessory: return &L::acc_body;
    case Beach: return &L::swimSuit;
    case Jewellery: return &L::jewellery;
    case Prop: return &L::prop;
    case Eyes: return &L::eyes;
    case Lips: return &L::lips;
    case Skintone: return &L::body;
    case Face: return &L::face;
    case Wheelchair: return &L::wheelchair;
    case Crown: return &L::crown;
    case InnerwearTop: return &L::undergarmentTop;
    case InnerwearBottom: return &L::undergarmentBottom;
    case Furniture: return &L::furniture;
    case Undergarment: return &L::undergarment;
    case Pet: return &L::pet;
    case BodyArt: return &L::bodyart;
    case Effects: return &L::effects;
    case Music: return &L::music;
    case Groom: return &L::groom;
    case Outerwear: return &L::outerwear;
    case Vehicle: return &L::vehicle;
    case Food: return &L::food;
    case Jumpsuit: return &L::jumpsuit;
    case Trail: return &L::trail;
    case Eyeliner: return &L::eyeliner;
    case Eyelashes: return &L::eyelashes;
    case EyeColor: return &L::eyecolor;
    case Contour: return &L::contour;
    case Blush: return &L::blush;
    case Highlighter: return &L::highlighter;
    case Freckles: return &L::freckles;
    case Filters: return &L::filters;
    case Handbag: return &L::handbag;
    case MYDDress: return &L::mydDress;
    case Rudedizaface: return &L::rudedizaface_eyes;
    case Ring: return &L::fullBodyRing;
    default: return nullptr;
  }
}

LayerName NeighbourOf(Category category) {
  switch (category) {
    case Dress: return &L::dressHijab;
    case Bottom: return &L::bottomSkirt;
    case Shoes: return &L::longShoes;
    default: return nullptr;
  }
}

// With Face at an ordinary level the default eyes and lips are covered but the default shoe is
// not. At a Makeup level Face covers none of them, and the eyes wait for an item of category Eyes.
bool OwnPart::IsCoveredBy(Category category, MyGame::LevelType level) const {
  return category == coveredBy || (alsoByFace && category == Face && level != MyGame::LevelType::Makeup);
}

std::span<const OwnPart> OwnParts() {
  static const OwnPart parts[] = {{&L::defaultEyes, Eyes, true},
                                  {&L::defaultLips, Lips, true},
                                  {&L::defaultShoe, Shoes},
                                  {&L::defaultWheelchair, Wheelchair}};
  return parts;
}

// The undergarment is one piece, so a single bare half is enough to show it, and it then replaces
// both innerwear parts. With only upper worn, the result is bottom alone, or undergarment alone if
// one is worn; with full worn nothing shows.
Beneath WhatShowsBeneath(Garments worn) {
  const bool aboveBare = !worn.full && !worn.upper, belowBare = !worn.full && !worn.lower;
  if (worn.undergarment) return {.undergarment = aboveBare || belowBare};
  return {.top = aboveBare, .bottom = belowBare};
}

namespace {

struct Hats {
  std::string_view modelId;
  LayerName slot;
  std::vector<int> accessories;
};

// The table is static, so the pointer into it stays valid after the call.
const Hats* HatsOf(std::string_view modelId) {
  static const Hats all[] = {
      {"brdtur_a", &L::acc_head, {702, 703, 704, 705, 707}},
      {"bms_e", &L::acc_headneck, {1075}},
      {"brdm_c", &L::acc_head, {1480, 1481, 1482, 1483, 1484, 1485, 1486, 1487, 1488, 1489}},
      {"brdxl_a", &L::acc_head, {1432, 1434, 1438}},
  };
  auto found = std::ranges::find(all, modelId, &Hats::modelId);
  return found == std::end(all) ? nullptr : found;
}

}  // namespace

LayerName HatSlotOf(std::string_view modelId) {
  const Hats* hats = HatsOf(modelId);
  return hats ? hats->slot : nullptr;
}

bool HidesHair(std::string_view modelId, std::string_view accessory) {
  const Hats* hats = HatsOf(modelId);
  // The numbers count for their own model only: 1075 hides the hair of "bms_e" and of no other
  // row. An empty slot is ruled out before its id is turned into a number.
  return hats && !accessory.empty() && std::ranges::count(hats->accessories, Table::GetIntId(accessory)) > 0;
}

// The lower the number, the further back. Even -3 stays in front of kWingsOrder at -5 and
// kCompanionOrder at -6.
int BackOrderOf(Category category) {
  if (IsAmong(category, {Hair, Rudedizaface})) return -1;
  return IsAmong(category, {Accessory, Crown}) ? -2 : -3;
}
