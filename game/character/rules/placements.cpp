/*
 * Works out, from an item's category, placement and wearer, which layer it goes on, which layers
 * are emptied, which slots of the look are cleared and whether the hair counts as covered. FitItem
 * starts the Fitting and hands accessories and jewels to FitInSlot, which reads the table row that
 * RowOf picks. Displace then adds to that same Fitting for an item already worn, so it comes after
 * FitItem. SlotsOf answers the opposite question, what to empty when something is taken off. The
 * tables are constant, and nothing here touches a figure.
 */
#include "game/character/rules/placements.h"

#include "game/character/rules/categories.h"
#include "game/gamedata/items/outfit_datas.h"

using MyGame::Category;
using enum MyGame::Category;
using L = ModelLayers;

namespace {

// Headwear that is drawn at this order lies over the hair.
constexpr int kHijabOrder = 58;

// Names listed in accessories and jewels must be rows of kAccessories and kJewels: FitInSlot looks
// them up there and uses the result without a check for null.
struct Placement {
  std::string_view name;
  LayerName slot;
  // The placements whose items it displaces.
  std::vector<std::string_view> accessories, jewels;
};
using Placements = std::vector<Placement>;

// The first row of a table takes every placement that is unknown.
const Placements kAccessories = {
    {"body", &L::acc_body},
    {"head", &L::acc_head, {"head_neck", "head_hand", "head_wings"}},
    {"wings", &L::acc_wings, {"head_wings"}},
    {"head_wings", &L::acc_headwings, {"head_neck", "head_hand", "wings", "head"}},
    {"head_neck",
     &L::acc_headneck,
     {"neck", "head_hand", "head_wings", "head"},
     {"neck", "ears", "neck_ear", "neck_ear_head"}},
    {"face", &L::acc_face},
    {"eyes", &L::acc_eyes},
    {"neck", &L::acc_neck, {}, {"neck"}},
    {"hand", &L::acc_hand, {"left_hand", "right_hand", "head_hand", "hand_leg"}},
    {"waist", &L::acc_waist},
    {"legs", &L::acc_legs, {"hand_leg"}},
    {"right_hand", &L::acc_righthand, {"hand", "head_hand", "hand_leg"}, {"right_hand", "hand"}},
    {"left_hand", &L::acc_lefthand, {"hand", "head_hand", "hand_leg"}, {"left_hand", "hand"}},
    {"brooch", &L::acc_brooch},
    {"tattoos", &L::acc_tattoos},
    {"head_hand",
     &L::acc_headhand,
     {"head", "hand", "left_hand", "right_hand", "hand_leg"},
     {"left_hand", "right_hand", "hand"}},
    {"hand_leg",
     &L::acc_handleg,
     {"hand", "left_hand", "right_hand", "legs", "head_hand"},
     {"left_hand", "right_hand", "hand"}},
};

// Rows may share a slot: "blank" uses that of the ears, and three combined placements use
// jewl_lefttfinger. SlotsOf reads the combined names by their beginning and end, so their spelling
// matters.
const Placements kJewels = {
    {"neck", &L::jewl_neck, {"neck"}, {"neck_ear", "neck_ear_head"}},
    {"ears", &L::jewl_ears, {}, {"neck_ear", "neck_ear_head"}},
    {"left_hand", &L::jewl_lefthand, {"left_hand", "head_hand", "hand_leg"}, {"hand"}},
    {"right_hand", &L::jewl_righthand, {"right_hand", "head_hand", "hand_leg"}, {"hand"}},
    {"right_finger", &L::jewl_rightfinger, {}, {"fingers"}},
    {"left_finger", &L::jewl_lefttfinger, {}, {"fingers"}},
    {"fingers", &L::jewl_finger, {}, {"right_finger", "left_finger"}},
    {"neck_ear", &L::jewl_neckear, {"neck"}, {"ears", "neck", "neck_ear_head"}},
    {"piercing", &L::jewl_piercing},
    {"neck_ear_head", &L::jewl_neckearhead, {"neck"}, {"ears", "neck", "neck_ear"}},
    {"hand",
     &L::jewl_hand,
     {"right_hand", "head_hand", "hand_leg", "left_hand"},
     {"right_hand", "left_hand"}},
    {"blank", &L::jewl_ears, {}, {"neck", "neck_ear", "neck_ear_head"}},
    {"right_hand_left_finger",
     &L::jewl_lefttfinger,
     {"right_hand", "head_hand", "hand_leg"},
     {"hand", "right_hand"}},
    {"left_finger_left_hand",
     &L::jewl_lefttfinger,
     {"left_hand", "head_hand", "hand_leg"},
     {"hand", "left_hand"}},
    {"right_hand_left_finger_left_hand",
     &L::jewl_lefttfinger,
     {"left_hand", "right_hand", "head_hand", "hand_leg"},
     {"hand", "left_hand", "right_hand"}},
};

// Here the first row is no fallback: FitItem gives an unknown placement no layer.
const Placements kFacePaint = {
    {"eyes", &L::rudedizaface_eyes}, {"lips", &L::rudedizaface_lips}, {"hair", &L::rudedizaface_hair}};

// Rows that replace those above: a turban leaves neck and ears free, and a catalogue shows more at once.
const Placements kTurbanAccessories = {{"head_neck", &L::acc_headneck, {"head_hand", "head_wings", "head"}}};
// Overrides this one placement; other jewels of a turban are looked up in the next tables.
const Placements kTurbanJewels = {{"neck_ear", &L::jewl_neckear}};
// Compared with kAccessories these rows spare the "hand" jewel: a "right_hand" accessory takes off
// only the "right_hand" one.
const Placements kCatalogueAccessories = {
    {"head_hand",
     &L::acc_headhand,
     {"head", "hand", "left_hand", "right_hand", "hand_leg"},
     {"left_hand", "right_hand"}},
    {"right_hand", &L::acc_righthand, {"hand", "head_hand", "hand_leg"}, {"right_hand"}},
    {"left_hand", &L::acc_lefthand, {"hand", "head_hand", "hand_leg"}, {"left_hand"}},
};
// Necklaces and earrings leave the combined jewels on, and "blank" goes to the neck instead of the
// ears.
const Placements kCatalogueJewels = {
    {"neck", &L::jewl_neck, {"neck"}},
    {"ears", &L::jewl_ears},
    {"hand", &L::jewl_hand, {"right_hand", "head_hand", "hand_leg"}, {"right_hand"}},
    {"blank", &L::jewl_neck},
};

const Placement* Find(const Placements& table, std::string_view name) {
  auto found = std::ranges::find(table, name, &Placement::name);
  return found == table.end() ? nullptr : &*found;
}

// The most special table is asked first, and a miss falls through to the next. A turban's
// "neck_ear" jewel in the catalogue therefore gets the turban row, while its "neck" jewel gets the
// catalogue row.
const Placement* RowOf(Category category, const OutfitInfo& layout, Wearer wearer) {
  const bool isJewel = category == Jewellery;
  const Placement* row = nullptr;
  if (layout.layerName == "turban")
    row = Find(isJewel ? kTurbanJewels : kTurbanAccessories, layout.placement);
  if (!row && wearer == Wearer::Catalogue)
    row = Find(isJewel ? kCatalogueJewels : kCatalogueAccessories, layout.placement);
  return row ? row : Find(isJewel ? kJewels : kAccessories, layout.placement);
}

std::optional<bool> CoversHair(const OutfitInfo& layout) {
  // Must come before the test for "head", which would match "head_neck" too and call every hijab
  // uncovered hair.
  if (layout.placement == "head_neck") return layout.layer == kHijabOrder;
  if (layout.placement.starts_with("head")) return false;
  return std::nullopt;
}

Fitting FitInSlot(Category category, const OutfitInfo& layout, Wearer wearer) {
  const bool isJewel = category == Jewellery;
  // The first slot, acc_body or jewl_neck, remains the answer for an unknown placement, which
  // displaces nothing.
  Fitting fitting{.layer = (isJewel ? kJewels : kAccessories).front().slot};
  if (!isJewel) fitting.hijab = CoversHair(layout);

  // These wearers return before any row is read, so nothing is listed as emptied. A jewel goes to
  // jewl_neck for both; an accessory goes to acc_body for the opponent and acc_waist for the
  // companion.
  if (wearer == Wearer::Opponent || wearer == Wearer::Companion) {
    if (isJewel) return fitting;
    if (wearer == Wearer::Companion) fitting.layer = &L::acc_waist;
    fitting.hijab = fitting.hijab.value_or(false);  // whatever was worn is replaced
    return fitting;
  }

  const Placement* row = RowOf(category, layout, wearer);
  if (!row) return fitting;
  fitting.layer = row->slot;
  // Each name is noted twice, as a slot of the look and as a layer of the figure. Putting on
  // "wings" displaces the accessory "head_wings" and empties acc_headwings.
  for (std::string_view name : row->accessories) {
    fitting.displaced.push_back({Accessory, name});
    fitting.emptied.push_back(Find(kAccessories, name)->slot);
  }
  for (std::string_view name : row->jewels) {
    fitting.displaced.push_back({Jewellery, name});
    fitting.emptied.push_back(Find(kJewels, name)->slot);
  }
  return fitting;
}

// Keeps the first mention of a shared slot: the 15 rows of kJewels yield 11 layers.
std::vector<LayerName> DistinctSlots(const Placements& table) {
  std::vector<LayerName> slots;
  for (const Placement& row : table)
    if (std::ranges::count(slots, row.slot) == 0) slots.push_back(row.slot);
  return slots;
}

}  // namespace

