/*
 * Fills an item's card from its table row, waits for the picture's bundle, and carries out the
 * tap. The picture is dropped when the card is hidden and loaded again when it is shown, so
 * LoadPicture starts from OnEnable as well as from initObject. Whether the card is marked is not
 * stored but asked of the level through IsChosen, which the base class also calls. A tap therefore
 * marks the card, puts the item on, and outside design mode has the marks worked out again.
 */
#include "game/styling/tray/thumbnail_script.h"

#include "engine/core/text.h"
#include "engine/tween/interface.h"
#include "game/analytics/events/design_mode.h"
#include "game/analytics/events/item_tray.h"
#include "game/analytics/events/styling_screen.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/catalog_system/data/catalog_config.h"
#include "game/character/character_model.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/styling/sections.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/tray/tray_items.h"
#include "game/ui/cards/item_card.h"

using namespace engine;
using MyGame::Category;
using MyGame::GameVariables;

COMPONENT_DERIVED(ThumbnailScript, TrayCard,
                  (image, thumbnailBorder, greyBG, tagRecomnded, tagMusthave, seasionalIcon,
                   thumbnailCatalog),
                  (takeAction))

const std::string& ThumbnailScript::itemId() const { return table->label(); }

void ThumbnailScript::initObject(const Table& row) {
  table = &row;
  const TrayOrder::Row marks = TrayItems::Describe(row);
  // In a timed level outside design mode each item counts as free; elsewhere one does until it has
  // been unlocked by coin.
  isFreeItem = (IsTimedLevel() && !IsDesignMode()) || !QorvPlayerState::IsItemUnlockedByCoin(row.label());
  IsCatalog = marks.isInCatalogue;
  if (IsCatalog) thumbnailBorder->SetSprite(thumbnailCatalog.Get());
  seasionalIcon->SetActive(marks.isFresh);
  InitHotPerfectTag(marks.isHot, marks.isPerfect);
  greyBG->GetObject()->SetActive(CharacterModel::IsMYDCategory(row.Category));
  image->SetFraming(ItemCard::FramingOf(row.Category, MYDManager::IsMYDThumbnailTallTheme(row.Category)));
  // A card in a hidden tray stops here, and OnEnable loads its picture once it is shown.
  if (!IsActiveAndEnabled()) return;
  if (IsChosen()) HighLightThumbNail(false);
  StartRoutine(LoadPicture());
}

void ThumbnailScript::OnEnable() {
  TrayCard::OnEnable();
  // A card enabled before initObject has no row yet, and initObject then starts the loading
  // itself.
  if (table) StartRoutine(LoadPicture());
}

// A hidden picture may be packed away. Waiting for it anew holds up no frame, as showing it at once would.
void ThumbnailScript::OnDisable() {
  TrayCard::OnDisable();
  if (image) image->SetSprite(nullptr);
}

void ThumbnailScript::InitHotPerfectTag(bool isHot, bool isPerfect) {
  // ItemType and takeAction later read hot and perfect from whether these tags are active, so
  // hiding a tag for looks alone would also change the reported type and the sparkles.
  tagRecomnded->GetObject()->SetActive(isHot);
  tagMusthave->GetObject()->SetActive(isPerfect);
  if (isHot) ItemCard::UpdateHPTagColor(*tagRecomnded, "hot");
  if (isPerfect) ItemCard::UpdateHPTagColor(*tagMusthave, "perfect");
}

