/*
 * Moves the content's anchored x in routines, while currentIndex names the item in view or on its
 * way there. TakeItems measures the row and starts AutoScroll, which calls ScrollTo again and
 * again; a drag stops them, and Settle picks the item to rest on and starts anew. ScrollTo ends in
 * Wrap, which reorders the children so that there is a neighbour to go to. Old routines are
 * stopped before new ones start, or both would pull at the same position.
 */
#include "game/home/featured/carousel.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/object/object.h"
#include "engine/time/clock.h"
#include "engine/ui/button.h"
#include "engine/ui/layout.h"
#include "game/home/screen/main_menu.h"

using namespace engine;

namespace Qorv {

COMPONENT(FeaturedEventsCarousel, (scrollInterval, scrollDuration, autoResumeDelay, tapsInMotion), ())

namespace {
constexpr float kFlickSeconds = 0.3f;    // a flick counts as if the finger had gone on for so long
constexpr float kFromEyeToHand = 0.25f;  // seconds
}  // namespace

int FeaturedEventsCarousel::Count() const {
  return static_cast<int>(Content().GetObject()->Children().size());
}

void FeaturedEventsCarousel::OnCreate() {
  Get<ScrollView>()->dragEnded.Add(this, &FeaturedEventsCarousel::Settle);
  Pointer::anyPressed.Add(this, &FeaturedEventsCarousel::TakeAim);
  tapsInMotion->clicked.Add(this, &FeaturedEventsCarousel::OpenTheOneMeant);
}

void FeaturedEventsCarousel::TakeItems() {
  StopRoutines();
  Layout::RebuildNow(Content());
  const auto items = Content().GetObject()->Children();
  // Read after the rebuild, since new children may not be placed before it: neighbours at 0 and
  // 420 give 420. Fewer than two items give 0, and Settle then starts nothing.
  itemWidth = items.size() < 2 ? 0 : items[1]->LocalPosition().x - items[0]->LocalPosition().x;
  currentIndex = 0;
  wrapsBackwards_ = false;
  Content().SetAnchoredX(0);
  if (!items.empty()) turned(*items.front());
  if (IsActiveAndEnabled()) StartRoutine(AutoScroll(0));
}

void FeaturedEventsCarousel::WrapBothWays() {
  wrapsBackwards_ = true;
  // In a drag or halfway to an item the row would jump, so there the Wrap at the end of the next
  // ScrollTo does it.
  if (!userDragging && Content().AnchoredPosition().x == 0) Wrap();
}

void FeaturedEventsCarousel::OnUpdate() {
  if (Get<ScrollView>()->IsDragged() && !std::exchange(userDragging, true)) StopRoutines();
  if (Pointer::Count() == 0) tapsInMotion->GetObject()->SetActive(false);
}

void FeaturedEventsCarousel::TakeAim(const Pointer&) {
  if (Pointer::Count() == 1) tapsInMotion->GetObject()->SetActive(meant_ && Time::Now() < meantUntil_);
}

void FeaturedEventsCarousel::OpenTheOneMeant(const Pointer&) {
  if (meant_) meant_->Get<Button>()->Click();
}

void FeaturedEventsCarousel::Settle() {
  userDragging = false;
  StopRoutines();
  if (itemWidth <= 0) return;
  ScrollView& scroll = *Get<ScrollView>();
  const float aim = Content().AnchoredPosition().x + scroll.Speed().x * kFlickSeconds;
  scroll.SetSpeed({0, 0});
  const int nearest = static_cast<int>(std::nearbyint(-aim / itemWidth));
  // With x -500, speed -1000 and width 400 the aim is -800, which is item 2. A harder flick still
  // goes no further than one item from currentIndex; Item and ScrollTo catch an index beyond the
  // ends.
  const int next = std::clamp(nearest, currentIndex - 1, currentIndex + 1);
  meant_ = &Item(next);
  meantUntil_ = Time::Now() + scrollDuration;
  StartRoutine(ScrollTo(next));
  StartRoutine(AutoScroll(autoResumeDelay));
}

Routine FeaturedEventsCarousel::AutoScroll(float delay) {
  co_await Seconds(delay);
  while (Count() > 1) {
    co_await Seconds(scrollInterval);
    // Under a popup it would keep a still screen busy, and the player would miss the item.
    if (MainMenuScript::instance && MainMenuScript::instance->IsCovered()) continue;
    if (Pointer::Count() > 0) continue;  // a tap ends on the item where it began
    // Taken before ScrollTo changes currentIndex, so it is the item that leaves.
    meant_ = &Item(currentIndex);
    meantUntil_ = Time::Now() + scrollDuration + kFromEyeToHand;
    co_await ScrollTo(currentIndex + 1);
  }
}

Object& FeaturedEventsCarousel::Item(int index) const {
  return *Content().GetObject()->Children()[static_cast<std::size_t>(std::clamp(index, 0, Count() - 1))];
}

Routine FeaturedEventsCarousel::ScrollTo(int index) {
  currentIndex = std::clamp(index, 0, Count() - 1);
  turned(Item(currentIndex));
  const float start = Content().AnchoredPosition().x, target = -static_cast<float>(currentIndex) * itemWidth;
  for (const double began = Time::Now(); Time::Now() - began < scrollDuration; co_await NextFrame())
    Content().SetAnchoredX(
        std::lerp(start, target, static_cast<float>(Time::Now() - began) / scrollDuration));
  Wrap();
}

// The item in view stays where it is on the screen.
void FeaturedEventsCarousel::Wrap() {
  const auto items = Content().GetObject()->Children();
  // Of four items the last, 3, has come: the first goes behind it, the current one becomes 2, and
  // 3 is free to scroll to again.
  if (Count() > 1 && currentIndex == Count() - 1) {
    items.front()->SetSiblingIndex(-1);
    --currentIndex;
  } else if (Count() > 2 && currentIndex == 0 && wrapsBackwards_) {
    items.back()->SetSiblingIndex(0);
    ++currentIndex;
  }
  Layout::RebuildNow(Content());
  Content().SetAnchoredX(-static_cast<float>(currentIndex) * itemWidth);
}

}  // namespace Qorv
