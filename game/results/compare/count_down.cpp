/*
 * Counts whole seconds down on a dial, drawing every frame through Show, which takes its number
 * from Digit.
 */
#include "game/results/compare/count_down.h"

#include "engine/time/clock.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/level_start_end.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;

COMPONENT(CountDown, (countDownPanel, dial, sparkParent, countDownText, progressBar), ())

int CountDown::Digit(float elapsed, int seconds) {
  // With 3 seconds, 0 elapsed gives 4, held to 3; 1.5 gives 2 and 2.9 gives 1. The lower bound
  // keeps 0 from showing, even past the end.
  return std::max(std::min(static_cast<int>(seconds + 1 - elapsed), seconds), 1);
}

Routine CountDown::StartCountDownTime(int seconds) {
  countDownPanel->GetObject()->SetActive(true);
  QorvFireBaseEvents::DisplayResultScreen_Countdown(GameAction::shown, "");
  co_await Seconds(0.5);
  // With 0 seconds the loop is skipped, and with it the division in Show.
  for (float elapsed = 0; elapsed < seconds; elapsed += Time::Delta()) {
    Show(elapsed, seconds);
    co_await NextFrame();
  }
  dial->SetActive(false);
  tween::Fade(countDownPanel.Get(), 0, 0.6f).OnComplete([this] {
    countDownPanel->GetObject()->SetActive(false);
    QorvFireBaseEvents::DisplayResultScreen_Countdown(GameAction::close, "");
  });
  // The fade takes 0.6 seconds, so the caller goes on about 0.2 before the panel is switched off.
  co_await Seconds(0.4);
}

void CountDown::Show(float elapsed, int seconds) {
  progressBar->SetFill(elapsed / seconds);
  sparkParent->SetLocalRotation({0, 0, -360 * elapsed / seconds});
  const std::string digit = std::to_string(Digit(elapsed, seconds));
  // Show runs on every frame, but the pop and the beep are due once for each number.
  if (digit == countDownText->Text()) return;
  countDownText->SetText(digit);
  countDownText->GetObject()->SetLocalScale(glm::vec3(3));
  tween::Scale(countDownText->GetObject(), 1, 0.5f).Ease(Ease::OutQuint);
  SoundManager::Instance().PlayOneShotSound(GameSoundType::Beep);
}
