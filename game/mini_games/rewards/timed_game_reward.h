#pragma once
// What follows a round of the wheel or of the scratch card: the reward, plain or doubled, one more round, and
// the ways out of the screen.
#include "engine/audio/sound_clip.h"
#include "game/economy/prizes/prize_flight.h"
#include "game/foundation/analytics_names.h"
#include "game/mini_games/rewards/held_prize.h"
#include "game/mini_games/timers/game_lock.h"

class TimedGameReward : public engine::Component {
 public:
  COMPONENT_TYPE(TimedGameReward)
  engine::Ref<GameLock> statusHandler;
  engine::Ref<PrizeFlight> flight;
  engine::Ref<engine::Object> rewardResultPanel;
  engine::Ref<PrizeView> wonReward, multiplierReward;
  engine::Ref<engine::Object> rewardButton, multiplierButton, playAgainButton, nextButton;
  engine::Ref<engine::SoundClip> claimSFX;

  // The round is decided: the reward is the player's, and the wait begins.
  void Win(MyGame::CurrencyType currency, int amount);
  void Show();
  // The same for a round without a prize: only the wait shows.
  void WinNothing();
  void Hide() { rewardResultPanel->SetActive(false); }

  void ClaimReward();
  void MultiplyReward();
  void PlayAgain();
  void OnClickNext();
  void Close() { Abandon("close", MiniGameStatus::abandon, "close"); }
  void OnBackClick() { Abandon("back", MiniGameStatus::abandon, "back"); }
  void OnDeviceBack() {
    Abandon("device_backbutton", MiniGameStatus::abandon_device_backbutton, "abandon_device_backbutton");
  }

 private:
  const TimedGame& Game() const { return statusHandler->Game(); }
  bool Collect(bool isDoubled);
  void ApplyMultiplier();
  void UpdateUI();
  void Report(GameAction action, std::string_view button = {}) const;
  void Abandon(const char* button, MiniGameStatus status, const char* abandonButton);

  HeldPrize prize_;
  bool isLeaving_ = false;
};
