/*
 * Downloads a list of bundles one by one, shows the progress and tells the caller whether all of
 * them arrived. Download runs as a routine, and OnUpdate starts it afresh when the connection goes
 * during a request. Questions and notices go through Show, which keeps the current panel in shown_
 * and pauses the download only for the cancel question. Success and giving up both end in Finish.
 */
#include "game/catalog_system/store/downloading_popup.h"

#include <fmt/core.h>

#include <algorithm>
#include <utility>

#include "engine/device/device.h"
#include "engine/layout/layouts.h"
#include "game/analytics/events/catalogue_screen.h"
#include "game/content/downloads/bundle_download.h"
#include "game/content/local_bundles.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;

COMPONENT(CatalogDownloadingPopup,
          (progressBar, percentageText, dim, noInternetPanel, downloadCancelPanel, spaceCheckPanel,
           internetTimeoutPanel),
          (OnClickCancelDownload, OnClickCancelDownloadYesButton, OnClickCancelDownloadNoButton,
           OnClickNoInternetOkayButton, OnClickNoSpaceOkayButton, OnClickInternetTimeOutOkayButton))

namespace {
constexpr double kOfflineNotice = 0.5;  // seconds without a connection before the player is told
}

void CatalogDownloadingPopup::ShowBundleDownloaderPopup(Object* parent, std::vector<std::string> bundles,
                                                        Callback callback) {
  Layouts::Make("catalog/download", parent)
      ->Get<CatalogDownloadingPopup>()
      ->InitDownloading(std::move(bundles), std::move(callback));
}

void CatalogDownloadingPopup::OnCreate() {
  Instance = this;
  BackButtonScript::Answer(BackOrder::CatalogDownload, this, [this] {
    OnBackButtonHandler();
    return true;
  });
}

// The pause flag is shared by all downloads. Left set, for example after a yes to the cancel
// question, it would outlast this popup.
void CatalogDownloadingPopup::OnDisable() { BundleDownload::isPaused = false; }

// --- The download ---

void CatalogDownloadingPopup::InitDownloading(std::vector<std::string> bundles, Callback callback) {
  QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup("shown", "", "start");
  bundlesToDownload = std::move(bundles);
  downloadEvent = std::move(callback);
  StartDownload();
}

int CatalogDownloadingPopup::CurrentDownloaded() const {
  // Counted from what is stored locally, so bundles that were there before, or arrived before a
  // restart, are included.
  return static_cast<int>(std::ranges::count_if(bundlesToDownload, LocalBundles::IsBundleIsAvailable));
}

void CatalogDownloadingPopup::StartDownload() {
  StopRoutines();
  // The stopped routine may have been in the middle of a request and never reached the line that
  // clears this.
  m_downloadStarted = false;
  StartRoutine(Download());
}

// A request whose connection is gone would only be found out when it stalls.
void CatalogDownloadingPopup::OnUpdate() {
  // The flag is set only while a request is under way. The restarted routine finds itself offline
  // and waits with the flag cleared, so this does not fire again on each frame.
  if (m_downloadStarted && !BundleDownload::isPaused && !Device::IsOnline()) StartDownload();
}

Routine CatalogDownloadingPopup::Download() {
  using enum BundleDownload::Result;
  const int total = static_cast<int>(bundlesToDownload.size());
  // The routine walks the member list itself, so the list must not change while a download runs.
  for (const std::string& name : bundlesToDownload) {
    DownloadProgressCallback(CurrentDownloaded(), total);
    // Whether the bundle is here decides, not the result of the request. One that is already
    // stored is skipped, and a result other than Full or Failed leads to another try.
    while (!LocalBundles::IsBundleIsAvailable(name)) {
      if (!Device::IsOnline()) co_await AwaitConnection();
      BundleDownload download;
      m_downloadStarted = true;
      co_await download.FetchPatiently(name);
      m_downloadStarted = false;
      // The routine ends here, but the popup stays until the player answers the panel, and that
      // answer calls Finish with false.
      if (download.result == Full) co_return Show(spaceCheckPanel.Get());
      if (download.result == Failed) co_return ShowInternetTimeOutPanel();
    }
  }
  LocalBundles::SetPackStatus(LocalBundles::IS_DOWNLOADED);
  QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup("auto", "", "completed");
  Finish(true);
}

