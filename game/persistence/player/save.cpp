#include "engine/render/texture.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/look_file.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/persistence/scriptable_object_holder.h"

void QorvPlayerState::Save(bool shouldSaveToCloud) {
  if (!GameDatas::DiskSpaceAvailable()) return GameDatas::ShowStorageFull();
  LookFile::Instance().Save();
  SaveItemJsons();
  GameDataManager::SavePlayerData(shouldSaveToCloud);
}

void SaveOnThisDevice() { QorvPlayerState::Save(false); }

void GameDataManager::SavePlayerData(bool toCloud) {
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