Fitting FitItem(Category category, const OutfitInfo& layout, Wearer wearer) {
  if (category == Accessory || category == Jewellery) return FitInSlot(category, layout, wearer);
  if (category == Rudedizaface) {
    const Placement* row = Find(kFacePaint, layout.placement);
    return {.layer = row ? row->slot : nullptr};
  }
  // For these two, nothing is emptied here when a dress meets a top or bottom.
  if (wearer == Wearer::Player || wearer == Wearer::Opponent) return {.layer = LayerOf(category)};

  // Without a look nobody else sees to it that a dress is not worn over a skirt.
  if (category == Dress) return {.layer = &L::dress, .emptied = {&L::top, &L::bottom}};
  // A skirt takes off the dress but leaves the top on.
  if (category == Top || category == Bottom) return {.layer = LayerOf(category), .emptied = {&L::dress}};
  // For the catalogue and the companion these are not put on at all.
  if (IsAmong(category, {Wheelchair, Crown, InnerwearTop, InnerwearBottom})) return {};
  return {.layer = LayerOf(category)};
}

void Displace(Fitting& fitting, Category category, const OutfitInfo& layout, Category worn,
              const OutfitInfo& wornLayout) {
  // Asks what the worn item would displace if it were put on now, by the player's tables. A hijab
  // at "head_neck" lists the "neck" jewel, so a new necklace removes it; the turban row lists no
  // jewels, so a turban stays.
  const Fitting other = FitItem(worn, wornLayout, Wearer::Player);
  const auto isInItsWay = [&](const Fitting::Slot& slot) {
    return slot.category == category && slot.placement == layout.placement;
  };
  if (std::ranges::none_of(other.displaced, isInItsWay)) return;
  // The slot keeps only a view of the placement, so its text must outlive fitting.
  fitting.displaced.push_back({worn, wornLayout.placement});
  fitting.emptied.push_back(other.layer);
  // Tests whether the new item has a say at all, not whether it said false: a new hijab keeps its
  // true.
  if (other.hijab.value_or(false) && !fitting.hijab) fitting.hijab = false;
}

