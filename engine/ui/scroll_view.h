#pragma once
#include "engine/tween/tween.h"
#include "engine/ui/pointer.h"

namespace engine {

enum class ScrollEdge { Elastic /* gives way and springs back */, Clamped, Free };
DESCRIBE_ENUM(ScrollEdge, Elastic, Clamped, Free)

// Moves a content that is larger than its view. The view needs a Clip to hide the rest.
class ScrollView final : public PointerTarget {
 public:
  COMPONENT_TYPE(ScrollView)

  Ref<Rect> content;
  Ref<Rect> view;  // none: the element itself
  // Marks in their tracks, as long as the part of the content that is seen.
  Ref<Rect> horizontalMark, verticalMark;
  bool horizontal = true, vertical = true;
  ScrollEdge edge = ScrollEdge::Elastic;
  float elasticity = 0.1f;  // seconds in which it springs back
  bool inertia = true;
  float slowDown = 0.135f;  // the share of the speed that is left after a second
  Length wheelStep = 180;

  // The content moved: where to, as Position answers.
  Event<glm::vec2> scrolled;
  Event<> dragEnded;

  // What is seen of the content, in fractions: (0, 0) its lower left end, (1, 1) its upper right end.
  glm::vec2 Position() const;
  void SetPosition(glm::vec2 position);
  void SetHorizontal(float position) { SetPosition({position, Position().y}); }
  void SetVertical(float position) { SetPosition({Position().x, position}); }
  // Scrolls as little as needed to show an element of the content whole.
  void Show(const Rect& element);

  // In interface units a second.
  glm::vec2 Speed() const { return speed_; }
  void SetSpeed(glm::vec2 speed) { speed_ = speed; }
  bool IsDragged() const { return dragged_; }

  unsigned Takes() const override { return Drags | Scrolls; }
  bool TakesDrag(glm::vec2 way) const override;
  void OnTouch(const Pointer&) override { speed_ = {0, 0}; }
  void OnDragBegin(const Pointer& pointer) override;
  void OnDrag(const Pointer& pointer) override;
  void OnDragEnd(const Pointer&) override;
  void OnScroll(const Pointer&, glm::vec2 steps) override;
  void OnLateUpdate() override;

 private:
  void OnDisable() override;
  Rect& View() const;
  glm::vec2 InView(const Pointer& pointer) const;
  // The content in the view's space, at least as large as the view.
  Box Bounds() const;
  // By what the content has to move to cover the view again, after it was moved.
  glm::vec2 Missing(glm::vec2 moved = {0, 0}) const;
  void MoveTo(glm::vec2 place);
  void ShowMarks();

  glm::vec2 speed_{0}, dragStart_{0}, contentStart_{0}, last_{0};
  unsigned settled_ = 0;  // the content's place version when it came to rest
  bool dragged_ = false;
};

// Lets a scroll view on the same object rest on whole pages only: the children of its content.
class Pager final : public Component {
 public:
  COMPONENT_TYPE(Pager)
  Event<int> pageChanged;

  int Page() const { return page_; }
  int Pages() const;
  void SetPage(int page) { GoTo(page, true); }
  void Next() { GoTo(page_ + 1, true); }
  void Previous() { GoTo(page_ - 1, true); }
  // One page on or back, by the sign; not while it moves, since one turn of a wheel is many steps.
  void Turn(float way);

 private:
  void OnStart() override;
  void Settle();
  void GoTo(int page, bool animate);
  // Where the view has to stand to show a page in its middle.
  glm::vec2 PositionOf(int page) const;

  int page_ = 0;
  Tween moving_;
};

}  // namespace engine
