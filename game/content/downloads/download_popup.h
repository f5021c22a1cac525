#pragma once
// The scene "AssetDownloader": it lies over the screen from which a level was started while the level's
// content comes, and then starts the level.
#include <functional>

#include "engine/object/component.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/ui/popups/popup_transaction.h"

class AssetBundleDownloadHelperV2 : public engine::Component {
 public:
  COMPONENT_TYPE(AssetBundleDownloadHelperV2)
  // The open one, or none.
  static inline engine::Ref<AssetBundleDownloadHelperV2> Instance;

  engine::Ref<engine::Slider> progressBar;
  engine::Ref<engine::Label> percentageText;  // "3/8"
  engine::Ref<engine::Image> dim;             // behind the panels; one shows at a time
  engine::Ref<PopupTransaction> noInternetPanel, downloadCancelPanel, spaceCheckPanel, internetTimeoutPanel;

  // --- Buttons ---
  void OnClickCancelDownload();  // asks first
  void OnClickCancelDownloadYesButton();
  void OnClickCancelDownloadNoButton();
  void OnClickNoInternetOkayButton();
  void OnClickNoSpaceOkayButton();
  void OnClickInternetTimeOutOkayButton();

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void StartDownload();
  void DownloadProgressCallback(int current, int total);
  void DeviceMemoryFullCallback();
  void ShowInternetTimeOutPanel();
  void ShowProgress(int current, int total);
  engine::Routine FinishWithLooks(int bundles);
  void CompleteDownload();
  void OnBackButtonHandler();
  void Show(PopupTransaction* panel);
  void HidePanel();

  engine::Ref<PopupTransaction> shown_;
  int looksToFetch_ = 0;
  bool bundlesAreHere_ = false, isComplete_ = false;
  double offlineSince_ = 0;  // real time from which on a missing connection is told
};
