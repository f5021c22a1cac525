#include <algorithm>

#include "engine/core/log.h"
#include "game/content/asset_bundle_api.h"
#include "game/content/local_bundles.h"
#include "game/foundation/game_variables.h"

using namespace engine;

namespace {
// How often a missing item may send for more bundles before it counts as absent.
constexpr int kSearches = 5;
}  // namespace

CachedBundle* AssetBundleAPIBehaviour::FindItem(ItemCanvas canvas, const std::string& itemId) {
  for (CachedBundle& cached : canvases_[canvas])
    if (cached.bundle && cached.HasItem(itemId)) return &cached;
  return nullptr;
}

// Looks for an item until it is found, loading what the canvas still lacks in between.
Routine AssetBundleAPIBehaviour::Search(ItemCanvas canvas, std::string itemId,
                                        std::function<void(Bundle*)> found) {
  CachedBundle* cached = FindItem(canvas, itemId);
  for (int search = 1; !cached && search < kSearches; ++search) {
    co_await LoadBundleForCanvas(canvas, false);
    cached = FindItem(canvas, itemId);
  }
  if (!cached) LogWarning("[AssetBundleAPIBehaviour:] NOT FOUND Content Piece : {}", itemId);
  found(cached ? cached->bundle.Get() : nullptr);
}

void AssetBundleAPIBehaviour::Find(ItemCanvas canvas, const std::string& itemId,
                                   std::function<void(Bundle*)> found) {
  // Item 0 is the card for wearing nothing.
  if (itemId.ends_with("_0")) {
    LogError("[AssetBundleAPIBehaviour:] QORV_ERROR: {} is not a valid item. Exiting", itemId);
    return found(nullptr);
  }
  StartRoutine(Search(canvas, itemId, std::move(found)));
}

void AssetBundleAPIBehaviour::GetContentPiece(ItemCanvas canvas, const std::string& itemId,
                                              OnSprite callback) {
  Find(canvas, itemId, [=](Bundle* bundle) { callback(bundle ? bundle->GetSprite(itemId) : nullptr); });
}

void AssetBundleAPIBehaviour::GetContentAudioClip(ItemCanvas canvas, const std::string& itemId,
                                                  OnSound callback) {
  std::string clip = itemId + "_play";
  Find(canvas, clip, [=](Bundle* bundle) { callback(bundle ? bundle->GetSound(clip) : nullptr); });
}

void AssetBundleAPIBehaviour::GetContentSOForFilters(ItemCanvas canvas, const std::string& itemId,
                                                     OnText callback) {
  Find(canvas, itemId, [=](Bundle* bundle) {
    callback(bundle ? bundle->GetText(itemId + ".asset").value_or("") : std::string());
  });
}

void AssetBundleAPIBehaviour::GetThumb(ItemCanvas canvas, const std::string& itemId,
                                       const OnSprite& callback) {
  auto cached = canvases_.find(canvas);
  if (cached == canvases_.end()) {
    LogError(
        "[AssetBundleAPIBehaviour:] Canvas for {} has not been precached. Have you called "
        "PreCacheBundlesForLevel yet?",
        itemId);
    return callback(nullptr);
  }
  for (const CachedBundle& entry : cached->second)
    if (entry.bundle && entry.HasThumb(itemId)) return callback(entry.bundle->GetSprite(itemId));
  callback(nullptr);
}

void AssetBundleAPIBehaviour::GetThumb(const std::string& itemId, const std::string& bundleName,
                                       OnSprite callback) {
  StartRoutine(SearchThumb(itemId, bundleName, std::move(callback)));
}

Routine AssetBundleAPIBehaviour::SearchThumb(std::string itemId, std::string bundleName, OnSprite callback) {
  ItemCanvas canvas = MyGame::GameVariables::GetCanvasByItemName(itemId);
  co_await LoadCatalogBundle(canvas, bundleName);
  auto bundle = bundles_.find(bundleName);
  callback(bundle == bundles_.end() ? nullptr : bundle->second->GetSprite(itemId));
}

void AssetBundleAPIBehaviour::LoadDefaultBG(const std::string& bundleName, const std::string& fileName,
                                            OnSprite callback) {
  if (!LocalBundles::IsBundleIsAvailable(bundleName)) {
    LogError("{} BUNDLE NOT AVAILABLE", bundleName);
    return callback(nullptr);
  }
  StartRoutine(SearchBackground(bundleName, fileName, std::move(callback)));
}

Routine AssetBundleAPIBehaviour::SearchBackground(std::string bundleName, std::string fileName,
                                                  OnSprite callback) {
  Ref<Bundle> bundle;
  co_await LoadBundleWithName(bundleName, bundle);
  callback(bundle ? bundle->GetSprite(fileName) : nullptr);
}
