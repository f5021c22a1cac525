/*
 * Keeps the names of pictures by theme, model and category, and holds the rules for reading those
 * keys out of a path. WithBorrowed joins a model's own lists with those it shares with other
 * models or themes. The free functions work on the resulting names: they order the canvases,
 * choose the starting skin tone and pair pictures with their thumbnails.
 */
#include "game/developer/outfit_tool/tools_content.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

#include "engine/core/text.h"

namespace Qorv::ModelTools {
namespace {

using enum Category;
using Pose = CharacterPose;

// The position here, counted from 1, is the sort order: Dress is 1, Skintone 10. A category left
// out gets 0.
constexpr Category kCanvasOrder[] = {Dress,        Top,
                                     Bottom,       Bag,
                                     Shoes,        Accessory,
                                     Jewellery,    Prop,
                                     Beach,        Skintone,
                                     Hair,         Eyes,
                                     Lips,         BG,
                                     Face,         Wheelchair,
                                     Crown,        Companion,
                                     Furniture,    Undergarment,
                                     InnerwearTop, InnerwearBottom,
                                     Pet,          BodyArt,
                                     Effects,      Music,
                                     Groom,        Outerwear,
                                     Vehicle,      Food,
                                     Jumpsuit,     Trail,
                                     Eyeliner,     Eyelashes,
                                     EyeColor,     Contour,
                                     Blush,        Highlighter,
                                     Freckles,     Filters,
                                     Handbag,      MYDDress,
                                     MYDSleeve,    MYDTrail,
                                     MYDCutout,    MYDDraping,
                                     MYDCollar,    MYDSticker,
                                     MYDBelt,      MYDPattern,
                                     Rudedizaface, Ring};

Pose HairOf(Pose model) {
  switch (model) {
    case Pose::bms_b:
    case Pose::bms_c: return Pose::bms_a;
    case Pose::fg_b: return Pose::fg_a;
    case Pose::brd_b:
    case Pose::brd_c:
    case Pose::brdm_a: return Pose::brd_a;
    default: return model;
  }
}

Pose FaceOf(Pose model) {
  // The family is taken from the hair, so brd_c goes to brd_a and stays there, while fg_b goes to
  // fg_a and from there to brdxl_a.
  const Pose family = HairOf(model);
  return family == Pose::brd_a || family == Pose::bms_a || family == Pose::mob_a ? family : Pose::brdxl_a;
}

template <class Enum>
std::optional<Enum> FolderIn(std::string_view path, std::string (*spelled)(std::string_view)) {
  // The slashes make only a whole folder name match, not a part of a longer one. When several
  // folders fit, the order of the enum decides.
  for (const engine::EnumName& member : engine::TypeOf<Enum>().names)
    if (path.find("/" + spelled(member.name) + "/") != path.npos) return static_cast<Enum>(member.value);
  return std::nullopt;
}
std::string AsItIs(std::string_view name) { return std::string(name); }

// What follows the last "_"; none when that is no number.
std::optional<int> NumberOf(std::string_view picture) {
  // Without a "_" rfind gives npos, and adding 1 wraps to 0, so the whole name is read.
  // dress_thumb_12 gives 12, but dress_12b gives none because a letter is left over.
  picture.remove_prefix(picture.rfind('_') + 1);
  int number = 0;
  const auto [end, fault] = std::from_chars(picture.begin(), picture.end(), number);
  return fault == std::errc() && end == picture.end() ? std::optional(number) : std::nullopt;
}

}  // namespace

void ToolsContent::AddItems(SubCategory theme, Pose model, Category category, const std::string& item) {
  auto& categories = toolsCategories_[{theme, model}];
  auto found = std::ranges::find(categories, category, &CategoryDetails::category);
  auto& items = (found != categories.end() ? *found : categories.emplace_back(category)).items;
  if (std::ranges::find(items, item) == items.end()) items.push_back(item);
}

void ToolsContent::AddItems(const std::string& path) {
  AddItems(GetThemeName(path), GetCharacterPose(path), GetCategory(path), path.substr(path.rfind('/') + 1));
}

std::vector<CategoryDetails> ToolsContent::GetToolsCategoryList(SubCategory theme, Pose model) const {
  auto found = toolsCategories_.find({theme, model});
  return found != toolsCategories_.end() ? found->second : std::vector<CategoryDetails>();
}

std::vector<CategoryDetails> ToolsContent::GetToolsCategory(SubCategory theme, Pose model,
                                                            Category category) const {
  auto details = GetToolsCategoryList(theme, model);
  std::erase_if(details, [&](const CategoryDetails& detail) { return detail.category != category; });
  return details;
}

std::vector<CategoryDetails> ToolsContent::WithBorrowed(SubCategory theme, Pose model) const {
  // A copy, so borrowing adds nothing to the stored lists.
  auto details = GetToolsCategoryList(theme, model);
  auto borrow = [&](SubCategory from, Pose pose, Category category) {
    std::ranges::move(GetToolsCategory(from, pose, category), std::back_inserter(details));
  };
  // The other themes take tones and hair from Modern, except that Makeup uses its own tones.
  if (theme != SubCategory::Modern) {
    borrow(theme == SubCategory::Makeup ? theme : SubCategory::Modern, model, Skintone);
    borrow(SubCategory::Modern, HairOf(model), Hair);
  }
  // When the model is its own face model, this adds the same entry a second time; GetCanvasList
  // and ThumbnailDetails fold such doubles.
  borrow(theme, FaceOf(model), Eyes);
  borrow(theme, FaceOf(model), Lips);
  // Backgrounds are shared from brd_a, which already has them in its own list.
  if (model != Pose::brd_a) borrow(theme, Pose::brd_a, BG);
  return details;
}

SubCategory GetThemeName(std::string_view path) {
  return FolderIn<SubCategory>(path, AsItIs).value_or(SubCategory::Bohemian);
}
Pose GetCharacterPose(std::string_view path) { return FolderIn<Pose>(path, AsItIs).value_or(Pose::brd_a); }
Category GetCategory(std::string_view path) {
  // Both sides are made lower case, so capitals do not matter. Without a category folder, swim
  // anywhere in the path means Beach, and the rest is Dress.
  const std::string lower = engine::Lower(path);
  return FolderIn<Category>(lower, engine::Lower).value_or(lower.find("swim") != lower.npos ? Beach : Dress);
}

int GetSortOrder(Category category) {
  const auto* found = std::ranges::find(kCanvasOrder, category);
  return found != std::end(kCanvasOrder) ? static_cast<int>(found - kCanvasOrder) + 1 : 0;
}

std::string GetDefaultSkintone(const std::vector<CategoryDetails>& details) {
  auto tones = std::ranges::find(details, Skintone, &CategoryDetails::category);
  const auto first =
      tones != details.end() && !tones->items.empty() ? NumberOf(tones->items[0]) : std::nullopt;
  if (!first) return {};
  // A list that starts at 1 wants tone 5, one that starts at 13 wants 17.
  const std::string wanted = std::to_string(*first < 13 ? 5 : *first + 4);
  auto found = std::ranges::find_if(tones->items, [&](auto& name) { return name.find(wanted) != name.npos; });
  return found != tones->items.end() ? *found : std::string();
}

std::vector<ThumbnailDetail> ThumbnailDetails(const std::vector<std::string>& pictures) {
  std::vector<ThumbnailDetail> details;
  for (const std::string& name : pictures) {
    const auto number = NumberOf(name);
    if (!number) continue;
    // This keeps the details in order of number and finds the one to share: dress_12 and
    // dress_thumb_12 both land in detail 12, as item and as thumbnail.
    auto place = std::ranges::lower_bound(details, *number, {}, &ThumbnailDetail::id);
    if (place == details.end() || place->id != *number) place = details.insert(place, {*number});
    (name.find("thumb") != name.npos ? place->thumb_id : place->item_id) = name;
  }
  return details;
}

float Rounded(float value, int places) {
  // At three places 0.1234 becomes 123.4, then 123, then 0.123. In the default rounding mode,
  // halves go to the even neighbour.
  const double steps = std::pow(10.0, places);
  return static_cast<float>(std::nearbyint(value * steps) / steps);
}

}  // namespace Qorv::ModelTools
