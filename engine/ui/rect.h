#pragma once
// Where an element of the interface is and how large.
#include <array>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>

#include "engine/core/values.h"
#include "engine/object/component.h"

namespace engine {

class Canvas;
class Clip;
class FadeGroup;
class Fitter;
class Graphic;
class LayoutElement;
class LayoutGroup;

// A rectangle by its lower left and upper right corner.
struct Box {
  glm::vec2 min{0}, max{0};

  glm::vec2 Size() const { return max - min; }
  glm::vec2 Center() const { return (min + max) * 0.5f; }
  bool Contains(glm::vec2 point) const {
    return point.x >= min.x && point.x < max.x && point.y >= min.y && point.y < max.y;
  }
  bool Overlaps(const Box& other) const {
    return min.x < other.max.x && other.min.x < max.x && min.y < other.max.y && other.min.y < max.y;
  }
  // What lies in both.
  Box Common(const Box& other) const;
  // The smallest upright rectangle around it in another space.
  Box In(const glm::mat4& space) const;
  static constexpr Box Everywhere() { return {{-1e9f, -1e9f}, {1e9f, 1e9f}}; }
  bool operator==(const Box&) const = default;
};

// The usual ways to hold on to the parent; the numbers are fixed.
enum class AnchorPreset {
  None,  // any other anchors
  TopLeft,
  TopCenter,
  TopRight,
  MiddleLeft,
  MiddleCenter,
  MiddleRight,
  BottomLeft,
  BottomCenter,
  BottomRight,
  StretchLeft,  // full height, at the left edge
  StretchCenter,
  StretchRight,
  TopStretch,  // full width, at the top edge
  MiddleStretch,
  BottomStretch,
  StretchStretch,
};
DESCRIBE_ENUM(AnchorPreset, None, TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight,
              BottomLeft, BottomCenter, BottomRight, StretchLeft, StretchCenter, StretchRight, TopStretch,
              MiddleStretch, BottomStretch, StretchStretch)

// The place of an interface element in its parent, in interface units (768 across the canvas), x right and y
// up. Every interface object has one; adding an image, a label or another interface component adds it too.
//
// The anchors are two points of the parent, in fractions of its size. The element keeps its distance to them,
// so it moves and grows with the parent. All of it can be set in any order, and is right at once when read.
class Rect final : public Component {
 public:
  COMPONENT_TYPE(Rect)

  // Fractions of the parent's size from its lower left; values outside 0..1 are legal.
  glm::vec2 AnchorMin() const { return anchorMin_; }
  glm::vec2 AnchorMax() const { return anchorMax_; }
  void SetAnchorMin(glm::vec2 anchor) { Set(anchorMin_, anchor, true); }
  void SetAnchorMax(glm::vec2 anchor) { Set(anchorMax_, anchor, true); }
  void SetAnchors(glm::vec2 min, glm::vec2 max);
  // The preset that fits the anchors, or None.
  AnchorPreset Preset() const;
  void SetPreset(AnchorPreset preset);

  // The point of the element that is placed, and around which it turns and scales, in fractions of its size.
  glm::vec2 Pivot() const { return pivot_; }
  void SetPivot(glm::vec2 pivot) { Set(pivot_, pivot, true); }

  // From the anchors (at the pivot's share of the way between them) to the pivot.
  glm::vec2 AnchoredPosition() const { return anchoredPosition_; }
  void SetAnchoredPosition(glm::vec2 position) { Set(anchoredPosition_, position, false); }
  void SetAnchoredX(float x) { SetAnchoredPosition({x, anchoredPosition_.y}); }
  void SetAnchoredY(float y) { SetAnchoredPosition({anchoredPosition_.x, y}); }

  // How much larger the element is than the distance of its anchors.
  glm::vec2 SizeDelta() const { return sizeDelta_; }
  void SetSizeDelta(glm::vec2 delta) { Set(sizeDelta_, delta, true); }
  // Sets the size itself, whatever the anchors are.
  void SetSize(glm::vec2 size);
  void SetWidth(float width) { SetSize({width, Size().y}); }
  void SetHeight(float height) { SetSize({Size().x, height}); }

  // From the lower anchor to the lower left corner, and from the upper anchor to the upper right one.
  glm::vec2 OffsetMin() const { return anchoredPosition_ - sizeDelta_ * pivot_; }
  glm::vec2 OffsetMax() const { return anchoredPosition_ + sizeDelta_ * (1.0f - pivot_); }
  void SetOffsetMin(glm::vec2 offset);
  void SetOffsetMax(glm::vec2 offset);

  glm::vec2 Size() const;
  // The element in its own space, where the pivot is the origin.
  Box Area() const;
  // Lower left, upper left, upper right, lower right, in world space. On a canvas that lies over the screen
  // that is in pixels from the lower left of the screen.
  std::array<glm::vec3, 4> WorldCorners() const;
  // The smallest upright rectangle around this element in the space of another one.
  Box BoundsIn(const Rect& space) const;
  // The same around this element and everything active below it.
  Box ContentBoundsIn(const Rect& space) const;
  // A world point in this element's own space.
  glm::vec2 ToLocal(glm::vec3 world) const;

  // The parent's rectangle, or null.
  Rect* Parent() const;
  // The canvas that draws this, or null.
  Canvas* GetCanvas() const;

 private:
  friend class Object;
  friend class Canvas;
  friend struct CanvasWriter;
  friend class Clip;
  friend class FadeGroup;
  friend class Fitter;
  friend class Graphic;
  friend class LayoutElement;
  friend class LayoutGroup;
  friend struct Layout;
  friend struct PointerSearch;
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // Works out the size and answers the pivot's place in the parent's space.
  // The object asks when its place is stale.
  glm::vec2 Resolve();
  // Moves the pivot to a place in the parent's space.
  void PlaceAt(glm::vec2 local);
  void Set(glm::vec2& value, glm::vec2 to, bool sizeToo);
  // The canvas has to draw again; with layoutToo it looks after its groups before.
  void Redraw(bool layoutToo = false);
  // The element came to, left or moved among its siblings.
  void TreeChanged();
  // A component of this object was removed.
  void Forget(const Component* component);

  glm::vec2 anchorMin_{0.5f}, anchorMax_{0.5f}, pivot_{0.5f}, anchoredPosition_{0}, sizeDelta_{100};
  glm::vec2 size_{100};
  glm::vec2 arranged_{-1};  // the size for which its layout group last placed the children
  bool arrange_ = true;     // its layout group or fitter has to run

  // The components of the same object that the interface asks all the time.
  Canvas* canvas_ = nullptr;
  Graphic* graphic_ = nullptr;
  LayoutElement* element_ = nullptr;
  LayoutGroup* group_ = nullptr;
  Fitter* fitter_ = nullptr;
  FadeGroup* fade_ = nullptr;
  Clip* clip_ = nullptr;
};

}  // namespace engine
