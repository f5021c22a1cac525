/*
 * Checks that GoTo leads to the right scene from wherever the player is: from home, through the
 * hub of mini games, out of a running level after a question, and past screens that lie over
 * others. The last test reaches it from the on-click text of a layout. Each test first brings the
 * game into a known state, then calls GoTo and lets time pass, because scenes open over several
 * frames. The outcome is read from the scenes that are open or the elements that are shown, and
 * the error log has to stay empty where it is checked.
 */
#include <gtest/gtest.h>

#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/scene/scenes.h"
#include "game/economy/gifts/reward_system.h"
#include "game/foundation/scenes/go.h"
#include "game/mini_games/hub/mini_game_level_select.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;

TEST(Door, EveryPlaceOpensFromHomeAndFromElsewhere) {
  struct Case {
    Place place;
    const char* scene;
  };
  using enum Place;
  // Several places share a scene, such as style_events and winners, so this table proves which
  // scene opens but not which part of it is shown.
  const Case cases[] = {{style_diary, "OfflineEventsLists"},
                        {style_events, "OnlineEventsLists"},
                        {winners, "OnlineEventsLists"},
                        {special_events, "SpecialEvents"},
                        {special_event_levels, "SpecialEvents"},
                        {wedding_treats, "VuvudorEdadeEvents"},
                        {zozivud_uruzid, "VuvudorEdadeEvents"},
                        {special_challenge, "SpecialChallenge"},
                        {special_challenge_levels, "SpecialChallenge"},
                        {make_your_dress, "MainMenu"},  // explains itself first
                        {free_rewards, "MiniGameLevelSelect"},
                        {spin_wheel, "SpinWheel"},
                        {scratch_card, "ScratchCard"},
                        {spot_the_difference, "STD_Gameplay"},
                        {word_connect, "WordConnect"},
                        {special_gift, "Rewards"},
                        {surprise_gift, "Rewards"},
                        {reward_streak, "RewardStreak"},
                        {store, "Store"},
                        {settings, "Settings"},
                        {tutorial, "Tutorial"},
                        {profile, "Profile"},
                        {gifts, "Rewards"},
                        {feedback, "PopUp"},
                        {follow_us, "PopUp"},
                        {home, "MainMenu"}};
  const std::string folder = Places::Persistent() + "/player";
  // The advanced player is made in a run of its own that leaves its state in the folder. The new
  // game is then pointed at that folder and started again so that it reads the state.
  journey::InAnEarlierRun(folder, journey::BecomeAdvanced);
  Playtest game;
  Places::Use(folder);
  journey::StartAgain(game);
  for (Place start : {home, style_diary})
    for (const auto& [place, scene] : cases) {
      SCOPED_TRACE(std::string(NameOf(place)) + " from " + std::string(NameOf(start)));
      GoStraightTo(start);
      game.Wait(1);
      GoTo(place);
      // Waits up to 40 times 0.25 s, which is 10 s, and goes on either way. The check below then
      // reports the failure together with the trace, and the remaining places still get their
      // turn.
      for (int tries = 0; tries < 40 && !Scenes::IsOpen(scene); ++tries) game.Wait(0.25);
      // Errors that come up just after the scene has opened are still caught by the check of the
      // log.
      game.Wait(0.5);
      EXPECT_TRUE(Scenes::IsOpen(scene));
      EXPECT_EQ(Playtest::Errors(), "");
      // Empties the log, so that an error counts against the place that caused it and not against
      // all that follow.
      Playtest::ForgetLog();
    }
}

TEST(Door, AGameThatTheHubOpensByItselfLeadsBackToTheHub) {
  Playtest game;
  journey::PlayFirstRun(game);
  // The hub opens first and then starts the wheel by itself, so the hub must be what remains once
  // the wheel is closed.
  GoTo(Place::free_rewards, {.then = Place::spin_wheel});
  for (int tries = 0; tries < 40 && !Scenes::IsOpen("SpinWheel"); ++tries) game.Wait(0.25);
  ASSERT_TRUE(Scenes::IsOpen("SpinWheel"));
  MiniGameLevelSelect::ExitOpenedMiniGame("SpinWheel");
  game.Wait(0.5);
  EXPECT_FALSE(Scenes::IsOpen("SpinWheel"));
  EXPECT_TRUE(Scenes::IsOpen("MiniGameLevelSelect"));
}

