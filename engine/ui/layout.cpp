/*
 * Sizes and places interface elements by walking down the object tree once per axis. A change
 * marks an element and the unbroken chain of groups and fitters above it; the walk then runs the
 * groups that are marked or have another size than last time. At each object the fitter sizes it
 * first, then its group places the children, and only then are the children visited. Groups learn
 * what a child needs through Layout::Wanted(), which asks nested groups in turn. The rects hold
 * the shared state: their group, fitter and layout element, the mark and the size last arranged.
 */
#include "engine/ui/layout.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"

namespace engine {

COMPONENT(LayoutElement,
          (ignored_, minWidth_, minHeight_, preferredWidth_, preferredHeight_, flexibleWidth_,
           flexibleHeight_),
          ())
COMPONENT_BASE(LayoutGroup, Component, (padding_, align_))
COMPONENT_BASE(LineLayout, LayoutGroup,
               (spacing_, controlWidth_, controlHeight_, expandWidth_, expandHeight_, reversed_))
COMPONENT_DERIVED(HorizontalLayout, LineLayout, (), ())
COMPONENT_DERIVED(VerticalLayout, LineLayout, (), ())
COMPONENT_DERIVED(GridLayout, LayoutGroup,
                  (cellWidth_, cellHeight_, spacingX_, spacingY_, columns_, rows_, columnsFirst_), ())
COMPONENT(SizeFitter, (width_, height_), ())
COMPONENT(AspectFitter, (mode_, ratio_), ())

// ---------------------------------------------------------------------------------------------- the passes

namespace {
// True while Arrange() runs, so that sizes set by groups and fitters do not mark their elements
// for yet another run.
bool arranging = false;
}

void Layout::Changed(Rect& rect) {
  if (arranging) return;  // by the layout itself
  bool any = rect.arrange_ = rect.group_ || rect.fitter_;
  // The climb ends at the first parent with neither group nor fitter, as nothing there reacts to
  // the wishes of its content.
  for (Rect* above = rect.Parent(); above && (above->group_ || above->fitter_); above = above->Parent())
    any = above->arrange_ = true;
  if (any) rect.Redraw(true);
}

LayoutSize Layout::Wanted(const Rect& rect, int axis) {
  LayoutSize wanted{0, 0, 0};
  // Takes the larger of each value. As the sum starts at 0, a wish of -1 has no effect.
  auto add = [&](const LayoutSize& more) {
    wanted.min = std::max(wanted.min, more.min);
    wanted.preferred = std::max(wanted.preferred, more.preferred);
    wanted.flexible = std::max(wanted.flexible, more.flexible);
  };
  if (rect.graphic_ && rect.graphic_->IsEnabled()) add(rect.graphic_->Wanted(axis));
  if (rect.group_ && rect.group_->IsEnabled()) add(rect.group_->Wanted(axis));
  // Replaces instead of taking the larger, so an element can also ask for less than its content; 0
  // counts as a wish, only values below 0 leave the content's.
  if (rect.element_ && rect.element_->IsEnabled()) {
    LayoutSize own = rect.element_->Wanted(axis);
    if (own.min >= 0) wanted.min = own.min;
    if (own.preferred >= 0) wanted.preferred = own.preferred;
    if (own.flexible >= 0) wanted.flexible = own.flexible;
  }
  // A least size of 50 over a text that prefers 30 gives 50 for both; groups rely on this order
  // when they go between the two.
  wanted.preferred = std::max(wanted.preferred, wanted.min);
  return wanted;
}

// Widths first, from the top down, then heights: those of wrapped texts depend on the widths.
void Layout::Arrange(Object& object) {
  // Keeps the former value, so that a nested call does not clear the flag for the outer one.
  bool outer = std::exchange(arranging, true);
  Arrange(object, 0);
  Arrange(object, 1);
  arranging = outer;
}

void Layout::Arrange(Object& object, int axis) {
  if (Rect* rect = object.GetRect()) {
    // The fitter comes before the group because Place() reads the size that the fitter sets.
    if (rect->fitter_ && rect->fitter_->IsEnabled()) rect->fitter_->Apply(*rect, axis);
    if (rect->group_ && rect->group_->IsEnabled() && (rect->arrange_ || rect->arranged_ != rect->Size())) {
      rect->group_->Place(axis);
      // Recorded only after the heights: done in the width pass, a group that was merely resized
      // would look unchanged in the height pass and keep its old heights. The mark below stays
      // until then for the same reason.
      if (axis == 1) rect->arranged_ = rect->Size();
    }
    if (axis == 1) rect->arrange_ = false;
  }
  for (Object* child : object.Children())
    if (child->IsActive()) Arrange(*child, axis);
}

// Marks inactive children too. Arrange() passes them by, so they keep the mark until a run finds
// them active.
void Layout::MarkAll(Object& object) {
  if (Rect* rect = object.GetRect()) rect->arrange_ = true;
  for (Object* child : object.Children()) MarkAll(*child);
}

void Layout::RebuildNow(Rect& rect) {
  MarkAll(*rect.GetObject());
  Arrange(*rect.GetObject());
}

// ---------------------------------------------------------------------------------------------- elements

void LayoutElement::OnAttach() { GetObject()->GetOrAdd<Rect>()->element_ = this; }
void LayoutElement::OnEnable() { Layout::Changed(*GetObject()->GetRect()); }
// A disabled element loses its wishes and no longer takes itself out of its group, so the groups
// above must run again.
void LayoutElement::OnDisable() { Layout::Changed(*GetObject()->GetRect()); }

LayoutSize LayoutElement::Wanted(int axis) const {
  return axis ? LayoutSize{minHeight_, preferredHeight_, flexibleHeight_}
              : LayoutSize{minWidth_, preferredWidth_, flexibleWidth_};
}

// ---------------------------------------------------------------------------------------------- groups

void LayoutGroup::OnAttach() { GetObject()->GetOrAdd<Rect>()->group_ = this; }
void LayoutGroup::OnEnable() { Rebuild(); }
void LayoutGroup::OnDisable() { Rebuild(); }
void LayoutGroup::Rebuild() { Layout::Changed(*GetObject()->GetRect()); }

// Refills one buffer per group, so a second call on the same group invalidates the span of the
// first. A child stays out only if its layout element is enabled and ignored.
std::span<Rect* const> LayoutGroup::Members() const {
  members_.clear();
  for (Object* child : GetObject()->Children()) {
    Rect* rect = child->GetRect();
    if (!rect || !child->IsActive()) continue;
    if (!rect->element_ || !rect->element_->IsEnabled() || !rect->element_->IsIgnored())
      members_.push_back(rect);
  }
  return members_;
}

// Reads the preset as a cell of a 3 by 3 grid counted from 1: value 6 becomes place 5, column 2
// and row 1, thus 1 across and 0.5 down. Values outside 1 to 9 are clamped.
float LayoutGroup::AlignOf(int axis) const {
  int place = std::clamp(static_cast<int>(align_) - 1, 0, 8);
  return static_cast<float>(axis ? place / 3 : place % 3) * 0.5f;
}

// Both anchors go to the same edge, so the size delta is the size itself. Vertical positions count
// upwards from the top edge and are therefore negative: start 10, size 40 and pivot 0.5 give -30.
// The other axis keeps its values.
void LayoutGroup::Put(Rect& child, int axis, float start, float size) {
  glm::vec2 min = child.AnchorMin(), max = child.AnchorMax(), delta = child.SizeDelta(),
            at = child.AnchoredPosition();
  if (size < 0) size = child.Size()[axis];
  min[axis] = max[axis] = axis ? 1.0f : 0.0f;
  delta[axis] = size;
  at[axis] = axis ? -(start + size * (1 - child.Pivot().y)) : start + size * child.Pivot().x;
  child.SetAnchors(min, max);
  child.SetSizeDelta(delta);
  child.SetAnchoredPosition(at);
}

// ------------------------------------------------------------------------------------ rows and columns

void LineLayout::SetControl(bool width, bool height) {
  Set(controlWidth_, width);
  Set(controlHeight_, height);
}

void LineLayout::SetExpand(bool width, bool height) {
  Set(expandWidth_, width);
  Set(expandHeight_, height);
}

LayoutSize LineLayout::WantedBy(const Rect& child, int axis) const {
  LayoutSize wanted;
  if (Controls(axis)) {
    wanted = Layout::Wanted(child, axis);
  } else {
    // The parent is placed before the walk reaches the child, so the child's fitter must run now
    // or its old size would be used.
    Layout::Fit(child, axis);
    float size = child.Size()[axis];
    wanted = {size, size, 0};
  }
  // Sharing out room treats each child as flexible by at least 1. A child whose size is not
  // controlled gets only a larger slot, not a larger size.
  if (axis ? expandHeight_ : expandWidth_) wanted.flexible = std::max(wanted.flexible, 1.0f);
  return wanted;
}

LayoutSize LineLayout::Wanted(int axis) const {
  LayoutSize all{0, 0, 0};
  auto members = Members();
  for (const Rect* child : members) {
    LayoutSize one = WantedBy(*child, axis);
    // Along the line wishes add up; across it the largest child decides.
    if (axis == along_) {
      all.min += one.min;
      all.preferred += one.preferred;
      all.flexible += one.flexible;
    } else {
      all.min = std::max(all.min, one.min);
      all.preferred = std::max(all.preferred, one.preferred);
      all.flexible = std::max(all.flexible, one.flexible);
    }
  }
  float extra = PaddingOf(axis);
  // The test for empty matters: size() is unsigned, and 0 - 1 would wrap to a huge number.
  if (axis == along_ && !members.empty()) extra += spacing_ * static_cast<float>(members.size() - 1);
  all.min += extra;
  all.preferred += extra;
  return all;
}

void LineLayout::Place(int axis) {
  const float room = Size(axis) - PaddingOf(axis), align = AlignOf(axis);
  auto put = [&](Rect& child, float start, float size) {
    if (Controls(axis)) return Put(child, axis, start, size);
    // Keeps the child's size and aligns it within its slot: a child of 40 in a slot of 100 with
    // align 0.5 starts 30 further on.
    Put(child, axis, start + (size - child.Size()[axis]) * align, -1);
  };
  if (axis != along_) {
    for (Rect* child : Members()) {
      LayoutSize wanted = WantedBy(*child, axis);
      // Flexible children fill the room, others take their preferred size up to the room. The
      // least size wins over both, so a child may stand out.
      float size = std::max(wanted.min, wanted.flexible > 0 ? room : std::min(room, wanted.preferred));
      put(*child, FirstPadding(axis) + (room - size) * align, size);
    }
    return;
  }

  // These sums contain padding and spacing, so they are compared with the whole size, not with
  // room. Size 100 between least 80 and preferred 120 gives grown 0.5, and a child asking for 20
  // to 40 gets 30. Below the least size children keep theirs and run past the far edge.
  LayoutSize all = Wanted(axis);
  float start = FirstPadding(axis), spare = Size(axis) - all.preferred;
  // Between the least and the preferred sizes when there is too little room.
  float grown = all.preferred > all.min
                    ? std::clamp((Size(axis) - all.min) / (all.preferred - all.min), 0.0f, 1.0f)
                    : 0;
  if (spare > 0 && all.flexible == 0) start += spare * align;
  auto members = Members();
  for (std::size_t i = 0; i < members.size(); ++i) {
    Rect& child = *members[reversed_ ? members.size() - 1 - i : i];
    LayoutSize wanted = WantedBy(child, axis);
    float size = std::lerp(wanted.min, wanted.preferred, grown);
    // Shares by weight: 60 spare with flexible 1 and 2 adds 20 and 40.
    if (spare > 0 && all.flexible > 0) size += spare * wanted.flexible / all.flexible;
    put(child, start, size);
    start += size + spacing_;
  }
}

// ---------------------------------------------------------------------------------------------- grids

void GridLayout::SetCellSize(glm::vec2 size) {
  Set(cellWidth_, size.x);
  Set(cellHeight_, size.y);
}

void GridLayout::SetSpacing(glm::vec2 spacing) {
  Set(spacingX_, spacing.x);
  Set(spacingY_, spacing.y);
}

// The last cell needs no spacing after it, so one spacing is added to the room: 320 with cells of
// 100 and spacing 10 gives 330 / 110 = 3. The small addend keeps rounding from losing a cell that
// just fits.
int GridLayout::Fitting(int axis) const {
  float step = CellSize()[axis] + Spacing()[axis];
  if (step <= 0) return 1;
  return std::max(1, static_cast<int>((Size(axis) - PaddingOf(axis) + Spacing()[axis] + 0.001f) / step));
}

LayoutSize GridLayout::Wanted(int axis) const {
  int children = static_cast<int>(Members().size());
  // Division rounded up: 5 children across 2 make 3.
  auto needed = [&](int across) { return (children + across - 1) / across; };
  int least, preferred;
  if (axis == 0) {
    // Without fixed counts the grid prefers to be about square: 10 children ask for 4 columns,
    // though one is enough as the least.
    int most = rows_ ? needed(rows_) : static_cast<int>(std::ceil(std::sqrt(children)));
    least = columns_ ? columns_ : rows_ ? most : 1;
    preferred = columns_ ? columns_ : most;
  } else {
    // Fitting(0) uses the present width, so this answer holds only once the width is settled.
    least = preferred = columns_ ? needed(columns_) : rows_ ? rows_ : needed(Fitting(0));
  }
  auto size = [&](int cells) {
    float step = CellSize()[axis] + Spacing()[axis];
    return PaddingOf(axis) + (cells ? static_cast<float>(cells) * step - Spacing()[axis] : 0);
  };
  return {size(least), size(preferred), -1};
}

void GridLayout::Place(int axis) {
  auto members = Members();
  int children = static_cast<int>(members.size());
  if (axis == 0 || !children) {
    // Sets the widths already, so that the children's contents can be arranged in the width pass;
    // the start of 0 is provisional until the height pass.
    for (Rect* child : members) Put(*child, 0, 0, cellWidth_);
    return;  // the places depend on the height too
  }
  int columns = columns_ ? columns_ : rows_ ? (children + rows_ - 1) / rows_ : Fitting(0);
  int rows = rows_ && !columns_ ? rows_ : columns_ ? (children + columns_ - 1) / columns_ : Fitting(1);
  // No more than the number of children, so that a single short row is aligned by the cells it
  // has. The early return above keeps the upper bound at 1 or more.
  int line = std::clamp(columnsFirst_ ? rows : columns, 1, children);  // cells until the next row or column
  int lines = (children + line - 1) / line;
  glm::vec2 used(columnsFirst_ ? lines : line, columnsFirst_ ? line : lines);
  glm::vec2 start, step = CellSize() + Spacing();
  // Aligns the used block as a whole: 3 cells of 100 with spacing 10 use 320, and in a width of
  // 500 with align 0.5 they start at 90.
  for (int i : {0, 1})
    start[i] = FirstPadding(i) + (Size(i) - PaddingOf(i) - (used[i] * step[i] - Spacing()[i])) * AlignOf(i);
  for (int i = 0; i < children; ++i) {
    // With 3 to a line, child 5 gets cell (2, 1), or (1, 2) when columns are filled first.
    glm::vec2 cell(i % line, i / line);
    if (columnsFirst_) std::swap(cell.x, cell.y);
    Put(*members[i], 0, start.x + cell.x * step.x, cellWidth_);
    Put(*members[i], 1, start.y + cell.y * step.y, cellHeight_);
  }
}

// ---------------------------------------------------------------------------------------------- fitters

void Layout::Fit(const Rect& rect, int axis) {
  if (rect.fitter_ && rect.fitter_->IsEnabled()) rect.fitter_->Apply(const_cast<Rect&>(rect), axis);
}

// A rect has one place for a fitter, so the one attached last is the one that runs.
void Fitter::OnAttach() { GetObject()->GetOrAdd<Rect>()->fitter_ = this; }

void SizeFitter::SetFit(Fit width, Fit height) {
  width_ = width;
  height_ = height;
  Rebuild();
}

void SizeFitter::Apply(Rect& rect, int axis) {
  Fit fit = axis ? height_ : width_;
  if (fit == Fit::Free) return;
  LayoutSize wanted = Layout::Wanted(rect, axis);
  glm::vec2 size = rect.Size();
  size[axis] = fit == Fit::Min ? wanted.min : wanted.preferred;
  rect.SetSize(size);
}

void AspectFitter::SetRatio(float ratio) {
  ratio_ = ratio;
  Rebuild();
}

void AspectFitter::SetMode(AspectMode mode) {
  mode_ = mode;
  Rebuild();
}

// Ignores the axis and runs in both passes, so the second sees the height its parent has received
// by then.
void AspectFitter::Apply(Rect& rect, int) {
  if (ratio_ <= 0) return;
  if (mode_ == AspectMode::WidthControlsHeight) return rect.SetHeight(rect.Size().x / ratio_);
  if (mode_ == AspectMode::HeightControlsWidth) return rect.SetWidth(rect.Size().y * ratio_);
  const Rect* parent = rect.Parent();
  if (!parent) return;
  glm::vec2 room = parent->Size();
  // The comparison tells whether the width is the tighter side; enveloping takes the other one. In
  // a parent of 400 by 200 with ratio 1, fitting gives 200 by 200 and enveloping 400 by 400.
  bool byWidth = (room.x < room.y * ratio_) == (mode_ == AspectMode::FitInParent);
  rect.SetSize(byWidth ? glm::vec2(room.x, room.x / ratio_) : glm::vec2(room.y * ratio_, room.y));
}

}  // namespace engine
