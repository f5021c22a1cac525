/*
 * Holds the game's enums, their names and the lookups between them to each other. The first test
 * walks through the categories by reflection and goes from category to name to item id and back,
 * so a new category is covered without a change here. The others pin stored numbers, the results
 * for unknown names, and the backgrounds, which depend on the level source registered for a game
 * mode.
 */
#include <gtest/gtest.h>

#include <set>

#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/strings.h"

using namespace MyGame;
using V = GameVariables;

namespace {

TEST(Vocabulary, EveryItemIdFindsItsCategoryAndCanvas) {
  for (const auto& name : engine::TypeOf<Category>().names) {
    auto category = static_cast<Category>(name.value);
    // None has an empty name, so an id made from it would not say which category it belongs to.
    if (category == Category::None || category == Category::AI2DStylist) continue;
    std::string item = V::GetCategoryName(category) + "_12";
    EXPECT_EQ(V::GetCategoryFromItemName(item), category) << item;
    EXPECT_EQ(V::GetCategoryByName(V::GetCategoryName(category)), category) << item;
    EXPECT_EQ(V::GetCanvasByItemName(item), V::GetCanvasByCategory(category)) << item;
    // A canvas bears the name of its category, with Beach as the one exception.
    EXPECT_EQ(engine::NameOf(V::GetCanvasByCategory(category)),
              category == Category::Beach ? "Swim" : name.name);
  }
}

TEST(Vocabulary, StoredNumbersAreFixed) {
  EXPECT_EQ(static_cast<int>(Category::Ring), 53);
  EXPECT_EQ(static_cast<int>(Category::None), 27);
  // A canvas is a single bit, and its place is not the category's number: Ring is 53 as a category
  // but bit 51 here. The shift needs the 64-bit 1ull, as an int is too narrow for it.
  EXPECT_EQ(static_cast<std::uint64_t>(ItemCanvas::Ring), 1ull << 51);
  EXPECT_EQ(static_cast<std::uint64_t>(ItemCanvas::Trail), 1ull << 31);
  EXPECT_EQ(static_cast<int>(SubCategory::Foeverintheparade), 111);
  EXPECT_EQ(static_cast<int>(CharacterPose::bms_a_groom), 46);
  EXPECT_EQ(static_cast<int>(Languages::Polish), 25);
  EXPECT_EQ(static_cast<int>(FTUEStates::FTUEMPFinished), 15);
  // auto is a C++ keyword, so the enumerator needs the underscore, which its name leaves out.
  EXPECT_EQ(engine::NameOf(GameScreen::auto_), "auto");
}

TEST(Vocabulary, Fallbacks) {
  // Case matters in these names, and one that is not found gives Dress.
  EXPECT_EQ(V::GetCategoryByName("Top"), Category::Dress);
  EXPECT_EQ(V::GetCategoryByName("beach"), Category::Beach);
  EXPECT_EQ(V::GetCategoryName(Category::None), "");
  EXPECT_EQ(V::GetCategoryFromItemName("cape_3"), Category::Dress);
  // The bare name is not known to this lookup, though the same word at the start of an item id
  // leads to the Companion canvas.
  EXPECT_EQ(V::GetCanvasByName("companion"), ItemCanvas::Dress);
  EXPECT_EQ(V::GetCanvasByItemName("companion_12"), ItemCanvas::Companion);
  EXPECT_EQ(V::GetCanvasByItemName("top"), ItemCanvas::Top);
  EXPECT_EQ(V::GetCanvasByCategory(Category::Beach), ItemCanvas::Swim);
  EXPECT_EQ(V::GetCanvasByCategory(Category::None), ItemCanvas::Dress);
  // BotTom is a name of its own for Sporty, while sporty in small letters misses and falls back to
  // Modern.
  EXPECT_EQ(V::GetSubCategoryByName("BotTom"), SubCategory::Sporty);
  EXPECT_EQ(V::GetSubCategoryByName("sporty"), SubCategory::Modern);
  EXPECT_EQ(V::GetSubCategoryByName("Evergreenbrides"), SubCategory::Evergreenbrides);
  EXPECT_EQ(V::GetSubCategoryByName(""), SubCategory::Modern);
  // Model names without a pose of their own, or in the wrong case, get brd_a.
  EXPECT_EQ(V::GetCharacterPoseByModelName("grm_a"), CharacterPose::brd_a);
  EXPECT_EQ(V::GetCharacterPoseByModelName("brd_k_groom"), CharacterPose::brd_k_groom);
  EXPECT_EQ(V::GetCharacterPoseByModelName("BRD_B"), CharacterPose::brd_a);
  EXPECT_EQ(V::GetLevelTypeByLevelTypeName("RudeDiza"), LevelType::RudeDiza);
  EXPECT_EQ(V::GetLevelTypeByLevelTypeName("?"), LevelType::None);
  EXPECT_EQ(V::GetCategoryShortName(Category::Top, true), "TOPS");
  EXPECT_EQ(V::GetCategoryShortName(Category::Handbag, false), "handbags");
  EXPECT_EQ(V::GetCategoryShortName(Category::InnerwearTop, true), "");
  EXPECT_EQ(V::GetLanguageName(Languages::French), "Francais");
  EXPECT_EQ(V::GetLanguageName(static_cast<Languages>(99)), "English");
}

// Gives the level number back as the theme, so that a test picks a theme by picking a level.
struct Levels : LevelSource {
  SubCategory GetSubCategory(int level) const override { return static_cast<SubCategory>(level); }
};

TEST(Vocabulary, DefaultBackgroundsGoByTheTheme) {
  EXPECT_EQ(V::GetDefaultBG(GameMode::SpecialEvents, 2), "Modern") << "there are no events yet";
  Levels levels;
  LevelSource::Set(GameMode::SpecialEvents, &levels);
  EXPECT_EQ(V::GetDefaultBG(GameMode::SpecialEvents, 2), "Vintage");
  EXPECT_EQ(V::GetDefaultBG(GameMode::SpecialEvents, 16), "Modern") << "SpecialEvents has no background";
}

TEST(Vocabulary, TallThumbnailsByTheme) {
  // 96 lies between two tall themes and is not tall itself, so one unbroken range cannot give the
  // answer.
  for (int theme : {73, 95, 97, 111})
    EXPECT_TRUE(V::IsBGThumbnailTallTheme(static_cast<SubCategory>(theme))) << theme;
  for (int theme : {0, 72, 96})
    EXPECT_FALSE(V::IsBGThumbnailTallTheme(static_cast<SubCategory>(theme))) << theme;
}

TEST(Vocabulary, OpponentNamesAreUniqueHandles) {
  std::set<std::string> names;
  for (std::string name : Strings::BOOT_USER_NAMES) {
    // isalnum is undefined for negative values, which a plain char may have, hence the unsigned
    // char.
    EXPECT_TRUE(std::all_of(name.begin(), name.end(), [](unsigned char c) { return std::isalnum(c); }))
        << name;
    names.insert(name);
  }
  // The set swallows doubles, so a repeated name would bring the count below 100.
  EXPECT_EQ(names.size(), 100u);
}

}  // namespace
