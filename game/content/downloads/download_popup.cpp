/*
 * Shows how the content of the started level comes in, and starts the level when it is there.
 * StartDownload sets AssetBundleDownloader to work, and its events come back as progress, a full
 * device or a download given up. Once all bundles are here the missing looks are fetched, and
 * CompleteDownload prepares the level. OnUpdate watches the connection meanwhile. The panels share
 * shown_, which holds the open one, and bundlesAreHere_ marks the point after which the
 * downloader's events are ignored.
 */
#include "game/content/downloads/download_popup.h"

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/time/clock.h"
#include "game/analytics/events/first_steps.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/local_bundles.h"
#include "game/content/owners.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/manager/owners.h"
#include "game/ui/popups/info_popup.h"

using namespace engine;
using Qorv::GameManager;

COMPONENT(AssetBundleDownloadHelperV2,
          (progressBar, percentageText, dim, noInternetPanel, downloadCancelPanel, spaceCheckPanel,
           internetTimeoutPanel),
          (OnClickCancelDownload, OnClickCancelDownloadYesButton, OnClickCancelDownloadNoButton,
           OnClickNoInternetOkayButton, OnClickNoSpaceOkayButton, OnClickInternetTimeOutOkayButton))

namespace {

// Seconds without a connection before the player is told, and before they are told again.
constexpr double kFirstNotice = 0.5, kNextNotice = 10;
// Seconds from the notice that it took too long to the next attempt.
constexpr double kRetryAfter = 5;

void CloseScene() { LevelLoader::UnloadAdditive(Strings::SCENE_ASSET_DOWNLOADER); }

}  // namespace

void AssetBundleDownloadHelperV2::OnCreate() {
  Instance = this;
  // A connection missing at the start is told only after half a second.
  offlineSince_ = Time::RealNow() + kFirstNotice;
  BackButtonScript::Answer(BackOrder::BundleDownload, this, [this] {
    OnBackButtonHandler();
    return true;
  });
}

void AssetBundleDownloadHelperV2::OnStart() {
  AssetBundleDownloader::DownloadProgressEvent.Add(this,
                                                   &AssetBundleDownloadHelperV2::DownloadProgressCallback);
  AssetBundleDownloader::DeviceMemoryFullEvent.Add(this,
                                                   &AssetBundleDownloadHelperV2::DeviceMemoryFullCallback);
  AssetBundleDownloader::DownloadGivenUpEvent.Add(this,
                                                  &AssetBundleDownloadHelperV2::ShowInternetTimeOutPanel);
  QorvFireBaseEvents::OnTrousseauPopup("shown");
  // Comes after the events are connected, because the downloader reports progress at once, even
  // when nothing is missing.
  StartDownload();
}

// The flag is static and shared by all downloads, so a pause left by the cancel question would
// outlast this scene and hold the others back.
void AssetBundleDownloadHelperV2::OnDisable() { BundleDownload::isPaused = false; }

// --- The download ---

void AssetBundleDownloadHelperV2::StartDownload() {
  const int level = GameManager::GetCurrentLevel();
  LogInfo("[AssetBundleDownloadHelperV2:] Current level: {}, Game mode: {}", level,
          NameOf(CurrentLevel::mode));
  // Whoever starts a level wants its content, whatever they cancelled before.
  AssetBundleDownloader::AllowDownloads();
  // Read before the download starts, since the first progress report can come during the next call
  // and adds this number to its total.
  looksToFetch_ = content::Ask().missingLooks();
  AssetBundleDownloader::Instance().DownloadCurrentLevel(level, CurrentLevel::mode);
}

void AssetBundleDownloadHelperV2::ShowProgress(int current, int total) {
  // A total of 0 shows a full bar and avoids a division by zero.
  progressBar->SetValue(total > 0 ? static_cast<float>(current) / static_cast<float>(total) : 1);
  percentageText->SetText(fmt::format("{}/{}", current, total));
}

void AssetBundleDownloadHelperV2::DownloadProgressCallback(int current, int total) {
  // A further report would otherwise complete the download a second time.
  if (bundlesAreHere_) return;
  // With 6 bundles and 2 looks, the last bundle shows "6/8" and a bar at 0.75; the looks then
  // bring it to "8/8".
  ShowProgress(current, total + looksToFetch_);
  if (current < total) return;
  bundlesAreHere_ = true;
  if (looksToFetch_ > 0) StartRoutine(FinishWithLooks(total));
  else CompleteDownload();
}

// The level starts without the looks that do not come.
Routine AssetBundleDownloadHelperV2::FinishWithLooks(int bundles) {
  co_await content::Ask().fetchLooks();
  ShowProgress(bundles + looksToFetch_, bundles + looksToFetch_);
  CompleteDownload();
}

