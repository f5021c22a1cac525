/*
 * Plays through the store as a player would: a test brings the game to the home screen, opens
 * screens by the path of their buttons, and then compares gains, texts and visible objects. The
 * perk tests lead from watching videos to payment, to the wait that follows and to the banner that
 * ends it, within one run and across two. Saved and Tunables are static state that the screens
 * read, so a test that changes them has to do so before the step that depends on them. The
 * remaining tests cover the swap, the scrolling, the names of visit sources and the older store
 * scene.
 */
#include "engine/core/event.h"
#include "engine/files/places.h"
#include "engine/ui/scroll_view.h"
#include "game/economy/perks/perk.h"
#include "game/economy/store/store_scene.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/ui/helpers/dynamic_localization.h"
#include "tests/game/economy/player.h"

using namespace engine;
using Amounts = Payout::Amounts;

TEST(StorePerk, TakesTwoVideosCoolsDownAndIsAnnounced) {
  Playtest game;
  ComeHome(game);
  Open(game, "Places/Daily");
  Open(game, "Daily/Close");
  // Taken after the daily screen is closed, so the checks below measure only what the perk itself
  // adds.
  const Amounts before = Gained();
  Open(game, "Places/Store");
  Watch(game, "FreeCoins/Watch");
  EXPECT_EQ(Gained(), before);
  Open(game, "Head/Back");
  Open(game, "Coins");
  // The first video paid nothing but was counted: one of two remains, even after the store was
  // left and entered by another way.
  EXPECT_EQ(game.TextOf("FreeCoins/Watch/Videos"), "X 1");
  Watch(game, "FreeCoins/Watch");
  EXPECT_EQ(Gained().coins, before.coins + 1000);
  Open(game, "CoinAdded/Ok");
  // Only hours and minutes are compared because the seconds keep running; a wait of four hours has
  // just begun.
  EXPECT_TRUE(game.TextOf("FreeCoins/Wait").starts_with("03:59:"));
  EXPECT_FALSE(game.IsShown("FreeCoins/Watch"));
  EXPECT_TRUE(game.IsShown("FreeDiamonds/Watch"));

  Open(game, "Head/Back");
  // The banner must be absent here, or its appearance after the wait would prove nothing.
  EXPECT_FALSE(game.IsShown("SystemBanner"));
  StayAway(game, 4);
  game.WaitFor([&] { return game.IsShown("BannerText"); });
  Open(game, "ClaimNow");
  // The announcement leads back to the tile, which asks for two videos again.
  EXPECT_EQ(game.TextOf("FreeCoins/Watch/Videos"), "X 2");
}

TEST(StorePerk, ThatCooledDownWhileTheGameWasClosedIsAnnounced) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    ComeHome(game);
    Open(game, "Places/Store");
    // Two videos complete the perk, so the wait starts in this run and has to be read back by the
    // next.
    for (int video = 0; video < 2; ++video) Watch(game, "FreeCoins/Watch");
  });
  Playtest game;
  // Has to come before the scene is loaded, or the new run would not find what the earlier one
  // saved.
  Places::Use(folder);
  StayAway(game, 5);
  game.Load("Preloader");
  game.Wait(2);
  EXPECT_TRUE(game.IsShown("BannerText"));
}

TEST(StorePerk, PaysForEachVideoWhileItIsNotTimedAndNeverZeroAfterwards) {
  Playtest game;
  ComeHome(game);
  Tunables::BridalPerksOn = 0;
  // The label takes two steps: the key wvt now names claim_button, and that key's text is "Claim".
  DynamicLocalization::UpdateKeyValues(R"({"wvt":"claim_button"})");
  Open(game, "Places/Store");
  EXPECT_FALSE(game.IsShown("Watch/Videos"));
  EXPECT_EQ(game.TextOf("FreeCoins/Watch"), "Claim");
  // Without the timing a single video pays at once, so the total in diamonds goes 1, 2.
  for (int video : {1, 2}) {
    Watch(game, "FreeDiamonds/Watch");
    EXPECT_EQ(game.TextOf("CoinAdded/Text"), "You earned 1 diamond!");
    Open(game, "CoinAdded/Ok");
    EXPECT_EQ(Gained(), (Amounts{0, video}));
  }
  Tunables::BridalPerksOn = 1;
  // A stored count below zero must not lead to an empty reward: even from -3, Prepare has to leave
  // an amount of 2 and one video to watch.
  Saved::BridalPerksVideoCount = -3;
  Perk& perk = Perk::Of(MyGame::CurrencyType::Diamond);
  perk.Prepare();
  EXPECT_EQ(perk.Amount(), 2);
  EXPECT_EQ(Perk::VideosNeeded(), 1);
}

