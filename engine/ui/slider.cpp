/*
 * Turns a press or a drag into a value and shows it through the fill and the knob. Follow works
 * out how far along the bar the pointer is, and SetShare hands that to Set, which rounds, clamps,
 * redraws and, when asked, tells the listeners. ShowValue goes the other way, from value_ to the
 * anchors.
 */
#include "engine/ui/slider.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/canvas.h"

namespace engine {

COMPONENT_DERIVED(Slider, Control, (value_, min_, max_, whole_, direction_, fill_, knob_, onChange_),
                  (SetValue))

void Slider::OnEnable() {
  Control::OnEnable();
  ShowValue();
}

void Slider::SetRange(float min, float max) {
  min_ = min;
  max_ = max;
  // Pulls the old value into the new range. ShowValue follows because the share can change while
  // the value stays: 5 is half of 0 to 10, but a quarter of 0 to 20.
  Set(value_, true);
  ShowValue();
}

float Slider::Share() const {
  return max_ > min_ ? std::clamp((value_ - min_) / (max_ - min_), 0.0f, 1.0f) : 0;
}

void Slider::Set(float value, bool notify) {
  // std::clamp needs ordered ends, so a range from 5 to 3 counts as 5 to 5.
  value = std::clamp(whole_ ? std::round(value) : value, min_, std::max(min_, max_));
  if (value_ == value) return;
  value_ = value;
  ShowValue();
  if (!notify) return;
  for (const Action& action : std::vector(onChange_)) action.Run();
  changed(value);
}

void Slider::ShowValue() {
  const int axis = direction_ == SliderDirection::BottomToTop || direction_ == SliderDirection::TopToBottom;
  const bool reversed =
      direction_ == SliderDirection::RightToLeft || direction_ == SliderDirection::TopToBottom;
  // Anchors count from the left and the bottom: a RightToLeft share of 0.3 puts the knob at 0.7
  // and the fill from 0.7 to 1.
  const float share = reversed ? 1 - Share() : Share();
  if (fill_) {
    // A filled image shows a part of itself; any other one is as long as the value.
    if (Image* image = fill_->GetObject()->Get<Image>(); image && image->Type() == ImageType::Filled) {
      image->SetFill(Share());
    } else {
      glm::vec2 min(0), max(1);
      (reversed ? min : max)[axis] = share;
      fill_->SetAnchors(min, max);
    }
  }
  if (knob_) {
    glm::vec2 min = knob_->AnchorMin(), max = knob_->AnchorMax();
    min[axis] = max[axis] = share;
    knob_->SetAnchors(min, max);
  }
}

void Slider::OnPress(const Pointer& pointer) {
  Control::OnPress(pointer);
  Follow(pointer);
}

void Slider::OnDrag(const Pointer& pointer) { Follow(pointer); }

void Slider::Follow(const Pointer& pointer) {
  // The way of the knob, or the length of the whole bar.
  Rect* way = knob_ ? knob_->Parent() : nullptr;
  if (!way) way = GetObject()->GetRect();
  const Canvas* canvas = way->GetCanvas();
  if (!canvas) return;
  Box area = way->Area();
  // A size of at least 1 avoids a division by zero; SetShare clamps places beyond the ends.
  glm::vec2 place =
      (way->ToLocal(canvas->FromScreen(pointer.position)) - area.min) / glm::max(area.Size(), 1.0f);
  switch (direction_) {
    case SliderDirection::LeftToRight: return SetShare(place.x);
    case SliderDirection::RightToLeft: return SetShare(1 - place.x);
    case SliderDirection::BottomToTop: return SetShare(place.y);
    case SliderDirection::TopToBottom: return SetShare(1 - place.y);
  }
}

}  // namespace engine
