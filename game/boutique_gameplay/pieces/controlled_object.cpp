/*
 * Lets a finger move, turn, scale and delete one piece. A press stores the placement and the
 * finger's place, and each movement works out a new placement from them. All placements go through
 * Place, which takes the patterns along, writes the record and shows the result, and showing
 * raises moved for the listeners. Deletion runs through the patterns first, tells the listeners,
 * and destroys the object once it has shrunk.
 */
#include "game/boutique_gameplay/pieces/controlled_object.h"

#include <algorithm>

#include "engine/core/text.h"
#include "engine/object/object.h"
#include "engine/render/camera.h"
#include "engine/render/colliders.h"
#include "engine/tween/tween.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/session/myd_manager.h"

using namespace engine;

void ControlledObjectBase::SetData(MyGame::Category kind, const design::Placement& start) {
  category = kind;
  spriteRenderer = Get<SpriteRenderer>();
  // The limits follow the scale at which the piece comes on, a saved one included: 0.5 allows 0.35
  // to 1.
  minScale = 0.7f * start.scale;
  maxScale = 2 * start.scale;
  // A thin belt is no harder to hit than a sticker.
  constexpr float kLeastSize = 0.9f;
  const Sprite& sprite = *spriteRenderer->sprite;
  // Each side is raised by itself, so a sprite of 2 by 0.4 units gets a collider of 2 by 0.9.
  GetObject()->Add<BoxCollider>()->size = glm::max(sprite.FullSize() / sprite.pixelsPerUnit, kLeastSize);
  Place(start);
  Grow(1);
}

ControlType ControlledObjectBase::SupportedControls() const {
  return MYDManager::SettingsOf(category).allowedControls;
}

// --- Its place ---

void ControlledObjectBase::Place(const design::Placement& placement) {
  // Has to run before placed_ is overwritten, as the patterns are carried by the difference
  // between the old place and the new.
  for (const auto& pattern : patternControls)
    if (pattern) pattern->Place(design::Carried(pattern->placed_, placed_, placement));
  placed_ = placement;
  if (mydAppliedItem) {
    mydAppliedItem->position = {placed_.position.x, placed_.position.y};
    mydAppliedItem->rotationZ = placed_.angle;
    mydAppliedItem->scale = placed_.scale;
  }
  Show();
}

void ControlledObjectBase::Show() {
  GetObject()->SetLocalPosition({placed_.position, 0});
  GetObject()->SetLocalRotation({0, 0, placed_.angle});
  GetObject()->SetLocalScale(glm::vec3(placed_.scale * grown_));
  moved.Raise();
}

void ControlledObjectBase::Grow(float to, std::function<void()> then) {
  // A piece deleted while it still springs up would otherwise be pulled both ways; the new tween
  // starts from the size reached so far.
  Tweens::Kill(this);
  Tween::To(this, grown_, to, 0.1f, [this](float grown) {
    grown_ = grown;
    Show();
  }).OnComplete(std::move(then));
}

// --- The finger ---

glm::vec2 ControlledObjectBase::OnModel(glm::vec2 finger) const {
  const Camera& camera = *Camera::Main();
  // A place on the screen has no depth, so the piece's own is used to bring the finger back into
  // the world, and from there into the parent's space.
  const float depth = camera.WorldToScreen(GetObject()->WorldPosition()).z;
  return glm::inverse(GetObject()->Parent()->WorldMatrix()) *
         glm::vec4(camera.ScreenToWorld({finger, depth}), 1);
}

void ControlledObjectBase::DownInput(PatternInput action, glm::vec2 finger) {
  input_ = action;
  atPress_ = placed_;
  pressedAt_ = finger;
  // Keeps the point that was gripped under the finger, so the piece does not jump to put its
  // middle there.
  mouseOffset = placed_.position - OnModel(finger);
  if (action == PatternInput::DUSTBIN) OnDelete();
  Report(action);
}

void ControlledObjectBase::HandleInput(glm::vec2 finger) {
  const glm::vec3 middle = Camera::Main()->WorldToScreen(GetObject()->WorldPosition());
  const glm::vec3 from = glm::vec3(pressedAt_, 0) - middle, to = glm::vec3(finger, 0) - middle;
  // Angle and scale are reckoned from the press and not from the last movement, so rounding does
  // not add up and a finger that returns brings the old value back.
  design::Placement next = placed_;
  if (input_ == PatternInput::MOVE && HasControl(ControlType::Move))
    next.position = OnModel(finger) + mouseOffset;
  else if (input_ == PatternInput::RORATE) next.angle = design::TurnedBy(atPress_.angle, from, to);
  else if (input_ == PatternInput::SCALE)
    next.scale = std::clamp(atPress_.scale * design::ScaleFactor(from, to), minScale, maxScale);
  else return;
  Place(next);
}

void ControlledObjectBase::Report(PatternInput action) const {
  if (!mydAppliedItem) return;
  const auto report = action == PatternInput::SCALE     ? QorvFireBaseEvents::ScaleItem
                      : action == PatternInput::RORATE  ? QorvFireBaseEvents::RotateItem
                      : action == PatternInput::DUSTBIN ? QorvFireBaseEvents::DeleteItem
                                                        : QorvFireBaseEvents::MoveItem;
  report(Lower(NameOf(category)), mydAppliedItem->itemId);
}

// --- Its end ---

void ControlledObjectBase::OnDelete() {
  // The listeners would otherwise be told twice about one piece.
  if (std::exchange(isDeleted_, true)) return;
  // The list is emptied before the loop, because each pattern's deleted event erases that pattern
  // from its garment's list, which would upset a loop over the list itself.
  for (const auto& pattern : std::exchange(patternControls, {}))
    if (pattern) pattern->OnDelete();
  deleted.Raise();
  Grow(0, [this] { GetObject()->Destroy(); });
}
