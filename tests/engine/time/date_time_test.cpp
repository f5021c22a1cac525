/*
 * Checks DateTime against a wall clock that the tests set to a fixed moment and an offset from UTC
 * in seconds, so the machine's own time and zone play no part. Times are packed, printed and read
 * back, and must still name the same moment.
 */
#include "engine/time/date_time.h"

#include <gtest/gtest.h>

#include "engine/time/clock.h"

using namespace engine;
using namespace std::chrono_literals;

namespace {

constexpr std::int64_t kNoon = 1'777'636'800'000'000;  // 2026-05-01 12:00 UTC

TEST(DateTime, StoredLocalTimesAreNegativeAndSurviveAZoneChange) {
  WallClock::Set(kNoon, 2 * 3600);
  DateTime now = DateTime::Now();
  EXPECT_EQ(now.Text("%Y-%m-%d %H:%M:%S"), "2026-05-01 14:00:00");
  std::string stored = now.Pack();
  EXPECT_EQ(stored[0], '-');
  EXPECT_EQ(*DateTime::Unpack(stored), now);
  // The zone moves from +2 to -5 hours after packing. The moment stays noon UTC, so what was 14:00
  // now reads 07:00.
  WallClock::Set(kNoon, -5 * 3600);
  EXPECT_EQ(DateTime::Unpack(stored)->Text("%H:%M"), "07:00");
  EXPECT_FALSE(DateTime::Unpack("yesterday"));
}

TEST(DateTime, ItsExactTextReadsBackToTheSameMoment) {
  // The offset is -3:30, hence 08:30. The microseconds give .123456 and the span of 7 adds the
  // seventh digit, one unit being 100 nanoseconds.
  WallClock::Set(kNoon + 123'456, -12600);
  DateTime now = DateTime::Now() + DateTime::Span(7);
  EXPECT_EQ(now.IsoText(), "2026-05-01T08:30:00.1234567-03:30");
  EXPECT_EQ(now.ToUtc().IsoText(), "2026-05-01T12:00:00.1234567Z");
  EXPECT_EQ(DateTime::Parse(now.IsoText())->sinceYearOne, now.sinceYearOne);
  EXPECT_EQ(DateTime::Parse(now.ToUtc().IsoText())->sinceYearOne, now.sinceYearOne);
}

TEST(DateTime, ReadsTheUsualForms) {
  WallClock::Set(kNoon, 3600);
  struct Case {
    const char *text, *read;
  };
  // Texts without a zone are taken as local. The others are converted to the clock's +1 hour:
  // 23:30 at -05:30 is 05:00 UTC on the next day, so 06:00 here.
  for (auto [text, read] : {Case{"2026-05-01", "2026-05-01 00:00:00"},
                            {"2026-05-01T23:30", "2026-05-01 23:30:00"},
                            {"2026-05-01 23:30:59.25", "2026-05-01 23:30:59"},
                            {"2026-05-01T23:30:00Z", "2026-05-02 00:30:00"},
                            {"2026-05-01T23:30+02:00", "2026-05-01 22:30:00"},
                            {"2026-05-01T23:30:00-05:30", "2026-05-02 06:00:00"}}) {
    auto time = DateTime::Parse(text);
    ASSERT_TRUE(time) << text;
    EXPECT_EQ(time->Text("%Y-%m-%d %H:%M:%S"), read) << text;
  }
  // Impossible dates and hours must be refused, not carried over into the next month or day.
  for (const char* text : {"", "noon", "2026-13-01", "2026-02-30", "2026-05-01T25:00", "2026-05-01X"})
    EXPECT_FALSE(DateTime::Parse(text)) << text;
}

TEST(DateTime, DaysAreCountedOnTheClock) {
  WallClock::Set(kNoon, 0);
  DateTime today = DateTime::Now();
  // 36 hours before noon is midnight at the start of the day before, so the dates differ by one.
  EXPECT_EQ(Days(today.Date() - (today + -36h).Date()), 1);
  EXPECT_EQ(today.SinceEpoch(), std::chrono::microseconds(kNoon));
}

}  // namespace
