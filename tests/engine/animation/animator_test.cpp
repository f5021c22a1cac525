/*
 * Drives an animator made from layout text by a switch and by name, and compares the object's
 * scale, place and activity after frames of known length.
 */
#include "engine/animation/animator.h"

#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"

using namespace engine;

namespace {

TEST(Animator, PlaysTheStatesOfItsLayout) {
  Playtest game;
  Layouts::Define("scenes/Test", R"(<scene><canvas>
    <image name="Claim" at="100 100 100 100">
      <Animator>
        <state name="Rest"/>
        <state name="Pulse" when="Animate" loop="yes"><track property="Scale" curve="0 1, 1 2, 2 1"/></state>
        <state name="Leave" next="Rest">
          <track property="X" curve="0 0, 1 50"/>
          <track target="@Glow" property="Active" curve="0 1, 1 0"/>
        </state>
      </Animator>
      <image name="Glow"/>
    </image>
  </canvas></scene>)");
  game.Load("Test");
  Object& claim = game.Find("Claim");
  auto* animator = claim.Get<Animator>();
  std::string finished;
  animator->finished.Add([&](const std::string& name) { finished += name + " "; });
  game.Frame(0.1);

  animator->SetSwitch("Animate", true);
  // The curve goes from 1 over 2 back to 1 in two seconds, so one second in is its peak.
  game.Frame(1);
  EXPECT_FLOAT_EQ(claim.LocalScale().x, 2);
  // Three seconds in is one second into the second round: the peak again.
  game.Frame(2);
  EXPECT_FLOAT_EQ(claim.LocalScale().x, 2);
  animator->SetSwitch("Animate", false);
  // No frame lies between: the looping state is left as soon as its switch is off.
  EXPECT_EQ(animator->Current(), "Rest");

  float x = claim.LocalPosition().x;
  animator->Play("Leave");
  game.Frame(0.5);
  // The curve adds to the place the object had: halfway to 50 is 25.
  EXPECT_NEAR(claim.LocalPosition().x, x + 25, 0.01);
  game.Frame(1);
  EXPECT_FALSE(claim.Find("Glow")->IsActive());
  // Pulse is not named, since it was left and did not run to its end.
  EXPECT_EQ(finished, "Leave ");
  EXPECT_NEAR(claim.LocalPosition().x, x, 0.01);
  animator->Play("Jump");
  EXPECT_TRUE(game.HasLogged("Canvas/Claim has no animation Jump"));
}

}  // namespace
