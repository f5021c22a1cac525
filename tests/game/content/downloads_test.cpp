/*
 * Checks how missing bundles are fetched: one at a time through BundleDownload, for a level or the
 * whole pack through their screens, quietly for the next level, and for event headers. The bytes
 * of one real bundle serve as the answer to almost every name, sent by a local web server or by
 * Http::Fake. The answers are set up before a scene is loaded, because loading the scene starts
 * the downloads. When a level's content is complete the prepareLevel hook is called, which the
 * fixture counts in prepared, and the files in storage show what was kept. Delays and waits are in
 * the game's seconds, and many tests depend on which of two waits is the longer.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/bundles/bundle.h"
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/testing/playtest.h"
#include "game/content/content_server.h"
#include "game/content/downloads/asset_bundle_downloader.h"
#include "game/content/headers/event_headers.h"
#include "game/content/local_bundles.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/manager/owners.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/ui/popups/info_popup.h"
#include "tests/support/web_server.h"

using namespace engine;
using Result = BundleDownload::Result;

namespace {

// StartRoutine belongs to a component, so this empty one exists to carry the routines of the
// tests.
class Host : public Component {};

// The bundles that the build leaves to download stand for what a level needs.
class Downloads : public testing::Test {
 protected:
  void SetUp() override {
    std::string shoes = Places::Shipped("downloads/encore_shoes");
    if (shoes.empty()) GTEST_SKIP() << "the content is not built";
    sound = *Files::ReadText(shoes);
    GameDataManager::Init();
    AssetBundleLevelInfo::Load();
    // Gives every offline level the same two bundles, so that the tests do not depend on the real
    // level data. It has to come after Load, which fills the list.
    for (auto& level : AssetBundleLevelInfo::offlineAssetBundleLevelInfoDataList)
      level.assetBundleList = {"encore_dress", "encore_shoes"};
    CurrentLevel::mode = GameMode::SinglePlayer;
    // Stands in for preparing the level, so a test can see that the download has handed over
    // without the level being opened.
    Qorv::Ask().prepareLevel = [this]() -> Routine {
      ++prepared;
      co_return;
    };
  }
  // The routine works on the local download object, so it is waited for before the result is read
  // and the object goes away. The limit has to exceed the time that all attempts take together.
  Result Fetch(const std::string& name, double limit = 10) {
    BundleDownload download;
    auto run = Object::Make("host")->Add<Host>()->StartRoutine(download.FetchPatiently(name));
    game.WaitFor([&] { return !run.IsRunning(); }, limit);
    return download.result;
  }
  // Looks in the storage only, so a bundle that ships with the game does not count as downloaded.
  static bool IsHere(const std::string& name) { return Files::Exists(LocalBundles::PathInStorage(name)); }

  Playtest game;
  std::string sound;
  int prepared = 0;
};

TEST_F(Downloads, OnlySoundBundlesAreKept) {
  // Uses real connections to the local server instead of faked answers, because a connection that
  // breaks off halfway is one of the cases.
  Http::useNetwork = true;
  WebServer server([this](const std::string& request) -> WebServer::Answer {
    auto asksFor = [&](const char* name) { return request.find(name) != std::string::npos; };
    if (asksFor("/missing")) return {"none", "404 Not Found"};
    // Here the server sends half and leaves the rest missing, while "/short" sends the same half
    // as if it were the whole answer. The first can be noticed from the transfer, the second only
    // from the contents.
    if (asksFor("/truncated"))
      return {.body = sound.substr(0, sound.size() / 2), .missing = sound.size() / 2};
    if (asksFor("/short")) return {sound.substr(0, sound.size() / 2)};
    if (asksFor("/broken")) return {"<html>Please sign in to this network</html>"};
    // Four bytes are replaced by four others, so the length stays right and only the contents are
    // wrong.
    if (asksFor("/flipped")) return {std::string(sound).replace(sound.size() / 2, 4, "flip")};
    if (asksFor("/slow")) return {.body = sound, .pause = 0.2};
    if (asksFor("/sound")) return {sound};
    // Names that match nothing above, such as "empty", get an answer without a body.
    return {};
  });
  ContentServer::AssetBundleBaseUrl() = server.address + "/";
  for (auto [name, expected] : std::initializer_list<std::pair<const char*, Result>>{
           {"sound", Result::Saved},
           {"slow", Result::Saved},
           {"missing", Result::Failed},
           {"truncated", Result::Failed},
           {"short", Result::Failed},
           {"broken", Result::Failed},
           {"flipped", Result::Failed},
           {"empty", Result::Failed},
           {"../outside", Result::Failed},
       }) {
    BundleDownload download;
    auto run = Object::Make("host")->Add<Host>()->StartRoutine(download.Fetch(name));
    // The server needs real time, so each round sleeps 5 ms besides advancing the game by 0.01 s.
    // A thousand rounds limit a case to about 5 s of sleep and 10 s of game time.
    for (int i = 0; i < 1000 && run.IsRunning(); ++i) {
      game.Frame(0.01);
      usleep(5000);
    }
    EXPECT_EQ(download.result, expected) << name;
    EXPECT_EQ(IsHere(name), expected == Result::Saved) << name;
  }
}

TEST_F(Downloads, AsksAgainAndGivesUpAtLast) {
  int requests = 0, failures = 2;
  Http::Fake("*encore_shoes", [&](const HttpRequest&) {
    // With failures at 2 the first two requests get a 503 and the third gets the bundle, which
    // makes 3 requests.
    return ++requests <= failures ? HttpAnswer{.status = 503} : HttpAnswer{sound};
  });
  EXPECT_EQ(Fetch("encore_shoes"), Result::Saved);
  EXPECT_EQ(requests, 3);

  // The bundle is already in storage from the first fetch, yet FetchPatiently asks again, and it
  // gives up after the fifth refusal.
  failures = 1000, requests = 0;
  EXPECT_EQ(Fetch("encore_shoes", 60), Result::Failed);
  EXPECT_EQ(requests, 5);

  // An answer that takes 100 s never refuses anything, so this ends as Stalled and not as Failed,
  // and within 30 s.
  Http::Fake("*encore_dress", {.body = sound, .delay = 100});
  EXPECT_EQ(Fetch("encore_dress", 30), Result::Stalled);
}

// One and a half times 2'000'000 is exactly 3'000'000, and one byte less stays below it. With 23
// free the border lies between the two, and reaching it exactly is already too much.
TEST_F(Downloads, HalfAsMuchAgainMustBeFree) {
  EXPECT_TRUE(BundleDownload::Fits(1'999'999, 23));
  EXPECT_FALSE(BundleDownload::Fits(2'000'000, 23));
}

TEST_F(Downloads, ALevelStartsWhenItsContentHasCome) {
  // Each answer takes 1 s. After 1.5 s just one of the two has come, which shows that the bundles
  // are fetched one after the other.
  Http::Fake("*encore_*", {.body = sound, .delay = 1});
  game.Load("AssetDownloader");
  EXPECT_EQ(game.TextOf("Progress"), "0/2");
  game.Wait(1.5);
  EXPECT_EQ(game.TextOf("Progress"), "1/2");
  EXPECT_EQ(prepared, 0);
  game.WaitFor([&] { return prepared == 1; });
  EXPECT_EQ(game.TextOf("Progress"), "2/2");
  EXPECT_TRUE(IsHere("encore_dress") && IsHere("encore_shoes"));
  EXPECT_FALSE(AssetBundleDownloader::Instance().IsDownloading());
}

TEST_F(Downloads, WhoCancelsIsLeftAloneUntilTheNextLevelStarts) {
  // The object that handles the back key is made before the scene is loaded, so it has to survive
  // the load.
  Object::Make("Back")->SurviveSceneLoads();
  game.Find("Back").Add<BackButtonScript>();
  // Four seconds leave the first answer still on its way through the three waits of 1 s below, so
  // the final "Yes" cancels a running download.
  Http::Fake("*encore_*", {.body = sound, .delay = 4});
  game.Load("AssetDownloader");
  game.Tap("Close");
  game.Wait(1);
  game.PressBack();  // "No"
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("Cancel"));
  game.Tap("Close");
  game.Wait(1);
  game.Tap("Cancel/Yes");
  // Waits beyond the moment when the cancelled answer would have come, to show that it is not
  // stored after all.
  game.Wait(5);
  EXPECT_FALSE(IsHere("encore_dress"));
  auto& downloader = AssetBundleDownloader::Instance();
  downloader.DownloadNextLevel();
  EXPECT_FALSE(downloader.IsDownloading());

  // Opening the screen for a level lifts the refusal that the cancelling left behind.
  game.Load("AssetDownloader");
  game.WaitFor([&] { return prepared == 1; });
}

TEST_F(Downloads, ThePopupSaysWhatIsWrong) {
  Http::Fake("*encore_*", {.body = sound, .delay = 1});
  Device::Facts().network = Reachability::None;
  game.Load("AssetDownloader");
  game.Wait(1.5);
  EXPECT_TRUE(game.IsShown("NoInternet"));
  // Storage runs short before the network returns, so the download goes straight from one obstacle
  // to the other and the popup has to change with it.
  Device::Facts().freeStorage = 20;
  Device::Facts().network = Reachability::Mobile;
  game.Wait(2.5);
  EXPECT_FALSE(game.IsShown("NoInternet"));
  EXPECT_TRUE(game.IsShown("NoSpace"));
  EXPECT_FALSE(IsHere("encore_dress"));
}

TEST_F(Downloads, WhoAnswersNothingIsNotWaitedFor) {
  Http::Fake("*encore_*", {.body = sound, .delay = 100});
  game.Load("AssetDownloader");
  // After 22 s the answer is still 78 s away, so the popup that is closed here comes from the
  // silence and not from a refusal.
  game.Wait(22);
  game.Tap(Infopopup::Instance->closeButton->GetObject()->name);
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("Progress"));
  EXPECT_FALSE(AssetBundleDownloader::Instance().IsDownloading());
}

TEST_F(Downloads, AStallThatIsLeftByTheBackKeyIsTriedAgain) {
  Object::Make("Back")->Add<BackButtonScript>();
  double delay = 100;
  // The delay is read anew for each request, so setting it to 0 speeds up the next attempt but not
  // the one that has stalled.
  Http::Fake("*encore_*", [&](const HttpRequest&) { return HttpAnswer{.body = sound, .delay = delay}; });
  game.Load("AssetDownloader");
  game.Wait(22);
  game.PressBack();
  game.Wait(1);
  delay = 0;
  // A second after the back key the button must still be there to tap, and it must start a fresh
  // attempt.
  game.Tap("TimeOut/Ok");
  game.WaitFor([&] { return prepared == 1; });
}

TEST_F(Downloads, ATimeOutOverTheOpenQuestionLeavesNoPauseBehind) {
  int requests = 0;
  Http::Fake("*encore_*", [&](const HttpRequest&) {
    // Five refusals use up the attempts for one bundle, so the sixth request is the one made after
    // "Ok".
    return ++requests <= 5 ? HttpAnswer{.status = 503, .delay = 2} : HttpAnswer{sound};
  });
  game.Load("AssetDownloader");
  game.WaitFor([&] { return requests == 5; }, 30);
  // The fifth request is under way and fails after 2 s, so the time-out appears while the question
  // is open. If the question's pause stayed in force, the new attempt would never finish.
  game.Tap("Close");
  game.Wait(3);
  game.Tap("TimeOut/Ok");
  game.WaitFor([&] { return prepared == 1; });
}

TEST_F(Downloads, TheWholePackRestsWhileThePlayerIsAsked) {
  int requests = 0;
  Http::Fake("*", [&](const HttpRequest&) { return ++requests, HttpAnswer{.body = sound, .delay = 1}; });
  Device::Facts().network = Reachability::None;
  game.Load("AssetPackDownloader");
  game.Wait(1.5);
  EXPECT_TRUE(game.IsShown("NoInternetDownloadContent"));
  Device::Facts().network = Reachability::Mobile;
  game.Wait(0.5);
  game.Tap("Download/Close");
  game.Wait(5);
  // The request that was running when the question opened may end, but no second one may start,
  // although 5 s would be enough for several.
  EXPECT_EQ(requests, 1);
  game.Tap("CancelDownload/No");
  game.WaitFor([&] { return prepared == 1; }, 60);
  EXPECT_TRUE(LocalBundles::IsAllBundleDownloaded());
}

TEST_F(Downloads, TheWholePackCanBeGivenUp) {
  Http::Fake("*", {.body = sound, .delay = 3});
  game.Load("AssetPackDownloader");
  game.Tap("Download/Close");
  game.Wait(1);
  game.Tap("CancelDownload/Yes");
  game.Wait(5);
  EXPECT_FALSE(game.IsShown("Progress"));
  EXPECT_FALSE(IsHere("encore_dress"));
}

TEST_F(Downloads, TheNextLevelComesWhileThisOneIsPlayed) {
  auto& downloader = AssetBundleDownloader::Instance();
  auto& levels = AssetBundleLevelInfo::offlineAssetBundleLevelInfoDataList;
  // The other levels still list encore_dress from SetUp, so its absence below shows that only the
  // next level's bundles are fetched.
  levels.at(1).assetBundleList = {"encore_shoes"};
  Http::Fake("*encore_*", {sound});
  downloader.DownloadNextLevel();
  game.WaitFor([&] { return !downloader.IsDownloading(); });
  EXPECT_TRUE(IsHere("encore_shoes"));
  EXPECT_FALSE(IsHere("encore_dress"));

  // After the last level of the mode comes what the other mode lacks.
  levels.at(77).assetBundleList = {"encore_shoes"};
  // No offline level lists encore_jewellery, so it can only come from the online list. The level
  // after position 76 needs encore_shoes, which is already in storage.
  AssetBundleLevelInfo::onlineAssetBundleLevelInfoDataList.at(100).assetBundleList = {"encore_jewellery"};
  CurrentLevel::position = 76;
  downloader.DownloadNextLevel();
  game.WaitFor([&] { return !downloader.IsDownloading(); });
  EXPECT_TRUE(IsHere("encore_jewellery"));
}

TEST_F(Downloads, HeadersComeFromBundlesToo) {
  using namespace EventHeaders;
  // A picture of the bundle stands for the header.
  auto bundle = Bundle::Open(Places::Shipped("downloads/encore_shoes"));
  std::string picture;
  // Keeps the last picture's name without folder and ending. In "shoes/shoes_7.png" the slash is
  // at 5 of 17 characters, so 17 - 5 - 5 = 7 characters remain: "shoes_7".
  for (const std::string& path : bundle->Assets())
    if (path.ends_with(".png")) picture = path.substr(path.rfind('/') + 1, path.size() - path.rfind('/') - 5);
  EventHeaderInfo& info = EventHeadersConfig::Of(GameMode::Multiplayer)->eventHeaderInfos.at(4);
  info.name = picture;
  // Without its local sprite the header has to come from a bundle.
  info.localEventHeaderSprite.clear();
  Http::Fake("*eventheaders/" + picture, {sound});

  std::vector<bool> answers;
  // Records whether a header came; a null sprite is the answer when there is none.
  auto ask = [&](int level) {
    Qorv::Ask().loadLevelHeader(level, GameMode::Multiplayer,
                                [&](Sprite* header) { answers.push_back(header != nullptr); });
  };
  ask(3);  // ships with the game
  ask(4);  // listed by its number, 5
  EXPECT_EQ(answers, (std::vector{true, false}));

  std::string came;
  BundleDownload::OnBundleDownloaded.Add([&](const std::string& name) { came = name; });
  // The missing header belongs to Multiplayer but is fetched although SinglePlayer is passed, so
  // the download covers both modes.
  EventHeadersDownloader::Instance().StartDownloadBundles(GameMode::SinglePlayer);
  game.WaitFor([&] { return !came.empty(); });
  EXPECT_EQ(came, "eventheaders/" + picture);
  answers.clear();
  // Asks twice before a frame has passed, so the second request meets the first one still loading,
  // and both must get the header.
  ask(4);
  ask(4);
  game.WaitFor([&] { return answers.size() == 2; });
  EXPECT_EQ(answers, (std::vector{true, true}));
  EXPECT_TRUE(EventHeadersDownloader::MissingHeaders(GameMode::SinglePlayer).empty());
}

}  // namespace
