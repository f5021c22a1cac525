/*
 * Plays the entrance of the opponent card and then the search: the parts pop in one by one, the
 * close button returns, and the start is allowed only after the roulette has finished.
 */
#include "game/special_challenge/duel/opponent_search.h"

#include "game/gamedata/state/game_datas.h"
#include "game/results/show.h"
#include "game/timed_modes/mode_handler.h"

using namespace engine;

namespace Qorv::SpecialChallenge {

COMPONENT_DERIVED(OpponentSearchChallenge, SearchOpponent, (intro, closeBtn), ())

// The back key stays with the list below.
void OpponentSearchChallenge::OnCreate() {
  Instance = this;
  if (const auto* challenges = TimedModes::ModeHandler::Current())
    GameDatas::ThemeTagName = challenges->EventType(GameDatas::SpecialChallengeID);
}

Routine OpponentSearchChallenge::Search() {
  constexpr float kEntrance = 0.2f;  // seconds
  closeBtn->SetActive(false);
  for (const Ref<Object>& part : intro) part->SetActive(false);
  for (const Ref<Object>& part : intro) {
    // PopIn is not awaited, so the next wait begins at once: two parts start after 0.2 and 0.4
    // seconds, and the close button returns together with the last.
    co_await Seconds(kEntrance);
    show::PopIn(part.Get(), 1.5f * kEntrance);
  }
  closeBtn->SetActive(true);
  co_await roulette->GetRandomOpponents();
  AllowStart();
}

}  // namespace Qorv::SpecialChallenge
