#pragma once
// The developers' console: the template "developer/console/console". With the setting "developer.console": 1
// its button lies over every screen from the first on. A release build has none of this folder.
#include <string>
#include <string_view>

#include "engine/ui/label.h"
#include "engine/ui/text_field.h"
#include "engine/ui/toggle.h"

class DevConsoleShowCR;
class TestApplyRandomItems;

namespace Qorv::Cheat {

class DevConsole : public engine::Component {
 public:
  COMPONENT_TYPE(DevConsole)

  void EnableCheatPanel();
  void OnClickCloseButton();

  // --- The device ---
  void OnClickGetDeviceDetail();
  void OnClickCloseDeviceDetail() { deviceDetailPopup->SetActive(false); }
  // The installation's id and its address for pushed messages.
  void OnClickOpenInputFieldPanel();
  void OnClickCloseInputFieldPanel() { inputFieldPanel->SetActive(false); }
  // A notification in ten seconds.
  void TestShowPNSLocal();
  void TestCancelPNSLOcal();

  // --- Consent to advertisements ---
  void SendCMPConsent();
  void ResetCMPConsent();
  void ShowConsentResult();

  // --- Data ---
  // The cloud's copy of the player's state; that on the device stays.
  void DeleteAllData();
  // What was downloaded for the diary's sixth level, to see it come again.
  void OnClickTest();
  static bool USE_DAILY_REWARD_TIME();
  static void OnValueChangedDailyRewardToggle(bool isOn);

  // --- The selected level ---
  void ShowRequestKeys();
  // Chooses among its requests, and shows that one's text.
  void ChooseRequestText();
  void CountTrayItems();

  // The currency's sign of a price: its last letter that is no part of a number.
  static std::string Symbol(std::string_view price);

 private:
  void OnCreate() override;
  bool HandleBackButton();
  void PlaceButtons();

  engine::Ref<engine::Object> devPanel, buttons, logWindow, deviceDetailPopup, inputFieldPanel;
  engine::Ref<engine::Label> m_consoleText, googleCMPStatusText, deviceDetailText;
  engine::Ref<engine::TextField> firebaseUserIDInputField, firebaseTokenInputField;
  engine::Ref<engine::Toggle> m_dailyRewardToggleBar;
  engine::Ref<DevConsoleShowCR> requestKeys;
  engine::Ref<TestApplyRandomItems> downloads;
  std::string installation_;
};

}  // namespace Qorv::Cheat
