/*
 * Holds the steps that both forms of the profile share when the player arrives and leaves, and the
 * name they show.
 */
#include "game/profile/visit.h"

#include <utility>

#include "game/analytics/events/first_steps.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/persistence/saved.h"

void profile::Arrive() {
  Saved::ProfileImageCounter = 0;
  LevelLoader::UnloadAdditive(Strings::SCENE_LOADING);
  // Marks the visit and reads the old mark in one step, so only the first arrival is reported.
  if (std::exchange(Saved::FTUEProfile, 1) != 1) QorvFireBaseEvents::FTUE_Tap("ftue_profile");
}

void profile::Leave(const char* scene) {
  // Without a home screen open, the scene is simply unloaded.
  if (auto* home = OpenScreen<HomeScreen>()) home->ComeBack();
  LevelLoader::UnloadAdditive(scene);
}

std::string profile::PlayerName() {
  return Saved::GooglePlayerName.empty() ? TextLocalization::GetText("profile_album")
                                         : Saved::GooglePlayerName;
}
