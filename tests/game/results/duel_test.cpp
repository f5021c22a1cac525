// A level against an opponent: its clock, and the comparison at its end.
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/time/clock.h"
#include "game/analytics/context.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/character/sprites.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/foundation/game_variables.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/score/score_calculator.h"
#include "game/gamedata/score/scoring.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/static_tables.h"
#include "game/persistence/saved.h"
#include "game/results/compare/look_stage.h"
#include "game/results/look_items/asset_purchase.h"
#include "game/results/opponent/bot_preloader_assets.h"
#include "game/results/stars.h"
#include "game/styling/clock/time_keeper.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;

namespace {

// Brings the player into the game before each duel and checks afterwards that no errors were
// logged, so the tests themselves need only look at what is special to them.
class Duel : public testing::Test {
 protected:
  Duel() { styling::Arrive(game); }
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }

  // The times have to be set before the level opens. A test chooses the seconds of the duel;
  // bought time is 3 seconds and the time to decide is 4, short enough to be waited out. The clock
  // stands until the tip is confirmed, so the duel starts with the last tap.
  void Begin(int seconds, int position = 0) {
    Saved::MultiplayerTimer = seconds;
    Saved::AdditionalMultiplayerSeconds = 3;
    Saved::ResponseTimeForMultiplayer = 4;
    styling::OpenLevel(game, position, GameMode::Multiplayer);
    game.Wait(2);
    EXPECT_FALSE(TimeKeeper::isTimerOn) << "the player is reading the tip";
    game.Tap("TimerTutorial/Panel/Ok");
  }
  // The extra 0.4 seconds let a panel finish opening, so that the next tap finds its buttons in
  // place.
  void WaitUntilShown(const char* name, double limit = 10) {
    game.WaitFor([&] { return game.IsShown(name); }, limit);
    game.Wait(0.4);
  }

  Playtest game;
};

// "@open" of "dress_1@open".
std::string PoseOf(const SpriteRenderer& layer) {
  const std::string& picture = layer.sprite->name;
  // Without an '@' find answers npos, and substr would throw on that. The size of the name gives
  // an empty pose instead.
  return picture.substr(std::min(picture.find('@'), picture.size()));
}

}  // namespace

// Runs out of time twice. The first time more is bought; the second time the offer is gone, and
// leaving the panel unanswered loses the duel.
TEST_F(Duel, ExtraTimeIsSoldOnceAndThenTheLevelIsLostWithoutAnOldScore) {
  // A score left over from an earlier level, which must not count for a duel that was never
  // submitted.
  GameDatas::myCurrentScore = 95;
  Begin(2);
  const int coins = Saved::CoinBalance;
  WaitUntilShown("TimeOut");
  EXPECT_THROW(game.Tap("TimeOut/Panel/Submit"), PlayerError) << "she wears nothing yet";
  game.Tap("BuyTime");
  // Longer than the 4 seconds for deciding: once time is bought, that countdown must no longer
  // lose the duel.
  game.Wait(6);
  EXPECT_EQ(Saved::CoinBalance, coins - 50);
  game.Tap("MoreTime/Panel/Ok");
  // The bought seconds begin when the panel is confirmed, so all 3 are still there.
  EXPECT_EQ(game.TextOf("Digits"), "00:03");

  WaitUntilShown("TimeOut");
  EXPECT_FALSE(game.IsShown("BuyTime"));
  WaitUntilShown("Lost");
  EXPECT_EQ(GameDatas::myCurrentScore, 0);
  EXPECT_EQ(Saved::PendingReward, 0);
  // A lost duel counts as played, unlike one that the player leaves.
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 1);
  game.Wait(0.5);
  game.Tap("Lost/Panel/Replay");
  game.WaitFor([] { return Scenes::IsOpen("OpponentSearch"); });
}

TEST_F(Duel, ALookThatIsCompleteCanStillBeSubmittedWhenTheTimeIsUp) {
  Begin(40);
  styling::DressEveryCanvas(game);
  // The wait needs a limit as long as the duel, as dressing her takes an unknown part of the 40
  // seconds.
  WaitUntilShown("TimeOut", 40);
  game.Tap("TimeOut/Panel/Submit");
  // Two seconds are less than the 4 for deciding, so it is the tap that leads to the comparison.
  game.WaitFor([] { return journey::IsAt("MPCCompanionCompareScreen"); }, 2);
  EXPECT_GT(GameDatas::myCurrentScore, 10);
}

