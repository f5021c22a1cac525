/*
 * Checks the conversions between texts, numbers, times and names, mostly as tables of an input and
 * its expected results. Parsing never fails loudly here: what cannot be read becomes 0. Most
 * functions depend on their arguments alone, but the tips, the event names and the picture names
 * also depend on a counter, a static event type, and the clock with the files already written.
 */
#include "game/foundation/constants/formats.h"

#include <gtest/gtest.h>

#include "engine/files/files.h"
#include "engine/time/clock.h"
#include "game/foundation/json_helper.h"
#include "game/foundation/levels/level_source.h"
#include "game/gamedata/manager/game_manager.h"

using MyGame::Languages;

namespace {

TEST(Formats, NumbersFromTexts) {
  struct Case {
    const char* text;
    int whole;
    float plain, general;
  };
  // The three readers differ in strictness. " -7 " is -7 for the whole and the general one but 0
  // for the plain one, and only the general one takes the exponent in "-1.5e2", giving -150. None
  // accepts a decimal comma or trailing letters.
  for (auto [text, whole, plain, general] : {Case{"12", 12, 12, 12},
                                             {" -7 ", -7, 0, -7},
                                             {"1.5", 0, 1.5f, 1.5f},
                                             {"-1.5e2", 0, 0, -150},
                                             {"1,5", 0, 0, 0},
                                             {"1.2.3", 0, 0, 0},
                                             {"12abc", 0, 0, 0},
                                             {"inf", 0, 0, 0},
                                             {"", 0, 0, 0}}) {
    // Starts at a value that no row expects, which shows that a failed parse writes 0 and does not
    // leave the variable alone.
    float read = -1;
    Formats::FloatTryParse(text, read);
    EXPECT_EQ(Formats::TryParseToInt(text), whole) << text;
    EXPECT_EQ(Formats::TryParseToFloat(text), plain) << text;
    EXPECT_EQ(read, general) << text;
  }
  // An unreadable entry becomes 0 in its place and is not dropped, so the entries after it keep
  // their positions.
  EXPECT_EQ(Formats::IntList("1000,x,500"), (std::vector{1000, 0, 500}));
  EXPECT_EQ(Formats::FloatList("1.5,a,2"), (std::vector{1.5f, 0.f, 2.f}));
}

TEST(Formats, NumbersForThePlayer) {
  struct Case {
    int number;
    const char *grouped, *compact;
  };
  // The compact form cuts and does not round: 1999 is "1K" and 999999 stays "999K". Negative
  // numbers are not shortened, and a grouped zero is an empty text.
  for (auto [number, grouped, compact] : {Case{0, "", "0"},
                                          {999, "999", "999"},
                                          {1999, "1,999", "1K"},
                                          {999999, "999,999", "999K"},
                                          {2500000, "2,500,000", "2M"},
                                          {-2500, "-2,500", "-2500"},
                                          {-250, "-250", "-250"}}) {
    EXPECT_EQ(Formats::NumericFormat(number), grouped);
    EXPECT_EQ(Formats::FormatCompactNumber(number), compact);
  }
  EXPECT_EQ(Formats::MyRound(2.5f), 3);
  // Halves go upwards, not away from zero, so -2.5 becomes -2.
  EXPECT_EQ(Formats::MyRound(-2.5f), -2);
}

TEST(Formats, Times) {
  using Time = Formats::TimeHelper;
  // 90,061 seconds are 86,400 + 3,600 + 60 + 1, one of each unit.
  EXPECT_EQ(Time::formatEpochTime(90'061'000), " 01d:01h:01m:01s");
  // Days are padded to two digits but neither cut nor carried over at 100.
  EXPECT_EQ(Time::formatEpochTime(8'640'000'000), " 100d:00h:00m:00s");
  EXPECT_EQ(Time::formatEpochTime(-1), "");
  EXPECT_EQ(Time::EpochToTimeString(90'061'000), "Days: 1 Hours: 1 Minutes: 1 Seconds: 1");
  // This one takes seconds, while the two above take milliseconds.
  EXPECT_EQ(Time::EpochToTime(1'777'636'800), "5/1/2026");
  engine::WallClock::Set(1'777'636'800'123'456, 3600);
  // The last three digits of the microseconds are cut off, and the second argument of Set does not
  // shift the result.
  EXPECT_EQ(Time::GetCurrentEpochTime(), 1'777'636'800'123);
}

TEST(Formats, LanguageOfTheDevice) {
  struct Case {
    const char *locale, *system;
    Languages language;
  };
  // The locale can outweigh the system's name: fil_PH is Filipino although the system says
  // English, while fi_FI, which begins alike, must stay Finnish. A language without a match, such
  // as Hindi, falls back to English.
  for (auto [locale, system, language] : {Case{"fil_PH", "English", Languages::Filipino},
                                          {"fi_FI", "Finnish", Languages::Finnish},
                                          {"ms-MY", "Unknown", Languages::MalayBahasa},
                                          {"fr_FR", "French", Languages::French},
                                          {"zh_CN", "ChineseSimplified", Languages::Mandarin},
                                          {"zh_TW", "ChineseTraditional", Languages::TraditionalChinese},
                                          {"hi_IN", "Hindi", Languages::English}})
    EXPECT_EQ(Formats::LanguageFor(locale, system), language) << locale;
}

TEST(Formats, TipsComeInTurnAndEventsHaveTheirNames) {
  // A counter behind the function moves on with each call and starts over after 3.
  for (int tip : {1, 2, 3, 1}) EXPECT_EQ(Formats::GetUniqueNumberForLoadingTips(), tip);
  EXPECT_EQ(Formats::FormatTextWithSEEventShortName("rv_{0}_cp"), "rv_wt_cp");
  // The short and the long name both follow this static type; the line above was read with its
  // initial value.
  Qorv::GameManager::sE_EVENT_TYPE = SE_EVENT_TYPE::ZozivudUruzid;
  EXPECT_EQ(Formats::FormatTextWithSEEventShortName("rv_{0}_cp"), "rv_ff_cp");
  EXPECT_EQ(Formats::FormatTextWithSEEventLongName("{0}"), "zozivud_uruzid");
}

TEST(Formats, PicturesOfOneSecondKeepTheirOwnNames) {
  engine::WallClock::Set(1'777'636'800'000'000);
  std::string first = Formats::ScreenShotName();
  // The name is taken only once a file of that name exists, so the first picture has to be written
  // before the second name is asked for within the same second.
  engine::Files::Write(first, "picture");
  EXPECT_TRUE(first.ends_with("/PVW_Gallery/PVW_2026-05-01_12-00-00.png"));
  EXPECT_NE(Formats::ScreenShotName(), first);
}

TEST(JsonHelper, BreaksCompactJsonIntoLines) {
  // The comma inside the quoted text must not start a new line; only those between values do.
  EXPECT_EQ(JsonHelper::FormatJson(R"({"a":"x,y","b":[1,2]})"),
            "{\n  \"a\":\"x,y\",\n  \"b\":[\n    1,\n    2\n  ]\n}");
  // A bracket that closes nothing is an error, not an empty result.
  EXPECT_ANY_THROW(JsonHelper::FormatJson("]"));
}

}  // namespace
