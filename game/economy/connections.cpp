// Where coins and diamonds take part in what other parts of the game do.
#include "game/economy/header/header_coin_handler.h"
#include "game/persistence/saved_properties.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/flights/icons.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  SavedProperties::CoinBalance.changed.Add(HeaderCoinHandler::OnCoinValueChanged);
  SavedProperties::DiamondBalance.changed.Add(HeaderCoinHandler::OnDiamondValueChanged);
  CurrencyHooks::splash.Add([] { SoundManager::Instance().PlayCoinSplash(); });
  return true;
}();

}  // namespace
