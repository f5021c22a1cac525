/*
 * Flicks through random opponents with a sound for each, then settles on one taken in turn and
 * celebrates it.
 */
#include "game/results/opponent/opponent_roulette.h"

#include "engine/tween/objects.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/results/show.h"

using namespace engine;

COMPONENT(OpponentRoulette, (view, refreshImage, foundEffect, flickSound, foundSound), ())

void OpponentRoulette::Show(const Contestant& opponent) {
  // Passing picks are stored too, each replacing the last, so the final one is what
  // Contestant::Opponent returns afterwards.
  Qorv::GameManager::opponentName = opponent.name;
  Qorv::GameManager::opponentProfile = opponent.picture;
  view->Show(opponent);
}

Routine OpponentRoulette::GetRandomOpponents() {
  refreshImage->SetActive(true);
  for (int pick = 0; pick < kPicks; ++pick) {
    Show(Contestant::Anybody());
    show::Sound(flickSound.Get());
    co_await Seconds(kSecondsBetween);
  }
  Show(Contestant::NextInTurn());
  refreshImage->SetActive(false);
  show::Replay(foundEffect.Get());
  show::Sound(foundSound.Get());
  tween::PunchScale(view->GetObject(), glm::vec3(0.2f), 0.4f, 4);
}
