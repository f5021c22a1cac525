/*
 * Checks the icons that fly from a reward to a counter, and above all that their callbacks come.
 * One fixture loads a scene with three effects and counts the calls: the start of an icon, its
 * arrival and the end of a run. The tests start an effect, let time pass and compare the counts
 * with what is on the screen. When a test ends, the fixture also demands that the scene has
 * reported no errors.
 */
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"
#include "engine/time/clock.h"
#include "game/persistence/saved.h"
#include "game/ui/flights/currency_transaction_anim.h"
#include "game/ui/flights/currency_transaction_anim_tqx.h"
#include "game/ui/flights/item_collector.h"

using namespace engine;
using MyGame::CurrencyType;

namespace {

// A reward below and a counter above.
struct Flights : testing::Test {
  Playtest game;
  int started = 0, arrived = 0, finished = 0;
  std::function<void(int)> onStart = [this](int) { ++started; };
  // The end of a run is a call of its own beside the arrivals: three icons give 3 arrived and 1
  // finished.
  std::function<void(bool)> onEnd = [this](bool last) { ++(last ? finished : arrived); };

  Flights() {
    Layouts::Define("scenes/Flights", R"(<scene><canvas name="Canvas">
        <box name="Reward" at="500 1500 80 80"/>
        <box name="Counter" at="100 50 80 80"/>
        <box name="Stream"><CurrencyTransactionAnim start-point="@Reward" end-point="@Counter"
          coin-prefab="effects/coin" diamond-prefab="effects/diamond"/></box>
        <box name="Burst"><CurrencyTransactionAnimTqx start-point="@Reward" end-point="@Counter"
          coin-prefab="effects/coin" diamond-prefab="effects/diamond"/></box>
        <box name="Collector"><ItemCollector item-prefab="effects/coin"/></box>
      </canvas></scene>)");
    game.Load("Flights");
  }
  ~Flights() override { EXPECT_EQ(game.Errors(), ""); }

  template <class T>
  T& Effect(const char* name) {
    return *game.Find(name).Get<T>();
  }
  // Icons that are shown below an effect.
  int Shown(const char* name) {
    int shown = 0;
    // Icons stay as hidden children to be used again, so the number of children alone would be too
    // high.
    for (const Object* icon : game.Find(name).Children()) shown += icon->IsActive() && icon->Get<Image>();
    return shown;
  }
};

}  // namespace

TEST_F(Flights, StreamFliesOneIconForEachUnit) {
  auto& stream = Effect<CurrencyTransactionAnim>("Stream");
  stream.StartAnimation(CurrencyType::Coin, 3, nullptr, nullptr, onStart, onEnd);
  game.Wait(0.9);
  EXPECT_EQ(started, 3);
  EXPECT_EQ(arrived, 2);
  EXPECT_FALSE(stream.HasFinished);
  game.Wait(0.2);
  EXPECT_EQ(arrived, 3);
  EXPECT_EQ(finished, 1);
  EXPECT_TRUE(stream.HasFinished);

  started = finished = 0;
  // A large amount is cut: 250 units fly as 100 icons.
  stream.StartAnimation(CurrencyType::Diamond, 250, nullptr, nullptr, onStart, onEnd);
  game.Wait(13);
  EXPECT_EQ(started, 100);
  EXPECT_EQ(finished, 1);
  EXPECT_EQ(Shown("Stream"), 0);
  EXPECT_LT(game.Find("Stream").Children().size(), 20u) << "icons are used again";
}

TEST_F(Flights, StreamEndsInEveryCase) {
  auto& stream = Effect<CurrencyTransactionAnim>("Stream");
  stream.StartAnimation(CurrencyType::Coin, 0, nullptr, nullptr, onStart, onEnd);
  EXPECT_EQ(finished, 1) << "nothing to fly";
  // Smaller is faster: the value works as the time of a flight.
  stream.moveSpeed = 0.02f;
  stream.StartAnimation(CurrencyType::Coin, 3, nullptr, nullptr, onStart, onEnd);
  game.Wait(1);
  EXPECT_EQ(arrived, 3) << "each arrives before the next leaves";
  EXPECT_EQ(finished, 2);
  stream.moveSpeed = 0.5f;
  stream.StartAnimation(CurrencyType::Coin, 50, nullptr, nullptr, onStart, onEnd);
  game.Wait(0.25);
  // After 0.25 seconds three of the 50 icons have left. These still arrive, 3 + 3 = 6, and the end
  // is called once more.
  stream.StopAnimation();
  game.Wait(1);
  EXPECT_EQ(arrived, 6) << "those that flew arrive";
  EXPECT_EQ(finished, 3);
}

