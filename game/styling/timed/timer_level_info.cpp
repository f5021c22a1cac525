/*
 * Each time it is enabled, shows the time limit from the player state in a timed level and hides
 * the line elsewhere.
 */
#include "game/styling/timed/timer_level_info.h"

#include "game/foundation/styling/sections.h"
#include "game/foundation/texts/translated.h"
#include "game/persistence/player/qorv_player_state.h"

COMPONENT(RudeDizaTimerLevelInfoManager, (timerInfo, text), ())

void RudeDizaTimerLevelInfoManager::OnEnable() {
  timerInfo->SetActive(IsTimedLevel());
  if (IsTimedLevel()) text->SetText(Translated("rudediza_timer_info", QorvPlayerState::GetRudeDizaTimer()));
}
