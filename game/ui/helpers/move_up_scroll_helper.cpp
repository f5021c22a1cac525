/*
 * Shows the button once a list is at least ShowAfterPixels below its top: one ShouldShow measures
 * the list, the other decides by the numbers.
 */
#include "game/ui/helpers/move_up_scroll_helper.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/layout.h"
#include "engine/ui/scroll_view.h"
#include "game/ui/motion/appear_image_effect.h"

using namespace engine;

bool MoveUpScrollHelper::ShouldShow(float contentHeight, float viewHeight, float position) {
  const float range = contentHeight - viewHeight;
  // Clamping would let a position that is not a number through, so it is refused here.
  if (range <= 1 || !std::isfinite(position)) return false;
  // With content of 1000 in a view of 600, position 0.5 means 200 units and shows the button; 0.7
  // means 120 and hides it.
  return range * (1 - std::clamp(position, 0.f, 1.f)) >= ShowAfterPixels;
}

bool MoveUpScrollHelper::ShouldShow(const ScrollView* list) {
  if (!list || !list->content) return false;
  const Rect& view = list->view ? *list->view : *list->GetObject()->GetRect();
  const float height = std::max(list->content->Size().y, Layout::Wanted(*list->content, 1).preferred);
  return ShouldShow(height, view.Size().y, list->Position().y);
}

void MoveUpScrollHelper::UpdateVisibility(const ScrollView* list, AppearImageEffect* button) {
  if (button) button->ToggleUI(ShouldShow(list));
}
