#pragma once
#include <algorithm>

#include "engine/ui/button.h"

namespace engine {

enum class SliderDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
DESCRIBE_ENUM(SliderDirection, LeftToRight, RightToLeft, BottomToTop, TopToBottom)

// A value between two ends, set by dragging. The fill and the knob move inside their parents by anchors.
// Without a knob and with interactable off it is a progress bar.
class Slider final : public Control {
 public:
  COMPONENT_TYPE(Slider)
  Slider() { shrinks_ = false; }

  Event<float> changed;
  float Value() const { return value_; }
  void SetValue(float value) { Set(value, true); }
  void SetValueQuietly(float value) { Set(value, false); }
  // The value as a share of the way from the least to the largest.
  float Share() const;
  void SetShare(float share) { SetValue(min_ + std::clamp(share, 0.0f, 1.0f) * (max_ - min_)); }
  void SetRange(float min, float max);
  float Min() const { return min_; }
  float Max() const { return max_; }

  unsigned Takes() const override { return Clicks | Drags; }
  void OnPress(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;

 private:
  void OnEnable() override;
  void Set(float value, bool notify);
  void Follow(const Pointer& pointer);
  void ShowValue();

  float value_ = 0, min_ = 0, max_ = 1;
  bool whole_ = false;  // whole numbers only
  SliderDirection direction_ = SliderDirection::LeftToRight;
  Ref<Rect> fill_, knob_;
  std::vector<Action> onChange_;
};

}  // namespace engine
