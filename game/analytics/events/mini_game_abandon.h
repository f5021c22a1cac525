#pragma once
#include "game/analytics/report.h"

// Leaving a level of a mini-game, as all mini-games with levels report it.
inline void ReportMiniGameAbandon(std::string_view game, std::string_view action, int level,
                                  std::string_view buttonName) {
  analytics::Report(QorvFireBaseEvents::Events::DISPLAY_MINIGAME_ABONDON)
      .ContentName()
      .Level()
      .LevelNameGiven()
      .ModeNameByManager()
      .PopupSource()
      .Add("action", action)
      .Add("minigame", game)
      .Add("minigame_level", level)
      .AddGiven("button_name", buttonName)
      .Add("status", "abandon")
      .Send();
}
