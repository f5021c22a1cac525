/*
 * Keeps the two offers of the store, one for coins and one for diamonds, with their progress in
 * the settings. Prepare opens a round by storing the number of videos and, for timed perks, a
 * drawn amount. CountVideo takes one video off, and once none is left the next Prepare starts a
 * new round.
 */
#include "game/economy/perks/perk.h"

#include <algorithm>

#include "engine/core/random.h"
#include "engine/settings/settings.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/constants/reward_rules.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/persistence/saved.h"

using engine::Settings;
using MyGame::CurrencyType;

Perk& Perk::Of(CurrencyType currency) {
  // Made at the first call and kept for the whole run, so previousIndex lasts from claim to claim
  // but not beyond a restart.
  static Perk coins{.currency = CurrencyType::Coin,
                    .name = "coins",
                    .placement = Placements::STORE_EARN_COIN_ID,
                    .claimTimeKey = "Last_Coin_Reward_Time",
                    .counterKey = "VideoCountForCoins",
                    .valueKey = "Current_Bridal_Perks_Coin_Value",
                    .plainAmount = Tunables::StoreWatchVideoRewardCoin,
                    .intervalSeconds = Saved::BridalPerksCoinsIntervalTime,
                    .values = RewardRules::BridalPerksRandomCoinValuesArr,
                    .isAnnouncementDue = RunState::canShowCoinRewardAnim};
  static Perk diamonds{.currency = CurrencyType::Diamond,
                       .name = "diamonds",
                       .placement = Placements::STORE_EARN_DIAMOND_ID,
                       .claimTimeKey = "Last_Diamond_Reward_Time",
                       .counterKey = "VideoCountForDiamonds",
                       .valueKey = "Current_Bridal_Perks_Diamond_Value",
                       .plainAmount = Tunables::StoreWatchVideoRewardDiamond,
                       .intervalSeconds = Saved::BridalPerksDiamondsIntervalTime,
                       .values = RewardRules::BridalPerksRandomDiamondValuesArr,
                       .isAnnouncementDue = RunState::canShowDiamondRewardAnim};
  // Anything but diamonds gets the coins.
  return currency == CurrencyType::Diamond ? diamonds : coins;
}

bool Perk::AreTimed() { return Tunables::BridalPerksOn != 0; }
// At least 1, since a stored 0 would mean that no round is under way.
int Perk::VideosNeeded() { return std::max(Saved::BridalPerksVideoCount, 1); }
int Perk::VideosLeft() const { return std::max(Settings::GetInt(counterKey), 0); }
int Perk::Amount() const { return AreTimed() ? Settings::GetInt(valueKey) : plainAmount; }

void Perk::Prepare() {
  // A round under way keeps its count and its amount, so calling this again changes neither.
  const bool isNew = VideosLeft() == 0;
  if (isNew) Settings::SetInt(counterKey, VideosNeeded());
  // A counter may date from a time without perks, when nothing was drawn.
  if (!AreTimed() || (!isNew && Amount() > 0)) return;
  const std::vector<int>& list = values();
  previousIndex = DrawOtherIndex(static_cast<int>(list.size()), previousIndex);
  // An empty list or a drawn value that is not positive falls back to the plain amount.
  const int drawn = list.empty() ? 0 : list[previousIndex];
  Settings::SetInt(valueKey, drawn > 0 ? drawn : plainAmount);
}

bool Perk::CountVideo() {
  // Stops at zero, so a further video after the last one still answers true. The count is saved at
  // once.
  Settings::SetInt(counterKey, std::max(VideosLeft() - 1, 0));
  Settings::Save();
  return VideosLeft() == 0;
}

int DrawOtherIndex(int count, int previous) {
  // The step runs from 1 to count - 1, as long as Range leaves out its upper end, so it cannot
  // land on the previous place. With 4 values and a previous 2, steps of 1, 2 and 3 give 3, 0 and
  // 1. A list of one or none gives 0, so the caller must check for an empty list.
  return count < 2 ? 0 : (previous + engine::Random::Range(1, count)) % count;
}
