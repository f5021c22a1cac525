#pragma once
// The scroll view around a rail of canvases, with an arrow at each end.
#include "engine/ui/button.h"
#include "engine/ui/scroll_view.h"

class ScrollButtonsController : public engine::Component {
 public:
  COMPONENT_TYPE(ScrollButtonsController)
  // The lower arrow bobs, once, to tell that there is more; and a tap on it.
  static inline engine::Event<> ThrobAction, BottomButtonClick;

  // Makes the view as high as its rail, or else as high as it may be.
  void FitScrollRootToContent(float maxHeight);
  bool CanScroll() const { return Range() > 1; }
  void ScrollUp();
  void ScrollDown();
  // As little as is needed.
  void ScrollIntoView(const engine::Rect& tab);

  engine::Ref<engine::ScrollView> scrollRect;
  engine::Ref<engine::Button> topButton, bottomButton;
  engine::Ref<engine::Image> topArrow, bottomArrow;
  float disabledAlpha = 0.2f, enabledAlpha = 1;
  float scrollStepAfterTap = 1;  // 1: from one end to the other

 private:
  void OnEnable() override;
  void OnDisable() override;
  // By how much the rail is higher than its view.
  float Range() const;
  void RefreshOverflowState();
  void ScrollTo(float position);
  void ThrobCoroutine();
  void StopThrob();

  engine::Tween scrollRoutine, throbTween;
  bool scrollingShown = false;
  float startY = 0;
};