TEST(Door, AGiftThatIsNotDueStaysInItsSlotOfTheHub) {
  Playtest game;
  journey::PlayFirstRun(game);
  for (bool isDue : {true, false}) {
    // The first round runs with the gift due. Resetting the timer makes it wait again, so in the
    // second round the hub must open without the Rewards scene.
    if (!isDue) RewardSystem::instance->ResetTimer();
    GoTo(Place::free_rewards, {.then = Place::special_gift});
    game.Wait(2);
    EXPECT_EQ(Scenes::IsOpen("Rewards"), isDue);
    // Goes back until the hub is closed, however many screens lie over it, so that the next round
    // starts without it.
    for (; Scenes::IsOpen("MiniGameLevelSelect"); game.Wait(0.6)) game.PressBack();
  }
}

TEST(Door, OutOfALevelAYesLeadsToThePlaceThatWasAskedFor) {
  struct Case {
    Place place;
    const char *scene, *shown;
  };
  using enum Place;
  Playtest game;
  styling::Arrive(game);
  for (const auto& [place, scene, shown] : {Case{style_events, "OnlineEventsLists", "Levels"},
                                            {special_challenge, "SpecialChallenge", "Chapters"},
                                            {catalogue, "MainMenu", "CatalogFTUEPopup"},
                                            {home, "MainMenu", "Dock"}}) {
    SCOPED_TRACE(NameOf(place));
    styling::OpenLevel(game, 0);
    GoTo(place);
    game.Wait(0.4);
    EXPECT_EQ(game.TextOf("AskHome/Panel/Head/Title"), "Leave the level?");
    // "No" keeps the player in the level with its menu open, which is why Resume has to follow
    // before the level runs again.
    game.Tap("No");
    game.Tap("Menu/Resume");
    game.Wait(1);
    ASSERT_TRUE(journey::IsAt("Ingame"));
    // Asking a second time shows that the earlier "No" has neither kept the request waiting nor
    // silenced the question.
    GoTo(place);
    game.Wait(0.4);
    game.Tap("Yes");
    // The scene alone would not do: catalogue and home both lead to MainMenu and differ only in
    // what is shown there.
    game.WaitFor([&] { return journey::IsAt(scene) && game.IsShown(shown); });
  }
  EXPECT_EQ(game.Errors(), "");
}

TEST(Door, WhatLiesOverAScreenMakesWayForWhatThatShows) {
  struct Case {
    Place over, place;
    const char* shown;
  };
  using enum Place;
  Playtest game;
  styling::Arrive(game);
  for (const auto& [over, place, shown] : {Case{profile, make_your_dress, "DesignPages"},
                                           {store, catalogue, "CatalogFTUEPopup"},
                                           {free_rewards, daily_reward, "DailyReward"}}) {
    SCOPED_TRACE(NameOf(place));
    // Each round starts from home, so that nothing left by the round before lies over the screen.
    GoStraightTo(home);
    game.Wait(2);
    GoTo(over);
    game.Wait(1.5);
    GoTo(place);
    game.Wait(3);
    EXPECT_FALSE(Scenes::IsOpen("Profile") || Scenes::IsOpen("Store") ||
                 Scenes::IsOpen("MiniGameLevelSelect"));
    // The last column names an element in some cases and may name a scene in others, so either is
    // accepted.
    EXPECT_TRUE(game.IsShown(shown) || Scenes::IsOpen(shown));
  }

  styling::OpenLevel(game, 0);
  GoTo(store);
  game.Wait(1);
  GoTo(style_events);
  game.Wait(0.6);
  game.Tap("Yes");  // the question is not below the store
  game.WaitFor([] { return journey::IsAt("OnlineEventsLists"); });
  EXPECT_EQ(game.Errors(), "");
}

TEST(Door, AButtonOpensAPlaceInOneLine) {
  Playtest game;
  journey::PlayFirstRun(game);
  Layouts::Define("scenes/Test", R"xml(<scene><canvas>
    <button name="Shop" at="0 0 300 100" on-click="Go.To(store)"/>
    <button name="Typo" at="0 200 300 100" on-click="Go.To(stor)"/>
    <button name="None" at="0 300 300 100" on-click="Go.To()"/>
    <button name="Strange" at="0 400 300 100" on-click="Go.To(attic)"/>
  </canvas></scene>)xml");
  Scenes::Load("Test");
  game.Wait(0.1);
  // The faults are reported when the scene is loaded, before anything is tapped. "stor" is close
  // enough to a real place for a suggestion, while "attic" gets the list of places.
  for (const char* line :
       {"scenes/Test.xml:3: on-click: there is no place stor; did you mean store?",
        "scenes/Test.xml:4: on-click: Go.To lacks its place, as in Go.To(store); the places are",
        "scenes/Test.xml:5: on-click: there is no place attic; the places are home, style_diary"})
    EXPECT_TRUE(Playtest::HasLogged(line)) << line;
  // The faulty buttons beside it must not keep the good one from working.
  game.Tap("Shop");
  game.Wait(0.5);
  EXPECT_TRUE(Scenes::IsOpen("Store"));
}