// More time costs two videos here. Watching takes longer than the time to decide may last, so that
// has to stand still meanwhile, and the first video must not be enough.
TEST_F(Duel, TheTimeToDecideWaitsForVideosAndEachCountsOnce) {
  Tunables::TimePurchaseVideoCount = 2;
  Begin(1);
  WaitUntilShown("TimeOut");
  game.Tap("WatchVideo");
  journey::WatchTheVideo(game);
  EXPECT_EQ(game.TextOf("WatchVideo/Videos"), "1");
  game.Wait(1);
  game.Tap("WatchVideo");
  journey::WatchTheVideo(game);
  EXPECT_TRUE(game.IsShown("MoreTime"));
}

// The notice about missing coins lies over the decision. It is left open for twice the time to
// decide, and the panel must still be there when it closes.
TEST_F(Duel, WithoutCoinsTheTimeToDecideStandsUntilThatIsRead) {
  Begin(1);
  Saved::CoinBalance = 0;
  WaitUntilShown("TimeOut");
  game.Tap("BuyTime");
  game.Wait(8);
  game.PressBack();
  game.Wait(0.5);
  const HeardReports reports;
  game.Tap("TimeOut/Panel/Quit");
  game.Wait(0.4);
  game.Tap("Leave/Panel/Yes");
  game.WaitFor([] { return Scenes::IsOpen("OnlineEventsLists"); });
  EXPECT_EQ(reports.Count("buy_time_quit"), 1);
  // The player left of her own accord, so the duel is neither lost nor played.
  EXPECT_EQ(Saved::MultiPlayerLevelsPlayed, 0);
  styling::OpenLevel(game, 0, GameMode::Multiplayer);
  // Time was over when the last duel was left. If that stayed set, the next would begin with its
  // time already up.
  EXPECT_FALSE(QorvFireBaseEvents::IsTimeOverForMultiplayer) << "the next duel has all of its time";
}

TEST_F(Duel, ASurpriseCostsNoTime) {
  Begin(150);
  // Makes the surprise due at once, so that it comes with the level opened next.
  Saved::GetSurpriseRewardProgress.showPopAt = 0;
  styling::OpenLevel(game, 1, GameMode::Multiplayer);
  game.Wait(5);
  // The full 150 seconds, although five have passed with the surprise open.
  EXPECT_EQ(game.TextOf("Digits"), "02:30");
  game.Tap("Surprise/Panel/Claim");
  game.Wait(5);
  EXPECT_LT(TimeKeeper::instance->timeTick, 150);
}

TEST_F(Duel, WhatTheMentorSaysCostsNoTime) {
  Begin(150);
  game.Tap("NotYet");
  game.Wait(1);
  // Read after the mentor has appeared, so the seconds before that don't disturb the comparison.
  const int left = TimeKeeper::instance->timeTick;
  game.Wait(2);
  EXPECT_EQ(TimeKeeper::instance->timeTick, left);
  game.Tap("MentorToast/Bubble/MessageWithButton/Ok");
  game.Wait(3);
  EXPECT_LT(TimeKeeper::instance->timeTick, left);
}

// The store and the free rewards cover the clock, and time that can't be seen must not be lost.
TEST_F(Duel, WhatHidesTheClockCostsNoTime) {
  Begin(150);
  game.Wait(2);
  for (auto [button, scene] :
       {std::pair("Header/Currency/Coins", "Store"), {"FreeRewards/Free", "MiniGameLevelSelect"}}) {
    const int left = TimeKeeper::instance->timeTick;
    game.Tap(button);
    game.Wait(5);
    ASSERT_TRUE(Scenes::IsOpen(scene));
    // One second of tolerance, as the clock may tick once between the reading and the moment the
    // scene covers it. Five seconds of running time would be noticed.
    EXPECT_GE(TimeKeeper::instance->timeTick, left - 1) << scene;
    game.PressBack();
    game.Wait(1);
  }
}

