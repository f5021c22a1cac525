// What a model wears, and where.
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/rules/categories.h"
#include "game/character/rules/placements.h"
#include "game/character/sprites.h"
#include "game/foundation/constants/run_state.h"

using namespace engine;
using enum MyGame::Category;
using L = ModelLayers;

// Tells what the figure wears and where, and shifts its drawing order. Most questions start from a
// category, which GetRendererForCategory turns into a layer; the background and the companion come
// from the stage instead and are null without one. GetUsedItem and the Applied functions read item
// ids off the layers. UpdateList gathers the slot objects that the bounce animation uses.
SpriteRenderer* CharacterModel::ThisBG() const {
  const ModelStage* stage = Stage();
  return stage ? stage->BackgroundOf(IsPlayer) : nullptr;
}

SpriteRenderer* CharacterModel::Companion() const {
  const ModelStage* stage = Stage();
  // For a player whose companion goes alone on the versus stage, the stage is asked with false,
  // just as for an opponent.
  const bool isAlone = RunState::goAloneCompanion && Versus();
  return stage ? stage->CompanionOf(IsPlayer && !isAlone) : nullptr;
}

SpriteRenderer* CharacterModel::GetRendererForCategory(Category category, const std::string& itemName) const {
  if (category == BG) return ThisBG();
  if (category == Category::Companion) return Companion();
  // Callers must expect null for these categories, as well as for a layer that the figure lacks.
  if (IsAmong(category, {Skintone, InnerwearTop, InnerwearBottom, Ring})) return nullptr;
  // A category with slots can have several items on, so a named item is sought in each slot first.
  // If no slot holds it, the category's own layer is returned.
  if (!itemName.empty())
    for (LayerName slot : SlotsOf(category))
      if (ItemOn(At(slot)) == itemName) return At(slot);
  return At(LayerOf(category));
}

std::string CharacterModel::GetUsedItem(Category category) const {
  // For these the answer is empty whatever is worn.
  if (IsAmong(category, {Accessory, Rudedizaface, Wheelchair, Crown, InnerwearTop, InnerwearBottom}))
    return {};
  std::string items = ItemOn(At(LayerOf(category)));
  // Pieces are joined with commas: "a" on the layer and pieces "b" and "c" give "a,b,c". Without
  // an item on the layer the text starts with "b".
  for (SpriteRenderer* piece : PiecesOf(category))
    if (piece->sprite) items += (items.empty() ? "" : ",") + piece->sprite->name;
  return items;
}

std::string CharacterModel::AppliedAccessoryID() const { return ItemOn(acc_body); }
std::string CharacterModel::AppliedBottomID() const { return ItemOn(bottom); }
std::string CharacterModel::AppliedDressID() const { return ItemOn(dress); }
std::string CharacterModel::AppliedTopID() const { return ItemOn(top); }
std::string CharacterModel::AppliedRudeDizaFaceID() const { return ItemOn(rudedizaface_eyes); }

glm::vec3 CharacterModel::GetItemPosition(Category category, bool local) const {
  const SpriteRenderer* layer = category == Category::Companion ? Companion()
                                : category == Rudedizaface      ? defaultEyes.Get()
                                : IsMYDCategory(category)       ? mydDress.Get()
                                                                : At(LayerOf(category));
  // A missing ring layer gives the origin, while other missing layers fall back to the figure's
  // own position.
  if (category == Ring && !layer) return glm::vec3(0);
  if (category == Category::Companion && IsPlayer && RunState::goAloneCompanion && Versus()) layer = nullptr;
  const Object& object = layer ? *layer->GetObject() : *GetObject();
  glm::vec3 place = local ? object.LocalPosition() : object.WorldPosition();

  // Such a stage needs no correction, so the factors below are skipped.
  if (const VersusStage* versus = Versus(); versus && versus->HasTruePositions()) return place;
  const bool isLarge = modelId.find("brdxl_a") != modelId.npos;
  // Only x is scaled. A shoe at x 0.5 on an ordinary player's figure is reported at 1.5, and on a
  // large one at -0.1.
  if (category == Shoes) place.x *= IsPlayer ? (isLarge ? -0.2f : 3.0f) : (isLarge ? 2.3f : 1.1f);
  if (category == Eyes) place.x *= IsPlayer ? (isLarge ? 2.2f : 3.1f) : (isLarge ? -0.2f : -1.2f);
  return place;
}

void CharacterModel::SetDressUpItemLayer(Category category, int layer) {
  if (IsAmong(category, {Wheelchair, Crown, InnerwearTop, InnerwearBottom, MYDDress})) return;
  SetOrder(At(LayerOf(category)), layer);
  if (category != Rudedizaface) return;
  SetOrder(rudedizaface_lips, layer);
  // The hair piece goes one step above the eyes and lips: layer 20 puts it at 21.
  SetOrder(rudedizaface_hair, layer + 1);
}

void CharacterModel::RaiseLayers(int by) {
  // Layers at or below the order of the wings stay where they are.
  for (SpriteRenderer* layer : GetObject()->GetAllInChildren<SpriteRenderer>())
    if (layer->sortingOrder > kWingsOrder) layer->sortingOrder += by;
  // The wings get a fixed order, so repeated calls do not lift them with the rest.
  SetOrder(acc_wings, kWingsOrder);
  for (SpriteMask* mask : GetObject()->GetAllInChildren<SpriteMask>()) {
    // The ranges move with the garments, or the masks would no longer enclose them: 8 to 13 raised
    // by 100 becomes 108 to 113.
    mask->backOrder += by;
    mask->frontOrder += by;
  }
}

void CharacterModel::UpdateList() {
  // Leaves out slots that the figure lacks and those listed as still, which therefore do not
  // bounce.
  auto gather = [this](Category category, std::initializer_list<LayerName> still) {
    std::vector<Ref<Object>> slots;
    for (LayerName slot : SlotsOf(category))
      if (At(slot) && std::ranges::count(still, slot) == 0) slots.emplace_back(At(slot)->GetObject());
    return slots;
  };
  AllAcc = gather(Accessory, {&L::acc_wings, &L::acc_headwings, &L::acc_handleg});
  AllJwl = gather(Jewellery, {&L::jewl_piercing});
  AllRudedizaface = gather(Rudedizaface, {});
}
