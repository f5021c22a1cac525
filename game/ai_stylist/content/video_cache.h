#pragma once
// The videos that came from a server: the folder "cached_videos" of the player's storage. They stay from run to run.
#include <string>

namespace Qorv::AIStylist {

struct VideoCache {
  static constexpr double MaxCacheSizeInMB = 6000;

  static std::string GetVideoCacheDirectory();
  // "ailook_video_3_phone.mp4", or "..._tablet.mp4" on one.
  static std::string FileName(const std::string& videoName);
  // Empty for names that would lead out of the folder.
  static std::string PathOf(const std::string& theme, const std::string& model, const std::string& videoName);
  // No video is as small as an error page.
  static bool IsValid(const std::string& path);
  // Marks a video as the last to be given up.
  static void Touch(const std::string& path);

  // Above the limit: deletes those that were not played for longest, down to four fifths of it.
  static void MaintainCacheSize(double limitInMB = MaxCacheSizeInMB);
  static void ClearVideoCache();
};

}  // namespace Qorv::AIStylist
