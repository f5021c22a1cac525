// Spot the difference by touch, with its downloads and its editor.
#include "engine/core/json.h"
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "game/spot_the_difference/bundles/level_bundle_loader.h"
#include "game/spot_the_difference/levels/progression.h"
#include "tests/game/mini_games/player.h"
#include "tests/support/reports.h"

using namespace engine;
using namespace QorvPlugin::STD;
using Amounts = Payout::Amounts;

namespace {

constexpr const char* kServer = "*/std_levels/*";

// The pay is in coins alone, a fixed amount for each difference found.
Amounts For(int finds) { return {finds * LevelsConfig::Get().rewards.amount, 0}; }

// The path from "/pvw" on is looked up below the local server folder, whatever the host. An
// address without that part, or a file that is not there, throws instead of answering.
HttpAnswer FromTheServer(const HttpRequest& request) {
  return {.body = Files::ReadText(Places::Content() + "/server" +
                                  request.address.substr(request.address.find("/pvw")))
                      .value()};
}

}  // namespace

TEST(SpotTheDifference, AWonLevelPaysOnceAndLeadsToTheNext) {
  Playtest game;
  ComeHome(game);
  OpenTheDifferences(game);
  FindDifferences(game, 0, 2);
  // The same two again: they must neither count twice nor cost a life.
  FindDifferences(game, 0, 2);
  game.Wait(1.5);
  EXPECT_EQ(game.TextOf("Found"), "2/5");
  EXPECT_EQ(game.TextOf("Lives"), "3");
  FindDifferences(game, 2, 5);
  // The fifth find has already moved the saved level to 2. A skip that still worked would make it
  // 3.
  game.Tap("Play/Skip");
  WaitForTheResult(game);
  EXPECT_EQ(CurrentLevel(), 2) << "a skip after the end skips nothing";
  // The video doubles the pay of five finds to ten. The next level adds five more, which makes the
  // 15 below.
  Watch(game, "Double");
  game.Wait(3);
  EXPECT_EQ(Gained(), For(10));

  Open(game, "Next");
  EXPECT_EQ(game.TextOf("Status/Level"), "Level 2");
  FindDifferences(game, 0, 5);
  WaitForTheResult(game);
  game.Tap("Collect");
  game.Wait(0.2);
  // Going back while the coins are being collected must not pay a second time or lose them.
  game.PressBack();
  game.Wait(4);
  EXPECT_EQ(Gained(), For(15));
  EXPECT_FALSE(Scenes::IsOpen("STD_Gameplay"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(SpotTheDifference, ALostLevelIsPlayedAgainOrGoesOnForAVideo) {
  Playtest game;
  ComeHome(game);
  OpenTheDifferences(game);
  TapInVain(game, 1);
  // Falls on the mark of the tap before, so two taps cost one life: 3 becomes 2.
  TapInVain(game, 1);
  EXPECT_EQ(game.TextOf("Lives"), "2") << "a mark that still shows costs nothing";
  TapInVain(game, 3);
  WaitForTheResult(game);
  EXPECT_FALSE(game.IsShown("Collect"));
  EXPECT_EQ(CurrentLevel(), 1);

  Open(game, "Again");
  FindDifferences(game, 0, 2);
  TapInVain(game, 3);
  WaitForTheResult(game);
  // After this loss, with two finds, the saved level has moved on to 2. The video for more lives
  // brings the player back, and the level with them.
  EXPECT_EQ(CurrentLevel(), 2);
  Watch(game, "MoreLives");
  EXPECT_EQ(CurrentLevel(), 1);
  FindDifferences(game, 2, 3);
  // One miss is enough now. The three finds, two before the video and one after it, are paid once.
  TapInVain(game, 1);
  WaitForTheResult(game);
  game.Tap("Leave");
  game.Wait(4);
  EXPECT_EQ(Gained(), For(3));
  EXPECT_FALSE(Scenes::IsOpen("STD_Gameplay"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(SpotTheDifference, ALevelLostWhileASkipIsOnItsWayIsPlayedAgainWithItsOwnPictures) {
  Playtest game;
  ComeHome(game);
  // Level 41 is not on the device, so a skip from 40 needs the server.
  ResetLevel(40);
  OpenTheDifferences(game);
  TapInVain(game, 2);
  game.Wait(1.5);
  Device::Facts().network = Reachability::None;
  game.Tap("Play/Skip");
  // The third miss ends the level while the skip is still waiting for the network. When the
  // download then comes through, it must not swap the pictures or the number of the level that is
  // played again.
  TapInVain(game, 1);
  Http::Fake(kServer, FromTheServer);
  Device::Facts().network = Reachability::LocalNetwork;
  game.Wait(2);
  WaitForTheResult(game);
  Open(game, "Again");
  EXPECT_EQ(game.TextOf("Status/Level"), "Level 40");
  FindDifferences(game, 0, 1);
  EXPECT_EQ(game.Errors(), "");
}

TEST(SpotTheDifference, AKillBeforeTheClaimLosesNothing) {
  const std::string folder = Places::Persistent() + "/player";
  journey::InAnEarlierRun(folder, [](Playtest& game) {
    ComeHome(game);
    OpenTheDifferences(game);
    // The level is won, but the run ends before anything is collected. The next start has to pay
    // it.
    FindDifferences(game, 0, 5);
  });
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  EXPECT_EQ(Gained(), For(5));
  EXPECT_EQ(CurrentLevel(), 2);
}

TEST(SpotTheDifference, HintsAtOneDifferenceAtATimeAndAsksBeforeLeavingForTheHub) {
  Playtest game;
  ComeHome(game);
  OpenTheHub(game);
  Open(game, "spot_the_difference/Play");
  for (int popup = 0; popup < 2; ++popup) {
    game.PressBack();
    game.Wait(0.8);
  }
  game.Tap("Play/Hint");
  // While one difference glows, a second hint offers a video and does not light up another.
  game.Tap("Play/Hint");
  EXPECT_TRUE(game.IsShown("Image_B/Spot_0/Glow") && game.IsShown("ForVideo"));
  EXPECT_FALSE(game.IsShown("Image_B/Spot_1/Glow"));
  FindDifferences(game, 0, 1);
  game.Tap("Play/Hint");
  EXPECT_TRUE(game.IsShown("Image_A/Spot_1/Glow"));

  game.PressBack();
  game.Wait(0.6);
  Open(game, "DontGiveUp/Panel/Yes");
  EXPECT_FALSE(Scenes::IsOpen("STD_Gameplay"));
  EXPECT_TRUE(Scenes::IsOpen("MiniGameLevelSelect"));

  Open(game, "spot_the_difference/Play");
  FindDifferences(game, 0, 5);
  WaitForTheResult(game);
  game.Tap("Leave");
  game.Wait(4);
  // Five and not six: the find in the round that was left above pays nothing.
  EXPECT_EQ(Gained(), For(5));
  Open(game, "spin_wheel/Play");
}

TEST(SpotTheDifference, KeepsItsPicturesUntilADownloadHasArrivedWhole) {
  Playtest game;
  ComeHome(game);
  const HeardReports reports;
  ResetLevel(40);
  OpenTheDifferences(game);
  // After each failed download the old level must still be playable, with its picture in place and
  // not just its number.
  const auto expectNoNewLevel = [&] {
    EXPECT_EQ(CurrentLevel(), 40);
    EXPECT_TRUE(GameplayHandler::Instance->imageA->GetSprite());
  };

  Http::Fake(kServer, {.body = "no bundle"});
  Open(game, "Play/Skip");
  EXPECT_TRUE(game.HasLogged("Hash mismatch for std_level_41"));
  expectNoNewLevel();

  Http::Fake(kServer, {.delay = 60});
  Open(game, "Failed/Retry");
  Open(game, "Fetching/Cancel");
  expectNoNewLevel();
  Open(game, "Play/Skip");
  // The answer would take 60 seconds. By now the game has given up by itself, which leaves the
  // Retry button used below.
  game.Wait(11);
  expectNoNewLevel();

  // A damaged file under the right name must not be taken for the level, nor stand in the way of
  // the good download.
  Files::Write(Places::Persistent() + "/STD_Levels/std_level_41", "a damaged copy");
  Http::Fake(kServer, FromTheServer);
  Open(game, "Failed/Retry");
  EXPECT_EQ(game.TextOf("Status/Level"), "Level 41");

  // The next one was copied meanwhile.
  Http::Fake(kServer, {.status = 404});
  Open(game, "Play/Skip");
  EXPECT_EQ(game.TextOf("Status/Level"), "Level 42");
  EXPECT_EQ(game.Errors(), "");
}

TEST(SpotTheDifference, APlayerWithoutAServerCanStartOver) {
  Playtest game;
  ComeHome(game);
  ResetLevel(41);
  journey::TapTile(game, "tile_spot_it");
  game.Wait(0.8);
  for (const char* button : {"Failed/StartOver", "HowToPlay/Panel/Go", "SkipLevel/Ok"}) Open(game, button);
  EXPECT_EQ(game.TextOf("Status/Level"), "Level 1");

  // Level 40 has no successor on the device, so a skip and a win both end at the failed download
  // and both must offer the way back to level 1.
  for (bool isSkipped : {true, false}) {
    GameplayHandler::Instance->StartLevel(40);
    game.Wait(0.6);
    if (!isSkipped) {
      FindDifferences(game, 0, GameplayHandler::Instance->GetMaxDifference());
      WaitForTheResult(game);
      game.Tap("Collect");
      game.Wait(3);
    }
    Open(game, isSkipped ? "Play/Skip" : "Next");
    Open(game, "Failed/StartOver");
    EXPECT_EQ(game.TextOf("Status/Level"), "Level 1");
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST(SpotTheDifference, WaitsForTheNetworkOnlyWhileItSaysSo) {
  Playtest game;
  ComeHome(game);
  OpenTheDifferences(game);
  // Closing the message gives up the skip, so the level stays 1 when the network returns. With the
  // message left open the same return completes the skip. The closed case goes first because it
  // leaves the level unchanged.
  for (bool isClosed : {true, false}) {
    Device::Facts().network = Reachability::None;
    game.Tap("Play/Skip");
    game.Wait(1.2);
    if (isClosed) Open(game, "NoInternetDownloadContent/Ok");
    Device::Facts().network = Reachability::LocalNetwork;
    game.Wait(2);
    EXPECT_EQ(CurrentLevel(), isClosed ? 1 : 2);
  }
  FindDifferences(game, 0, 1);
  EXPECT_EQ(GameplayHandler::Instance->GetFoundCount(), 1);
}

TEST(SpotTheDifference, ASkipRightAfterAPopupLeadsToALevelThatTakesTaps) {
  Playtest game;
  ComeHome(game);
  OpenTheDifferences(game);
  game.Tap("Play/Help");
  game.Wait(0.6);
  game.Tap("HowToPlay/Panel/Go");
  // The skip comes in the first moment after the panel has gone, when a leftover of the popup
  // could still swallow the taps on the new level.
  game.WaitFor([&] { return !game.IsShown("HowToPlay/Panel"); });
  game.Tap("Play/Skip");
  game.Wait(1);
  EXPECT_EQ(CurrentLevel(), 2);
  FindDifferences(game, 0, 1);
  EXPECT_EQ(GameplayHandler::Instance->GetFoundCount(), 1);
}

TEST(SpotTheDifference, TheWordAboutSkippingGoesWithTheFirstFindWhichCounts) {
  Playtest game;
  ComeHome(game);
  journey::TapTile(game, "tile_spot_it");
  game.Wait(0.8);
  Open(game, "HowToPlay/Panel/Go");
  game.Wait(0.6);
  ASSERT_TRUE(game.IsShown("SkipLevel"));
  FindDifferences(game, 0, 1);
  // The tap that closes the message also has to reach the picture below it.
  EXPECT_EQ(GameplayHandler::Instance->GetFoundCount(), 1);
  EXPECT_FALSE(game.IsShown("SkipLevel"));
}

TEST(SpotTheDifference, BeginsAnewAfterTheLastLevel) {
  Playtest game;
  ComeHome(game);
  Http::Fake(kServer, FromTheServer);
  ResetLevel(50);
  OpenTheDifferences(game);
  Open(game, "Play/Skip");
  EXPECT_EQ(game.TextOf("Status/Level"), "Level 1");
  // A reference, so the last check sees what UpdateTotalLevels changes: with 60 levels instead of
  // 50 there are new ones to play, and the flag falls.
  const Progression& saved = SavedRecords::PlayerState().spotTheDifferenceProgress;
  EXPECT_TRUE(saved.allLevelPlayed);
  UpdateTotalLevels(60);
  EXPECT_FALSE(saved.allLevelPlayed);
}

TEST(SpotTheDifference, EveryDifferenceOfEveryLevelCanBeTapped) {
  Playtest game;
  const auto manifest = LevelBundleManifest::Load("std_levels_manifest_android.json");
  ASSERT_EQ(LevelsConfig::Get().levelInfo.Count(), 50);
  for (const Level& level : LevelsConfig::Get().levelInfo.levels) {
    const LevelBundleEntry* entry = manifest.Find(level.level);
    ASSERT_TRUE(entry);
    // Shipped pictures are checked against the manifest here. The others would have to come from
    // the server.
    if (entry->isLocal) EXPECT_TRUE(entry->Matches(Files::Read(entry->ShippedPath()).value()));
    for (std::size_t id = 0; id < level.spotInfos.size(); ++id) {
      // A tap on the middle of a spot must find that spot and not a neighbour that overlaps it.
      // Positions count from the centre of the picture, so each axis runs from minus half its size
      // to plus half.
      EXPECT_EQ(level.SpotAt(level.spotInfos[id].position), id) << level.level;
      EXPECT_TRUE((Box{-kPictureSize / 2.f, kPictureSize / 2.f}.Contains(level.spotInfos[id].position)));
    }
  }
}

TEST(SpotTheDifference, TheEditorWritesWhatTheGameReads) {
  Playtest game("STD_LevelEditor");
  game.Wait(0.2);
  const std::vector<SpotInfo> before = LevelsConfig::Get().levelInfo.levels[0].spotInfos;
  game.Tap("SpotPos_1");
  game.Tap("Remove");
  game.Tap("Add");
  game.Tap("Remove");  // one that was never saved
  // Eight more on top of the four that are left would be twelve, but the editor stops at ten.
  for (int i = 0; i < 8; ++i) game.Tap("Add");
  EXPECT_EQ(game.TextOf("Count"), "SPOT COUNT : 10");
  // Drags the newest spot, which lies in the centre, by a fifth of the picture's width. That is
  // the 2 expected for after[9].
  game.DragAt(PointOf("Image_A", {0.5f, 0.5f}), PointOf("Image_A", {0.7f, 0.5f}));
  // Going from the first level to the one before wraps around to the last. It also saves, as the
  // file is read below without another step.
  game.Tap("Previous");
  EXPECT_EQ(game.TextOf("Editor/Number"), "LEVEL : 50");

  const auto written = FromJson<LevelsConfig>(
      Files::ReadText(Places::Persistent() + "/SpotTheDifference_LevelsConfig.json").value());
  const std::vector<SpotInfo>& after = written.levelInfo.levels[0].spotInfos;
  ASSERT_EQ(after.size(), 10u);
  // Spot 1 was removed, so the one after it has moved up into its place.
  EXPECT_EQ(after[1].position, before[2].position);
  EXPECT_NEAR(after[9].position.x, 2, 0.05);
  EXPECT_EQ(game.Errors(), "");
}
