/*
 * Fetches what a level lacks, one bundle after another, in a single routine. The ways to ask for a
 * download lead to DownloadLevel, which stops the running routine, builds queue_ and starts Run;
 * level_, mode_ and queue_ describe the latest request. Progress, a full device and a failure go
 * out as events, while a stalled download shows a message. A cancel by the user is kept in the
 * settings and holds back DownloadCurrentLevel until AllowDownloads clears it.
 */
#include "game/content/downloads/asset_bundle_downloader.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/navigation.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/downloads/download_popup.h"
#include "game/content/headers/event_headers.h"
#include "game/content/local_bundles.h"
#include "game/content/owners.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/ui/popups/info_popup.h"

using namespace engine;

COMPONENT(AssetBundleDownloader, (), ())

namespace {

constexpr const char* kCancelled = "user_cancelled_downloading";
constexpr const char* kFirstReported = "GetAssetBundleFirstEventCalled";

// The list is quick, but headers and bundles of other versions are no part of it.
bool IsMissing(const std::string& name) {
  return !LocalBundles::IsBundleIsAvailable(name) && LocalBundles::Find(name).empty();
}

}  // namespace

AssetBundleDownloader& AssetBundleDownloader::Instance() {
  if (!instance_) {
    Object* object = Object::Make("AssetBundleDownloader");
    object->SurviveSceneLoads();
    instance_ = object->Add<AssetBundleDownloader>();
  }
  return *instance_;
}

std::vector<std::string> AssetBundleDownloader::GetBundleListToDownload(int level, GameMode mode) {
  // Levels count from 1 here, but GetLevelOrder takes and gives positions from 0. Level 3 is asked
  // for as 2; if the answer is 4, the bundle info of number 5 is used.
  int number = GameDataManager::GetLevelOrder(mode, level - 1) + 1;
  if (const auto* info = AssetBundleLevelInfo::GetLevelInfoData(number, mode)) return info->assetBundleList;
  LogError("[AssetBundleDownloader:] GetBundleListToDownload: no level info for level={} resolved={} mode={}",
           level, number, NameOf(mode));
  return {};
}

// --- What to download ---

void AssetBundleDownloader::DownloadNextLevel() {
  if (CurrentLevel::mode != GameMode::MakeYourDress)
    DownloadInBackground(CurrentLevel::position + 2, CurrentLevel::mode);
}

void AssetBundleDownloader::DonwnloadInBackground() {
  DownloadInBackground(CurrentLevel::position, CurrentLevel::mode);
}

void AssetBundleDownloader::DownloadInBackground(int level, GameMode mode) {
  // A running download of the same mode is left to finish even if another level is asked for; the
  // caller just hears how far it is. A request for another mode may replace it.
  if (IsDownloading() && mode == mode_) ReportProgress();
  else DownloadCurrentLevel(level, mode);
}

void AssetBundleDownloader::DownloadCurrentLevel(int level, GameMode mode) {
  if (Settings::GetInt(kCancelled) == 1) {
    LogInfo("[AssetBundleDownloader:] USER HAS CANCELLED DOWNLOAD");
  } else if (level <= LevelRules::GetMaxLevel(mode)) {
    DownloadLevel(level, mode);
  }
}

void AssetBundleDownloader::DownloadLevel(int level, GameMode mode) {
  // Asking again for the level that is under way must not restart it, as that would break off the
  // bundle being fetched.
  if (IsDownloading() && level == level_ && mode == mode_) return ReportProgress();
  run_.Stop();
  level_ = level;
  mode_ = mode;
  // Run walks a copy of this list, so replacing it here does not disturb a run that is itself the
  // cause of this call.
  queue_ = GetBundleListToDownload(level, mode);
  // The header belongs to the level that the player has selected, whichever is downloaded.
  auto header = EventHeaders::HeaderBundle::OfSelectedLevel();
  // The header goes to the front, so it is fetched before the level's bundles, while the
  // catalogue's background is added at the end.
  if (!header.name.empty() && !header.IsAvailable()) queue_.insert(queue_.begin(), header.File());
  if (std::string background = content::Ask().catalogueBackground();
      !background.empty() && IsMissing(background))
    queue_.push_back(background);

  // An empty queue counts as complete, so a level without info starts no run and, with nothing
  // else added, reports 0 of 0.
  bool isComplete = std::ranges::none_of(queue_, IsMissing);
  if (!isComplete) run_ = StartRoutine(Run());
  ReportProgress();
  // With the last level of a mode complete, there is time for the others.
  if (isComplete && level == LevelRules::GetMaxLevel(mode) && !LocalBundles::IsAllBundleDownloaded())
    DownloadOtherMode(mode);
}

