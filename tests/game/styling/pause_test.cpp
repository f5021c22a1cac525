// The pause, the back key, and the ways out of a level.
#include <gtest/gtest.h>

#include "engine/audio/sound_source.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/character/character_model.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/saved.h"
#include "game/services/settings/settings.h"
#include "game/services/sound/sound_manager.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "tests/support/journey.h"
#include "tests/support/reports.h"
#include "tests/support/styling.h"

using namespace engine;
using MyGame::Category;

namespace {

// Levels are paused, left, replayed or run out of time here, and the tests follow which window the
// back key reaches, whether the pause holds and where each exit leads. The helpers tap or press
// back and then wait briefly, so windows have time to open or close before the next step. Tests
// that need the first moment after a tap call the game directly. The network, coins and saved
// settings are set by the test just before the step that depends on them.
class Pause : public testing::Test {
 protected:
  void TearDown() override { EXPECT_EQ(game.Errors(), ""); }
  void Tap(const std::string& button) {
    game.Tap(button);
    game.Wait(0.4);
  }
  void Back() {
    game.PressBack();
    game.Wait(0.5);
  }
  // The exit is the name of a button in the pause menu, so "Replay" taps Menu/Replay and then
  // confirms. The header must be within reach when this is called, and the new scene may still be
  // loading when it returns.
  void Leave(const std::string& exit) {
    Tap("Header/Pause");
    Tap("Menu/" + exit);
    Tap("Yes");
  }
  // The length is saved before the level opens, so that this duel's clock can take it up. The
  // tutorial is closed here so that it does not cover the tests' own taps.
  void BeginDuel(int seconds) {
    styling::Arrive(game);
    Saved::MultiplayerTimer = seconds;
    styling::OpenLevel(game, 0, GameMode::Multiplayer);
    game.Wait(2);
    Tap("TimerTutorial/Panel/Ok");
  }

  Playtest game;
};

}  // namespace

TEST_F(Pause, TheBackKeyClosesOneThingAtATime) {
  styling::OpenLevel(game, 0);
  const HeardReports reports;
  Tap("Header/Message");
  game.Wait(2);
  Back();
  EXPECT_FALSE(game.IsShown("Paused")) << "the level's card was open";

  Back();
  EXPECT_TRUE(RunState::isGamePaused);
  Tap("Menu/Home");
  // With the question about leaving on top, the key closes just that and the game stays paused.
  // The next press closes the menu and resumes.
  Back();
  EXPECT_TRUE(game.IsShown("Menu/Resume") && !game.IsShown("AskHome"));
  EXPECT_TRUE(RunState::isGamePaused);
  EXPECT_EQ(reports.Count("display_abandon_level_popup", "close_device_back_button"), 1);
  Back();
  EXPECT_FALSE(RunState::isGamePaused || game.IsShown("Paused"));

  styling::DressEveryCanvas(game);
  styling::OpenPreview(game);
  Tap("Preview/Share");
  Back();
  EXPECT_TRUE(game.IsShown("Preview") && !game.IsShown("SharePanel"));
  Back();
  EXPECT_FALSE(game.IsShown("Preview") || game.IsShown("Paused"));
  EXPECT_TRUE(game.IsShown("LiveScore/Score"));
  // The card can be tapped only if the tray takes input again after the preview.
  styling::TapCard(game, 1);
}

TEST_F(Pause, MusicAndSettingsAgreeAndTheirHomeAsksFirst) {
  styling::OpenLevel(game, 0);
  Tap("Header/Pause");
  Tap("Menu/MusicRow/Music");
  EXPECT_FALSE(Saved::IsSoundOn);
  Tap("Menu/Settings");
  game.Wait(0.5);
  Back();
  EXPECT_FALSE(Scenes::IsOpen("Settings"));
  EXPECT_TRUE(game.IsShown("Menu/Resume")) << "the key was for the settings";

  Tap("Menu/Settings");
  game.Wait(0.5);
  // The pause menu has a Home of its own, so the button is searched for below the settings object
  // and tapped by its full path. The leading colons choose the global Settings over a class of
  // that name in the engine namespace.
  Tap(Object::FindAny<::Settings>()->GetObject()->FindDeep("Home")->Path());
  game.Wait(0.5);
  Tap("Yes");
  EXPECT_TRUE(journey::IsAt("MainMenu"));
  EXPECT_FALSE(RunState::isGamePaused);
}

