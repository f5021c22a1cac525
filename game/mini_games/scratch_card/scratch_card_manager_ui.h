#pragma once
// The scene "ScratchCard": lays out a card whenever the lock allows one, and awards it when three of a kind
// show or nearly all foil is gone.
#include "engine/audio/sound_clip.h"
#include "game/mini_games/rewards/timed_game_reward.h"
#include "game/mini_games/scratch_card/probability_manager.h"

class ScratchCardManagerUI : public engine::Component {
 public:
  COMPONENT_TYPE(ScratchCardManagerUI)
  engine::Ref<engine::Object> ScratchCardSetup, scratchCardRoot;  // the card's parent and its template
  engine::Ref<TimedGameReward> rewardsPanel;
  engine::Ref<engine::Object> scratchTextPanel, m_swipeHandTutorial;
  engine::Ref<engine::Object> celebration;
  engine::Ref<engine::SoundClip> scratchSFX, match3SFX;

 private:
  void OnCreate() override;
  void CreateCard();
  void ShowHints(bool areShown);
  void OnErased(float progress);
  engine::Routine AwardPrize();

  engine::Ref<ProbabilityManager> probabilityManager;  // of the card that lies there
  bool isProgressDone = false;
  double nextScratchSound_ = 0;  // in real time
};
