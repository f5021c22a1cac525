/*
 * Brings content bundles into memory and hands them to canvases. LoadBundleForCanvas picks names
 * from the level's list, LoadInto waits for each one, and Obtain tries the device before it
 * downloads. bundles_ owns what is loaded, canvases_ refers to it, and loading_ keeps the routine
 * per name so that several callers can share it. PreCacheBundlesForLevel has to come before
 * LoadBundleForCanvas, because it sets the level info from which that chooses. UnloadBundles
 * raises unloads_, and loaders that see the change after a wait stop.
 */
#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/files/files.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/owners.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

COMPONENT(AssetBundleAPIBehaviour, (), ())

namespace {

// A bundle that does not come after so many requests is given up until it is asked for again.
constexpr int kRequests = 2;

// Canvases whose items are seen as soon as a level opens.
constexpr ItemCanvas kSeenFirst = ItemCanvas::Dress | ItemCanvas::Swim | ItemCanvas::Top | ItemCanvas::BG |
                                  ItemCanvas::Skintone | ItemCanvas::InnerwearTop |
                                  ItemCanvas::InnerwearBottom | ItemCanvas::Undergarment |
                                  ItemCanvas::Jumpsuit | ItemCanvas::MYDDress;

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
  for (const char* list : {Strings::SCENE_OFFLINE_EVENTS_LISTS, Strings::SCENE_ONLINE_EVENTS_LISTS,
                           Strings::SCENE_SPECIAL_EVENTS_LISTS, Strings::SCENE_FASHION_TREAT_EVENTS})
    if (scene == list) LocalBundles::InitLocalBundle();
}

bool AssetBundleAPIBehaviour::CheckAssetBundleContent(int level, GameMode mode) {
  const AssetBundleLevelInfoData* info = AssetBundleLevelInfo::GetLevelInfoData(level, mode);
  if (!info) {
    LogWarning("[AssetBundleAPIBehaviour:] CheckAssetBundleContent: no level info for level={} mode={}",
               level, NameOf(mode));
    return false;
  }
  // An empty bundle list passes the first test, as there is nothing to fail it; then the missing
  // looks decide alone.
  return std::ranges::all_of(info->assetBundleList, LocalBundles::IsBundleIsAvailable) &&
         content::Ask().missingLooks() == 0;
}

// Goes through the registered names of the enum, so the canvases come out in the order of that
// table, which is also the order in which PreCacheBundlesForLevel loads them.
std::vector<ItemCanvas> AssetBundleAPIBehaviour::SplitItemCanvases(ItemCanvas canvases) {
  std::vector<ItemCanvas> single;
  for (const EnumName& known : TypeOf<ItemCanvas>().names)
    if (auto canvas = static_cast<ItemCanvas>(known.value); HasAny(canvases, canvas))
      single.push_back(canvas);
  return single;
}

