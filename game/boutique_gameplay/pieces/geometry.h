#pragma once
// Where a piece lies, what a finger does to it, and where its handles are. Angles are degrees, counter-clockwise.
#include <array>

#include "engine/ui/rect.h"
#include "game/gamedata/items/outfit_datas.h"
#include "game/gamedata/look/pieces.h"

namespace design {

// On the model.
struct Placement {
  glm::vec2 position{0};
  float angle = 0;  // from 0 to 360
  float scale = 1;
};

// Where a piece comes onto the model: where it was left, or else where its layout has it. That may be null.
Placement PlacementOf(MyGame::Category category, const Coordinates* layout, const MYDAppliedItem& saved);

// A pattern moves and turns with its piece, but does not grow with it.
Placement Carried(Placement pattern, const Placement& from, const Placement& to);

// A finger went from one place to another, both seen from the piece's middle on the screen. The piece's distance
// from the camera is a part of them, which calms what happens near that middle.
float ScaleFactor(glm::vec3 from, glm::vec3 to);
float TurnedBy(float angle, glm::vec2 from, glm::vec2 to);
// In whole degrees from -180 to 180.
int DisplayRotation(float angle);

// The outline of a selected piece, in the interface.
struct Frame {
  glm::vec2 middle{0}, half{0};
  float angle = 0;

  // The part of it at whose corners the handles stand: one that is upright is cut where reach ends, and keeps at
  // least so much of itself.
  Frame Within(const engine::Box& reach, float leastHalf) const;

  // Four for the size, counter-clockwise from the lower left; then one below to turn and one above to delete,
  // which on a wide frame stands at the right, beside her face. They stay within reach of the thumb, and never lie
  // on each other.
  std::array<glm::vec2, 6> Handles(float handleSize, const engine::Box& reach) const;
};

}  // namespace design
