#pragma once
// On older systems a picture may be saved or shared only with the player's leave. The template
// "popups/storage-permission" explains that and leads to the system's question. It takes the back key itself.
//
//   if (!storagePermission->IsAccessGranted()) return;      // the player taps again afterwards
#include "engine/object/component.h"

class StoragePermission : public engine::Component {
 public:
  COMPONENT_TYPE(StoragePermission)
  static constexpr const char* WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";

  // False: the explanation is shown, and the caller stops.
  bool IsAccessGranted();

  bool IsStoragePanelActive() const { return m_panel->IsActive(); }
  bool IsEnableSettingPanelActive() const { return m_enableSettingPanel->IsActive(); }
  void SetActiveStoragePanel(bool active) { m_panel->SetActive(active); }
  void SetActiveEnableInSettingPopup(bool active) { m_enableSettingPanel->SetActive(active); }

  // --- Buttons ---
  void OnClickStorageContinue();
  // After a refusal for good: to the system's settings.
  void OnClickStorageOkay();
  void OnClickStorageCancel();
  void OnClickCloseEnableInSettingPopup() { SetActiveEnableInSettingPopup(false); }
  void OnClickContinueEnableInSettingPopup() { SetActiveEnableInSettingPopup(false); }

 private:
  void OnCreate() override;
  void HandlePermission();

  engine::Ref<engine::Object> m_panel, m_enableSettingPanel;
  engine::Ref<engine::Object> m_continueButton, m_storageAccessText;  // while the system may still ask
  engine::Ref<engine::Object> m_settingButton, m_storageSettingText;  // afterwards
};
