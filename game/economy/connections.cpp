// Where coins and diamonds take part in what other parts of the game do.
#include "game/economy/header/header_coin_handler.h"
#include "game/persistence/saved_properties.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/flights/icons.h"
#include "game/ui/flights/money_underway.h"

namespace {

using MyGame::CurrencyType;

void TellCounters(CurrencyType currency) {
  const int shown = MoneyUnderway::Shown(currency);
  if (currency == CurrencyType::Coin) HeaderCoinHandler::OnCoinValueChanged(shown);
  else HeaderCoinHandler::OnDiamondValueChanged(shown);
}

[[maybe_unused]] const bool isConnected = [] {
  SavedProperties::CoinBalance.changed.Add([](int) { TellCounters(CurrencyType::Coin); });
  SavedProperties::DiamondBalance.changed.Add([](int) { TellCounters(CurrencyType::Diamond); });
  MoneyUnderway::moved.Add(TellCounters);
  CurrencyHooks::splash.Add([] { SoundManager::Instance().PlayCoinSplash(); });
  return true;
}();

}  // namespace
