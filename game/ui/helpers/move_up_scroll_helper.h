#pragma once
// The button that leads back to the top of a long list.
class AppearImageEffect;
namespace engine {
class ScrollView;
}

struct MoveUpScrollHelper {
  // How far a list is scrolled before the button comes, in interface units.
  static constexpr float ShowAfterPixels = 160;

  // The position is 1 at the top and 0 at the end; it may lie outside while the list springs back.
  static bool ShouldShow(float contentHeight, float viewHeight, float position);
  static bool ShouldShow(const engine::ScrollView* list);
  // Lists call it each frame.
  static void UpdateVisibility(const engine::ScrollView* list, AppearImageEffect* button);
};
