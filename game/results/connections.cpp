// What the result screen tells the reports.
#include "game/analytics/state.h"
#include "game/gamedata/items/item_price_config.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/results/look_items/asset_purchase.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/score_handler.h"

namespace {

// Runs while the program starts, which registers both sources without a call from elsewhere. The
// screens are looked up inside the callbacks, as they come and go later.
[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource([](analytics::State& now) {
    const ScoreHandlerScript* result = ScoreHandlerScript::instance.Get();
    if (!result) return;
    now.result.coinsDoubled = result->pages->isDoubleCoinsActive;
    now.result.doubledAutomatically = result->IsFromAutoDouble();
  });
  analytics::AddSource([](analytics::State& now) {
    const BuyBotLook* tile = AssetPurchase::instance ? AssetPurchase::instance->Selected() : nullptr;
    // With no popup open, no tile selected or no cost known for the item, popupLocked stays as it
    // was.
    if (const LockedItemCategory* cost = tile ? Qorv::GameManager::GetItemCost(tile->itemId) : nullptr)
      now.styling.popupLocked = {tile->itemId, cost->currencyType, cost->currencyValue};
  });
  return true;
}();

}  // namespace
