// What happens to all canvases together.
#include <glm/gtc/matrix_transform.hpp>

#include "engine/render/screen.h"
#include "engine/ui/canvas.h"
#include "engine/ui/label.h"
#include "engine/ui/layout.h"
#include "engine/ui/safe_area.h"

namespace engine {

COMPONENT(SafeArea, (left, right, top, bottom), ())

namespace {
Edges coveredEdges;
}

void SafeArea::Fit() {
  Rect* rect = GetObject()->GetRect();
  Canvas* canvas = rect ? rect->GetCanvas() : nullptr;
  if (!canvas) return;
  const Edges& covered = Interface::CoveredEdges();
  // The covered edges are in pixels and the offsets in units: at 3 pixels per unit, 90 pixels
  // become 30.
  float scale = 1 / canvas->Root().PixelsPerUnit();
  // Stretched over the whole parent first, so that the offsets are pure insets. The upper ones are
  // negative because they lead inwards.
  rect->SetAnchors({0, 0}, {1, 1});
  rect->SetOffsetMin(glm::vec2(left ? covered.left : 0, bottom ? covered.bottom : 0) * scale);
  rect->SetOffsetMax(-glm::vec2(right ? covered.right : 0, top ? covered.top : 0) * scale);
}

const Edges& Interface::CoveredEdges() { return coveredEdges; }
// Only stored here; the next Arrange notices the difference and fits canvases and safe areas.
void Interface::SetCoveredEdges(Edges pixels) { coveredEdges = pixels; }

void Interface::Arrange() {
  // What the last call saw. A screen with a size differs from the initial 0, so the first call
  // fits everything.
  static glm::ivec2 screen{0};
  static Edges covered;
  if (screen != Screen::Size() || covered != CoveredEdges()) {
    screen = Screen::Size();
    covered = CoveredEdges();
    // Canvases go first, since a safe area divides by the scale of its canvas.
    for (Canvas* canvas : Object::FindAll<Canvas>(true)) canvas->FitScreen();
    for (SafeArea* area : Object::FindAll<SafeArea>(true)) area->Fit();
  }
  const auto& canvases = Canvas::InOrder();
  for (Canvas* canvas : canvases)
    if (canvas->camera_) canvas->FitScreen();  // cameras move
  for (std::size_t i = 0; i < canvases.size(); ++i) {
    Canvas& canvas = *canvases[i];
    // Wishes may change while elements are placed; what is still open then waits for the next frame.
    if (canvas.arrange_ && &canvas.Root() == &canvas) {
      // Cleared before the work, so that a wish made during it sets the mark again and is not
      // lost.
      canvas.arrange_ = false;
      Layout::Arrange(*canvas.GetObject());
    }
  }
}

void Interface::Prepare() {
  // Places have to be settled first, as meshes are built for the area of their element.
  Arrange();
  auto renew = [] {
    for (Canvas* canvas : Canvas::InOrder())
      if (canvas->IsSeparate()) canvas->Prepare();
  };
  // Building labels can ask for new letters, so the count is compared before and after.
  unsigned letters = Typeface::Generation();
  renew();
  if (letters == Typeface::Generation()) return;
  // The pictures of all letters were dropped on the way: labels that were ready lost theirs.
  for (Label* label : Object::FindAll<Label>()) label->Refresh();
  // Runs once more and is not checked again.
  renew();
}

void Interface::DrawOverlays() {
  glm::vec2 screen(Screen::Size());
  // One unit is one pixel, with the origin in the lower left of the screen.
  glm::mat4 pixels = glm::ortho(0.0f, screen.x, 0.0f, screen.y, -10000.0f, 10000.0f);
  for (const Canvas* canvas : Canvas::InOrder())
    if (canvas->IsSeparate() && !canvas->Root().GetCamera())
      Draw(canvas->List(), pixels * canvas->GetObject()->WorldMatrix());
}

}  // namespace engine
