/*
 * Turns the records of the current look into sprite objects on the model, and takes them out of
 * both when they are deleted. One call ties new patterns to a garment, starts the loads for
 * records not met before, and leaves it to a single routine to put the pieces on from the front of
 * a queue. Pattern ids live in the look, on the record of their garment or in the dress's own
 * list, so the saved design and the model read the same data. Changes merely set a flag, and the
 * late update answers it with one new stacking of orders and masks.
 */
#include "game/boutique_gameplay/model/design_on_model.h"

#include <algorithm>
#include <map>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/object/object.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/model/cutouts.h"
#include "game/boutique_gameplay/pieces/draw_order.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/boutique_gameplay/pieces/sticker_control.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/character/character_model.h"
#include "game/character/sprites.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"

using namespace engine;
using enum MyGame::Category;

namespace {

// Garments come before what lies on them.
constexpr MyGame::Category kPieces[] = {MYDSleeve, MYDTrail, MYDCutout,  MYDDraping,
                                        MYDCollar, MYDBelt,  MYDSticker, MYDPattern};

// A current event has to be set before anything here runs, since the pointer is followed unasked.
EventInfo& Look() { return *Qorv::GameManager::currentPlayerEvent; }

// Hands out a copy of the list, so a caller may change the look while it goes through the records.
// Null records and item ids below 1 are dropped, and a category without an entry gives an empty
// list.
std::vector<EventInfo::Piece> RecordsOf(MyGame::Category category) {
  const auto list = std::ranges::find(Look().mydItems(), category, &MYDCategoryItems::category);
  auto records = list == Look().mydItems().end() ? std::vector<EventInfo::Piece>() : list->items;
  std::erase_if(records, [](const auto& record) { return !record || record->itemId < 1; });
  return records;
}

// Searches the records and not the model, so a pattern of a saved design counts as laid even while
// its garment still waits for art.
bool IsLaid(const std::string& patternId) {
  for (MyGame::Category category : kPieces)
    for (const auto& record : RecordsOf(category))
      if (std::ranges::count(record->patternItemsInstanceIds, patternId)) return true;
  return std::ranges::count(Look().patternItemsInstanceIdsForMYDDressing, patternId) > 0;
}

bool IsCloth(MyGame::Category category) {
  return category != MYDCutout && category != MYDSticker && category != MYDPattern;
}

// Patterns show only inside their garment's shape.
void MaskPatterns(const SpriteRenderer& garment, int garmentOrder) {
  // Each restacking comes through here again, so a mask that is already there is used anew instead
  // of adding a second one.
  auto* mask = garment.GetObject()->GetOrAdd<SpriteMask>();
  mask->sprite = garment.sprite;
  mask->alphaCutoff = 0.9f;  // without the shadow on the floor
  mask->customRange = true;
  // The dress at order 30 gets a mask over 31 to 50, which leaves the garment itself out and takes
  // in its patterns.
  std::tie(mask->backOrder, mask->frontOrder) = design::GetCustomRangeForPatternMask(garmentOrder);
}

}  // namespace

void MYDGameplayManager::OnCreate() {
  Instance = this;
  model_ = Get<CharacterModel>();
  cutouts_ = model_->mydDress->GetObject()->Add<MultiCutoutManager>();
  // The dress takes holes from the start; patterns laid on it join as targets when they are put
  // on.
  cutouts_->AddTarget(*model_->mydDress);
}

// --- Patterns and their garments ---

ControlledObjectBase* MYDGameplayManager::ControlOf(const SpriteRenderer* garment) {
  return garment ? garment->Get<ControlledObjectBase>() : nullptr;
}

// The reference leads into the look itself: adding or erasing an id here changes the design that
// is saved.
std::vector<std::string>& MYDGameplayManager::PatternsOn(const SpriteRenderer& garment) {
  const ControlledObjectBase* piece = ControlOf(&garment);
  return piece ? piece->mydAppliedItem->patternItemsInstanceIds
               : Look().patternItemsInstanceIdsForMYDDressing;
}

// The dress is asked first, then the pieces on the model, so a garment whose art is late or failed
// is not found.
SpriteRenderer* MYDGameplayManager::GarmentOf(const std::string& patternId) const {
  if (std::ranges::count(PatternsOn(*model_->mydDress), patternId)) return model_->mydDress.Get();
  for (const auto& piece : CurrentItems)
    if (std::ranges::count(PatternsOn(*piece->spriteRenderer), patternId)) return piece->spriteRenderer.Get();
  return nullptr;
}

std::vector<PatternSubControlData> MYDGameplayManager::GetMYDPatternSupportedRenderers() const {
  std::vector<PatternSubControlData> garments;
  if (Look().MYDDress > 0) garments.push_back({model_->mydDress, MYDDress});
  for (const auto& [category, pieces] : model_->mydRenderers)
    for (const auto& piece : pieces)
      if (MYDManager::SettingsOf(category).applyPatternToItems) garments.push_back({piece, category});
  return garments;
}

