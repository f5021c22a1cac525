// Putting an item on. Where it goes is settled when it is chosen; the sprites move when its art is there.
#include "engine/core/log.h"
#include "game/character/character_model.h"
#include "game/character/limb.h"
#include "game/character/model_stage.h"
#include "game/character/poses.h"
#include "game/character/ring_mode.h"
#include "game/character/rules/categories.h"
#include "game/character/rules/placements.h"
#include "game/character/sprites.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/items/outfit_datas.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using enum MyGame::Category;
using MyGame::GameVariables;
using MyGame::LevelType;

// --- Waiting for art ---

void CharacterModel::Await(const SpriteRenderer* layer, const std::string& item, Routine lookUp,
                           Callback arrived, Callback ended) {
  // A layer waits for one item at a time, and the latest request wins. If A is asked for and then
  // B, the art of A finds B's name here and is dropped, while B is put on when it comes.
  awaited_[layer] = item;
  AfterLookUp(this, std::move(lookUp), [=, this] {
    if (auto wanted = awaited_.find(layer); wanted != awaited_.end() && wanted->second == item) {
      // Erased before arrived runs, because putting an item on empties other layers and so changes
      // awaited_ itself.
      awaited_.erase(wanted);
      arrived();
    }
    // Also runs when the item was dropped, so that nobody waits for it in vain.
    if (ended) ended();
  });
}

void CharacterModel::Fetch(const SpriteRenderer* layer, ItemCanvas canvas, std::vector<std::string> names,
                           std::function<void(const Pictures&)> arrived, Callback ended) {
  // Shared, because the look-up fills it after this method has returned, and ifFound reads it
  // then.
  auto found = std::make_shared<Pictures>();
  auto ifFound = [=] {
    // Only the first picture is required; without it the layer keeps what it wears. Those after it
    // may be null.
    if (found->front()) arrived(*found);
  };
  // The first name is also the one by which the layer knows what it waits for, so names must not
  // be empty.
  Await(layer, names.front(), FindPictures(canvas, names, found), ifFound, std::move(ended));
}

// --- The ways in ---

void CharacterModel::LoadItem(Category category, const std::string& id, Route route) {
  LoadItem(category, id, route, GameVariables::GetCanvasByCategory(category));
}

void CharacterModel::LoadItem(Category category, const std::string& id, Route route, ItemCanvas canvas,
                              Callback ended) {
  const OutfitInfo* layout = LayoutOf(category, id);
  // An unknown id counts as ended, and nothing is claimed for it.
  if (!layout) return ended ? ended() : void();
  if (category == Filters) return LoadFilter(id, canvas);
  if (category == Ring) return LoadRing(*layout, canvas);
  // On a versus stage that shows companions, music is put on like any other item.
  if (category == Music)
    if (const VersusStage* versus = Versus(); !versus || !versus->ShowsCompanions())
      return LoadMusic(id, canvas);

  // Claimed now and not when the art arrives, so of two quick choices the later one settles the
  // look, whichever art is there first.
  const Fitting fitting = Claim(category, *layout, route);
  const SpriteRenderer* layer = TargetOf(category, fitting);
  if (!layer) return ended ? ended() : void();
  // The layout is copied, because this runs only when the art has come.
  auto putOn = [=, this, layout = *layout](const Pictures& art) {
    // The back picture follows PutOn, which removes the old one when the sprite changes.
    if (SpriteRenderer* worn = PutOn(category, *art[0], layout, fitting, route))
      BackPicture::Set(*worn, art[1].Get(), BackOrderOf(category));
  };
  const std::vector<std::string> pictures = Poses::PicturesOf(*layout, person);
  if (category == Skintone) Limb::ReadAhead(pictures.front());
  Fetch(layer, canvas, pictures, putOn, std::move(ended));
}

