#pragma once
#include "game/ui/flights/icon_burst.h"
#include "game/ui/flights/money_underway.h"

// Coins or diamonds burst out of a reward and fly to the counter. It only shows: the reward was paid before,
// by a Payout.
class CurrencyTransactionAnimTqx : public engine::Component {
 public:
  COMPONENT_TYPE(CurrencyTransactionAnimTqx)
  // The icons of every run, whatever the amount.
  static constexpr int spawnRateMax = 10;

  engine::Ref<engine::Object> startPoint, endPoint;  // used when a run names none
  engine::Ref<engine::Object> coinPrefab, diamondPrefab;
  bool playEffect = true;  // with a sparkle and sounds

  // The end is told once for each icon that arrives, with false, and with true when all have vanished. The
  // other arguments are those of CurrencyTransactionAnim, so that a screen can take either.
  void StartAnimation(MyGame::CurrencyType currencyType, int totalCurrency, engine::Object* startPoint,
                      engine::Object* endPoint, std::function<void(int index)> onStart,
                      std::function<void(bool finished)> onEnd);
  // The same, and the counters rise with each icon. Without money the end is told at once.
  void Carry(MoneyUnderway money, engine::Object* startPoint = nullptr, engine::Object* endPoint = nullptr,
             std::function<void()> onEnd = {});

  bool IsStarted = false, IsFinisehd = false;

 private:
  IconBurst coins_{this}, diamonds_{this};
};