Routine ThumbnailScript::LoadPicture() {
  // An item without outfit info keeps an empty picture.
  const OutfitInfo* layout = GameDataManager::GetOutfitInfo(table->Category, table->label());
  if (!layout) co_return;
  auto& content = AssetBundleAPIBehaviour::Instance();
  // The condition below refers to this local and to content while the routine is suspended; both
  // live in the routine's own frame, so they last through the wait.
  const ItemCanvas canvas = GameVariables::GetCanvasByCategory(table->Category);
  // The closet shows a catalogue's item also in levels that have it from the catalogue's bundle alone.
  auto hasCome = [&, own = layout->assetBundleName, shared = CatalogConfig::BundleOf(table->label())] {
    return content.IsAssetBundleCached(canvas, own) || content.IsAssetBundleCached(canvas, shared);
  };
  if (!hasCome()) {
    co_await Until(hasCome);
    // Only a picture that had to be waited for fades in. One whose bundle is already cached skips
    // this.
    image->SetAlpha(0);
    tween::Fade(image.Get(), 1, 0.12f);
  }
  const std::string key = ItemCard::ThumbnailKey(table->label());
  co_await content.GetThumb(canvas, key, [&](Ref<Sprite> sprite) {
    if (!sprite) LogError("{} Sprite is NULL for {}", key, NameOf(canvas));
    image->SetSprite(sprite.Get());
  });
}

bool ThumbnailScript::IsChosen() const {
  // The row can still be missing here, as the base class asks from OnEnable.
  if (!table || !InGameScript::instance || !TrayItems::IsWorn(InGameScript::myEvent(), *table)) return false;
  if (!IsDesignMode() || table->Category == Category::MYDDress) return true;
  // A piece can be added again, so its card is only marked while it is worked on.
  const bool isEdited = MYDManager::Instance().mode == MYD_MODE::EDIT;
  // In EDIT mode a worn piece is marked only if its category can be customised; in other modes the
  // match with PrevCategory is enough.
  return InGameScript::instance->PrevCategory == table->Category &&
         (!isEdited || IsMYDCustomisableCategory(table->Category));
}

void ThumbnailScript::HighLightThumbNail(bool isTapped) {
  Highlight(isTapped);
  // Choosing a companion or a song takes back the choice to go without. This also runs when
  // initObject finds the item already worn, not just on a tap.
  if (table->Category == Category::Companion) RunState::goAloneCompanion = false;
  if (table->Category == Category::Music) RunState::goWithoutMusic = false;
}

const char* ThumbnailScript::ItemType() const {
  // The first match wins: an item both perfect and hot is reported as perfect, and a free one with
  // a tag by its tag.
  if (tagMusthave->GetObject()->IsActive()) return "perfect";
  if (tagRecomnded->GetObject()->IsActive()) return "hot";
  return isFreeItem ? "free" : "unlocked";
}

void ThumbnailScript::takeAction() {
  InGameScript& screen = *InGameScript::instance;
  const Category category = table->Category;
  HighLightThumbNail(true);
  screen.DismissCuratedLookCanvasCheckmark();
  screen.RefreshDoneButtons();
  // Set before takeActionFromThumbnail, so the type of this item is in place while the screen
  // handles it.
  screen.ItemType = ItemType();
  if (isFreeItem) {
    QorvFireBaseEvents::UnlockItemFree(NameOf(category), itemId());
    if (IsDesignMode()) QorvFireBaseEvents::tap_myd_free(Lower(NameOf(category)), itemId());
  }

  ThumbnailContentHolderHandler& tray = *ThumbnailContentHolderHandler::Instance;
  if (tagMusthave->GetObject()->IsActive() || tagRecomnded->GetObject()->IsActive())
    tray.EnableParticle(category, screen.IsDressUpCameraActive());
  else tray.DisableParticle(category);

  const bool isFromCloset = !tray.Shown().isShop;  // asked now: the item may lead on to another tray
  screen.takeActionFromThumbnail(*table);
  // Must come after the item is put on, since IsChosen looks at what is worn. The tap had cleared
  // the other marks, and this restores those still due.
  if (!IsDesignMode()) MarkAnew();  // what is worn beside it keeps its mark
  if (isFromCloset && Qorv::GameManager::GetItemCost(itemId()))
    QorvFireBaseEvents::TapClosetItem("tap", NameOf(category), "locked", itemId());
}
