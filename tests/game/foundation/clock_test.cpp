/*
 * Tests the game's ideas of time against a device clock set by hand and a faked time feed, so
 * nothing depends on the real date or network. The device clock is set in microseconds, while the
 * server time is read in milliseconds, hence the divisions by 1000. Components get their time from
 * frames that the tests run, and the day counters also from dates kept in the settings.
 */
#include "engine/time/clock.h"

#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/clock/server_time_manager.h"
#include "tests/support/frames.h"

using namespace engine;

namespace {

constexpr std::int64_t kNoon = 1'777'636'800'000'000;  // 2026-05-01 12:00 UTC
constexpr std::int64_t kHour = 3'600'000'000;

TEST(ServerTime, ComesFromTheFeedAndRunsWithTheGame) {
  WallClock::Set(kNoon);
  Http::useNetwork = false;
  EXPECT_EQ(ServerTimeManager::NOW(), kNoon / 1000) << "without a manager";
  int requests = 0;
  Http::Fake("https://time.example.org*", [&](const HttpRequest&) {
    // Two failures and then an answer: the manager has to keep asking by itself, and all three
    // requests fit into the one second run below.
    return ++requests < 3 ? HttpAnswer{.networkError = "busy"}
                          : HttpAnswer{.body = R"({"currentDateTime":"5000"})"};
  });
  auto* manager = Object::Make("Time")->Add<ServerTimeManager>();
  manager->worldClockUrl = "https://time.example.org/feeds/utcnow?e=1";
  // With a manager but no answer yet the time is 0, unlike the device time given when there is no
  // manager.
  EXPECT_EQ(ServerTimeManager::NOW(), 0);
  RunFor(1);
  std::int64_t now = ServerTimeManager::NOW();
  EXPECT_GE(now, 5000);
  // Sixty frames of a sixtieth make one second, so the time must grow by 1000, give or take 1 for
  // rounding.
  for (int frame = 0; frame < 60; ++frame) World::Step(1.0 / 60);
  EXPECT_NEAR(ServerTimeManager::NOW(), now + 1000, 1);
  Time::scale = 0;
  RunFor(1);
  EXPECT_NEAR(ServerTimeManager::NOW(), now + 1000, 1);
  Time::scale = 1;

  Http::Fake("https://time.example.org*", {.networkError = "gone"});
  // Returning to the game asks the feed again, which now fails, and the old server time is given
  // up for the device's.
  World::SetFocus(true);
  World::SetFocus(true);
  RunFor(1);
  EXPECT_GE(ServerTimeManager::NOW(), kNoon / 1000) << "the device's clock stands in";
}

TEST(ServerTime, StandsStillWithoutStorage) {
  Device::Facts().freeStorage = 20;
  Object::Make("Time")->Add<ServerTimeManager>();
  RunFor(1);
  EXPECT_EQ(ServerTimeManager::NOW(), 0);
}

TEST(Calendar, CountsTheDaysOfPlay) {
  // The whole column counts finished days plus one. The rounded one fits days plus one with halves
  // going to the even number: 12 hours give 1.5 and so 2, 36 give 2.5 and also 2, 60 give 3.5 and
  // so 4.
  struct Case {
    int hours, whole, rounded;
  };
  WallClock::Set(kNoon);
  auto* calendar = Object::Make("Calendar")->Add<DateMaster>();
  RunFor(0.2);
  DateTime first = calendar->currentDate;
  Settings::SetText("installDay", (first + std::chrono::seconds(1)).Pack());  // noted after the start
  for (auto [hours, whole, rounded] : {Case{0, 1, 1}, {12, 1, 2}, {36, 2, 2}, {60, 3, 4}}) {
    calendar->currentDate = first + std::chrono::hours(hours);
    EXPECT_EQ(calendar->returnDays(), whole) << hours;
    EXPECT_EQ(calendar->returnInstallationDay(), whole) << hours;
    EXPECT_EQ(calendar->returnDay(), rounded) << hours;
  }
  EXPECT_EQ(calendar->ConsecutiveDays(), 0);
  // Thirteen hours before noon is 23:00 on the day before, so the dates are neighbours although
  // less than a day has passed.
  Settings::SetText("lastSavedDateString", (first + -std::chrono::hours(13)).Date().Pack());
  EXPECT_EQ(calendar->ConsecutiveDays(), 1);
}

TEST(Calendar, ADayIsCountedWhenItIsOver) {
  // Each call stands for a new start of the game. The start at 25 hours counts the finished day,
  // and the one at 26 must not count it again.
  auto start = [](std::int64_t hours) {
    WallClock::Set(kNoon + hours * kHour);
    Object::Make("Days")->Add<DayTrackEventHandler>();
    return DayTrackEventHandler::Day();
  };
  EXPECT_EQ(start(0), 0);
  EXPECT_EQ(start(23), 0);
  EXPECT_EQ(start(25), 1);
  EXPECT_EQ(start(26), 1);
}

}  // namespace
