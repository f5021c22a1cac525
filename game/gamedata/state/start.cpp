// The start of the data layer in the first scene.
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/built_in_tables.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/state/language.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"

COMPONENT(GameDatas, (), ())

static void OwnRemoteSwitches() {
  RemoteIntake::OwnRemoteKey("toggle_play_and_earn_data", GameDatas::UpdatePlayAndEarnValues);
  RemoteIntake::OwnRemoteKey("vaze_button_visibility", GameDatas::UpdateVazeVisibleValues);
  RemoteIntake::OwnRemoteKey("insta_button_visibility", GameDatas::UpdateInstaButtonVisibleValues);
  RemoteIntake::OwnRemoteKey("hp_tag_color_data", GameDatas::UpdateHotPerfectColorValues);
  // Wrapped because Load takes a second argument. A remote rule passes true, as the milestone
  // table does in UpdateMultiplayerUnlock, while the first load in OnStart passes false.
  RemoteIntake::OwnRemoteKey("multiplayer_unlock_data",
                             [](const std::string& rule) { GameDatas::MPUnlockConfig.Load(rule, true); });
}

void SelectLanguage() {
  TextLocalization::Init();
  // Without a choice of the player, the device's language is written anew at each start.
  // ChangedLanguage stays false, so a later change on the device is followed.
  if (!Saved::ChangedLanguage) Saved::CurrentLanguage = Formats::GetMyGameLanguage();
  TextLocalization::SelectLanguage(std::string(engine::NameOf(Saved::CurrentLanguage)));
}

void GameDatas::OnCreate() { BecomeTheOne(instance, this); }

// With too little storage, the start ends after the lock-out and the popup's routine: no tables,
// switches or remote handlers are set up.
void GameDatas::OnStart() {
  if (!DiskSpaceAvailable()) {
    ScriptableObjectHolder::LockOut();
    StartRoutine(StorageFullAtStart());
    return;
  }
  // Guarded, so that a rule that cannot be read does not stop the rest of the start.
  engine::Guard("[MP_UNLOCK]",
                [] { MPUnlockConfig.Load(BuiltInTables::LoadTextAssets("MultiplayerUnlockConfig"), false); });
  MPUnlockConfig.Init();
  GameDataManager::Init();
  // The built-in switches come before the remote handlers, otherwise they could overwrite a value
  // that was just fetched.
  LoadSwitches();
  OwnRemoteSwitches();
  RewardRules::InitRewardDiamondsPerScores(Saved::RewardDiamondPerScore);
  SelectLanguage();
  // Has to follow SelectLanguage, which has just put the device's language into CurrentLanguage.
  if (!Saved::ChangedLanguage)
    QorvFireBaseEvents::LogLanguageChange(GameAction::none, engine::NameOf(Saved::CurrentLanguage), "");
  if (!ScriptableObjectHolder::CanStart())
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, ScriptableObjectHolder::POPUP_NOT_LOADED);
}

// The popup needs its texts, so that the language comes first.
engine::Routine GameDatas::StorageFullAtStart() {
  TextLocalization::Init();
  if (Saved::ChangedLanguage) {
    TextLocalization::SelectLanguage(std::string(engine::NameOf(Saved::CurrentLanguage)));
  } else {
    // Here the device's language is not consulted, and the saved record is left as it is.
    TextLocalization::SelectLanguage("English");
    GAHelper::LogFireBaseEvent("language", "default_language", "English", true);
  }
  // The list of languages may still be empty after Init, so the popup waits until there is one.
  co_await engine::Until([] { return !TextLocalization::AvailableLanguages.empty(); });
  QorvFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "preloaderscreen");
  ShowStorageFull();
}
