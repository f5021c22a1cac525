#pragma once
// QorvGameConstants, the hub of the game's settings, names and small rules. Code reaches each by the class of
// its topic, such as Tunables::StoreOrderData or Saved::CoinBalance, and includes that topic's header alone.
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/constants/remote_intake.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/constants/tunables.h"
#include "game/persistence/saved.h"

struct QorvGameConstants : Tunables,          // settings of this run, replaced by the remote configuration
                           Saved,             // settings and facts that survive restarts
                           StoredSettings,    // the same, in the settings store
                           RunState,          // what screens leave for each other
                           Placements,        // names of rewarded videos
                           AppConfiguration,  // addresses and ids of this build
                           RemoteIntake,
                           NetworkChecks,
                           PriceRules,
                           LevelRules,
                           TrayRules,
                           RewardRules,
                           Formats {
  // Screens of the word puzzle, by the names that it gives when the player leaves it.
  struct WordConnectScreens {
    static constexpr const char* LevelComplete = "level_complete";
    static constexpr const char* Game = "game";
    static constexpr const char* Categories = "pack";
    static constexpr const char* Levels = "level";
  };

  // Reads what ships with the game and waits for the remote configuration. Call it once, when the saved
  // records are loaded.
  static void Initialize() {
    InitAppConfiguration();
    InitRemoteIntake();
  }
};
