#pragma once
// Settings of the game that are kept in the settings store.
#include "engine/settings/settings.h"

struct StoredSettings {
  // From this price in coins on, no videos are offered for an item.
  static int item_unlock_options_threshold_coins() {
    return engine::Settings::GetInt("item_unlock_options_threshold_coins", 10000);
  }
  static void Set_item_unlock_options_threshold_coins(int coins) {
    engine::Settings::SetInt("item_unlock_options_threshold_coins", coins);
  }

  // 1 once the introduction of the first start was shown.
  static int ftue_intro_shown() { return engine::Settings::GetInt("ftue_intro_shown"); }
  static void Set_ftue_intro_shown(int shown) { engine::Settings::SetInt("ftue_intro_shown", shown); }

  // The player has been to the game's social page.
  static bool FollowInstagram() { return engine::Settings::GetInt("InstagramUsed") == 1; }
  static void SetFollowInstagram(bool follows) { engine::Settings::SetInt("InstagramUsed", follows); }

  static bool IsFirstFeedback() { return engine::Settings::GetInt("is_first_feedback", 1) == 1; }
  static void SetIsFirstFeedback(bool isFirst) {
    engine::Settings::SetInt("is_first_feedback", isFirst);
    engine::Settings::Save();
  }
};
