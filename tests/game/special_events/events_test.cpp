// The set that ships, by touch from the home screen.
#include "engine/device/device.h"
#include "engine/files/file_writer.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/ui/scroll_view.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/styling/companions.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/levels/event_data.h"
#include "game/gamedata/levels/level_bundles.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/home/screen/main_menu.h"
#include "game/levels/info/level_info_popup.h"
#include "game/special_events/screens/level_card.h"
#include "game/styling/finale/arrangement.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/timed_modes/mode_handler.h"
#include "tests/game/special_events/road.h"
#include "tests/support/reports.h"
#include "tests/support/results.h"

using namespace engine;
using namespace road;
using chapters::Reach;
using chapters::TapInList;
using Amounts = Payout::Amounts;

namespace {

// Starts each test at home with a player for whom the events are open, and ends it with a check
// that no errors were reported. LockThem brings back the lock for the tests that need it.
class SpecialEvents : public testing::Test {
 protected:
  SpecialEvents() { styling::Arrive(game); }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  // As in the first-time flow that leads through the diary.
  static void LockThem() {
    Tunables::CurrentFTUEFlow = 2;
    // The announcement must count as not yet shown, or the unlocking would pass without its panel.
    Saved::SpecialEventSetProgression.unlockPopUpShown = false;
  }

  // These tiles lead straight to their levels, without the list of events in between.
  void OpenVariant(const std::string& tile) {
    journey::TapTile(game, tile);
    Reach(game, "VuvudorEdadeEvents");
  }

  // Takes one gift: the claim pays it, and the thanks close the panel so that the next one can
  // come. The tests call it once for each gift that is due.
  void ClaimTheGift() {
    game.WaitFor([&] { return game.IsShown("Reached"); });
    game.Wait(0.5);
    game.Tap("Reached/Panel/Claim");
    game.Wait(1.2);
    game.Tap("Reached/Panel/Thanks");
    game.Wait(0.5);
  }

  void WaitForTheMegaReward() {
    game.WaitFor([&] { return game.IsShown("MegaReached"); });
    game.Wait(0.5);
  }

  // What the milestones of the selected event pay together.
  static Amounts AllRewards() {
    // The mega reward is one of the milestones, so the sum covers it along with the gifts. It is
    // read from the selected event and has to be asked for while that event is still selected.
    Amounts all;
    for (const auto& milestone : Events().Config().milestoneRewards)
      all = {all.coins + milestone.Amounts().coins, all.diamonds + milestone.Amounts().diamonds};
    return all;
  }

  Playtest game;
};

}  // namespace

// Without LockThem even a player with no levels gets in.
TEST_F(SpecialEvents, AreOpenToANewPlayer) {
  Saved::LevelsPlayed = 0;
  journey::TapTile(game, "tile_special_events");
  Reach(game, "SpecialEvents");
}

TEST_F(SpecialEvents, AreLockedUntilEnoughLevelsArePlayed) {
  LockThem();
  // Ten levels are needed, so 4 played leave 6 and 9 leave 1. The cases also cover the wording for
  // none played and the singular.
  for (auto [played, text] : {std::pair{0, "Play 10 levels to join"},
                              {4, "Play 6 more levels to join"},
                              {9, "Play 1 more level to join"}}) {
    Saved::LevelsPlayed = played;
    journey::TapTile(game, "tile_special_events");
    game.Wait(0.6);
    EXPECT_EQ(game.TextOf("SpecialEventLocked/Levels"), text);
    EXPECT_NE(game.TextOf("SpecialEventLocked/Text").find("10 diamonds and 1500 coins"), std::string::npos);
    // The first two rounds close the panel and stay at home for the next tap. The last one uses
    // Ok, which leads to the list expected below.
    game.Tap(played < 9 ? "SpecialEventLocked/Close" : "SpecialEventLocked/Ok");
    game.Wait(0.6);
  }
  EXPECT_TRUE(journey::IsAt("OfflineEventsLists"));
}

