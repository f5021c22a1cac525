/*
 * Prepares the catalogue data at the start of a run and then answers which catalogues a level may
 * show, which bundles they need and which pictures stand for them. InitConfig must run before the
 * rest, because it applies the saved remote tables, sums the costs and fixes the list of bundles.
 * Questions about levels match that list against the bundles named by the level, and turn the
 * matches into catalogue ids and rows. Pictures come either from built-in paths or from one shared
 * background bundle, whose load request is kept until UnloadBundle.
 */
#include "game/catalog_system/data/catalog_config.h"

#include <fmt/core.h>

#include <algorithm>
#include <utility>

#include "engine/resources/resources.h"
#include "engine/ui/image.h"
#include "game/catalog_system/data/progression.h"
#include "game/content/local_bundles.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

namespace {

// Pairs a model with the skin tone that it wears in a catalogue. Models may share a tone, as bms_b
// and bms_c do, so a bundle name taken from this table can turn up more than once.
constexpr std::pair<const char*, const char*> kSkintones[] = {
    {"brd_a", "skintone_4"},    {"brd_b", "skintone_15"},    {"brd_c", "skintone_27"},
    {"brdm_a", "skintone_168"}, {"bms_a", "skintone_39"},    {"bms_b", "skintone_51"},
    {"bms_c", "skintone_51"},   {"brdxl_a", "skintone_123"}, {"mob_a", "skintone_87"},
    {"bmsxl_a", "skintone_87"},
};

}  // namespace

void CatalogConfig::InitConfig() {
  // Saved prices and store rows have to be in place before the next two steps, which derive the
  // cached costs and the bundle list from them.
  LoadCatalogData();
  catalogData.InitCatalogDataInfo();
  catalogData.GetCatalogBundleList();  // settled for this run, whatever the server says next
  // exchange clears the flag as it reads it, so a second InitConfig in the same run does not
  // repeat the unlocking.
  if (std::exchange(UseUpdateScenario, false)) HandleUpdateForPurchasedItems();
  // Registered last, so that the tables of this run's server cannot affect the costs and bundle
  // names settled above. The callback holds this, so the configuration must still exist when it
  // fires.
  RemoteConfigManager::WhenLoaded(nullptr, [this] { OnRemoteConfigLoaded(); });
}

// Gives the owner of a catalogue the items that were added to it since. Catalogues that are not
// owned, and rows that are owned already, are passed over, so only the new rows are written to the
// player's state.
void CatalogConfig::HandleUpdateForPurchasedItems() const {
  for (const CatalogDataStore& store : catalogData.catalogDataStoreList) {
    if (!CatalogProgress::IsCatalogOwned(store.id)) continue;
    for (const CatalogDataInfo* row : catalogData.GetCatalogDataInfoList(store.id)) {
      if (row->IsOwned()) continue;
      QorvPlayerState::SetItemUnlockedByCoin(row->item);
      QorvPlayerState::UnlockItem(row->Category(), row->item, true);
    }
  }
}

// --- In levels ---

const CatalogDataInfo* CatalogConfig::EntryOf(const std::string& item) {
  // Null until the start asset has been loaded; an item then counts as being in no catalogue.
  const CatalogConfig* config = Qorv::GameManager::catalogConfig;
  return config ? config->catalogData.GetCatalogDataInfo(item) : nullptr;
}

std::string CatalogConfig::BundleOf(const std::string& item) {
  const CatalogDataInfo* row = EntryOf(item);
  if (!row) return {};
  // The configuration needs no test here, because EntryOf returns a row only when there is one.
  const auto* store = Qorv::GameManager::catalogConfig->catalogData.GetCatalogDataStore(row->catalogid);
  return store && CanShowCatalog(store->id, CurrentLevel::position) ? store->name : std::string();
}

bool CatalogConfig::CanShowCatalog(int catalogId, int levelIndex) {
  // The lowest position at which catalogues are open to everyone, judged by the mode of the
  // running level. Outside multiplayer, position 0 fails 0 >= 1 and shows only an owned catalogue,
  // while position 1 shows any. In multiplayer position 0 passes too.
  const int first = CurrentLevel::mode == GameMode::Multiplayer ? 0 : 1;
  return levelIndex >= first || CatalogProgress::IsCatalogOwned(catalogId);
}

// Finds the catalogues whose bundles the level names. The ids come in the order of the catalogue
// bundle list, not in that of the level, and an unknown level gives none.
std::vector<int> CatalogConfig::CataloguesOf(int levelIndex, GameMode mode) {
  std::vector<int> ids;
  // Positions count from 0 but the level table is asked with one more: position 4 looks up 5.
  if (const auto* level = AssetBundleLevelInfo::GetLevelInfoData(levelIndex + 1, mode))
    for (const std::string& name : catalogData.GetCatalogBundleList())
      if (std::ranges::count(level->assetBundleList, name))
        ids.push_back(catalogData.GetCatalogIdByBundle(name));
  return ids;
}

