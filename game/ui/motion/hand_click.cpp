/*
 * Plays a looping tap of a hand with a ripple. Enabling the object fades the hand in and then
 * starts a routine that moves it, sets off the ripple and raises an event after each tap, until
 * the object is stopped.
 */
#include "game/ui/motion/hand_click.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"

using namespace engine;

COMPONENT(HandClick,
          (handImage, rippleImage, ShowDelay, delay, moveTime, pauseOffset, rippleEffectTime, moveOffset),
          (PlayHandClick, StopHandClick))

void HandClick::PlayHandClick() {
  Tweens::KillBelow(GetObject());
  StopRoutines();
  tween::Fade(handImage.Get(), 1, 0.1f).Ease(Ease::OutExpo).Delay(ShowDelay ? delay : 0).OnComplete([this] {
    // The object may have been switched off while the hand faded in, so the routine starts only if
    // it is still active.
    if (IsActiveAndEnabled()) StartRoutine(Tap());
  });
}

Routine HandClick::Tap() {
  Rect& hand = handImage->GetRect();
  for (;;) {
    tween::MoveAnchored(&hand, {0, 0}, moveTime);
    co_await Seconds(moveTime);
    tween::MoveAnchored(&hand, moveOffset, moveTime);
    Ripple();
    co_await Seconds(moveTime + pauseOffset);
    OnCompleteEvent.Raise();
    // Checked after the event, so a listener that calls Pause there holds the hand at once. With
    // the default times a round takes 0.5 + 0.5 + 1.5 = 2.5 seconds.
    if (pauseAnim_) co_await Until([this] { return !pauseAnim_; });
  }
}

void HandClick::Ripple() {
  Object* ripple = rippleImage->GetObject();
  rippleImage->SetColor(Color());
  ripple->SetLocalScale(glm::vec3(0));
  tween::Scale(ripple, 1, rippleEffectTime).Ease(Ease::OutSine);
  tween::Fade(rippleImage.Get(), 0, 0.7f).Ease(Ease::OutExpo).Delay(0.2f).OnComplete([ripple] {
    ripple->SetLocalScale(glm::vec3(0));
  });
}

void HandClick::ShowHand(glm::vec2 position, AnchorPreset anchor) {
  Rect& rect = *GetObject()->GetRect();
  rect.SetPreset(anchor);
  // Placed before it is activated, as activation starts the animation.
  rect.SetAnchoredPosition(position);
  ShowHand();
}

void HandClick::StopHandClick() {
  Tweens::KillBelow(GetObject());
  handImage->SetAlpha(0);
  rippleImage->GetObject()->SetLocalScale(glm::vec3(0));
  GetObject()->SetActive(false);
}
