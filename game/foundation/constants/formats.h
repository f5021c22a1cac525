#pragma once
// Texts from numbers and times, and back.
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/time/date_time.h"
#include "game/foundation/vocabulary.h"

namespace engine {
struct Pixels;
}

struct Formats {
  // --- Numbers from texts: 0 for what is no number ---
  static int TryParseToInt(std::string_view value);
  // Digits with at most one decimal point, and nothing else.
  static float TryParseToFloat(std::string_view value);
  static double TryParseToDecimal(std::string_view value);
  // With a sign, a decimal point and an exponent. Answers whether it was a number; the result is 0 otherwise.
  static bool FloatTryParse(std::string_view arg, float& result);
  // A comma list of whole numbers or real numbers; a piece that is none counts as 0.
  static std::vector<int> IntList(std::string_view list);
  static std::vector<float> FloatList(std::string_view list);

  // --- Numbers for the player ---
  // "1,234,567"; empty for 0.
  static std::string NumericFormat(std::int64_t value);
  // "999", "1K", "2M": thousands and millions without their remainder.
  static std::string FormatCompactNumber(int num);
  // To the nearest whole number, halves upwards.
  static float MyRound(float value);

  // --- Language of the device ---
  // Language and country, as "en_US".
  static std::string GetLocaleCode();
  // The game's language that a new player starts with.
  static MyGame::Languages GetMyGameLanguage();
  static MyGame::Languages LanguageFor(std::string_view locale, std::string_view systemLanguage);

  struct TimeHelper {
    // Milliseconds since 1970-01-01 UTC.
    static std::int64_t GetCurrentEpochTime();
    // The same for what a clock shows, whatever its time zone.
    static std::int64_t GetCurrentEpochTime(const engine::DateTime& now);
    static engine::DateTime FromUnixTime(std::int64_t milliseconds);
    // The date as "5/1/2026".
    static std::string EpochToTime(std::int64_t seconds);
    // "Days: 1 Hours: 2 Minutes: 3 Seconds: 4" for a length of time in milliseconds.
    static std::string EpochToTimeString(std::int64_t milliseconds);
    // " 01d:02h:03m:04s" for the same; empty below 0.
    static std::string formatEpochTime(std::int64_t milliseconds);
  };

  // --- Loading tips: each number once before any comes again ---
  static int GetUniqueNumberForLoadingTips();
  static int GetUniqueNumberForLoadingTipsMYD();

  // --- Names of treat events in the reports ---
  // The variant of the selected special event, else of the last one.
  static SE_EVENT_TYPE GetActiveSEEventType();
  // Puts "wt" or "ff" where the text has {0}.
  static std::string FormatTextWithSEEventShortName(std::string_view text);
  // Puts "wedding_treats" or "zozivud_uruzid" there.
  static std::string FormatTextWithSEEventLongName(std::string_view text);
  static std::string FormatTextWithSEEventLongName(SE_EVENT_TYPE type);

  // --- Pictures ---
  // The path for a new picture of the gallery; its folder exists then.
  static std::string ScreenShotName();
  // Adds a picture to the device's gallery, and answers where it is; empty when the gallery refuses it.
  static std::string SaveImageToGallery(const engine::Pixels& picture, const std::string& title);
};
