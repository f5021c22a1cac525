// A second set comes from a server on this machine, ends, and makes way.
#include <fmt/format.h>
#include <zip.h>

#include <atomic>
#include <nlohmann/json.hpp>
#include <thread>

#include "engine/bundles/bundle.h"
#include "engine/core/json.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/net/http.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/foundation/clock/server_time_manager.h"
#include "game/foundation/levels/level_source.h"
#include "game/persistence/scriptable_object_holder.h"
#include "platform/remote_config/file_remote_config.h"
#include "platform/remote_config/remote_config.h"
#include "tests/game/special_events/road.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/web_server.h"

using namespace engine;
using namespace road;
using chapters::Reach;

namespace {

// A name without a file gives an empty string instead of throwing, so a server built on this
// answers such a request with an empty body.
std::string Published(const std::string& name, const char* set = "set102") {
  return Files::ReadText(fmt::format("{}/sets/special_events/{}/{}", Places::Content(), set, name))
      .value_or("");
}

// A published bundle with one of its JSON files changed.
std::string Edited(const std::string& name, const std::string& file, const std::function<void(Json&)>& edit) {
  // The bundle is a zip, so it goes to disk, is opened there twice and is read back as bytes:
  // Bundle gives the text to edit, libzip puts the edited entry back. Bundle takes the entry's
  // name without ".txt", while the zip needs it. A file that is not in the bundle throws at
  // value().
  const std::string path = Places::Persistent() + "/edited.zip";
  Files::Write(path, Published(name));
  Json content = ParseJson(Bundle::Open(path)->GetText(file).value());
  edit(content);
  const std::string text = content.dump();
  zip_t* zip = zip_open(path.c_str(), 0, nullptr);
  // With a last argument of 0 libzip neither copies nor frees the buffer, and it reads it in
  // zip_close, so text must stay alive and unchanged until then. ZIP_FL_OVERWRITE replaces the
  // entry of the same name, where a plain add would fail on the duplicate.
  const auto index = zip_file_add(zip, (file + ".txt").c_str(),
                                  zip_source_buffer(zip, text.data(), text.size(), 0), ZIP_FL_OVERWRITE);
  zip_set_file_compression(zip, static_cast<zip_uint64_t>(index), ZIP_CM_STORE, 0);
  zip_close(zip);
  return Files::ReadText(path).value();
}

// The doubled braces are how fmt writes a single one. A test raises the version to have a bundle
// of the same name fetched again, since the device already holds version 1.
std::string SecondSet(const std::string& server, int version = 1, const char* bundle = "se_meta_102") {
  return fmt::format(
      R"({{"specialEventSet":102,"metaBundleName":"{}","metaBundleVersion":{},"bundleUrl":"{}/set102/","unlocksAfterLevel":10,"coinMultiplier":120}})",
      bundle, version, server);
}

// The row turns by itself, and a tap right after that is for the tile before. It rests after a swipe.
void TapFeatured(Playtest& game, const char* tile) {
  game.ScrollTo(game.Find("FeaturedEvents/Scroll"));
  // The first round swipes without trying a tap. After that each round taps first and swipes only
  // if the tile could not be tapped, which makes at most eight swipes and seven tries. Running out
  // is not reported here, so the caller has to check where it ended up.
  for (int swipes = 0; swipes == 0 || (swipes < 8 && !styling::TapAny(game, {tile})); ++swipes) {
    game.Drag("FeaturedEvents/Scroll", {-250, 0}, 0.15);
    game.Wait(0.5);
  }
}

// A bundle is stored as a file plus a setting of the same name, and the two must come and go
// together. If they disagree the test fails but runs on, and the answer is the file's.
bool IsStored(const std::string& name) {
  const bool isThere = Files::Exists(Places::Persistent() + "/" + name);
  EXPECT_EQ(Settings::Has(name), isThere) << name;
  return isThere;
}

// The server answers in real time, the game's clock runs faster.
void WaitForServer(Playtest& game, const std::function<bool()>& isDone) {
  // The limit is 20000 rounds: at least 20 real seconds, but just 10 seconds of game time at
  // 0.0005 each. It returns quietly when they are used up, so the caller's next check has to
  // notice.
  for (int tries = 0; tries < 20000 && !isDone(); ++tries) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    game.Frame(0.0005);
  }
}

constexpr const char* kFaked = "https://content.example";

