#pragma once
// Knows for the whole run which free rewards can be had now, and takes their intervals
// from the remote configuration.
#include <vector>

#include "engine/object/component.h"

enum class MiniGameID {
  spin_wheel,
  scratch_card,
  gift_box,
  spot_the_difference,
  redeem_insta,
  play_and_earn,
  reward_streak,
  word_connect
};
DESCRIBE_ENUM(MiniGameID, spin_wheel, scratch_card, gift_box, spot_the_difference, redeem_insta,
              play_and_earn, reward_streak, word_connect)

struct MiniGameTimerDetails {
  MiniGameID gameID = MiniGameID::spin_wheel;
  bool isUnlocked = false;  // as of the last tick; never for a game without a wait
};
DESCRIBE(MiniGameTimerDetails, gameID)

class MiniGameTimersUpdater : public engine::Component {
 public:
  COMPONENT_TYPE(MiniGameTimersUpdater)
  static inline engine::Ref<MiniGameTimersUpdater> instance;

  std::vector<MiniGameTimerDetails> Timers;  // in the order of the pages of a MiniGameButton

  // By the position in that list; false for one that it does not have.
  static bool IsMiniGameUnlocked(int position);

 private:
  void OnCreate() override;
  void OnStart() override { StartRoutine(Tick()); }
  engine::Routine Tick();
};
