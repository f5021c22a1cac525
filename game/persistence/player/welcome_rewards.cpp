/*
 * Gives a new player the first balance and draws the variant of the welcome gift. The variant is
 * kept in the settings, so later calls return the same one.
 */
#include "game/persistence/player/welcome_rewards.h"

#include "engine/settings/settings.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/constants/formats.h"
#include "game/persistence/saved.h"

using engine::Settings;

std::string WelcomeRewards::GetWRVariant() {
  constexpr const char* key = "WR_VARIANT";
  if (Settings::Has(key)) return Settings::GetText(key);
  constexpr const char* variants[] = {"wr_base", "wr_a", "wr_b"};
  // The clock serves as the draw: a time of 1000 leaves 1 when divided by 3, which is "wr_a".
  std::string variant = variants[Formats::TimeHelper::GetCurrentEpochTime() % 3];
  Settings::SetText(key, variant);
  Settings::Save();
  GAHelper::UserProperty("custom_experiment", variant);
  return variant;
}

void WelcomeRewards::ManageWelcomeRewards() {
  if (!Saved::IsFirstRun) return;
  // Called for its effect: it draws and reports the variant on the first run.
  GetWRVariant();
  // All variants give the same at present.
  Saved::InGameCoin = Saved::InGameCoin_Base;
  Saved::InGameDiamond = Saved::InGameDiamond_Base;
  Saved::CoinBalance = Saved::InGameCoin;
  Saved::DiamondBalance = Saved::InGameDiamond;
  QorvFireBaseEvents::TryLogFtueGamestartCurrencyRewards();
}