// Only the part after the last slash counts: an address that ends in "/set102/se_levels_111" gets
// the file se_levels_111. Tests put a narrower pattern on top of this one to spoil a single
// bundle.
void ServeTheSecondSet() {
  Http::Fake(std::string(kFaked) + "/*", [](const HttpRequest& request) {
    return HttpAnswer{Published(request.address.substr(request.address.rfind('/') + 1))};
  });
}

// The second set is live, and the player stands before its events.
class SecondEventSet : public testing::Test {
 protected:
  // The game member is already built when this body runs. The answers and the config must be in
  // place before Arrive, because the set is looked up on the way to the home screen.
  SecondEventSet() {
    ServeTheSecondSet();
    chapters::Configure("SpecialEvent_Config", SecondSet(kFaked));
    styling::Arrive(game);
  }
  Playtest game;
};

}  // namespace

TEST(EventSets, ANewSetKeepsWhatIsStillInItAndDropsTheRest) {
  const std::string folder = Places::Persistent() + "/player";
  // This run leaves behind what the new set has to sort out: progress in two events of set 101,
  // eight stars in the second of them, and an end popup marked as shown. Finish() gets the pending
  // files onto the disk before the run ends.
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    styling::Arrive(game);
    for (int index : {0, 2}) {
      OpenTheEvents(game);
      Enter(game, index);
      if (index == 0) game.PressBack();
    }
    game.Tap("0");
    Saved::SpecialEventSetProgression.endPopupShown = true;
    chapters::FinishLevel(game, 80);
    FileWriter::Finish();
  });

  Playtest game;
  // The Playtest starts with a folder of its own, so the settings must be read again after the
  // switch and before the game starts anew.
  Places::Use(folder);
  Settings::Reload();
  ASSERT_TRUE(IsStored("se_meta_101") && IsStored("se_levels_101"));
  std::atomic<bool> isCut = true;
  WebServer server([&](const std::string& request) {
    const std::string name = request.substr(12, request.find(' ', 12) - 12);  // after "GET /set102/"
    // While isCut holds, the levels of event 111 arrive 100 short of what was promised. The flag
    // is atomic because the server's callback reads it while the test changes it.
    return WebServer::Answer{.body = Published(name), .missing = name == "se_levels_111" && isCut ? 100u : 0};
  });
  Http::useNetwork = true;
  chapters::Configure("SpecialEvent_Config", SecondSet(server.address));
  journey::StartAgain(game);
  WaitForServer(game, SpecialEventHandler::isSpecialEventAvailable);

  std::vector<int> ids;
  for (const auto& event : Saved::SpecialEventSetProgression.eventSetsProgression)
    ids.push_back(event.eventID);
  // These are the four events of set 102. Of the old set 103 survives, and 101 is gone together
  // with its bundles.
  EXPECT_EQ(ids, (std::vector{103, 106, 111, 112}));
  EXPECT_FALSE(Saved::SpecialEventSetProgression.endPopupShown) << "that was the last set's";
  EXPECT_FALSE(IsStored("se_meta_101") || IsStored("se_levels_101"));
  EXPECT_TRUE(IsStored("se_meta_102") && IsStored("se_levels_103"));

  OpenTheEvents(game);
  // The tiles follow the order of the set, not the sorted ids above: Chapter_2 is event 103 with
  // the eight stars of the earlier run, and Chapter_0 is event 111.
  EXPECT_EQ(game.TextOf("Chapter_2/Stars"), "8/44");
  game.Tap("Chapter_0");
  WaitForServer(game, [] { return Scenes::IsOpen("PopUp"); });
  game.Wait(0.5);
  EXPECT_FALSE(IsStored("se_levels_111"));
  game.Tap("DownloadTimeout/Ok");
  game.Wait(0.5);
  // This must come before the tap, or the second download would be cut as well.
  isCut = false;
  game.Tap("Chapter_0");
  WaitForServer(game, [] { return journey::IsAt("specialEventsLists"); });
  EXPECT_TRUE(IsStored("se_levels_111"));
  EXPECT_NE(Events().GetOutfitData(MyGame::Category::Shoes), nullptr);
}

