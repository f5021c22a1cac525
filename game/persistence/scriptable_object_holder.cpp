#include "game/persistence/scriptable_object_holder.h"

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/texture.h"
#include "engine/settings/settings.h"
#include "game/analytics/events.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/cloud/save_game_manager.h"
#include "game/persistence/record_file.h"
#include "game/persistence/saved_records.h"

using engine::Files;
using engine::LogInfo;
using engine::Settings;

COMPONENT(ScriptableObjectHolder, (), ())

namespace {

struct RecordState {
  const char* fileName;
  bool isLoaded = false;
  std::string Path() const { return engine::Places::Persistent() + "/" + fileName; }
};
RecordState playerState{"PlayerState.bin"}, gameData{"GameData.bin"};

// Answers whether the record may be saved; tells the player when the storage is in the way.
bool MaySave(const RecordState& record) {
  if (!record.isLoaded) {
    engine::LogWarning("{} is not saved: it was not loaded", record.fileName);
    return false;
  }
  if (GameDatas::DiskSpaceAvailable()) return true;
  QorvFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "background");
  GameDatas::ShowStorageFull();
  return false;
}

template <class Record>
void Load(RecordState& state, Record& record) {
  state.isLoaded = RecordFile::Load(state.Path(), record);
  if (!state.isLoaded) engine::LogError("{} can be neither read nor replaced", state.Path());
  else if (!Files::Exists(state.Path()) && GameDatas::DiskSpaceAvailable())
    RecordFile::Save(state.Path(), record);
}

}  // namespace

void ScriptableObjectHolder::OnCreate() { BecomeTheOne(instance, this); }

void ScriptableObjectHolder::Init() {
  static bool isInit = false;
  LogInfo("[MP_UNLOCK] : Trying to initialize SO...");
  if (std::exchange(isInit, true)) {
    LogInfo("[MP_UNLOCK] : Already initialized.");
    return;
  }
  Load(playerState, SavedRecords::PlayerState());
  Load(gameData, SavedRecords::GameData());
  LogInfo("[UPDATE_CHECK] : The saved records are those of version {}",
          SavedRecords::PlayerState().INSTALLED_VERSION);
}

void ScriptableObjectHolder::SavePlayerState(bool shouldSaveToCloud) {
  if (!MaySave(playerState)) return;
  std::string json = engine::ToJson(SavedRecords::PlayerState());
  RecordFile::SaveText(playerState.Path(), json);
  if (shouldSaveToCloud && hasLoadedCloudSave() && engine::Device::IsOnline())
    QorvPlugin::SaveGameManager::Save(std::move(json));
}

void ScriptableObjectHolder::SaveGameData() {
  if (MaySave(gameData)) RecordFile::Save(gameData.Path(), SavedRecords::GameData());
}

bool ScriptableObjectHolder::hasLoadedCloudSave() { return Settings::GetInt("hasLoadedCloudSave") == 1; }
void ScriptableObjectHolder::SetHasLoadedCloudSave(bool has) {
  Settings::SetInt("hasLoadedCloudSave", has);
  Settings::Save();
}
