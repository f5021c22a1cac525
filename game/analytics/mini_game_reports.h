/*
 * Holds the event names and labels that mini-games share, and sends the common event for
 * abandoning a level through a Report, so a new mini-game needs to supply just its own name,
 * action, level and button.
 */
#pragma once
// What several mini-games report alike.
#include "game/analytics/report.h"

namespace QorvFireBaseEvents {

// Names of events that several mini-games send.
struct Events {
  static constexpr Text HOW_TO_PLAY = "how_to_play_screen";
  static constexpr Text ABONDON_LEVEL_POPUP = "display_abandon_level_popup";
  static constexpr Text DISPLAY_MINIGAME_ABONDON = "display_minigame_abandon";
  static constexpr Text DISPLAY_MINIGAME_GAMEPLAY = "display_minigame_gameplay";
  static constexpr Text TAP_SCREEN_BUTTON = "tap_screen_button";
  static constexpr Text DISPLAY_TOAST_POPUP = "display_toast_popup";
  static constexpr Text DISPLAY_TOAST_POPUP_MYD = "display_toast_popup_myd";
  static constexpr Text LEVEL_CLEARED_SCREEN = "level_cleared_screen";
  static constexpr Text LEVEL_INTERIM_SCREEN = "level_interim_screen";
  static constexpr Text DISPLAY_COMMON_POPUP = "display_common_popup";
};
// What they call themselves.
struct EventLabels {
  static constexpr Text WORD_CONNECT_GAME = "word_connect";
};

}  // namespace QorvFireBaseEvents

// Leaving a level of a mini-game with levels.
inline void ReportMiniGameAbandon(std::string_view game, std::string_view action, int level,
                                  std::string_view buttonName) {
  // Two levels go out: "level" is the player's place in the main game, taken from the snapshot,
  // and "minigame_level" is the one the caller passes. An empty level name or button name is left
  // out. The special event's key follows the game manager's treat flag, not the kind of the
  // selected event.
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