TEST_F(Flights, CountingRunCountsTheCountersUp) {
  using Values = std::vector<int>;
  EXPECT_EQ(CurrencyTransactionAnim::CountingValues(0), (Values{}));
  EXPECT_EQ(CurrencyTransactionAnim::CountingValues(1), (Values{1}));
  // The values run from 1 to the amount in at most ten equal steps, rounded down: for 37 the
  // second is 1 + 36 / 10 = 4.6, so 4. For 5 there are five steps of 0.8, hence the two ones.
  EXPECT_EQ(CurrencyTransactionAnim::CountingValues(5), (Values{1, 1, 2, 3, 4, 5}));
  EXPECT_EQ(CurrencyTransactionAnim::CountingValues(37), (Values{1, 4, 8, 11, 15, 19, 22, 26, 29, 33, 37}));

  // The balance already holds the 37 coins. The counter therefore starts from 737 - 37 = 700 and
  // shows 701 with the first value, while the rest is underway.
  Saved::CoinBalance = 737;
  int completed = 0;
  CurrencyTransactionAnim::OnAnimationComplete.Add([&] { ++completed; });
  Effect<CurrencyTransactionAnim>("Stream").StartAnimationV2(CurrencyType::Coin, 37, nullptr, nullptr);
  game.Wait(0.52);
  EXPECT_EQ(MoneyUnderway::Shown(CurrencyType::Coin), 701);
  game.Wait(1);
  EXPECT_EQ(MoneyUnderway::Shown(CurrencyType::Coin), 737);
  EXPECT_EQ(completed, 1);
}

TEST_F(Flights, BurstFliesTenIconsWhateverTheAmount) {
  std::vector<CurrencyType> pulses;
  float soundAfter = 0;
  CurrencyHooks::highlight.Add([&](CurrencyType type) { pulses.push_back(type); });
  CurrencyHooks::blast.Add([&](CurrencyType, float sound, float) { soundAfter = sound; });
  auto& burst = Effect<CurrencyTransactionAnimTqx>("Burst");
  // One diamond still makes ten icons, each with an arrival and a pulse of its own. The start
  // callback is empty and must not be needed.
  burst.StartAnimation(CurrencyType::Diamond, 1, nullptr, nullptr, {}, onEnd);
  game.Wait(0.3);
  EXPECT_EQ(Shown("Burst"), 10);
  EXPECT_NEAR(soundAfter, 0.51, 0.001);
  EXPECT_EQ(finished, 0);
  game.Wait(0.85);
  EXPECT_EQ(arrived, 10);
  EXPECT_EQ(finished, 1);
  EXPECT_EQ(pulses, std::vector<CurrencyType>(10, CurrencyType::Diamond));
  EXPECT_EQ(Shown("Burst"), 0);
}

// The end may pay a reward: neither a pause nor a hidden panel may swallow it.
TEST_F(Flights, BurstEndsWhileHiddenAndPaused) {
  auto& burst = Effect<CurrencyTransactionAnimTqx>("Burst");
  burst.StartAnimation(CurrencyType::Coin, 500, nullptr, nullptr, {}, onEnd);
  game.Wait(0.2);
  // Time stops and the panel is hidden in the middle of the flight. Arrivals and the end must come
  // all the same, so they cannot depend on scaled time or on a visible panel.
  Time::scale = 0;
  game.Find("Burst").SetActive(false);
  game.Wait(1.2);
  EXPECT_EQ(arrived, 10);
  EXPECT_EQ(finished, 1);
}

TEST_F(Flights, CollectorKeepsItsCallback) {
  auto& collector = Effect<ItemCollector>("Collector");
  collector.Collect({300, 300, 0}, {900, 900, 0}, [&] { ++finished; });
  game.Wait(0.25);
  EXPECT_EQ(Shown("Collector"), 6);
  game.Wait(1);
  EXPECT_EQ(finished, 1);
  // Without a callback the one from the first call is used, so finished goes from 1 to 2.
  collector.Collect({300, 300, 0}, {900, 900, 0});
  game.Wait(1.25);
  EXPECT_EQ(finished, 2);
  EXPECT_EQ(Shown("Collector"), 0);
}
