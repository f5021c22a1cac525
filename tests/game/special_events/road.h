#pragma once
// The ways into the special events that their tests share.
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"
#include "game/special_events/special_event_handler.h"
#include "tests/support/chapters.h"
#include "tests/support/journey.h"
#include "tests/support/results.h"
#include "tests/support/styling.h"

namespace road {

inline SpecialEventHandler& Events() { return *SpecialEventHandler::Instance; }
inline Payout::Amounts Balance() { return {Saved::CoinBalance, Saved::DiamondBalance}; }
inline Payout::Amounts Since(Payout::Amounts before) {
  return {Balance().coins - before.coins, Balance().diamonds - before.diamonds};
}

// From the home screen, past what opens there by itself.
inline void OpenTheEvents(engine::Playtest& game) {
  for (game.Wait(1); game.IsShown("SignInPopup") || engine::Scenes::IsOpen("DailyReward"); game.Wait(3))
    game.PressBack();
  journey::TapTile(game, "tile_special_events");
  chapters::Reach(game, "SpecialEvents");
}

// From the screen with all events to the levels of one, past its story.
inline void Enter(engine::Playtest& game, int index) {
  chapters::TapInList(game, "Chapter_" + std::to_string(index));
  chapters::Reach(game, "specialEventsLists");
  if (game.IsShown("Info")) game.Tap("Info/Panel/Go");
  game.Wait(0.5);
}

// All levels of the open event, one after the other, and back to its list.
inline void FinishAll(engine::Playtest& game, float score) {
  chapters::TapInList(game, "0");
  for (int left = Events().MaxLevels(); left > 0; --left) {
    chapters::FinishLevel(game, score);
    results::TapNext(game);
  }
}

}  // namespace road
