#pragma once
// Whether the device is online, and telling the player when it is not. Asks only the device, which counts a
// local network without a way out as online.
#include "game/foundation/analytics_names.h"

struct NetworkChecks {
  // With a prompt, an offline player is shown why nothing happens.
  static bool NetworkAvailable(bool showPrompt);
  // The same, and reports where the player was stopped.
  static bool NetworkAvailable(GameScreen screen, EventTriggerSource triggerSource, bool showPrompt);
  static bool NetworkAvailableMoreGames(GameScreen screen, EventTriggerSource triggerSource, bool showPrompt);
  static bool NetworkAvailableMiniGames(bool showPrompt);
  // Offline it tells the player, unasked, that the free offline levels are over.
  static bool NetworkAvailableForGracePlay();
  // The system's own notice.
  static void ShowNativeNoInternetPopup();
};
