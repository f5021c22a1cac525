/*
 * Steps a fitting room through twelve looks in the running game, waiting for each dressing to
 * finish before checking that the model's body wears a skin tone.
 */
#include "game/character/fitting_room.h"

#include <gtest/gtest.h>

#include "engine/testing/playtest.h"
#include "game/character/sprites.h"

using namespace engine;

TEST(FittingRoom, DressesTheModelOfAnyLevelFromItsTrays) {
  Playtest game("FittingRoom");
  FittingRoom& room = *Object::FindAny<FittingRoom>();
  for (int look = 0; look < 12; ++look) {
    game.Tap("Next");
    game.WaitFor([&] { return !room.IsDressing(); });
    EXPECT_TRUE(ItemOn(room.model->body).starts_with("skintone_"));
  }
  EXPECT_FALSE(game.HasLogged("NOT FOUND"));
  EXPECT_EQ(game.Errors(), "");
}
