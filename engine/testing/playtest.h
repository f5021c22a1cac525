#pragma once
// A test that plays the game: the real engine without a window.
//
//   TEST(Header, OpensTheStore) {
//     Playtest game("Home");
//     game.Tap("Header/Coins");
//     game.Wait(0.5);
//     EXPECT_EQ(game.TextOf("Store/Title"), "Store");
//     game.SaveLook("store.png");                         // while you write the test: look at it
//   }
//
// Everything starts the same way each time: an empty data folder of its own, random seed 1, noon of 2 January
// 2025 UTC, no network, no sound device, a phone's screen of 1080 x 1920. What a test wants otherwise, it
// sets with the engine's own means: Random::Seed, WallClock::Set, Time::scale, Device::Facts,
// Http::Fake, Screen::SetSize.
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/log.h"
#include "engine/testing/player.h"

namespace engine {

// One for each test; every test runs in a process of its own.
class Playtest : public Player {
 public:
  // With the name of a scene, that is loaded too.
  explicit Playtest(const std::string& scene = {});
  ~Playtest();

  struct LogLine {
    LogLevel level;
    std::string text;
  };
  // What was logged since the test began.
  static const std::vector<LogLine>& LogLines();
  static bool HasLogged(std::string_view part);
  // Errors and exceptions, one a line: EXPECT_EQ(game.Errors(), "").
  static std::string Errors();
  // For a long run, whose lines would fill the memory.
  static void ForgetLog();

 private:
  std::string folder_;
};

}  // namespace engine
