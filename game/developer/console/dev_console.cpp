/*
 * Runs the developers' panel: it opens and closes the panel, lays out its buttons and carries out
 * what they ask for. Opening it starts a routine that is given installation_, the member which the
 * device report and the input panel read later. The level actions take their request keys from the
 * config for CurrentLevel and pass them to on-screen labels or to the drop-down. Short results,
 * such as counts and request texts, go to m_consoleText, each replacing the last.
 */
#include "game/developer/console/dev_console.h"

#include <fmt/format.h>

#include <chrono>
#include <vector>

#include "engine/core/log.h"
#include "engine/core/random.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/content/local_bundles.h"
#include "game/developer/console/download_panel.h"
#include "game/developer/console/drop_down_cheat.h"
#include "game/developer/console/gui_controls.h"
#include "game/developer/console/request_keys.h"
#include "game/foundation/constants/project_settings.h"
#include "game/foundation/devices.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/services/core_services.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/customer_requests.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/cloud/save_game_manager.h"
#include "game/services/consent/google_cmp_handler.h"
#include "game/services/notifications/local_notification_manager.h"
#include "platform/back_end/back_end.h"
#include "platform/consent/consent.h"

using namespace engine;

namespace Qorv::Cheat {

COMPONENT(DevConsole,
          (devPanel, buttons, logWindow, deviceDetailPopup, inputFieldPanel, m_consoleText,
           googleCMPStatusText, deviceDetailText, firebaseUserIDInputField, firebaseTokenInputField,
           m_dailyRewardToggleBar, requestKeys, downloads),
          (EnableCheatPanel, OnClickCloseButton, OnClickGetDeviceDetail, OnClickCloseDeviceDetail,
           OnClickOpenInputFieldPanel, OnClickCloseInputFieldPanel, TestShowPNSLocal, TestCancelPNSLOcal,
           SendCMPConsent, ResetCMPConsent, ShowConsentResult, DeleteAllData, OnClickTest, ShowRequestKeys,
           ChooseRequestText, CountTrayItems))

namespace {

constexpr const char* DEBUG_TAG = "[DevConsole]: ";
constexpr const char* USE_DAILY_REWARD_TIME_KEY = "cnaShowDailyReward12345";

std::string DeviceReport(const std::string& installation) {
  using Project = QorvPlugin::CustomProjectSettings::SettingsSO;
  const DeviceFacts& device = Device::Facts();
  // The project settings may not load. The report then has an empty app name and is otherwise
  // complete.
  const Project* project = Resources::Get<Project>(Project::ASSE_PATH);
  return fmt::format(
      "AppName: {} v{} :: SystemLang: {}\n"
      "IsIPhoneX: {} :: IsPhone: {}\n"
      "Model: {} :: DeviceName: {} :: DeviceType: {} :: UniqueIdentifier: {}\n"
      "Screen Widht: {} :: Height: {}\n"
      "Device.ScreenWidht: {:.2f} :: Devices.Height: {:.2f}\n"
      "SystemMemorySize: {} :: OS: {}",
      project ? project->productName() : "", device.appVersion, device.language, Devices::IsIPhoneX(),
      Devices::IsPhone(), device.model, device.model, NameOf(Devices::deviceType()), installation,
      Screen::Size().x, Screen::Size().y, Devices::ScreenWidth(), Devices::ScreenHeight(), device.memory,
      device.platform);
}

// Gives an empty list both when no request config is set and when the level has no requests, so
// the callers have only one case to test.
std::vector<std::string> RequestKeys() {
  const CustomerRequestConfig* requests = GameManager::customerRequestConfig;
  if (!requests) return {};
  return requests->GetCustomerRequest(CurrentLevel::id, CurrentLevel::mode);
}

}  // namespace

// --- The panel ---

void DevConsole::OnCreate() {
  GetObject()->SurviveSceneLoads();
  BackButtonScript::Answer(BackOrder::SystemForm, this, [this] { return HandleBackButton(); });
  m_dailyRewardToggleBar->changed.Add(&DevConsole::OnValueChangedDailyRewardToggle);
}

void DevConsole::EnableCheatPanel() {
  PlaceButtons();
  // The routine gets the member itself. The popups copy its text when they open, so each shows
  // what it holds at that moment and does not follow later changes.
  StartRoutine(platform::BackEnd().GetInstallationId(installation_));
  // Read from the settings at every opening, so the toggle agrees with the stored value even if it
  // was changed elsewhere.
  m_dailyRewardToggleBar->SetOnQuietly(USE_DAILY_REWARD_TIME());
  devPanel->SetActive(true);
}

void DevConsole::OnClickCloseButton() {
  // The drop-down is an object of its own, made from another layout. Hiding the panel would leave
  // it on the screen.
  DropDownCheat::DestroyCheat();
  devPanel->SetActive(false);
}

// One press closes one thing: the device popup first, then the input panel, and the panel itself
// last. False means the press was not used here, as when the panel is hidden or the consent form
// is shown.
bool DevConsole::HandleBackButton() {
  if (!devPanel->IsActive() || platform::Consent().IsFormShown()) return false;
  if (deviceDetailPopup->IsActive()) OnClickCloseDeviceDetail();
  else if (inputFieldPanel->IsActive()) OnClickCloseInputFieldPanel();
  else OnClickCloseButton();
  return true;
}

// Turns the pixel boxes of the grid into anchors, which are shares of the screen. The grid counts
// y from the top and anchors count it from the bottom, so y is flipped and its ends trade places:
// a box from 0.1 to 0.3 of the height gets anchors from 0.7 to 0.9.
void DevConsole::PlaceButtons() {
  const GUIControls grid;
  const auto place = [&](Object& object, Box pixels) {
    const glm::vec2 min = pixels.min / grid.screen, max = pixels.max / grid.screen;
    Rect& rect = *object.Get<Rect>();
    rect.SetAnchors({min.x, 1 - max.y}, {max.x, 1 - min.y});
    // With both offsets at zero the edges lie exactly on the anchors; offsets kept from the layout
    // would shift or stretch the button.
    rect.SetOffsetMin({});
    rect.SetOffsetMax({});
  };
  int number = 0;
  // The order of the children decides their cells. Numbers start at 1, hence the increment before
  // the call. The grid has 2 by 8 cells, so a seventeenth button would reach into the log window.
  for (Object* button : buttons->Children()) place(*button, grid.GetButtonRect(++number));
  place(*logWindow, grid.GetBox());
}

// --- The device ---

void DevConsole::OnClickGetDeviceDetail() {
  deviceDetailText->SetText(DeviceReport(installation_));
  deviceDetailPopup->SetActive(true);
}

void DevConsole::OnClickOpenInputFieldPanel() {
  inputFieldPanel->SetActive(true);
  firebaseUserIDInputField->SetText(installation_);
  // Without a manager for pushed messages the token field keeps the text it had.
  if (PNSManager::instance) firebaseTokenInputField->SetText(PNSManager::instance->pnsToken);
}

void DevConsole::TestShowPNSLocal() {
  const auto either = [](const char* usual, const char* other) {
    return TextLocalization::Get(Random::Range(0, 9) > 4 ? other : usual);
  };
  if (const auto& manager = LocalNotificationManager::Instance)
    manager->ScheduleNotification(either("pnsheading3", "pnsheading4"), either("pnsline3", "pnsline4"),
                                  DateTime::Now() + std::chrono::seconds(10), "ChannelID");
}

void DevConsole::TestCancelPNSLOcal() {
  if (const auto& manager = LocalNotificationManager::Instance) manager->CancelAllNotifications();
}

// --- Consent ---

void DevConsole::SendCMPConsent() {
  CMP::GoogleCMPHandler::Instance().SendRequest([](CMP::ConsentResult) {});
}

void DevConsole::ResetCMPConsent() { platform::Consent().Reset(); }

void DevConsole::ShowConsentResult() {
  googleCMPStatusText->SetText("Consent string = " + platform::Consent().AdditionalConsent());
}

// --- Data ---

void DevConsole::DeleteAllData() { QorvPlugin::SaveGameManager::Delete(); }

void DevConsole::OnClickTest() {
  int deleted = 0;
  for (const std::string& name : AssetBundleDownloader::GetBundleListToDownload(6, GameMode::SinglePlayer)) {
    const std::string file = LocalBundles::PathInStorage(name);
    // Bundles with "casual" in their name are kept. The count takes in only files that were there
    // and could be deleted.
    if (name.find("casual") != name.npos || !Files::Exists(file) || !Files::Delete(file)) continue;
    LogInfo("{}{} HAS BEEN DELETED...", DEBUG_TAG, name);
    ++deleted;
  }
  // Has to follow the loop, so that it works on the storage as the deletions left it.
  LocalBundles::InitLocalBundle();
  m_consoleText->SetText(fmt::format("Bundles deleted: {}", deleted));
}

// Only a stored 1 counts as on. The toggle's listener below writes its bool as 1 or 0.
bool DevConsole::USE_DAILY_REWARD_TIME() { return Settings::GetInt(USE_DAILY_REWARD_TIME_KEY) == 1; }
void DevConsole::OnValueChangedDailyRewardToggle(bool isOn) {
  Settings::SetInt(USE_DAILY_REWARD_TIME_KEY, isOn);
}

std::string DevConsole::Symbol(std::string_view price) {
  // Finds the last byte that is no digit, point or comma, then steps back to the start of its
  // UTF-8 letter. In "12,99 €" the sign has three bytes: the search hits the third, the loop
  // passes over the second and stops at the first, and all three are returned. "$4.99" gives "$",
  // and a bare number gives an empty string.
  const std::size_t last = price.find_last_not_of("0123456789.,");
  if (last == price.npos) return {};
  std::size_t first = last;
  while (first > 0 && (price[first] & 0xC0) == 0x80) --first;  // a letter of several bytes
  return std::string(price.substr(first, last - first + 1));
}

// --- The selected level ---

void DevConsole::ShowRequestKeys() {
  const std::vector<std::string> keys = RequestKeys();
  if (keys.empty()) return m_consoleText->SetText("This level has no requests.");
  requestKeys->ShowCRKey(keys);
  // The labels lie over the game, so the panel makes way for them.
  OnClickCloseButton();
}

void DevConsole::ChooseRequestText() {
  const std::vector<std::string> keys = RequestKeys();
  if (keys.empty()) return m_consoleText->SetText("This level has no requests.");
  // The drop-down keeps this listener after the function has returned. It therefore holds its own
  // copy of the keys, and checks that the output label still exists before writing to it.
  const auto show = [keys, output = m_consoleText](int index) {
    if (output) output->SetText(TextLocalization::Get(keys[index]));
  };
  DropDownCheat::CreateDropDown(keys, show);
  // Shows the text of the first key at once, without waiting for a choice. Index 0 is valid
  // because an empty list has returned above.
  show(0);
}

void DevConsole::CountTrayItems() {
  // Collects the lists afresh before they are counted. The result has one number a category, such
  // as "Items by canvas: 4 0 7".
  downloads->ApplyAllFreeItems();
  std::string counts = "Items by canvas:";
  for (const auto& rows : downloads->m_allTableList) counts += fmt::format(" {}", rows.size());
  m_consoleText->SetText(counts);
}

}  // namespace Qorv::Cheat