Routine CatalogDownloadingPopup::AwaitConnection() {
  // A connection that returns within this time brings up no notice.
  co_await RealSeconds(kOfflineNotice);
  // The question whether to stop is not pushed away.
  co_await Until([this] { return !shown_ || Device::IsOnline(); });
  if (Device::IsOnline()) co_return;
  Show(noInternetPanel.Get());
  QorvFireBaseEvents::DisplayCatalogNoInternetDownloadPopup("shown", "");
  co_await Until(Device::IsOnline);
  Show(nullptr);
}

void CatalogDownloadingPopup::DownloadProgressCallback(int current, int total) {
  // Two of five bundles put the bar at 0.4. The total is not zero here, because an empty list
  // never enters the loop that calls this.
  progressBar->SetValue(static_cast<float>(current) / static_cast<float>(total));
  percentageText->SetText(fmt::format("{} {} {}/{}", TextLocalization::GetText("downloading"),
                                      TextLocalization::GetText("catalogs_text"), current, total));
}

void CatalogDownloadingPopup::Finish(bool isAllHere) {
  // Taken out of the popup before it is destroyed, so it can still be called afterwards. A second
  // call of Finish would find it empty and report nothing.
  const Callback callback = std::exchange(downloadEvent, {});
  GetObject()->Destroy();
  if (callback) callback(isAllHere);
}

// --- Panels ---

void CatalogDownloadingPopup::Show(PopupTransaction* panel) {
  // When another panel follows, the old one is switched off at once and the dim stays.
  // DisablePanel is used only when none follows.
  if (shown_ && panel) shown_->GetObject()->SetActive(false);
  else if (shown_) shown_->DisablePanel();
  shown_ = panel;
  dim->SetActive(panel);
  if (panel) panel->EnablePanel();
  // Worked out anew at each change, so leaving the cancel question by any way through Show lets
  // the download go on.
  BundleDownload::isPaused = panel == downloadCancelPanel.Get();
}

void CatalogDownloadingPopup::ShowInternetTimeOutPanel() {
  Show(internetTimeoutPanel.Get());
  QorvFireBaseEvents::DisplayCatalogNoInternetDownloadPopup("shown", "");
}

void CatalogDownloadingPopup::OnClickCancelDownload() {
  Show(downloadCancelPanel.Get());
  QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup("tap", "cancel", "downloading");
}

void CatalogDownloadingPopup::OnClickCancelDownloadYesButton() {
  QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup("tap", "cancel_yes", "downloading");
  Finish(false);
}

void CatalogDownloadingPopup::OnClickCancelDownloadNoButton(const std::string& buttonName) {
  Show(nullptr);
  QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup("tap", buttonName, "downloading");
}

void CatalogDownloadingPopup::OnClickNoInternetOkayButton(const std::string& buttonName) {
  QorvFireBaseEvents::DisplayCatalogNoInternetDownloadPopup("tap", buttonName);
  Finish(false);
}

void CatalogDownloadingPopup::OnClickNoSpaceOkayButton(const std::string& buttonName) {
  QorvFireBaseEvents::DisplayCatalogAssetDownloadPopup("tap", buttonName, "start");
  Finish(false);
}

// A timeout is reported and ended just like a missing connection.
void CatalogDownloadingPopup::OnClickInternetTimeOutOkayButton(const std::string& buttonName) {
  OnClickNoInternetOkayButton(buttonName);
}

// The back key stands for a button of whatever is on top. With no panel it asks whether to cancel,
// and on that question it means no, so the download continues. On the other panels it means okay,
// which ends the popup with false.
void CatalogDownloadingPopup::OnBackButtonHandler() {
  const std::string key = "backbutton";
  if (!shown_) OnClickCancelDownload();
  else if (shown_ == noInternetPanel) OnClickNoInternetOkayButton(key);
  else if (shown_ == spaceCheckPanel) OnClickNoSpaceOkayButton(key);
  else if (shown_ == downloadCancelPanel) OnClickCancelDownloadNoButton(key);
  else OnClickInternetTimeOutOkayButton(key);
}
