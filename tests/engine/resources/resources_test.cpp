/*
 * Checks that requested resources arrive one per frame in the order of the requests, and that a
 * wrong name still ends as done, with a null result and a logged suggestion.
 */
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

#include "engine/render/texture.h"
#include "engine/testing/playtest.h"

using namespace engine;

namespace {

struct Rules {
  std::vector<std::string> rules;
};
DESCRIBE(Rules, rules)

TEST(Resources, ArriveOneAFrame) {
  Playtest game;
  auto coin = Resources::Load<Sprite>("kit/coin"), button = Resources::Load<Sprite>("kit/btn-peony");
  auto missing = Resources::Load<Rules>("kit/btn-peny");
  EXPECT_FALSE(coin->Done());
  game.Frame();
  EXPECT_EQ(coin->result->name, "coin");
  EXPECT_FALSE(button->Done());
  game.Frame();
  EXPECT_EQ(button->result->border, (Edges{48, 48, 48, 56}));
  // Pointers are compared, so Get must hand out the very object the load produced.
  EXPECT_EQ(Resources::Get<Sprite>("kit/coin"), coin->result);
  game.Frame();
  EXPECT_TRUE(missing->Done());
  EXPECT_EQ(missing->result, nullptr);
  EXPECT_TRUE(game.HasLogged("There is no table kit/btn-peny; did you mean kit/btn-peony?"));
}

}  // namespace
