#pragma once
// All that is known about the catalogues: their data with what the remote configuration changes of it, the bundles
// that they need, and their pictures. The game manager loads it at the start, as `GameManager::catalogConfig`.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/bundles/bundle.h"
#include "game/catalog_system/data/catalog_data.h"

namespace engine {
class Image;
}

class CatalogConfig {
 public:
  static constexpr const char* ASSET_PATH = "CatalogConfig";
  // The app has been updated, and owned catalogues may have new items.
  static inline bool UseUpdateScenario = false;

  CatalogData catalogData;
  // Paths of built-in pictures. A tile's has the name of its catalogue's bundle in it.
  std::string defaultBg;
  std::vector<std::string> defaultCarouselImages, catalogThumbList;
  std::string bgBundleName = "catalog_bundle";

  void InitConfig();

  // --- Remote tables (remote_tables.cpp). They are kept, and count from the start of the next run ---
  void OnRemoteConfigLoaded();
  // False for a table that is empty or cannot be read; nothing changes then.
  bool OverrideStoreRemoteData(const std::string& text);
  bool OverrideCurrencyRemoteData(const std::string& text);

  // --- An item. Before the configuration is loaded none is in a catalogue ---
  static const CatalogDataInfo* EntryOf(const std::string& item);
  // The bundle of its catalogue, when that may be shown in the running level; empty otherwise.
  static std::string BundleOf(const std::string& item);

  // --- Catalogues in levels, by their position from 0 ---
  // The very first level of a player is kept free of them.
  static bool CanShowCatalog(int catalogId, int levelIndex);
  bool ContainCatalog(int levelIndex, GameMode mode);
  CatalogRows GetCatalogDataInfoListByLevel(int levelIndex, GameMode mode);

  // --- What a visit needs ---
  // Empty for a model that no catalogue is shown on.
  static std::string GetDefaultSkintone(const std::string& modelId);
  std::vector<std::string> GetAllBundlesList();
  bool IsAllBundleAvailable();
  std::vector<std::string> assetBundlesToDownload;  // those that it found missing
  bool CheckAssetBundleContent(int catalogId) const;

  // --- Pictures ---
  // Paths; empty when there is none.
  std::string GetTileImage(int catalogId) const;
  std::string GetCatalogCarouselImage(int catalogId) const;
  // From the bundle of backgrounds: null for what it lacks, the default background without it.
  using OnSprite = std::function<void(engine::Sprite*)>;
  engine::Routine GetCatalogBG(int catalogId, OnSprite callback);
  engine::Routine GetCarouselSingleImage(int catalogId, OnSprite callback);
  // Without waiting: the image stays as it is while the bundle is on the device but not loaded.
  void LoadCatalogBG(int catalogId, engine::Image& image) const;
  void UnloadBundle() { cachedAssetBundle.reset(); }

 private:
  void LoadCatalogData();
  void HandleUpdateForPurchasedItems() const;
  std::vector<int> CataloguesOf(int levelIndex, GameMode mode);
  engine::Routine GetPicture(std::string name, OnSprite callback);

  std::shared_ptr<engine::Bundle::Request> cachedAssetBundle;  // all who want it wait for this one load
};
DESCRIBE(CatalogConfig, catalogData, defaultBg, defaultCarouselImages, catalogThumbList, bgBundleName)
