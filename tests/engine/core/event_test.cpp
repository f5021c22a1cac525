/*
 * Checks who is called, in which order and for how long, for the handlers of an event and for
 * listeners to named messages. Handlers leave a trace in a text or a sum, which is compared after
 * each round.
 */
#include "engine/core/event.h"

#include <gtest/gtest.h>

#include "engine/scene/scenes.h"

using namespace engine;

namespace {

struct Listener : Referable {
  void Hear(int value) { heard += value; }
  int heard = 0;
};

TEST(Event, CallsTheHandlersOfTheRoundInOrderWhateverTheyDo) {
  Event<int> event;
  std::string told;
  int second = 0;
  event.Add([&](int) {
    told += "a";
    event.Remove(second);
    event.Add([&](int) { told += "d"; });
    throw std::runtime_error("ends only this one");
  });
  second = event.Add([&](int) { told += "b"; });
  event.Add([&](int value) { told += std::to_string(value); });
  // The first handler removes b, adds d and throws, yet b and the number still follow: a round
  // keeps to the handlers it began with.
  event.Raise(1);
  EXPECT_EQ(std::exchange(told, ""), "ab1");
  // Now b is gone and d comes last. The second d, added in this round, has to wait again.
  event.Raise(2);
  EXPECT_EQ(told, "a2d");
}

TEST(Event, MethodsAreRemovedOneByOneAndEndWithTheirOwner) {
  Event<int> event;
  auto owner = std::make_unique<Listener>();
  event.Add(owner.get(), &Listener::Hear);
  event.Add(owner.get(), &Listener::Hear);
  event.Raise(1);
  EXPECT_EQ(owner->heard, 2);
  // Takes away one of the two equal entries, so the next round adds 1 and not 2.
  event.Remove(owner.get(), &Listener::Hear);
  event.Raise(1);
  EXPECT_EQ(owner->heard, 3);
  // One that goes in the middle of a round is not called any more.
  Event<int> last;
  last.Add([&](int) { owner.reset(); });
  last.Add(owner.get(), &Listener::Hear);
  last.Raise(1);
  // This event still has an entry of the freed owner, which it must pass over.
  event.Raise(1);
  EXPECT_FALSE(owner);
}

TEST(Messages, OnlyPermanentListenersOutliveASceneLoad) {
  Listener owner;
  std::string told;
  Messages::Listen("bought", &owner, [&](const std::string& what) { told += "t:" + what + " "; });
  Messages::Listen(
      "bought", &owner, [&](const std::string& what) { told += "p:" + what + " "; }, true);
  Messages::Send("bought", "hat");
  Scenes::Define("Next", [] {});
  // The owner lives on, so it is the load that drops the first listener.
  Scenes::Load("Next");
  World::EndFrame();
  Messages::Send("bought", "veil");
  EXPECT_EQ(told, "t:hat p:hat p:veil ");
}

}  // namespace