SpriteRenderer* MYDGameplayManager::SelectedPatternParent() const {
  // A deleted garment stays for a moment while it shrinks, so its flag has to be asked too, or a
  // new pattern could be laid on a piece that is going.
  const ControlledObjectBase* piece = ControlOf(patternParentSprite.Get());
  return (piece && !piece->IsDeleted() ? patternParentSprite : model_->mydDress).Get();
}

// At the tap, not when its art comes: by then another garment may be chosen.
void MYDGameplayManager::LayNewPatterns() {
  for (const Record& pattern : RecordsOf(MYDPattern)) {
    // Patterns that were handled before or belong to a saved design keep the garment they have.
    if (handled_.contains(pattern) || IsLaid(pattern->instanceId)) continue;
    const SpriteRenderer& garment = *SelectedPatternParent();
    // The id goes in before the report, so the count sent there includes this pattern: the first
    // one on a garment reports 1.
    PatternsOn(garment).push_back(pattern->instanceId);
    const ControlledObjectBase* piece = ControlOf(&garment);
    QorvFireBaseEvents::MYDPattern(Lower(NameOf(piece ? piece->category : MYDDress)),
                                   piece ? ItemOn(piece->spriteRenderer) : Look().GetOutfitID(MYDDress),
                                   fmt::format("MYDPattern_{}", pattern->itemId),
                                   static_cast<int>(PatternsOn(garment).size()));
  }
}

// --- Putting on ---

void MYDGameplayManager::ApplyMYDItemsFromEventInfo() {
  // This has to come before the art is asked for, because that step marks the records as handled
  // and the new patterns would then be passed over here.
  LayNewPatterns();
  AskForMissingArt();
  // A routine that still runs also reaches entries added behind it, so a second one is not
  // started; two would take from the same queue.
  if (!IsApplying()) applying_ = StartRoutine(ApplyMissing());
}

// All at once, so that their pages are unpacked side by side.
void MYDGameplayManager::AskForMissingArt() {
  for (Category category : kPieces)
    for (const Record& record : RecordsOf(category)) {
      // Records are told apart by pointer, so the same item worn twice makes two pieces. The set
      // also keeps each record alive, so a later one cannot turn up at the same address and be
      // taken for it. A record stays in the set even if its art fails, and is not asked for again.
      if (!handled_.insert(record).second) continue;
      const std::string item = EventInfo::GetMultipleItemData(category, record->itemId);
      const OutfitInfo* layout = LayoutOf(category, item);
      if (!layout) continue;
      // The callback below keeps this reference. A deque leaves references to its other elements
      // valid when entries are added at the back or popped at the front, which a vector would not.
      Coming& piece = coming_.emplace_back(Coming{category, record, layout});
      piece.loading = StartRoutine(AssetBundleAPIBehaviour::Instance().GetContentPiece(
          MyGame::GameVariables::GetCanvasByCategory(category), item,
          [&piece](Ref<Sprite> art) { piece.art = art; }));
    }
}

// In the order of the look, whichever art comes first.
Routine MYDGameplayManager::ApplyMissing() {
  for (; !coming_.empty(); coming_.pop_front()) {
    const Coming& piece = coming_.front();
    // If the second piece's art comes first, it waits in its entry until the first piece is done.
    // The entry is popped after this wait, so the load still has a place to write to.
    co_await piece.loading;
    // The record may have left the look during the load, for instance when the dress was taken
    // off, and must not come onto the model then.
    if (piece.art && std::ranges::count(RecordsOf(piece.category), piece.record))
      ApplyMYDItemFromSaved(piece.category, *piece.art, *piece.layout, piece.record);
  }
}

void MYDGameplayManager::ApplyMYDItemFromSaved(Category category, Sprite& sprite, const OutfitInfo& layout,
                                               Record record) {
  // A pattern finds its garment through the id laid earlier. Without that garment on the model it
  // is not put on, though its record stays in the look.
  SpriteRenderer* garment = category == MYDPattern ? GarmentOf(record->instanceId) : nullptr;
  if (category == MYDPattern && !garment) return;

  Object* object = Object::Make(record->instanceId, GetObject());
  object->layer = GetObject()->layer;
  auto* renderer = object->Add<SpriteRenderer>();
  renderer->sprite = &sprite;
  model_->mydRenderers[category].emplace_back(renderer);

  // The type chosen here is what Restack later looks for when it refreshes sticker masks.
  const bool isMaskedSticker = category == MYDSticker && layout.ApplyWithMasking;
  ControlledObjectBase* piece =
      isMaskedSticker ? object->Add<StickerControl>() : object->Add<ControlledObjectBase>();
  // Record, garment and listeners are set before SetData, because SetData already writes the
  // placement into the record and raises moved, which asks for the restacking that gives the new
  // piece its order.
  piece->mydAppliedItem = record;
  piece->appliedOn = garment;
  piece->moved.Add(this, [this] { hasChanged_ = true; });
  piece->deleted.Add(this, [this, piece] { RemoveThisPattern(*piece); });
  piece->SetData(category, design::PlacementOf(category, layout.GetCoordinates(model_->modelId), *record));
  CurrentItems.emplace_back(piece);

  // A pattern on the dress becomes a target for the cutouts, while one on another piece is listed
  // with that piece's control, which carries it along and deletes it.
  if (category == MYDCutout) cutouts_->AddCutout(*renderer);
  if (ControlledObjectBase* below = ControlOf(garment)) below->patternControls.emplace_back(piece);
  else if (garment) cutouts_->AddTarget(*renderer);

  if (SelectionManager::Instance->Select(*piece) && piece->SupportedControls() == ControlType::Adjustable)
    MYDToastManager::Tell(MYDStringConstants::MYD_Toast_Customise,
                          fmt::format("customise_{}", NameOf(category)));
}

