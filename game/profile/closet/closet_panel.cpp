/*
 * Shows the owned items page by page as cards with thumbnails that are fetched one after the
 * other. Two indices drive it: the start moves on with each item handled, the end moves by a page
 * when the player asks for more. After a page is shown, the thumbnails of the next are fetched
 * without making cards, and only then does the button for more appear. Opening the tab again
 * continues from the start index.
 */
#include "game/profile/closet/closet_panel.h"

#include <algorithm>
#include <set>

#include "engine/core/log.h"
#include "engine/object/object.h"
#include "engine/tween/interface.h"
#include "game/analytics/report.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/fresh_arrival_system/fresh_arrival_config.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/results/show.h"
#include "game/ui/cards/item_card.h"

using namespace engine;
using MyGame::GameVariables;

COMPONENT(MyClosetThumbUI, (m_thumbImage, catalogFrame, seasionalIcon), ())
COMPONENT(ProfileScreenMyClosetsPanelUI,
          (m_scrollRect, m_closetThumbPrefab, grid, m_showMoreButton, m_noItemAlertPanel, m_loadingYourPanel,
           m_loadingMorePanel, m_loadingYourImage, m_loadingMoreImage),
          (OnClickShowMore))

namespace {

// Empty for an item that neither the game nor the selected special event knows.
std::string BundleOf(const std::string& itemId) {
  const MyGame::Category category = GameVariables::GetCategoryFromItemName(itemId);
  // The regular tables come first; the special event is asked only for items that they do not
  // know.
  if (const OutfitInfo* layout = GameDataManager::GetOutfitData(category).GetOutfitInfo(itemId))
    return layout->assetBundleName;
  const LevelSource* event = LevelSource::Of(GameMode::SpecialEvents);
  const OutfitDatas* layouts = event ? event->GetOutfitData(category) : nullptr;
  return layouts ? layouts->GetAssetBundleName(itemId) : "";
}

// The thumbnail stays null, with a line in the log, when there is none.
Routine Fetch(std::string itemId, Ref<Sprite>& thumbnail) {
  // The item id is taken by value, so the routine has its own copy while it waits. The thumbnail
  // refers to a variable of the caller, which waits for this routine to end.
  const auto name = ProfileScreenMyClosetsPanelUI::TryGetClosetThumbName(itemId);
  if (!name) co_return LogError("Invalid closet item id (missing '_'): {}", itemId);
  if (const std::string bundle = BundleOf(itemId); !bundle.empty())
    co_await AssetBundleAPIBehaviour::Instance().GetThumb(*name, bundle,
                                                          [&](Ref<Sprite> found) { thumbnail = found; });
  if (!thumbnail) LogError("Sprite is NULL for {}", *name);
}

// The total must not be 0. Both callers are inside a loop over the same range, so it has at least
// one item. 3 of 12 gives 0.25.
void ShowShare(Slider& bar, std::size_t done, std::size_t all) {
  bar.SetShare(static_cast<float>(done) / static_cast<float>(all));
}

}  // namespace

void MyClosetThumbUI::InitClosetThumb(const std::string& itemName, Sprite& sprite) {
  constexpr float kGrey = 150 / 255.0f;
  GetObject()->name = itemName;
  const MyGame::Category category = GameVariables::GetCategoryFromItemName(itemName);
  m_thumbImage->SetSprite(&sprite);
  m_thumbImage->SetFraming(ItemCard::FramingOf(category, MYDManager::IsMYDThumbnailTallTheme(category)));
  // A cut-out is a white shape.
  if (category == MyGame::Category::MYDCutout) m_thumbImage->SetColor({kGrey, kGrey, kGrey, 1});
  catalogFrame->SetActive(CatalogConfig::EntryOf(itemName) != nullptr);
  seasionalIcon->SetActive(FreshArrivalConfig::IsSeasonal(itemName));
}

std::optional<std::string> ProfileScreenMyClosetsPanelUI::TryGetClosetThumbName(const std::string& itemId) {
  const std::size_t end = itemId.find('_');
  if (end == std::string::npos) return std::nullopt;
  // Only the first "_" matters; further ones stay where they are, after the inserted part.
  return std::string(itemId).insert(end, "_thumb");
}

// With 30 items the pages end at 12, 24 and 30.
std::size_t ProfileScreenMyClosetsPanelUI::PageEnd(std::size_t start) const {
  return std::min(start + kPage, m_allItemUnlocked.size());
}

