/*
 * Sends pooled icons one by one from a start to an end point and reports their arrivals. The
 * public calls store the points and start a routine, Stream or Count, which takes icons and lets
 * them fly. Each run has a shared Run that the routine and the callbacks of its icons keep alive.
 * Arrived counts the icon, gives it back and tells listeners; whichever comes last, the routine's
 * end or an arrival, completes the run.
 */
#include "game/ui/flights/currency_transaction_anim.h"

#include <algorithm>

#include "engine/core/random.h"
#include "engine/tween/objects.h"

using namespace engine;
using MyGame::CurrencyType;

COMPONENT(CurrecnyAnimObject, (scaleEndValue, easeType), ())
COMPONENT(CurrencyTransactionAnim, (startPoint, endPoint, coinPrefab, diamondPrefab, moveSpeed), ())

// ---------------------------------------------------------------------------------------------- one icon

namespace {

// As far as a point of a ball with radius 1 is from its middle, seen from the front.
glm::vec2 RandomHop() {
  for (;;) {
    // Draws from the cube around the ball until a point lies inside, which takes about two tries
    // on average. Dropping z on return makes short hops likelier than a flat disc would.
    const glm::vec3 point{Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f)};
    if (glm::dot(point, point) <= 1) return point;
  }
}

}  // namespace

void CurrecnyAnimObject::Show(glm::vec3 start) {
  GetObject()->SetWorldPosition(start);
  // A pooled icon still has the scale of its last arrival, so it begins again from its first one.
  GetObject()->SetLocalScale(scaleAtStart_);
  GetObject()->SetActive(true);
}

void CurrecnyAnimObject::Fly(glm::vec3 end, float speed, std::function<void()> arrived) {
  tween::Scale(GetObject(), scaleEndValue, speed);
  tween::MoveWorld(GetObject(), end, speed).Ease(easeType).OnComplete(std::move(arrived));
}

void CurrecnyAnimObject::StartAnim(glm::vec3 start, glm::vec3 end, float speed, Callback callback) {
  constexpr float kHop = 30;  // interface units at most
  Show(start);
  const glm::vec3 hop = start + glm::vec3(RandomHop() * kHop * UnitSize(*GetObject()), 0);
  // The hop adds half a flight: at a speed of 0.5 the icon arrives after 0.25 + 0.5 seconds.
  tween::MoveWorld(GetObject(), hop, speed * 0.5f).OnComplete([this, end, speed, callback] {
    Fly(end, speed, [this, callback] { callback(*this); });
  });
}

void CurrecnyAnimObject::StartAnimation(glm::vec3 start, glm::vec3 end, float speed, Callback callback) {
  Show(start);
  Fly(end, speed, [this, callback] { callback(*this); });
}

// ---------------------------------------------------------------------------------------------- runs

constexpr int kMostIcons = 100;

// The count left grows as icons are taken, reached as they arrive.
struct CurrencyTransactionAnim::Run {
  CurrencyType currency;
  std::function<void(bool)> onEnd;
  std::function<void()> onComplete;
  MoneyUnderway money;
  int left = 0, reached = 0;
  bool isSpawning = true;

  void EndIfDone() {
    // While icons are still to come, reached may equal left between two of them, so isSpawning
    // holds the end back. The exchange empties onComplete before calling it, which keeps the end
    // to one call.
    if (isSpawning || reached < left || !onComplete) return;
    std::exchange(onComplete, {})();
  }
  // Ends the spawning also where the routine is stopped in the middle.
  struct Spawning {
    Run& run;
    ~Spawning() { run.isSpawning = false; }
  };
};

void CurrencyTransactionAnim::SetPoints(Object* start, Object* end) {
  // The points stay for later runs. Stream and Count read them anew for each icon, so a new run
  // also redirects what an earlier one has still to send.
  if (start) startPoint = start;
  if (end) endPoint = end;
}

void CurrencyTransactionAnim::StartAnimation(CurrencyType currencyType, int totalCurrency, Object* start,
                                             Object* end, std::function<void(int)> onStart,
                                             std::function<void(bool)> onEnd) {
  SetPoints(start, end);
  HasStarted = true;
  HasFinished = false;
  auto run = std::make_shared<Run>(currencyType, onEnd);
  run->onComplete = [this, onEnd] {
    HasFinished = true;
    if (onEnd) onEnd(true);
  };
  // A total of 0 sends no icon, and the routine then reports the end by itself.
  StartRoutine(Stream(run, std::min(totalCurrency, kMostIcons), std::move(onStart)));
}

