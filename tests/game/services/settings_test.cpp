/*
 * Operates the settings screen with taps and the back key, and checks which layers close and which
 * choices are saved. The cases share a fixture that opens the settings on top of a bare home
 * screen. Waits follow most taps so that a panel can open or close before the next step.
 */
#include "game/services/settings/settings.h"

#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "engine/ui/label.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/texts/text_localization.h"
#include "game/persistence/saved.h"
#include "game/ui/motion/hand_click.h"

using namespace engine;
using MyGame::Languages;

namespace {

// The settings over a home screen without anything on it.
struct OpenSettings : Playtest {
  // The home screen has to be defined before it is loaded, and the loader has to exist before it
  // opens the settings. The user ID is set early because a later case copies it from the screen.
  OpenSettings() {
    Scenes::Define("MainMenu", [] { Object::Make("Home"); });
    TextLocalization::Init();
    TextLocalization::SelectLanguage("English");
    RunState::FirebaseUserID = "7f3a";
    Load("MainMenu");
    Object::Make("Loader")->Add<LevelLoader>();
    Object::Make("BackKey")->Add<BackButtonScript>();
    LevelLoader::LoadLevelAdditive("Settings");
    Wait(1);
  }
};

TEST(SettingsScreen, AnotherLanguageIsConfirmedFirst) {
  OpenSettings game;
  game.Tap("Panel/Language");
  game.Wait(1);
  game.Tap("Buttons/German");
  game.Wait(1);
  game.Tap("Question/No");
  game.Wait(1);
  EXPECT_EQ(Saved::CurrentLanguage, Languages::English);

  // The same button works again after a No, so refusing leaves the list of languages open.
  game.Tap("Buttons/German");
  game.Wait(1);
  game.Tap("Question/Yes");
  game.Wait(0.5);
  EXPECT_EQ(Saved::CurrentLanguage, Languages::German);
  EXPECT_EQ(TextLocalization::Get("home_button"), "Start");
  EXPECT_FALSE(Scenes::IsOpen("Settings"));  // the home screen was loaded anew
  EXPECT_EQ(game.Errors(), "");
}

TEST(SettingsScreen, TheBackKeyClosesOneLayerAfterTheOther) {
  OpenSettings game;
  game.Tap("Panel/Language");
  game.Wait(1);
  game.PressBack();
  game.Wait(1);
  EXPECT_FALSE(game.IsShown("Languages"));
  EXPECT_TRUE(Scenes::IsOpen("Settings"));
  game.PressBack();
  game.Wait(1);
  EXPECT_FALSE(Scenes::IsOpen("Settings"));
}

// The flag is set before the fixture is built, because its constructor already opens the screen.
// The leading colons pick the game's global Settings, not a name from the engine.
TEST(SettingsScreen, AHandGoesOnPointingAtTheSidesUntilOneIsChosen) {
  ::Settings::isPanelShiftHinted = true;
  OpenSettings game;
  int taps = 0;
  HandClick::OnCompleteEvent.Add([&] { ++taps; });
  game.Wait(5);
  // One completed tap would not show that the hand repeats, so at least two are expected.
  EXPECT_GE(taps, 2);
  game.Tap("Rail/Right");
  EXPECT_FALSE(game.IsShown("Panel/Hand"));
  EXPECT_EQ(game.Errors(), "");
}

TEST(SettingsScreen, WhatThePlayerSetsIsKept) {
  OpenSettings game;
  game.Tap("Sound/Switch");
  EXPECT_FALSE(Saved::IsSoundOn);
  game.Tap("Rail/Right");
  EXPECT_TRUE(Saved::ToggleCanvasPanelShift);
  game.Tap("Rail/Left");
  // Left was the last choice and stored false. The remote value may not replace it.
  TrayRules::ApplyCanvasPanelShiftFromRemote();
  EXPECT_FALSE(Saved::ToggleCanvasPanelShift) << "the remote side counts until she has chosen";
  game.Tap("Copy");
  EXPECT_EQ(Device::Clipboard(), "7f3a");
  EXPECT_EQ(game.Errors(), "");
}

}  // namespace
