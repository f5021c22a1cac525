#pragma once
// Turns a row of items of one width by itself, for ever in one direction, and lets it rest on whole items. It
// stands beside the ScrollView. There is no end because the item at the far end is moved to the near one.
#include "engine/ui/scroll_view.h"

namespace Qorv {

class FeaturedEventsCarousel : public engine::Component {
 public:
  COMPONENT_TYPE(FeaturedEventsCarousel)
  // Seconds: that an item stays; of the way to the next; of the rest after a drag.
  float scrollInterval = 3, scrollDuration = 0.35f, autoResumeDelay = 2;
  // The item that comes into view.
  engine::Event<engine::Object&> turned;

  // The content has new children: it begins with the first.
  void TakeItems();
  // From now on the player finds the last item before the first one too.
  void WrapBothWays();
  // It turns by itself, or did a moment ago: a tap may be meant for the item that was there before.
  bool HasJustTurned() const;

  void OnUpdate() override;

 private:
  void OnCreate() override;
  void OnEnable() override { StartRoutine(AutoScroll(0)); }
  void Settle();
  engine::Routine AutoScroll(float delay);
  engine::Routine ScrollTo(int index);
  void Wrap();
  engine::Rect& Content() const { return *Get<engine::ScrollView>()->content; }
  int Count() const;

  float itemWidth = 0;  // with the gap behind it
  int currentIndex = 0;
  double turnedAt_ = -1e9;  // when it last began to turn by itself
  bool userDragging = false, wrapsBackwards_ = false;
};

}  // namespace Qorv