TEST(EventSets, AnUpdateOfTheGameRenewsTheEventsOnTheDeviceAndKeepsTheStars) {
  const std::string folder = Places::Persistent() + "/player";
  const char* const bundles[] = {"se_meta_101", "se_levels_101"};
  journey::InAnEarlierRun(folder, [&](Playtest& game) {
    styling::Arrive(game);
    OpenTheEvents(game);
    Enter(game, 0);
    game.Tap("0");
    chapters::FinishLevel(game, 80);
    for (const char* name : bundles) {
      // Each copy gets wrong contents and a version number one too low, so it looks like what an
      // older game left behind. The settings and the files are written separately, so both need to
      // be finished before the run ends.
      Files::Write(Places::Persistent() + "/" + name, "of the version before");
      Settings::SetInt(name, Settings::GetInt(name) - 1);
    }
    Settings::Save();
    FileWriter::Finish();
  });

  Playtest game;
  Places::Use(folder);
  Settings::Reload();
  journey::StartAgain(game);
  OpenTheEvents(game);
  EXPECT_TRUE(game.TextOf("Chapter_0/Stars").starts_with("8/")) << game.TextOf("Chapter_0/Stars");
  Enter(game, 0);
  // The comparison is with the whole published file, so a copy that was kept or only partly
  // replaced would show.
  for (const char* name : bundles)
    EXPECT_EQ(Files::ReadText(Places::Persistent() + "/" + name), Published(name, "set101")) << name;
}

TEST_F(SecondEventSet, ADownloadThatGoesWrongEndsInAPanelAndCanBeTriedAgain) {
  OpenTheEvents(game);
  const HeardReports reports;
  const std::string sound = Published("se_levels_111");
  struct Case {
    const char* what;
    HttpAnswer answer;
    const char* panel;
    int freeMegabytes = 1000;
  };
  // Each case spoils the same bundle in another way and must leave nothing stored, or the next tap
  // would open the event instead of downloading. The silence would end after 25 seconds, yet the
  // panel has to come within 22, so the game must give up by itself. With 20 megabytes free even a
  // sound bundle is refused.
  for (const Case& bad : {Case{"an error page", {"<html>Sorry</html>"}, "DownloadTimeout"},
                          Case{"nothing", {""}, "DownloadTimeout"},
                          Case{"half of it", {sound.substr(0, sound.size() / 2)}, "DownloadTimeout"},
                          Case{"another bundle", {Published("se_meta_102")}, "DownloadTimeout"},
                          Case{"silence", {.body = sound, .delay = 25}, "DownloadTimeout"},
                          Case{"no room", {sound}, "NotEnoughSpace", 20}}) {
    SCOPED_TRACE(bad.what);
    Http::Fake("*/se_levels_111", bad.answer);
    Device::Facts().freeStorage = bad.freeMegabytes;
    game.Tap("Chapter_0");
    game.WaitFor([&] { return game.IsShown(bad.panel); }, 22);
    EXPECT_FALSE(game.IsShown("ChapterDownload"));
    EXPECT_FALSE(IsStored("se_levels_111"));
    game.Wait(0.5);
    // Closes the panel, so that the next case can tap the tile again.
    game.PressBack();
    game.Wait(0.6);
  }
  // Only giving up on a slow answer counts as a cancel. The other five cases must not add to it.
  EXPECT_EQ(reports.Count("get_spl_event_content_downloading", "cancel"), 1) << "after the silence";

  Device::Facts().freeStorage = 1000;
  Http::Fake("*/se_levels_111", {.body = sound, .delay = 3});
  game.Tap("Chapter_0");
  game.Wait(1);
  game.Tap("ChapterDownload/Panel/Cancel");
  // The cancel came after one second and the answer is due after three, so this wait runs past it:
  // a late answer must not pull the player into the event.
  game.Wait(4);
  ASSERT_TRUE(journey::IsAt("SpecialEvents"));
  Enter(game, 0);
}

TEST_F(SecondEventSet, ADamagedCopyIsFetchedOnceMore) {
  Files::Write(Places::Persistent() + "/se_levels_111", "no bundle");
  // The setting says that the bundle is here, so the game has to find out from the contents that
  // it is not usable.
  Settings::SetInt("se_levels_111", 1);
  OpenTheEvents(game);
  Enter(game, 0);
  EXPECT_EQ(Files::ReadText(Places::Persistent() + "/se_levels_111"), Published("se_levels_111"));
}

