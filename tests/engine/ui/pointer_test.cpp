/*
 * Presses, moves and releases fingers at given pixels and checks which element answers. The
 * fixture makes a canvas and buttons that add their names to one shared string, so a test can read
 * who was clicked and in what order. Touches act on the interface as it stands at that moment,
 * while gliding, springing and scaling need frames, which the tests let pass themselves. Some
 * rules last for one frame, so where a test ends a frame matters as much as where it taps.
 */
#include "engine/ui/pointer.h"

#include <gtest/gtest.h>

#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/keyboard.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/slider.h"
#include "engine/ui/toggle.h"

using namespace engine;

namespace {

// A canvas on which one unit is one pixel.
struct PointerTest : testing::Test {
  PointerTest() {
    Screen::SetSize(768, 1365);
    canvas = Object::Make("canvas");
    canvas->Add<Canvas>();
  }
  // Anchor and pivot both lie at the lower left, so `corner` is counted from the parent's lower
  // left, and on the canvas that is the pointer's own pixel.
  static Rect& Add(Object* parent, const char* name, glm::vec2 corner, glm::vec2 size) {
    Rect& rect = *Object::Make(name, parent)->Add<Rect>();
    rect.SetPreset(AnchorPreset::BottomLeft);
    rect.SetPivot({0, 0});
    rect.SetAnchoredPosition(corner);
    rect.SetSizeDelta(size);
    return rect;
  }
  // Says its name when it is clicked.
  Button& AddButton(Object* parent, const char* name, glm::vec2 corner, glm::vec2 size) {
    Button* button = Add(parent, name, corner, size).GetObject()->Add<Button>();
    // Keeps the pointer to the name and not a copy, so the name must outlive the button. The
    // string literals in the tests do.
    button->clicked.Add([this, name] { clicked += name; });
    return *button;
  }
  std::string Tap(glm::vec2 place) {
    Pointer::Press(0, place);
    Pointer::Release(0, place);
    // Hands over the names clicked so far and empties the string, so a click left from an earlier
    // step would show up here too.
    return std::exchange(clicked, "");
  }
  static void Frame(double seconds = 1.0 / 60) {
    World::Step(seconds);
    Interface::Prepare();
    World::EndFrame();
  }
  Object* canvas;
  std::string clicked;
};

TEST_F(PointerTest, TheForemostElementTakesTheTap) {
  AddButton(canvas, "back", {0, 0}, {100, 100});
  Button& front = AddButton(canvas, "front", {50, 0}, {100, 100});
  // An image without a button: it answers no tap but still takes it from what lies behind, and the
  // pointer counts as over the interface.
  Object* cover = Add(canvas, "cover", {100, 0}, {100, 100}).GetObject();
  cover->Add<Image>();
  EXPECT_EQ(Tap({25, 50}), "back");
  EXPECT_EQ(Tap({75, 50}), "front");
  EXPECT_EQ(Tap({125, 50}), "");
  EXPECT_TRUE(Pointer::IsOverInterface());
  EXPECT_EQ(Tap({500, 50}), "");
  EXPECT_FALSE(Pointer::IsOverInterface());

  front.SetInteractable(false);
  EXPECT_EQ(Tap({75, 50}), "") << "a disabled button still covers what lies behind";
  EXPECT_EQ(Pointer::ClickTargetAt({75, 50}), nullptr);
  // Later siblings lie in front, so as the first child this button falls behind "back", which then
  // gets the tap.
  front.GetObject()->SetSiblingIndex(0);
  EXPECT_EQ(Tap({75, 50}), "back");

  cover->SetActive(false);
  Canvas* above = Object::Make("above", canvas)->Add<Canvas>();
  above->SetOverrideOrder(true);
  above->SetOrder(5);
  AddButton(above->GetObject(), "above", {-50, -50}, {300, 300});
  canvas->GetRect()->GetObject()->Find("above")->SetSiblingIndex(0);
  EXPECT_EQ(Tap({384, 682}), "above");
}

TEST_F(PointerTest, FadeGroupsAndClipsDecideWhatIsReached) {
  AddButton(canvas, "world", {0, 0}, {300, 300});
  Object* panel = Add(canvas, "panel", {0, 0}, {100, 100}).GetObject();
  AddButton(panel, "panel", {0, 0}, {200, 100});
  auto* fade = panel->Add<FadeGroup>();
  EXPECT_EQ(Tap({150, 50}), "panel");
  // The button is 200 wide in a panel of 100. The clip cuts off what sticks out for the pointer as
  // well, so a tap at 150 falls through to "world".
  panel->Add<Clip>();
  EXPECT_EQ(Tap({150, 50}), "world");
  EXPECT_EQ(Tap({50, 50}), "panel");
  // Two separate switches: a group that is not interactable still stops the tap, and lets it
  // through once it no longer blocks the pointer.
  fade->SetInteractable(false);
  EXPECT_EQ(Tap({50, 50}), "");
  fade->SetBlocksPointer(false);
  EXPECT_EQ(Tap({50, 50}), "world");
}

TEST_F(PointerTest, AClickNeedsPressAndReleaseOnTheSameElement) {
  Button& button = AddButton(canvas, "button", {0, 0}, {100, 100});
  Pointer::Press(0, {50, 50});
  EXPECT_TRUE(button.IsPressed());
  // Long enough for the button to finish shrinking to 0.95.
  Frame(0.2);
  EXPECT_FLOAT_EQ(button.GetObject()->LocalScale().x, 0.95f);
  Pointer::Release(0, {300, 50});
  EXPECT_FALSE(button.IsPressed());
  Frame(0.2);
  EXPECT_FLOAT_EQ(button.GetObject()->LocalScale().x, 1);
  EXPECT_EQ(clicked, "");
  Pointer::Press(0, {50, 50});
  // Switching the pointer off in the middle of a press must drop that press. A click from the
  // release would appear in the result of the next `Tap`.
  Pointer::SetEnabled(false);
  Pointer::Release(0, {50, 50});
  EXPECT_EQ(Tap({50, 50}), "");
  Pointer::SetEnabled(true);
  EXPECT_EQ(Tap({50, 50}), "button");
}

TEST_F(PointerTest, AListTakesTheFingerFromItsButtonsAndGlidesOn) {
  Object* view = Add(canvas, "view", {0, 0}, {100, 100}).GetObject();
  // 400 high in a view of 100 and lowered by 300, so the top quarter is in view. That is position
  // 1, and the button at 300 lies just inside.
  Rect& content = Add(view, "content", {0, -300}, {100, 400});
  AddButton(content.GetObject(), "button", {0, 300}, {100, 100});
  auto* scroll = view->Add<ScrollView>();
  scroll->content = &content;
  scroll->horizontal = false;
  EXPECT_EQ(Tap({50, 50}), "button");
  EXPECT_FLOAT_EQ(scroll->Position().y, 1);

  Pointer::Press(0, {50, 20});
  // The finger moves 60 pixels, but the first step of 10 goes into recognizing the drag, so the
  // content moves 50: -300 + 50 = -250.
  for (int step = 1; step <= 6; ++step) {
    Pointer::Move(0, {50, 20 + step * 10});
    Frame();
  }
  EXPECT_FLOAT_EQ(content.AnchoredPosition().y, -250) << "from where the drag began, after a few pixels";
  Pointer::Release(0, {50, 80});
  EXPECT_EQ(clicked, "");
  EXPECT_GT(scroll->Speed().y, 200);
  Frame();
  EXPECT_GT(content.AnchoredPosition().y, -250);
  // Ten seconds, by which time the glide must have stopped completely and not just slowed.
  for (int i = 0; i < 600; ++i) Frame();
  EXPECT_EQ(scroll->Speed().y, 0);

  // Pulled beyond its end it gives way, and springs back.
  scroll->SetVertical(1);
  Pointer::Press(0, {50, 90});
  // This move starts the drag, and the next pulls 65 further. Following fully, the content would
  // reach -365; giving way, it stays short of that but moves by more than 10.
  Pointer::Move(0, {50, 75});
  Pointer::Move(0, {50, 10});
  EXPECT_LT(content.AnchoredPosition().y, -310);
  EXPECT_GT(content.AnchoredPosition().y, -365);
  Pointer::Release(0, {50, 10});
  for (int i = 0; i < 120; ++i) Frame();
  EXPECT_NEAR(content.AnchoredPosition().y, -300, 0.5f);
}

TEST_F(PointerTest, ASceneThatWasAskedToGoTakesNoMoreClicks) {
  // The scene makes a canvas of its own and puts it in the fixture's field, so the buttons go on
  // that one.
  Scenes::Define("Menu", [this] {
    canvas = Object::Make("canvas");
    canvas->Add<Canvas>();
    AddButton(canvas, "leave", {0, 0}, {100, 100}).clicked.Add([] { Scenes::Unload("Menu"); });
    AddButton(canvas, "other", {100, 0}, {100, 100});
  });
  Scenes::Load("Menu");
  // The scene is there once the frame has ended. None ends between the two taps below, so "other"
  // still exists when it is tapped and must refuse by itself.
  World::EndFrame();
  EXPECT_EQ(Tap({50, 50}), "leave");
  EXPECT_EQ(Tap({150, 50}), "");
}

TEST_F(PointerTest, OfTwoFingersInOneFrameOnlyTheFirstClicks) {
  AddButton(canvas, "left ", {0, 0}, {100, 100});
  AddButton(canvas, "right ", {100, 0}, {100, 100});
  for (bool isAtOnce : {true, false}) {
    Pointer::Press(1, {50, 50});
    Pointer::Press(2, {150, 50});
    Pointer::Release(1, {50, 50});
    // With a frame between the releases both fingers click; without it the second release is
    // ignored.
    if (!isAtOnce) Frame();
    Pointer::Release(2, {150, 50});
    Frame();
    EXPECT_EQ(std::exchange(clicked, ""), isAtOnce ? "left " : "left right ");
  }
}

TEST_F(PointerTest, SlidersFollowTheFinger) {
  auto* slider = Add(canvas, "slider", {100, 0}, {200, 50}).GetObject()->Add<Slider>();
  slider->SetRange(0, 10);
  float told = -1;
  slider->changed.Add([&](float value) { told = value; });
  Pointer::Press(1, {150, 20});
  // The slider runs from pixel 100 to 300: (150 - 100) / 200 of the range 0 to 10 is 2.5. Pixel
  // 500 lies past the end and is held at 10.
  EXPECT_FLOAT_EQ(told, 2.5f);
  Pointer::Move(1, {500, 20});
  EXPECT_FLOAT_EQ(told, 10);
  Pointer::Release(1, {500, 20});
  slider->SetValueQuietly(3);
  // Still the value from the drag, because setting quietly calls no listener.
  EXPECT_FLOAT_EQ(told, 10);
}

TEST_F(PointerTest, OneToggleOfAGroupIsOn) {
  auto* group = canvas->Add<ToggleGroup>();
  Toggle* toggles[2];
  for (int i : {0, 1}) {
    toggles[i] = Add(canvas, "toggle", {i * 100.0f, 0}, {100, 100}).GetObject()->Add<Toggle>();
    toggles[i]->SetGroup(group);
    toggles[i]->changed.Add([this, i](bool on) { clicked += std::to_string(i) + (on ? "on " : "off "); });
  }
  EXPECT_EQ(Tap({50, 50}), "0on ");
  // The old toggle reports off before the new one reports on, and listeners may see the group in
  // between.
  EXPECT_EQ(Tap({150, 50}), "0off 1on ");
  EXPECT_EQ(Tap({150, 50}), "") << "the last one stays on";
  toggles[0]->SetOnQuietly(true);
  EXPECT_EQ(clicked, "");
  // Quiet means that no listener is called; the group still moves its choice.
  EXPECT_EQ(group->Current(), toggles[0]);
}

TEST_F(PointerTest, TheBackKeyIsSeenForOneFrame) {
  // A press waits for the next step, is seen until the step after that, and is then gone, so code
  // that runs once a frame sees it once.
  Keyboard::Press(Key::Back);
  EXPECT_FALSE(Keyboard::BackPressed());
  World::Step(0.1);
  EXPECT_TRUE(Keyboard::BackPressed());
  World::Step(0.1);
  EXPECT_FALSE(Keyboard::BackPressed());
}

}  // namespace
