// A model comes into being, and finds the screen on which it stands.
#include "engine/audio/sound_source.h"
#include "engine/layout/layouts.h"
#include "game/character/character_model.h"
#include "game/character/model_stage.h"
#include "game/character/ring_mode.h"
#include "game/character/rules/categories.h"
#include "game/character/rules/placements.h"
#include "game/character/sprites.h"
#include "game/foundation/scenes/screens.h"

using namespace engine;

COMPONENT_DERIVED(CharacterModel, ModelLayers,
                  (modelId, person, modelPosition, IsPlayer, DisplayName, IsMaskingEnabled,
                   m_isHijabDressApplied),
                  ())

namespace {

// Each child takes the layer before its own children are visited, so the value of the topmost
// object reaches the whole tree.
void PassRenderLayerOn(const Object& parent) {
  for (Object* child : parent.Children()) {
    child->layer = parent.layer;
    PassRenderLayerOn(*child);
  }
}

}  // namespace

// For the player, "brdm_a" is made from "All_Character/Prefab/Player/brdm_a". The result is null
// if nothing could be made, or if what was made has no CharacterModel.
CharacterModel* CharacterModel::Make(const std::string& model, Object* parent, bool isPlayer) {
  Object* made = Layouts::Make(
      fmt::format("All_Character/Prefab/{}/{}", isPlayer ? "Player" : "Opponent", model), parent);
  return made ? made->Get<CharacterModel>() : nullptr;
}

// Copies the figure as it is dressed, then undresses the copy; this model keeps its clothes. Skin
// and innerwear stay on.
CharacterModel* CharacterModel::CopyBare(Object* parent) const {
  using enum Category;
  auto* copy = Object::Copy(GetObject(), parent)->Get<CharacterModel>();
  for (const EnumName& known : TypeOf<Category>().names) {
    const auto category = static_cast<Category>(known.value);
    if (IsAmong(category, {Skintone, InnerwearTop, InnerwearBottom})) continue;
    copy->Empty(copy->At(LayerOf(category)));
    for (LayerName slot : SlotsOf(category)) copy->Empty(copy->At(slot));
  }
  // The copy took over the own parts as the clothes had left them, some hidden. All are shown
  // first, and the rules for innerwear and hair follow, so that their decisions stand.
  for (const OwnPart& own : OwnParts()) Show(copy->At(own.part), true);
  copy->ShowUncoveredUndergarments();
  copy->ApplyHairRules();
  copy->RestoreGroomInstant();
  copy->ClearAllMasks();
  copy->ShowRingHand(false);
  return copy;
}

void CharacterModel::OnCreate() {
  PassRenderLayerOn(*GetObject());
  // Gives every kind of design piece an empty list from the start. IsAnyMYDItemApplied therefore
  // has to look for lists with something in them, not for keys.
  for (const EnumName& known : TypeOf<Category>().names)
    if (auto category = static_cast<Category>(known.value); IsDesignPiece(category)) mydRenderers[category];
}

void CharacterModel::OnDestroy() {
  // The flag is not the model's own and outlasts it. Left on, it would make TargetOf refuse every
  // background.
  if (isInRingMode_) MyGame::RingMode::canShowRingMode = false;
  // Whatever way out of a level the player takes, the game's own music comes back.
  if (const SoundSource* record = MusicSource(); record && record->clip) StopMusicAndResumeBgMusic();
}

// Looks for the screen again on each call until one is found, then keeps it. Null without a
// screen, and the two below are also null on a screen of another kind, which their callers test
// for.
ModelStage* CharacterModel::Stage() const {
  if (!stage_) stage_ = dynamic_cast<Component*>(OpenScreen<ModelStage>());
  return dynamic_cast<ModelStage*>(stage_.Get());
}
StylingStage* CharacterModel::Styling() const { return dynamic_cast<StylingStage*>(Stage()); }
VersusStage* CharacterModel::Versus() const { return dynamic_cast<VersusStage*>(Stage()); }
