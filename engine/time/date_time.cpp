/*
 * Converts dates between UTC, local time, text and the stored number. All of them meet in one
 * count of 100 nanosecond steps since the year one, with a kind that says how to read it. Offsets
 * come from WallClock, so a clock fixed by its Set governs these conversions as well.
 */
#include "engine/time/date_time.h"

#include <fmt/format.h>

#include <cstdio>
#include <ctime>

#include "engine/core/text.h"
#include "engine/time/clock.h"

namespace engine {

using namespace std::chrono;

namespace {

constexpr DateTime::Span kEpoch =
    duration_cast<DateTime::Span>(sys_days{1970y / 1 / 1} - sys_days{1y / 1 / 1});
// The lower 62 bits, below the two that hold the kind.
constexpr std::uint64_t kTickBits = (std::uint64_t{1} << 62) - 1;

DateTime::Span Offset(DateTime::Span utcSinceEpoch) {
  return seconds(WallClock::OffsetSeconds(duration_cast<microseconds>(utcSinceEpoch).count()));
}

}  // namespace

DateTime DateTime::UtcNow() { return FromUnix(microseconds(WallClock::UtcMicroseconds())); }
DateTime DateTime::Now() { return UtcNow().ToLocal(); }
DateTime DateTime::FromUnix(Span sinceEpoch) { return {kEpoch + sinceEpoch, Kind::Utc}; }
DateTime::Span DateTime::SinceEpoch() const { return sinceYearOne - kEpoch; }

// A time of unspecified kind is taken for UTC here, but for local time in ToUtc.
DateTime DateTime::ToLocal() const {
  if (kind == Kind::Local) return *this;
  return {sinceYearOne + Offset(SinceEpoch()), Kind::Local};
}

DateTime DateTime::ToUtc() const {
  if (kind == Kind::Utc) return *this;
  // The offset belongs to the moment in UTC, which is what is looked for: the second guess is right.
  Span guess = SinceEpoch() - Offset(SinceEpoch());
  return FromUnix(SinceEpoch() - Offset(guess));
}

DateTime DateTime::Date() const { return {floor<days>(sinceYearOne), kind}; }

std::string DateTime::Text(const char* form) const {
  // Rounds down, so that times before 1970 with a fraction do not slip into the next second.
  std::time_t moment = floor<seconds>(SinceEpoch()).count();
  std::tm parts{};
  // The count already holds what the clock shows, so it is split up without a further zone.
  gmtime_r(&moment, &parts);
  char text[100];
  // A result that does not fit into the 100 bytes comes back empty, as strftime then returns 0.
  return {text, std::strftime(text, sizeof text, form, &parts)};
}

std::string DateTime::IsoText() const {
  std::string text = fmt::format("{}.{:07}", Text("%Y-%m-%dT%H:%M:%S"), (sinceYearOne % seconds(1)).count());
  if (kind == Kind::Utc) text += 'Z';
  if (kind != Kind::Local) return text;
  auto zone = duration_cast<minutes>(sinceYearOne - ToUtc().sinceYearOne).count();
  return text + fmt::format("{}{:02}:{:02}", zone < 0 ? '-' : '+', std::abs(zone) / 60, std::abs(zone) % 60);
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
  std::string copy(Trim(text));
  int year, month, day, hour = 0, minute = 0, used = 0;
  double second = 0;
  if (std::sscanf(copy.c_str(), "%4d-%2d-%2d%n", &year, &month, &day, &used) != 3) return std::nullopt;
  std::string_view rest = std::string_view(copy).substr(static_cast<std::size_t>(used));
  if (!rest.empty()) {
    if (rest[0] != 'T' && rest[0] != ' ') return std::nullopt;
    int time = 0;
    if (std::sscanf(rest.data() + 1, "%2d:%2d%n", &hour, &minute, &time) != 2) return std::nullopt;
    rest.remove_prefix(static_cast<std::size_t>(time) + 1);
    if (rest.starts_with(':')) {
      // The seconds end where the zone begins: in ":00.5+02:00" the end is 5 and "00.5" is read.
      auto end = std::min(rest.find_first_not_of("0123456789.", 1), rest.size());
      auto read = ParseNumber<double>(rest.substr(1, end - 1));
      if (!read) return std::nullopt;
      second = *read;
      rest.remove_prefix(end);
    }
  }
  auto date = std::chrono::year(year) / month / day;
  // Second 60 is let through for leap seconds and carries into the next minute.
  if (!date.ok() || hour > 23 || minute > 59 || second >= 61) return std::nullopt;
  DateTime read = FromUnix(sys_days(date).time_since_epoch() + hours(hour) + minutes(minute));
  read.sinceYearOne += round<Span>(duration<double>(second));
  read.kind = Kind::Unspecified;
  if (rest.empty()) return read;

  int zoneHours = 0, zoneMinutes = 0;
  // The minutes of a zone may be missing, as in "+02"; "Z" leaves both numbers at 0.
  if (rest != "Z" &&
      std::sscanf(std::string(rest.substr(1)).c_str(), "%2d:%2d", &zoneHours, &zoneMinutes) < 1)
    return std::nullopt;
  Span zone = hours(zoneHours) + minutes(zoneMinutes);
  // The zone is taken off to reach UTC: 13:45 at +02:00 is 11:45, which then becomes the device's
  // local time.
  return DateTime{read.sinceYearOne - (rest[0] == '-' ? -zone : zone), Kind::Utc}.ToLocal();
}

std::string DateTime::Pack() const {
  Span stored = kind == Kind::Local ? ToUtc().sinceYearOne : sinceYearOne;
  auto bits =
      (static_cast<std::uint64_t>(kind) << 62) | (static_cast<std::uint64_t>(stored.count()) & kTickBits);
  // Local times have the top bit set, so they are written as negative numbers.
  return fmt::format("{}", static_cast<std::int64_t>(bits));
}

std::optional<DateTime> DateTime::Unpack(std::string_view text) {
  auto number = ParseNumber<std::int64_t>(text);
  if (!number) return std::nullopt;
  auto bits = static_cast<std::uint64_t>(*number);
  Span ticks(static_cast<std::int64_t>(bits & kTickBits));
  switch (bits >> 62) {
    case 0: return DateTime{ticks, Kind::Unspecified};
    case 1: return DateTime{ticks, Kind::Utc};
    default: return DateTime{ticks, Kind::Utc}.ToLocal();
  }
}

}  // namespace engine
