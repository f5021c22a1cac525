/*
 * Changes one thing after another in a small scene and checks whether the screen is drawn again,
 * and that it isn't when nothing visible changed. Each case runs a frame, draws the changes, and
 * then repeats both to see that the screen has settled. The picture put together from such changes
 * must equal one that is drawn in full.
 */
#include <gtest/gtest.h>

#include <functional>

#include "engine/app/engine.h"
#include "engine/render/camera.h"
#include "engine/render/camera_effect.h"
#include "engine/render/screen.h"
#include "engine/render/sprite_renderer.h"
#include "engine/testing/playtest.h"
#include "engine/ui/canvas.h"
#include "engine/ui/label.h"

namespace engine {
namespace {

TEST(StillScreen, IsNotDrawnAgainUntilAnythingInItChanges) {
  Playtest game;
  Screen::SetSize(90, 160);
  auto* camera = Object::Make("Camera")->Add<Camera>();
  camera->GetObject()->SetLocalPosition({0, 0, -10});
  auto* effect = camera->GetObject()->Add<PictureFilter>();
  Material filter("filter");
  effect->filter = &filter;
  Surface painted(100, 100, "painted");
  painted.Use();
  painted.Clear({0, 0, 1, 1});
  auto sprite = Sprite::Whole(painted.Picture(), "painted");
  auto* renderer = Object::Make("Square")->Add<SpriteRenderer>();
  renderer->sprite = sprite.get();
  auto* canvas = Object::Make("Canvas")->Add<Canvas>();
  auto* label = Object::Make("Label", canvas->GetObject())->Add<Label>();
  label->SetText("12");

  const std::uint8_t white[] = {255, 255, 255, 255};
  // The cases run in this order and build on each other: a sprite can move unseen only because the
  // case before took it off the screen. A new case has to fit the state it finds.
  const struct {
    const char* what;
    bool isSeen;
    std::function<void()> change;
  } cases[] = {
      {"the first picture", true, [] {}},
      {"time passes", false, [&] { game.Wait(1); }},
      {"a canvas is written anew as it was", false, [&] { canvas->Redraw(); }},
      {"a text", true, [&] { label->SetText("21"); }},
      {"a colour", true, [&] { renderer->color.a = 0.5f; }},
      {"the camera moves", true,
       [&] {
         camera->GetObject()->SetLocalPosition({1, 0, -10});
       }},
      {"its background", true,
       [&] {
         camera->background = {1, 0, 0, 1};
       }},
      {"a value of its filter", true, [&] { filter.Set("saturation", -0.5f); }},
      {"the filter goes", true, [&] { effect->SetEnabled(false); }},
      {"a sprite moves", true,
       [&] {
         renderer->GetObject()->SetLocalPosition({2, 3, 0});
       }},
      {"two things far apart", true,
       [&] {
         // The two changes lie in different places, and both must be brought up to date in the
         // same drawing.
         label->SetText("3"), renderer->GetObject()->SetLocalPosition({2, 4, 0});
       }},
      {"it leaves the screen", true,
       [&] {
         renderer->GetObject()->SetLocalPosition({20, 3, 0});
       }},
      {"it moves out there", false,
       [&] {
         renderer->GetObject()->SetLocalPosition({30, 3, 0});
       }},
      {"a texture is filled", true, [&] { painted.Picture().Update(0, 0, 1, 1, white); }},
      {"a surface is painted", true,
       [&] {
         // The sprite still stands at x = 30, out of view. Even so, a drawing is expected here and
         // in the case before, as the contents of its texture change.
         painted.Use(), painted.Clear({0, 1, 0, 1});
       }},
      {"a canvas goes", true, [&] { canvas->SetEnabled(false); }},
      {"the window's size", true, [] { Screen::SetSize(180, 320); }},
  };
  for (const auto& one : cases) {
    one.change();
    game.Frame();
    EXPECT_EQ(Screen::DrawChanges(&Engine::Draw), one.isSeen) << one.what;
    // Taken after the first drawing, so that equal numbers prove the second one made no draw calls
    // at all.
    const unsigned calls = DrawCalls();
    game.Frame();
    EXPECT_FALSE(Screen::DrawChanges(&Engine::Draw)) << "after " << one.what;
    EXPECT_EQ(DrawCalls(), calls);
    const Pixels patched = Screen::TakePicture();
    // The picture was taken before this look, which draws the scene in full. A place that the
    // partial drawing left out of date would differ between the two.
    EXPECT_TRUE(patched.rgba == game.Look().rgba) << one.what;
    // Settles the screen after the look, so that the next case is judged by its own change alone.
    Screen::DrawChanges(&Engine::Draw);
  }
}

}  // namespace
}  // namespace engine
