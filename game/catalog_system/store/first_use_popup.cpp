/*
 * Runs the introduction from its display to its close. ShowMainPopup sets the text and starts the
 * picture's look-up, which goes on beside it and leaves the card alone when no item fits. The
 * buttons and the back key all end in CloseMainPopup, which reports, leads on and destroys the
 * popup from the callback that it gives to CloseDialog.
 */
#include "game/catalog_system/store/first_use_popup.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/analytics/events/catalogues.h"
#include "game/analytics/events/first_steps.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/devices.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/ui/cards/item_card.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using MyGame::Category;

COMPONENT(CatalogFTUEPopup, (parentPopup, descriptionText, thumbnailIcon), (CloseMainPopup))

namespace {
constexpr const char* kSource = "catalog_ftue_popup";
}

void CatalogFTUEPopup::OnCreate() {
  BackButtonScript::Answer(BackOrder::OnItsScreen, this, [this] {
    HandleBackButton();
    return true;
  });
}

void CatalogFTUEPopup::ShowMainPopup() {
  if (Devices::IsTablet()) parentPopup->SetLocalScale(glm::vec3(0.75f));
  // The layout's own text stays while the style events are open. LoadLevels asks the same
  // question, so the text and the destination agree.
  if (!StyleEventAccess::IsModeOpen()) descriptionText->SetKey("unlockcatalogdiary");
  QorvFireBaseEvents::DisplayCatalogLockedPopup("shown", "auto");
  StartRoutine(InitThumbnailIcon());
}

// A dress of the level that was chosen last, or a top, in the frame by which the tray marks it.
Routine CatalogFTUEPopup::InitThumbnailIcon() {
  CatalogConfig& config = *Qorv::GameManager::catalogConfig;
  const CatalogRows rows = config.GetCatalogDataInfoListByLevel(CurrentLevel::position, CurrentLevel::mode);
  // A top is only looked for when the level has no dress: of the rows Top, Dress the second is
  // taken. The test for the end must come before the row is read.
  auto row = std::ranges::find(rows, Category::Dress, &CatalogDataInfo::Category);
  if (row == rows.end()) row = std::ranges::find(rows, Category::Top, &CatalogDataInfo::Category);
  if (row == rows.end() || !config.CheckAssetBundleContent((*row)->catalogid)) co_return;

  const std::string id = ItemCard::ThumbnailKey((*row)->item);
  const std::string bundle = config.catalogData.GetCatalogDataStore((*row)->catalogid)->name;
  // The lambda may hold `id` and `bundle` by reference because the routine, which owns them, waits
  // here. A missing sprite is logged and hides the card.
  co_await AssetBundleAPIBehaviour::Instance().GetThumb(id, bundle, [&](Ref<Sprite> sprite) {
    if (!sprite) LogError("{} Sprite is NULL for {}", id, bundle);
    thumbnailIcon->SetSprite(sprite.Get());
    thumbnailIcon->GetObject()->Parent()->SetActive(sprite.Get() != nullptr);
  });
}

void CatalogFTUEPopup::CloseMainPopup(const std::string& buttonname) {
  // The name is copied, since the back key passes a temporary that is gone once this method
  // returns. Destroy comes last, after all that the callback still does for the popup.
  CloseDialog(GetObject(), [this, buttonname] {
    QorvFireBaseEvents::DisplayCatalogLockedPopup("tap", buttonname);
    if (buttonname == "letsgo") LoadLevels();
    GetObject()->Destroy();
  });
}

void CatalogFTUEPopup::LoadLevels() {
  const bool isVersus = StyleEventAccess::IsModeOpen();
  GoStraightTo(isVersus ? Place::style_events : Place::style_diary);
  QorvFireBaseEvents::LogChapterSelect(GameAction::tap, "unlocked", isVersus ? "multiplayer" : "singleplayer",
                                       kSource);
}
