#pragma once
#include <functional>
#include <vector>

#include "game/ui/flights/icons.h"
#include "game/ui/flights/money_underway.h"

// On the template of an icon that flies to a counter.
class CurrecnyAnimObject : public engine::Component {
 public:
  COMPONENT_TYPE(CurrecnyAnimObject)
  using Callback = std::function<void(CurrecnyAnimObject&)>;

  glm::vec3 scaleEndValue{1};  // at its arrival
  engine::Ease easeType = engine::Ease::OutQuad;

  // A short hop into any direction, then the way to the end, which takes so many seconds. World positions.
  void StartAnim(glm::vec3 start, glm::vec3 end, float speed, Callback callback);
  // Straight to the end.
  void StartAnimation(glm::vec3 start, glm::vec3 end, float speed, Callback callback);

  void OnCreate() override { scaleAtStart_ = GetObject()->LocalScale(); }

 private:
  void Show(glm::vec3 start);
  void Fly(glm::vec3 end, float speed, std::function<void()> arrived);
  glm::vec3 scaleAtStart_{1};
};

// Coins, diamonds or stars that fly to a counter one after the other. It only shows: the reward was paid
// before, by a Payout.
class CurrencyTransactionAnim : public engine::Component {
 public:
  COMPONENT_TYPE(CurrencyTransactionAnim)
  // Told by every component of this kind: an icon has left, one has arrived, the last of a counting run has.
  static inline engine::Event<int /*index*/> OnStartAnimation;
  static inline engine::Event<> OnEndAnimation, OnAnimationComplete;

  engine::Ref<engine::Object> startPoint, endPoint;  // used when a run names none
  engine::Ref<engine::Object> coinPrefab, diamondPrefab;
  float moveSpeed = 0.5f;  // seconds of one flight

  // One icon for each unit, but at most 100. The end is told for each that arrives, with false, and once
  // more, with true, after the last.
  void StartAnimation(MyGame::CurrencyType currencyType, int totalCurrency, engine::Object* startPoint,
                      engine::Object* endPoint, std::function<void(int index)> onStart,
                      std::function<void(bool finished)> onEnd);
  // The same, and the counters rise with each icon. As each leaves, what has still to leave is told.
  void Carry(MoneyUnderway money, engine::Object* startPoint = nullptr, std::function<void()> onEnd = {},
             std::function<void(int left)> onLeave = {});
  // At most eleven icons, for an amount that was just paid: each brings the counters nearer to the balance.
  void StartAnimationV2(MyGame::CurrencyType currencyType, int totalCurrency, engine::Object* startPoint,
                        engine::Object* endPoint);
  // The same, and the counters show the balance from the start.
  void StartCoinAnimationV2(MyGame::CurrencyType currencyType, int totalCurrency, engine::Object* startPoint,
                            engine::Object* endPoint);
  // No more icons leave; those that fly arrive and are told.
  void StopAnimation() { StopRoutines(); }

  bool HasStarted = false, HasFinished = false;

  // How much of the amount the counters show at the arrival of each icon of a counting run.
  static std::vector<int> CountingValues(int totalCurrency);

 private:
  struct Run;
  void SetPoints(engine::Object* start, engine::Object* end);
  engine::Routine Stream(std::shared_ptr<Run> run, int count, std::function<void(int)> onStart);
  engine::Routine Count(MyGame::CurrencyType currencyType, std::vector<int> values, MoneyUnderway money);
  IconPool& Icons(MyGame::CurrencyType currency);
  CurrecnyAnimObject& TakeIcon(Run& run);
  void Arrived(Run& run, CurrecnyAnimObject& icon);

  IconPool coins_, diamonds_;
};
