#pragma once
// While the player tries items on, the side panel slides off the screen and leaves a notch that brings it back.
#include <vector>

#include "engine/core/event.h"
#include "engine/tween/tween.h"
#include "engine/ui/rect.h"

class SideCanvasNotchController : public engine::Component {
 public:
  COMPONENT_TYPE(SideCanvasNotchController)
  // At the start of a slide.
  engine::Event<bool> OnShownStateChanged;

  // For the side on which the panel now stands. It stays shown or hidden.
  void Configure(bool isRightSide);
  // The panel stays where it is from now on.
  void SetFeatureDisabled();

  bool IsShown() const { return m_isShown; }
  void Show(bool animate);
  void Hide(bool animate);
  // A tap on the notch.
  void Toggle();
  // No notch, also while the panel is away.
  void SetNotchSuppressed(bool suppressed);

  engine::Ref<engine::Rect> m_sidePanel, m_notchRect, m_notchArrow;
  float m_slideDuration = 0.27f;
  engine::Ease m_ease = engine::Ease::OutCubic;
  // In interface units.
  float m_hiddenMargin = 40, m_associatedHiddenMargin = 40;
  float m_notchEdgeInset = 0, m_notchCenterOffsetY = 0;
  // These leave with the panel, each over the edge that is nearer to it.
  std::vector<engine::Ref<engine::Rect>> m_associatedControls;

 private:
  struct Slide {
    engine::Ref<engine::Rect> rect;
    glm::vec2 shown, hidden;
  };
  Slide SlideOf(engine::Rect& control) const;
  void Apply(bool show, bool animate);
  void ShowNotch();

  std::vector<Slide> slides_;  // the panel's first; none before Configure
  bool m_isShown = true, m_notchSuppressed = false;
};
