// The screens and pages beside the modes.
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/home/owners.h"
#include "game/home/screen/main_menu.h"
#include "game/persistence/saved_properties.h"

using namespace engine;

namespace {
void OpenPage(EventTriggerSource source, const std::string& address) {
  if (NetworkChecks::NetworkAvailable(GameScreen::home, source, true)) Device::OpenAddress(address);
}
}  // namespace

void MainMenuScript::ShowCatalog() {
  catalogBlip->SetActive(false);
  SavedProperties::CATALOG_BLIP_SHOWN = true;
  if (home::Ask().openCatalogue) home::Ask().openCatalogue();
  else LogWarning("[MAINMENU:] The catalogue is not there yet");
}

bool IsScreenThere(const char* scene) {
  if (Scenes::exists(scene)) return true;
  LogWarning("[MAINMENU:] {} is not there yet", scene);
  return false;
}

void MainMenuScript::openProfile() {
  if (!IsScreenThere(Strings::SCENE_PROFILE)) return;
  RunState::openProfile = true;
  GAHelper::LogFireBaseEvent("open_profile", "source", "home_screen", false);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING);
}

void MainMenuScript::onClickSettingBtn() {
  RunState::SettingSource = "chapter_select";
  GAHelper::LogFireBaseEvent("open_setting", "source", "chapter_select", true);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_SETTINGS);
}

void MainMenuScript::openStore() {
  RunState::storeAccessed = "main_menu";
  LevelLoader::LoadLevelAdditive(Strings::SCENE_STORE);
}
void MainMenuScript::openGifts() { LevelLoader::LoadLevelAdditive(Strings::SCENE_REWARDS); }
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
  if (home::Ask().showAchievements) home::Ask().showAchievements();
}
