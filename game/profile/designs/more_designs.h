#pragma once
// Other ways to dress the customer of the selected level, the scene "MoreDesigns". Each look is put on a model far
// from every screen's camera, and shown as her photograph.
#include <cstddef>
#include <memory>
#include <string>
#include <vector>

#include "engine/render/camera.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "game/character/model_stage.h"

class CharacterModel;
struct EventData;

class ProfilePageMoreDesigns : public engine::Component, public ModelStage {
 public:
  COMPONENT_TYPE(ProfilePageMoreDesigns)
  using Look = std::vector<std::string>;

  // At most five: those of the level's opponents or, where it has none, looks of the items that it favours.
  static std::vector<Look> BestLooks(const EventData& level);

  void onClickLeftArrow();
  void onClickRightArrow();
  void buyOpponentAssets();
  void Back();

  engine::SpriteRenderer* BackgroundOf(bool) const override { return inGameBG.Get(); }
  engine::SpriteRenderer* CompanionOf(bool) const override { return nullptr; }
  void PlaceCompanion(engine::SpriteRenderer&) override {}

 private:
  void OnCreate() override;
  void OnStart() override;
  void onClickSeeMoreOutfits(std::size_t index);
  engine::Routine loadimages();

  engine::Ref<engine::Object> stage, leftArrow, rightArrow, buyButton;
  engine::Ref<engine::Camera> camera;
  engine::Ref<engine::SpriteRenderer> inGameBG;
  engine::Ref<engine::Image> picture;
  engine::Ref<engine::Label> eventName;

  std::vector<Look> bestOutFits;
  std::size_t currentBest = 0;
  engine::Ref<CharacterModel> model;
  std::unique_ptr<engine::Sprite> photo_;
};
