#include "game/ui/helpers/sound_script.h"

#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved_properties.h"

using namespace engine;

COMPONENT(SoundScript, (soundOn, soundOff), (toggleSound))

void SoundScript::ShowState() {
  if (auto* image = Get<Image>())
    image->SetSprite(SavedProperties::IsSoundOn ? soundOn.Get() : soundOff.Get());
}

void SoundScript::toggleSound() {
  SavedProperties::IsSoundOn = !SavedProperties::IsSoundOn;
  soundToggled.Raise(SavedProperties::IsSoundOn);
  ShowState();
  GameDataManager::SavePlayerData(true);
}