void CharacterModel::ApplyModelDress(Category category, const std::string& fileName, Sprite* sprite,
                                     const OutfitInfo* outfitInfo) {
  if (category == Filters && !fileName.empty())
    return LogInfo("Loaded filter asset for {}: {}", NameOf(category), fileName);
  Apply(category, sprite, outfitInfo, Route::Look);
}

void CharacterModel::ApplyDress(Category category, Sprite* sprite, const OutfitInfo* outfitInfo,
                                bool forCompanion) {
  Apply(category, sprite, outfitInfo, forCompanion ? Route::Companion : Route::Catalogue);
}

// For a sprite that is already at hand: claiming and putting on follow each other without a wait.
// A ring is still loaded by its layout, and the sprite passed in is not used.
void CharacterModel::Apply(Category category, Sprite* sprite, const OutfitInfo* layout, Route route) {
  if (!sprite || !layout) return;
  if (category == Ring) return LoadRing(*layout, ItemCanvas::Ring);
  PutOn(category, *sprite, *layout, Claim(category, *layout, route), route);
}

void CharacterModel::CheckAndApplyOutfitLayerItem(Category category, const OutfitInfo& outfitInfo) {
  const Layer layer = GetRendererForCategory(category, outfitInfo.id);
  // Only the item that is on the layer now may get its back picture.
  if (outfitInfo.backItemImage.empty() || ItemOn(layer) != outfitInfo.id) return;
  // The back picture is the only one asked for, so here it is art[0], while in LoadItem it is
  // art[1].
  Fetch(layer.Get(), GameVariables::GetCanvasByCategory(category), {Poses::PicturesOf(outfitInfo, person)[1]},
        [=](const Pictures& art) { BackPicture::Set(*layer, art[0].Get(), BackOrderOf(category)); });
}

// --- Settling where it goes ---

static void DisplaceWorn(Fitting& fitting, MyGame::Category category, const OutfitInfo& layout,
                         const EventInfo& look) {
  // The look keeps numbers, which are turned back into ids to find each layout; a slot with 0 or
  // less is passed over.
  for (MyGame::Category worn : {Accessory, Jewellery})
    for (const auto& [slot, number] : worn == Accessory ? look.GetAccList() : look.GetJwlList())
      if (const OutfitInfo* other =
              number > 0 ? GameDataManager::GetOutfitInfo(worn, EventInfo::GetMultipleItemData(worn, number))
                         : nullptr)
        Displace(fitting, category, layout, worn, *other);
}

// The look loses what the item displaces at once, so that it is scored rightly while the art is on its way; and
// nothing that was asked for earlier may still come to those layers.
Fitting CharacterModel::Claim(Category category, const OutfitInfo& layout, Route route) {
  Wearer wearer = route == Route::Companion   ? Wearer::Companion
                  : route == Route::Catalogue ? Wearer::Catalogue
                                              : Wearer::Player;
  // Only the look can belong to an opponent; the other routes keep the wearer chosen above.
  if (route == Route::Look && !IsPlayer) wearer = Wearer::Opponent;
  StylingStage* styling = route == Route::Look ? Styling() : nullptr;
  // The player may have moved on to another category: a jewel put on through the look while
  // accessories are open gets an empty fitting, and so no layer.
  const bool isShut = styling && HasSlots(category) && styling->CategoryForMultipleAsset() != category;
  // The hood of such a dress leaves no room for a head accessory.
  const bool isUnderHood =
      category == Accessory && m_isHijabDressApplied && layout.layerName == "headaccessory";
  Fitting fitting = isShut || isUnderHood ? Fitting() : FitItem(category, layout, wearer);

  if (const auto& look = Qorv::GameManager::currentPlayerEvent; look && route == Route::Look) {
    // Without a layer the new item will not be worn, so it must not push anything out of the look.
    if (wearer == Wearer::Player && fitting.layer) DisplaceWorn(fitting, category, layout, *look);
    for (const auto& slot : fitting.displaced)
      look->RemoveSpecificItem(slot.category, std::string(slot.placement));
  }
  for (LayerName name : fitting.emptied) awaited_.erase(At(name));
  // Asked for through TargetOf, since a background or a companion does not lie on fitting.layer.
  if (const SpriteRenderer* layer = TargetOf(category, fitting)) awaited_.erase(layer);
  else if (styling)
    ManageOutfitVisibilityForShoes(styling->OpenCategory(), styling->IsOutfitHiddenForCanvas());
  return fitting;
}