bool CatalogConfig::ContainCatalog(int levelIndex, GameMode mode) {
  const std::vector<int> ids = CataloguesOf(levelIndex, mode);
  // When a level names several catalogues, the first in bundle order decides for all of them.
  return !ids.empty() && CanShowCatalog(ids.front(), levelIndex);
}

// The rows are pointers into catalogData, grouped by catalogue. They hold only while its list of
// items is neither replaced nor made to grow.
CatalogRows CatalogConfig::GetCatalogDataInfoListByLevel(int levelIndex, GameMode mode) {
  CatalogRows rows;
  for (int id : CataloguesOf(levelIndex, mode))
    for (const CatalogDataInfo* row : catalogData.GetCatalogDataInfoList(id)) rows.push_back(row);
  return rows;
}

// --- Bundles ---

std::string CatalogConfig::GetDefaultSkintone(const std::string& modelId) {
  for (auto [model, skintone] : kSkintones)
    if (modelId == model) return skintone;
  return {};
}

std::vector<std::string> CatalogConfig::GetAllBundlesList() {
  // A copy, so that the names added below do not end up in the list cached by CatalogData.
  std::vector<std::string> names = catalogData.GetCatalogBundleList();
  names.push_back(bgBundleName);
  for (auto [model, skintone] : kSkintones)
    if (const OutfitInfo* layout = GameDataManager::GetOutfitInfo(MyGame::Category::Skintone, skintone))
      names.push_back(layout->assetBundleName);
  return names;
}

// Builds assetBundlesToDownload anew on each call, so the list describes the latest check only.
// The count keeps a bundle shared by two skin tones from being listed twice.
bool CatalogConfig::IsAllBundleAvailable() {
  assetBundlesToDownload.clear();
  for (const std::string& name : GetAllBundlesList())
    if (!LocalBundles::IsBundleIsAvailable(name) && !std::ranges::count(assetBundlesToDownload, name))
      assetBundlesToDownload.push_back(name);
  return assetBundlesToDownload.empty();
}

bool CatalogConfig::CheckAssetBundleContent(int catalogId) const {
  const CatalogDataStore* store = catalogData.GetCatalogDataStore(catalogId);
  return store && LocalBundles::IsBundleIsAvailable(store->name);
}

// --- Pictures ---

std::string CatalogConfig::GetTileImage(int catalogId) const {
  if (const CatalogDataStore* store = catalogData.GetCatalogDataStore(catalogId))
    for (const std::string& path : catalogThumbList)
      if (path.find(store->name) != path.npos) return path;
  return {};
}

std::string CatalogConfig::GetCatalogCarouselImage(int catalogId) const {
  // The slash makes the whole file name count: for the key "minimal_mystery" a path must end in
  // "/carousel_img_minimal_mystery", and "/old_carousel_img_minimal_mystery" does not match. Paths
  // are therefore expected without an extension.
  const std::string name = "/carousel_img_" + catalogData.GetCatalogKey(catalogId);
  for (const std::string& path : defaultCarouselImages)
    if (path.ends_with(name)) return path;
  return {};
}

Routine CatalogConfig::GetCatalogBG(int catalogId, OnSprite callback) {
  return GetPicture(fmt::format("bg_{}", catalogId), std::move(callback));
}

// Has three outcomes: the default background when the bundle is not on the device, the catalogue's
// own when it is loaded, and no change while a load is unfinished or was not begun.
void CatalogConfig::LoadCatalogBG(int catalogId, Image& image) const {
  if (!LocalBundles::IsBundleIsAvailable(bgBundleName)) image.SetSprite(Resources::Get<Sprite>(defaultBg));
  else if (cachedAssetBundle && cachedAssetBundle->result)
    image.SetSprite(cachedAssetBundle->result->GetSprite(fmt::format("bg_{}", catalogId)).Get());
}

Routine CatalogConfig::GetCarouselSingleImage(int catalogId, OnSprite callback) {
  return GetPicture("carousel_img_" + catalogData.GetCatalogKey(catalogId), std::move(callback));
}

// The name is taken by value because the coroutine still uses it after waiting, when a caller's
// temporary would be gone.
Routine CatalogConfig::GetPicture(std::string name, OnSprite callback) {
  // Begins a load only when none is cached and the bundle has a file. Later calls find the request
  // and wait for the same one.
  if (const std::string file = LocalBundles::Find(bgBundleName); !cachedAssetBundle && !file.empty())
    cachedAssetBundle = Bundle::Load(file);
  // This copy keeps the request alive across the waits, even if UnloadBundle drops the cached
  // pointer meanwhile.
  const auto load = cachedAssetBundle;
  if (load && co_await load) {
    co_await load->result->Unpack(name);
    callback(load->result->GetSprite(name).Get());
  } else {
    callback(Resources::Get<Sprite>(defaultBg));
  }
}
