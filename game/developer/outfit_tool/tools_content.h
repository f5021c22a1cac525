#pragma once
// What the outfit tool can show: the names of pictures by theme, model and category, and the rules over them.
#include <map>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

#include "game/foundation/vocabulary.h"

namespace Qorv::ModelTools {

using MyGame::Category;
using MyGame::CharacterPose;
using MyGame::SubCategory;

// Pictures of one category: items "dress_12", their cards "dress_thumb_12", and "ring_2_fullmodel".
struct CategoryDetails {
  Category category = Category::None;
  std::vector<std::string> items;
};

class ToolsContent {
 public:
  // Each name once, in the order of adding.
  void AddItems(SubCategory theme, CharacterPose model, Category category, const std::string& item);
  // The same for a picture that is filed as "/Modern/brd_a/dress/dress_12".
  void AddItems(const std::string& path);

  std::vector<CategoryDetails> GetToolsCategoryList(SubCategory theme, CharacterPose model) const;
  std::vector<CategoryDetails> GetToolsCategory(SubCategory theme, CharacterPose model,
                                                Category category) const;
  // The model's own pictures of a theme, and those that it borrows. A category may come more than once.
  std::vector<CategoryDetails> WithBorrowed(SubCategory theme, CharacterPose model) const;

 private:
  std::map<std::pair<SubCategory, CharacterPose>, std::vector<CategoryDetails>> toolsCategories_;
};

// What the folders of a path name: Bohemian, brd_a and Dress where none does.
SubCategory GetThemeName(std::string_view path);
CharacterPose GetCharacterPose(std::string_view path);
Category GetCategory(std::string_view path);

// The place of a category in the list of canvases.
int GetSortOrder(Category category);
// One from the middle of the first skin tones; empty when there is none.
std::string GetDefaultSkintone(const std::vector<CategoryDetails>& details);

// An item with its card.
struct ThumbnailDetail {
  int id = 0;
  std::string item_id, thumb_id;
};
// Pairs the pictures of a category by their numbers, in the order of those.
std::vector<ThumbnailDetail> ThumbnailDetails(const std::vector<std::string>& pictures);

// To so many decimal places, halves to the even one.
float Rounded(float value, int places = 4);

}  // namespace Qorv::ModelTools
