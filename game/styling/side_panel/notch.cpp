/*
 * Slides the side panel and its associated controls off the screen and back, and shows a notch
 * while they are away. Configure works out a shown and a hidden position for each, and Apply moves
 * them all between the two. Before Configure there are no positions, so Hide does nothing.
 */
#include "game/styling/side_panel/notch.h"

#include "engine/tween/interface.h"
#include "engine/ui/canvas.h"
#include "game/analytics/events/styling_level.h"
#include "game/gamedata/state/game_datas.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"

using namespace engine;

COMPONENT(SideCanvasNotchController,
          (m_sidePanel, m_notchRect, m_notchArrow, m_slideDuration, m_ease, m_hiddenMargin,
           m_associatedHiddenMargin, m_notchEdgeInset, m_notchCenterOffsetY, m_associatedControls),
          (Toggle))

void SideCanvasNotchController::Configure(bool isRightSide) {
  // The controls are measured once, on the first call, while they are still in place. Slot 0 is
  // kept for the panel and is worked out anew for each side.
  if (slides_.empty()) {
    slides_.emplace_back();
    for (const auto& control : m_associatedControls) slides_.push_back(SlideOf(*control));
  }
  // Never from where the panel happens to be: it may be away, or sliding, when the side changes.
  const glm::vec2 shown = SidePanelUIHandler::ShownPosition(isRightSide);
  const float outwards = isRightSide ? 1 : -1;
  // A panel 300 wide with a margin of 40 hides 340 units away, to the right on the right side and
  // to the left on the left.
  slides_[0] = {m_sidePanel, shown,
                shown + glm::vec2(outwards * (m_sidePanel->Size().x + m_hiddenMargin), 0)};

  const glm::vec2 edge(isRightSide ? 1 : 0, 0.5f);
  m_notchRect->SetAnchors(edge, edge);
  m_notchRect->SetPivot(edge);
  m_notchRect->SetAnchoredPosition({-outwards * m_notchEdgeInset, m_notchCenterOffsetY});
  m_notchArrow->GetObject()->SetLocalScale({-outwards, 1, 1});
  Apply(m_isShown, false);
}

SideCanvasNotchController::Slide SideCanvasNotchController::SlideOf(Rect& control) const {
  const Rect& canvas = *control.GetCanvas()->GetObject()->GetRect();
  const Box screen = canvas.Area(), place = control.BoundsIn(canvas);
  // On a screen that begins at 0, a control from 20 to 120 with a margin of 40 moves by -160, so
  // its right edge ends at -40.
  const float way = place.Center().x < screen.Center().x
                        ? screen.min.x - place.max.x - m_associatedHiddenMargin
                        : screen.max.x - place.min.x + m_associatedHiddenMargin;
  return {&control, control.AnchoredPosition(), control.AnchoredPosition() + glm::vec2(way, 0)};
}

void SideCanvasNotchController::SetFeatureDisabled() {
  Apply(true, false);
  // Cleared only after Apply has put everything back. From then on Hide returns at once.
  slides_.clear();
}

void SideCanvasNotchController::Show(bool animate) {
  // When the panel is already shown, an animated call changes nothing, but an immediate one still
  // cuts a running slide short.
  if (!m_isShown || !animate) Apply(true, animate);
}

void SideCanvasNotchController::Hide(bool animate) {
  if (m_isShown && !slides_.empty()) Apply(false, animate);
}

void SideCanvasNotchController::Toggle() {
  Show(true);
  const auto& tab = GameDatas::sideCanvasSelected;
  QorvFireBaseEvents::SelectCategory(tab ? NameOf(tab->myCat) : "none", "category_tap_unhide");
}

void SideCanvasNotchController::SetNotchSuppressed(bool suppressed) {
  m_notchSuppressed = suppressed;
  ShowNotch();
}

void SideCanvasNotchController::ShowNotch() {
  m_notchRect->GetObject()->SetActive(!m_isShown && !m_notchSuppressed);
}

void SideCanvasNotchController::Apply(bool show, bool animate) {
  const bool isChange = std::exchange(m_isShown, show) != show;
  ShowNotch();
  for (const Slide& slide : slides_) {
    // A slide in the other direction may still be running and would pull against the new one.
    Tweens::Kill(slide.rect.Get());
    tween::MoveAnchored(slide.rect.Get(), show ? slide.shown : slide.hidden, animate ? m_slideDuration : 0)
        .Ease(m_ease);
  }
  // Raised only on a real change, so a new Configure for the other side does not notify the
  // listeners.
  if (isChange) OnShownStateChanged.Raise(show);
}
