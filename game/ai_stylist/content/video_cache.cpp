/*
 * Names, checks and clears away the video files kept in the player's storage. A file's write time
 * stands for its last use: Touch renews it when a video is played from the cache, and
 * MaintainCacheSize deletes the oldest first.
 */
#include "game/ai_stylist/content/video_cache.h"

#include <algorithm>
#include <filesystem>

#include "engine/core/log.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/foundation/devices.h"

using namespace engine;

namespace Qorv::AIStylist {

std::string VideoCache::GetVideoCacheDirectory() { return Places::Persistent() + "/cached_videos"; }

std::string VideoCache::FileName(const std::string& videoName) {
  return videoName + (Devices::IsTablet() ? "_tablet.mp4" : "_phone.mp4");
}

std::string VideoCache::PathOf(const std::string& theme, const std::string& model,
                               const std::string& videoName) {
  return Files::Inside(GetVideoCacheDirectory(), theme + "_" + model + "_" + FileName(videoName));
}

bool VideoCache::IsValid(const std::string& path) { return Files::Size(path) > 10240; }

// Many file systems do not note when a file was read.
void VideoCache::Touch(const std::string& path) {
  // A failure is ignored: the video merely keeps its older place in the order of deletion.
  std::error_code ignored;
  std::filesystem::last_write_time(path, std::filesystem::file_time_type::clock::now(), ignored);
}

void VideoCache::MaintainCacheSize(double limitInMB) {
  auto megabytes = [](const std::string& file) { return static_cast<double>(Files::Size(file)) / (1 << 20); };
  std::vector<std::string> files = Files::List(GetVideoCacheDirectory());
  double total = 0;
  for (const std::string& file : files) total += megabytes(file);
  if (total <= limitInMB) return;

  LogInfo("[AIAssetLoader] Cache size ({:.2f} MB) exceeds limit ({} MB). Cleaning up...", total, limitInMB);
  std::ranges::stable_sort(files, {}, Files::WrittenAt);
  for (const std::string& file : files) {
    // Stopping below the limit avoids a cleanup at each new video. With a limit of 6000 and a
    // total of 6500, files go until at most 4800 is left.
    if (total <= 0.8 * limitInMB) return;
    // The size is read before the file is gone, and a file that cannot be deleted still counts, so
    // the next one goes instead.
    if (const double size = megabytes(file); Files::Delete(file)) total -= size;
  }
}

void VideoCache::ClearVideoCache() { Files::DeleteFolder(GetVideoCacheDirectory()); }

}  // namespace Qorv::AIStylist