TEST_F(Duel, TheTimeToDecideWaitsForANoticeAndForAQuestion) {
  Begin(2);
  WaitUntilShown("TimeOut");
  // Without a network the video can't be shown and a notice comes instead.
  Device::Facts().network = Reachability::None;
  game.Tap("WatchVideo");
  // Both pauses are longer than the 4 seconds for deciding, so the panel would be gone if the
  // notice or the question let that time run.
  game.Wait(6);
  game.Tap("NoInternetPanel/Ok");
  game.Wait(0.5);
  game.Tap("TimeOut/Panel/Quit");
  game.Wait(6);
  game.Tap("Leave/Panel/No");
  game.Wait(0.5);
  EXPECT_TRUE(game.IsShown("TimeOut"));
}

// Items are counted by wearer, section and kind. Played to the end, the player's look must have
// something in the sections checked, and the stylist's side must stay empty.
TEST_F(Duel, ReportsCountAllThatSheWearsAndWhere) {
  using namespace analytics;
  Begin(150);
  styling::PlayToTheEnd(game);
  const AppliedItems& worn = Qorv::GameManager::appliedItems;
  for (Section section : {Section::General, Section::Accessories, Section::Jewelleries}) {
    EXPECT_GT(worn.Total(Look::Player, section), 0);
    EXPECT_EQ(worn.Total(Look::Ai, section), 0) << "this duel has no stylist";
  }
  // An item counted without a place would leave a gap in the reports.
  for (Kind kind : {Kind::Free, Kind::Locked, Kind::Hot, Kind::Perfect})
    for (const std::string& place : worn.Of(Look::Player, Section::Accessories, kind).places)
      EXPECT_NE(place, "");
}

TEST_F(Duel, TheBackgroundPausesTheStylingButNotThePreview) {
  Begin(150);
  // Puts the game into the background, moves the wall clock on and brings the game back. Answers
  // how many seconds the duel's clock lost by that, without the test having to wait.
  auto leaveFor = [&](int seconds) {
    const int before = TimeKeeper::instance->timeTick;
    World::SetPaused(true);
    // The wall clock counts in microseconds, so 30 seconds are 30,000,000.
    WallClock::Set(WallClock::UtcMicroseconds() + seconds * 1'000'000LL);
    World::SetPaused(false);
    return before - TimeKeeper::instance->timeTick;
  };
  EXPECT_EQ(leaveFor(30), 0);
  // Coming back finds the game paused, and back has to close that before she can be dressed.
  ASSERT_TRUE(RunState::isGamePaused);
  game.Wait(0.5);
  game.PressBack();
  styling::DressEveryCanvas(game);
  styling::OpenPreview(game);
  // In the preview the time away is taken off in full, so leaving the game can't be used to gain
  // time.
  EXPECT_EQ(leaveFor(30), 30);
}

// The first opponent's sprites may still be loading when the second is prepared. Those that arrive
// late must be dropped, or the second would wear them.
TEST_F(Duel, ASecondOpponentKeepsNothingOfTheFirst) {
  Begin(150);
  GameDatas::BotLook[0] = {Table("dress_1"), Table("shoes_1")};
  BotPreLoaderAssets::InitBotPreLoaderAssets();
  GameDatas::BotLook[0] = {};
  BotPreLoaderAssets::InitBotPreLoaderAssets();
  // Gives the loads begun for the first opponent time to finish, which is when they would do harm.
  game.Wait(1);
  EXPECT_TRUE(BotPreLoaderAssets::Instance->botSpriteHolderList.empty());
  EXPECT_EQ(Qorv::GameManager::currentOpponentEvent->getDressIndex(MyGame::Category::Dress), 0);
}