// The canvas's name in lower case is looked for anywhere in a bundle's name. The key "dress" is
// also part of "myddress", so one bundle can serve several canvases. A catalogue bundle goes to
// every canvas but Skintone, yet only if the level lists it as well. The level's order is kept and
// duplicates are dropped.
std::vector<std::string> AssetBundleAPIBehaviour::ChooseBundles(
    ItemCanvas canvas, const std::vector<std::string>& ofLevel,
    const std::vector<std::string>& ofCatalogues) {
  const std::string key = Lower(NameOf(canvas));
  std::vector<std::string> chosen;
  for (const std::string& name : ofLevel) {
    // The key of the BG canvas, "bg", is also part of "_default_bg"; without the first test the
    // default backgrounds would be taken for items of that canvas.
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
  const auto* info = AssetBundleLevelInfo::GetLevelInfoData(CurrentLevel::id + 1, mode);
  // A level without info leaves an empty list, so its canvases are still prepared, but with
  // nothing in them.
  currentAssetBundleLevelInfoData = info ? *info : AssetBundleLevelInfoData();
  const int unloads = unloads_;
  ItemCanvas first = kSeenFirst;
  if (QorvPlayerState::GetLevelType() == MyGame::LevelType::Makeup) first = first | ItemCanvas::Eyes;
  for (ItemCanvas canvas : SplitItemCanvases(canvases)) {
    // The other canvases get an empty entry. GetThumb then answers with none instead of reporting
    // an unprepared canvas, and a search for an item loads their bundles when it needs them.
    if (HasAny(first, canvas)) co_await LoadBundleForCanvas(canvas, true);
    else canvases_[canvas].clear();
    // The level was left during the wait. Going on would fill the maps again and mark a level as
    // ready that is no longer wanted.
    if (unloads != unloads_) co_return;
  }
  IsPreCachingDone = true;
}

Routine AssetBundleAPIBehaviour::LoadBundleForCanvas(ItemCanvas canvas, bool refresh) {
  return LoadInto(canvas,
                  ChooseBundles(canvas, currentAssetBundleLevelInfoData.assetBundleList,
                                content::Ask().catalogueBundles()),
                  refresh);
}

Routine AssetBundleAPIBehaviour::LoadCatalogBundle(ItemCanvas canvas, std::string bundleName) {
  return LoadInto(canvas, {std::move(bundleName)}, false);
}

// Works in two passes. The first starts what can be read from the device, so that those loads
// overlap; the second waits for the names in order and enters them for the canvas. Bundles that
// must be downloaded are not started in the first pass, so this call fetches them one after
// another.
Routine AssetBundleAPIBehaviour::LoadInto(ItemCanvas canvas, std::vector<std::string> names, bool refresh) {
  const int unloads = unloads_;
  // A bundle that failed before was never entered for the canvas, so it stays in the list here and
  // is tried again.
  std::erase_if(names,
                [&](const std::string& name) { return name.empty() || IsAssetBundleCached(canvas, name); });
  for (const std::string& name : names) {
    // Someone else is at it; what comes that way is shown too.
    if (loading_[name].IsRunning()) refresh = true;
    // What is on the device is opened side by side, or a dozen bundles would take a dozen frames.
    else if (!bundles_.contains(name) && IsBundleIsAvailable(name))
      loading_[name] = StartRoutine(Obtain(name));
  }
  for (const std::string& name : names) {
    Found bundle;
    co_await LoadBundleWithName(name, bundle);
    if (unloads != unloads_) co_return;
    // The second look at the canvas is needed because another loader may have entered the same
    // bundle during the wait; it would be listed twice otherwise.
    if (!bundle)
      LogError("[AssetBundleAPIBehaviour:] QORV_ERROR: Name:{} AssetBundle is null Something went wrong",
               name);
    else if (!IsAssetBundleCached(canvas, name)) canvases_[canvas].emplace_back(name, *bundle);
  }
  canvases_[canvas];  // from now on the canvas counts as prepared
  // While a level is being prepared the flag is still false, so the tray is left alone although
  // PreCacheBundlesForLevel asks for a refresh.
  if (!IsPreCachingDone || !refresh) co_return;
  if (auto* styling = OpenScreen<StylingScreen>()) styling->RefreshThumbnails();
}

// All who ask for a bundle wait for one routine of the manager's, which goes on when they are gone.
Routine AssetBundleAPIBehaviour::LoadBundleWithName(std::string bundleName, Found& result) {
  if (!bundles_.contains(bundleName)) {
    if (!loading_[bundleName].IsRunning()) loading_[bundleName] = StartRoutine(Obtain(bundleName));
    co_await loading_[bundleName];
  }
  // The shared routine hands back no result of its own. If the name is still not in bundles_ after
  // the wait, the load has failed and result stays empty.
  if (auto loaded = bundles_.find(bundleName); loaded != bundles_.end()) result = loaded->second.get();
}

// Register runs before the first request and again after each, so two requests mean up to three
// attempts to open the bundle. The outcome of a request is not looked at: only a bundle that could
// be opened ends the loop early.
Routine AssetBundleAPIBehaviour::Obtain(std::string bundleName) {
  co_await Register(bundleName);
  BundleDownload download;
  for (int request = 0; request < kRequests && !bundles_.contains(bundleName); ++request) {
    co_await download.Fetch(bundleName);
    co_await Register(bundleName);
  }
  if (!bundles_.contains(bundleName)) LogError("[AssetBundleAPIBehaviour:] Failed to load AssetBundle!");
}

// From the device. A stored file that is damaged is dropped: it would hide the one that ships, or a new download.
Routine AssetBundleAPIBehaviour::Register(std::string bundleName) {
  // The path is looked up anew each round, since deleting a damaged file can bring another one to
  // light. The loop ends when the bundle is open, no file is left, the file is not the stored one,
  // or it cannot be deleted; without that last test the same file would be found forever.
  for (std::string path; !(path = Find(bundleName)).empty();) {
    auto load = Bundle::Load(path);
    if (co_await load) bundles_[bundleName] = std::move(load->result);
    if (bundles_.contains(bundleName) || path != PathInStorage(bundleName) || !Files::Delete(path)) co_return;
  }
}

bool AssetBundleAPIBehaviour::IsAssetBundleCached(ItemCanvas canvas, const std::string& bundleName) const {
  auto cached = canvases_.find(canvas);
  return cached != canvases_.end() && std::ranges::any_of(cached->second, [&](const CachedBundle& entry) {
           // An entry whose bundle was given back does not count, so the canvas may load it again.
           return entry.bundle && entry.Name == bundleName;
         });
}

void AssetBundleAPIBehaviour::UnloadBundles() {
  ++unloads_;
  IsPreCachingDone = false;
  canvases_.clear();
  bundles_.clear();
  // The exchange empties loading_ before the first routine is stopped, so nothing that happens
  // while they stop can disturb the map being walked.
  for (auto& [name, load] : std::exchange(loading_, {})) load.Stop();
}

Routine AssetBundleAPIBehaviour::DelayedUnloadBundles() {
  UnloadBundles();
  co_await NextFrame();
}
