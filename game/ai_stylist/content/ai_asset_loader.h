#pragma once
// Thumbnails and videos of looks, by theme and model. Its routines run on the component of their caller.
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "game/ai_stylist/content/ai_asset_bundle_loader.h"

namespace Qorv::AIStylist {

struct AIVideoInfos;

class AIAssetLoader {
 public:
  static AIAssetLoader& Instance();

  // --- Thumbnails ---
  // Answers once; with null, and an error in the log, when there is none.
  engine::Routine LoadThumbnail(std::string theme, std::string model, std::string thumbnailName,
                                std::function<void(engine::Sprite*)> onComplete);
  // Those of all looks of a level.
  engine::Routine PreloadThumbnails(AIVideoInfos level);
  void ClearThumbnailCache() { thumbnailCache.clear(); }

  // --- Videos ---
  // From 0 to 1, with words for the player.
  using Progress = std::function<void(float, const std::string& status)>;
  // Answers what a VideoPlayer is to open: "file://" and the file that ships or is cached, the web address when it
  // could not be cached, or nothing.
  engine::Routine LoadVideo(std::string theme, std::string model, std::string videoName,
                            std::function<void(const std::string& address)> onComplete, Progress onProgress);

  // --- Bundles ---
  // Of all models, each once.
  static std::vector<std::string> GetAllBundlesForTheme(const std::string& theme);
  static int CountMissingBundles(const std::string& theme);
  engine::Routine DownloadAllBundlesForTheme(const std::string& theme,
                                             std::function<void(float)> progress = {});
  bool AreAllThemeBundlesDownloadedAndCached(const std::string& theme) const;
  // Thumbnails and bundles go, also from the player's storage. Videos stay.
  void UnloadAll();

 private:
  AIAssetBundleLoader bundleLoader;
  std::map<std::string, engine::Ref<engine::Sprite>> thumbnailCache;
};

}  // namespace Qorv::AIStylist
