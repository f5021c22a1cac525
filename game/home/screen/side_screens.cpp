// The screens and pages beside the modes.
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/home/owners.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved_properties.h"
#include "game/services/sign_in/games_account.h"

using namespace engine;

namespace {
constexpr double kNoticeSeconds = 2;

void OpenPage(EventTriggerSource source, const std::string& address) {
  if (NetworkChecks::NetworkAvailable(GameScreen::home, source, true)) Device::OpenAddress(address);
}
}  // namespace

// --- What is not there yet ---

bool MainMenuScript::IsScreenThere(const char* scene) {
  if (Scenes::exists(scene)) return true;
  SayNotYet(scene);
  return false;
}

void MainMenuScript::OpenOrSay(const std::function<void()>& open, std::string_view mode) {
  if (open) open();
  else SayNotYet(mode);
}

void MainMenuScript::SayNotYet(std::string_view what) {
  LogWarning("[MAINMENU:] {} is not there yet", what);
  Say(TextLocalization::GetText("home_not_yet"));
}

void MainMenuScript::Say(const std::string& text) {
  notYetNotice->GetInChildren<Label>()->SetText(text);
  notYetNotice->SetActive(true);
  CancelCalls("HideNotYet");
  CallLater("HideNotYet", kNoticeSeconds, [this] { notYetNotice->SetActive(false); });
}

// --- Screens and pages ---

void MainMenuScript::ShowCatalog() {
  catalogBlip->SetActive(false);
  SavedProperties::CATALOG_BLIP_SHOWN = true;
  OpenOrSay(home::Ask().openCatalogue, "The catalogue");
}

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