void CurrencyTransactionAnim::Carry(MoneyUnderway money, Object* start, std::function<void()> onEnd,
                                    std::function<void(int)> onLeave) {
  // Read before the money is moved away below. The 64 bits keep the product in left from
  // overflowing.
  const std::int64_t amount = money.Left();
  const int icons = std::min(money.Left(), kMostIcons);
  auto carried = std::make_shared<MoneyUnderway>(std::move(money));
  auto flying = std::make_shared<int>(icons);
  const auto left = [=](int index) {
    // With 250 units on 100 icons, 247 are left after the first and 0 after the last. Without
    // icons this is never called, so nothing is divided by 0.
    if (onLeave) onLeave(static_cast<int>(amount * (icons - index - 1) / icons));
  };
  StartAnimation(carried->Currency(), icons, start, nullptr, left, [=](bool finished) {
    // Passes the number of icons still to arrive, this one included: with three icons 3, 2, 1.
    if (!finished) carried->ArriveOneOf((*flying)--);
    else if (onEnd) onEnd();
  });
}

Routine CurrencyTransactionAnim::Stream(std::shared_ptr<Run> run, int count,
                                        std::function<void(int)> onStart) {
  {
    // The inner block must close before EndIfDone, which does nothing while isSpawning is set.
    Run::Spawning spawning{*run};
    for (int i = 0; i < count; ++i) {
      if (i > 0) co_await Seconds(0.1);
      TakeIcon(*run).StartAnim(startPoint->WorldPosition(), endPoint->WorldPosition(), moveSpeed,
                               [this, run](CurrecnyAnimObject& icon) { Arrived(*run, icon); });
      OnStartAnimation.Raise(i);
      if (onStart) onStart(i);
    }
  }
  run->EndIfDone();
}

void CurrencyTransactionAnim::StartAnimationV2(CurrencyType currencyType, int totalCurrency, Object* start,
                                               Object* end) {
  SetPoints(start, end);
  StartRoutine(Count(currencyType, CountingValues(totalCurrency), {currencyType, totalCurrency}));
}

void CurrencyTransactionAnim::StartCoinAnimationV2(CurrencyType currencyType, int totalCurrency,
                                                   Object* start, Object* end) {
  SetPoints(start, end);
  // Runs with empty money, so the arrivals have no amount of this call to release.
  StartRoutine(Count(currencyType, CountingValues(totalCurrency), {}));
}

Routine CurrencyTransactionAnim::Count(CurrencyType currencyType, std::vector<int> values,
                                       MoneyUnderway money) {
  auto run = std::make_shared<Run>(currencyType);
  run->onComplete = [] { OnAnimationComplete.Raise(); };
  run->money = std::move(money);
  {
    Run::Spawning spawning{*run};
    for (std::size_t i = 0; i < values.size(); ++i) {
      if (i > 0) co_await Seconds(0.05);
      TakeIcon(*run).StartAnimation(
          startPoint->WorldPosition(), endPoint->WorldPosition(), moveSpeed,
          [this, run, step = values[i] - (i > 0 ? values[i - 1] : 0)](CurrecnyAnimObject& icon) {
            // Comes before Arrived, which may raise OnAnimationComplete; the last step has then
            // been handed over.
            run->money.Arrive(step);
            Arrived(*run, icon);
          });
    }
  }
  run->EndIfDone();
}

std::vector<int> CurrencyTransactionAnim::CountingValues(int totalCurrency) {
  const int steps = std::min(totalCurrency, 10);
  std::vector<int> values;
  // For 100 this gives 1, 10, 20 and so on to 100, eleven values. For 3 it gives 1, 1, 2, 3, where
  // the second icon brings a step of 0. A total of 0 gives an empty list.
  while (steps > 0 && (values.empty() || values.back() < totalCurrency))
    values.push_back((totalCurrency - 1) * static_cast<int>(values.size()) / steps + 1);
  return values;
}

IconPool& CurrencyTransactionAnim::Icons(CurrencyType currency) {
  // Whatever is not Coin shares the diamond pool. TakeIcon and Arrived both ask here, so an icon
  // returns to the pool it came from.
  return currency == CurrencyType::Coin ? coins_ : diamonds_;
}

CurrecnyAnimObject& CurrencyTransactionAnim::TakeIcon(Run& run) {
  ++run.left;
  const auto& icon = run.currency == CurrencyType::Coin ? coinPrefab : diamondPrefab;
  return *Icons(run.currency)
              .Take(*icon, GetObject(), startPoint->WorldPosition())
              ->GetOrAdd<CurrecnyAnimObject>();
}

void CurrencyTransactionAnim::Arrived(Run& run, CurrecnyAnimObject& icon) {
  ++run.reached;
  Icons(run.currency).GiveBack(icon.GetObject());
  OnEndAnimation.Raise();
  // The false for this icon has to precede the true that EndIfDone may send.
  if (run.onEnd) run.onEnd(false);
  run.EndIfDone();
}
