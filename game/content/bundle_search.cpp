/*
 * Looks up items and thumbnails and hands them to a callback. Search is the common core of the
 * content look-ups: it asks FindItem and, between tries, has LoadBundleForCanvas bring what the
 * canvas lacks. Thumbnails by canvas come from what is loaded already, those by bundle name load
 * that bundle first. Bundles may be given back during a wait, so a reference has to be tested
 * again after it.
 */
#include "engine/core/log.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"

using namespace engine;

namespace {
// How often a missing item may send for more bundles before it counts as absent.
constexpr int kSearches = 5;

// Item 0 is the card for wearing nothing.
bool IsItem(const std::string& itemId) {
  // The underscore matters: "dress_0" is refused, while "dress_10" ends in "10" and passes.
  if (!itemId.ends_with("_0")) return true;
  LogError("[AssetBundleAPIBehaviour:] QORV_ERROR: {} is not a valid item. Exiting", itemId);
  return false;
}
}  // namespace

Ref<Bundle> AssetBundleAPIBehaviour::FindItem(ItemCanvas canvas, const std::string& itemId) const {
  if (auto cached = canvases_.find(canvas); cached != canvases_.end())
    for (const CachedBundle& entry : cached->second)
      if (entry.bundle && entry.HasItem(itemId)) return entry.bundle;
  return nullptr;
}

// Looks for an item until it is found, loading what the canvas still lacks in between.
Routine AssetBundleAPIBehaviour::Search(ItemCanvas canvas, std::string itemId, Found& result) {
  const int unloads = unloads_;
  result = FindItem(canvas, itemId);
  // Counting starts at 1 because the look above was the first. With a limit of 5 there are up to
  // four loads, each followed by another look.
  for (int search = 1; !result && search < kSearches; ++search) {
    co_await LoadBundleForCanvas(canvas, false);
    // Leaves result empty, so the caller treats a level that was left like an item that was not
    // found, only without the warning.
    if (unloads != unloads_) co_return;
    result = FindItem(canvas, itemId);
  }
  if (!result) LogWarning("[AssetBundleAPIBehaviour:] NOT FOUND Content Piece : {}", itemId);
}

Routine AssetBundleAPIBehaviour::GetContentPiece(ItemCanvas canvas, std::string itemId, OnSprite callback) {
  if (!IsItem(itemId)) co_return;
  Found bundle;
  co_await Search(canvas, itemId, bundle);
  if (bundle) co_await bundle->Unpack(itemId);
  // Tested a second time because the bundle may have been given back while it was unpacking. No
  // callback is made then.
  if (bundle) callback(bundle->GetSprite(itemId));
}

Routine AssetBundleAPIBehaviour::GetContentAudioClip(ItemCanvas canvas, std::string itemId,
                                                     OnSound callback) {
  if (!IsItem(itemId)) co_return;
  // The sound of "dress_12" is looked up as "dress_12_play". The check for item 0 has to come
  // before this, as the longer name no longer ends in "_0".
  const std::string clip = itemId + "_play";
  Found bundle;
  co_await Search(canvas, clip, bundle);
  callback(bundle ? bundle->GetSound(clip) : nullptr);
}

Routine AssetBundleAPIBehaviour::GetContentSOForFilters(ItemCanvas canvas, std::string itemId,
                                                        OnText callback) {
  if (!IsItem(itemId)) co_return;
  Found bundle;
  co_await Search(canvas, itemId, bundle);
  callback(bundle ? bundle->GetText(itemId + ".asset").value_or("") : std::string());
}

Routine AssetBundleAPIBehaviour::GetThumb(ItemCanvas canvas, std::string itemId, OnSprite callback) {
  auto cached = canvases_.find(canvas);
  if (cached == canvases_.end()) {
    LogError(
        "[AssetBundleAPIBehaviour:] Canvas for {} has not been precached. Have you called "
        "PreCacheBundlesForLevel yet?",
        itemId);
    co_return;
  }
  Found bundle;
  for (const CachedBundle& entry : cached->second)
    if (!bundle && entry.HasThumb(itemId)) bundle = entry.bundle;
  if (bundle) {
    co_await bundle->Unpack(itemId);
    if (!bundle) co_return;  // the level was left meanwhile
  }
  callback(bundle ? bundle->GetSprite(itemId) : nullptr);
}

Routine AssetBundleAPIBehaviour::GetThumb(std::string itemId, std::string bundleName, OnSprite callback) {
  co_await LoadCatalogBundle(MyGame::GameVariables::GetCanvasByItemName(itemId), bundleName);
  auto bundle = bundles_.find(bundleName);
  // The name is looked up afresh after the wait: it is absent when the load failed or the bundles
  // were given back meanwhile, and the callback then gets none.
  callback(bundle == bundles_.end() ? nullptr : bundle->second->GetSprite(itemId));
}

Routine AssetBundleAPIBehaviour::LoadDefaultBG(std::string bundleName, std::string fileName,
                                               OnSprite callback) {
  Found bundle;
  // A background that is not on the device is not sent for; the callback gets none at once.
  if (IsBundleIsAvailable(bundleName)) co_await LoadBundleWithName(bundleName, bundle);
  else LogError("{} BUNDLE NOT AVAILABLE", bundleName);
  callback(bundle ? bundle->GetSprite(fileName) : nullptr);
}
