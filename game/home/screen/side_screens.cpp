// The screens and pages beside the modes.
#include "engine/device/device.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/catalog_system/store/entrance.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/home/screen/main_menu.h"
#include "game/services/sign_in/games_account.h"

using namespace engine;

namespace {
constexpr double kNoticeSeconds = 2;

void OpenPage(EventTriggerSource source, const std::string& address) {
  if (NetworkChecks::NetworkAvailable(GameScreen::home, source, true)) Device::OpenAddress(address);
}
}  // namespace

void MainMenuScript::Say(const std::string& text) {
  mentorLine->GetInChildren<Label>()->SetText(text);
  mentorLine->SetActive(true);
  CancelCalls("HideMentorLine");
  CallLater("HideMentorLine", kNoticeSeconds, [this] { mentorLine->SetActive(false); });
}

// --- Screens and pages ---

void MainMenuScript::ShowCatalog() { CatalogEntrance::Open(updatePanel->Parent(), catalogBlip.Get()); }

void MainMenuScript::openProfile() {
  RunState::openProfile = true;
  GAHelper::LogFireBaseEvent("open_profile", "source", "home_screen", false);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING);
}

void MainMenuScript::onClickSettingBtn() {
  RunState::SettingSource = "chapter_select";
  QorvFireBaseEvents::LogSettingsAccess(GameScreen::chapter_select);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_SETTINGS);
}

void MainMenuScript::openStore() { StoreScene::Open("main_menu"); }
void MainMenuScript::openFeedBack() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
}

void MainMenuScript::openPrivacy() {
  GAHelper::LogFireBaseEvent("tap_privacy_policy", "action", "tap", false);
  GAHelper::LogFireBaseEvent("tap_privacy_policy", "source", "home", true);
  OpenPage(EventTriggerSource::privacypolicy_button, AppConfiguration::PRIVACY_CONFIG.PrivacyPolicyURL);
}
void MainMenuScript::onMoreGamesClick() {
  OpenPage(EventTriggerSource::alsoplay, AppConfiguration::DEFAULT_VALUES.MoreGameUrl);
}
void MainMenuScript::onRateUsClick() {
  OpenPage(EventTriggerSource::rate_button, AppConfiguration::RATE_US_CONFIG.RateUsLink());
}

void MainMenuScript::showAchievements() {
  GAHelper::LogFireBaseEvent("Achievements", "Tap", "homescreen", true);
  GooglePlus::AchievementDashboard();
}
