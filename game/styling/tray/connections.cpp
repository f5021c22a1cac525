// What the lower floors ask of the tray.
#include "game/analytics/state.h"
#include "game/content/owners.h"
#include "game/economy/owners.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/persistence/owners.h"
#include "game/services/owners.h"
#include "game/styling/in_game_script.h"
#include "game/styling/pause/pause_screen.h"
#include "game/styling/tray/locked_item_panel.h"

namespace {

// Nothing happens while the screen is closed.
template <class... Args>
auto OnTheScreen(auto step) {
  return [step](Args... args) {
    if (InGameScript::instance) step(*InGameScript::instance, args...);
  };
}

[[maybe_unused]] const bool isConnected = [] {
  content::Ask().refreshThumbnails = OnTheScreen([](InGameScript& screen) { screen.RefreshThumbnails(); });
  services::Ask().askToLeaveLevel =
      OnTheScreen([](InGameScript& screen) { screen.pauseScreen->OnHomeHandler(); });
  economy::Ask().closeLockedItems = OnTheScreen([](InGameScript& screen) {
    if (screen.lockedPopUpPanel->IsActive()) screen.lockedPopUpPanel->hideLockScreen();
  });
  persistence::Ask().showVideoCount = OnTheScreen<int>([](InGameScript& screen, int videos) {
    screen.VideoCount = videos;
    screen.lockedPopUpPanel->UpdateCurrecny();
  });

  analytics::AddSource([](analytics::State& now) {
    const InGameScript* screen = InGameScript::instance.Get();
    if (!screen) return;
    if (const LockedItemCategory* item = screen->lockedItemCategory)
      now.styling.locked = {item->itemName, item->currencyType, item->currencyValue};
    now.styling.videos = screen->VideoCount;
    now.styling.itemType = screen->ItemType;
    now.styling.item = screen->currentItem;
    now.styling.lockedPanel = screen->lockedPopUpPanel->IsActive();
    now.styling.lacksCurrency = screen->lockedPopUpPanel->event_notEnoughOpen;
  });
  analytics::Ask().worn = [](MyGame::Category category) -> std::optional<analytics::Owners::Worn> {
    if (!InGameScript::instance || InGameScript::myEvent().getDressIndex(category) < 1) return std::nullopt;
    const std::string item = InGameScript::myEvent().GetOutfitID(category);
    return analytics::Owners::Worn{item, InGameScript::instance->GetItemTag(item)};
  };
  return true;
}();

}  // namespace
