#include "game/results/opponent/opponent_roulette.h"

#include "engine/tween/objects.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/results/show.h"

using namespace engine;

COMPONENT(OpponentRoulette, (view, refreshImage, foundEffect, flickSound, foundSound), ())

Routine OpponentRoulette::GetRandomOpponents() {
  refreshImage->SetActive(true);
  for (int pick = 0; pick < kPicks; ++pick) {
    const Contestant candidate = Contestant::Anybody();
    Qorv::GameManager::opponentName = candidate.name;
    Qorv::GameManager::opponentProfile = candidate.picture;
    view->Show(candidate);
    show::Sound(flickSound.Get());
    co_await Seconds(kSecondsBetween);
  }
  refreshImage->SetActive(false);
  show::Replay(foundEffect.Get());
  show::Sound(foundSound.Get());
  tween::PunchScale(view->GetObject(), glm::vec3(0.2f), 0.4f, 4);
}