TEST_F(Pause, BothSwitchesSilenceTheRecordThatPlays) {
  styling::OpenLevel(game, styling::LevelWith(Category::Music));
  styling::DismissTips(game);
  styling::OpenCanvas(game, Category::Music);
  styling::TapCard(game);
  game.Wait(1);
  const SoundSource& record = *InGameScript::instance->m_playerCharacter->music->Get<SoundSource>();
  // The record follows the switch while the game's own music stays paused in both positions.
  // Switching sound back on must not start the two together.
  auto hears = [&](bool music) {
    EXPECT_EQ(record.IsPlaying(), music);
    EXPECT_TRUE(SoundManager::Instance().isAudioPause()) << "the game's own music waits";
  };
  hears(true);
  Tap("Header/Pause");
  // The record is playing at this point, so the first tap must silence it and the second bring it
  // back. The loop value is the state expected after the tap.
  for (bool isOn : {false, true}) {
    Tap("Menu/MusicRow/Music");
    hears(isOn);
  }
  Tap("Menu/Settings");
  game.Wait(0.5);
  for (bool isOn : {false, true}) {
    Tap("Sound/Switch");
    hears(isOn);
  }
}

TEST_F(Pause, AReplayBeginsWithNothingOn) {
  styling::OpenLevel(game, 0);
  styling::TapCard(game);
  const Ref<InGameScript> firstTry = InGameScript::instance;
  const HeardReports reports;
  Leave("Replay");
  journey::PassTheCard(game);
  // A Ref turns false when its object is destroyed. Waiting for that, for a new instance and for
  // the loading scene to close keeps the checks below from reading the old try.
  game.WaitFor([&] { return !firstTry && InGameScript::instance && !Scenes::IsOpen("GameplayLoading"); });
  EXPECT_EQ(InGameScript::myEvent().getDressIndex(Category::Dress), 0);
  EXPECT_FALSE(RunState::isGamePaused);
  EXPECT_EQ(reports.Count("start_level", "pause_replay"), 1);
  const std::string dress = styling::TapCard(game, 1);
  // Wearing a card again shows that the new level works and is not merely empty.
  EXPECT_EQ(InGameScript::myEvent().GetOutfitID(Category::Dress), dress);

  Leave("Levels");
  EXPECT_TRUE(journey::IsAt("OfflineEventsLists"));
}

TEST_F(Pause, AReplayThatNeedsTheNetworkLeavesTheLevelPaused) {
  styling::OpenLevel(game, 0);
  styling::TapCard(game);
  // The network goes before Replay is confirmed, so the panel opens instead of a new level, and
  // the current one has to survive.
  Device::Facts().network = Reachability::None;
  const HeardReports reports;
  Leave("Replay");
  EXPECT_TRUE(game.IsShown("GracePlayPanel"));
  EXPECT_EQ(reports.Count("select_sp_level", "pause_replay"), 1);
  Back();
  EXPECT_TRUE(RunState::isGamePaused);
  Tap("Menu/Resume");
  EXPECT_TRUE(InGameScript::instance->IsGamePlayActive());
  // The dress chosen before the failed replay must still be on after resuming.
  EXPECT_GT(InGameScript::myEvent().getDressIndex(Category::Dress), 0);
}

TEST_F(Pause, ALevelCanBeLeftWhileItsArtIsStillComing) {
  // The level is left at once and then again after three frames, to catch the art at different
  // points of its loading.
  for (int frames : {0, 3}) {
    styling::OpenLevel(game, styling::LevelWith(Category::Music));
    InGameScript::instance->OpenSelectedCanvas(Category::Music);
    for (int i = 0; i < frames; ++i) game.Frame();
    // The game is used directly here, because the fixture's helpers wait after each step and the
    // art could arrive in that time.
    game.PressBack();
    game.Tap("Menu/Levels");
    game.Tap("Yes");
    // Art that arrives late finds its level gone. These seconds give it time to do so, and
    // TearDown reports any error it causes.
    game.Wait(3);
    EXPECT_TRUE(journey::IsAt("OfflineEventsLists"));
  }
}

