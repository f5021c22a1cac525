#pragma once
// The large tiles at the top of the home page: one page for each, that change by themselves.
#include <string>

#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/scroll_view.h"
#include "game/home/sections/home_screen_collection.h"

namespace Qorv {

class FeaturedEventList : public engine::Component {
 public:
  COMPONENT_TYPE(FeaturedEventList)
  engine::Ref<engine::Object> featuredEventPrefab, contentParent;
  engine::Ref<engine::ScrollView> scroll;
  engine::Ref<engine::Pager> pager;
  // One mark for each page, copied from the first.
  engine::Ref<engine::Object> marks;
  engine::Color markColor, currentMarkColor;
  float scrollInterval = 3;  // seconds that a page stays

  void HandleLayout(const HomeScreenConfig& config);
  void ResetToNextItem();

  void OnStart() override;

 private:
  void ShowMark(int page);
  void Advance();
  HomeScreenConfig currentConfig_;
  double restUntil_ = 0;  // the player has just turned a page
};

class FeaturedEventsItem : public engine::Component {
 public:
  COMPONENT_TYPE(FeaturedEventsItem)
  engine::Ref<engine::Image> bgImage, whitePatch;
  engine::Ref<engine::Label> titleText, tagText;
  std::string pictures;  // path of the pictures for events without one of their own, without their number

  void SetData(const HomeScreenList& entry, int position);
  void OpenLevel();

 private:
  HomeScreenList entry_;
  int uiPosition_ = 0;
};

}  // namespace Qorv
