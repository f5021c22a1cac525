#pragma once
// The upper part of the result screen: the photo of the look drops, the tape measures it star by star, and the
// title says what that comes to.
#include <memory>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/render/texture.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"
#include "engine/ui/slider.h"

class ResultCard : public engine::Component {
 public:
  COMPONENT_TYPE(ResultCard)

  // Hides everything, and fetches the look of the level that has just ended.
  engine::Routine PrepareAnimation(int stars);
  engine::Routine StarAnimation();
  engine::Routine CongratulationEnterAnimation();
  // Waits, unless the player wants to go on.
  engine::Routine Pause(float seconds);
  // The photo's picture; null while there is none.
  const engine::Sprite* Look() const { return look_.get(); }

  // A tap: what is left of the reveal comes at once.
  void Skip() { skipAnimation = true; }
  // Shows any title, to see how it fits.
  void DisplayText(std::string key) { m_titleText->SetKey(key); }

  engine::Ref<engine::FadeGroup> m_canvasGroup;
  engine::Ref<engine::Object> photo, seal, titleBanner;
  engine::Ref<engine::Picture> picture;
  engine::Ref<engine::Label> caption, m_scoreText, m_titleText;
  engine::Ref<engine::Slider> tape;
  engine::Ref<engine::Object> starRow;  // each child has a "Fill" and an "Effect"
  engine::Ref<engine::Object> celebration;
  engine::Color praiseColor, comfortColor;
  std::vector<engine::Ref<engine::SoundClip>> starSounds;
  float m_delay = 0.75f;  // seconds between two stars

 private:
  engine::Routine ShowLook();
  void HandleScoreTitleLocalisationText();

  int stars_ = 0;
  bool isPraised_ = false;
  bool skipAnimation = false;
  std::unique_ptr<engine::Sprite> look_;
};
