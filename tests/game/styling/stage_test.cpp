// The place behind the figures.
#include <gtest/gtest.h>

#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/render/camera.h"
#include "engine/render/sprite_renderer.h"
#include "engine/resources/resources.h"
#include "engine/testing/playtest.h"
#include "game/character/backdrop.h"
#include "game/styling/camera/camera_views.h"
#include "tests/support/frames.h"

using namespace engine;
using MyGame::Category;

TEST(Backdrop, CoversEveryScreenWithItsFeetOnTheFloor) {
  // One backdrop serves every screen in turn, so Cover must work from any earlier size and place
  // and not only from a fresh one.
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
    // The view reaches half a height up and down from its middle: the face at 4 with 3 shows
    // heights from 1 to 7. The height of her feet is fixed by the figure's scale and does not
    // follow the screen.
    const float top = view.middle.y + view.half.y, feet = PaintedPlace::kFeet * backdrop->figureScale;
    EXPECT_GE(scale * PaintedPlace::kWidth / 2, view.half.x);
    EXPECT_GE(y + scale * PaintedPlace::kTop, top);
    // The picture's lower edge is its upper one mirrored at the middle, hence twice the middle
    // less the top.
    EXPECT_LE(y + scale * (2 * PaintedPlace::kMiddle - PaintedPlace::kTop), view.middle.y - view.half.y)
        << "the floor ends";
    // Turns the height of her feet back into the picture's own measure. It must fall on the
    // painted floor, between its near and far limits; the small margin allows for rounding.
    const float standsAt = (feet - y) / scale;
    EXPECT_GE(standsAt, PaintedPlace::kFeet - 0.001);
    EXPECT_LE(standsAt, PaintedPlace::kFarthest + 0.001);
    // At least the upper third of what lies between her feet and the top of the screen must be
    // above the horizon.
    EXPECT_GT(top - y - scale * PaintedPlace::kHorizon, (top - feet) / 3) << "little but the floor is seen";
  }
}

// The ground on which she stands stays sharp, wherever it is seen.
TEST(StageCamera, SeesPlacesOutOfFocusFromCloseBy) {
  const Playtest game;
  const Object& stage = *Layouts::Make("styling/stage");
  auto* place = stage.Find("Backdrop/Background")->Get<SpriteRenderer>();
  const auto* soft = stage.Find("Backdrop/Background/OutOfFocus")->Get<SpriteRenderer>();
  auto* view = stage.Find("CanvasCamera")->Get<Camera>();
  place->sprite = Resources::Get<Sprite>("Places/bg_4");
  // Switched off so that the canvas camera, which the test moves, is the one that looks at the
  // stage.
  stage.Find("DressUpCamera")->SetActive(false);
  view->GetObject()->SetActive(true);

  // Moves the camera as a canvas would and lets the stage run for a while. A sharp place may be
  // drawn with the soft picture switched off, so that counts as 0 whatever its alpha is.
  const auto lookAt = [&](Category name, double seconds) {
    const auto seen = CameraViews::Loaded().Get(MyGame::CharacterPose::brd_a, name);
    view->GetObject()->SetLocalPosition(seen.localPosition);
    view->fieldOfView = seen.fieldOfView;
    RunFor(seconds);
    return soft->IsEnabled() ? soft->color.a : 0;
  };
  for (const auto [name, blur] : {std::pair(Category::Dress, 0),
                                  {Category::Face, 1},
                                  {Category::Shoes, 0},
                                  {Category::Hair, 1},
                                  {Category::Jewellery, 1}})
    EXPECT_EQ(lookAt(name, 1), blur) << NameOf(name);

  // The last view was blurred. After 0.2 seconds the soft picture must be partly gone, so the
  // change is a fade and not a jump, although a whole second is enough to finish it.
  const float onTheWay = lookAt(Category::Dress, 0.2);
  EXPECT_TRUE(onTheWay > 0 && onTheWay < 1) << onTheWay;
  // The place changes in the middle of the fade. The soft picture has to take over the new sprite,
  // or the old place would shine through.
  place->sprite = Resources::Get<Sprite>("Places/bg_7");
  EXPECT_EQ(lookAt(Category::Face, 1), 1);
  EXPECT_EQ(soft->sprite->name, "bg_7");

  auto* party = stage.Find("ScreenShotCamera")->Get<Camera>();
  party->GetObject()->SetLocalPosition({0, 1.2f, -16});
  party->fieldOfView = 41;
  party->GetObject()->SetActive(true);
  RunFor(1);
  EXPECT_FALSE(soft->IsEnabled()) << "a party that is seen down to the knees";
}
