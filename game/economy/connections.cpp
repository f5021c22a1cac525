// Where coins and diamonds take part in what other parts of the game do.
#include "game/analytics/state.h"
#include "game/economy/header/header_coin_handler.h"
#include "game/economy/surprise/surprise_reward_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/persistence/saved.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/flights/icons.h"
#include "game/ui/flights/money_underway.h"

namespace {

using MyGame::CurrencyType;

// The counters get what MoneyUnderway::Shown gives, not the saved balance, so the amount that the
// change events pass is ignored below.
void TellCounters(CurrencyType currency) {
  const int shown = MoneyUnderway::Shown(currency);
  if (currency == CurrencyType::Coin) HeaderCoinHandler::OnCoinValueChanged(shown);
  else HeaderCoinHandler::OnDiamondValueChanged(shown);
}

[[maybe_unused]] const bool isConnected = [] {
  Saved::CoinBalance.changed.Add([](int) { TellCounters(CurrencyType::Coin); });
  Saved::DiamondBalance.changed.Add([](int) { TellCounters(CurrencyType::Diamond); });
  // The shown sum can also change while the balance does not, so moves refresh the counters too.
  MoneyUnderway::moved.Add(TellCounters);
  CurrencyHooks::splash.Add([] {
    if (Saved::IsSoundOn) SoundManager::Instance().PlayCoinSplash();
  });

  // Analytics gets plain pairs of currency and amount, and an empty list as long as there is no
  // config.
  analytics::Ask().surpriseRewards = [](bool bonus) {
    std::vector<analytics::Money> set;
    if (const auto* config = Qorv::GameManager::surpriseRewardConfig)
      for (const auto& entry : config->GetRewards(bonus)) set.push_back({entry.CurrencyType, entry.Amount});
    return set;
  };
  return true;
}();

}  // namespace
