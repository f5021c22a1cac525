/*
 * Switches the sound through the SoundManager and redraws the button when its event comes, not on
 * the click itself.
 */
#include "game/ui/helpers/sound_script.h"

#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

COMPONENT(SoundScript, (soundOn, soundOff), (toggleSound))

// The settings screen over it has the same switch.
void SoundScript::OnCreate() {
  SoundManager::OnSoundToggled.Add(this, [this](bool) { ShowState(); });
}

void SoundScript::ShowState() {
  // Reads the saved state and not the argument of the event, so the state must be stored before
  // the event is raised.
  if (auto* image = Get<Image>()) image->SetSprite(Saved::IsSoundOn ? soundOn.Get() : soundOff.Get());
}

void SoundScript::toggleSound() { SoundManager::Instance().ToggleSound(!Saved::IsSoundOn, true); }
