#include "game/persistence/scriptable_object_holder.h"

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/texture.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/navigation.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/singleton.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/save_game_manager.h"
#include "game/persistence/record_file.h"
#include "game/persistence/saved.h"
#include "game/persistence/saved_records.h"

using engine::Files;
using engine::LogInfo;
using engine::Settings;

COMPONENT(ScriptableObjectHolder, (), ())

namespace {

struct RecordState {
  const char* fileName;
  bool isLoaded = false, isLockedOut = false;
  std::string saved;  // the last text that went into the file
  std::string Path() const { return engine::Places::Persistent() + "/" + fileName; }
};
RecordState playerState{"PlayerState.bin"}, gameData{"GameData.bin"};
bool isWaitingForRoom = false;

bool IsLockedOut() { return playerState.isLockedOut || gameData.isLockedOut; }

void WithholdOne(RecordState& record) {
  engine::FileWriter::Withhold(record.Path());
  record.saved.clear();  // the next save must write it, changed or not
  isWaitingForRoom = true;
}

// Answers whether the record may be saved; tells the player when the storage is in the way.
bool MaySave(RecordState& record) {
  if (!record.isLoaded) {
    engine::LogWarning("{} is not saved: it was not loaded", record.fileName);
    return false;
  }
  if (GameDatas::DiskSpaceAvailable()) return true;
  WithholdOne(record);
  QorvFireBaseEvents::TriggerDiskSpaceFullEvent("shown", "background");
  GameDatas::ShowStorageFull();
  return false;
}

// Most saves change only one of the records: the other one's file is left alone.
bool Save(RecordState& record, const std::string& json) {
  if (json == record.saved && Files::Exists(record.Path())) return true;
  const bool isSaved = RecordFile::SaveText(record.Path(), json);
  record.saved = isSaved ? json : "";
  return isSaved;
}

// Counts and first-time marks that had no reason of their own to be saved.
void SaveBeforeRest() {
  if (IsLockedOut() || !GameDatas::DiskSpaceAvailable()) return;
  SaveOnThisDevice();
  engine::FileWriter::Finish();
}

// Answers whether the record begins anew.
template <class Record>
bool Load(RecordState& state, Record& record) {
  bool isRead = false;
  state.isLoaded = RecordFile::LoadText(state.Path(), [&](std::string_view json) {
    RecordFile::Read(record, json);
    isRead = true;
  });
  state.isLockedOut = !state.isLoaded;
  if (state.isLockedOut) engine::LogError("{} can be neither read nor replaced", state.Path());
  return state.isLoaded && !isRead;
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
  // The cloud may hold the only good copy then: nothing goes there before the player was asked again.
  if (Load(playerState, SavedRecords::PlayerState()) && hasLoadedCloudSave()) SetHasLoadedCloudSave(false);
  Load(gameData, SavedRecords::GameData());
  // Where no account was noted with the choice, it was made for the one that signed in last.
  if (hasLoadedCloudSave() && !Settings::Has(CloudInitManager::kChosenFor))
    Settings::SetText(CloudInitManager::kChosenFor, SavedRecords::GameData().GooglePlayerId);
  if (IsLockedOut() || Settings::IsLocked()) {
    LockOut();
  } else if (GameDatas::DiskSpaceAvailable()) {
    if (!Files::Exists(playerState.Path())) SavePlayerState(false);
    if (!Files::Exists(gameData.Path())) SaveGameData();
  }
  engine::World::resting.Add(SaveBeforeRest);
  LogInfo("[UPDATE_CHECK] : The saved records are those of version {}",
          SavedRecords::PlayerState().INSTALLED_VERSION);
}

void ScriptableObjectHolder::OnFocus(bool focused) {
  if (!focused || !isWaitingForRoom || !GameDatas::DiskSpaceAvailable()) return;
  isWaitingForRoom = false;
  SaveBeforeRest();
}

void ScriptableObjectHolder::LockOut() {
  for (RecordState* record : {&playerState, &gameData}) {
    record->isLoaded = false;
    record->isLockedOut = true;
  }
}

bool ScriptableObjectHolder::CanStart() { return GameDatas::DiskSpaceAvailable() && !IsLockedOut(); }

void ScriptableObjectHolder::ShowSaveFailed() {
  if (engine::Scenes::ArgumentOf(Strings::SCENE_POPUP) != POPUP_NOT_SAVED)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, POPUP_NOT_SAVED);
}

void ScriptableObjectHolder::Withhold() {
  for (RecordState* record : {&playerState, &gameData})
    if (record->isLoaded) WithholdOne(*record);
}

bool ScriptableObjectHolder::SavePlayerState(bool shouldSaveToCloud) {
  if (!MaySave(playerState)) return false;
  std::string json = engine::ToJson(SavedRecords::PlayerState());
  if (!Save(playerState, json)) return false;
  if (shouldSaveToCloud && hasLoadedCloudSave() && engine::Device::IsOnline())
    QorvPlugin::SaveGameManager::Save(std::move(json));
  return true;
}

bool ScriptableObjectHolder::SaveGameData() {
  return MaySave(gameData) && Save(gameData, engine::ToJson(SavedRecords::GameData()));
}

bool ScriptableObjectHolder::hasLoadedCloudSave() { return Settings::GetInt("hasLoadedCloudSave") == 1; }
void ScriptableObjectHolder::SetHasLoadedCloudSave(bool has) {
  Settings::SetInt("hasLoadedCloudSave", has);
  Settings::Save();
}