// Null means that the item cannot be shown now; LoadItem and PutOn then stop without touching a
// sprite.
SpriteRenderer* CharacterModel::TargetOf(Category category, const Fitting& fitting) const {
  if (category == BG) return MyGame::RingMode::canShowRingMode ? nullptr : ThisBG();
  return category == Category::Companion ? Companion() : At(fitting.layer);
}

// --- Moving the sprites ---

SpriteRenderer* CharacterModel::PutOn(Category category, Sprite& sprite, const OutfitInfo& layout,
                                      const Fitting& fitting, Route route) {
  SpriteRenderer* layer = TargetOf(category, fitting);
  if (!layer) return nullptr;
  // Emptied before the new sprite is set, so that clearing cannot take the new item away again.
  for (LayerName name : fitting.emptied) Empty(At(name));
  if (fitting.hijab) SetIsHijabApplied(*fitting.hijab);

  // Has to be compared before the sprite is replaced below.
  const bool changed = ItemOn(layer) != ItemOf(sprite);
  if (layer->sprite != &sprite) BackPicture::Set(*layer, nullptr);
  layer->sprite = &sprite;
  Place(category, *layer, layout);
  CoverOwnParts(category, layout, route);
  // Putting the same item on again leaves its mask alone, and so do the catalogue and companion
  // routes.
  if (changed && IsMaskingEnabled && (route == Route::Look || route == Route::Loose)) UpdateMask(category);
  return layer;
}

void CharacterModel::Place(Category category, SpriteRenderer& layer, const OutfitInfo& layout) {
  if (category == BG) {
    StylingStage* styling = Styling();
    // While companions are being chosen, a new background does not change the size.
    if (styling && styling->CategoryForMultipleAsset() != Category::Companion) styling->UpdateBGSize();
  } else if (category == Category::Companion) {
    layer.sortingOrder = kCompanionOrder;
    Stage()->PlaceCompanion(layer);
  } else {
    layer.sortingOrder = layout.layer;
    const bool isWings = category == Accessory && layout.placement.ends_with("wings");
    // PlaceOnModel has to stand first in this condition: it does the placing, and behind isWings
    // it would be skipped for everything else. Wings that were placed give up the order from their
    // layout for kWingsOrder, except on RudeDiza levels.
    if (PlaceOnModel(layer, layout, modelId) && isWings &&
        QorvPlayerState::GetLevelType() != LevelType::RudeDiza)
      layer.sortingOrder = kWingsOrder;
  }
}

void CharacterModel::CoverOwnParts(Category category, const OutfitInfo& layout, Route route) {
  const LevelType level = QorvPlayerState::GetLevelType();
  for (const OwnPart& own : OwnParts())
    if (own.IsCoveredBy(category, level)) Show(At(own.part), false);
  // The counterpart is in ResetSpecificAccJwl, which shows the shoe again when the legs are bare.
  if (category == Accessory && layout.placement == "legs" && level == LevelType::RudeDiza)
    Show(defaultShoe, false);
  // Neck jewellery stays out of sight under a hijab dress, though its layer keeps the sprite.
  if (category == Jewellery) Show(jewl_neck, !m_isHijabDressApplied);
  if (IsGarment(category)) {
    // While the shoes are chosen, the innerwear stands in for the garments.
    const StylingStage* styling = route == Route::Look ? Styling() : nullptr;
    // Only the look route asks the stage; on the others the innerwear is settled at once.
    if (!styling || !styling->IsOutfitHiddenForCanvas()) ShowUncoveredUndergarments();
  }
  ApplyHairRules();
}
