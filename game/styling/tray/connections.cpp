// What the tray tells the reports.
#include "game/ads/discount/handler.h"
#include "game/analytics/state.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/styling/tray/watch_video_for_discount_button.h"

namespace {

// The value is not read; its initialiser registers the callbacks during static initialisation, and
// they look up the screen each time they are called.
[[maybe_unused]] const bool isConnected = [] {
  analytics::AddSource([](analytics::State& now) {
    const InGameScript* screen = InGameScript::instance.Get();
    // Without a styling screen the styling fields keep the values they came with.
    if (!screen) return;
    // The locked item is filled in only if there is one; the fields below are set either way.
    if (const LockedItemCategory* item = screen->lockedItemCategory)
      now.styling.locked = {item->itemName, item->currencyType, item->currencyValue};
    now.styling.videos = screen->VideoCount;
    now.styling.itemType = screen->ItemType;
    now.styling.item = screen->currentItem;
    now.styling.lockedPanel = screen->lockedPopUpPanel->IsActive();
    now.styling.lacksCurrency = screen->lockedPopUpPanel->event_notEnoughOpen;
  });
  analytics::AddSource([](analytics::State& now) {
    using Button = WatchVideoForDiscountButton;
    now.ads.stepButton = Button::buttonNameForEvent;
    now.ads.discountPercent = Button::discountForEvent;
    // True only if a video was watched for an item and the handler allows a discount video in the
    // current mode.
    now.ads.discount = !Button::onVideoWatchedForItem.empty() &&
                       Qorv::DiscountBonusReward::Handler::CanShowDiscountVideo(CurrentLevel::mode);
  });
  analytics::Ask().worn = [](MyGame::Category category) -> std::optional<analytics::Owners::Worn> {
    // The screen is tested before the event is read. An index below 1 means nothing is worn: 0
    // gives no value, 1 gives the item and its tag.
    if (!InGameScript::instance || InGameScript::myEvent().getDressIndex(category) < 1) return std::nullopt;
    const std::string item = InGameScript::myEvent().GetOutfitID(category);
    return analytics::Owners::Worn{item, InGameScript::instance->GetItemTag(item)};
  };
  return true;
}();

}  // namespace
