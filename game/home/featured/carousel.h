#pragma once
// Turns a row of items of one width by itself, for ever in one direction, and lets it rest on whole items. It
// stands beside the ScrollView. There is no end because the item at the far end is moved to the near one.
//
// While the row moves, its items pass below the finger, and a tap opens the one that is meant. After a swipe that is
// the one that comes. When the row turns by itself it is the one that was there before, also for a moment
// afterwards: from seeing to touching a player takes a quarter of a second.
#include "engine/ui/scroll_view.h"

namespace Qorv {

class FeaturedEventsCarousel : public engine::Component {
 public:
  COMPONENT_TYPE(FeaturedEventsCarousel)
  // Seconds: that an item stays; of the way to the next; of the rest after a drag.
  float scrollInterval = 3, scrollDuration = 0.35f, autoResumeDelay = 2;
  // Lies over the items, which are buttons, for such a finger.
  engine::Ref<engine::TapArea> tapsInMotion;
  // The item that comes into view.
  engine::Event<engine::Object&> turned;

  // The content has new children: it begins with the first.
  void TakeItems();
  // From now on the player finds the last item before the first one too.
  void WrapBothWays();

  void OnUpdate() override;

 private:
  void OnCreate() override;
  void OnEnable() override { StartRoutine(AutoScroll(0)); }
  void TakeAim(const engine::Pointer&);
  void OpenTheOneMeant(const engine::Pointer&);
  void Settle();
  engine::Routine AutoScroll(float delay);
  engine::Object& Item(int index) const;  // or the last one before it, or the first
  engine::Routine ScrollTo(int index);
  void Wrap();
  engine::Rect& Content() const { return *Get<engine::ScrollView>()->content; }
  int Count() const;

  float itemWidth = 0;  // with the gap behind it
  int currentIndex = 0;
  engine::Ref<engine::Object> meant_;  // by a finger that comes down now
  double meantUntil_ = 0;              // afterwards the row rests, and she means what she touches
  bool userDragging = false, wrapsBackwards_ = false;
};

}  // namespace Qorv
