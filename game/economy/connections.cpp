// Where coins and diamonds take part in what other parts of the game do.
#include "game/economy/header/header_coin_handler.h"
#include "game/persistence/saved_properties.h"

namespace {

[[maybe_unused]] const bool isConnected = [] {
  SavedProperties::CoinBalance.changed.Add(HeaderCoinHandler::OnCoinValueChanged);
  SavedProperties::DiamondBalance.changed.Add(HeaderCoinHandler::OnDiamondValueChanged);
  return true;
}();

}  // namespace