void ProfileScreenMyClosetsPanelUI::OnCreate() {
  // The set only finds duplicates; the list keeps the order of the saved items.
  std::set<std::string> seen;
  for (const std::string& item : Saved::GetAllItemUnlockedByCoin)
    if (seen.insert(item).second) m_allItemUnlocked.push_back(item);
  closetEndIndex = PageEnd(0);
  m_noItemAlertPanel->SetActive(m_allItemUnlocked.empty());
}

void ProfileScreenMyClosetsPanelUI::OnEnable() {
  analytics::Report("profile_tap_closet").Add("tap", "tap").Send();
  // While the button is there, a page is complete and waits for a tap, so nothing is started. With
  // all items shown the routine runs too, but finds nothing to add.
  if (!m_allItemUnlocked.empty() && !m_showMoreButton->IsActive()) StartRoutine(InitClosetItems());
}

void ProfileScreenMyClosetsPanelUI::OnClickShowMore() {
  // Hidden before the routine starts, so that a second tap cannot move the end again while the
  // page loads.
  m_showMoreButton->SetActive(false);
  closetEndIndex = PageEnd(closetEndIndex);
  StartRoutine(LoadClosetItemsCoroutineV2());
  analytics::Report("profile_more").Add("closet", "tap").Send();
}

Routine ProfileScreenMyClosetsPanelUI::InitClosetItems() {
  // Only before the first item is there a pause; a tab that is opened again goes on at once.
  if (closetStartIndex == 0) {
    m_loadingYourPanel->SetActive(true);
    co_await Seconds(0.5);
  }
  co_await LoadClosetItemsCoroutineV2();
}

Routine ProfileScreenMyClosetsPanelUI::LoadClosetItemsCoroutineV2() {
  // The start index moves during the loop, so its first value is kept for the progress and for the
  // scrolling below.
  const std::size_t start = closetStartIndex;
  m_loadingYourPanel->SetActive(true);
  // The index is a member and moves on only after the item is handled. A load that stops while it
  // waits is therefore taken up at the same item, with no card made twice.
  for (; closetStartIndex < closetEndIndex; ++closetStartIndex) {
    ShowShare(*m_loadingYourImage, closetStartIndex - start, closetEndIndex - start);
    Ref<Sprite> thumbnail;
    co_await Fetch(m_allItemUnlocked[closetStartIndex], thumbnail);
    // An item without a thumbnail gets no card, but still counts as handled and takes a place in
    // its page.
    if (thumbnail) LoadMyClosetThumb(m_allItemUnlocked[closetStartIndex], *thumbnail);
  }
  m_loadingYourPanel->SetActive(false);
  const bool hasMore = closetEndIndex < m_allItemUnlocked.size();
  m_loadingMorePanel->SetActive(hasMore);
  // Scrolls only when items were added to earlier ones: not for a page begun at the first item,
  // nor when there was nothing left to load.
  if (start > 0 && start < closetEndIndex) {
    // The new cards must be part of the layout before the scrolling starts.
    Layout::RebuildNow(*m_scrollRect->content);
    tween::Scroll(m_scrollRect.Get(), {0, 0}, 0.4f);
  }
  if (hasMore) co_await LoadNextClosetItem();
}

Routine ProfileScreenMyClosetsPanelUI::LoadNextClosetItem() {
  const std::size_t end = PageEnd(closetEndIndex);
  // Runs on its own index, since the members must still describe the page that is shown. The tap
  // on the button then moves the end over these items.
  for (std::size_t index = closetEndIndex; index < end; ++index) {
    ShowShare(*m_loadingMoreImage, index - closetEndIndex, end - closetEndIndex);
    Ref<Sprite> thumbnail;
    // The sprite is dropped here; the item is fetched again when its page is shown.
    co_await Fetch(m_allItemUnlocked[index], thumbnail);
  }
  m_loadingMorePanel->SetActive(false);
  m_showMoreButton->SetActive(true);
}

void ProfileScreenMyClosetsPanelUI::LoadMyClosetThumb(const std::string& itemId, Sprite& sprite) {
  Object* card = Object::Copy(m_closetThumbPrefab.Get(), grid.Get());
  card->Get<MyClosetThumbUI>()->InitClosetThumb(itemId, sprite);
  show::PopIn(card, 0.25f);
}
