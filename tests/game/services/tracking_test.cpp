/*
 * Checks that the tracking question appears only on iOS and stops after the third refusal.
 */
#include <gtest/gtest.h>

#include "engine/device/device.h"
#include "engine/testing/playtest.h"
#include "game/persistence/saved.h"
#include "game/services/consent/tracking_primer.h"

using namespace Qorv::ATT;

namespace {

TEST(TrackingPrimer, AsksAsOftenAsAllowedAndOnlyWhereTheSystemAsks) {
  engine::Playtest game;
  Saved::FTUE = MyGame::FTUEStates::Start;
  CheckATT(ATTPrimerSource::GDPR);
  game.Wait(0.1);
  EXPECT_FALSE(game.IsShown("Primer"));
  EXPECT_EQ(Saved::FTUE, MyGame::FTUEStates::Start);

  // Before this line the platform was not iOS, so the first call showed nothing and left the
  // player's first steps unchanged.
  engine::Device::Facts().platform = "iOS";
  for (int time = 1; time <= 3; ++time) {
    CheckATT(ATTPrimerSource::GDPR);
    game.Wait(0.5);
    game.Tap("Primer/Deny");
    game.Wait(0.5);
    // Refusals one and two leave the matter open, and the third completes it.
    EXPECT_EQ(AppTrackingData::IsCompleted(), time == 3);
  }
  CheckATT(ATTPrimerSource::GDPR);
  game.Wait(0.1);
  EXPECT_FALSE(game.IsShown("Primer"));
}

}  // namespace