const std::vector<LayerName>& SlotsOf(Category category) {
  // Built on the first call and kept, so the returned references stay valid.
  static const std::vector<LayerName> accessories = DistinctSlots(kAccessories),
                                      jewels = DistinctSlots(kJewels), facePaint = DistinctSlots(kFacePaint),
                                      none;
  switch (category) {
    case Accessory: return accessories;
    case Jewellery: return jewels;
    case Rudedizaface: return facePaint;
    default: return none;
  }
}

std::vector<LayerName> SlotsOf(Category category, std::string_view placement) {
  if (category == Rudedizaface) {
    const Placement* row = Find(kFacePaint, placement);
    // An unknown face paint placement clears all three slots, since FitItem gave it none.
    return row ? std::vector{row->slot} : SlotsOf(category);
  }
  if (!HasSlots(category)) return {};
  const Placements& table = category == Jewellery ? kJewels : kAccessories;
  const Placement* row = Find(table, placement);
  // An unknown placement yields the first slot, the same one in which FitInSlot put the item.
  std::vector slots{(row ? *row : table.front()).slot};
  if (category == Accessory || !row) return slots;

  // A jewel for several parts of the body leaves them all bare.
  if (placement == "blank") return {&L::jewl_ears, &L::jewl_neck, &L::jewl_neckear, &L::jewl_neckearhead};
  // "right_hand_left_finger_left_hand" passes both tests and empties the finger and both hands. A
  // plain "right_hand" or "left_hand" lacks the extra underscore, so its slot is not added twice.
  if (placement.starts_with("right_hand_")) slots.push_back(&L::jewl_righthand);
  if (placement.ends_with("_left_hand")) slots.push_back(&L::jewl_lefthand);
  return slots;
}