// --- Taking off ---

void MYDGameplayManager::RemoveThisPattern(ControlledObjectBase& piece) {
  // Runs for any kind of piece, from its deleted event, while the object still exists. The id is a
  // reference into the record, which the piece itself keeps alive to the end of this method.
  const std::string& id = piece.mydAppliedItem->instanceId;
  if (piece.appliedOn) {
    std::erase(PatternsOn(*piece.appliedOn), id);
    if (ControlledObjectBase* below = ControlOf(piece.appliedOn.Get()))
      std::erase(below->patternControls, &piece);
  }
  std::erase(CurrentItems, &piece);
  std::erase(model_->mydRenderers[piece.category], piece.spriteRenderer);
  Look().RemoveMYDItem(piece.category, piece.mydAppliedItem);
  hasChanged_ = true;
  if (auto* styling = OpenScreen<StylingScreen>()) styling->HandleClearButtonAfterDelete();
}

// --- Orders and masks ---

void MYDGameplayManager::OnLateUpdate() {
  // The remembered sprite starts out null, so the first dress to appear counts as a change as
  // well.
  if (dress_ != model_->mydDress->sprite) {
    dress_ = model_->mydDress->sprite;
    hasChanged_ = true;
    // With the dress go the pieces that never came onto the model, too.
    if (Look().MYDDress < 1) {
      // Emptying the records also stops pieces that still wait for art, since ApplyMissing looks
      // for each record again before it puts it on.
      for (Category category : kPieces) Look().ClearMYD(category);
      Look().patternItemsInstanceIdsForMYDDressing.clear();
    }
  }
  // The flag is lowered before the work, so a change raised during Restack is kept for the next
  // frame, and many changes within one frame cost a single pass.
  if (std::exchange(hasChanged_, false)) Restack();
}

// Orders follow from the order of the look alone, so a design that is opened again is stacked as it was left.
void MYDGameplayManager::Restack() {
  std::vector<SpriteRenderer*> cloth;
  if (dress_) cloth.push_back(model_->mydDress.Get());
  for (const auto& [category, pieces] : model_->mydRenderers) {
    // Patterns take their order from their garment, so they wait for the second loop, when the
    // garments have theirs.
    if (category == MYDPattern) continue;
    const std::string layerName = MyGame::GameVariables::GetCategoryName(category);
    for (int below = 0; const auto& piece : pieces) {
      // With the layer name "mydbelt" the first belt gets 630 + 20 = 650 and the second 670. From
      // the nineteenth on they share 1010, which keeps them below the sleeves.
      piece->sortingOrder = design::GetBaseSortingOrderFor(layerName, below++);
      // A garment that has lost its last pattern is not met in the second loop, so its mask is
      // moved along with its order here.
      if (piece->Get<SpriteMask>()) MaskPatterns(*piece, piece->sortingOrder);
      if (IsCloth(category)) cloth.push_back(piece.Get());
    }
  }

  // Counts the patterns met so far on each garment; a garment not seen before starts at 0.
  std::map<const SpriteRenderer*, int> patternsOn;
  for (const auto& piece : CurrentItems) {
    // Needs the finished list of cloth and the new orders, hence after the first loop.
    if (auto* sticker = dynamic_cast<StickerControl*>(piece.Get())) sticker->RefreshStickerMask(cloth);
    const SpriteRenderer* garment = piece->appliedOn.Get();
    if (!garment) continue;
    const int garmentOrder = ControlOf(garment) ? garment->sortingOrder : design::kDressOrder;
    // On the dress the first pattern gets 30 + 1 + 1 = 32 and the second 33. The nineteenth and
    // later ones share 50, the last order that the mask covers.
    piece->spriteRenderer->sortingOrder = design::PatternOrder(garmentOrder, patternsOn[garment]++);
    MaskPatterns(*garment, garmentOrder);
    piece->spriteRenderer->maskInteraction = MaskInteraction::VisibleInside;
  }
}
