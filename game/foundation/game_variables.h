#pragma once
// From the texts of the game's data to its vocabulary and back. Texts are compared exactly, letter case
// included, unless it says otherwise. No lookup fails: what is unknown gives the fallback named here.
#include <string>
#include <string_view>

#include "game/foundation/analytics_names.h"
#include "game/foundation/vocabulary.h"

namespace MyGame {

struct GameVariables {
  // Categories. A category's text is its name in lower case, but "swim" for Beach; None has none.

  // Also knows "beach". Unknown: Dress.
  static Category GetCategoryByName(std::string_view categoryName);
  // The category whose text stands anywhere in an item's id. Unknown: Dress.
  static Category GetCategoryFromItemName(std::string_view itemName);
  // Empty for a category without a text.
  static std::string GetCategoryName(Category category);
  // The code used in the ids of outfits: "DRES", or "dres" unless it is wanted in upper case.
  static std::string GetCategoryShortName(Category category, bool inUpper);
  static bool IsMakeUpCanvas(Category category);

  // Canvases. Unknown: Dress.

  static ItemCanvas GetCanvasByCategory(Category category);
  // Face, Wheelchair, Crown and Companion are not known by name.
  static ItemCanvas GetCanvasByName(std::string_view categoryName);
  // By the part of an item's id before the first "_". Knows every canvas.
  static ItemCanvas GetCanvasByItemName(std::string_view itemName);

  // Themes. In any letter case; "bottom" is Sporty. Unknown: Modern.
  static SubCategory GetSubCategoryByName(std::string_view categoryName);
  // Of the level being played.
  static SubCategory GetSubCategory();
  // The name of a level's theme, under which the default backgrounds are listed.
  static std::string GetDefaultBG(GameMode mode, int level);
  // Whether the theme's backgrounds, or its pets, have tall thumbnails.
  static bool IsBGThumbnailTallTheme(SubCategory theme);
  static bool IsPetThumbnailTallTheme(SubCategory theme);
  static bool IsWeddingPlannerEvent(SubCategory theme);
  static bool CanHideMenuCanvasEvent() { return true; }

  // Models and levels.

  // The grooms of the first levels, brd_m and brd_n are not known by name. Unknown: brd_a.
  static CharacterPose GetCharacterPoseByModelName(std::string_view modelName);
  // By the part of a model's code before "_". Unknown: Bride.
  static Character GetMainCharacter(std::string_view modelID);
  // In any letter case. Unknown: None.
  static LevelType GetLevelTypeByLevelTypeName(std::string_view levelType);

  static GameScreen GetEpilogueScreen(EpilogueContext context);
  // The name that analytics knows a language by. Unknown: "English".
  static std::string GetLanguageName(Languages language);
};

}  // namespace MyGame
