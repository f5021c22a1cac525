/*
 * Each frame compares the pointer's horizontal way with a threshold and raises one of two events,
 * by default when the finger is lifted.
 */
#include "game/ui/helpers/swipe_handler.h"

#include <cmath>
#include <utility>

#include "engine/ui/pointer.h"

using namespace engine;

COMPONENT(SwipeHandler, (detectSwipeOnlyAfterRelease, swipeThreshold), ())

void SwipeHandler::OnUpdate() {
  const Pointer* pointer = Pointer::Find();
  if (!pointer) return;
  const bool wasDown = std::exchange(wasDown_, pointer->down);
  if (pointer->down && !wasDown) startX_ = pointer->pressedAt.x;
  const bool looksNow = pointer->down ? !detectSwipeOnlyAfterRelease : wasDown;
  const float way = pointer->position.x - startX_;
  if (!looksNow || std::abs(way) <= swipeThreshold) return;
  // The next stretch counts from here, so one long drag can raise several events when release
  // isn't awaited.
  startX_ = pointer->position.x;
  (way < 0 ? OnSwipeRight : OnSwipeLeft).Raise();
}
