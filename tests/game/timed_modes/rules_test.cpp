// The rules of the timed modes that need no screen.
#include <gtest/gtest.h>

#include "engine/core/json.h"
#include "engine/testing/playtest.h"
#include "game/foundation/clock/server_time_manager.h"
#include "game/gamedata/look/event_info.h"
#include "game/special_events/handler/old_slots.h"
#include "game/timed_modes/chapter_progress.h"
#include "game/timed_modes/content/set_config.h"
#include "game/timed_modes/screens/marks.h"
#include "game/timed_modes/screens/titles.h"

using namespace engine;
using namespace TimedModes;

namespace {

// A chapter without a fault; the tests below spoil copies of it or play on it.
ChapterConfig Sound() {
  return FromJson<ChapterConfig>(
      R"({"eventId": 7, "endTime": "-1", "nextEventStartTime": "0", "levelsBundleName": "levels_7",
    "milestoneRewards": [{"starsRequired": 10, "milestoneRewards": [{"rewardType": 0, "reward": 200}]},
      {"starsRequired": 30, "isMegaReward": true, "milestoneRewards":
        [{"rewardType": 1, "reward": 5}, {"rewardType": 2, "reward": 99}, {"rewardType": 0, "reward": 500}]}]})");
}

}  // namespace

TEST(TimedModes, AConfigurationKeepsItsAddressAndSurvivesAFaultyText) {
  Playtest game;
  SetConfig config("set", "Set.json");
  config.setJson(
      R"({"set": 4, "metaBundleName": "meta", "bundleUrl": "https://a.example/", "coinMultiplier": 1.5})");
  // The multiplier that this text leaves out falls from 1.5 to 0 and the null becomes an empty
  // string, while the address is carried over from the text before.
  config.setJson(R"({"set": 5, "metaBundleName": null, "metaBundleVersion": 2})");
  const char* expected =
      R"({"set":5,"metaBundleName":"","metaBundleVersion":2,"bundleUrl":"https://a.example/","unlocksAfterLevel":0,"coinMultiplier":0.0})";
  // Each text is refused as a whole: the 6 of the last one must not get in, because the version
  // beside it is no number.
  for (const char* text : {"", "{", "[]", R"({"set": 6, "metaBundleVersion": "new"})"}) {
    config.setJson(text);
    EXPECT_EQ(config.getJson(), expected) << text;
  }
  config.SaveData();
  SetConfig later("set", "Set.json");
  later.LoadData();
  EXPECT_EQ(later.getJson(), expected);
  // Beyond int the value is held at 2147483647 instead of the text being refused. The last two are
  // 2^63 and 2^64 - 1, just past the signed and at the end of the unsigned 64-bit range.
  for (const char* number : {"1e300", "9223372036854775808", "18446744073709551615"}) {
    later.setJson(fmt::format(R"({{"set": {}}})", number));
    EXPECT_TRUE(later.getJson().starts_with(R"({"set":2147483647,)"))
        << "the nearest number that fits " << number;
  }
}

TEST(TimedModes, AFaultyChapterIsFoundOut) {
  Playtest game;
  EXPECT_EQ(Sound().Fault(), "");
  // The 500 of type 0 comes before the 5 of type 1, though the text has them the other way round;
  // the 99 of type 2 does not appear.
  EXPECT_EQ(Sound().Mega().Amounts(), (Payout::Amounts{500, 5}));
  void (*const faults[])(ChapterConfig&) = {
      [](ChapterConfig& c) { c.milestoneRewards.pop_back(); },
      [](ChapterConfig& c) { c.milestoneRewards[0].isMegaReward = true; },
      [](ChapterConfig& c) { c.milestoneRewards[1].starsRequired = 0; },
      [](ChapterConfig& c) { c.endTime = "Friday"; },
      [](ChapterConfig& c) { c.levelsBundleName = "PlayerState.bin"; },
      [](ChapterConfig& c) { c.levelsBundleName = "../levels"; },
      [](ChapterConfig& c) { c.levelsBundleName = ""; }};
  for (auto spoil : faults) {
    // A fresh copy for each fault, or an earlier one would hide that a later one goes unnoticed.
    ChapterConfig config = Sound();
    spoil(config);
    EXPECT_NE(config.Fault(), "") << ToJson(config);
  }
}

TEST(TimedModes, AChapterRunsUntilItsEndAndThenWaitsForTheNext) {
  Playtest game;
  const std::int64_t now = ServerTimeManager::NOW();
  struct Case {
    std::int64_t end, next;
    bool isRunning, isWaiting;
  };
  for (const auto [end, next, isRunning, isWaiting] :
       {Case{-1, now + 1, true, false}, Case{now + 1, now + 2, true, false}, Case{now, now + 1, true, true},
        Case{now - 1, now + 1, false, true}, Case{now - 1, now, false, false}, Case{0, 0, false, false}}) {
    // The configuration's own end stays at -1 throughout, so it is the record's end that decides,
    // and -1 there means no end. In the very second of the end the chapter still runs and already
    // waits; a next start that equals now ends the waiting.
    ChapterConfig config = Sound();
    config.nextEventStartTime = std::to_string(next);
    SpecialEventProgression record{.eventEndTime = end};
    const ChapterProgress progress(record, record.specialEventInfos, config);
    EXPECT_EQ(progress.isCurrentEventRunning(), isRunning) << end - now;
    EXPECT_EQ(progress.isEventCompletedAndNewEventNotStartedYet(), isWaiting) << end - now;
  }
}

TEST(TimedModes, MilestonesOnATapeKeepApartInTheirOrder) {
  using Places = std::vector<float>;
  struct Case {
    Places wanted, places;
  };
  // Places lie between half a gap from the start and a whole gap from the end, here 50 and 500: 10
  // becomes 50, 595 becomes 500 and 590 gives way to 400. Seven marks do not fit with gaps of 100,
  // so the gap shrinks to 600 / 7.5 = 80 and the first stands at 40.
  for (const auto& [wanted, places] :
       {Case{{200, 400}, {200, 400}}, Case{{300, 310, 320}, {300, 400, 500}},
        Case{{590, 10, 595}, {400, 50, 500}}, Case{{0, 0, 0, 0, 0, 0, 0}, {40, 120, 200, 280, 360, 440, 520}},
        Case{{}, {}}})
    EXPECT_EQ(KeepApart(wanted, 100, 600), places);
}

TEST(TimedModes, StarsKeepTheirBestAndFollowTheNumberOfLevels) {
  Playtest game;
  const ChapterConfig config = Sound();
  SpecialEventProgression record{.levelsPlayed = 5, .currentStars = {10, 9, 8, 7, 6}, .rewardsClaimed = {0}};
  ChapterProgress progress(record, record.specialEventInfos, config);
  // Level 1, counted from zero, has 9 stars: 8 are refused, while 9 count as a success though the
  // sum of 40 stays the same.
  EXPECT_FALSE(progress.addStars(8, 1));
  EXPECT_TRUE(progress.addStars(9, 1));
  EXPECT_EQ(progress.TotatlStarsActual(), 40);
  EXPECT_EQ(progress.TotatlStars(), 30);
  EXPECT_EQ(progress.DueMilestones(), std::vector{1});

  // Cutting to three levels drops the 7 and the 6 for good: the fourth level comes back with 0.
  // The 27 stars left are under 30, so the second milestone is no longer due.
  progress.EnsureStarsInitialized(3);
  EXPECT_EQ(record.levelsPlayed, 3);
  progress.EnsureStarsInitialized(4);
  EXPECT_EQ(record.currentStars, (std::vector<float>{10, 9, 8, 0}));
  EXPECT_FALSE(progress.isAllLevelsPlayed());
  EXPECT_TRUE(progress.DueMilestones().empty());
}

TEST(TimedModes, TheLooksOfEvent70MoveWithTheirLevelsOnce) {
  Playtest game;
  SpecialEventProgression record{.eventID = 70};
  for (auto [slot, isDone] : {std::pair{3, true}, {4, false}, {0, true}}) {
    auto& look = record.specialEventInfos.emplace_back(std::make_shared<EventInfo>());
    look->eventID = slot;
    look->isCracked = isDone;
  }
  std::vector<ChapterLevel> levels;
  for (int id = 0; id < 28; ++id) levels.push_back({.id = id, .actualLevel = 289 + id});
  RemapVuvudorEdade70InfosFromLive12_8Slots(record, levels);
  EXPECT_EQ(record.specialEventInfos.size(), 3);  // it still has all of them

  levels.resize(24);
  // With 24 levels the looks are moved; the second round must find nothing left to move, or the
  // slot would shift again.
  for (int times = 0; times < 2; ++times) RemapVuvudorEdade70InfosFromLive12_8Slots(record, levels);
  ASSERT_EQ(record.specialEventInfos.size(), 1);
  EXPECT_EQ(record.specialEventInfos[0]->eventID, 1);
}

TEST(TimedModes, FlagsOfLevelsAreSavedAndReadBack) {
  const SpecialEventProgression record{.ftIapPopupShown = {false, true}};
  EXPECT_EQ(FromJson<SpecialEventProgression>(ToJson(record)).ftIapPopupShown, record.ftIapPopupShown);
}

TEST(TimedModes, EnglishTitlesBeginEachWordWithACapital) {
  // The curly apostrophe becomes a straight one without a capital after it, and USA gets its
  // capitals even when written small.
  EXPECT_EQ(TitleCase("BRIDE’S usa! day"), "Bride's USA! Day");
  EXPECT_EQ(TitleCase("the shop across THE street"), "The Shop Across the Street");
  EXPECT_EQ(TitleCase("SNOWED IN"), "Snowed In") << "the last word is never a small one";
}