TEST_F(SpecialEvents, TheLevelThatOpensThemLeadsThereOnce) {
  LockThem();
  // One level short, so that the level finished below is the tenth.
  Saved::LevelsPlayed = 9;
  Saved::FastTrackToggle = 0;
  // Something else is recorded as played last, so that the check below can tell that the finished
  // level has replaced it.
  Saved::SetLastPlayedData(3, GameMode::Multiplayer);
  journey::OpenTheDiary(game);
  journey::ScrollToLevel(game, 9);
  game.Tap("9");
  chapters::FinishLevel(game, 90);
  EXPECT_EQ(Saved::GetLastPlayedData.gameMode, GameMode::SinglePlayer)
      << "the lock leads to what was played last";
  game.Tap("Navigation/Next");
  game.Wait(0.6);
  game.Tap("SpecialEventUnLocked/Ok");
  Reach(game, "SpecialEvents");
  game.PressBack();
  Reach(game, "MainMenu");
  // Time for a second announcement or redirection, which must not happen.
  game.Wait(1);
  EXPECT_TRUE(journey::IsAt("MainMenu"));
}

// Plays three levels of the first event: one alone, one finished with a given score and one
// against a rival. They count for the event and leave the regular counters as they were.
TEST_F(SpecialEvents, LevelsOfItsOwnArePlayedAloneAndAgainstARival) {
  OpenTheEvents(game);
  Enter(game, 0);
  EXPECT_EQ(game.TextOf("0/Title"), "The Road Is Closed");
  // The second level is still closed.
  TapInList(game, "1");
  game.Wait(0.5);
  game.Tap("Oops/Notice/Ok");  // leads to the first level
  chapters::PlayLevel(game);
  // The caption has to change at once with the language. The comparison with the English title
  // rules out a translation that is missing and falls back to English.
  TextLocalization::SelectLanguage("German");
  EXPECT_EQ(game.TextOf("Photo/Caption"), TextLocalization::Get(Events().LevelNameKey(0)));
  EXPECT_NE(game.TextOf("Photo/Caption"), "The Road Is Closed");
  TextLocalization::SelectLanguage("English");
  results::TapNext(game);
  chapters::FinishLevel(game, 70);
  results::TapNext(game);
  // The rest of the test is about a duel, so it stops if the third level is none.
  ASSERT_TRUE(Events().IsMultiplayerGame(GameDatas::SpecialEventID));
  chapters::PlayLevel(game);

  const auto progress = *Events().Progress();
  EXPECT_EQ(progress.levelsPlayed, 3);
  EXPECT_GT(progress.currentStars[0], 0);
  // A score of 70 gives 7 stars. The other two levels were really played, so just a result above
  // zero is certain.
  EXPECT_EQ(progress.currentStars[1], 7);
  EXPECT_GT(progress.currentStars[2], 0);
  EXPECT_EQ(Saved::LevelsPlayed, 40);
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 0);
}

TEST_F(SpecialEvents, EveryLevelOfTheSetHasItsRowItsTextsAndItsContent) {
  // Goes through the events by selecting them in turn, because level data is loaded for the
  // selected event. The wait asks repeatedly until the data is there.
  for (int index = 0; index < Events().ChapterCount(); ++index) {
    Events().selected = index;
    game.WaitFor([] { return Events().EnsureLevelsDataLoaded(false); });
    for (int level : Events().GetLevelOrder()) {
      SCOPED_TRACE(Events().LevelNameKey(level));
      EXPECT_TRUE(TextLocalization::Exists(Events().LevelNameKey(level)));
      EXPECT_TRUE(TextLocalization::Exists(Events().LevelDescriptionKey(level)));
      EXPECT_TRUE(TextLocalization::Exists(Events().GetCustomerRequests(level).at(0)));
      EXPECT_FALSE(Events().GetTaggedItemsForLevel(level, "Perfect").empty());
      // Bundles count levels from one and the order of levels counts from zero, hence the added
      // one.
      EXPECT_EQ(Events().GetAssetBundleLevelInfo(level + 1)->modelID, Events().ModelId(level));
      // Both sides must agree: a level played alone has no scores for a rival, and a duel must
      // have some.
      EXPECT_EQ(Events().GetBotScoresList(level).empty(), Events().IsLevelSinglePlayer(level));
      EXPECT_NE(Events().GetEventHeader(level), nullptr);
    }
  }
}

