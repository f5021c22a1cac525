#pragma once
// The control of one piece: it lies beside the piece's sprite, follows the finger, takes its patterns along and
// keeps its record in the look true. Which piece a finger means is for SelectionManager to say.
#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "engine/object/component.h"
#include "engine/render/sprite_renderer.h"
#include "game/boutique_gameplay/pieces/geometry.h"
#include "game/boutique_gameplay/session/config.h"
#include "game/character/design_piece.h"

// What a finger is doing to a piece, and what a handle is for.
enum class PatternInput { None, SCALE, RORATE, MOVE, DUSTBIN };
DESCRIBE_ENUM(PatternInput, None, SCALE, RORATE, MOVE, DUSTBIN)

class ControlledObjectBase : public engine::Component, public DesignPiece {
 public:
  MyGame::Category category = MyGame::Category::None;
  engine::Ref<engine::SpriteRenderer> spriteRenderer;
  std::shared_ptr<MYDAppliedItem> mydAppliedItem;  // shared with the look; none outside of one
  std::vector<engine::Ref<ControlledObjectBase>> patternControls;  // that lie on it
  engine::Ref<engine::SpriteRenderer> appliedOn;                   // of a pattern: its garment

  engine::Event<> moved;
  // While it is still there, and after its patterns.
  engine::Event<> deleted;

  // Takes the sprite of its object in hand, and lets it spring up. From this size it may shrink by 30 % and grow
  // to the double.
  void SetData(MyGame::Category kind, const design::Placement& start);

  const design::Placement& Placed() const { return placed_; }
  void Place(const design::Placement& placement);

  virtual ControlType SupportedControls() const;
  bool HasControl(ControlType type) const { return Allows(SupportedControls(), type); }

  // A finger went down, moved and left. Its places are pixels of the screen.
  void DownInput(PatternInput action, glm::vec2 finger);
  void HandleInput(glm::vec2 finger);
  void UpInput() { input_ = PatternInput::None; }
  PatternInput Input() const { return input_; }

  // A second call does nothing.
  void OnDelete() override;
  bool IsDeleted() const { return isDeleted_; }

 private:
  void Show();
  void Grow(float to, std::function<void()> then = {});
  void Report(PatternInput action) const;
  // A place of the screen in the space in which the piece is placed.
  glm::vec2 OnModel(glm::vec2 finger) const;

  design::Placement placed_, atPress_;
  float minScale = 0.7f, maxScale = 2;
  float grown_ = 0;  // from 0 to 1 as it comes; only what is seen, never what is saved
  PatternInput input_ = PatternInput::None;
  glm::vec2 pressedAt_{0}, mouseOffset{0};
  bool isDeleted_ = false;
};
