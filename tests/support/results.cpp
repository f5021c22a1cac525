/*
 * Steers a playtest around a level by waiting for scenes or named objects, pausing for a fixed
 * time and then tapping. FinishALevel skips play: it sets the mode, level and score itself, loads
 * the score scene and leaves the button to Claim.
 */
#include "tests/support/results.h"

#include "engine/scene/scenes.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/level_choice.h"

using namespace engine;

namespace results {

void PassTheSearch(Playtest& game) {
  game.WaitFor([] { return Scenes::IsOpen("OpponentSearch"); });
  game.Wait(2);
  game.Tap("Main/Start");
  WaitForTheLevel(game);
  if (game.IsShown("TimerTutorial")) game.Tap("TimerTutorial/Panel/Ok");
}

void WaitForTheLevel(Playtest& game) {
  // Ingame alone is not enough, since GameplayLoading may still be open with it.
  game.WaitFor([] { return Scenes::IsOpen("Ingame") && !Scenes::IsOpen("GameplayLoading"); }, 20);
  game.Wait(0.5);
}

int Claim(Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Take"); });
  game.Wait(1);
  // Read before the tap, while the button is still up; stoi throws if the text starts with no
  // number.
  const int promised = std::stoi(game.TextOf("Take/Content/Coins"));
  game.Tap("Take");
  game.Wait(3);
  return promised;
}

void FinishALevel(Playtest& game) {
  CurrentLevel::mode = GameMode::SinglePlayer;
  LevelChoice::Choose(0);
  GameDatas::myCurrentScore = 80;
  LevelLoader::LoadLevel("ScoreScene", "MainMenu");
  game.Wait(0.1);
  Claim(game);
  game.Wait(1.5);
}

void TapNext(Playtest& game) {
  game.Tap("Navigation/Next");
  game.Wait(0.5);
  if (game.IsShown("RatePrompt")) {
    game.Tap("RateLater");
    game.Wait(0.8);
  }
  // At most one of the two is closed per call.
  if (game.IsShown("PNSAllowPopup/Later")) game.Tap("PNSAllowPopup/Later");
  else if (Scenes::IsOpen("PopUp")) game.PressBack();
}

}  // namespace results