TEST_F(SecondEventSet, AnUpdateThatDoesNotComeLeavesTheOlderVersionAndABadNameTouchesNothing) {
  Http::Fake("*/se_meta_102", {.status = 500});
  // Version 2 is asked for and answered with an error. The stored number stays at 1 and the set
  // stays available.
  Events().ApplyConfig(SecondSet(kFaked, 2));
  game.Wait(0.5);
  EXPECT_TRUE(Events().IsAvailable());
  EXPECT_EQ(Settings::GetInt("se_meta_102"), 1);

  // The player's file must be on disk before the names are tried, because the last check is that
  // it is still there.
  FileWriter::Finish();
  for (const char* name : {"PlayerState.bin", "../x", "", "Inventory"}) {
    Events().ApplyConfig(SecondSet(kFaked, 3, name));
    game.Wait(0.1);
    EXPECT_FALSE(Events().IsAvailable()) << name;
  }
  EXPECT_TRUE(Files::Exists(Places::Persistent() + "/PlayerState.bin"));
}

TEST_F(SecondEventSet, StaysUntilTheServerNamesAnotherOrNone) {
  chapters::Configure("SpecialEvent_Config", "");
  Events().LoadValuesForOffline();
  game.Wait(0.5);
  EXPECT_TRUE(Events().IsAvailable());
  EXPECT_EQ(Saved::SpecialEventSetProgression.eventSetID, 102);
  // Up to here set 102 was still available. A set number of 0 is what takes it away.
  Events().ApplyConfig(R"({"specialEventSet":0})");
  game.Wait(0.5);
  EXPECT_FALSE(Events().IsAvailable());
}

TEST_F(SecondEventSet, ASetThatDoesNotComeEndsTheWaitAtHome) {
  // The refusal takes three seconds, so the first look, half a second after the tap, finds the
  // loading panel and the second finds the message in its place.
  Http::Fake("*/se_meta_999", {.status = 404, .delay = 3});
  chapters::Configure("SpecialEvent_Config", SecondSet(kFaked, 1, "se_meta_999"));
  platform::RemoteConfig().Activate();
  Events().LoadValuesForOffline();
  journey::TapTile(game, "tile_special_events");
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("EventLoading"));
  game.Wait(3);
  EXPECT_FALSE(game.IsShown("EventLoading"));
  EXPECT_TRUE(game.IsShown("DownloadTimeout"));
}

TEST_F(SecondEventSet, HomesFeaturedTilesLeadIntoItsFirstTwoEvents) {
  // The number in a tile's name is not the event's index: tile 3 leads to event 1. Both go
  // straight to a level without the list of events, and the way home at the end lets the next
  // round start from the same place.
  for (auto [tile, index] : {std::pair{"FeaturedEvent_0/Play", 0}, {"FeaturedEvent_3/Play", 1}}) {
    TapFeatured(game, tile);
    journey::PassTheCard(game);
    results::WaitForTheLevel(game);
    EXPECT_EQ(CurrentLevel::mode, GameMode::SpecialEvents);
    EXPECT_EQ(Events().selected, index);
    chapters::FinishLevel(game, 80);
    game.Tap("Navigation/Home");
    Reach(game, "MainMenu");
  }
}

TEST_F(SecondEventSet, AVariantThatWasTappedBeforeTheSetHasComeOpensByItself) {
  // The bundle has the contents of set 101 and takes two seconds. The tap comes before that, and
  // nothing is tapped after it, so the page has to open from the remembered tap.
  Http::Fake("*/se_meta_late", {.body = Published("se_meta_101", "set101"), .delay = 2});
  chapters::Configure("SpecialEvent_Config", SecondSet(kFaked, 1, "se_meta_late"));
  platform::RemoteConfig().Activate();
  Events().LoadValuesForOffline();
  game.Wait(0.5);
  journey::TapTile(game, "tile_wedding_treats");
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("EventLoading"));
  Reach(game, "VuvudorEdadeEvents");
}

TEST_F(SecondEventSet, ASetWithoutListedEventsOpensNoEmptyPage) {
  // Keeps just the last event of the set, one that the page of events does not list. Version 2
  // makes the game fetch the changed bundle in place of the stored one.
  Http::Fake("*/se_meta_102", {Edited("se_meta_102", "specialeventset", [](Json& set) {
               set["specialEvents"] = Json::array({set["specialEvents"].back()});
             })});
  Events().ApplyConfig(SecondSet(kFaked, 2));
  game.Wait(0.5);
  journey::TapTile(game, "tile_special_events");
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("MentorLine"), "This event is taking a break. Come back soon!");
  // Lets the line disappear, so that the check below sees a new one and not the rest of this one.
  game.Wait(5);

  // The second tile for events has none.
  TapFeatured(game, "FeaturedEvent_3/Play");
  game.Wait(1);
  EXPECT_TRUE(game.IsShown("MentorLine"));
}

