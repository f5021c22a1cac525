#pragma once
// What the tests of rewards share.
#include <gtest/gtest.h>

#include "engine/scene/scenes.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/persistence/payout.h"
#include "game/persistence/saved.h"
#include "tests/support/journey.h"

inline void PrintTo(const Payout::Amounts& amounts, std::ostream* out) {
  *out << amounts.coins << " coins and " << amounts.diamonds << " diamonds";
}

// What the player has beyond the first grant.
inline Payout::Amounts Gained() {
  return {Saved::CoinBalance - Saved::InGameCoin, Saved::DiamondBalance - Saved::InGameDiamond};
}

// A new player on the home screen, whose videos are short.
inline void ComeHome(engine::Playtest& game) {
  engine::Settings::SetInt("ads.seconds", 1);
  journey::PlayFirstRun(game);
}

// Taps, and waits for what opens.
inline void Open(engine::Playtest& game, const std::string& button) {
  game.Tap(button);
  game.Wait(0.6);
}

inline void Watch(engine::Playtest& game, const std::string& button) {
  game.Tap(button);
  journey::WatchTheVideo(game);
  game.Wait(0.8);
}

// The game rests in the background while the device's clock moves on, or back.
inline void StayAway(engine::Playtest& game, double hours) {
  engine::World::SetFocus(false);
  engine::WallClock::Set(engine::WallClock::UtcMicroseconds() + static_cast<std::int64_t>(hours * 3600e6));
  engine::World::SetFocus(true);
  game.Wait(1.5);
}