void AssetBundleDownloadHelperV2::CompleteDownload() {
  // From here on the cancel button does nothing. A cancel question still open is closed by
  // HidePanel, which also lifts its pause.
  isComplete_ = true;
  HidePanel();
  LocalBundles::SetPackStatus(LocalBundles::IS_DOWNLOADED);
  // On the manager, since this scene is left on the way.
  GameManager::Instance().StartRoutine(Qorv::Ask().prepareLevel());
  QorvFireBaseEvents::OnTrousseauPopup("downloaded");
}

// --- Panels ---

void AssetBundleDownloadHelperV2::OnUpdate() {
  if (bundlesAreHere_) return;
  // The notice of a stall was left without an answer.
  if (!shown_ && !Infopopup::Instance && !AssetBundleDownloader::Instance().IsDownloading() &&
      !IsCallPending("StartDownload"))
    ShowInternetTimeOutPanel();
  // Each frame with a connection moves the notice half a second ahead, so only an unbroken loss of
  // that length is told. The notice goes away by itself when the connection is back.
  if (Device::IsOnline()) {
    offlineSince_ = Time::RealNow() + kFirstNotice;
    if (shown_ && shown_ == noInternetPanel) HidePanel();
  } else if (!shown_ && Time::RealNow() >= offlineSince_) {
    Show(noInternetPanel.Get());
  }
}

void AssetBundleDownloadHelperV2::Show(PopupTransaction* panel) {
  // The former panel is switched off directly, so two never overlap, while dim stays on for the
  // new one. Showing the open panel again does not switch it off first.
  if (shown_ && shown_ != panel) shown_->GetObject()->SetActive(false);
  shown_ = panel;
  dim->GetObject()->SetActive(true);
  panel->EnablePanel();
}

void AssetBundleDownloadHelperV2::HidePanel() {
  if (!shown_) return;
  // Another panel may have taken the place of the cancel question, whose pause then still holds,
  // so it is lifted whichever panel closes.
  BundleDownload::isPaused = false;
  shown_->DisablePanel();
  shown_ = nullptr;
  dim->GetObject()->SetActive(false);
}

// What happens to other levels' bundles, once those of this one are here, does not matter.
void AssetBundleDownloadHelperV2::DeviceMemoryFullCallback() {
  if (!bundlesAreHere_) Show(spaceCheckPanel.Get());
}
void AssetBundleDownloadHelperV2::ShowInternetTimeOutPanel() {
  if (!bundlesAreHere_) Show(internetTimeoutPanel.Get());
}

void AssetBundleDownloadHelperV2::OnClickCancelDownload() {
  if (isComplete_) return;
  // Set before the question opens, so that no further bundle is requested while the player
  // decides; HidePanel or OnDisable clears it.
  BundleDownload::isPaused = true;
  Show(downloadCancelPanel.Get());
  QorvFireBaseEvents::OnTrousseauPopup("close");
}

void AssetBundleDownloadHelperV2::OnClickCancelDownloadYesButton() {
  // The cancellation counts as the player's own and lasts until StartDownload calls AllowDownloads
  // for a level started later.
  AssetBundleDownloader::Instance().CancelDownload(true);
  CloseScene();
  QorvFireBaseEvents::OnTrousseauPopup("yes");
}

void AssetBundleDownloadHelperV2::OnClickCancelDownloadNoButton() {
  HidePanel();
  QorvFireBaseEvents::OnTrousseauPopup("no");
}

void AssetBundleDownloadHelperV2::OnClickNoInternetOkayButton() {
  // Without a connection the notice returns after ten seconds. If the connection comes back in
  // between, OnUpdate returns to the half second.
  offlineSince_ = Time::RealNow() + kNextNotice;
  HidePanel();
}

void AssetBundleDownloadHelperV2::OnClickNoSpaceOkayButton() { CloseScene(); }

void AssetBundleDownloadHelperV2::OnClickInternetTimeOutOkayButton() {
  HidePanel();
  // OnUpdate looks for a pending call by this same name. Without it, the idle downloader would
  // bring the panel back during the five seconds of waiting.
  CallLater("StartDownload", kRetryAfter, [this] { StartDownload(); });
}

void AssetBundleDownloadHelperV2::OnBackButtonHandler() {
  // Without a panel the back button acts as the cancel button. With one it presses that panel's
  // okay button, and it answers the cancel question with no.
  if (!shown_) OnClickCancelDownload();
  else if (shown_ == noInternetPanel) OnClickNoInternetOkayButton();
  else if (shown_ == spaceCheckPanel) OnClickNoSpaceOkayButton();
  else if (shown_ == downloadCancelPanel) OnClickCancelDownloadNoButton();
  else OnClickInternetTimeOutOkayButton();
}
