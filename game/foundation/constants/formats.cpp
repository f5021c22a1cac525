/*
 * Turns numbers, lists, lengths of time, locales and special-event variants into texts or values,
 * without keeping objects: everything is static. The number parsers share ParseNumber and answer 0
 * on failure, and the list functions build on them. The time texts share Duration, which splits
 * milliseconds once for both layouts. The event texts go through GetActiveSEEventType, which asks
 * the level source first and the foundation's owner second. The only state kept here is the two
 * tip counters.
 */
#include "game/foundation/constants/formats.h"

#include <fmt/format.h>

#include <cmath>

#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/owners.h"
#include "platform/gallery/gallery.h"

using namespace engine;
using MyGame::Languages;

namespace {

// The next number of a round from 1 to count.
int NextOfRound(int& last, int count) { return last = last % count + 1; }

// Splits a length by whole division, dropping the milliseconds left over. Days do not wrap, the
// other parts do: 93'784'000 gives 1 day, 2 hours, 3 minutes and 4 seconds.
struct Duration {
  std::int64_t days, hours, minutes, seconds;
  explicit Duration(std::int64_t milliseconds)
      : days(milliseconds / 86'400'000),
        hours(milliseconds / 3'600'000 % 24),
        minutes(milliseconds / 60'000 % 60),
        seconds(milliseconds / 1000 % 60) {}
};

// Languages that a locale tells apart although the system may not know them by name.
constexpr std::pair<std::string_view, Languages> kLocales[] = {{"ms", Languages::MalayBahasa},
                                                               {"fi", Languages::Finnish},
                                                               {"fil", Languages::Filipino},
                                                               {"kk", Languages::Kazakh}};

}  // namespace

int Formats::TryParseToInt(std::string_view value) { return ParseNumber<int>(value).value_or(0); }

double Formats::TryParseToDecimal(std::string_view value) {
  // Checked before parsing, because ParseNumber also takes signs and exponents: "-5" and "1e3"
  // both give 0 here.
  bool plain = value.find_first_not_of("0123456789.") == value.npos;
  return plain ? ParseNumber<double>(value).value_or(0) : 0;
}
float Formats::TryParseToFloat(std::string_view value) {
  return static_cast<float>(TryParseToDecimal(value));
}

bool Formats::FloatTryParse(std::string_view arg, float& result) {
  auto number = ParseNumber<float>(arg);
  // Written on failure too, so a caller's default does not survive in result.
  result = number.value_or(0.f);
  return number.has_value();
}

std::vector<int> Formats::IntList(std::string_view list) {
  std::vector<int> numbers;
  // A bad piece still takes its place, so positions stay aligned: "3,x,5" gives 3, 0, 5.
  for (const std::string& piece : Split(list, ',')) numbers.push_back(TryParseToInt(piece));
  return numbers;
}

std::vector<float> Formats::FloatList(std::string_view list) {
  std::vector<float> numbers;
  // The new element is added first and filled through its reference. Unlike TryParseToFloat, this
  // accepts signs and exponents.
  for (const std::string& piece : Split(list, ',')) FloatTryParse(piece, numbers.emplace_back());
  return numbers;
}

std::string Formats::NumericFormat(std::int64_t value) {
  if (value == 0) return "";
  std::string text = fmt::format("{}", value);
  const int first = value < 0 ? 1 : 0;  // behind the minus
  // Works from the end, so earlier inserts do not shift later positions: "1234567" gets commas at
  // 4 and then 1. For "-123" the position 1 is not behind first, so no comma follows the minus.
  for (int at = static_cast<int>(text.size()) - 3; at > first; at -= 3) text.insert(at, 1, ',');
  return text;
}

std::string Formats::FormatCompactNumber(int num) {
  // Negative numbers end here too and are written in full. Above it division cuts off: 1999
  // becomes "1K", 999'999 becomes "999K".
  if (num < 1000) return std::to_string(num);
  if (num < 1'000'000) return std::to_string(num / 1000) + "K";
  return std::to_string(num / 1'000'000) + "M";
}

// Halves go up for negative values as well: 2.5 gives 3, -2.5 gives -2.
float Formats::MyRound(float value) { return std::floor(value + 0.5f); }

std::string Formats::GetLocaleCode() { return Device::Facts().locale; }

Languages Formats::GetMyGameLanguage() { return LanguageFor(GetLocaleCode(), Device::Facts().language); }

Languages Formats::LanguageFor(std::string_view locale, std::string_view systemLanguage) {
  // The locale wins over the system's language name. Only the part before "_" or "-" is compared,
  // and as a whole, so "fil_PH" matches "fil" and not "fi".
  for (auto [code, language] : kLocales)
    if (locale.substr(0, locale.find_first_of("_-")) == code) return language;
  // The system's two Chinese names differ from the enumerators, so they are translated before the
  // lookup by name below.
  if (systemLanguage == "ChineseSimplified") return Languages::Mandarin;
  if (systemLanguage == "ChineseTraditional") return Languages::TraditionalChinese;
  return ValueOf<Languages>(systemLanguage).value_or(Languages::English);
}

std::int64_t Formats::TimeHelper::GetCurrentEpochTime() { return GetCurrentEpochTime(DateTime::UtcNow()); }
std::int64_t Formats::TimeHelper::GetCurrentEpochTime(const DateTime& now) {
  return std::chrono::duration_cast<std::chrono::milliseconds>(now.SinceEpoch()).count();
}
DateTime Formats::TimeHelper::FromUnixTime(std::int64_t milliseconds) {
  return DateTime::FromUnix(std::chrono::milliseconds(milliseconds));
}
// Takes seconds, while the neighbouring functions take milliseconds.
std::string Formats::TimeHelper::EpochToTime(std::int64_t seconds) {
  return DateTime::FromUnix(std::chrono::seconds(seconds)).Text("%-m/%-d/%Y");
}
std::string Formats::TimeHelper::EpochToTimeString(std::int64_t milliseconds) {
  Duration time(milliseconds);
  return fmt::format("Days: {} Hours: {} Minutes: {} Seconds: {}", time.days, time.hours, time.minutes,
                     time.seconds);
}
std::string Formats::TimeHelper::formatEpochTime(std::int64_t milliseconds) {
  if (milliseconds < 0) return "";
  Duration time(milliseconds);
  return fmt::format(" {:02}d:{:02}h:{:02}m:{:02}s", time.days, time.hours, time.minutes, time.seconds);
}

int Formats::GetUniqueNumberForLoadingTips() {
  // Lives as long as the process, so each start begins again at 1: 1, 2, 3, 1. The other tips
  // function has its own counter.
  static int last = 0;
  return NextOfRound(last, 3);
}
int Formats::GetUniqueNumberForLoadingTipsMYD() {
  static int last = 0;
  return NextOfRound(last, 6);
}

SE_EVENT_TYPE Formats::GetActiveSEEventType() {
  const LevelSource* events = LevelSource::Of(GameMode::SpecialEvents);
  // A missing source counts as no selection, which leads to the last variant.
  SE_EVENT_TYPE selected = events ? events->GetSelectedEventType() : SE_EVENT_TYPE::None;
  return selected != SE_EVENT_TYPE::None ? selected : foundation::Ask().lastVariant();
}
std::string Formats::FormatTextWithSEEventShortName(std::string_view text) {
  // Every type but ZozivudUruzid gives "wt", None included.
  return ReplaceAll(text, "{0}", GetActiveSEEventType() == SE_EVENT_TYPE::ZozivudUruzid ? "ff" : "wt");
}
std::string Formats::FormatTextWithSEEventLongName(std::string_view text) {
  return ReplaceAll(text, "{0}", FormatTextWithSEEventLongName(GetActiveSEEventType()));
}
std::string Formats::FormatTextWithSEEventLongName(SE_EVENT_TYPE type) {
  return type == SE_EVENT_TYPE::ZozivudUruzid ? "zozivud_uruzid" : "wedding_treats";
}

std::string Formats::ScreenShotName() {
  std::string folder = Places::Persistent() + "/PVW_Gallery";
  // Made before the name is chosen, so the caller can write to the path at once.
  Files::MakeFolder(folder);
  std::string name = folder + DateTime::Now().Text("/PVW_%Y-%m-%d_%H-%M-%S");
  std::string path = name + ".png";
  // Two pictures in one second: the second must not replace the first.
  for (int copy = 2; Files::Exists(path); ++copy) path = fmt::format("{}_{}.png", name, copy);
  // Only a name is returned, no file is created. The caller must write the picture before asking
  // again, or a second call within the same second gets the same path.
  return path;
}

std::string Formats::SaveImageToGallery(const Pixels& picture, const std::string& title) {
  return platform::Gallery::Add(picture, title);
}
