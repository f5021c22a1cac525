/*
 * Answers which camera settings and which icon a canvas gets, from its category, the current level
 * and the model in play. The camera getters for a category go through Of, which falls back to
 * default settings; the icon getters end in Icon, which builds the resource path.
 */
#include "game/foundation/styling/canvases.h"

#include <algorithm>

#include "engine/core/text.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"

using namespace MyGame;

const CanvasCameraSettings& CanvasCameraConfig::Of(Category category) const {
  static const CanvasCameraSettings none;
  // Searches from the back, so of two entries for one category the later wins. A found entry is
  // returned by reference into settings, so do not keep it across a change to that vector.
  auto found =
      std::find_if(settings.rbegin(), settings.rend(), [=](auto& set) { return set.category == category; });
  return found == settings.rend() ? none : *found;
}

bool CanvasCameraConfig::IsZoomSupported(Category category) const {
  return Of(category).zoomSupported ||
         (category == Category::Hair && CurrentLevel::Type() == LevelType::Makeup);
}

bool CanvasCameraConfig::CanShowZoomForAccessory() {
  return CurrentLevel::Theme() == SubCategory::Wedindreamland;
}

bool CanvasCameraConfig::CanShowZoomForPet() {
  // Names the themes without a zoom, so a new theme allows it unless added here; for accessories a
  // new theme does not.
  SubCategory theme = CurrentLevel::Theme();
  return theme != SubCategory::Vowsbythenile && theme != SubCategory::Shesaidyes &&
         theme != SubCategory::Thefirstdance;
}

namespace {
constexpr Category kOthersForMen[] = {Category::Top,  Category::Bottom, Category::Shoes, Category::Jewellery,
                                      Category::Prop, Category::BG,     Category::Face};

std::string Icon(std::string_view name, bool hasMaleForm) {
  // The code of the male models, as the level tables write it.
  bool isMale = RunState::CurrentModelName.find("gay") != std::string::npos;
  // For "dressup" this gives "kit/icons/c-dressup", or "kit/icons/c-dressupmale" with a male
  // model.
  return "kit/icons/c-" + engine::Lower(name) + (isMale && hasMaleForm ? "male" : "");
}
}  // namespace

std::string CanvasIcons::GetIcon(Category category) {
  // A category without a name would leave the path ending in "c-", so it takes the dress icon,
  // which has no male form.
  if (category == Category::None || category == Category::AI2DStylist || engine::NameOf(category).empty())
    category = Category::Dress;
  if (category == Category::Accessory && CurrentLevel::Type() == LevelType::RudeDiza)
    return Icon("accessorybzlz", false);
  return Icon(engine::NameOf(category),
              std::ranges::find(kOthersForMen, category) != std::end(kOthersForMen));
}

std::string CanvasIcons::GetDressupIcon() { return Icon("dressup", true); }