// Follows the comparison from its start to the result, then opens the opponent's look and checks
// that the items listed are those she wears.
TEST_F(Duel, TwoTapsSkipToTheVerdictAndHerLookCanBeStudied) {
  Begin(150);
  styling::PlayToTheEnd(game);
  const HeardReports reports;
  WaitUntilShown("Main/Skip");
  game.Tap("Main/Skip");
  game.Wait(1.2);
  EXPECT_TRUE(game.IsShown("BotBand"));
  game.Tap("Main/Skip");
  game.Wait(8);
  EXPECT_EQ(game.TextOf("PlayerScore/Points"), std::to_string(LevelStars(GameDatas::myCurrentScore)));
  EXPECT_EQ(game.TextOf("BotScore/Points"), std::to_string(LevelStars(GameDatas::botScore)));
  EXPECT_EQ(game.TextOf("BotScore/Name"), Qorv::GameManager::opponentName);
  // Counts in stars and not in points, as the screen does. With 9 stars against 7 it is -2 and the
  // player wins; with 7 against 8 it is 1 and the title says how close it was.
  const int behind = LevelStars(GameDatas::botScore) - LevelStars(GameDatas::myCurrentScore);
  EXPECT_EQ(game.IsShown("PlayerScore/Crown"), behind < 0);
  EXPECT_EQ(game.TextOf("Title"), behind < 0 ? "You win!" : behind == 1 ? "So close!" : "Not this time");
  EXPECT_EQ(reports.Count("compare_screen", "final screen"), 1);

  // The full view has two ways out, its button and back, and it must open again after the first.
  game.Tap("BotFullView");
  game.Tap("CloseFullView");
  game.Tap("BotFullView");
  game.PressBack();
  game.Tap("BotItems");
  game.Wait(1);
  const std::vector<BuyBotLook*> tiles = Object::FindAll<BuyBotLook>();
  ASSERT_GE(tiles.size(), 2u);
  const auto models = Object::FindAll<CharacterModel>();
  // Takes the first model that isn't the player's. The result is used unchecked, so the opponent
  // must be on the stage by now.
  const CharacterModel& rival = **std::ranges::find(models, false, &CharacterModel::IsPlayer);
  for (const BuyBotLook* tile : tiles) {
    EXPECT_EQ(tile->itemImage->GetSprite()->name, BuyBotLook::ThumbnailName(tile->itemId));
    const auto category = MyGame::GameVariables::GetCategoryFromItemName(tile->itemId);
    SpriteRenderer* layer = rival.GetRendererForCategory(category, tile->itemId);
    // An item may have no layer on the model. Where there is one, it has to wear exactly the item
    // on the tile.
    EXPECT_TRUE(!layer || ItemOn(layer) == tile->itemId) << tile->itemId;
  }
  game.Tap("Items/Item");
  EXPECT_TRUE(game.IsShown("Free/Note"));
  // The first press closes the item's note and the second the list, which uncovers Next.
  for (int press = 0; press < 2; ++press) {
    game.PressBack();
    game.Wait(0.2);
  }
  game.Tap("Buttons/Next");
  game.WaitFor([] { return journey::IsAt("ScoreScene"); }, 1);
}

// Levels out what the looks can earn, so that the result hangs on how a near tie is decided. The
// report must name the same winner as the scores.
TEST_F(Duel, WithEqualLooksIsWonAlsoInTheReports) {
  QorvPlugin::ScoreData& points = Qorv::GameManager::scoringMP->scoreData;
  // Writes into the game's own scoring data: the target and the range are carried over, and the
  // other fields fall back to their defaults.
  points = {.topScoreTarget = points.topScoreTarget, .levelNumberRange = points.levelNumberRange};
  StaticTables::Get().botScores.assign(1, 1);
  Begin(150);
  const HeardReports reports;
  styling::PlayToTheEnd(game);
  EXPECT_GT(GameDatas::myCurrentScore, GameDatas::botScore);
  EXPECT_EQ(reports.Count("submit_level", "win"), 1);
}

