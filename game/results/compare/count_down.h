#pragma once
// Three, two, one: the wait before the jury speaks. It covers the screen, and fades away at its end.
#include "engine/audio/sound_clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

class CountDown : public engine::Component {
 public:
  COMPONENT_TYPE(CountDown)

  // It ends while the panel still fades.
  engine::Routine StartCountDownTime(int seconds);

  // What shows after so many of all seconds.
  static int Digit(float elapsed, int seconds);

  engine::Ref<engine::FadeGroup> countDownPanel;
  engine::Ref<engine::Object> dial, sparkParent;
  engine::Ref<engine::Label> countDownText;
  engine::Ref<engine::Image> progressBar;

 private:
  void Show(float elapsed, int seconds);
};
