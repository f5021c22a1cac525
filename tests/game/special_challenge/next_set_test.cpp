// A set that comes from the content server, and the home screen while it does.
#include <unistd.h>

#include <atomic>
#include <nlohmann/json.hpp>

#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/home/modes/chapter_select.h"
#include "game/persistence/saved.h"
#include "platform/remote_config/file_remote_config.h"
#include "tests/game/special_challenge/challenger.h"
#include "tests/support/web_server.h"

using namespace engine;
using Qorv::SpecialChallenge::ChapterSelectUI;

namespace {

// Runs the game against a small local server whose answers a test can change at any moment, to
// play a set that arrives, fails or comes damaged.
class NextChallenges : public Challenger {
 protected:
  // What the server sends: the whole bundle, a web page in its place, or the first half of the
  // bundle with the rest reported as missing.
  enum class Serves { Bundles, ErrorPage, Halves };

  NextChallenges() {
    Http::useNetwork = true;
    Http::Fake("https://*", {.status = 404});  // nothing leaves the machine
  }

  // Describes set 30 as the game would receive it, with the address of the local server as the
  // source of its bundles.
  std::string Config() const {
    return nlohmann::json{{"specialChallengeSet", 30}, {"metaBundleName", "sc_meta_30"},
                          {"metaBundleVersion", 1},    {"bundleUrl", server.address + "/"},
                          {"unlocksAfterLevel", 2},    {"coinMultiplier", 120}}
        .dump();
  }
  void StartWithIt() {
    // Must happen before the first run, which reads the configuration. The set's description is a
    // string of JSON inside another JSON object, hence the two dumps.
    platform::SetRemoteConfig(std::make_shared<platform::FileRemoteConfig>(
        nlohmann::json{{"SpecialChallenge_Config", Config()}}.dump()));
    journey::PlayFirstRun(game);
  }
  // The server takes real time.
  void Await(const std::function<bool()>& condition) {
    // Sleeps a real millisecond before each check. Without it game time could run out before the
    // server had a chance to answer.
    game.WaitFor([&] { return usleep(1000), condition(); }, 60);
    game.Wait(0.6);
  }
  static bool IsStored(const char* bundle) { return Files::Exists(Places::Persistent() + "/" + bundle); }
  ChapterSelectUI& ShowTheTile() {
    Object* tile = Layouts::Make("special_challenge/tile", &game.Find("Notices"));
    tile->name = "Tile";
    game.Wait(0.2);
    return *game.Find("Tile").Get<ChapterSelectUI>();
  }

  // Declared before the server, which reads it in its answers, so it exists before the server
  // starts and outlives it. It is atomic because the test changes it while requests may be under
  // way.
  std::atomic<Serves> serves = Serves::Bundles;
  WebServer server{[this](const std::string& request) -> WebServer::Answer {
    if (serves == Serves::ErrorPage) return {"<html>Sorry</html>"};
    // Cuts the path out of the request line. In "GET /sc_meta_30 HTTP/1.1" the path starts at 4
    // and the next space is at 15, which leaves the 11 characters "/sc_meta_30" with their slash.
    const std::string name = request.substr(4, request.find(' ', 4) - 4);
    const std::string bundle =
        Files::ReadText(Places::Content() + "/sets/special_challenge/set30" + name).value_or("");
    if (serves == Serves::Bundles) return {bundle};
    return {.body = bundle.substr(0, bundle.size() / 2), .missing = bundle.size() / 2};
  }};
};

}  // namespace

// Earns stars in the set that ships, then switches to set 30 while the game runs. The chapter
// found in both sets keeps its stars, and the bundles of the old set disappear.
TEST_F(NextChallenges, KeepTheProgressOfAChapterThatStaysAndDropTheOthers) {
  styling::Arrive(game);
  OpenTheChapters();
  OpenChapter(1);
  // The stars go to the first chapter, not to the one just opened, whose levels serve to have a
  // stored bundle that must go.
  Handler().selected = 0;
  Handler().Progress()->addStars(6, 0);
  ASSERT_TRUE(IsStored("sc_levels_11"));
  game.PressBack();
  ArriveAt("MainMenu");

  Handler().ApplyConfig(Config());
  Await([] { return Handler().IsAvailable(); });
  std::vector<int> ids;
  for (const auto& record : Saved::SpecialChallengeSetProgression.challengeProgressions)
    ids.push_back(record.eventID);
  // Records do not follow the order of the chapters. Event 7 was kept and stands first, though its
  // chapter is now the third, which is why its 6 stars are found at index 2.
  EXPECT_EQ(ids, (std::vector{7, 9, 8}));
  EXPECT_EQ(Handler().ProgressAt(2)->TotatlStarsActual(), 6);
  // A bundle leaves both a file and a setting of the same name, and neither may remain.
  for (const char* old : {"sc_meta_29", "sc_levels_11"})
    EXPECT_FALSE(IsStored(old) || Settings::Has(old)) << old;
  EXPECT_TRUE(IsStored("sc_meta_30"));
}

