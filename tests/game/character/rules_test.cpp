// The rules of dressing, without a scene.
#include <gtest/gtest.h>

#include "game/character/masking/mask_configuration.h"
#include "game/character/rules/categories.h"
#include "game/character/rules/placements.h"
#include "game/gamedata/items/outfit_datas.h"

using enum MyGame::Category;
using L = ModelLayers;
using Names = std::vector<LayerName>;

namespace {
// Order does not matter, but the number of entries and any repeats do.
bool AreSame(const Names& a, const Names& b) { return std::ranges::is_permutation(a, b); }
}  // namespace

TEST(Placements, GiveEachItemItsSlotAndEmptyWhatIsInItsWay) {
  // Each row is one call of FitItem. The wearer decides as much as the placement: "ears" is
  // jewl_ears for the player and clears two rival slots, is jewl_ears with nothing cleared in a
  // catalogue, and is jewl_neck for an opponent.
  const struct {
    MyGame::Category category;
    const char* placement;
    Wearer wearer;
    // Null where the item gets no slot, as for the nose and the crown below.
    LayerName slot;
    // What has to come off besides; the item's own slot is not listed.
    Names emptied;
    // Goes in as the item's layerName. A "turban" at "head_neck" clears three slots where the same
    // placement without a kind clears eight.
    const char* kind = "";
  } cases[] = {
      {Accessory, "brooch", Wearer::Player, &L::acc_brooch, {}},
      {Accessory, "Head", Wearer::Player, &L::acc_body, {}},
      {Accessory, "neck", Wearer::Player, &L::acc_neck, {&L::jewl_neck}},
      {Accessory,
       "head_neck",
       Wearer::Player,
       &L::acc_headneck,
       {&L::acc_neck, &L::jewl_neck, &L::jewl_ears, &L::jewl_neckear, &L::jewl_neckearhead, &L::acc_head,
        &L::acc_headhand, &L::acc_headwings}},
      {Accessory,
       "head_neck",
       Wearer::Player,
       &L::acc_headneck,
       {&L::acc_head, &L::acc_headhand, &L::acc_headwings},
       "turban"},
      {Accessory, "head", Wearer::Opponent, &L::acc_body, {}},
      {Accessory, "head", Wearer::Companion, &L::acc_waist, {}},
      {Jewellery,
       "hand",
       Wearer::Player,
       &L::jewl_hand,
       {&L::acc_lefthand, &L::acc_righthand, &L::acc_handleg, &L::acc_headhand, &L::jewl_lefthand,
        &L::jewl_righthand}},
      {Jewellery, "ears", Wearer::Player, &L::jewl_ears, {&L::jewl_neckear, &L::jewl_neckearhead}},
      {Jewellery, "ears", Wearer::Catalogue, &L::jewl_ears, {}},
      {Jewellery, "ears", Wearer::Opponent, &L::jewl_neck, {}},
      {Jewellery, "right_finger", Wearer::Player, &L::jewl_rightfinger, {&L::jewl_finger}},
      {Jewellery, "blank", Wearer::Catalogue, &L::jewl_neck, {}},
      {Rudedizaface, "lips", Wearer::Opponent, &L::rudedizaface_lips, {}},
      {Rudedizaface, "nose", Wearer::Player, nullptr, {}},
      {Dress, "", Wearer::Player, &L::dress, {}},
      {Dress, "", Wearer::Catalogue, &L::dress, {&L::top, &L::bottom}},
      {Bottom, "", Wearer::Companion, &L::bottom, {&L::dress}},
      {Crown, "", Wearer::Catalogue, nullptr, {}},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << engine::NameOf(c.category) << " " << c.placement << " "
                                    << int(c.wearer));
    const Fitting fitting = FitItem(c.category, {.layerName = c.kind, .placement = c.placement}, c.wearer);
    EXPECT_TRUE(fitting.layer == c.slot);
    EXPECT_TRUE(AreSame(fitting.emptied, c.emptied));
  }
}

