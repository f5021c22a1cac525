#pragma once
// Watches the cooldowns of the store's two perks for the whole run, and has the header tell when one ends. They
// go by the device's clock.
#include "game/economy/perks/perk.h"
#include "game/foundation/clock/world_time.h"

class TimedRewardedPerks : public WorldTime {
 public:
  COMPONENT_TYPE(TimedRewardedPerks)
  static inline engine::Ref<TimedRewardedPerks> instance;

  // As of the last check, which comes every second.
  bool coinTimedRewardAvail = false, diamondTimedRewardAvail = false;
  bool isDiamondAvailRecently = false;  // which perk the header announced last

  // Whether the store's tile takes a video now: always, while the perks are not timed.
  static bool IsOffered(MyGame::CurrencyType currency);
  // The whole interval when no cooldown runs; below 0 from its end until the next check.
  static Cooldown::Span GetRemainingTime(MyGame::CurrencyType currency);
  // A perk was taken: its cooldown begins, and a notification waits for the end.
  void SetAcceptedTimer(MyGame::CurrencyType currency);

  void OnCreate() override;

 private:
  bool MayRun() const override;
  void Initialized() override {}
  void Tick() override;
  void Check(Perk& perk);
  bool& IsAvailable(MyGame::CurrencyType currency);
};
