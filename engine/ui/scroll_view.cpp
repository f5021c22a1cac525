/*
 * Moves content inside a view by finger, wheel or code, and lets a Pager bring it to rest at whole
 * pages. ScrollView places the content through MoveTo, which holds axes that do not scroll,
 * updates the marks and tells listeners. During a drag OnDrag places the content while
 * OnLateUpdate only measures its speed; afterwards OnLateUpdate lets it run on or springs it back
 * until it rests. Pager turns inertia off, waits for dragEnded and glides to the page nearest to
 * where the view was heading.
 */
#include "engine/ui/scroll_view.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <utility>

#include "engine/time/clock.h"
#include "engine/ui/canvas.h"

namespace engine {

COMPONENT(ScrollView,
          (content, view, horizontalMark, verticalMark, horizontal, vertical, edge, elasticity, inertia,
           slowDown, wheelStep),
          ())
COMPONENT(Pager, (page_), (SetPage, Next, Previous))

namespace {

constexpr float wheelSeconds = 0.18f;

// Moves towards a target like a damped spring that takes about so many seconds.
float Spring(float from, float to, float& speed, float seconds, float delta) {
  float omega = 2 / std::max(seconds, 0.0001f), x = omega * delta;
  // Close to exp(-x) and between 0 and 1 for any step, so a long frame cannot make the spring
  // swing up: x = 1 gives 1 / 2.715, about 0.368.
  float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
  float distance = from - to, change = (speed + omega * distance) * delta;
  speed = (speed - omega * change) * decay;
  float result = to + (distance + change) * decay;
  // Not beyond the target.
  if ((to > from) != (result > to)) return result;
  speed = 0;
  return to;
}

// How far the content follows a finger that pulls it beyond its end: ever less.
float Yield(float beyond, float size) {
  // Pulling 100 beyond the end of a view of 100 gives about 35, and however far the finger goes,
  // the result stays below the size.
  return (1 - 1 / (std::abs(beyond) * 0.55f / std::max(size, 1.0f) + 1)) * size * (beyond < 0 ? -1.0f : 1.0f);
}

}  // namespace

Rect& ScrollView::View() const { return view ? *view : *GetObject()->GetRect(); }

Box ScrollView::Bounds() const {
  Rect& view = View();
  Box box = content->BoundsIn(view);
  // Content smaller than the view is widened to fill it, so it rests by its pivot: 60 in a view of
  // 100 with pivot 1 gets 40 below and nothing above.
  glm::vec2 room = glm::max(view.Size() - box.Size(), glm::vec2(0)), pivot = content->Pivot();
  return {box.min - room * pivot, box.max + room * (1.0f - pivot)};
}

glm::vec2 ScrollView::Missing(glm::vec2 moved) const {
  glm::vec2 missing(0);
  if (edge == ScrollEdge::Free) return missing;
  Box box = Bounds(), area = View().Area();
  for (int i : {0, 1}) {
    if (!(i ? vertical : horizontal)) continue;
    // The way back to an edge that has come inside the view. With a view of 0..100 and content at
    // 10..210, low is -10 and is the answer. The small limits absorb rounding.
    float low = area.min[i] - (box.min[i] + moved[i]), high = area.max[i] - (box.max[i] + moved[i]);
    missing[i] = low < -0.001f ? low : high > 0.001f ? high : 0;
  }
  return missing;
}

void ScrollView::MoveTo(glm::vec2 place) {
  glm::vec2 now = content->AnchoredPosition();
  if (!horizontal) place.x = now.x;
  if (!vertical) place.y = now.y;
  if (place == now) return;
  content->SetAnchoredPosition(place);
  ShowMarks();
  scrolled(Position());
}

void ScrollView::ShowMarks() {
  if (!horizontalMark && !verticalMark) return;
  glm::vec2 shown = glm::min(View().Size() / glm::max(Bounds().Size(), 1.0f), 1.0f), position = Position();
  for (int i : {0, 1}) {
    Rect* mark = (i ? verticalMark : horizontalMark).Get();
    if (!mark) continue;
    glm::vec2 min = mark->AnchorMin(), max = mark->AnchorMax();
    // A quarter shown at position 1 puts the mark's anchors at 0.75 and 1.
    min[i] = std::clamp(position[i], 0.0f, 1.0f) * (1 - shown[i]);
    max[i] = min[i] + shown[i];
    mark->SetAnchors(min, max);
  }
}

glm::vec2 ScrollView::Position() const {
  if (!content) return {0, 1};
  Box box = Bounds(), area = View().Area();
  // An axis that hides nothing keeps these values, left and top. Otherwise content of 300 that
  // begins 50 below a view of 100 is at 50 / 200 = 0.25.
  glm::vec2 hidden = box.Size() - area.Size(), position(0, 1);
  for (int i : {0, 1})
    if (hidden[i] > 0.01f) position[i] = (area.min[i] - box.min[i]) / hidden[i];
  return position;
}

void ScrollView::SetPosition(glm::vec2 position) {
  if (!content) return;
  Interface::Arrange();  // the content may have grown since the last frame
  Box box = Bounds(), area = View().Area();
  glm::vec2 hidden = glm::max(box.Size() - area.Size(), 0.0f);
  // The reverse of Position; the place is not limited to the ends here.
  MoveTo(content->AnchoredPosition() + area.min - position * hidden - box.min);
}

void ScrollView::Show(const Rect& element) {
  if (!content) return;
  Interface::Arrange();
  Box box = element.BoundsIn(View()), area = View().Area();
  glm::vec2 way(0);
  for (int i : {0, 1}) {
    if (box.max[i] > area.max[i]) way[i] = area.max[i] - box.max[i];
    // Checked last, so the lower or left end wins for an element larger than the view: 20..150 in
    // 0..100 first gives -50, then -20.
    if (box.min[i] + way[i] < area.min[i]) way[i] = area.min[i] - box.min[i];
  }
  speed_ = {0, 0};
  MoveTo(content->AnchoredPosition() + way);
}

// ---------------------------------------------------------------------------------------------- the finger

bool ScrollView::TakesDrag(glm::vec2 way) const {
  // A list that scrolls only sideways thus leaves upright drags to a parent that takes them.
  return std::abs(way.x) > std::abs(way.y) ? horizontal : vertical;
}

glm::vec2 ScrollView::InView(const Pointer& pointer) const {
  const Canvas* canvas = View().GetCanvas();
  return canvas ? View().ToLocal(canvas->FromScreen(pointer.position)) : glm::vec2(0);
}

void ScrollView::OnDragBegin(const Pointer& pointer) {
  if (!content) return;
  dragged_ = true;
  dragStart_ = InView(pointer);
  last_ = contentStart_ = content->AnchoredPosition();
}

void ScrollView::OnDrag(const Pointer& pointer) {
  if (!dragged_ || !content) return;
  // Counted from the start of the drag, so the shortened way beyond an end does not add up over
  // the events.
  glm::vec2 place = contentStart_ + InView(pointer) - dragStart_;
  glm::vec2 missing = Missing(place - content->AnchoredPosition()), size = View().Size();
  // Puts the content at its edge; an elastic one then gets a shortened part of the pull back.
  // missing points against the pull, hence the minus below.
  place += missing;
  if (edge == ScrollEdge::Elastic)
    for (int i : {0, 1})
      if (missing[i] != 0) place[i] -= Yield(missing[i], size[i]);
  MoveTo(place);
}

void ScrollView::OnDragEnd(const Pointer&) {
  // The speed is kept, for inertia or for Pager::Settle to read.
  dragged_ = false;
  dragEnded();
}

void ScrollView::OnScroll(const Pointer&, glm::vec2 steps) {
  if (!content || dragged_) return;
  // A wheel has one direction: it moves what can be moved.
  const glm::vec2 way = vertical ? -steps : glm::vec2(steps.y - steps.x, 0);
  // The next page appears when the content moves up or to the left, hence the minus for x only.
  if (Pager* pager = Get<Pager>()) return pager->Turn(vertical ? way.y : -way.x);
  speed_ = {0, 0};
  // Each step glides its own way, so quick ones add up.
  auto glide = [this, gone = glm::vec2(0)](glm::vec2 now) mutable {
    // The tween gives the whole way so far: 0, 30, 50 move the content by 30, then 20.
    const glm::vec2 step = now - std::exchange(gone, now);
    if (content) MoveTo(content->AnchoredPosition() + step + Missing(step));
  };
  Tween::To(this, glm::vec2(0), way * wheelStep.value, wheelSeconds, glide).RealTime();
}

void ScrollView::OnDisable() {
  dragged_ = false;
  speed_ = {0, 0};
}

void ScrollView::OnLateUpdate() {
  if (!content) return;
  const Object& object = *content->GetObject();
  // Content at rest costs nothing until its place version differs from the one it settled at.
  if (!dragged_ && speed_ == glm::vec2(0) && settled_ == object.PlaceVersion()) return;
  float delta = Time::RealDelta();
  if (delta <= 0) return;
  glm::vec2 place = content->AnchoredPosition();
  if (dragged_) {
    // A running mean, so that one uneven event does not decide the speed: at 60 frames a second a
    // new value counts for a sixth. The limit of 1 keeps long frames from overshooting.
    speed_ = glm::mix(speed_, (place - last_) / delta, std::min(delta * 10, 1.0f));
    last_ = place;
    return;
  }
  glm::vec2 missing = Missing();
  for (int i : {0, 1}) {
    if (edge == ScrollEdge::Elastic && missing[i] != 0) {
      place[i] = Spring(place[i], place[i] + missing[i], speed_[i], elasticity, delta);
      if (std::abs(missing[i]) < 0.1f) speed_[i] = 0;
    } else if (inertia && (i ? vertical : horizontal)) {
      // slowDown is the share of speed left after a second, whatever the frame rate: 0.25 leaves
      // half after half a second.
      speed_[i] *= std::pow(slowDown, delta);
      if (std::abs(speed_[i]) < 1) speed_[i] = 0;
      place[i] += speed_[i] * delta;
    } else {
      speed_[i] = 0;
    }
  }
  if (edge == ScrollEdge::Clamped) place += Missing(place - content->AnchoredPosition());
  MoveTo(place);
  // MoveTo skips the marks when the place is unchanged, but sizes may have changed.
  ShowMarks();
  if (speed_ == glm::vec2(0) && glm::length(Missing()) < 0.1f) settled_ = object.PlaceVersion();
}

// ---------------------------------------------------------------------------------------------- pages

int Pager::Pages() const {
  // Zero also without a scroll view or content, so the methods below check it before they use
  // either.
  ScrollView* scroll = Get<ScrollView>();
  return scroll && scroll->content ? static_cast<int>(scroll->content->GetObject()->Children().size()) : 0;
}

void Pager::OnStart() {
  ScrollView* scroll = Get<ScrollView>();
  if (!scroll) return;
  scroll->inertia = false;
  scroll->dragEnded.Add(this, &Pager::Settle);
  // Announces no change unless page_ had to be brought into range.
  GoTo(page_, false);
}

glm::vec2 Pager::PositionOf(int page) const {
  const ScrollView* scroll = Get<ScrollView>();
  const Rect& content = *scroll->content;
  const Rect& view = scroll->view ? *scroll->view : *GetObject()->GetRect();
  glm::vec2 hidden = content.Size() - view.Size();
  Box box = content.GetObject()->Children()[page]->GetRect()->BoundsIn(content);
  // Centres the page in the view. For three pages of 100 in a view of 100, page 1 has its centre
  // at 150, start is 100 and hidden 200, which gives 0.5.
  glm::vec2 start = box.Center() - view.Size() * 0.5f - content.Area().min;
  glm::vec2 position = scroll->Position();
  for (int i : {0, 1})
    if (hidden[i] > 0.01f) position[i] = std::clamp(start[i] / hidden[i], 0.0f, 1.0f);
  return position;
}

void Pager::Turn(float way) {
  // Steps during a running turn are dropped, so one spin of the wheel does not rush through the
  // pages.
  if (way != 0 && !moving_.IsActive()) GoTo(page_ + (way > 0 ? 1 : -1), true);
}

void Pager::Settle() {
  ScrollView* scroll = Get<ScrollView>();
  if (!Pages()) return;
  // Where the view would come to rest; a quick flick reaches the next page.
  const Rect& content = *scroll->content;
  glm::vec2 hidden = glm::max(content.Size() - GetObject()->GetRect()->Size(), 1.0f);
  // Content moves against the position, hence the minus: at 0.1 with speed -800 and 200 hidden,
  // the aim is 0.1 + 0.6 = 0.7.
  glm::vec2 aim = scroll->Position() - scroll->Speed() * 0.15f / hidden;
  int nearest = 0;
  for (int page = 1; page < Pages(); ++page)
    if (glm::distance(PositionOf(page), aim) < glm::distance(PositionOf(nearest), aim)) nearest = page;
  scroll->SetSpeed({0, 0});
  // One page at most for each drag; GoTo limits the result to pages that exist.
  GoTo(std::clamp(nearest, page_ - 1, page_ + 1), true);
}

void Pager::GoTo(int page, bool animate) {
  ScrollView* scroll = Get<ScrollView>();
  if (!Pages()) return;
  page = std::clamp(page, 0, Pages() - 1);
  // Two tweens would pull the position to different places.
  moving_.Kill();
  moving_ = Tween::To(scroll, scroll->Position(), PositionOf(page), animate ? 0.25f : 0,
                      [scroll](glm::vec2 position) { scroll->SetPosition(position); })
                .RealTime();
  // Comes after the tween, so a page pulled aside glides back even though no change is told.
  if (page == page_) return;
  page_ = page;
  pageChanged(page);
}

}  // namespace engine
