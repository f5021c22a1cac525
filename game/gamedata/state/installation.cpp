// The steps after an installation and after an update of the app.
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/settings/settings.h"
#include "engine/time/date_time.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/services/player_prefs.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/state/update_scenario.h"
#include "game/persistence/saved.h"

using engine::DateTime;

namespace {

// Notes the first day of each version. With a full storage nothing is noted, and the next start tries again.
void RecordInstallDate() {
  std::string key = "InstallDate" + engine::Device::Facts().appVersion;
  if (PlayerPrefsWrapper::HasKey(key)) return;
  if (GameDatas::DiskSpaceAvailable()) PlayerPrefsWrapper::SetInt(key, 1);
  GAHelper::LogFireBaseEvent("install_day", "day_count", DateTime::Now().Date().Text("%m/%d/%Y %H:%M:%S"),
                             true);
}

void BeginFirstRun(float version) {
  // The settings may be new beside a record that is not: its steps of the update are still to come.
  if (Saved::IsFirstRun) Saved::INSTALLED_VERSION = Saved::CURRENT_VERSION = version;
  engine::LogInfo("[UPDATE_CHECK] : First run of version {}", version);
  engine::Settings::SetInt("new_user_for_interstitial_timer_ftue", 1);
  RecordInstallDate();
  if (!GameDatas::DiskSpaceAvailable()) return;
  PlayerPrefsWrapper::SetInt("NEWUSER", 1);
  PlayerPrefsWrapper::SetString("installDay", DateTime::Now().Pack());
}

void WelcomeBack(float version) {
  if (version > Saved::CURRENT_VERSION) {
    Saved::CURRENT_VERSION = version;
    RunState::HasPlayerUpdatedVersion = true;
  }
  engine::Settings::SetInt("Daily_Reward_New_User", 1);
  RecordInstallDate();
}

void Update() {
  Saved::ShowWatchVideoMP = 1;
  Saved::ToastGetItemByVideo = true;
  Saved::FTUERecommmedationPopupShown = true;
  Saved::RecommendationPopupLoopCount = 0;
  Saved::RecommendationCounter = 0;
  RunState::isNewVersion = true;
  PlayerPrefsWrapper::SetInt("FeaturedRotationIndex", 0);
  PlayerPrefsWrapper::Save();

  float installed = Saved::INSTALLED_VERSION;
  if (installed <= 10.5f) Saved::PlayAndEarnPopupShown = false;
  UpdateScenario::ResetReplacedLevels(installed, Saved::SinglePlayerEventInfos, Saved::MultiPlayerEventInfos);
  GameDatas::appUpdated.Raise();
  UpdateScenario::CheckForReOrderedLevel(GameMode::SinglePlayer);
  UpdateScenario::CheckForReOrderedLevel(GameMode::Multiplayer);
  if (installed < 7.5f) Saved::UpdateGameDataFromPlayerState();
}

}  // namespace

void GameDatas::HandleUpdateScenario() {
  float version = RemoteIntake::APPLICATION_VERSION();
  engine::LogInfo("[UPDATE_CHECK] : APPLICATION VERSION = {}, INSTALLED VERSION = {}, LATEST VERSION = {}",
                  version, Saved::INSTALLED_VERSION, Saved::LatestVersion);
  if (PlayerPrefsWrapper::GetInt("NEWUSER", 0) != 0) WelcomeBack(version);
  else BeginFirstRun(version);

  if (!Saved::IsFirstRun) {
    if (UpdateScenario::IsUpdate()) Update();
    else if (Saved::SessionCount == 1) Saved::IsFirstDatabase = false;
  }
  UpdateMultiplayerUnlock();
}

void GameDatas::UpdateMultiplayerUnlock() {
  engine::Guard("[MP_UNLOCK]", [] {
    MPUnlockConfig.Load(BuiltInTables::LoadTextAssets("MultiplayerUnlockByMilestonesData"), true);
  });
  // Before there were milestones, versus play was opened as a whole. Who has reached one has only its levels, also
  // when the settings are lost.
  const int levels = LevelRules::GetMaxLevel(::GameMode::Multiplayer);
  if (Saved::MultiPlayerUnlocked == 1 && MPUnlockConfig.UnlockedMPLevels() == 0) {
    const int reached = MPUnlockConfig.GetUnlockedMilestoneLevels(Saved::LevelsPlayed);
    const bool isByMilestone = reached > 0 && Saved::NoOfMPLevelsUnlocked == reached;
    MPUnlockConfig.SetUnlockedMPLevels(isByMilestone ? reached : levels);
    MPUnlockConfig.SetHasShownLevelEndFTUE(true);
  }
  // Such a purchase was once known to the device alone.
  if (MPUnlockConfig.UnlockedMPLevels() >= levels &&
      MPUnlockConfig.GetUnlockedMilestoneLevels(Saved::LevelsPlayed) < levels)
    Saved::AreStyleEventsBought = true;
}
