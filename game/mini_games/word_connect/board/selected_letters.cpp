/*
 * Shows the word being spelled on one strip and plays the verdict on that same strip. Every
 * verdict ends by fading the strip out, so the next word has to come through SetSelectedLetters,
 * which restores place, size and alpha.
 */
#include "game/mini_games/word_connect/board/selected_letters.h"

#include "engine/tween/interface.h"
#include "game/mini_games/word_connect/board/shake.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(SelectedLetters, (container, backgroundImage, selectedLettersText), ())
COMPONENT(ExtraWords, (extraWordsText, extraWordsTextLabel), ())

namespace {

constexpr float kFadeAnimDuration = 0.25f;

}  // namespace

void SelectedLetters::SetSelectedLetters(const std::string& letters, Color colour) {
  Object& strip = *container->GetObject();
  // Comes before the resets, or a tween still running on the strip could overwrite them.
  Tweens::Kill(&strip);
  strip.GetRect()->SetAnchoredPosition({0, 0});
  strip.SetLocalScale(glm::vec3(1));
  container->SetAlpha(1);
  backgroundImage->SetColor(colour);
  selectedLettersText->SetText(letters);
}

void SelectedLetters::SetCorrect() {
  tween::MoveAnchoredY(container->GetObject()->GetRect(), 100, kFadeAnimDuration);
  FadeOutContainer();
}

void SelectedLetters::SetExtraWord(const Object& animateTo) {
  // The flight takes 0.5 seconds; the fade waits 0.25 and lasts 0.25, so the strip vanishes just
  // as it arrives.
  tween::MoveWorld(container->GetObject(), animateTo.WorldPosition(), 2 * kFadeAnimDuration);
  tween::Scale(container->GetObject(), 0.2f, 2 * kFadeAnimDuration).Ease(Ease::InCubic);
  FadeOutContainer(kFadeAnimDuration);
}

void SelectedLetters::SetWrong() {
  Shake(*container->GetObject());
  // The fade waits until the shake is over, so that the refusal is seen at full strength.
  FadeOutContainer(kShakeTime);
}

void SelectedLetters::FadeOutContainer(float delay) {
  tween::Fade(container.Get(), 0, kFadeAnimDuration).Delay(delay);
}

void ExtraWords::SetNumExtraWordsFound(int num) {
  extraWordsText->SetText(std::to_string(num));
  extraWordsTextLabel->SetKey(KeyFor(num));
}

}  // namespace QorvPlugin::WordConnect
