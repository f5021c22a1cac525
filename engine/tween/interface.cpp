/*
 * Turns changes to interface elements into tweens by giving Tween::To a reader for the present
 * value and a setter for the new ones. The element is also the tween's target, which ends the
 * tween when the element is destroyed, so the raw pointers held in the functions depend on that
 * link. The start value is read when the tween is made, and read afresh after a delay.
 */
#include "engine/tween/interface.h"

#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/rect.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/slider.h"

namespace engine::tween {

Tween MoveAnchored(Rect* rect, glm::vec2 to, float seconds) {
  return Tween::To(
      rect, [rect] { return rect->AnchoredPosition(); }, to, seconds,
      [rect](glm::vec2 value) { rect->SetAnchoredPosition(value); });
}
// Blends x as a single number, so a MoveAnchoredY running at the same time is not overwritten with
// an old y from here.
Tween MoveAnchoredX(Rect* rect, float to, float seconds) {
  return Tween::To(
      rect, [rect] { return rect->AnchoredPosition().x; }, to, seconds,
      [rect](float value) { rect->SetAnchoredX(value); });
}
Tween MoveAnchoredY(Rect* rect, float to, float seconds) {
  return Tween::To(
      rect, [rect] { return rect->AnchoredPosition().y; }, to, seconds,
      [rect](float value) { rect->SetAnchoredY(value); });
}
Tween Resize(Rect* rect, glm::vec2 to, float seconds) {
  return Tween::To(
      rect, [rect] { return rect->Size(); }, to, seconds, [rect](glm::vec2 value) { rect->SetSize(value); });
}

// Blends all four channels, alpha included, so a Fade on the same graphic at the same time writes
// the same alpha; the tween stepped later wins.
Tween Tint(Graphic* graphic, Color to, float seconds) {
  return Tween::To(
      graphic, [graphic] { return graphic->GetColor(); }, to, seconds,
      [graphic](const Color& value) { graphic->SetColor(value); });
}
Tween Fade(Graphic* graphic, float to, float seconds) {
  return Tween::To(
      graphic, [graphic] { return graphic->GetColor().a; }, to, seconds,
      [graphic](float value) { graphic->SetAlpha(value); });
}
Tween Fade(FadeGroup* group, float to, float seconds) {
  return Tween::To(
      group, [group] { return group->Alpha(); }, to, seconds,
      [group](float value) { group->SetAlpha(value); });
}

Tween Fill(Image* image, float to, float seconds) {
  return Tween::To(
      image, [image] { return image->Fill(); }, to, seconds, [image](float value) { image->SetFill(value); });
}
// Has a fixed start instead of a reader, so each run begins at -0.3 wherever the last one stood; a
// progress of 0.5 gives 0.5.
Tween Shine(Image* image, float seconds) {
  // From just beyond one edge to just beyond the other.
  return Tween::To(image, -0.3f, 1.3f, seconds, [image](float value) { image->SetShine(value); });
}
Tween Slide(Slider* slider, float to, float seconds) {
  return Tween::To(
      slider, [slider] { return slider->Value(); }, to, seconds,
      [slider](float value) { slider->SetValue(value); });
}
Tween Scroll(ScrollView* view, glm::vec2 to, float seconds) {
  return Tween::To(
      view, [view] { return view->Position(); }, to, seconds,
      [view](glm::vec2 value) { view->SetPosition(value); });
}

}  // namespace engine::tween
