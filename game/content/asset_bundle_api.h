#pragma once
// The one manager of content bundles: it chooses the bundles of a level's canvases, loads them, keeps them by canvas,
// finds items in them, and gives everything back when the level is left.
//
//   auto& content = AssetBundleAPIBehaviour::Instance();
//   co_await content.LoadBundleForCanvas(ItemCanvas::Dress, true);
//   StartRoutine(content.GetContentPiece(ItemCanvas::Dress, "dress_12", [this](auto sprite) { ... }));
//
// Loaders and look-ups are routines of whoever starts them or waits for them, and end with that caller. What is
// loaded already is answered inside the call. The files themselves are read by the manager, each one once.
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/object/component.h"
#include "game/content/cached_bundle.h"
#include "game/content/content_server.h"
#include "game/content/local_bundles.h"
#include "game/foundation/vocabulary.h"
#include "game/gamedata/levels/level_bundles.h"

// It also answers which bundles are on the device, and where the others come from.
class AssetBundleAPIBehaviour : public engine::Component, public LocalBundles, public ContentServer {
 public:
  COMPONENT_TYPE(AssetBundleAPIBehaviour)
  // Made when it is first asked for; it lives through scene loads.
  static AssetBundleAPIBehaviour& Instance();

  // Whether all that a level needs is on the device; by the level's number, its id + 1.
  static bool CheckAssetBundleContent(int level, GameMode mode);

  // --- Loading ---
  // The bundles of the canvases that are seen first; all other canvases start empty. Uses the running level.
  engine::Routine PreCacheBundlesForLevel(ItemCanvas canvases, GameMode mode);
  // False while a level is being prepared and after it was left.
  bool IsPreCachingDone = false;
  // Of the level that was prepared last; without bundles before the first.
  AssetBundleLevelInfoData currentAssetBundleLevelInfoData;
  // The canvas's bundles that are not there yet. The item tray shows its thumbnails anew when something came.
  engine::Routine LoadBundleForCanvas(ItemCanvas canvas, bool refresh);
  engine::Routine LoadBundleForBGCanvas(ItemCanvas canvas, bool refresh) {
    return LoadBundleForCanvas(canvas, refresh);
  }
  engine::Routine LoadCatalogBundle(ItemCanvas canvas, std::string bundleName);
  bool IsAssetBundleCached(ItemCanvas canvas, const std::string& bundleName) const;
  // The bundles of a level that belong to a canvas. Names are compared by parts: see CachedBundle.
  static std::vector<std::string> ChooseBundles(ItemCanvas canvas, const std::vector<std::string>& ofLevel,
                                                const std::vector<std::string>& ofCatalogues);
  static std::vector<ItemCanvas> SplitItemCanvases(ItemCanvas canvases);

  // --- Finding ---
  using OnSprite = std::function<void(engine::Ref<engine::Sprite>)>;
  using OnSound = std::function<void(engine::Ref<engine::SoundClip>)>;
  using OnText = std::function<void(const std::string&)>;
  // A thumbnail, "dress_thumb_12", from what is loaded for a canvas; none when it is not there. A canvas that was
  // never prepared is an error, and gives no answer.
  engine::Routine GetThumb(ItemCanvas canvas, std::string itemId, OnSprite callback);
  // The same from a bundle that is loaded if need be.
  engine::Routine GetThumb(std::string itemId, std::string bundleName, OnSprite callback);
  // An item's picture; looks in more bundles, a few times. There is no answer for one that is found nowhere, so
  // that what is worn stays on, nor for an id that ends in "_0".
  engine::Routine GetContentPiece(ItemCanvas canvas, std::string itemId, OnSprite callback);
  // Its sound, and its data as JSON. These answer with none when they give up.
  engine::Routine GetContentAudioClip(ItemCanvas canvas, std::string itemId, OnSound callback);
  engine::Routine GetContentSOForFilters(ItemCanvas canvas, std::string itemId, OnText callback);
  // The picture of a level's default background, or none.
  engine::Routine LoadDefaultBG(std::string bundleName, std::string fileName, OnSprite callback);

  // --- Leaving ---
  // Gives back every bundle with all that came out of it. Loaders and look-ups that are under way give up.
  void UnloadBundles();
  // The same, and the frame in which the screens let go of what they showed.
  engine::Routine DelayedUnloadBundles();

  void OnStart() override;

 private:
  using Found = engine::Ref<engine::Bundle>;
  engine::Routine LoadInto(ItemCanvas canvas, std::vector<std::string> names, bool refresh);
  engine::Routine LoadBundleWithName(std::string bundleName, Found& result);
  engine::Routine Obtain(std::string bundleName);
  engine::Routine Register(std::string bundleName);
  engine::Routine Search(ItemCanvas canvas, std::string itemId, Found& result);
  Found FindItem(ItemCanvas canvas, const std::string& itemId) const;
  void SceneLoaded(const std::string& scene);

  static inline engine::Ref<AssetBundleAPIBehaviour> instance_;
  std::map<std::string, std::unique_ptr<engine::Bundle>> bundles_;  // all that are loaded, by name
  std::map<ItemCanvas, std::vector<CachedBundle>> canvases_;
  std::map<std::string, engine::RoutineHandle> loading_;
  int unloads_ = 0;  // a routine that finds it changed after a wait belongs to a level that was left
};
