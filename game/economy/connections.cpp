// Where coins and diamonds take part in what other parts of the game do.
#include "game/economy/header/header_coin_handler.h"
#include "game/persistence/saved_properties.h"

namespace {

// A change of a balance reaches every counter.
void Follow(const auto& balance, void (*show)(int)) {
  if constexpr (requires { balance.changed; }) balance.changed.Add(show);
}

[[maybe_unused]] const bool isConnected = [] {
  Follow(SavedProperties::CoinBalance, HeaderCoinHandler::OnCoinValueChanged);
  Follow(SavedProperties::DiamondBalance, HeaderCoinHandler::OnDiamondValueChanged);
  return true;
}();

}  // namespace
