/*
 * Keeps the discount rules and prices an item by the video count in its row. Init takes the
 * built-in rules, and the remote ones are read into them once the remote config has loaded.
 * Lookups return a pointer into this shared list, and CalculateItemRelayCurrencyValue stores its
 * steps there.
 */
#include "game/ads/discount/handler.h"

#include <algorithm>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/resources/resources.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/services/remote_config_manager.h"
#include "game/persistence/player/qorv_player_state.h"

namespace Qorv::DiscountBonusReward {

void DefaultValuesConfig::UpdateDiscountInfoFromRemote(const std::string& value) {
  // Empty is also the default that Init fetches with; the present rules then stay.
  if (!value.empty())
    engine::Guard("discount_rv_bonus", [&] { engine::ReadJson(discountInfos, std::string_view(value)); });
}

DiscountInfo* DefaultValuesConfig::GetDiscountInfo(GameMode gameMode) {
  // The first match counts, so the order of the rules matters where their modes overlap.
  auto rule = std::ranges::find_if(discountInfos, [&](auto& rule) { return rule.Covers(gameMode); });
  return rule != discountInfos.end() ? &*rule : nullptr;
}

void Handler::Init() {
  // Must come before the remote rules, which this copy would otherwise overwrite.
  if (auto* builtIn = engine::Resources::Get<DefaultValuesConfig>("DiscountBonusRewardConfig"))
    defaultValuesConfig = *builtIn;
  RemoteConfigManager::WhenLoaded(nullptr, [] {
    defaultValuesConfig.UpdateDiscountInfoFromRemote(
        RemoteConfigManager::FetchString("discount_rv_bonus", ""));
  });
}

const DiscountInfo& Handler::Look() {
  // Static, so that the returned reference stays valid when no rule covers single player.
  static const DiscountInfo plain;
  const DiscountInfo* rule = GetDiscountInfo(GameMode::SinglePlayer);
  return rule ? *rule : plain;
}

int Handler::CalculateItemRelayCurrencyValue(const std::string& itemName, int initialItemPrice,
                                             MyGame::CurrencyType currencyType) {
  DiscountInfo* rule = GetDiscountInfo(CurrentLevel::mode);
  if (!rule) return -1;
  // Has to run before IsEmpty and the getters below, which read the steps it stores.
  rule->InitData(initialItemPrice, currencyType);
  const Table* row =
      QorvPlayerState::GetTable(MyGame::GameVariables::GetCategoryFromItemName(itemName), itemName);
  if (!row || rule->IsEmpty()) {
    engine::LogError("CalculateItemRelayCurrencyValue Exception::{} has no {}", itemName,
                     row ? "steps" : "row");
    return -1;
  }
  const int videos = row->VideoCount();
  // With 1500 coins at 25 percent there are two steps: no video gives 1500, one gives 1300, and
  // two give 1100 if the discount is applied, otherwise still 1300.
  return row->IsDiscountApplied() && videos >= rule->GetVideoCount() ? rule->GetDiscountPrice(videos)
                                                                     : rule->GetStrikeOutPrice(videos);
}

int Handler::GetTotalLevelPlayedOfAllMode() {
  using enum GameMode;
  int total = 0;
  for (GameMode mode : {SinglePlayer, Multiplayer, SpecialEvents, SpecialChallenge})
    if (CanShowDiscountVideo(mode)) total += LevelRules::GetUniqueLevelsPlayedInMode(mode);
  return total;
}

}  // namespace Qorv::DiscountBonusReward
