#pragma once
// The scene "FittingRoom": any model in any look, without a level.
//
//   build/prismavow --scene FittingRoom                  a tap dresses the model of some level from its trays
//   room->Dress("brdxl_a", {"dress_40", "hair_3"});
#include <string>
#include <vector>

#include "game/character/character_model.h"
#include "game/character/model_stage.h"

namespace engine {
class Label;
}

class FittingRoom : public engine::Component, public ModelStage {
 public:
  COMPONENT_TYPE(FittingRoom)
  engine::Ref<engine::SpriteRenderer> background, companion;
  engine::Ref<engine::Label> caption;
  engine::Ref<CharacterModel> model;

  // A new figure in place of the last one.
  void Dress(const std::string& modelId, const std::vector<std::string>& items);
  void DressAtRandom();
  bool IsDressing() const { return dressing_.IsRunning(); }

  engine::SpriteRenderer* BackgroundOf(bool) const override { return background.Get(); }
  engine::SpriteRenderer* CompanionOf(bool) const override { return companion.Get(); }
  void PlaceCompanion(engine::SpriteRenderer& picture) override;
  void OnCreate() override;
  void OnStart() override { DressAtRandom(); }

 private:
  engine::RoutineHandle dressing_;
};