// Five levels at 90 give 45 stars, enough for the 42 the event asks for. The test then follows the
// balance through two gifts and the mega reward, and through a second visit that pays nothing.
TEST_F(SpecialEvents, RewardsComeAfterTheLastLevelOneByOneAndArePaidOnce) {
  OpenTheEvents(game);
  Enter(game, 1);
  FinishAll(game, 90);
  Reach(game, "specialEventsLists");
  Amounts before = Balance();

  // The last one first. It waits for its claim, and a video pays it again.
  game.WaitFor([&] { return game.IsShown("Reached"); });
  EXPECT_EQ(game.TextOf("Collected"), "42/42");
  // The key does not close a gift that is still unclaimed, so the claim can be tapped afterwards.
  game.PressBack();
  game.Wait(0.5);
  game.Tap("Reached/Panel/Claim");
  // Amounts are coins first, then diamonds. The claim pays 3 diamonds, and the video adds the same
  // 3 again to make 6.
  EXPECT_EQ(Since(before), (Amounts{0, 3}));
  game.Wait(0.2);
  game.Tap("Reached/Panel/Double");
  journey::WatchTheVideo(game);
  game.Wait(1);
  EXPECT_EQ(Since(before), (Amounts{0, 6}));
  EXPECT_FALSE(game.IsShown("Reached/Panel/Double"));
  // Now that the gift is claimed the key does close it, and the second gift follows with 400
  // coins.
  game.PressBack();
  game.Wait(0.5);
  ClaimTheGift();
  EXPECT_EQ(Since(before), (Amounts{400, 6}));

  // Closed at once after the claim, the mega reward is neither lost nor paid again.
  WaitForTheMegaReward();
  // Measured anew, so that the mega reward is checked apart from the gifts.
  before = Balance();
  game.Tap("MegaReached/Panel/Claim");
  game.PressBack();
  Reach(game, "SpecialEvents");
  EXPECT_EQ(Since(before), (Amounts{1500, 10}));
  // Index 2 is the last place of the three events; what is finished goes there.
  EXPECT_EQ(game.Find("Chapter_1").SiblingIndex(), 2);
  EXPECT_TRUE(game.IsShown("Chapter_1/Again"));

  Enter(game, 1);
  // Leaves time for a reward to be paid a second time before the balance is compared.
  game.Wait(3);
  EXPECT_TRUE(game.IsShown("Completed"));
  EXPECT_EQ(Since(before), (Amounts{1500, 10}));
  game.PressBack();
  Reach(game, "MainMenu");
  game.Wait(1);
  EXPECT_TRUE(journey::IsAt("MainMenu"));
}

TEST_F(SpecialEvents, WhoHasPlayedOneThroughIsNotToldItsStoryAgain) {
  OpenTheEvents(game);
  Events().selected = 1;
  game.WaitFor([] { return Events().EnsureLevelsDataLoaded(false); });
  // Marks the event as played through without playing it. The limit comes from the level data,
  // which is why that is loaded first.
  Events().Progress()->SetLevelsPlayed(Events().MaxLevels());
  TapInList(game, "Chapter_1");
  Reach(game, "specialEventsLists");
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("Info"));
}

