/*
 * Works out the rectangle that stays visible, shared by drawing and by the pointer test, which
 * ignores the shape; changes ask the element to redraw.
 */
#include "engine/ui/clip.h"

#include <glm/common.hpp>

namespace engine {

COMPONENT(Clip, (padding_, shaped_, showShape_), ())

void Clip::OnAttach() { GetObject()->GetOrAdd<Rect>()->clip_ = this; }
void Clip::OnEnable() { GetObject()->GetRect()->Redraw(); }
void Clip::OnDisable() { GetObject()->GetRect()->Redraw(); }

void Clip::SetPadding(Edges padding) {
  padding_ = padding;
  GetObject()->GetRect()->Redraw();
}

void Clip::SetShaped(bool shaped, bool showShape) {
  shaped_ = shaped;
  showShape_ = showShape;
  GetObject()->GetRect()->Redraw();
}

Box Clip::Area() const {
  Box area = GetObject()->GetRect()->Area();
  area.min += glm::vec2(padding_.left, padding_.bottom);
  // Padding wider than the element leaves an empty box, not an inverted one: width 100 with left
  // 80 and right 40 gives 80 to 80.
  area.max = glm::max(area.min, area.max - glm::vec2(padding_.right, padding_.top));
  return area;
}

Box Clip::AreaIn(const glm::mat4& space) const { return Area().In(space * GetObject()->WorldMatrix()); }

bool Clip::Shows(glm::vec3 point) const { return Area().Contains(GetObject()->GetRect()->ToLocal(point)); }

}  // namespace engine
