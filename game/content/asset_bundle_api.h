#pragma once
// The one manager of content bundles: it chooses the bundles of a level's canvases, loads them, keeps them by canvas,
// finds items in them, and gives everything back when the level is left.
//
//   co_await AssetBundleAPIBehaviour::Instance().LoadBundleForCanvas(ItemCanvas::Dress, true);
//   AssetBundleAPIBehaviour::Instance().GetContentPiece(ItemCanvas::Dress, "dress_12", [](auto sprite) { ... });
//
// Calls that take a callback return at once; it gets none when nothing was found, and is dropped with the manager.
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/object/component.h"
#include "game/content/cached_bundle.h"
#include "game/foundation/vocabulary.h"
#include "game/gamedata/levels/level_bundles.h"

class AssetBundleAPIBehaviour : public engine::Component {
 public:
  COMPONENT_TYPE(AssetBundleAPIBehaviour)
  // Made when it is first asked for; it lives through scene loads.
  static AssetBundleAPIBehaviour& Instance();

  // What only screens above know. Until they say, there is nothing of it.
  static inline std::function<void()> refreshThumbnails = [] {};  // of the open item tray
  static inline std::function<bool(int level)> hasLooks = [](int) {
    return true;
  };  // ready-made looks of a level
  static inline std::function<std::vector<std::string>()> catalogueBundles = [] {
    return std::vector<std::string>();
  };

  // Whether all that a level needs is on the device; by the level's number, its id + 1.
  static bool CheckAssetBundleContent(int level, GameMode mode);

  // --- Loading ---
  // The bundles of the canvases that are seen first; all other canvases start empty. Uses the running level.
  engine::Routine PreCacheBundlesForLevel(ItemCanvas canvases, GameMode mode);
  // False while a level is being prepared and after it was left.
  bool IsPreCachingDone = false;
  // The canvas's bundles that are not there yet. The item tray shows its thumbnails anew when something came.
  engine::Routine LoadBundleForCanvas(ItemCanvas canvas, bool refresh);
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
  // A thumbnail, "dress_thumb_12", from what is loaded for a canvas.
  void GetThumb(ItemCanvas canvas, const std::string& itemId, const OnSprite& callback);
  // The same from a bundle that is loaded if need be.
  void GetThumb(const std::string& itemId, const std::string& bundleName, OnSprite callback);
  // An item's picture, its sound, or its data as JSON. Looks in more bundles, a few times, before it gives up.
  void GetContentPiece(ItemCanvas canvas, const std::string& itemId, OnSprite callback);
  void GetContentAudioClip(ItemCanvas canvas, const std::string& itemId, OnSound callback);
  void GetContentSOForFilters(ItemCanvas canvas, const std::string& itemId, OnText callback);
  // The picture of a level's default background.
  void LoadDefaultBG(const std::string& bundleName, const std::string& fileName, OnSprite callback);

  // Gives back every bundle with all that came out of it.
  void UnloadBundles();

  void OnStart() override;

 private:
  engine::Routine LoadInto(ItemCanvas canvas, std::vector<std::string> names, bool refresh);
  engine::Routine LoadBundleWithName(std::string bundleName, engine::Ref<engine::Bundle>& result);
  engine::Routine Search(ItemCanvas canvas, std::string itemId, std::function<void(engine::Bundle*)> found);
  engine::Routine SearchThumb(std::string itemId, std::string bundleName, OnSprite callback);
  engine::Routine SearchBackground(std::string bundleName, std::string fileName, OnSprite callback);
  void Find(ItemCanvas canvas, const std::string& itemId, std::function<void(engine::Bundle*)> found);
  CachedBundle* FindItem(ItemCanvas canvas, const std::string& itemId);
  void SceneLoaded(const std::string& scene);

  static inline engine::Ref<AssetBundleAPIBehaviour> instance_;
  std::map<std::string, std::unique_ptr<engine::Bundle>> bundles_;  // all that are loaded, by name
  std::map<ItemCanvas, std::vector<CachedBundle>> canvases_;
  std::set<std::string> loading_;
  std::vector<std::string> levelBundles_;  // of the level that was prepared last
};
