#pragma once
// The search for an opponent, as the player sees it: names and faces flick past, and one who has not
// come for long stays.
#include "engine/audio/sound_clip.h"
#include "game/results/opponent/contestant.h"

class OpponentRoulette : public engine::Component {
 public:
  COMPONENT_TYPE(OpponentRoulette)
  static constexpr int kPicks = 16;
  static constexpr float kSecondsBetween = 0.1f;

  // Whoever is shown is the game manager's opponent, also when the search is cut short.
  engine::Routine GetRandomOpponents();
  void Show(const Contestant& opponent);

  engine::Ref<ContestantView> view;
  engine::Ref<engine::Object> refreshImage, foundEffect;  // while it searches; at its end
  engine::Ref<engine::SoundClip> flickSound, foundSound;
};
