/*
 * Gets thumbnails and videos for a theme and model, whose table entry names the bundle and the
 * video folder. Thumbnails are taken out of a bundle and kept in memory by key, while videos go
 * through a cache on disk and are answered as an address to open. A failure reaches the caller as
 * null or an empty address, so callbacks must be ready for both. The theme functions work on the
 * table in force, which has to be chosen beforehand.
 */
#include "game/ai_stylist/content/ai_asset_loader.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/files/places.h"
#include "engine/net/address.h"
#include "engine/net/http.h"
#include "game/ai_stylist/config/ai_stylist_config.h"
#include "game/ai_stylist/content/video_cache.h"
#include "game/content/content_server.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"

using namespace engine;

namespace Qorv::AIStylist {
namespace {

constexpr double kLongestDownload = 120;  // seconds

const AIVideoInfos* EntryOf(const std::string& theme, const std::string& model) {
  return AIStylistConfigManager::Instance().GetVideoInfo(theme, model);
}

// A tablet without a video of its own shows that of the phones.
std::string ShippedVideo(const std::string& folder, const std::string& videoName) {
  const std::string own = Places::Shipped(folder + VideoCache::FileName(videoName));
  return own.empty() ? Places::Shipped(folder + videoName + "_phone.mp4") : own;
}

// Only a video that is in the cache afterwards has come.
Routine DownloadVideo(std::string address, std::string path, AIAssetLoader::Progress onProgress) {
  // Makes room before the download, not after it, so the cache can end up above its limit by the
  // size of this video until the next download.
  VideoCache::MaintainCacheSize();
  const Http::Request request =
      Http::Get(address, {.timeout = kLongestDownload, .limit = HttpOptions::kVideo});
  onProgress(0, TextLocalization::Get("ai_video_starting_download"));
  for (co_await NextFrame(); !request->IsDone(); co_await NextFrame()) {
    const int percent = static_cast<int>(request->Progress() * 100);
    onProgress(request->Progress(), Translated("ai_video_download_percent", percent));
  }
  // Nothing is written on failure. The routine returns no result; LoadVideo finds out by checking
  // the cached file.
  if (request->Result() != HttpRequest::State::Success) {
    LogError("[AIAssetLoader] Download error: {} for URL: {}", request->Error(), address);
    co_return onProgress(1, TextLocalization::Get("ai_video_download_failed"));
  }
  onProgress(0.95f, TextLocalization::Get("ai_video_saving"));
  const bool isKept = Files::Write(path, request->Body());
  onProgress(1, TextLocalization::Get(isKept ? "ai_video_cached" : "ai_video_cache_error"));
}

}  // namespace

AIAssetLoader& AIAssetLoader::Instance() {
  static AIAssetLoader loader;
  return loader;
}

// --- Thumbnails ---

Routine AIAssetLoader::LoadThumbnail(std::string theme, std::string model, std::string thumbnailName,
                                     std::function<void(Sprite*)> onComplete) {
  const std::string key = theme + "_" + model + "_" + thumbnailName;
  // An empty reference counts as a miss, so a thumbnail that failed earlier is tried again.
  if (Sprite* cached = thumbnailCache[key].Get()) co_return onComplete(cached);
  const AIVideoInfos* entry = EntryOf(theme, model);
  if (!entry) {
    LogError("[AssetLoader] Bundle name not found in config for theme: {}, model: {}", theme, model);
    co_return onComplete(nullptr);
  }

  // The callback writes to this local while the routine is suspended in the next line; the wait
  // ends only after the answer, so the reference in the lambda stays valid.
  Ref<Bundle> bundle;
  co_await bundleLoader.LoadAssetBundleAsyncDedup(entry->bundle(), [&](Bundle* loaded) { bundle = loaded; });
  if (bundle) co_await Done(bundle->Unpack(thumbnailName));
  const Ref<Sprite> sprite = thumbnailCache[key] = bundle ? bundle->GetSprite(thumbnailName) : Ref<Sprite>();
  if (!sprite) LogError("[AssetLoader] Failed to load sprite {} for {}/{}", thumbnailName, theme, model);
  onComplete(sprite.Get());
}

// Takes the level by value, so the routine has its own copy across the waits. The looks are loaded
// one after another, and the answers are ignored because only the filled cache matters.
Routine AIAssetLoader::PreloadThumbnails(AIVideoInfos level) {
  for (const AILevelInfos& look : level.aiLevelInfos)
    if (!look.name.empty())
      co_await LoadThumbnail(level.theme, level.model, look.thumbnailName(), [](Sprite*) {});
}

// --- Videos ---

Routine AIAssetLoader::LoadVideo(std::string theme, std::string model, std::string videoName,
                                 std::function<void(const std::string&)> onComplete, Progress onProgress) {
  // Calling an empty std::function throws, so a missing one is replaced here, and the code below
  // and DownloadVideo can call it unchecked.
  if (!onProgress) onProgress = [](float, const std::string&) {};
  auto tell = [&](float progress, const char* key) { onProgress(progress, TextLocalization::Get(key)); };
  tell(0.05f, "ai_video_initializing");
  const AIVideoInfos* entry = EntryOf(theme, model);
  const std::string cached = VideoCache::PathOf(theme, model, videoName);
  if (!entry || cached.empty()) {
    LogError("[AIAssetLoader] Video info not found for theme: {}, model: {}", theme, model);
    tell(1, "ai_video_not_found");
    co_return onComplete("");
  }

  tell(0.1f, "ai_video_checking");
  if (VideoCache::IsValid(cached)) {
    // Renews the file's time, by which MaintainCacheSize decides what to delete first.
    VideoCache::Touch(cached);
    tell(0.3f, "ai_video_from_cache");
    co_await Seconds(0.2);
    tell(0.6f, "ai_video_preparing_cached");
    co_return onComplete("file://" + cached);
  }

  tell(0.2f, "ai_video_preparing_download");
  std::string folder = ContentServer::SanitizeBundleUrl(entry->videoUrl);
  if (!folder.ends_with('/')) folder += '/';
  if (IsWebAddress(folder)) {
    const std::string address = folder + VideoCache::FileName(videoName);
    co_await DownloadVideo(address, cached, onProgress);
    // A download that failed, was not saved or is too small to be a video leaves no valid file;
    // the player then gets the web address to open directly.
    co_return onComplete(VideoCache::IsValid(cached) ? "file://" + cached : address);
  }
  // Tests the entry's own value, because the folder has a slash at its end by now and is never
  // empty.
  const std::string shipped = entry->videoUrl.empty() ? "" : ShippedVideo(folder, videoName);
  if (shipped.empty()) LogError("[AIAssetLoader] No valid URL found for theme: {}, model: {}", theme, model);
  onComplete(shipped.empty() ? "" : "file://" + shipped);
}

// --- Bundles ---

std::vector<std::string> AIAssetLoader::GetAllBundlesForTheme(const std::string& theme) {
  std::vector<std::string> names;
  for (const AIVideoInfos& entry : AIStylistConfigManager::Instance().CurrentConfig().aiVideoInfos) {
    if (entry.theme != theme) continue;
    // Goes through EntryOf because several levels can share a theme and model, and LoadThumbnail
    // takes the bundle of the last such entry. Using the loop's own entry could list a bundle that
    // is never asked for. The result cannot be null, as the loop's entry itself matches.
    if (std::string name = EntryOf(theme, entry.model)->bundle(); !std::ranges::count(names, name))
      names.push_back(name);
  }
  return names;
}

int AIAssetLoader::CountMissingBundles(const std::string& theme) {
  return static_cast<int>(
      std::ranges::count(GetAllBundlesForTheme(theme), false, AIAssetBundleLoader::IsOnDevice));
}

// Not a coroutine itself: the routine it returns takes the theme and the names by value, so the
// reference need not outlive this call.
Routine AIAssetLoader::DownloadAllBundlesForTheme(const std::string& theme,
                                                  std::function<void(float)> progress) {
  return bundleLoader.DownloadAllBundlesForTheme(theme, GetAllBundlesForTheme(theme), std::move(progress));
}

bool AIAssetLoader::AreAllThemeBundlesDownloadedAndCached(const std::string& theme) const {
  // Both tests are needed. The mark is also set when downloads failed, and it survives UnloadAll,
  // which deletes the files. Files that are all there do not suffice either without a finished run
  // for the theme.
  return bundleLoader.AreAllBundlesDownloadedForTheme(theme) && CountMissingBundles(theme) == 0;
}

void AIAssetLoader::UnloadAll() {
  ClearThumbnailCache();
  // Deletes the stored files as well, so bundles that do not ship must be downloaded again
  // afterwards.
  bundleLoader.UnloadAll(true);
}

}  // namespace Qorv::AIStylist