TEST_F(NextChallenges, ATapAsksAgainForASetThatDidNotCome) {
  serves = Serves::ErrorPage;
  StartWithIt();
  journey::TapTile(game, "tile_special_challenge");
  Await([&] { return game.IsShown("DownloadTimeout"); });
  // Neither the waiting panel nor anything from the error page may be left.
  EXPECT_FALSE(game.IsShown("ChallengeLoading") || IsStored("sc_meta_30"));
  game.PressBack();
  game.Wait(1);

  serves = Serves::Bundles;
  journey::TapTile(game, "tile_special_challenge");
  Await([] { return journey::IsAt("SpecialChallenge"); });
  EXPECT_EQ(game.TextOf("Chapter_0/Title"), "Last Dress Standing");
}

TEST_F(NextChallenges, WhoClosesTheWaitStaysAtHome) {
  serves = Serves::ErrorPage;
  StartWithIt();
  // The first attempt has to fail before the server recovers. The tap then starts a new request
  // and shows the waiting panel.
  Await([&] { return game.HasLogged("no set sc_meta_30"); });
  serves = Serves::Bundles;
  journey::TapTile(game, "tile_special_challenge");
  ASSERT_TRUE(game.IsShown("ChallengeLoading"));
  game.PressBack();
  // Closing the panel does not stop the download. The set still arrives, but the player is not
  // pulled away from home.
  Await([] { return Handler().IsAvailable(); });
  EXPECT_TRUE(journey::IsAt("MainMenu"));
  EXPECT_FALSE(game.IsShown("ChallengeLoading"));
}

TEST_F(NextChallenges, LevelsThatComeCutOrWrongAreNotKeptAndComeAtTheNextTap) {
  StartWithIt();
  Await([] { return Handler().IsAvailable(); });
  OpenTheChapters();
  // One fault breaks off in the middle, the other is a complete answer that is no bundle. After
  // either one nothing is stored, and the next tap asks again.
  for (Serves fault : {Serves::Halves, Serves::ErrorPage}) {
    serves = fault;
    game.Tap("Chapter_1");
    Await([&] { return game.IsShown("DownloadTimeout"); });
    EXPECT_FALSE(IsStored("sc_levels_8"));
    game.PressBack();
    game.Wait(1);
  }
  serves = Serves::Bundles;
  game.Tap("Chapter_1");
  Await([] { return journey::IsAt("SpecialChallengeLevelSelect"); });
  EXPECT_TRUE(game.IsShown("StylistInfo"));
  EXPECT_EQ(Settings::GetInt("sc_levels_8"), 1);
}

TEST_F(NextChallenges, TheOlderTileCountsDownToTheEndAndThenToTheNextChapter) {
  StartWithIt();
  Await([] { return Handler().IsAvailable(); });
  ChapterSelectUI& tile = ShowTheTile();
  EXPECT_EQ(game.TextOf("Tile/Lock"), "Play 2 levels to join");
  EXPECT_TRUE(game.TextOf("Tile/Clock").starts_with(" 06d:11h:")) << game.TextOf("Tile/Clock");

  // Eight days in microseconds, with 3,600,000,000 to the hour. The end was 6 days and 11 hours
  // away and is now past; with 1 day and 11 hours left, the next chapter begins about three days
  // after that end.
  WallClock::Set(WallClock::UtcMicroseconds() + 8 * 24 * 3600'000'000LL);
  // Pausing and resuming plays a player who puts the game away and returns, after which the tile
  // is laid out again by hand.
  World::SetPaused(true);
  World::SetPaused(false);
  game.Wait(1);
  tile.HandleLayout();
  EXPECT_TRUE(game.TextOf("Tile/Soon/Until").starts_with(" 01d:11h:")) << game.TextOf("Tile/Soon/Until");
  // Between two chapters there is nothing to enter, so the tile takes no tap.
  EXPECT_THROW(game.Tap("Tile"), PlayerError);
}

TEST_F(NextChallenges, ARecommendationLeadsStraightIntoItsChapter) {
  StartWithIt();
  Await([] { return Handler().IsAvailable(); });
  // Two levels are what this set asks for, so the tile is not locked.
  Saved::LevelsPlayed = 2;
  // Index 2 is the third chapter of the set, the one with event 7, and the tap passes over the
  // list of chapters.
  ShowTheTile().HandleRecommendationLayout(2, ChapterSelectUI::Redirection::LevelSelect, {});
  EXPECT_EQ(game.TextOf("Tile/Title"), "THE SHOP ACROSS THE STREET");
  game.Tap("Tile/PlayNow");
  ArriveAt("SpecialChallengeLevelSelect");
  EXPECT_EQ(Handler().Config().eventId, 7);
}
