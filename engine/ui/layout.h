#pragma once
// Elements that size and place themselves or their children by rules.
//
// Layout runs by itself before a frame is drawn, and only where something changed. Whoever needs the result
// earlier calls Layout::RebuildNow.
#include <span>
#include <type_traits>

#include "engine/ui/rect.h"

namespace engine {

// What an element asks for along one axis (0 width, 1 height). Below 0: no wish.
struct LayoutSize {
  float min = -1, preferred = -1, flexible = -1;
};

struct Layout {
  // Places everything below an element now, whether it changed or not.
  static void RebuildNow(Rect& rect);
  // What an element asks for changed: the groups and fitters above it run again before the next drawing.
  static void Changed(Rect& rect);
  // What an element asks for; never below 0. A layout element comes first, then the larger wish of its
  // picture or text and its group.
  static LayoutSize Wanted(const Rect& rect, int axis);

 private:
  friend class Canvas;
  friend struct Interface;
  // Runs what changed at an object and below it.
  static void Arrange(Object& object);
  static void Arrange(Object& object, int axis);
  static void MarkAll(Object& object);
  // Lets an element's fitter size it.
  friend class LineLayout;
  static void Fit(const Rect& rect, int axis);
};

// Overrides what an element asks for, or takes it out of its group.
class LayoutElement final : public Component {
 public:
  COMPONENT_TYPE(LayoutElement)

  void SetIgnored(bool ignored) { Set(ignored_, ignored); }
  bool IsIgnored() const { return ignored_; }
  void SetMinWidth(float width) { Set(minWidth_, width); }
  void SetMinHeight(float height) { Set(minHeight_, height); }
  void SetPreferredWidth(float width) { Set(preferredWidth_, width); }
  void SetPreferredHeight(float height) { Set(preferredHeight_, height); }
  void SetFlexibleWidth(float share) { Set(flexibleWidth_, share); }
  void SetFlexibleHeight(float share) { Set(flexibleHeight_, share); }
  float PreferredWidth() const { return preferredWidth_; }
  float PreferredHeight() const { return preferredHeight_; }

  LayoutSize Wanted(int axis) const;

 private:
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  template <class T>
  void Set(T& value, std::type_identity_t<T> to) {
    if (value == to) return;
    value = to;
    Layout::Changed(*GetObject()->GetRect());
  }

  bool ignored_ = false;
  // Below 0: no wish.
  Length minWidth_ = -1, minHeight_ = -1, preferredWidth_ = -1, preferredHeight_ = -1;
  float flexibleWidth_ = -1, flexibleHeight_ = -1;
};

// Base of the groups, which place their active children.
class LayoutGroup : public Component {
 public:
  COMPONENT_TYPE(LayoutGroup)

  Edges Padding() const { return padding_; }
  void SetPadding(Edges padding) { Set(padding_, padding); }
  // Where the children stand when there is room left: TopLeft to BottomRight.
  void SetAlign(AnchorPreset align) { Set(align_, align); }

  virtual LayoutSize Wanted(int axis) const = 0;

 protected:
  friend struct Layout;
  // Places the children along an axis, for the element's present size.
  virtual void Place(int axis) = 0;
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // The children that take part, in their order. Valid until the next call.
  std::span<Rect* const> Members() const;
  float Size(int axis) const { return GetObject()->GetRect()->Size()[axis]; }
  // What the padding takes of the size, and of it at the left or upper edge.
  float PaddingOf(int axis) const {
    return axis ? padding_.top + padding_.bottom : padding_.left + padding_.right;
  }
  float FirstPadding(int axis) const { return axis ? padding_.top : padding_.left; }
  // 0: at the left or upper edge, 1: at the other.
  float AlignOf(int axis) const;
  // Puts a child at a distance from the left or upper edge; size below 0: keeps its own.
  static void Put(Rect& child, int axis, float start, float size);
  void Rebuild();
  template <class T>
  void Set(T& value, std::type_identity_t<T> to) {
    if (value == to) return;
    value = to;
    Rebuild();
  }

