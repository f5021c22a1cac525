// Taking items off.
#include "engine/core/log.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/ring_mode.h"
#include "game/character/rules/categories.h"
#include "game/character/rules/placements.h"
#include "game/character/sprites.h"
#include "game/foundation/constants/run_state.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;
using enum MyGame::Category;

// With its back picture, its mask and whatever was still on its way there.
void CharacterModel::Empty(SpriteRenderer* layer) {
  // Comes before the test for a sprite, because a layer that is still bare may have an item on its
  // way; without its entry in awaited_, Await drops that item when the art arrives.
  if (layer) awaited_.erase(layer);
  if (!HasSprite(layer)) return;
  layer->sprite = nullptr;
  BackPicture::Set(*layer, nullptr);
  for (Category masked : {Dress, Top, Bottom, Hair, Accessory})
    if (layer == At(LayerOf(masked))) UpdateMask(masked);
}

// A category with slots loses one item, by way of the look; for the others the layer is emptied
// and the look is not touched here.
void CharacterModel::ResetModelDress(Category category, bool alsoSkin) {
  LogInfo("ResetModelDress - Category = {}", NameOf(category));
  if (HasSlots(category)) return TakeOffLast(category);
  StylingStage* styling = Styling();
  switch (category) {
    case InnerwearTop:
    case InnerwearBottom: return;
    // Without alsoSkin nothing happens, so a general reset does not leave the figure without a
    // body.
    case Skintone: return alsoSkin ? Empty(body.Get()) : void();
    case Category::Companion: return Empty(Companion());
    case Music: return ClearMusic();
    case Filters: return ClearFilter();
    case Ring: return ClearRingItem();
    case BG:
      // A background still on its way would otherwise replace the default one later.
      awaited_.erase(ThisBG());
      if (styling && !MyGame::RingMode::canShowRingMode) styling->SetDefaultBg();
      return LogInfo("ResetModelDress - BG reset to default");
    default: break;
  }

  // Both layers must be bare before UncoverOwnParts runs, since it judges by the sprites that are
  // left.
  Empty(At(LayerOf(category)));
  Empty(At(NeighbourOf(category)));
  if (category == Dress) {
    if (styling) styling->SetHijabApplied(false);
    SetIsHijabDressApplied(false);
  }
  UncoverOwnParts(category);
  // The groom of the run takes the place of the one taken off; -1 means that there is none.
  if (category == Groom && RunState::CurrentGroom != -1) LoadGroom(RunState::CurrentGroom);
  if (IsMYDCategory(category)) ClearDesign(category);
}

void CharacterModel::UncoverOwnParts(Category category) {
  const MyGame::LevelType level = QorvPlayerState::GetLevelType();
  // An own part that this category covered returns only if nothing else hides it: neither its
  // coveredBy category nor Face may still have a sprite that covers it on this kind of level.
  for (const OwnPart& own : OwnParts()) {
    auto stillCovers = [&](Category other) {
      return own.IsCoveredBy(other, level) && HasSprite(At(LayerOf(other)));
    };
    if (own.IsCoveredBy(category, level))
      Show(At(own.part), !stillCovers(own.coveredBy) && !stillCovers(Face));
  }
  // What a close-up has faded away must not hide the next item.
  if (IsGarment(category) || category == Groom) Restore(At(LayerOf(category)));
  if (IsGarment(category)) ShowUncoveredUndergarments();
  ApplyHairRules();
}

// The skin is not taken off but replaced by the default one.
void CharacterModel::ClearAccessory(Category category) {
  if (category == Skintone) LoadModelPose(GameDatas::defaultSkintone);
  else ResetModelDress(category);
}

void CharacterModel::TakeOffLast(Category category) {
  const auto look = Qorv::GameManager::currentPlayerEvent;
  const OutfitInfo* layout =
      look ? GameDataManager::GetOutfitInfo(category, look->GetOutfitID(category)) : nullptr;
  if (!layout) return LogInfo("No data");
  // The look and the layers are two records of the same item, and both have to lose it. The layout
  // supplies the placement by which each finds it.
  look->RemoveSpecificItem(category, layout->placement);
  ResetSpecificAccJwl(category, layout->placement);
  // ResetSpecificAccJwl does this itself for "head_neck", but not for "neck".
  if (category == Accessory && layout->placement == "neck") TakeOffHijab();
  ApplyHairRules();
}

// Clears the layers only; a caller that wants the item gone from the look as well removes it
// there, as TakeOffLast does.
void CharacterModel::ResetSpecificAccJwl(Category category, const std::string& placement) {
  for (LayerName slot : SlotsOf(category, placement)) Empty(At(slot));
  if (category != Accessory) return;
  // CoverOwnParts hid the default shoe when the item for the legs went on.
  if (placement == "legs" && QorvPlayerState::GetLevelType() == MyGame::LevelType::RudeDiza)
    Show(defaultShoe, true);
  if (placement == "head_neck") TakeOffHijab();
  if (placement == "head") ApplyHairRules();
}

// The piercing stays on. As above, the look is not changed.
void CharacterModel::ResetAllAccJwl(Category category) {
  for (LayerName slot : SlotsOf(category))
    if (slot != &ModelLayers::jewl_piercing) Empty(At(slot));
  if (category == Accessory) TakeOffHijab();
}
