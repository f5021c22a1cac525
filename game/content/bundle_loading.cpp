#include <algorithm>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/files/files.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/local_bundles.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

COMPONENT(AssetBundleAPIBehaviour, (), ())

namespace {

// A bundle that can neither be loaded nor fetched this often is given up until it is asked for again.
constexpr int kRounds = 2;

// Canvases whose items are seen as soon as a level opens.
constexpr ItemCanvas kSeenFirst = ItemCanvas::Dress | ItemCanvas::Swim | ItemCanvas::Top | ItemCanvas::BG |
                                  ItemCanvas::Skintone | ItemCanvas::InnerwearTop |
                                  ItemCanvas::InnerwearBottom | ItemCanvas::Undergarment |
                                  ItemCanvas::Jumpsuit | ItemCanvas::MYDDress;

bool Has(ItemCanvas set, ItemCanvas canvas) { return (set & canvas) != ItemCanvas::None; }

}  // namespace

AssetBundleAPIBehaviour& AssetBundleAPIBehaviour::Instance() {
  if (!instance_) {
    Object* object = Object::Make("AssetBundleAPIBehaviour");
    object->SurviveSceneLoads();
    instance_ = object->Add<AssetBundleAPIBehaviour>();
    LocalBundles::InitLocalBundle();
  }
  return *instance_;
}

void AssetBundleAPIBehaviour::OnStart() {
  LevelLoader::OnSceneLoadedAction.Add(this, &AssetBundleAPIBehaviour::SceneLoaded);
}

// The lists of levels show which of them are complete.
void AssetBundleAPIBehaviour::SceneLoaded(const std::string& scene) {
  for (const char* list :
       {"OfflineEventsLists", "OnlineEventsLists", "specialEventsLists", "VuvudorEdadeEvents"})
    if (scene == list) LocalBundles::InitLocalBundle();
}

bool AssetBundleAPIBehaviour::CheckAssetBundleContent(int level, GameMode mode) {
  const AssetBundleLevelInfoData* info = AssetBundleLevelInfo::GetLevelInfoData(level, mode);
  if (!info) {
    LogWarning("[AssetBundleAPIBehaviour:] CheckAssetBundleContent: no level info for level={} mode={}",
               level, NameOf(mode));
    return false;
  }
  return std::ranges::all_of(info->assetBundleList, LocalBundles::IsBundleIsAvailable) && hasLooks(level);
}

std::vector<ItemCanvas> AssetBundleAPIBehaviour::SplitItemCanvases(ItemCanvas canvases) {
  std::vector<ItemCanvas> single;
  for (const EnumName& known : TypeOf<ItemCanvas>().names)
    if (auto canvas = static_cast<ItemCanvas>(known.value); Has(canvases, canvas)) single.push_back(canvas);
  return single;
}

std::vector<std::string> AssetBundleAPIBehaviour::ChooseBundles(
    ItemCanvas canvas, const std::vector<std::string>& ofLevel,
    const std::vector<std::string>& ofCatalogues) {
  const std::string key = Lower(NameOf(canvas));
  std::vector<std::string> chosen;
  for (const std::string& name : ofLevel) {
    bool isOfCanvas = name.find("_default_bg") == name.npos && name.find(key) != name.npos;
    bool isOfCatalogue =
        canvas != ItemCanvas::Skintone && std::ranges::find(ofCatalogues, name) != ofCatalogues.end();
    if ((isOfCanvas || isOfCatalogue) && std::ranges::find(chosen, name) == chosen.end())
      chosen.push_back(name);
  }
  return chosen;
}

Routine AssetBundleAPIBehaviour::PreCacheBundlesForLevel(ItemCanvas canvases, GameMode mode) {
  IsPreCachingDone = false;
  const auto* info = AssetBundleLevelInfo::GetLevelInfoData(QorvPlayerState::SelectedEventID + 1, mode);
  levelBundles_ = info ? info->assetBundleList : std::vector<std::string>();
  ItemCanvas first = kSeenFirst;
  if (QorvPlayerState::GetLevelType() == MyGame::LevelType::Makeup) first = first | ItemCanvas::Eyes;
  for (ItemCanvas canvas : SplitItemCanvases(canvases)) {
    if (Has(first, canvas)) co_await LoadBundleForCanvas(canvas, true);
    else canvases_[canvas].clear();
  }
  IsPreCachingDone = true;
}

Routine AssetBundleAPIBehaviour::LoadBundleForCanvas(ItemCanvas canvas, bool refresh) {
  return LoadInto(canvas, ChooseBundles(canvas, levelBundles_, catalogueBundles()), refresh);
}

Routine AssetBundleAPIBehaviour::LoadCatalogBundle(ItemCanvas canvas, std::string bundleName) {
  return LoadInto(canvas, {std::move(bundleName)}, false);
}

Routine AssetBundleAPIBehaviour::LoadInto(ItemCanvas canvas, std::vector<std::string> names, bool refresh) {
  for (const std::string& name : names) {
    if (loading_.contains(name)) {
      // Someone else is at it; what came that way is shown too.
      co_await Until([this, name] { return !loading_.contains(name); });
      refresh = true;
    }
    if (name.empty() || IsAssetBundleCached(canvas, name)) continue;
    loading_.insert(name);
    Ref<Bundle> bundle;
    co_await LoadBundleWithName(name, bundle);
    loading_.erase(name);
    if (bundle) canvases_[canvas].emplace_back(name, *bundle);
    else
      LogError("[AssetBundleAPIBehaviour:] QORV_ERROR: Name:{} AssetBundle is null Something went wrong",
               name);
  }
  canvases_[canvas];  // from now on the canvas counts as prepared
  if (IsPreCachingDone && refresh) refreshThumbnails();
}

Routine AssetBundleAPIBehaviour::LoadBundleWithName(std::string bundleName, Ref<Bundle>& result) {
  for (int round = 0; round < kRounds; ++round) {
    if (auto known = bundles_.find(bundleName); known != bundles_.end()) {
      result = known->second.get();
      co_return;
    }
    std::string path = LocalBundles::Find(bundleName);
    if (path.empty()) {
      BundleDownload download;
      co_await download.Fetch(bundleName);
      continue;
    }
    auto load = Bundle::Load(path);
    co_await load;
    if (load->result) {
      result = (bundles_[bundleName] = std::move(load->result)).get();
      co_return;
    }
    // What does not open is fetched anew.
    if (path == LocalBundles::PathInStorage(bundleName)) Files::Delete(path);
  }
  LogError("[AssetBundleAPIBehaviour:] Failed to load AssetBundle!");
}

bool AssetBundleAPIBehaviour::IsAssetBundleCached(ItemCanvas canvas, const std::string& bundleName) const {
  auto cached = canvases_.find(canvas);
  return cached != canvases_.end() && std::ranges::any_of(cached->second, [&](const CachedBundle& entry) {
           return entry.bundle && entry.Name == bundleName;
         });
}

void AssetBundleAPIBehaviour::UnloadBundles() {
  IsPreCachingDone = false;
  canvases_.clear();
  bundles_.clear();
}
