#pragma once
// The pieces of the running level's look on its model. The look is what counts: a tap in the tray adds a record
// to it, a saved design brings many, and both come onto the model in the same way.
#include <deque>
#include <set>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/boutique_gameplay/pieces/controlled_object.h"

class CharacterModel;
class EventInfo;
class MultiCutoutManager;

// A garment on which patterns may be laid.
struct PatternSubControlData {
  engine::Ref<engine::SpriteRenderer> spriteRenderer;
  MyGame::Category category;
};

// Beside the CharacterModel.
class MYDGameplayManager : public engine::Component {
 public:
  using Category = MyGame::Category;
  static inline engine::Ref<MYDGameplayManager> Instance;

  // In the order in which they came.
  std::vector<engine::Ref<ControlledObjectBase>> CurrentItems;

  // Puts on the pieces of the look that are not there yet, each when its art has come. One whose art does not
  // come is left out, and stays in the look.
  void ApplyMYDItemsFromEventInfo();
  bool IsApplying() const { return applying_.IsRunning(); }

  // The base dress, then the pieces that take patterns.
  std::vector<PatternSubControlData> GetMYDPatternSupportedRenderers() const;
  // The garment that gets new patterns: the one that was chosen while it is there, else the base dress.
  engine::SpriteRenderer* SelectedPatternParent() const;
  void PatternParentSelected(engine::SpriteRenderer* garment) { patternParentSprite = garment; }

  void OnCreate() override;
  void OnLateUpdate() override;

 private:
  using Record = std::shared_ptr<MYDAppliedItem>;
  // A piece that waits for its art, or for those before it.
  struct Coming {
    Category category;
    Record record;
    const OutfitInfo* layout;
    engine::Ref<engine::Sprite> art = {};
    engine::RoutineHandle loading = {};
  };

  // The control beside a renderer; null for the base dress.
  static ControlledObjectBase* ControlOf(const engine::SpriteRenderer* garment);
  // The ids of the patterns on a garment, in the look.
  static std::vector<std::string>& PatternsOn(const engine::SpriteRenderer& garment);
  // Null when the pattern's garment is not on the model.
  engine::SpriteRenderer* GarmentOf(const std::string& patternId) const;

  void LayNewPatterns();
  void AskForMissingArt();
  engine::Routine ApplyMissing();
  void ApplyMYDItemFromSaved(Category category, engine::Sprite& sprite, const OutfitInfo& layout,
                             Record record);
  void RemoveThisPattern(ControlledObjectBase& piece);
  // Drawing orders and masks, anew from what is on the model.
  void Restack();

  engine::Ref<CharacterModel> model_;
  engine::Ref<MultiCutoutManager> cutouts_;
  engine::Ref<engine::SpriteRenderer> patternParentSprite;
  engine::Ref<engine::Sprite> dress_;  // as it was when the masks were made
  std::set<Record> handled_;
  std::deque<Coming> coming_;
  engine::RoutineHandle applying_;
  bool hasChanged_ = false;
};