TEST(EventSets, WithNoneLiveTheTilesSaySo) {
  Playtest game;
  // Each value is itself a JSON text inside a string, as the remote config delivers it. Events and
  // challenges have separate keys, and both are set to 0.
  platform::SetRemoteConfig(std::make_shared<platform::FileRemoteConfig>(Json{
      {"SpecialEvent_Config", R"({"specialEventSet": 0})"},
      {"SpecialChallenge_Config", R"({"specialChallengeSet": 0})"}}.dump()));
  styling::Arrive(game);
  for (const char* tile : {"FeaturedEvent_0/Play", "FeaturedEvent_1/Play", "FeaturedEvent_2/Play"}) {
    SCOPED_TRACE(tile);
    TapFeatured(game, tile);
    game.Wait(1);
    EXPECT_EQ(game.TextOf("MentorLine"), "This event is taking a break. Come back soon!");
    // Without this pause the next tile could pass on the line that the tile before it brought up.
    game.Wait(5);
  }
  for (const char* tile :
       {"tile_special_events", "tile_wedding_treats", "zozivud_uruzid_aka", "tile_special_challenge"}) {
    SCOPED_TRACE(tile);
    journey::TapTile(game, tile);
    game.Wait(1);
    EXPECT_EQ(game.TextOf("MentorLine"), "This event is taking a break. Come back soon!");
    game.Wait(5);
    EXPECT_FALSE(game.IsShown("MentorLine"));
  }
}

TEST_F(SecondEventSet, AnEventThatEndsStillPaysAndThenSaysWhenTheNextComes) {
  OpenTheEvents(game);
  Enter(game, 0);
  EXPECT_TRUE(game.TextOf("Clock/Time").starts_with(" 06d:11h:5")) << game.TextOf("Clock/Time");
  game.Tap("0");
  // A day is 86,400,000,000 microseconds, too many for 32 bits, hence the LL.
  constexpr std::int64_t kDay = 24 * 3600 * 1'000'000LL;
  // The event had about 6 days and 12 hours left, so eight days later it is over while the player
  // is still in its level.
  WallClock::Set(WallClock::UtcMicroseconds() + 8 * kDay);
  // Leaving and coming back is what makes the game take up the moved clock.
  for (bool isInFront : {false, true}) ServerTimeManager::Insance->OnFocus(isInFront);
  chapters::FinishLevel(game, 50);
  results::TapNext(game);
  // Taken after the level's results, so that the 800 coins and 7 diamonds below are what the gifts
  // bring from here on.
  const Payout::Amounts before = Balance();
  for (int gift = 0; gift < 2; ++gift) {
    game.WaitFor([&] { return game.IsShown("Reached/Panel/Claim"); });
    game.Wait(0.5);
    game.Tap("Reached/Panel/Claim");
    game.Wait(1.2);
    game.PressBack();
  }
  game.WaitFor([&] { return game.IsShown("MegaReached"); });
  game.PressBack();
  Reach(game, "SpecialEvents");
  EXPECT_EQ(Since(before), (Payout::Amounts{800, 7}));
  // Eight days have passed and 1 day 11 hours remain, so the next event starts about 9 days 11
  // hours after the test began, three days after this one ended.
  EXPECT_TRUE(game.TextOf("SpecialEventEnd/Time").starts_with("Starts in 01d:11h"));
  game.Tap("SpecialEventEnd/Ok");
  Reach(game, "MainMenu");
  EXPECT_EQ(game.Errors(), "");
}

