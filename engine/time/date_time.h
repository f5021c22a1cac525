#pragma once
// Calendar dates with times, as the device's clock shows them,
// and the text form in which the game stores them.
#include <chrono>
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

struct DateTime {
  // Steps of 100 nanoseconds.
  using Span = std::chrono::duration<std::int64_t, std::ratio<1, 10'000'000>>;
  enum class Kind { Unspecified, Utc, Local };

  // What the clock shows, counted from 0001-01-01 00:00.
  Span sinceYearOne{};
  Kind kind = Kind::Unspecified;

  static DateTime Now();
  static DateTime UtcNow();
  // The UTC time so long after 1970-01-01 00:00 UTC.
  static DateTime FromUnix(Span sinceEpoch);
  // Reads ISO 8601 forms such as "2026-05-01T13:45:00.5+02:00". One with a zone becomes local time.
  static std::optional<DateTime> Parse(std::string_view text);

  // Since 1970-01-01 00:00 on the same clock.
  Span SinceEpoch() const;
  DateTime ToUtc() const;
  DateTime ToLocal() const;
  // Midnight of the day.
  DateTime Date() const;
  // In a form of strftime: "%Y-%m-%d".
  std::string Text(const char* form) const;
  // The ISO 8601 form that Parse reads back to the same moment: "2026-05-01T13:45:00.5000000+02:00".
  std::string IsoText() const;

  // The stored form: the decimal number whose top two bits are the kind and whose others count the steps
  // since the year one; for local times those of the same moment in UTC, so that it survives a change of the
  // time zone.
  std::string Pack() const;
  static std::optional<DateTime> Unpack(std::string_view text);

  DateTime operator+(Span span) const { return {sinceYearOne + span, kind}; }
  Span operator-(const DateTime& other) const { return sinceYearOne - other.sinceYearOne; }
  // By what the clocks show, whatever their kinds.
  auto operator<=>(const DateTime& other) const { return sinceYearOne <=> other.sinceYearOne; }
  bool operator==(const DateTime& other) const { return sinceYearOne == other.sinceYearOne; }
};

// A span in days, with its fraction.
inline double Days(DateTime::Span span) {
  return std::chrono::duration<double, std::ratio<86400>>(span).count();
}

}  // namespace engine
