/*
 * Translates between the texts in item names, settings and level data and the enumerations of the
 * game, and answers small questions about themes. Most lookups compare a text with the enumerator
 * names in lower case, then correct the result with exception tables or special cases. An unknown
 * text does not fail but falls back to a fixed member, such as Dress, Modern or brd_a, so callers
 * cannot tell a fallback from a real match. No state is kept; only GetSubCategory and GetDefaultBG
 * look beyond their arguments and the constants, to the levels.
 */
#include "game/foundation/game_variables.h"

#include <algorithm>
#include <array>

#include "engine/core/text.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/library/lists.h"

namespace MyGame {
namespace {

// The member of an enumeration whose name in lower case is the text.
template <class E>
std::optional<E> FromLowerName(std::string_view text) {
  // Only the enumerator name is lowered, not the text, so "hair" finds Hair but "Hair" finds
  // nothing. Callers that accept any case must lower their text first. Renaming an enumerator
  // changes which texts are understood.
  for (const auto& name : engine::TypeOf<E>().names)
    if (engine::Lower(name.name) == text) return static_cast<E>(name.value);
  return std::nullopt;
}

// Searched in this order: longer texts stand before those that they contain.
constexpr std::string_view kItemTexts[]{"innerwearbottom",
                                        "innerweartop",
                                        "myddress",
                                        "mydsleeve",
                                        "mydtrail",
                                        "mydcutout",
                                        "myddraping",
                                        "mydcollar",
                                        "mydsticker",
                                        "mydbelt",
                                        "mydpattern",
                                        "accessory",
                                        "rudedizaface",
                                        "handbag",
                                        "bag",
                                        "beach",
                                        "swim",
                                        "bg",
                                        "bottom",
                                        "dress",
                                        "eyes",
                                        "wheelchair",
                                        "crown",
                                        "companion",
                                        "hair",
                                        "jewellery",
                                        "lips",
                                        "prop",
                                        "shoes",
                                        "skintone",
                                        "top",
                                        "face",
                                        "furniture",
                                        "pet",
                                        "bodyart",
                                        "outerwear",
                                        "vehicle",
                                        "food",
                                        "jumpsuit",
                                        "trail",
                                        "effects",
                                        "music",
                                        "groom",
                                        "eyeliner",
                                        "eyelashes",
                                        "eyecolor",
                                        "contour",
                                        "blush",
                                        "highlighter",
                                        "freckles",
                                        "filters",
                                        "undergarment",
                                        "ring"};

// Where the code of a category is not its name in upper case.
constexpr std::pair<Category, std::string_view> kShortNames[] = {{Category::Dress, "DRES"},
                                                                 {Category::Top, "TOPS"},
                                                                 {Category::Bottom, "PANT"},
                                                                 {Category::Shoes, "SHOE"},
                                                                 {Category::Bag, "BAGS"},
                                                                 {Category::Hair, "HAIR"},
                                                                 {Category::Accessory, "ACCS"},
                                                                 {Category::Beach, "BECH"},
                                                                 {Category::Jewellery, "JWLS"},
                                                                 {Category::Prop, "PROP"},
                                                                 {Category::Eyes, "EYES"},
                                                                 {Category::Lips, "LIPS"},
                                                                 {Category::BG, "BGS"},
                                                                 {Category::Skintone, "SKIN"},
                                                                 {Category::Face, "FACE"},
                                                                 {Category::Handbag, "HANDBAGS"},
                                                                 {Category::Rudedizaface, "BSYLZYFCE"},
                                                                 {Category::InnerwearTop, ""},
                                                                 {Category::InnerwearBottom, ""},
                                                                 {Category::None, ""},
                                                                 {Category::AI2DStylist, ""}};

// IsMakeUpCanvas answers from this list alone, so a new make-up category has to be added here.
constexpr std::array kMakeUp{Category::Hair,      Category::Eyes,        Category::Lips,
                             Category::Skintone,  Category::Face,        Category::Eyeliner,
                             Category::Eyelashes, Category::EyeColor,    Category::Contour,
                             Category::Blush,     Category::Highlighter, Category::Freckles};

// Canvases that GetCanvasByName answers with Dress although the enumeration has them.
// GetCanvasByItemName refuses only None, so the two differ for the other four.
constexpr std::array kNotKnownByName{ItemCanvas::None, ItemCanvas::Face, ItemCanvas::Wheelchair,
                                     ItemCanvas::Crown, ItemCanvas::Companion};

// Poses that exist but that GetCharacterPoseByModelName treats like unknown names: "grm_a" gives
// brd_a.
constexpr std::array kModelsNotKnownByName{CharacterPose::grm_a, CharacterPose::grm_b, CharacterPose::grm_c,
                                           CharacterPose::gms_a, CharacterPose::gms_b, CharacterPose::brd_m,
                                           CharacterPose::brd_n, CharacterPose::grm_d};

// Ids are compared whole, so "brdxl" is not mistaken for "brd" and the order of the rows is free.
constexpr std::pair<std::string_view, Character> kCharacters[] = {{"brd", Character::Bride},
                                                                  {"bms", Character::Bridesmaid},
                                                                  {"mob", Character::MotherOfBride},
                                                                  {"brdxl", Character::PlusSizeBride},
                                                                  {"bmsxl", Character::PlusSizeBridesmaid}};

// Languages that are not listed are shown by their enumerator name.
constexpr std::pair<Languages, std::string_view> kOwnLanguageNames[] = {{Languages::French, "Francais"},
                                                                        {Languages::Italian, "Italiano"},
                                                                        {Languages::Spanish, "Espanol"},
                                                                        {Languages::German, "Deutsche"}};

}  // namespace

Category GameVariables::GetCategoryByName(std::string_view categoryName) {
  // "swim" is a second name for Beach and is no enumerator of that category, so it has to be
  // caught before the search. "beach" finds the same category by the usual way.
  if (categoryName == "swim") return Category::Beach;
  auto category = FromLowerName<Category>(categoryName);
  // None and AI2DStylist do have names, but they are turned down here, so "none" gives Dress like
  // any unknown text. The test of the optional comes first because the others read its value.
  bool named = category && *category != Category::None && *category != Category::AI2DStylist;
  return named ? *category : Category::Dress;
}

Category GameVariables::GetCategoryFromItemName(std::string_view itemName) {
  // The order of the list decides, not the place in the name: "groom_hair_2" gives Hair, because
  // "hair" stands before "groom". In the same way "innerweartop_1" is caught before "top" is
  // tried. A new text must go above every text that it contains, and its effect on names with
  // several texts is worth checking. The search is case-sensitive.
  for (auto text : kItemTexts)
    if (itemName.find(text) != itemName.npos) return GetCategoryByName(text);
  return Category::Dress;
}

// The reverse of GetCategoryByName, with "swim" for Beach. None and AI2DStylist give an empty
// text, which does not lead back: GetCategoryByName turns it into Dress. Callers that must tell
// these two apart from real categories test for emptiness, as TrayRules::IsMandatoryItem does.
std::string GameVariables::GetCategoryName(Category category) {
  if (category == Category::Beach) return "swim";
  if (category == Category::None || category == Category::AI2DStylist) return "";
  return engine::Lower(engine::NameOf(category));
}

std::string GameVariables::GetCategoryShortName(Category category, bool inUpper) {
  std::string name = engine::Upper(engine::NameOf(category));
  // A row replaces the whole name, even with an empty code. Dress becomes "DRES", or "dres" when
  // inUpper is false; None becomes ""; EyeColor has no row and stays "EYECOLOR".
  for (auto [named, code] : kShortNames)
    if (named == category) name = code;
  return inUpper ? name : engine::Lower(name);
}

bool GameVariables::IsMakeUpCanvas(Category category) { return Contains(kMakeUp, category); }

ItemCanvas GameVariables::GetCanvasByCategory(Category category) {
  // Takes the way by item name, not GetCanvasByName, so Face reaches its own canvas instead of
  // Dress. A category without a name gives Dress.
  return GetCanvasByItemName(GetCategoryName(category));
}

ItemCanvas GameVariables::GetCanvasByName(std::string_view categoryName) {
  auto canvas = FromLowerName<ItemCanvas>(categoryName);
  // Both an unknown name and one from kNotKnownByName end at Dress.
  return canvas && !Contains(kNotKnownByName, *canvas) ? *canvas : ItemCanvas::Dress;
}

ItemCanvas GameVariables::GetCanvasByItemName(std::string_view itemName) {
  // Only the part before the first underscore counts: "hair_12" is looked up as "hair". Without an
  // underscore, find gives npos and substr takes the whole name.
  auto canvas = FromLowerName<ItemCanvas>(itemName.substr(0, itemName.find('_')));
  return canvas && *canvas != ItemCanvas::None ? *canvas : ItemCanvas::Dress;
}

SubCategory GameVariables::GetSubCategoryByName(std::string_view categoryName) {
  // Theme names are accepted in any case, unlike the names of categories and canvases.
  std::string text = engine::Lower(categoryName);
  // Sporty is reached by the text "bottom" alone. Its own name, "sporty", is turned down below and
  // gives Modern, as an unknown theme does.
  if (text == "bottom") return SubCategory::Sporty;
  auto theme = FromLowerName<SubCategory>(text);
  return theme && *theme != SubCategory::Sporty ? *theme : SubCategory::Modern;
}

SubCategory GameVariables::GetSubCategory() { return CurrentLevel::Theme(); }

std::string GameVariables::GetDefaultBG(GameMode mode, int level) {
  const LevelSource* source = LevelSource::Of(mode);
  // A mode without a level source has no themes to ask for, so it takes Modern.
  SubCategory theme = source ? source->GetSubCategory(level) : SubCategory::Modern;
  // SpecialEvents is replaced by Modern too. The result is the enumerator name in its own case,
  // such as "Modern", not in lower case.
  return std::string(engine::NameOf(theme == SubCategory::SpecialEvents ? SubCategory::Modern : theme));
}

bool GameVariables::IsBGThumbnailTallTheme(SubCategory theme) {
  // This is a range over the order of the enumerators, both ends included, with Makeup taken out.
  // A theme inserted or moved between the ends joins or leaves the tall ones without a change
  // here.
  return theme >= SubCategory::Evergreenbrides && theme <= SubCategory::Foeverintheparade &&
         theme != SubCategory::Makeup;
}

bool GameVariables::IsPetThumbnailTallTheme(SubCategory theme) { return theme == SubCategory::Vowsbythenile; }

bool GameVariables::IsWeddingPlannerEvent(SubCategory theme) {
  // The themes are named one by one, so their order in the enumeration plays no part here.
  return theme == SubCategory::Weddingplanner || theme == SubCategory::Vowsbythenile ||
         theme == SubCategory::Shesaidyes || theme == SubCategory::Thefirstdance;
}

CharacterPose GameVariables::GetCharacterPoseByModelName(std::string_view modelName) {
  for (const auto& name : engine::TypeOf<CharacterPose>().names) {
    auto pose = static_cast<CharacterPose>(name.value);
    // The name has to match in case as well, since nothing is lowered here. Excluded poses are
    // passed over and the search runs on to the fallback.
    if (name.name == modelName && !Contains(kModelsNotKnownByName, pose)) return pose;
  }
  return CharacterPose::brd_a;
}

// Needs the bare id, not the name of a model: "bms" gives Bridesmaid, while "bms_a" matches no row
// and gives Bride.
Character GameVariables::GetMainCharacter(std::string_view modelID) {
  for (auto [id, character] : kCharacters)
    if (id == modelID) return character;
  return Character::Bride;
}

LevelType GameVariables::GetLevelTypeByLevelTypeName(std::string_view levelType) {
  // Accepts any case. Here an unknown name can be recognised, as it gives None and not an ordinary
  // type.
  return FromLowerName<LevelType>(engine::Lower(levelType)).value_or(LevelType::None);
}

GameScreen GameVariables::GetEpilogueScreen(EpilogueContext context) {
  switch (context) {
    case EpilogueContext::Encouragement: return GameScreen::Encouragement;
    case EpilogueContext::Motivation: return GameScreen::Motivational;
    case EpilogueContext::Thankful: return GameScreen::ThankYou;
    // Takes in every other context, so one that is added later shows Appreciation until it gets
    // its own case.
    default: return GameScreen::Appreciation;
  }
}

std::string GameVariables::GetLanguageName(Languages language) {
  // The table goes first because its names differ from the enumerators: French gives "Francais",
  // not "French".
  for (auto [own, name] : kOwnLanguageNames)
    if (own == language) return std::string(name);
  auto name = engine::NameOf(language);
  // A value without an enumerator name is shown as "English", so the result is never empty.
  return name.empty() ? "English" : std::string(name);
}

}  // namespace MyGame
