#pragma once
// The game's privacy notice over the home screen, the scene "ConsentPopup". When it is settled it looks for
// saved progress, and then opens the welcome screen for new players.
#include "engine/object/object.h"

class PrivacyPolicyScript : public engine::Component {
 public:
  COMPONENT_TYPE(PrivacyPolicyScript)
  static inline engine::Ref<PrivacyPolicyScript> instance;

  engine::Ref<engine::Object> qorvPrivacyPopup, PermissionBlackPatch;
  engine::Ref<engine::Object> progressCheckMessageText;  // shown while saved progress is looked for

  bool IsQorvPrivacyPopupActive() const { return qorvPrivacyPopup->IsActiveInHierarchy(); }

  // The buttons of the notice.
  void AcceptQorvPrivayPolicy();
  void closePrivacyPopup();
  void RequestPermission();
  void openPrivayPolicyURL();
  void openTermsOfServiceURL();

  void OnCreate() override;
  void OnStart() override;

 private:
  void RemovePrivacyPopup();
  void SettleConsent();
  engine::Routine CheckForSavedProgress();
  void Leave();

  bool isAlreadyTriggered_ = false;
};
