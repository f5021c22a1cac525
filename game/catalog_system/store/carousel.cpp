/*
 * Picks three catalogues for the store's carousel, makes a page for each and opens a catalogue
 * from a page's button. OnCreate collects the owned ids, lets ChoosePages decide and then follows
 * the pager to mark the current dot. Without a catalogue config it makes no pages.
 */
#include "game/catalog_system/store/carousel.h"

#include <algorithm>

#include "engine/core/random.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/scene/scene_handler.h"
#include "game/catalog_system/store/tiles.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;

COMPONENT(CatalogCarouselManager, (catalogCarouselView, contentObject, pagePrefab, marks), ())

namespace {

constexpr int kCatalogues = 15;  // their ids count from 1
using Pages = std::array<int, 3>;
constexpr Pages kUsualPages = {11, 15, 1};

int GetRandomUnOwnedLevel(std::vector<int> unowned, const Pages& shown) {
  // Leaves out what the pages already show, so no catalogue appears twice. Something always
  // remains: the caller has at least three unowned ids, and one of the three pages holds an owned
  // one.
  std::erase_if(unowned, [&](int id) { return std::ranges::count(shown, id) > 0; });
  return unowned[static_cast<std::size_t>(Random::Range(0, static_cast<int>(unowned.size())))];
}

}  // namespace

Pages CatalogCarouselManager::ChoosePages(const std::vector<int>& owned, const CatalogData& data) {
  std::vector<int> unowned;
  for (int id = 1; id <= kCatalogues; ++id)
    if (!std::ranges::count(owned, id)) unowned.push_back(id);

  Pages pages = kUsualPages;
  // With 11 and 1 owned, the pages that hold them get random unowned ids and 15 stays.
  if (unowned.size() >= pages.size()) {
    for (int id = 1; id <= kCatalogues; ++id)
      if (auto page = std::ranges::find(pages, id); page != pages.end() && std::ranges::count(owned, id))
        *page = GetRandomUnOwnedLevel(unowned, pages);
  } else if (!unowned.empty()) {
    // The last one or two unowned come first, then owned ones in the order of their record:
    // unowned 4 with owned 9, 2 and so on gives 4, 9, 2.
    unowned.insert(unowned.end(), owned.begin(), owned.end());
    std::copy_n(unowned.begin(), pages.size(), pages.begin());
  } else {
    // With everything owned, the store's order decides. A negative index turns into a huge number
    // in the cast and fails the test.
    for (int id = 1; id <= kCatalogues; ++id)
      if (auto place = static_cast<std::size_t>(data.GetCatalogStoreIndex(id)); place < pages.size())
        pages[place] = id;
  }
  return pages;
}

void CatalogCarouselManager::OnCreate() {
  const CatalogConfig* config = Qorv::GameManager::catalogConfig;
  if (!config) return;
  RunState::enteredCatalogThroughButton = false;
  std::vector<int> owned;
  for (const CatalogProgression& entry : CatalogProgress::GetOwnedDatas()) owned.push_back(entry.catalogId);
  for (int id : ChoosePages(owned, config->catalogData))
    Object::Copy(pagePrefab.Get(), contentObject.Get())->Get<CatalogCarouselThumbData>()->Refresh(id);
  catalogCarouselView->pageChanged.Add(this, &CatalogCarouselManager::MarkPage);
  // Marks the first page by hand, before the pager has reported a change.
  MarkPage(0);
}

void CatalogCarouselManager::MarkPage(int page) {
  for (Object* mark : marks->Children()) mark->Children().front()->SetActive(mark->SiblingIndex() == page);
}

void CatalogCarouselManager::LoadCatalog(int catalogid) {
  // As the reports know the pages.
  const int page = catalogid == 11 ? 1 : catalogid == 5 ? 2 : catalogid == 15 ? 3 : 0;
  // Ids other than 11, 5 and 15 are reported as page 0.
  CatalogSceneHandler::Open(catalogid, "shop_now", page);
}