TEST_F(Pause, TheClockOfADuelStandsUntilItsReplayBegins) {
  BeginDuel(100);
  game.Wait(3);
  Device::Facts().network = Reachability::None;
  Leave("Replay");
  // The time is noted with the replay refused and the game still paused. Three more seconds must
  // not change it.
  const int left = TimeKeeper::instance->GetTimeRemaining();
  Back();
  game.Wait(3);
  EXPECT_TRUE(game.IsShown("Menu/Resume"));
  EXPECT_EQ(TimeKeeper::instance->GetTimeRemaining(), left);

  Device::Facts().network = Reachability::Mobile;
  const Ref<InGameScript> firstTry = InGameScript::instance;
  Tap("Menu/Replay");
  Tap("Yes");
  game.Wait(2);
  const HeardReports reports;
  Back();  // cuts the search short
  EXPECT_EQ(reports.Count("display_level_info_popup", "ingame"), 1) << "closed over the last try";
  game.WaitFor([&] { return !firstTry && InGameScript::instance && !Scenes::IsOpen("GameplayLoading"); });
  const int full = TimeKeeper::instance->GetTimeRemaining();
  // About three seconds of the first try were played, so a fresh clock has to show more than the
  // time noted then. The check after it shows that this clock also runs.
  EXPECT_GT(full, left);
  game.Wait(3);
  EXPECT_LT(TimeKeeper::instance->GetTimeRemaining(), full);
  Leave("Levels");
  EXPECT_TRUE(journey::IsAt("OnlineEventsLists"));
}

TEST_F(Pause, TooFewCoinsForMoreTimeLeadToTheStoreAndBackToTheClock) {
  BeginDuel(3);
  // 30 coins do not cover the price of 50, so agreeing to buy time leads to the store.
  Saved::CoinBalance = 30;
  game.WaitFor([&] { return TimeKeeper::instance->timeOutPopup->IsActive(); });
  game.Wait(0.5);
  Tap(TimeKeeper::instance->BuyTimeButton->GetObject()->Path());
  EXPECT_EQ(game.TextOf("CoinsForTime/Panel/Text"), "50 coins buy you 60 more seconds.");
  Tap("Yes");
  game.Wait(0.5);
  ASSERT_TRUE(Scenes::IsOpen("Store"));
  Back();
  // Closing the store must uncover the window for the expired time, with neither the coin question
  // nor the pause menu left over it.
  EXPECT_FALSE(game.IsShown("CoinsForTime") || game.IsShown("Paused"));
  EXPECT_TRUE(TimeKeeper::instance->timeOutPopup->IsActive());
}

TEST_F(Pause, ADuelThatEndsAtTheShoesIsPicturedWithItsDress) {
  BeginDuel(40);
  styling::DressEveryCanvas(game);
  styling::OpenCanvas(game, Category::Shoes);
  const Ref<SpriteRenderer> dress = InGameScript::instance->m_playerCharacter->dress;
  while (!TimeKeeper::instance->timeOutPopup->IsActive()) game.Frame(0.25);
  game.Wait(0.5);
  // The shoes' canvas hides the dress. This must hold before the tap, or the check after it could
  // not show that submitting brings the dress back.
  ASSERT_FALSE(dress->IsEnabled());
  game.Tap(TimeKeeper::instance->submitButton->GetObject()->Path());
  // There is no wait after the tap: the dress has to be visible and fully opaque at once, not
  // fading in while the picture is taken.
  EXPECT_TRUE(dress->IsEnabled() && dress->color.a == 1);
}

TEST_F(Pause, AnIncompleteLookLeadsBackToATrayThatCanBeUsed) {
  styling::Arrive(game);
  Saved::PreviewGreyButtonActive = Tunables::DoneAfterAllCanvasesEnabled = 0;
  styling::OpenLevel(game, styling::LevelWith(Category::Filters));
  styling::OpenPreview(game);
  Tap("Choices/Submit");
  game.Wait(1);
  // Nothing has been put on in this level, so both mandatory pieces carry their mark.
  EXPECT_TRUE(game.IsShown("Mandatory/Dress/Missing") && game.IsShown("Mandatory/Shoes/Missing"));
  // One press closes the notice and the preview behind it, and the player stands at the trays
  // again.
  Back();
  EXPECT_FALSE(game.IsShown("Incomplete") || game.IsShown("Preview"));
  EXPECT_TRUE(game.IsShown("LiveScore/Score"));
  styling::OpenCanvas(game, Category::Shoes);
  EXPECT_TRUE(styling::TapCard(game).starts_with("shoes_"));
}
