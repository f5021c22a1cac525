/*
 * Plays animation sequences that are written as layout text and checks when each step starts, ends
 * and reports. The fixture builds a scene with three images and a handler, collects what the
 * static events announce, and puts the steps into their starting state. A test then starts, skips
 * or extends the sequence and reads scale, colour and position from the images. Loading has to
 * come first, because the handler and its elements exist only afterwards.
 */
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/testing/playtest.h"
#include "game/ui/sequences/animation_sequence_handler.h"

using namespace engine;

namespace {

struct Sequences : testing::Test {
  Playtest game;
  int allDone = 0;
  std::vector<std::string> done;

  // The steps are those of a layout.
  AnimationSequenceHandler& Load(const std::string& steps) {
    Layouts::Define("scenes/Steps", R"(<scene><canvas name="Canvas">
        <image name="A"><AnimationSequence/></image>
        <image name="B"><AnimationSequence/></image>
        <image name="C" anchors="0.5 0.5" position="0 0"><AnimationSequence/></image>
        <object name="Handler"><AnimationSequenceHandler>)" +
                                        steps + "</AnimationSequenceHandler></object></canvas></scene>");
    game.Load("Steps");
    AnimationSequenceHandler::OnCompleteAllSequence.Add([this] { ++allDone; });
    // The name is noted at each report, so the list shows the order of the steps as well as their
    // number.
    AnimationSequence::OnCompleteSequenceEvent.Add(
        [this](AnimationSequence* element) { done.push_back(element->GetObject()->name); });
    auto& handler = *game.Find("Handler").Get<AnimationSequenceHandler>();
    // This puts elements at the start of their steps, such as scale 0 and alpha 0, before anything
    // plays.
    handler.InitSequenceObject();
    return handler;
  }
  float Scale(const char* name) { return game.Find(name).LocalScale().x; }
  float Alpha(const char* name) { return game.Find(name).Get<Graphic>()->GetColor().a; }
};

// The second step fades from 0.1 to 0.3 seconds without waiting for the first, which grows until
// 0.4. The third waits for the second and moves from 0.3 to 0.5.
const char* const threeSteps = R"(
    <sequence-datas animation="@A" animation-type="Scale" scale-to="2 2" duration="0.4"/>
    <sequence-datas animation="@B" animation-type="Alpha" alpha-to="1" duration="0.2" delay="0.1"/>
    <sequence-datas animation="@C" animation-type="Move" move-from="100 50" move-to="0 50" duration="0.2" wait="yes"/>)";

}  // namespace

TEST_F(Sequences, StepsFollowTheirWaits) {
  auto& handler = Load(threeSteps);
  EXPECT_EQ(Scale("A"), 0);
  EXPECT_EQ(Alpha("B"), 0);
  handler.StartTween();
  game.Wait(0.15);
  EXPECT_GT(Alpha("B"), 0) << "it does not wait for the first step";
  EXPECT_EQ(done, std::vector<std::string>{"B"}) << "fades are told when they begin";
  EXPECT_EQ(game.Find("C").GetRect()->AnchoredPosition().x, 100) << "it waits for the second one";
  // Now 0.43 seconds have passed: the first step is done at 0.4, but the third still moves, so the
  // handler must still be playing.
  game.Wait(0.28);
  EXPECT_EQ(Scale("A"), 2);
  EXPECT_TRUE(handler.IsPlaying());
  game.Wait(0.15);
  EXPECT_EQ(game.Find("C").GetRect()->AnchoredPosition(), glm::vec2(0, 50));
  EXPECT_EQ(allDone, 1);
  EXPECT_FALSE(handler.IsPlaying());
  EXPECT_EQ(game.Errors(), "");
}

TEST_F(Sequences, MessagesReleaseSteps) {
  auto& handler = Load(R"(
      <sequence-datas animation="@A" animation-type="Scale" scale-to="1 1" wait-callback-id="Early"/>
      <sequence-datas animation="@B" animation-type="Scale" scale-to="1 1" wait-callback-id="Late"/>
      <sequence-datas animation="@C"/>)");
  // The message comes before the play starts and has to be remembered, or the first step would
  // wait for ever.
  AnimationSequenceHandler::OnTriggerWaitCallback.Raise("Early");
  handler.StartTween();
  game.Wait(1);
  EXPECT_EQ(Scale("A"), 1) << "a message from before the play counts";
  EXPECT_EQ(Scale("B"), 0);
  // Only this message frees the second step, which had not moved in a whole second. The last step
  // names no animation type, so the sequence ends right after it.
  AnimationSequenceHandler::OnTriggerWaitCallback.Raise("Late");
  game.Wait(0.1);
  EXPECT_EQ(Scale("B"), 1);
  EXPECT_EQ(allDone, 1) << "a last step that does nothing ends the play";
}

TEST_F(Sequences, SkippingLeavesWhatIsNotToBeSet) {
  auto& handler = Load(R"(
      <sequence-datas animation="@A" animation-type="Scale" scale-to="3 3"/>
      <sequence-datas animation="@B" animation-type="Scale" scale-to="3 3" can-init="no"/>)");
  handler.SkipAnimation();
  EXPECT_EQ(Scale("A"), 3);
  // The step that must not be initialised keeps the scale 1 from the layout: neither the
  // preparation sets it to 0 nor the skipping to 3.
  EXPECT_EQ(Scale("B"), 1);
}

TEST_F(Sequences, AddedStepsStandBeforeTheWrittenOne) {
  auto& handler = Load(threeSteps);
  auto add = [&](const char* element, int position) {
    SequenceData step = SequenceData::Duplicate(handler.sequenceDatas[0]);
    step.animation = game.Find(element).Get<AnimationSequence>();
    handler.AddSequence(step, position);
  };
  // Positions count the written steps and not the added ones. Both additions at 2 go before the
  // written C, in the order in which they were added: ABAC, then ABABC. Position 9 lies past the
  // end, so the last C is appended.
  add("A", 2);
  add("B", 2);
  add("C", 9);
  std::string order;
  for (const SequenceData& step : handler.sequenceDatas) order += step.animation->GetObject()->name;
  EXPECT_EQ(order, "ABABCC");
  // This other way of adding does not append when the position is too large. With six steps, 7 is
  // reported as an error that names the element.
  handler.AddAnimSequence(game.Find("B").Get<AnimationSequence>(), 7);
  EXPECT_NE(game.Errors().find("less than index in INDEX: 7 FOR: B"), std::string::npos);
}
