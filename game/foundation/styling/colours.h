#pragma once
// Colours that the player chooses from, and photo filters.
#include <algorithm>
#include <string>
#include <vector>

#include "engine/core/values.h"

struct ColorOption {
  enum class ColorThumbnail {
    default_thumb_1_color_1,
    default_thumb_1_color_2,
    default_thumb_1_color_3,
    default_thumb_1_color_4,
    default_thumb_1_color_5,
    default_thumb_1_color_6,
    default_thumb_1_color_7
  };
  // From 0 at one end to 1 at the other.
  struct GradientStop {
    float position = 0;
    engine::Color color;
  };
  std::string colorImage;  // picture
  ColorThumbnail thumbnailName{};
  std::vector<GradientStop> gradient{{0, {0, 0, 0, 1}}, {1, {1, 1, 1, 1}}};
};
DESCRIBE_ENUM(ColorOption::ColorThumbnail, default_thumb_1_color_1, default_thumb_1_color_2,
              default_thumb_1_color_3, default_thumb_1_color_4, default_thumb_1_color_5,
              default_thumb_1_color_6, default_thumb_1_color_7)
DESCRIBE(ColorOption::GradientStop, position, color)
DESCRIBE(ColorOption, colorImage, thumbnailName, gradient)

// The colours of each skin tone.
struct SkintoneConfiguration {
  struct SkintoneData {
    std::string key;  // item
    std::vector<ColorOption> skintoneColorOptions;
  };
  std::vector<SkintoneData> skintoneColorData;
  std::vector<ColorOption> defaultColorOptions;  // of all other items

  const std::vector<ColorOption>& GetColorOptions(const std::string& itemName) const {
    auto found = std::ranges::find(skintoneColorData, itemName, &SkintoneData::key);
    return found == skintoneColorData.end() ? defaultColorOptions : found->skintoneColorOptions;
  }
};
DESCRIBE(SkintoneConfiguration::SkintoneData, key, skintoneColorOptions)
DESCRIBE(SkintoneConfiguration, skintoneColorData, defaultColorOptions)

// A photo filter.
struct FilterSO {
  std::string label;  // item
  std::string Name;
  std::string material;  // the shader that changes the picture
};
DESCRIBE(FilterSO, label, Name, material)
