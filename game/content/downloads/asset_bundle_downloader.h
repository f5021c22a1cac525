#pragma once
// Fetches the content of a level, and the header picture of the selected one, while the player goes on
// playing. One level is in work at a time.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "game/foundation/vocabulary.h"

class AssetBundleDownloader : public engine::Component {
 public:
  COMPONENT_TYPE(AssetBundleDownloader)
  // Made when it is first asked for; it lives through scene loads.
  static AssetBundleDownloader& Instance();

  // How many bundles of the level are on the device, and how many it needs.
  static inline engine::Event<int, int> DownloadProgressEvent;
  static inline engine::Event<> DeviceMemoryFullEvent;
  // A bundle does not come, however often it was asked for. The next start tries again.
  static inline engine::Event<> DownloadGivenUpEvent;

  // The level after the running one; the styling screen calls it when it opens.
  void DownloadNextLevel();
  // The running level of the design mode.
  void DonwnloadInBackground();
  // A level by its 1-based place in its mode. Reports the progress at once, also when all is there.
  void DownloadCurrentLevel(int level, GameMode mode);

  // The player's cancellation holds, over restarts too, until AllowDownloads.
  void CancelDownload(bool byUser);
  static void AllowDownloads();
  bool IsDownloading() const { return run_.IsRunning(); }
  int LevelDownloading() const { return level_; }
  GameMode ModeDownloading() const { return mode_; }

  // Empty, with an error in the log, for a level without a record.
  static std::vector<std::string> GetBundleListToDownload(int level, GameMode mode);

 private:
  void DownloadInBackground(int level, GameMode mode);
  void DownloadLevel(int level, GameMode mode);
  void DownloadOtherMode(GameMode mode);
  void ReportProgress() const;
  engine::Routine Run();
  void ShowStalled();

  static inline engine::Ref<AssetBundleDownloader> instance_;
  std::vector<std::string> queue_;
  int level_ = 0;
  GameMode mode_ = GameMode::SinglePlayer;
  engine::RoutineHandle run_;
};
