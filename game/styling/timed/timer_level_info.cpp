#include "game/styling/timed/timer_level_info.h"

#include "game/foundation/texts/text_localization.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/cycle/sections.h"

COMPONENT(RudeDizaTimerLevelInfoManager, (timerInfo, text), ())

void RudeDizaTimerLevelInfoManager::OnEnable() {
  timerInfo->SetActive(IsTimedLevel());
  if (IsTimedLevel())
    text->SetText(TextLocalization::Format(TextLocalization::Get("rudediza_timer_info"),
                                           {std::to_string(QorvPlayerState::GetRudeDizaTimer())}));
}