TEST(Placements, OfSeveralPartsLeaveThemAllBare) {
  EXPECT_TRUE(AreSame(SlotsOf(Jewellery, "blank"),
                      {&L::jewl_ears, &L::jewl_neck, &L::jewl_neckear, &L::jewl_neckearhead}));
  // The name is read as three places one after another, right_hand, left_finger and left_hand,
  // each giving its slot.
  EXPECT_TRUE(AreSame(SlotsOf(Jewellery, "right_hand_left_finger_left_hand"),
                      {&L::jewl_righthand, &L::jewl_lefttfinger, &L::jewl_lefthand}));
  EXPECT_TRUE(AreSame(SlotsOf(Jewellery, "left_hand"), {&L::jewl_lefthand}));
  // One unknown part spoils the whole: with "toe" at the end, right_hand is dropped too and only
  // jewl_neck is left.
  EXPECT_TRUE(AreSame(SlotsOf(Jewellery, "right_hand_toe"), {&L::jewl_neck}));
  // FitItem gives the player no slot for a nose, yet SlotsOf answers with three.
  EXPECT_EQ(SlotsOf(Rudedizaface, "nose").size(), 3u);
  EXPECT_EQ(SlotsOf(Accessory).size(), 17u);
  EXPECT_EQ(SlotsOf(Jewellery).size(), 11u);
}

TEST(Innerwear, ShowsWhereNoGarmentIs) {
  // A full garment hides everything. An upper or lower one leaves the other half of the innerwear
  // to show, unless an undergarment is worn, which then shows alone.
  const std::pair<Garments, Beneath> cases[] = {
      {{}, {.top = true, .bottom = true}},
      {{.full = true}, {}},
      {{.upper = true}, {.bottom = true}},
      {{.lower = true}, {.top = true}},
      {{.undergarment = true}, {.undergarment = true}},
      {{.upper = true, .undergarment = true}, {.undergarment = true}},
      {{.full = true, .undergarment = true}, {}},
  };
  // c refers into the array, so its address less the array's start is the row's number, counted
  // from 0.
  for (const auto& c : cases) EXPECT_EQ(WhatShowsBeneath(c.first), c.second) << "case " << &c - cases;
}

TEST(Hats, HideTheHairOfTheirOwnModelOnly) {
  // Model and item must both match; either one alone, as in the next two lines, hides nothing.
  EXPECT_TRUE(HidesHair("brdtur_a", "accessory_707"));
  EXPECT_FALSE(HidesHair("brdtur_a", "accessory_706"));
  EXPECT_FALSE(HidesHair("brd_a", "accessory_707"));
}

TEST(GarmentMasks, FitWhatIsWornTogether) {
  using enum MaskConfigKey;
  // The strings go by position: accessory, one-piece, top, bottom, with "none" for a place left
  // bare. A half-sleeved top with a midi takes the belt mask of a half-sleeved frock, but with a
  // plain bottom it takes none. A jacket over a top is masked only when the bottom is "none".
  const std::pair<WornTypes, std::optional<MaskConfigKey>> cases[] = {
      {{"accessory", "gownfullsleeve"}, std::nullopt},
      {{"belt", "frockfullsleeve"}, BeltOnFullSleeveFrock},
      {{"belt", "dress"}, std::nullopt},
      {{"belt", "none", "tophalfsleeve", "midi"}, BeltOnHalfSleeveFrock},
      {{"belt", "none", "tophalfsleeve", "bottom"}, std::nullopt},
      {{"belt", "none", "top", "midi"}, std::nullopt},
      {{"croppedjacket", "gownhalfsleeve"}, Jacket},
      {{"jacket", "none", "top", "none"}, Jacket},
      {{"jacket", "none", "top", "bottom"}, std::nullopt},
      {{"sash", "dress"}, Sash},
      {{"bandana"}, Bandana},
  };
  for (const auto& c : cases) EXPECT_EQ(ChooseMask(c.first), c.second) << "case " << &c - cases;
}
