/*
 * Fetches the shipped list of bundles one after another in a single routine, and then starts the
 * level. StartDownload takes the state of each bundle from storage, waits for a connection, and
 * calls Download for a name until its status says that it is here. These statuses, kept in the
 * settings, drive the loop, the progress text and the tidying up after a stop. The notices and the
 * question whether to stop share one popup scene, whose argument tells which of them is open.
 */
#include "game/content/downloads/pack_download_popup.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/first_steps.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/local_bundles.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/ui/popups/popup.h"

using namespace engine;

COMPONENT(AssetBundleDownloadHelper, (progressBar, percentageText), (OnClickCloseButton))

namespace {

constexpr const char* kScene = "AssetPackDownloader";
constexpr double kPause = 2;  // seconds

const std::vector<std::string>& FilesInCloud() { return AssetPackListClass::Shipped().list_to_download; }
bool IsHere(const std::string& bundleName) {
  return AssetBundleDownloadHelper::GetStoryPackStatus(bundleName) == LocalBundles::IS_LOADED_IN_MEMORY;
}
bool HasRoom() { return Device::FreeStorage() >= AssetBundleDownloadHelper::TOTAL_BUNDLE_SIZE_HARDCODED; }

bool IsShown(const char* panel) { return Scenes::ArgumentOf(Strings::SCENE_POPUP) == panel; }
bool IsAsking() { return IsShown(Strings::POPUP_CANCEL_DOWNLOAD); }
// The question whether to stop is never pushed away.
void Show(const char* panel) {
  // Download calls this after each failure, so a panel that is already open is not loaded again.
  if (!IsShown(panel) && !IsAsking()) LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
}
void Hide(const char* panel) {
  // Only the named panel is unloaded; a question that has taken its place stays open.
  if (IsShown(panel)) LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
}

}  // namespace

int AssetBundleDownloadHelper::GetStoryPackStatus(const std::string& bundleName) {
  // For "encore_dress" the key is "encore_dress_status".
  return Settings::GetInt(bundleName + "_status");
}
void AssetBundleDownloadHelper::SetStoryPackStatus(const std::string& bundleName, int status) {
  Settings::SetInt(bundleName + "_status", status);
}

void AssetBundleDownloadHelper::OnCreate() {
  Instance = this;
  PopUp::OnClickYesEvent.Add(this, &AssetBundleDownloadHelper::OnClickYes);
  BackButtonScript::Answer(BackOrder::BundleDownload, this, [this] {
    // An open popup is closed first; only without one does the back button ask whether to stop.
    if (PopUp::instance) PopUp::instance->Unload();
    else ShowStopDownloading();
    return true;
  });
}

void AssetBundleDownloadHelper::OnStart() { StartRoutine(StartDownload()); }

// --- The download ---

Routine AssetBundleDownloadHelper::StartDownload() {
  // What an earlier run left in the settings is replaced, so a bundle deleted since then is
  // fetched again and one already in storage is skipped.
  for (const std::string& name : FilesInCloud())
    SetStoryPackStatus(name, LocalBundles::Find(name).empty() ? LocalBundles::NOT_DOWNLOADED
                                                              : LocalBundles::IS_LOADED_IN_MEMORY);
  ShowDownloadingText();
  co_await Await(Device::IsOnline, Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT);
  QorvFireBaseEvents::OnTrousseauPopup("shown");
  // A failed Download returns with the status still not loaded, so the same name is asked for
  // again, without a limit, before the next one has its turn.
  for (const std::string& name : FilesInCloud())
    while (!IsHere(name)) co_await Download(name);

  // The question may still be open when the last bundle comes, and by then there is nothing left
  // to stop.
  Hide(Strings::POPUP_CANCEL_DOWNLOAD);
  LocalBundles::SetPackStatus(LocalBundles::IS_DOWNLOADED);
  QorvFireBaseEvents::OnTrousseauPopup("downloaded");
  // On the manager, since this scene is left on the way.
  Qorv::GameManager::Instance().StartRoutine(Qorv::Ask().prepareLevel());
  LevelLoader::UnloadAdditive(kScene);
}

Routine AssetBundleDownloadHelper::Download(std::string bundleName) {
  co_await Await(HasRoom, Strings::POPUP_NOT_ENOUGH_SPACE);
  // An open question holds back only the next bundle; a fetch that has begun runs on beneath it.
  co_await Until([] { return !IsAsking(); });
  SetStoryPackStatus(bundleName, LocalBundles::IS_DOWNLOADING);
  BundleDownload download;
  co_await download.Fetch(bundleName);
  if (download.result == BundleDownload::Result::Saved) {
    SetStoryPackStatus(bundleName, LocalBundles::IS_LOADED_IN_MEMORY);
    LocalBundles::SetPackStatus(bundleName, LocalBundles::IS_DOWNLOADED);
    Hide(Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT);
    ShowDownloadingText();
    co_return;
  }
  LogError("<BUNDLE PROGRESS> LoadBundleFromCache download error for {}", bundleName);
  // Failed, Stalled and Full all come here. The status must be taken back, or the bundle would
  // stay marked as downloading.
  SetStoryPackStatus(bundleName, LocalBundles::NOT_DOWNLOADED);
  Show(Strings::POPUP_NO_INTERNET_DOWNLOAD_CONTENT);
  // The pause also applies while online, so a server that refuses is not asked again at once.
  co_await RealSeconds(kPause);
  co_await Until(Device::IsOnline);
}

// Waits for something, and meanwhile says what.
Routine AssetBundleDownloadHelper::Await(std::function<bool()> condition, const char* panel) {
  // A condition that already holds opens no panel.
  if (condition()) co_return;
  co_await RealSeconds(0.5);
  Show(panel);
  co_await Until(condition);
  Hide(panel);
}

void AssetBundleDownloadHelper::ShowDownloadingText() {
  const auto here = std::ranges::count_if(FilesInCloud(), IsHere);
  const std::size_t all = FilesInCloud().size();
  percentageText->SetText(fmt::format("{}/{}", here, all));
  // With 3 of 8 bundles here the text is "3/8" and the bar stands at 0.375; an empty list shows a
  // full bar.
  progressBar->SetValue(all > 0 ? static_cast<float>(here) / static_cast<float>(all) : 1);
}

// --- Stopping ---

void AssetBundleDownloadHelper::ShowStopDownloading() { Show(Strings::POPUP_CANCEL_DOWNLOAD); }

void AssetBundleDownloadHelper::OnClickYes() {
  // The routine goes first, and its download with it, so that nothing writes a status or asks for
  // the next bundle during the tidying up.
  StopRoutines();
  // The bundle that was on its way goes back from downloading to not downloaded, while finished
  // ones keep their status.
  for (const std::string& name : FilesInCloud())
    if (!IsHere(name)) SetStoryPackStatus(name, LocalBundles::NOT_DOWNLOADED);
  LevelLoader::UnloadAdditive(Strings::SCENE_POPUP);
  LevelLoader::UnloadAdditive(kScene);
}