// Picks the first level of the other mode that lacks something. Because of that lack DownloadLevel
// starts a run instead of finding the level complete, so the two methods do not call each other in
// circles.
void AssetBundleDownloader::DownloadOtherMode(GameMode mode) {
  if (mode == GameMode::MakeYourDress || mode == GameMode::NONE) return;
  GameMode other = mode == GameMode::SinglePlayer ? GameMode::Multiplayer : GameMode::SinglePlayer;
  for (int level = 1; level <= LevelRules::GetMaxLevel(other); ++level)
    if (std::ranges::any_of(GetBundleListToDownload(level, other), IsMissing))
      return DownloadLevel(level, other);
}

// --- The download ---

void AssetBundleDownloader::ReportProgress() const {
  // Counted from the device each time, not from a running total: a queue of 8 with 3 missing
  // reports 5 of 8. Bundles that came by another way are thus included.
  auto missing = std::ranges::count_if(queue_, IsMissing);
  DownloadProgressEvent(static_cast<int>(queue_.size()) - static_cast<int>(missing),
                        static_cast<int>(queue_.size()));
}

Routine AssetBundleDownloader::Run() {
  // The setting is written before the event goes out, so the first start is reported once and
  // later runs skip it.
  if (Settings::GetInt(kFirstReported) == 0) {
    Settings::SetInt(kFirstReported, 1);
    QorvFireBaseEvents::DownloadInBackground(level_, mode_, true);
  }
  BundleDownload download;
  // Those who hear of the progress may start another level: this run then ends where it waits next.
  for (const std::string& name : std::vector(queue_)) {
    // Asked again right before each download, since another loader may have brought the bundle
    // after the queue was made.
    if (!IsMissing(name)) continue;
    co_await download.FetchPatiently(name);
    // Only a saved bundle leads on to the next name. The other outcomes end the run at once and
    // skip the closing event below; bundles saved so far stay, and a later run passes over them.
    switch (download.result) {
      case BundleDownload::Result::Saved: ReportProgress(); break;
      case BundleDownload::Result::Full: DeviceMemoryFullEvent(); co_return;
      case BundleDownload::Result::Stalled: ShowStalled(); co_return;
      case BundleDownload::Result::Failed: DownloadGivenUpEvent(); co_return;
    }
  }
  QorvFireBaseEvents::DownloadInBackground(level_, mode_, false);
}

// Nobody who is dressing a model is disturbed.
void AssetBundleDownloader::ShowStalled() {
  QorvFireBaseEvents::TriggerAssetBundleIssue("shown");
  if (OpenScreen<StylingScreen>()) return;
  Infopopup::CreateInfoPopup("whoops_text", "better_internet", "letsstyle", [] {
    QorvFireBaseEvents::TriggerAssetBundleIssue("close");
    // With the download popup open, closing the message acts like its own confirm button. Without
    // it the download is cancelled directly in the user's name, which also holds back later
    // background downloads.
    if (auto* popup = AssetBundleDownloadHelperV2::Instance.Get()) popup->OnClickCancelDownloadYesButton();
    else Instance().CancelDownload(true);
  });
}

void AssetBundleDownloader::CancelDownload(bool byUser) {
  LogInfo("[AssetBundleDownloader:] CancelDownload");
  run_.Stop();
  // A cancel that does not come from the user only stops the run; nothing is stored, so the next
  // request may start again.
  if (!byUser) return;
  Settings::SetInt(kCancelled, 1);
  Settings::Save();
}

void AssetBundleDownloader::AllowDownloads() { Settings::SetInt(kCancelled, 0); }