TEST(StorePerk, NeverDrawsTheSamePlaceTwiceWhereThereIsAChoice) {
  // With no place or only one there is nothing else to draw, so 0 comes back although it equals
  // the previous index.
  for (int count : {0, 1}) EXPECT_EQ(DrawOtherIndex(count, 0), 0);
  // Each result becomes the next previous index. An even draw that ignored it would repeat in one
  // of three cases, so fifty rounds would almost surely show it.
  for (int draw = 0, previous = 0; draw < 50; ++draw) {
    const int next = DrawOtherIndex(3, previous);
    ASSERT_TRUE(next != previous && next >= 0 && next < 3);
    previous = next;
  }
}

TEST(StoreSwap, TakesTheLastCoinsAndThenSaysThatTheyAreTooFew) {
  Playtest game;
  ComeHome(game);
  // One coin short of two swaps: 2999 - 1500 leaves 1499, which does not pay for a second.
  Saved::CoinBalance = 2999;
  int closings = 0;
  Messages::Listen(
      "StoreClosed", &game.Find("Places"), [&](const std::string&) { ++closings; }, true);
  Open(game, "Places/Store");
  game.Tap("Swap/Do");
  game.Wait(1.5);
  Open(game, "Swap/NotYet");
  EXPECT_EQ(Saved::CoinBalance, 1499);
  EXPECT_EQ(Gained().diamonds, 1);
  EXPECT_TRUE(game.IsShown("TooFew"));
  // The first press closes only the notice; the store stays open until the second, which is why
  // closings ends at 1.
  game.PressBack();
  EXPECT_FALSE(game.IsShown("TooFew"));
  // 1499 + 1 is exactly the price, and the open tile must offer the swap again without being
  // reopened.
  Saved::CoinBalance += 1;
  EXPECT_TRUE(game.IsShown("Swap/Do"));
  game.PressBack();
  EXPECT_EQ(closings, 1);
}

TEST(Store, ScrollsToASectionAsFarAsItsContentGoes) {
  Playtest game;
  ComeHome(game);
  StoreScene::Open("test");
  // The scene needs some frames before its Instance can be used.
  game.Wait(0.1);
  ScrollView& shelves = *StoreScene::Instance->m_scrollRect;
  StoreScene::Instance->catalogStoreButton->SetActive(true);  // so that it is longer than the screen
  StoreScene::Open("test", StoreSlot::Type::COIN);
  game.Wait(1.6);
  // A section without a target leaves the list where it was, at 1, and only writes to the log.
  EXPECT_TRUE(game.HasLogged("no scroll target for COIN"));
  EXPECT_NEAR(shelves.Position().y, 1, 0.01);
  StoreScene::Open("test", StoreSlot::Type::SWAPCURRENCY);
  game.Wait(1.6);
  EXPECT_NEAR(shelves.Position().y, 0, 0.01);
  // Opening the store while it is open scrolls it and adds no second copy: home and store are the
  // two scenes.
  EXPECT_EQ(Scenes::Open().size(), 2u);
}

TEST(Store, NamesWhereAVisitCameFrom) {
  using enum GameMode;
  const std::pair<StoreVisit, const char*> cases[] = {
      {{"Ingame Screen", Multiplayer, true}, "se_ingame_companion_store_buttton"},
      {{"Ingame Screen", SpecialEvents, true}, "spl_events_ingame_store_buttton"},
      {{"Ingame Screen", NONE}, "level_select"},
      {{"MainMenu", SinglePlayer, false, true}, "mp_locked_popup_home"},
      {{"freegift", SinglePlayer}, "freegift"}};
  for (const auto& [visit, source] : cases) EXPECT_EQ(visit.Source(), source);
}

TEST(OlderStore, ShowsItsTileWhileTheTunablesWantIt) {
  Playtest game;
  ComeHome(game);
  Tunables::StoreWatchVideoRewardCoin = 25000;
  LevelLoader::LoadLevelAdditive("OlderStore");
  game.Wait(0.1);
  EXPECT_EQ(game.TextOf("FreeCoins/Value"), "25,000");
  // Changed while the scene is open, so the tile has to follow the value and not just read it once
  // at the start.
  Tunables::ShowWatchVideoInStore = 0;
  game.Wait(0.1);
  EXPECT_FALSE(game.IsShown("FreeCoins"));
  Open(game, "Head/Back");
  EXPECT_EQ(Scenes::Open().size(), 1u);
}