  Edges padding_;
  AnchorPreset align_ = AnchorPreset::TopLeft;

 private:
  mutable std::vector<Rect*> members_;
};

// Children side by side or on top of each other.
class LineLayout : public LayoutGroup {
 public:
  COMPONENT_TYPE(LineLayout)

  float Spacing() const { return spacing_; }
  void SetSpacing(float spacing) { Set(spacing_, spacing); }
  // Whether the group sets the sizes of its children, to what they ask for.
  void SetControl(bool width, bool height);
  // Whether room that is left is shared among the children, also among those that are not flexible.
  void SetExpand(bool width, bool height);
  void SetReversed(bool reversed) { Set(reversed_, reversed); }

  LayoutSize Wanted(int axis) const override;

 protected:
  explicit LineLayout(int along) : along_(along) {}

 private:
  void Place(int axis) override;
  bool Controls(int axis) const { return axis ? controlHeight_ : controlWidth_; }
  LayoutSize WantedBy(const Rect& child, int axis) const;

  const int along_;
  Length spacing_ = 0;
  bool controlWidth_ = false, controlHeight_ = false, expandWidth_ = false, expandHeight_ = false;
  bool reversed_ = false;
};

class HorizontalLayout final : public LineLayout {
 public:
  COMPONENT_TYPE(HorizontalLayout)
  HorizontalLayout() : LineLayout(0) {}
};

class VerticalLayout final : public LineLayout {
 public:
  COMPONENT_TYPE(VerticalLayout)
  VerticalLayout() : LineLayout(1) {}
};

// Children of one size in rows, which are filled one after the other, or in columns.
class GridLayout final : public LayoutGroup {
 public:
  COMPONENT_TYPE(GridLayout)

  glm::vec2 CellSize() const { return {cellWidth_, cellHeight_}; }
  void SetCellSize(glm::vec2 size);
  glm::vec2 Spacing() const { return {spacingX_, spacingY_}; }
  void SetSpacing(glm::vec2 spacing);
  // A fixed number of columns, or of rows; 0: as many as fit.
  void SetColumns(int columns) { Set(columns_, columns); }
  void SetRows(int rows) { Set(rows_, rows); }
  // Fills column after column instead of row after row.
  void SetColumnsFirst(bool columnsFirst) { Set(columnsFirst_, columnsFirst); }

  LayoutSize Wanted(int axis) const override;

 private:
  void Place(int axis) override;
  // How many cells fit along an axis, at least one.
  int Fitting(int axis) const;

  Length cellWidth_ = 100, cellHeight_ = 100, spacingX_ = 0, spacingY_ = 0;
  int columns_ = 0, rows_ = 0;
  bool columnsFirst_ = false;
};

enum class Fit { Free, Min, Preferred };
DESCRIBE_ENUM(Fit, Free, Min, Preferred)

// Base of what sizes its own element.
class Fitter : public Component {
 protected:
  friend struct Layout;
  virtual void Apply(Rect& rect, int axis) = 0;
  void OnAttach() override;
  void OnEnable() override { Rebuild(); }
  void Rebuild() { Layout::Changed(*GetObject()->GetRect()); }
};

// Sizes its element to what its content asks for.
class SizeFitter final : public Fitter {
 public:
  COMPONENT_TYPE(SizeFitter)
  void SetFit(Fit width, Fit height);

 private:
  void Apply(Rect& rect, int axis) override;
  Fit width_ = Fit::Free, height_ = Fit::Free;
};

enum class AspectMode { WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent };
DESCRIBE_ENUM(AspectMode, WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent)

// Keeps its element's width a multiple of its height.
class AspectFitter final : public Fitter {
 public:
  COMPONENT_TYPE(AspectFitter)
  void SetRatio(float ratio);
  void SetMode(AspectMode mode);

 private:
  void Apply(Rect& rect, int axis) override;
  AspectMode mode_ = AspectMode::FitInParent;
  float ratio_ = 1;
};

}  // namespace engine
