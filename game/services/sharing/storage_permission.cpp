/*
 * Checks whether the game may write to storage and, if not, opens a panel that leads to the
 * permission. IsAccessGranted picks the panel's form: a continue button that goes through
 * HandlePermission to the system's question, or a button to the app's settings. The answer isn't
 * passed back to the caller, who has to call IsAccessGranted again.
 */
#include "game/services/sharing/storage_permission.h"

#include "engine/settings/settings.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/ui/popups/popup_transaction.h"
#include "platform/permissions/permissions.h"

using platform::Permissions;

COMPONENT(StoragePermission,
          (m_panel, m_enableSettingPanel, m_continueButton, m_storageAccessText, m_settingButton,
           m_storageSettingText),
          (OnClickStorageContinue, OnClickStorageOkay, OnClickStorageCancel, OnClickCloseEnableInSettingPopup,
           OnClickContinueEnableInSettingPopup))

constexpr const char* kWasRequested = "CameraPermissionAdded";
// At API level 28 the permission still has to be granted; at 29 IsAccessGranted answers true
// without looking at it.
constexpr int kLastLevelThatAsks = 28;

void StoragePermission::OnCreate() {
  BackButtonScript::Answer(BackOrder::InfoPopup, this, [this] {
    // With neither panel open the answer is false, which leaves the key to others.
    if (IsStoragePanelActive()) OnClickStorageCancel();
    else if (IsEnableSettingPanelActive()) SetActiveEnableInSettingPopup(false);
    else return false;
    return true;
  });
}

bool StoragePermission::IsAccessGranted() {
  if (Permissions::ApiLevel() > kLastLevelThatAsks || Permissions::IsGranted(WRITE_EXTERNAL_STORAGE))
    return true;
  SetActiveStoragePanel(true);
  QorvFireBaseEvents::LogStoragePermissionRequestAction(GameAction::shown);
  RunState::askStoragePermission = true;
  // Before the first request the stored mark is absent and asking is possible; after that
  // MayAskAgain decides. Exactly one of the two pairs of text and button is shown.
  const bool mayAsk =
      !engine::Settings::Has(kWasRequested) || Permissions::MayAskAgain(WRITE_EXTERNAL_STORAGE);
  m_storageAccessText->SetActive(mayAsk);
  m_continueButton->SetActive(mayAsk);
  m_storageSettingText->SetActive(!mayAsk);
  m_settingButton->SetActive(!mayAsk);
  return false;
}

void StoragePermission::OnClickStorageContinue() {
  SetActiveStoragePanel(false);
  QorvFireBaseEvents::LogStoragePermissionRequestAction(GameAction::next);
  CallLater("HandlePermission", 0.5, [this] { HandlePermission(); });
}

void StoragePermission::HandlePermission() {
  // Marked before the request, so the next IsAccessGranted already relies on MayAskAgain.
  engine::Settings::SetInt(kWasRequested, 1);
  Permissions::Request(WRITE_EXTERNAL_STORAGE);
}

void StoragePermission::OnClickStorageOkay() {
  CloseDialog(m_panel.Get(), [] { Permissions::OpenAppSettings(WRITE_EXTERNAL_STORAGE); });
}

void StoragePermission::OnClickStorageCancel() {
  CloseDialog(m_panel.Get(),
              [] { QorvFireBaseEvents::LogStoragePermissionRequestAction(GameAction::close); });
}