// The card with the opponent may be opened during the duel, but it doesn't stop the clock. When
// the time runs out it has to make way for the decision.
TEST_F(Duel, TheCardTellsTheTimeAndLeavesItRunning) {
  Saved::FTUE_LEVEL_CR_DESC_SHOWN = 1;
  Begin(6);
  game.Wait(2.5);
  game.Tap("Header/Message");
  game.Wait(1);
  EXPECT_EQ(game.TextOf("RivalName"), Qorv::GameManager::opponentName);
  // Of 6 seconds about 2.5 are gone when the card is opened, so it must say 3.
  EXPECT_NE(game.TextOf("TimeLeft").find("3"), std::string::npos);
  game.Tap("Main/Cool");
  game.Wait(0.3);
  EXPECT_LE(TimeKeeper::instance->timeTick, 3);

  game.Tap("Header/Message");
  WaitUntilShown("TimeOut");
  EXPECT_FALSE(game.IsShown("RivalName"));
  // The tap itself is the check: it would fail if the card still covered the button.
  game.Tap("BuyTime");
}

// Both sides build their look with a camera of their own. Companion, filter and pose must belong
// to that side, and the models must stand as mirror images.
TEST_F(Duel, EachSideBringsItsOwnCompanionAndFilter) {
  Begin(150, styling::LevelWith(MyGame::Category::Companion, GameMode::Multiplayer));
  styling::PlayToTheEnd(game);
  WaitUntilShown("Buttons/Next", 30);
  float between = 0;  // the models, who stand in the middle of the screen
  for (const LookStage* stage : Object::FindAll<LookStage>()) {
    SCOPED_TRACE(stage->isPlayer ? "the player" : "the opponent");
    // Adds up where the models stand across the screen. Mirrored places make up the full width: on
    // 1000 pixels, 300 and 700 do.
    between += stage->camera->WorldToScreen(stage->Model().GetObject()->WorldPosition()).x;
    EXPECT_TRUE(stage->companion->sprite && stage->companion->IsActiveAndEnabled());
    EXPECT_TRUE(stage->camera->Get<PhotoFilters::FilterEffect>()->IsFiltered());
    // The dress is drawn for a certain pose of the body, and a different one would not fit over
    // it.
    EXPECT_EQ(PoseOf(*stage->Model().dress), PoseOf(*stage->Model().body));
  }
  EXPECT_NEAR(between, Screen::Size().x, 2) << "one mirrors the other";
}

// Each duel has three opponents, of whom one comes.
TEST_F(Duel, OpponentsGrowEvenly) {
  // Scores are divided by ten to give stars, and the bounds are widened by 0.8 on both sides. At
  // position 0 anything between 2.7 and 7.3 passes, whichever opponent comes.
  for (const auto [position, weakest, best] : {std::tuple(0, 3.5, 6.5), {86, 5.8, 8.9}, {169, 8.1, 9.5}}) {
    styling::OpenLevel(game, position, GameMode::Multiplayer);
    const float stars = ScoreCalculator::CalculateScoreV2(true, false) / 10;
    EXPECT_TRUE(stars > weakest - 0.8 && stars < best + 0.8) << "level " << position + 1 << ": " << stars;
  }
}

// Opens the level without Begin, as that would wait for the tip of the duel's clock, which must
// not appear here.
TEST_F(Duel, ATimedLevelHasOnlyItsOwnClock) {
  Saved::MultiPlayerLevelsPlayed = 1;
  styling::OpenLevel(game, styling::LevelOf(MyGame::LevelType::RudeDiza, GameMode::Multiplayer),
                     GameMode::Multiplayer);
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("Digits") || game.IsShown("TimerTutorial"));
  styling::PlayToTheEnd(game);
  WaitUntilShown("Buttons/Next", 30);
}

// After the comparison a make-up level goes on to the make-over, and the score comes after that.
// The player's model must still be dressed there.
TEST_F(Duel, AMakeUpLevelEndsWithTheMakeOver) {
  Begin(150, styling::LevelOf(MyGame::LevelType::Makeup, GameMode::Multiplayer));
  styling::PlayToTheEnd(game);
  WaitUntilShown("Buttons/Next", 30);
  game.Tap("Buttons/Next");
  WaitUntilShown("Continue");
  EXPECT_TRUE(std::ranges::any_of(Object::FindAll<CharacterModel>(),
                                  [](auto* model) { return model->IsPlayer && model->dress->sprite; }));
  game.Tap("Continue");
  game.WaitFor([] { return journey::IsAt("ScoreScene"); }, 1);
}