TEST_F(SpecialEvents, MissingStarsAreWonByPlayingAgain) {
  OpenTheEvents(game);
  Enter(game, 1);
  // Five levels at 80 give 40 stars. That is enough for both gifts but 2 short of the 42 for the
  // mega reward.
  FinishAll(game, 80);
  ClaimTheGift();
  ClaimTheGift();
  game.Wait(2);
  EXPECT_FALSE(game.IsShown("MegaReached"));
  EXPECT_TRUE(game.IsShown("MoreStars"));

  TapInList(game, "1");
  // A replay with 30 would give 3 stars, but the better 8 are kept and the sum stays at 40.
  chapters::FinishLevel(game, 30);
  EXPECT_EQ(Events().Progress()->TotatlStars(), 40);
  results::TapNext(game);
  // The next level rises from 8 stars to 10, which makes 42 and brings the mega reward.
  chapters::FinishLevel(game, 100);
  results::TapNext(game);
  WaitForTheMegaReward();
  const Amounts before = Balance();
  HeardReports reports;
  game.Tap("MegaReached/Panel/Double");
  journey::WatchTheVideo(game);
  game.Wait(3);
  game.Tap("MegaReached/Panel/Next");
  Reach(game, "SpecialEvents");
  // The video doubles the mega reward of 1500 coins and 10 diamonds.
  EXPECT_EQ(Since(before), (Amounts{3000, 20}));
  EXPECT_EQ(reports.Count("display_special_event_select_screen", "super_prize_next"), 1);
}

// Sixteen levels can be chosen freely here. A finished one moves to the end of the list, and what
// is known of it must move along with it.
TEST_F(SpecialEvents, TreatsArePlayedInAnyOrderAndThoseThatAreDoneGoLast) {
  OpenVariant("tile_wedding_treats");
  // The title identifies the level, since its number in the list changes once it is done.
  const std::string third = game.TextOf("Featured_2/Card/Title");
  TapInList(game, "Featured_2/Card");
  game.Wait(2);
  ASSERT_TRUE(LevelInfoPopup::Instance);
  game.PressBack();
  game.Wait(1);
  EXPECT_TRUE(journey::IsAt("VuvudorEdadeEvents")) << "the key is not for the list below the card";
  chapters::FinishLevel(game, 90);
  LevelLoader::LoadLevel("VuvudorEdadeEvents", "ScoreScene");
  game.Wait(3);
  // The numbers run from 0 to 15, so the finished level now stands last.
  EXPECT_EQ(game.TextOf("Featured_15/Card/Title"), third);
  EXPECT_TRUE(game.IsShown("Featured_15/Card/Done"));

  // The level that now stands third has stars of its own.
  TapInList(game, "Featured_0/Card");
  EXPECT_NE(GameDatas::startSource, "level_select_replay") << "she has not played this one";
  for (int left = 15; left > 0; --left) {
    chapters::FinishLevel(game, 90);
    results::TapNext(game);
  }
  Reach(game, "VuvudorEdadeEvents");
  EXPECT_EQ(Events().Progress()->TotatlStarsActual(), 16 * 9);
  // The sum is taken before the mega reward closes, because the game then returns to the list of
  // events.
  const Amounts before = Balance(), all = AllRewards();
  ClaimTheGift();
  ClaimTheGift();
  WaitForTheMegaReward();
  // Closing the panel without a claim still pays the reward, as the comparison with the full sum
  // shows.
  game.Tap("MegaReached/Panel/Close");
  Reach(game, "SpecialEvents");
  EXPECT_EQ(Since(before), all);
  Enter(game, 0);  // a regular event again, with its own screen
}

// Plays all five levels of this variant. The explanation is closed at the start and must not be
// there again on the return to the list.
TEST_F(SpecialEvents, LevelsAgainstTheClockAreExplainedOnceAndLeadToTheirRewards) {
  OpenVariant("zozivud_uruzid_aka");
  game.Tap("RudeDizaFtuePopup/Ok");
  game.Wait(0.5);
  TapInList(game, "Featured_0/Card");
  EXPECT_EQ(CurrentLevel::Type(), MyGame::LevelType::RudeDiza);
  chapters::PlayLevel(game);
  // One level was really played, so four remain to be finished by score.
  for (int left = 4; left > 0; --left) {
    results::TapNext(game);
    chapters::FinishLevel(game, 100);
  }
  results::TapNext(game);
  Reach(game, "VuvudorEdadeEvents");
  EXPECT_FALSE(Scenes::IsOpen("PopUp"));
  const Amounts before = Balance(), all = AllRewards();
  ClaimTheGift();
  ClaimTheGift();
  WaitForTheMegaReward();
  // Here the mega reward is left with the back key, and it is paid all the same.
  game.PressBack();
  Reach(game, "SpecialEvents");
  EXPECT_EQ(Since(before), all);
}

