#pragma once
// The large tiles at the top of the home page: one for each entry of the section, in a carousel.
#include "engine/object/component.h"
#include "game/home/sections/home_screen_collection.h"

namespace Qorv {

class FeaturedEventsCarousel;

class FeaturedEventList : public engine::Component {
 public:
  COMPONENT_TYPE(FeaturedEventList)
  engine::Ref<engine::Object> featuredEventPrefab, contentParent;
  engine::Ref<FeaturedEventsCarousel> infiniteScroll;
  float autoScrollStartDelay = 0.5f;  // seconds until the row has no beginning any more
  // One mark for each tile, copied from the first.
  engine::Ref<engine::Object> marks;
  engine::Color markColor, currentMarkColor;

  // Makes the tiles anew, so that they show how the events stand now.
  void HandleLayout(const HomeScreenConfig& config);
  void ResetToNextItem();
  // Shows or hides the whole section, and reports it.
  void EnableUI(bool enable);

 private:
  void OnCreate() override;
  void OnEnable() override;
  void ShowMark(engine::Object& tile);

  HomeScreenConfig currentConfig;
};

}  // namespace Qorv
