#pragma once
// Ten stars that fill one after the other, up to the score of the level.
#include "engine/ui/image.h"
#include "game/foundation/vocabulary.h"

class EndScreenStarAnimation : public engine::Component {
 public:
  COMPONENT_TYPE(EndScreenStarAnimation)
  void ShowStartAnimation();

  // Versus levels show tenths of a star; in the others a star that was begun counts.
  static float StarVolume(float score, GameMode mode);

  std::vector<engine::Ref<engine::Image>> m_starFill;
  float m_fillSpeed = 0.2f;  // stars a second

 private:
  engine::Routine Fill(float volume);
};