TEST(EventSets, OneThatIsNamedLateWaitsUntilThePlayerHasLeftTheLast) {
  struct SlowConfig : platform::FileRemoteConfig {
    using FileRemoteConfig::FileRemoteConfig;
    // Ignores the time limit it is given and stays suspended until the test sets hasAnswered. The
    // game therefore starts with set 101, which it has on the device.
    Routine Fetch(double, Outcome& outcome) override {
      co_await Until([this] { return hasAnswered; });
      outcome = Outcome::Success;
    }
    bool hasAnswered = false;
  };
  Playtest game;
  ServeTheSecondSet();
  const auto config = std::make_shared<SlowConfig>(Json{{"SpecialEvent_Config", SecondSet(kFaked)}}.dump());
  platform::SetRemoteConfig(config);
  styling::Arrive(game);
  OpenTheEvents(game);
  Enter(game, 0);
  config->hasAnswered = true;
  game.Wait(2);
  // The answer is in, but changing sets now would take the event away from under the player. The
  // stars of the next level still go to the old set, and the change comes on the way home.
  ASSERT_EQ(Events().Config().eventId, 101);
  game.Tap("0");
  chapters::FinishLevel(game, 80);
  EXPECT_EQ(Events().Progress()->TotatlStars(), 8);

  game.PressBack();
  Reach(game, "SpecialEvents");
  game.PressBack();
  Reach(game, "MainMenu");
  EXPECT_EQ(Saved::SpecialEventSetProgression.eventSetID, 102);
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(SecondEventSet, AFaultyEventIsNamedAndLeftOutWhileTheOthersRun) {
  // A time that cannot be read makes event 111 drop out, not the whole set.
  Http::Fake("*/se_meta_102", {Edited("se_meta_102", "specialeventset", [](Json& set) {
               set["specialEvents"][0]["config"]["endTime"] = "soon";
             })});
  Events().ApplyConfig(SecondSet(kFaked, 2));
  game.Wait(0.5);
  EXPECT_TRUE(game.HasLogged("chapter 111 does not run"));
  OpenTheEvents(game);
  // The others keep their numbers: the first tile is missing, and the next one is still Chapter_1.
  EXPECT_FALSE(game.IsShown("Chapter_0"));
  Enter(game, 1);
}

TEST_F(SecondEventSet, ALevelMayAllowOnlySomeItems) {
  const Json tagged = ParseJson(*Bundle::Open(Places::Content() + "/sets/special_events/set102/se_levels_111")
                                     ->GetText("tagged_items"));
  const std::string perfect = tagged["Perfect"][0];
  // Cuts the first shoes out of a list with commas: "dress_1,shoes_4,bag_2" would give "shoes_4".
  // If the list had no shoes, substr would throw and end the test here.
  const std::string shoes = Split(perfect.substr(perfect.find("shoes_")), ',').front();
  Http::Fake("*/se_levels_111", {Edited("se_levels_111", "levels_info",
                                        [&](Json& levels) { levels["1"]["shoes"] = Json::array({shoes}); })});
  OpenTheEvents(game);
  Enter(game, 0);
  game.Tap("0");
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
  styling::OpenCanvas(game, MyGame::Category::Shoes);
  EXPECT_EQ(styling::TapCard(game, 0), shoes);
  // The canvas has a single card, so tapping a second one must fail.
  EXPECT_ANY_THROW(styling::TapCard(game, 1));
}

TEST_F(SecondEventSet, ACopyFromTheCloudIsFittedToIt) {
  // The copy belongs to set 101. Event 101 has no place in set 102 and is dropped, 103 keeps its
  // stars, 7 + 6 = 13, and its 9 played levels become the event's maximum. The events that the
  // copy lacks are added, which makes four.
  ASSERT_TRUE(ScriptableObjectHolder::TakeCloudCopy(
      R"({"specialEventSetProgression": {"eventSetID": 101, "bundleName": "se_meta_101",
      "eventSetsProgression": [{"eventID": 101, "levelsPlayed": 2},
        {"eventID": 103, "eventEndTime": -1, "levelsPlayed": 9, "lastLevelPlayed": 9, "currentStars": [7, 6]}]}})"));
  EXPECT_EQ(Saved::SpecialEventSetProgression.eventSetsProgression.size(), 4u);
  OpenTheEvents(game);
  Enter(game, 2);
  EXPECT_EQ(game.TextOf("Collected"), "13/44");
  EXPECT_EQ(Events().Progress()->levelsPlayed, Events().MaxLevels());
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(SecondEventSet, BetweenTwoEventsTheOlderBannerCountsDownAndLeadsNowhere) {
  // Eight days on, the first event has ended and the next has not begun.
  WallClock::Set(WallClock::UtcMicroseconds() + 8 * 24 * 3600'000'000LL);
  for (bool isInFront : {false, true}) World::SetFocus(isInFront);
  // The test hangs this banner in by hand, and needs the name to find it.
  Layouts::Make("special_events/events-banner", &game.Find("Notices"))->name = "Banner";
  game.Wait(0.5);
  EXPECT_TRUE(game.TextOf("Banner/Soon/Until").starts_with(" 01d:11h:")) << game.TextOf("Banner/Soon/Until");
  EXPECT_THROW(game.Tap("Notices/Banner"), PlayerError);
}
