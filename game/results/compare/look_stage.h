#pragma once
// One contestant's look on a stage of its own: model, companion and background, and the camera that sees them.
//
// The interface says where the figure is seen, by a window. The camera fits her into it on every screen, and the
// background grows around her feet until it covers all above and beside.
#include <optional>

#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"
#include "engine/ui/rect.h"
#include "game/foundation/vocabulary.h"

class CharacterModel;
class OutOfFocus;

class LookStage : public engine::Component {
 public:
  COMPONENT_TYPE(LookStage)

  // Makes the model of the running level and dresses her. She waits beside the stage.
  void InitCharacterModel();
  CharacterModel& Model() const { return *model_; }
  // Gives the companion the place that belongs to her picture.
  void SetupCompanionCoordinates();

  // The camera takes the window's share of the screen's width, from top to bottom. Null: it shows nothing.
  void ShowIn(engine::Rect* window);
  // From the face of a make-up level to the whole figure.
  void StepBack() { isCloseUp_ = false; }
  void HideModelFromScreen();
  void MoveModelIn(float seconds);
  // Where an item is seen, in pixels.
  glm::vec3 ScreenPlaceOf(MyGame::Category category) const;

  // The end of a duel: light behind the winner, dusk behind the other. None: the look as it is.
  void ShowVerdict(std::optional<bool> hasWon);

  bool isPlayer = false;
  engine::Ref<engine::Camera> camera;
  engine::Ref<engine::Object> figures;  // what slides in
  engine::Ref<engine::SpriteRenderer> background, companion, winGlow;
  engine::Ref<OutOfFocus> outOfFocus;
  engine::Color loserShade;

  void OnLateUpdate() override;

 private:
  // What has to be seen, in the stage's own space.
  engine::Box Subject() const;

  engine::Ref<CharacterModel> model_;
  engine::Ref<engine::Rect> window_;
  bool isCloseUp_ = false;
};
