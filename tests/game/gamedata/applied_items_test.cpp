/*
 * Checks how worn items are sorted for the reports, by look, section and kind. Add files an item
 * by its flags and by the purchases noted earlier through AddPurchase, and Of and Total read the
 * result. Purchases are kept apart from the worn items: Reset clears the latter alone, so an item
 * bought during a level stays known as bought through later attempts until ResetPurchases.
 */
#include "game/gamedata/manager/applied_items.h"

#include <gtest/gtest.h>

using Look = AppliedItems::Look;
using Section = AppliedItems::Section;
using Kind = AppliedItems::Kind;
using MyGame::Category;

namespace {

AppliedItem Priced(const char* id, Category category) {
  return {.id = id, .category = category, .isPriced = true};
}

TEST(AppliedItems, GoWhereTheReportsLookForThem) {
  struct Case {
    const char* name;
    AppliedItem item;
    Look look;
    Section section;
    Kind kind;
  };
  // Takes the item by value, so hair and jewel stay unchanged for the cases that follow.
  auto with = [](AppliedItem item, auto change) {
    change(item);
    return item;
  };
  AppliedItem hair = Priced("hair_1", Category::Hair), jewel = Priced("jewellery_1", Category::Jewellery);
  // An item without a price is free, and a priced one that was not bought in the level counts as
  // from the closet. A jewel in a catalogue has its own section, but being part of a ready-made
  // look outweighs that. Face paint stays with the player's look even when it is marked as part of
  // a ready-made one.
  for (const Case& c : {
           Case{"free",
                {.id = "top_1", .category = Category::Top},
                Look::Player,
                Section::General,
                Kind::Free},
           {"free and suiting",
            {.id = "top_1", .category = Category::Top, .isRelevant = true},
            Look::Player,
            Section::General,
            Kind::RelevantFree},
           {"hot", with(hair, [](auto& i) { i.isHot = true; }), Look::Player, Section::General, Kind::Hot},
           {"owned before", hair, Look::Player, Section::General, Kind::Closet},
           {"owned jewel", jewel, Look::Player, Section::Jewelleries, Kind::Closet},
           {"owned jewel of a catalogue", with(jewel, [](auto& i) { i.isInCatalogue = true; }), Look::Player,
            Section::CatalogueJewelleries, Kind::Closet},
           {"jewel of a ready-made look", with(jewel, [](auto& i) { i.isInCatalogue = i.isInAiLook = true; }),
            Look::Ai, Section::Jewelleries, Kind::Closet},
           {"face paint",
            {.id = "rudedizaface_1", .category = Category::Rudedizaface, .isInAiLook = true},
            Look::Player,
            Section::FacePaint,
            Kind::Free},
       }) {
    AppliedItems items;
    items.Add(c.item);
    EXPECT_EQ(items.Of(c.look, c.section, c.kind).ids, std::vector{c.item.id}) << c.name;
    EXPECT_EQ(items.Of(c.look, c.section, c.kind).count, 1) << c.name;
  }
}

TEST(AppliedItems, UnlockedInTheLevelIsNotFromTheCloset) {
  AppliedItems items;
  AppliedItem hair = Priced("hair_1", Category::Hair), jewel = Priced("jewellery_1", Category::Jewellery);
  hair.isHot = true;
  items.AddPurchase(hair);
  items.AddPurchase(jewel);
  // The second attempt shows that Reset keeps the purchases: the jewel still counts as Locked, not
  // as Closet.
  for (int attempt : {1, 2}) {
    items.Reset();
    items.Add(hair);
    items.Add(jewel);
    EXPECT_EQ(items.Of(Look::Player, Section::General, Kind::Closet).count, 0) << attempt;
    EXPECT_EQ(items.Of(Look::Player, Section::Jewelleries, Kind::Locked).count, 1) << attempt;
    EXPECT_EQ(items.Total(Look::Player, Section::General), 2) << attempt;  // jewels count there too
  }
  // With the purchases forgotten, the same hair now comes from the closet, and its type there
  // still says that it is hot.
  items.ResetPurchases();
  items.Add(hair);
  EXPECT_EQ(items.Of(Look::Player, Section::General, Kind::Closet).types, std::vector<std::string>{"hot"});
}

// An item worn twice counts once, but a single relevant item appears under Free and also under
// RelevantFree.
TEST(AppliedItems, CountFreeItemsOnce) {
  AppliedItems items;
  AppliedItem top{.id = "top_1", .category = Category::Top, .isRelevant = true};
  items.Add(top);
  items.Add(top);
  EXPECT_EQ(items.Of(Look::Player, Section::General, Kind::Free).count, 1);
  EXPECT_EQ(items.Of(Look::Player, Section::General, Kind::RelevantFree).count, 1);
  EXPECT_EQ(AppliedItems::Joined({}), "none");
  // The flag drops repeats and keeps the order in which the texts first appear.
  EXPECT_EQ(AppliedItems::Joined({"a", "b", "a"}, true), "a,b");
}

}  // namespace