// Opens four panels in turn and closes them with the key, which must not leave the list meanwhile.
// With nothing open, the same key goes home.
TEST_F(SpecialEvents, TheBackKeyClosesWhatIsOpenBeforeItLeaves) {
  OpenTheEvents(game);
  Enter(game, 0);
  for (auto [button, panel] :
       {std::pair{"About", "Info"}, {"Mega", "MegaInfo"}, {"Help", "SpecialEventFTUE"}, {"1", "Oops"}}) {
    SCOPED_TRACE(panel);
    game.Tap(button);
    game.Wait(0.5);
    // A panel that did not open would let the key leave the list and spoil the following rounds,
    // so the test stops here.
    ASSERT_TRUE(game.IsShown(panel));
    game.PressBack();
    game.Wait(0.6);
    ASSERT_FALSE(game.IsShown(panel));
    ASSERT_TRUE(journey::IsAt("specialEventsLists"));
  }
  game.PressBack();
  Reach(game, "MainMenu");
}

TEST_F(SpecialEvents, ATapWithoutANetworkDoesNotBlockTheNextOne) {
  OpenTheEvents(game);
  game.Tap("Chapter_0");
  Device::Facts().network = Reachability::None;  // while its levels load
  game.Wait(0.6);
  ASSERT_TRUE(Scenes::IsOpen("NoInternet"));
  game.PressBack();
  game.Wait(0.6);
  Device::Facts().network = Reachability::LocalNetwork;
  // Entering must work as if for the first time: the load that was cut off may not leave the event
  // marked as being entered.
  Enter(game, 0);
}

TEST_F(SpecialEvents, OfTwoRequestsDuringALoadTheLastCounts) {
  // The three requests follow each other without a wait, so the earlier ones are overtaken during
  // their load. They must not mark their events as entered or leave an entry pending.
  for (int index : {0, 1, 2}) {
    Events().selected = index;
    Events().Enter();
  }
  Reach(game, "specialEventsLists");
  EXPECT_EQ(game.TextOf("Head/Name"), "Palace Week");
  EXPECT_FALSE(Events().ProgressAt(0)->hasUserEntered);
  EXPECT_FALSE(Events().IsEntering());
}

TEST_F(SpecialEvents, ALoadThatEndsLateTakesNobodyOutOfAnotherEvent) {
  Events().selected = 0;
  Events().Enter();
  // This first visit is there to load the levels of event 0, which makes its later entry quicker
  // than that of event 1.
  Reach(game, "specialEventsLists");
  game.Load("MainMenu");
  for (int index : {1, 0}) {  // the levels of the second are there already
    Events().selected = index;
    Events().Enter();
  }
  Reach(game, "specialEventsLists");
  // Time for the slower load of event 1 to end. It must change neither the screen nor the
  // selection.
  game.Wait(1);
  EXPECT_EQ(game.TextOf("Head/Name"), "Snowed In");
  EXPECT_EQ(Events().selected, 0);
}

TEST_F(SpecialEvents, ContinuingFromHomeStartsALevelWithoutTheList) {
  RunState::LEVELSTARTSOURCE = "featured_event_carousel";
  Qorv::GameManager::FromContinuPlaying = true;
  // Position 7 does not exist in an event with five levels, so the entry falls back to position 0.
  CurrentLevel::position = 7;  // beyond its five
  Events().selected = 1;
  Events().Enter();
  journey::PassTheCard(game);
  results::WaitForTheLevel(game);
  EXPECT_EQ(CurrentLevel::mode, GameMode::SpecialEvents);
  EXPECT_EQ(CurrentLevel::position, 0);
  EXPECT_EQ(Events().Progress()->currentStars.size(), 5);
}

