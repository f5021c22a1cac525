#pragma once
// Brings the bundles that the catalogues lack, one after the other, while the player waits. It goes on by itself
// when a lost connection is back.
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/ui/popups/popup_transaction.h"

class CatalogDownloadingPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogDownloadingPopup)
  static inline engine::Ref<CatalogDownloadingPopup> Instance;

  // The callback hears true when all are here, false when the player gave up. It is not called when the parent goes.
  using Callback = std::function<void(bool)>;
  static void ShowBundleDownloaderPopup(engine::Object* parent, std::vector<std::string> bundles,
                                        Callback callback);
  int CurrentDownloaded() const;

  engine::Ref<engine::Slider> progressBar;
  engine::Ref<engine::Label> percentageText;
  engine::Ref<engine::Object> dim;  // behind the panels; one shows at a time
  engine::Ref<PopupTransaction> noInternetPanel, downloadCancelPanel, spaceCheckPanel, internetTimeoutPanel;

  // --- Buttons; their names are for the reports ---
  void OnClickCancelDownload();  // asks first
  void OnClickCancelDownloadYesButton();
  void OnClickCancelDownloadNoButton(const std::string& buttonName);
  void OnClickNoInternetOkayButton(const std::string& buttonName);
  void OnClickNoSpaceOkayButton(const std::string& buttonName);
  void OnClickInternetTimeOutOkayButton(const std::string& buttonName);

  void OnCreate() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void InitDownloading(std::vector<std::string> bundles, Callback callback);
  void StartDownload();
  engine::Routine Download();
  engine::Routine AwaitConnection();
  void DownloadProgressCallback(int current, int total);
  void ShowInternetTimeOutPanel();
  void OnBackButtonHandler();
  void Show(PopupTransaction* panel);
  void Finish(bool isAllHere);

  std::vector<std::string> bundlesToDownload;
  Callback downloadEvent;
  engine::Ref<PopupTransaction> shown_;
  bool m_downloadStarted = false;  // a request is on its way
};
