/*
 * Checks the values that many events have in common: where the player is, how long lists are
 * divided, the seasonal tag, and the mini-game that an ad belongs to. Some of the calls only add
 * parameters to an open event and send nothing themselves. Those tests finish with
 * RateUsAction(""), whose own event pushes the open one out and then appears as the last line. If
 * nothing was added, that last line is the only one.
 */
#include "game/analytics/shared_values.h"

#include <gtest/gtest.h>

#include "engine/core/text.h"
#include "game/analytics/events/feedback.h"
#include "tests/game/analytics/recorded.h"

using namespace analytics;

namespace {

struct Place {
  const char* name;
  std::function<void(State&)> change;
  const char *mode, *chapter;
  // Counted from one where the state holds an index: a treat at index 4 is level 5, a challenge at
  // index 2 is level 3.
  int level;
  // The name is the whole "key=value" that GetSpecialModeName adds, or empty where the mode adds
  // none.
  const char *id, *modeName;
};

// The treat flags stay on in both cases, so a frenzy has to be recognised before a treat. The id
// comes from actualLevel (31), the level from the index 4.
void Treat(State& now, bool frenzy) {
  now.level.mode = GameMode::SpecialEvents;
  now.level.specialEvent = 4;
  auto& event = now.specialEvent;
  event.ready = event.treat = true;
  event.selectedTreat = true;
  event.frenzy = frenzy;
  event.treatId = "treat9";
  event.actualLevel = 31;
}

// A special event whose handler is not ready falls back to the level's own id 7 and the fixed name
// special_events.
TEST(AnalyticsValues, SayWhereThePlayerIs) {
  const Place places[] = {
      {"single player", [](State&) {}, "singleplayer", "style_diary", 4, "sp_level_id_7", ""},
      {"versus", [](State& now) { now.level.mode = GameMode::Multiplayer; }, "multiplayer", "style_events", 4,
       "mp_level_id_21", ""},
      {"special event",
       [](State& now) {
         now.level.mode = GameMode::SpecialEvents;
         now.specialEvent.ready = now.specialEvent.versusLevel = true;
         now.specialEvent.id = "spring";
         now.specialEvent.actualLevel = 5;
       },
       "specialevents", "specialevents", 1, "mp_level_id_5", "spl_event_name=English spring_specialevents"},
      {"treat", [](State& now) { Treat(now, false); }, "wedding_treats", "wedding_treats", 5,
       "sp_level_id_31", "wt_event_name=English treat9_se_eventname_7"},
      {"frenzy", [](State& now) { Treat(now, true); }, "zozivud_uruzid", "zozivud_uruzid", 5,
       "sp_level_id_31", "ff_event_name=English treat9_se_eventname_7"},
      {"special challenge",
       [](State& now) {
         now.level.mode = GameMode::SpecialChallenge;
         now.level.specialChallenge = 2;
         now.specialChallenge.ready = true;
         now.specialChallenge.actualLevel = 14;
       },
       "bridal_faceoff", "bridal_faceoff", 3, "mp_level_id_14", "bfo_event_name=English _specialchallenges"},
      {"no handler of the events", [](State& now) { now.level.mode = GameMode::SpecialEvents; },
       "specialevents", "specialevents", 1, "sp_level_id_7", "spl_event_name=special_events"},
      {"design mode", [](State& now) { now.level.mode = GameMode::MakeYourDress; }, "make_your_dress",
       "make_your_dress", 8, "sp_level_id_7", ""},
      {"no mode", [](State& now) { now.level.mode = GameMode::NONE; }, "no_chapter", "no_chapter", 4,
       "sp_level_id_7", ""}};
  // The added word shows that a name went through the translation. It is set once, before the
  // loop, and holds for each place.
  Ask().english = [](const std::string& key) { return "English " + key; };
  for (const auto& place : places) {
    SCOPED_TRACE(place.name);
    // A new state for each place, so that the change of one cannot reach the next.
    State state = SomeLevel();
    place.change(state);
    auto sent = Sent(state, [&] {
      EXPECT_EQ(QorvFireBaseEvents::CurrentMode(), place.mode);
      EXPECT_EQ(QorvFireBaseEvents::CurrentChapterName(), place.chapter);
      EXPECT_EQ(QorvFireBaseEvents::CurrentLevel(), place.level);
      EXPECT_EQ(QorvFireBaseEvents::GetLevelID(), place.id);
      QorvFireBaseEvents::GetSpecialModeName("x");
      QorvFireBaseEvents::RateUsAction("");  // sends what the event before it holds
    });
    // Two lines mean that a name was added. The first then begins with "x: ", three characters
    // that are cut off here; with any other number of lines the name counts as empty.
    EXPECT_EQ(sent.size() == 2 ? sent.front().substr(3) : "", place.modeName);
  }
}

TEST(AnalyticsValues, LongListsGoOutInParts) {
  // 30 entries make 30 * 5 + 29 = 179 characters, and 15 make 89. The list is divided at a comma,
  // which is dropped, and the second part goes to id_1. A text of 100 characters without a comma
  // cannot be divided and stays whole.
  auto list = [](int entries) {
    return engine::Join(std::vector<std::string>(static_cast<std::size_t>(entries), "abcde"), ",");
  };
  const std::string one(100, 'x');
  const std::pair<std::string, std::string> cases[] = {
      {"a,b", "x: id=a,b"}, {list(30), "x: id=" + list(15) + ", id_1=" + list(15)}, {one, "x: id=" + one}};
  for (const auto& [data, expected] : cases) {
    auto sent = Sent(SomeLevel(), [&] {
      QorvFireBaseEvents::DivideEventParamInParts("x", "id", data);
      QorvFireBaseEvents::RateUsAction("");
    });
    EXPECT_EQ(sent.front(), expected);
  }
}

TEST(AnalyticsValues, TheFirstLevelAsksForTheFirstSeasonalFlag) {
  // Starts at a value that is no index, so the 0 below proves that the owner was asked, and for
  // which flag.
  int asked = -2;
  Ask().seasonal = [&](int index) {
    asked = index;
    return true;
  };
  EXPECT_EQ(QorvFireBaseEvents::GetSeasonalTag(0), "seasonal_summer");
  EXPECT_EQ(asked, 0);
}

TEST(AnalyticsValues, AnAdBelongsToTheMiniGamePlayedLast) {
  // Sets the puzzle's level 12 whichever game is named, so a row can show when that level must not
  // be used.
  auto game = [](const char* name) {
    return [=](State& now) {
      now.ads.miniGame = name;
      now.player.wordPuzzleLevel = 12;
    };
  };
  // The placement decides whether the ad gets parameters, and upper or lower case does not matter.
  // For "rewards_video" nothing is added, and then no "ad" event goes out.
  auto ad = [](const char* placement) {
    return [=] {
      QorvFireBaseEvents::AppendMiniGameParamsForAds("ad", placement);
      QorvFireBaseEvents::RateUsAction("");
    };
  };
  const std::string next = "display_rateus: action=";
  Check({
      {"level of the running puzzle",
       game("word_connect"),
       ad("rv_hint_WORD_connect"),
       {"ad: minigame=word_connect, minigame_level#12", next}},
      {"remembered level",
       game("word_connect"),
       [&] {
         // The remembered level 3 wins over the player's level 12, as both belong to the same
         // game.
         QorvFireBaseEvents::CacheJustPlayedMiniGameDisplayLevelForAds(3, "word_connect");
         ad("rv_std")();
       },
       {"ad: minigame=word_connect, minigame_level#3", next}},
      {"remembered level of another game",
       game("scratch_card"),
       [&] {
         // Remembered for another game than the one played last, so the level is left out instead
         // of being reported for scratch_card.
         QorvFireBaseEvents::CacheJustPlayedMiniGameDisplayLevelForAds(3, "word_connect");
         ad("rv_multiplier_scratch")();
       },
       {"ad: minigame=scratch_card", next}},
      {"ad of a styling level", game("word_connect"), ad("rewards_video"), {next}},
  });
}

}  // namespace
