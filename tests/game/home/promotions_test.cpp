// The promotions after a level, and what the feed brings.
#include <gtest/gtest.h>

#include <atomic>
#include <nlohmann/json.hpp>

#include "engine/data/one_string.h"
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/net/http.h"
#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/promotions/also_play_manager.h"
#include "game/home/promotions/icon_cache.h"
#include "game/home/promotions/sequence.h"
#include "game/mini_games/timers/timed_game.h"
#include "game/persistence/saved.h"
#include "tests/support/chapters.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"
#include "tests/support/web_server.h"

using namespace engine;
using namespace Qorv::Promotions;
using Texts = std::vector<std::string>;

namespace {

// Checks which promotion follows a level and where its link leads: first the sequence alone, then
// the real screens with links caught instead of opened. The place in the sequence outlives a
// level, so the tests set up their state before the levels they finish. The arguments here go in
// as bare list contents, and the doubled braces are fmt's escape for single ones.
std::string Sequence(const char* steps, const char* games, const char* miniGames) {
  return fmt::format(
      R"({{"promotionSeq": [{}], "crossPromo": {{"promodataCollection": [{}]}}, "miniGamePromo": {{"promodataCollection": [{}]}}}})",
      steps, games, miniGames);
}

// Step 0 takes from crossPromo and step 2 from miniGamePromo. In the third case 7 and 1 yield
// nothing and a pass holds a single 2, so each level goes through a whole pass, begins the lists
// anew and gets m again; n never comes up.
TEST(PromotionSequence, BeginsItsListsAnewOnlyWithItsSteps) {
  Playtest game;
  const std::pair<std::string, std::string> cases[] = {
      {Sequence("0, 2, 0", R"({"id": "a"}, {"id": "b"})", R"({"id": "m"})"), "ambam"},
      {Sequence("0, 0, 0", R"({"id": "a"})", ""), "aaaaa"},
      {Sequence("7, 1, 2", "", R"({"id": "m"}, {"id": "n"})"), "mmmmm"},
      {Sequence("", R"({"id": "a"})", ""), "-----"}};
  for (const auto& [json, expected] : cases) {
    // The place in the sequence lives in the settings, so without this a case would begin where
    // the last one stopped.
    Settings::DeleteAll();
    std::string shown;
    for (int level = 0; level < 5; ++level) {
      auto sequence = FromJson<PromotionSequenceCollection>(json);  // as after a restart
      const PromotionData* promotion = sequence.GetPromotData();
      shown += promotion ? promotion->id : "-";
    }
    EXPECT_EQ(shown, expected) << json;
  }
}

// More than one step shows that a longer sequence stands in for the cut-off file. The accepted
// text has a single step, so a size of one at the end proves that the rejected text changed
// neither the collection nor the file.
TEST(PromotionSequence, ADamagedFileOrTextLeavesTheOneInUse) {
  Playtest game;
  using Handler = EndScreenPromotionSeqHandler;
  const std::string file = Places::Persistent() + "/" + Handler::FILE_NAME;
  SaveOneString(file, R"({"promotionSeq": [)");
  EXPECT_GT(Handler::EndScreenPromotionCollection().promotionSeq.size(), 1u);
  Handler::PopulateFromFirebaseToEndScreenSO(Sequence("2", "", ""));
  EXPECT_THROW(Handler::PopulateFromFirebaseToEndScreenSO("[1"), JsonError);
  EXPECT_EQ(Handler::EndScreenPromotionCollection().promotionSeq.size(), 1u);
  EXPECT_EQ(FromJson<PromotionSequenceCollection>(*LoadOneString(file)).promotionSeq.size(), 1u);
}

class Promotions : public testing::Test {
 protected:
  Promotions() {
    // push_back returns nothing, so the comma operator supplies the true that reports the link as
    // opened.
    Device::openWith = [this](const std::string& address) { return opened.push_back(address), true; };
  }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  Playtest game;
  Texts opened;
};

TEST_F(Promotions, TakeTurnsAfterTheLevels) {
  journey::PlayFirstRun(game);
  journey::OpenTheDiary(game);
  game.Tap("0");
  chapters::PlayLevel(game);
  game.Wait(1.5);
  game.Tap("GameBanner");
  game.WaitFor([] { return Scenes::IsOpen("SpinWheel"); });

  // Listens from here on, so reports of the first level stay out of the counts.
  const HeardReports reports;
  results::FinishALevel(game);
  EXPECT_EQ(game.TextOf("AlsoPlay"), "Play <b>Paper Garden</b>");
  EXPECT_EQ(reports.Count("chapter_endscreen_2", "also_play_sequence"), 1);
  game.Tap("AlsoPlay");
  EXPECT_EQ(opened, Texts{"https://example.org/paper-garden"});
  EXPECT_EQ(reports.Count("tap_promotions", "paper_garden"), 1);

  results::FinishALevel(game);
  EXPECT_TRUE(game.IsShown("GameBanner"));
  results::FinishALevel(game);
  EXPECT_EQ(game.TextOf("AdFree/Count"), "0/400");
  game.Tap("AdFree/Watch");
  journey::WatchTheVideo(game);
  EXPECT_EQ(Saved::WatchedVideCount_NoAds, 1);
}

TEST_F(Promotions, OfferAGameThatIsReadyInThePlayersLanguage) {
  journey::PlayFirstRun(game);
  TimedGame::spinWheel.SetState(TimedGame::State::Next);
  TimedGame::spinWheel.SetUnlockTimeWithOffset(0);
  results::FinishALevel(game);
  // Held across the change of language, so the banner must rewrite this label in place, not build
  // another.
  const Label& call = *game.Find("GameBanner").FindDeep("Call")->Get<Label>();
  EXPECT_EQ(call.Text(), "Play Word thread and win!");
  TextLocalization::SelectLanguage("German");
  EXPECT_EQ(call.Text(), Translated("play_win_rewards", TextLocalization::GetText("word_connect")));
}

TEST_F(Promotions, TheGoalWithoutAdsThanksOnceAndMakesWay) {
  chapters::Configure(
      "EndScreen_Promotion_Sequence",
      R"({"promotionSeq": [1], "itemPromo": {"promodataCollection": [{"id": "also_play_sequence"}]}})");
  journey::PlayFirstRun(game);
  Tunables::m_alsoPlaySeqList = "no_ads";
  // The goal counts as reached before the first level. That level shows the thanks together with
  // the first game, and the second level shows the next game alone, so the thanks cost no turn.
  Saved::WatchedVideCount_NoAds = Tunables::NoAdsVideoCount;
  Tunables::SHOW_VIDEO_VAZE = Tunables::VideoVAZELevel = 1;  // the video gives its turn back
  for (bool isFirst : {true, false}) {
    results::FinishALevel(game);
    EXPECT_EQ(game.IsShown("AdRemoved"), isFirst);
    EXPECT_FALSE(game.IsShown("AdFree") || game.IsShown("Slot/Video"));
    EXPECT_EQ(game.TextOf("AlsoPlay"), isFirst ? "Play <b>Paper Garden</b>" : "Play <b>Tiny Bakery</b>");
  }
}

TEST_F(Promotions, OfflineTheBuiltInBannerStandsInAndUnknownGamesArePassedOver) {
  journey::PlayFirstRun(game);
  // The only step leads to a game that the client does not know. With a network the level
  // therefore ends without an offer, so the banner seen offline did not come from this sequence.
  EndScreenPromotionSeqHandler::PopulateFromFirebaseToEndScreenSO(Sequence("2", "", R"({"id": "chess"})"));
  Device::Facts().network = Reachability::None;
  results::FinishALevel(game);
  EXPECT_EQ(GameDatas::CurrentEndScreenPromoIndex(), 0);
  game.Tap("AlsoPlay");
  game.Wait(0.6);
  EXPECT_TRUE(game.IsShown("NoInternetPanel"));
  EXPECT_EQ(opened, Texts{});

  Device::Facts().network = Reachability::LocalNetwork;
  results::FinishALevel(game);
  EXPECT_FALSE(game.IsShown("AlsoPlay") || game.IsShown("GameBanner"));
}

TEST_F(Promotions, TheFeedsIconsAreFetchedOnceAndTheirLinksOnlyByATap) {
  journey::PlayFirstRun(game);
  // Atomic because the server may answer on another thread. The last one counts requests for
  // neither feed nor icon, such as a click link fetched without a tap.
  std::atomic<int> feeds = 0, pictures = 0, others = 0;
  const std::string picture(AsText(Pixels::Blank(16, 16).EncodePng()));
  // The handler refers to server inside its own initializer. That works because the address is
  // read only when a request arrives, and the network is turned on further down.
  const WebServer server([&](const std::string& request) -> WebServer::Answer {
    if (request.starts_with("GET /icon")) return ++pictures, WebServer::Answer{picture};
    if (!request.starts_with("GET /feed")) return ++others, WebServer::Answer{};
    auto entry = [&](const std::string& name) {
      return Json{{"image_url", server.address + "/icon" + name}, {"click_url", server.address + "/" + name}};
    };
    ++feeds;
    // Entry 2 is a string where an object belongs; it must be passed over without spoiling its
    // neighbours.
    return {Json{{"result",
                  {{"ingame_multi_promo", {{"1", entry("a")}, {"2", "no entry"}, {"3", entry("c")}}},
                   {"more_games", {{"one", entry("one")}}}}}}
                .dump()};
  });
  Http::useNetwork = true;
  AppConfiguration::DEFAULT_VALUES.InterstitialLink = server.address + "/feed";
  YoYocaching::vaze->CheckForVaZe();
  game.WaitFor([] { return Settings::Has("vaze_click_url2"); }, 600);
  for (int level = 0; level < 3; ++level) {
    results::FinishALevel(game);
    game.Tap("Vaze");
  }
  // Two usable entries over three levels give a, c and a again. Each picture was fetched once,
  // though the feed was asked for repeatedly.
  EXPECT_EQ(opened, (Texts{server.address + "/a", server.address + "/c", server.address + "/a"}));
  EXPECT_GT(feeds, 1);
  EXPECT_EQ(pictures, 2);

  opened.clear();
  game.Load("Promotions");
  // The served picture is 16 pixels wide, so this width tells that it has arrived in the slot.
  game.WaitFor([&] { return game.Find("First/Frame/Icon").Get<Image>()->GetSprite()->width == 16; }, 600);
  for (const char* slot : {"First", "Second", "Third"}) game.Tap(slot);
  ASSERT_EQ(opened.size(), 2u);
  EXPECT_EQ(opened[0], server.address + "/one");
  EXPECT_TRUE(opened[1].starts_with("https://example.org/tiny-bakery"));
  EXPECT_EQ(others, 0);
}

TEST_F(Promotions, TilesAndListsFindTheirGamesWhereverTheServerPutsThem) {
  // The entries stand in the opposite order to the taps below, and the campaigns differ from the
  // tile names in case, underscores or endings, so neither position nor an exact match would find
  // the right link.
  chapters::Configure("alsoplay_data",
                      R"({"1": {"campaign": "Tiny_Bakery_May", "click_url": "https://example.org/cakes"},
                          "2": {"campaign": "papergarden_2", "click_url": "https://example.org/flowers"}})");
  journey::PlayFirstRun(game);
  for (const char* tile : {"game_paper_garden", "game_tiny_bakery"}) journey::TapTile(game, tile);
  EXPECT_EQ(opened, (Texts{"https://example.org/flowers", "https://example.org/cakes"}));

  LevelLoader::LoadLevelAdditive("PopUp", "MoreGamesPopup");
  game.Wait(0.6);
  game.Tap("Games/Game");
  EXPECT_TRUE(opened.back().starts_with("https://example.org/tiny-bakery"));
  game.Tap("MoreGamesPopup/Close");
  game.WaitFor([] { return !Scenes::IsOpen("PopUp"); });
}

}  // namespace
