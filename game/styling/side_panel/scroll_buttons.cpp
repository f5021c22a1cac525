/*
 * Scrolls a rail inside its view, dims the arrow at an end that is reached, and bobs the lower
 * arrow as a hint. Positions run from 0 at the bottom to 1 at the top, and Range, the hidden
 * height, turns distances into such positions. Movement requested here goes through ScrollTo, and
 * each scrolled event leads back to RefreshOverflowState, which sets the buttons and ends the
 * bobbing.
 */
#include "game/styling/side_panel/scroll_buttons.h"

#include <algorithm>

#include "engine/tween/interface.h"
#include "engine/tween/sequence.h"

using namespace engine;

COMPONENT(ScrollButtonsController,
          (scrollRect, topButton, bottomButton, topArrow, bottomArrow, disabledAlpha, enabledAlpha,
           scrollStepAfterTap),
          (ScrollUp, ScrollDown))

void ScrollButtonsController::OnEnable() {
  scrollingShown = false;
  ThrobAction.Add(this, &ScrollButtonsController::ThrobCoroutine);
  BottomButtonClick.Add(this, &ScrollButtonsController::ScrollDown);
  scrollRect->scrolled.Add(this, [this](glm::vec2) { RefreshOverflowState(); });
}

void ScrollButtonsController::OnDisable() {
  ThrobAction.RemoveAll(this);
  BottomButtonClick.RemoveAll(this);
  if (scrollRect) scrollRect->scrolled.RemoveAll(this);
  StopThrob();
  scrollRoutine.Kill();
}

float ScrollButtonsController::Range() const {
  return scrollRect->content->Size().y - scrollRect->view->Size().y;
}

void ScrollButtonsController::FitScrollRootToContent(float maxHeight) {
  Rect& root = *GetObject()->GetRect();
  Layout::RebuildNow(*scrollRect->content);
  // The root grows by the hidden height: a root of 400 with 120 hidden becomes 520, or stops at
  // maxHeight and scrolls the rest. A negative Range shrinks it. The layout is rebuilt first, or
  // Range would use an outdated content height.
  root.SetHeight(std::min(root.Size().y + Range(), maxHeight));
  RefreshOverflowState();
}

void ScrollButtonsController::RefreshOverflowState() {
  const float position = scrollRect->Position().y;
  auto offer = [&](Button& button, Image& arrow, bool isOffered) {
    button.SetInteractable(isOffered);
    arrow.SetAlpha(isOffered ? enabledAlpha : disabledAlpha);
  };
  offer(*topButton, *topArrow, CanScroll() && position < 0.98f);
  offer(*bottomButton, *bottomArrow, CanScroll() && position > 0.02f);
  if (!bottomButton->IsInteractable()) StopThrob();
}

void ScrollButtonsController::ScrollUp() { ScrollTo(scrollRect->Position().y + scrollStepAfterTap); }

void ScrollButtonsController::ScrollDown() {
  ScrollTo(scrollRect->Position().y - scrollStepAfterTap);
  StopThrob();
  scrollingShown = true;
}

void ScrollButtonsController::ScrollIntoView(const Rect& tab) {
  constexpr float kInside = 8;
  if (!CanScroll()) return;
  const Box seen = scrollRect->view->Area(), place = tab.BoundsIn(*scrollRect->view);
  const float below = seen.min.y + kInside - place.min.y, above = place.max.y - (seen.max.y - kInside);
  // Position is a share of Range: 30 units missing below, with a Range of 120, lower it by 0.25.
  // CanScroll has ruled out a division by zero.
  if (below > 0) ScrollTo(scrollRect->Position().y - below / Range());
  else if (above > 0) ScrollTo(scrollRect->Position().y + above / Range());
}

void ScrollButtonsController::ScrollTo(float position) {
  if (!CanScroll()) return;
  scrollRect->SetSpeed({0, 0});
  scrollRoutine.Kill();
  scrollRoutine = tween::Scroll(scrollRect.Get(), {0, std::clamp(position, 0.f, 1.f)}, 0.2f)
                      .RealTime()
                      .OnComplete([this] { RefreshOverflowState(); });
}

void ScrollButtonsController::ThrobCoroutine() {
  // The order matters: while nothing is left below, the single showing is not used up.
  if (!bottomButton->IsInteractable() || std::exchange(scrollingShown, true)) return;
  Rect* arrow = &bottomArrow->GetRect();
  startY = arrow->AnchoredPosition().y;
  throbTween = Sequence(arrow)
                   .Append(tween::MoveAnchoredY(arrow, startY - 5, 0.5f).Ease(Ease::Linear))
                   .Append(tween::MoveAnchoredY(arrow, startY, 0.5f).Ease(Ease::Linear))
                   .Endless();
}

void ScrollButtonsController::StopThrob() {
  if (!throbTween.IsActive()) return;
  throbTween.Kill();
  // A bob may be cut short halfway, so the arrow returns to the height stored at its start.
  if (bottomArrow) bottomArrow->GetRect().SetAnchoredY(startY);
}
