#pragma once
// Fingers and the mouse on the interface.
#include <glm/vec2.hpp>

#include "engine/core/event.h"
#include "engine/ui/rect.h"

namespace engine {

class PointerTarget;

// A finger, or the mouse. Places are in pixels from the lower left of the screen.
struct Pointer {
  int id = 0;  // 0: the mouse or the first finger
  glm::vec2 position{0}, pressedAt{0};
  glm::vec2 moved{0};  // since the last event
  bool down = false, dragging = false;

  // The window and the tests report what happens; each call delivers it at once.
  static void Press(int id, glm::vec2 position);
  static void Move(int id, glm::vec2 position);
  static void Release(int id, glm::vec2 position);
  // The system took the finger away: no click follows.
  static void Cancel(int id);
  // In steps of the wheel: x to the right, y up.
  static void Scroll(glm::vec2 position, glm::vec2 steps);

  // Told of every press, before what it meets: something open closes when the player taps elsewhere.
  static inline Event<const Pointer&> anyPressed;

  // Off: nothing reaches the interface, and fingers that are down are cancelled.
  static void SetEnabled(bool enabled);
  static bool IsEnabled();

  // Fingers that are down now.
  static int Count();
  // Null for one that was never seen or has left.
  static const Pointer* Find(int id = 0);
  // Whether it was pressed on the interface, or while it is up hovers over it:
  // the world behind must not react.
  static bool IsOverInterface(int id = 0);

  // The foremost element at a place; null where the world is open.
  static Object* ObjectAt(glm::vec2 position);
  // What a tap there would click; null for none, and for what is covered or cannot be used now.
  static PointerTarget* ClickTargetAt(glm::vec2 position);
};

// Base of components that hear the pointer. Each kind of event goes to the foremost element under the
// pointer, or to its nearest parent that takes that kind. The element's whole rectangle counts, whether it
// shows something or not.
class PointerTarget : public Component {
 public:
  enum Kind : unsigned { Clicks = 1, Drags = 2, Hovers = 4, Scrolls = 8 };

  // The kinds that it takes: one or several.
  virtual unsigned Takes() const = 0;
  // No: it swallows what it takes, as a disabled button does.
  virtual bool IsUsable() const { return true; }
  // Whether it takes a drag that begins in this direction. If not, a parent may.
  virtual bool TakesDrag(glm::vec2) const { return true; }

  // A click follows the release when the pointer is still on the element and drags nothing else.
  virtual void OnPress(const Pointer&) {}
  virtual void OnRelease(const Pointer&) {}
  virtual void OnClick(const Pointer&) {}
  // A finger was put down on it; a drag begins after some pixels.
  virtual void OnTouch(const Pointer&) {}
  virtual void OnDragBegin(const Pointer&) {}
  virtual void OnDrag(const Pointer&) {}
  virtual void OnDragEnd(const Pointer&) {}
  virtual void OnEnter(const Pointer&) {}
  virtual void OnLeave(const Pointer&) {}
  virtual void OnScroll(const Pointer&, glm::vec2 /*steps*/) {}

 protected:
  void OnAttach() override;
};

// An area that can be tapped or dragged but is no button.
//
//   area->Take(PointerTarget::Drags);
//   area->dragged.Add(this, &Gown::Turn);
class TapArea final : public PointerTarget {
 public:
  COMPONENT_TYPE(TapArea)
  Event<const Pointer&> pressed, released, clicked, dragBegan, dragged, dragEnded, entered, left;

  // Clicks only, unless this was called.
  void Take(unsigned kinds) { takes_ = kinds; }
  unsigned Takes() const override { return takes_; }

  void OnPress(const Pointer& pointer) override { pressed(pointer); }
  void OnRelease(const Pointer& pointer) override { released(pointer); }
  void OnClick(const Pointer& pointer) override { clicked(pointer); }
  void OnDragBegin(const Pointer& pointer) override { dragBegan(pointer); }
  void OnDrag(const Pointer& pointer) override { dragged(pointer); }
  void OnDragEnd(const Pointer& pointer) override { dragEnded(pointer); }
  void OnEnter(const Pointer& pointer) override { entered(pointer); }
  void OnLeave(const Pointer& pointer) override { left(pointer); }

 private:
  unsigned takes_ = Clicks;
};

}  // namespace engine
