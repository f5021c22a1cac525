/*
 * Decides what is written on a save, and in which order: records, inventories, looks. SavedStep
 * and SaveOnThisDevice both end in QorvPlayerState::Save, with and without the cloud.
 */
#include "engine/files/file_writer.h"
#include "engine/render/texture.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/look_file.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/saved_step.h"
#include "game/persistence/scriptable_object_holder.h"

void QorvPlayerState::Save(bool shouldSaveToCloud) {
  const engine::FileWriter::Step step;
  // Checked before any write, so that a full disk leaves all files as they are.
  if (!GameDatas::DiskSpaceAvailable()) {
    ScriptableObjectHolder::Withhold();
    return GameDatas::ShowStorageFull();
  }
  // The records first: after a loss of power what they know is unlocked and paid.
  GameDataManager::SavePlayerData(shouldSaveToCloud);
  SaveItemJsons();
  LookFile::Instance().Save();
}

SavedStep::~SavedStep() {
  // Only the last open step saves: with two nested, the inner one goes from 2 to 1 and the outer
  // from 1 to 0.
  if (--open_ == 0) QorvPlayerState::Save(true);
}

void SaveOnThisDevice() { QorvPlayerState::Save(false); }

// Leaves out inventories and looks; whoever changed item rows also needs SaveItemJsons.
void GameDataManager::SavePlayerData(bool toCloud) {
  const engine::FileWriter::Step step;
  ScriptableObjectHolder::SavePlayerState(toCloud);
  ScriptableObjectHolder::SaveGameData();
}
void GameDataManager::SaveGameData() { ScriptableObjectHolder::SaveGameData(); }

int QorvPlayerState::GetCurrencyBalance(MyGame::CurrencyType type) {
  switch (type) {
    case MyGame::CurrencyType::Coin: return CoinBalance;
    case MyGame::CurrencyType::Diamond: return DiamondBalance;
    default: return 0;
  }
}
