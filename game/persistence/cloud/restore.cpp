// Taking in the progress that another device left in the cloud.
#include <algorithm>

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/render/texture.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/state/language.h"
#include "game/gamedata/state/update_scenario.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/record_file.h"
#include "game/persistence/saved.h"
#include "game/persistence/scriptable_object_holder.h"

using MyGame::Category;

namespace {

constexpr GameMode kOrderedModes[] = {GameMode::SinglePlayer, GameMode::Multiplayer};

// The copy may come from an older version or from other events than those of today.
void FitToThisInstallation(bool isOlder) {
  for (GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge})
    if (LevelSource* source = LevelSource::Of(mode)) source->CheckAndReset();
  if (isOlder) std::ranges::for_each(kOrderedModes, UpdateScenario::UpdateLevelOrderV2);
  Saved::INSTALLED_VERSION = Saved::CURRENT_VERSION = RemoteIntake::APPLICATION_VERSION();
  Saved::IsFirstRun = false;
}

}  // namespace

bool ScriptableObjectHolder::RestoreProgress() {
  return QorvPlugin::Social::IsLoggedIn() && engine::Device::IsOnline() &&
         TakeCloudCopy(CloudInitManager::cloudData);
}

bool ScriptableObjectHolder::TakeCloudCopy(const std::string& cloudData) {
  if (cloudData.empty() || !GameDatas::DiskSpaceAvailable()) return false;
  PlayerStateScriptObj& state = SavedRecords::PlayerState();
  PlayerStateScriptObj before = state;
  bool isOlder = false;
  bool isTaken = engine::Guard("The cloud's copy of the progress", [&] {
    RecordFile::Read(state, cloudData);
    // Who has accepted the terms on this device is not asked again.
    if (state.QorvConsentShown == 0) state.QorvConsentShown = before.QorvConsentShown;
    isOlder = UpdateScenario::IsUpdate();
    FitToThisInstallation(isOlder);
  });
  if (!isTaken || !SavePlayerState(false)) {
    state = std::move(before);
    // A failed write is tried again later, which must not bring the copy in after all.
    if (isTaken) SavePlayerState(false);
    return false;
  }
  if (isOlder) std::ranges::for_each(kOrderedModes, UpdateScenario::DeletePicturesOfOpenLevels);
  UpdateLockedItems();
  // The cloud keeps its copy until this device has one too.
  if (engine::FileWriter::Finish()) CloudInitManager::ProgressChosen();
  SelectLanguage();
  // Tells the header.
  Saved::CoinBalance = int(Saved::CoinBalance);
  Saved::DiamondBalance = int(Saved::DiamondBalance);
  if (auto* home = OpenScreen<HomeScreen>()) home->checkForUnlock();
  return true;
}

void ScriptableObjectHolder::UpdateLockedItems() {
  engine::Guard("UpdateLockedItems", [] {
    for (const engine::EnumName& entry : engine::TypeOf<Category>().names) {
      auto category = static_cast<Category>(entry.value);
      std::vector<Table>* rows = QorvPlayerState::GetSourceTable(category, true);
      if (!rows) continue;
      // Hair and skin tones are never locked again.
      if (category != Category::Hair && category != Category::Skintone)
        for (Table& row : *rows) row.UpdateFromProgressionData(Saved::tableProgression);
      QorvPlayerState::UnlockOwnedRows(*rows);
    }
    QorvPlayerState::SaveItemJsons();
  });
}
