/*
 * Builds one sequence in which a character slides and fades in, a title follows halfway through,
 * and the description comes last.
 */
#include "game/ui/motion/slide_in_animation.h"

#include "engine/tween/interface.h"
#include "engine/tween/sequence.h"

using namespace engine;

COMPONENT(SlideInAnimation,
          (character, characterImage, titleRect, titleText, descText, slideDistance, characterDuration,
           titleDuration, descFadeDuration),
          (PlayAnimation))

void SlideInAnimation::PlayAnimation() {
  // Everything is where it belongs before it is moved away.
  Tweens::Kill(this, true);
  // Runs while the sequence is being built, so everything is moved away or made transparent at
  // once, not when its turn comes. The present position is taken as home.
  auto slideIn = [this](Rect* rect, float seconds) {
    const float home = rect->AnchoredPosition().x;
    rect->SetAnchoredX(home + slideDistance);
    return tween::MoveAnchoredX(rect, home, seconds).Ease(Ease::OutCubic);
  };
  auto fadeIn = [](Graphic* graphic, float seconds) {
    graphic->SetAlpha(0);
    return tween::Fade(graphic, 1, seconds);
  };
  const float half = characterDuration / 2;
  // With the default times the character slides from 0 to 0.8 and fades from 0.4, the title runs
  // from 0.4 to 1.0, and the description from max(0.8, 1.0) = 1.0 to 1.6.
  Sequence(this)
      .Append(slideIn(character.Get(), characterDuration))
      .Insert(half, fadeIn(characterImage.Get(), half))
      .Insert(half, slideIn(titleRect.Get(), titleDuration))
      .Insert(half, fadeIn(titleText.Get(), titleDuration))
      .Insert(std::max(characterDuration, half + titleDuration), fadeIn(descText.Get(), descFadeDuration));
}
