#pragma once
// Three large pages above the store's list. They show catalogues that are not the player's yet, as long as there
// are some.
#include <array>
#include <vector>

#include "engine/ui/scroll_view.h"

class CatalogData;

class CatalogCarouselManager final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogCarouselManager)
  engine::Ref<engine::Pager> catalogCarouselView;
  engine::Ref<engine::Object> contentObject, pagePrefab;
  engine::Ref<engine::Object> marks;  // a dot for each page, whose child shows on the current one

  // The catalogues of the pages, for the ids of the owned ones in the order of their record.
  static std::array<int, 3> ChoosePages(const std::vector<int>& owned, const CatalogData& data);
  // What a page's button does.
  static void LoadCatalog(int catalogid);

 private:
  void OnCreate() override;
  void MarkPage(int page);
};