TEST_F(SpecialEvents, TheBannersOfTheOlderHomeShowTheLockAndLeadIn) {
  Saved::LevelsPlayed = 3;
  Object* page = MainMenuScript::instance->homeScroll->content->GetObject();
  // The other sections are hidden so that the older banners, moved in below, have the page to
  // themselves.
  for (Object* section : page->Children()) section->SetActive(false);
  for (const char* banner : {"specialevents", "weddingTreats", "zozivudUruzid"})
    MainMenuScript::instance->legacyHomeBannersHolder->Find(banner)->SetParent(page, false);
  game.Wait(0.5);
  EXPECT_EQ(game.TextOf("specialevents/Title"), "Snowed In");
  // Three levels played of the ten needed leave 7.
  EXPECT_EQ(game.TextOf("specialevents/Lock/Opens"), "Play 7 more levels to join");
  EXPECT_EQ(game.TextOf("weddingTreats/Title"), "PEACH MELBA");
  game.Tap("weddingTreats");
  Reach(game, "VuvudorEdadeEvents");

  auto* thumbnail =
      Layouts::Make("special_events/level-thumbnail", &game.Find("Page"))->Get<SpecialEventLevelUtility>();
  // The thumbnail is made by hand, so it must be given the list before it is filled from it.
  thumbnail->list = Object::FindAny<OEventsListsManager>();
  thumbnail->initThumbnail(1, SmallBoxVariant::Tall);
  EXPECT_EQ(thumbnail->txtEvent->Text(), "Rock Candy");
  EXPECT_EQ(thumbnail->GetObject()->GetRect()->Size(), glm::vec2(350, 410));
}

TEST_F(SpecialEvents, ThePanelThatAsksFirstEntersTheSelectedEvent) {
  // The panel carries no event of its own and enters whatever is selected at the time.
  Events().selected = 2;
  LevelLoader::LoadLevelAdditive("PopUp", "SpecialEventEnter");
  game.Wait(0.6);
  game.Tap("SpecialEventEnter/Ok");
  Reach(game, "specialEventsLists");
  EXPECT_EQ(game.TextOf("Head/Name"), "Palace Week");
}

// Tries the guests of each level in both modes against the shared layouts. A level whose guests
// fit no arrangement is reported by its name.
TEST_F(SpecialEvents, WithLevelsOfTheirOwnHaveGuestsWhomAFinaleCanArrange) {
  const auto& layouts = Resources::Get<BridalPartyLayouts>("BridalPartyLayouts")->layouts;
  int parties = 0;
  for (GameMode mode : {GameMode::SpecialEvents, GameMode::SpecialChallenge}) {
    auto& chapters = *TimedModes::ModeHandler::Of(mode);
    // The selection itself is the loop variable, because the handler loads and returns the data of
    // the selected chapter.
    for (chapters.selected = 0; chapters.selected < chapters.ChapterCount(); ++chapters.selected) {
      chapters.EnsureLevelsDataLoaded(false);
      game.WaitFor([&] { return chapters.IsLevelsDataReady(); });
      for (int id = 0; id < chapters.GetLevelsData()->Count(); ++id) {
        const EventData& level = GameDataManager::EventsContest(mode).Level(id);
        std::vector<std::string> guests;
        // The first variation of a guest stands for that guest in the arrangement.
        for (const Companion& guest : level.bridalPartyCompanions) guests.push_back(guest.variations.front());
        if (guests.empty()) continue;
        ++parties;
        EXPECT_TRUE(Arrange(layouts, level.model, guests, level.bridalPartyLayoutName)) << level.name;
      }
    }
    // The loop ends with the selection one past the last chapter, so it is put back to a valid
    // one.
    chapters.selected = 0;
  }
  // Without this the test would also pass if no level had guests at all.
  EXPECT_GT(parties, 0);
}
