/*
 * Drives one running game through the special challenge by taps and waits, as a fixture for the
 * tests of chapters, duels and sets. The larger steps are chains of smaller ones: opening the
 * chapters, opening one of them, passing the search, playing and claiming. Each step expects the
 * game to stand where the step before it ended, so their order matters.
 */
#pragma once
// A player on her way through the challenges.
#include <gtest/gtest.h>

#include <string>

#include "engine/scene/scenes.h"
#include "game/special_challenge/main_challenge_handler.h"
#include "tests/support/journey.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

class Challenger : public testing::Test {
 protected:
  static auto& Handler() { return *Qorv::SpecialChallenge::MainChallengeHandler::instance; }

  void ArriveAt(const char* scene) {
    // Reaching the scene is not enough for the next tap, so a short pause follows to let the
    // screen settle.
    game.WaitFor([&] { return journey::IsAt(scene); });
    game.Wait(0.6);
  }
  void WaitUntilShown(const char* name, double limit = 10) {
    game.WaitFor([&] { return game.IsShown(name); }, limit);
    game.Wait(0.6);
  }
  void TapAndWait(const std::string& name) {
    game.Tap(name);
    game.Wait(0.6);
  }

  void OpenTheChapters() {
    journey::TapTile(game, "tile_special_challenge");
    ArriveAt("SpecialChallenge");
  }
  // For the first time, with its story.
  void OpenChapter(int index) {
    game.Tap("Chapter_" + std::to_string(index));
    ArriveAt("SpecialChallengeLevelSelect");
    TapAndWait("Go");
  }

  void PassTheSearch() {
    game.WaitFor([] { return engine::Scenes::IsOpen("OpponentSearchChallenge"); });
    game.Wait(3);
    game.Tap("Main/Start");
    results::WaitForTheLevel(game);
    game.Wait(1.5);
    // The tip does not come with each duel, so its absence is no failure.
    if (game.IsShown("TimerTutorial")) TapAndWait("TimerTutorial/Panel/Ok");
  }
  // From the search to the comparison.
  void FightTheDuel() {
    PassTheSearch();
    styling::PlayToTheEnd(game);
  }
  // From the list to the end page of its result.
  void PlayLevel(int position) {
    journey::ScrollToLevel(game, position);
    game.Tap(std::to_string(position));
    PlayTheChosenLevel(position);
  }
  void PlayTheChosenLevel(int position) {
    // A duel passes a comparison before its result, while a level played alone goes through its
    // card. Both end at the same claim.
    if (Handler().IsMultiplayerGame(position)) {
      FightTheDuel();
      // The comparison plays before this button comes, hence 40 instead of the usual 10.
      WaitUntilShown("Buttons/Next", 40);
      game.Tap("Buttons/Next");
      game.Wait(1);
      if (game.IsShown("Canvas/Continue")) game.Tap("Canvas/Continue");  // past a make-over
    } else {
      journey::PassTheCard(game);
      results::WaitForTheLevel(game);
      styling::PlayToTheEnd(game);
    }
    results::Claim(game);
  }

  engine::Playtest game;
};
