/*
 * Draws the selection around the current piece and passes presses on its handles to
 * SelectionManager. Each late update asks for the selected piece and its input, decides which
 * handles may show, and measures the piece's frame in interface units. The outline takes the whole
 * frame, while the handles take the part within reach. No selection is stored here, so the frame
 * follows the piece however it was moved.
 */
#include "game/boutique_gameplay/pieces/handles.h"

#include "engine/object/object.h"
#include "engine/render/camera.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"

using namespace engine;

COMPONENT(CornerTouchDetection, (input, Selection), ())
COMPONENT(RotattionUI, (rotationText), ())
COMPONENT(PieceFrame, (outline, reach, controls, rotationUi), ())

namespace {

// Any action other than scaling or turning is taken for the delete handle.
ControlType NeededFor(PatternInput action) {
  return action == PatternInput::SCALE    ? ControlType::Scale
         : action == PatternInput::RORATE ? ControlType::Rotate
                                          : ControlType::Delete;
}

}  // namespace

void CornerTouchDetection::OnPress(const Pointer& finger) {
  // The mark stays on for as long as the piece has an input, and the late update takes it off
  // afterwards.
  Selection->SetActive(true);
  SelectionManager::Instance->Press(input, finger);
}

void RotattionUI::SetRotation(int degrees) { rotationText->SetText(std::to_string(degrees) + "°"); }

design::Frame PieceFrame::Around(const ControlledObjectBase& piece, float leastHalf) const {
  const design::Placement& placed = piece.Placed();
  // Goes from the piece's parent space to the world, on to the screen, and from there into this
  // object's rectangle.
  auto seen = [&](glm::vec2 onModel) {
    const glm::vec3 world = piece.GetObject()->Parent()->WorldMatrix() * glm::vec4(onModel, 0, 1);
    return GetObject()->GetRect()->ToLocal({glm::vec2(Camera::Main()->WorldToScreen(world)), 0});
  };
  const Sprite& sprite = *piece.spriteRenderer->sprite;
  const glm::vec2 half = sprite.FullSize() / sprite.pixelsPerUnit * placed.scale / 2.f;
  const glm::vec2 middle = seen(placed.position);
  // The half size is the distance between two projected points, so it follows the camera's zoom. A
  // tiny piece still gets a frame of the least size.
  return {middle, glm::max(seen(placed.position + half) - middle, leastHalf), placed.angle};
}

void PieceFrame::OnLateUpdate() {
  const ControlledObjectBase* piece = SelectionManager::Instance->Current();
  // Around needs both the sprite and a camera, so without either the piece is treated as not
  // selected.
  if (piece && !(piece->spriteRenderer->sprite && Camera::Main())) piece = nullptr;
  const PatternInput action = piece ? piece->Input() : PatternInput::None;

  // While one handle is held, or the piece itself, the others make way.
  for (const auto& handle : controls) {
    if (action == PatternInput::None) handle->Selection->SetActive(false);
    handle->GetObject()->SetActive(piece && piece->HasControl(NeededFor(handle->input)) &&
                                   (action == PatternInput::None || handle->IsHeld()));
  }
  outline->GetObject()->SetActive(piece != nullptr);
  rotationUi->GetObject()->SetActive(action == PatternInput::RORATE);
  if (!piece) return;

  // Needs at least one control; the first one's width stands for all of them.
  const float handleSize = controls.front()->GetObject()->GetRect()->Size().x;
  // With handles 40 wide each half is at least 36, so neighbouring corners stand 72 apart and do
  // not touch.
  const float leastHalf = 0.9f * handleSize;
  const Box area = reach->BoundsIn(*GetObject()->GetRect());
  const design::Frame frame = Around(*piece, leastHalf);
  outline->SetSize(2.f * frame.half);
  outline->GetObject()->SetLocalPosition({frame.middle, 0});
  outline->GetObject()->SetLocalRotation({0, 0, frame.angle});
  const auto places = frame.Within(area, leastHalf).Handles(handleSize, area);
  // The controls must be listed in the order in which Handles returns its places, and there may be
  // at most six, or at() throws.
  for (std::size_t i = 0; i < controls.size(); ++i)
    controls[i]->GetObject()->SetLocalPosition({places.at(i), 0});
  // The angle is shown at the delete handle's place, which is free while the turning handle is
  // held.
  rotationUi->GetObject()->SetLocalPosition({places.back(), 0});
  rotationUi->SetRotation(design::DisplayRotation(frame.angle));
}
