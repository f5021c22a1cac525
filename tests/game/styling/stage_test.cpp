// The place behind the figures.
#include <gtest/gtest.h>

#include <cmath>
#include <glm/trigonometric.hpp>

#include "engine/object/object.h"
#include "engine/render/sprite_renderer.h"
#include "engine/resources/resources.h"
#include "game/character/backdrop.h"
#include "game/styling/camera/camera_views.h"

using namespace engine;
using MyGame::Category;

TEST(Backdrop, CoversEveryScreenWithItsFeetOnTheFloor) {
  Backdrop* backdrop = Object::Make("Backdrop")->Add<Backdrop>();
  struct View {
    const char* screen;
    glm::vec2 middle, half;
  };
  for (const View& view : {View{"a phone", {0, -0.3f}, {4.2f, 7.5f}},
                           {"a very tall phone", {0, 1.1f}, {4.2f, 9.8f}},
                           {"a tablet", {0, -0.3f}, {5.6f, 7.5f}},
                           {"a face", {0, 4}, {1.7f, 3}},
                           {"a wide window", {0, -0.3f}, {13.3f, 7.5f}},
                           {"a cinema", {0, -1.75f}, {23.7f, 10}}}) {
    SCOPED_TRACE(view.screen);
    backdrop->Cover(view.middle, view.half);
    const float scale = backdrop->GetObject()->LocalScale().x, y = backdrop->GetObject()->LocalPosition().y;
    const float top = view.middle.y + view.half.y, feet = PaintedPlace::kFeet * backdrop->figureScale;
    EXPECT_GE(scale * PaintedPlace::kWidth / 2, view.half.x);
    EXPECT_GE(y + scale * PaintedPlace::kTop, top);
    EXPECT_LE(y + scale * (2 * PaintedPlace::kMiddle - PaintedPlace::kTop), view.middle.y - view.half.y)
        << "the floor ends";
    const float standsAt = (feet - y) / scale;
    EXPECT_GE(standsAt, PaintedPlace::kFeet - 0.001);
    EXPECT_LE(standsAt, PaintedPlace::kFarthest + 0.001);
    EXPECT_GT(top - y - scale * PaintedPlace::kHorizon, (top - feet) / 3) << "little but the floor is seen";
  }
}

TEST(Backdrop, IsOutOfFocusOnlyBehindFaces) {
  auto* backdrop = Object::Make("Backdrop")->Add<Backdrop>();
  auto* sharp = Object::Make("Background", backdrop->GetObject())->Add<SpriteRenderer>();
  auto* soft = Object::Make("OutOfFocus", sharp->GetObject())->Add<SpriteRenderer>();
  backdrop->outOfFocus = {soft->GetObject()->Add<OutOfFocus>()};
  backdrop->outOfFocus[0]->of = sharp;
  sharp->sprite = Resources::Get<Sprite>("Places/bg_4");

  const auto blurOf = [&](Category view) {
    const auto seen = CameraViews::Loaded().Get(MyGame::CharacterPose::brd_a, view);
    const float half = -seen.localPosition.z * std::tan(glm::radians(seen.fieldOfView / 2));
    backdrop->Cover(seen.localPosition, {half / 2, half});
    return soft->IsEnabled() ? soft->color.a : 0;
  };
  for (Category view : {Category::Face, Category::Hair}) EXPECT_EQ(blurOf(view), 1) << NameOf(view);
  for (Category view : {Category::Dress, Category::Handbag, Category::Shoes})
    EXPECT_EQ(blurOf(view), 0) << NameOf(view);

  sharp->sprite = Resources::Get<Sprite>("Places/bg_7");
  EXPECT_EQ(blurOf(Category::Face), 1);
  EXPECT_EQ(soft->sprite->name, "bg_7");
}
