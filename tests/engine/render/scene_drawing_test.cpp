/*
 * Builds small scenes of sprites, masks, lines and colliders, draws them through cameras and
 * checks the colour at places given in world units. The fixture supplies a camera 10 units in
 * front of the scene and two pictures, one opaque and one with an opaque left half. Tests change
 * an object and look again, and each look draws the scene anew. Projection and hit tests use the
 * same camera without drawing.
 */
#include <gtest/gtest.h>

#include <cstring>
#include <glm/trigonometric.hpp>

#include "engine/render/camera.h"
#include "engine/render/camera_effect.h"
#include "engine/render/colliders.h"
#include "engine/render/device.h"
#include "engine/render/line_renderer.h"
#include "engine/render/screen.h"
#include "engine/render/sprite_renderer.h"
#include "engine/scene/scenes.h"

namespace engine {
namespace {

const Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1}, black{0, 0, 0, 1};

// A picture 40 pixels wide and 20 high shows 8 by 4 units: 5 pixels each.
struct SceneDrawingTest : testing::Test {
  void SetUp() override {
    Screen::SetSize(40, 20);
    camera = Object::Make("Camera")->Add<Camera>();
    // Half the height of the view: 4 units on 20 pixels.
    camera->size = 2;
    camera->GetObject()->SetLocalPosition({0, 0, -10});
    for (auto [pixels, half] : {std::pair(&full, false), {&leftHalf, true}}) {
      // Here i % 100 is the column, so the second picture is white in columns 0 to 49 and stays
      // transparent in the others.
      for (int i = 0; i < 10000; ++i)
        if (!half || i % 100 < 50) std::memset(&pixels->rgba[4 * std::size_t(i)], 255, 4);
    }
    texture = Texture::Make(full, "full");
    halfTexture = Texture::Make(leftHalf, "half");
    sprite = Sprite::Whole(*texture, "full");
    halfSprite = Sprite::Whole(*halfTexture, "half");
  }

  // A square of one unit by default.
  SpriteRenderer* Square(Color color, float x, float y, int order = 0, float z = 0, float size = 1) {
    Object* object = Object::Make("Square");
    object->SetLocalPosition({x, y, z});
    object->SetLocalScale({size, size, 0});
    auto* renderer = object->Add<SpriteRenderer>();
    renderer->sprite = sprite.get();
    renderer->color = color;
    renderer->sortingOrder = order;
    return renderer;
  }

  // The colour in the picture at a place of the world.
  Color At(float x, float y) {
    Screen::Begin();
    Camera::DrawAll();
    Pixels pixels = Screen::TakePicture();
    // The origin is pixel (20, 10), and y turns over because rows count from the top: the place
    // (1, 1) is pixel (25, 5).
    const std::uint8_t* pixel = pixels.At(int(20 + x * 5), int(10 - y * 5));
    return {pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f, pixel[3] / 255.0f};
  }

  Camera* camera;
  Pixels full = Pixels::Blank(100, 100), leftHalf = Pixels::Blank(100, 100);
  std::unique_ptr<Texture> texture, halfTexture;
  // Declared after the textures that they are made from, so they are destroyed before them.
  std::unique_ptr<Sprite> sprite, halfSprite;
};

TEST_F(SceneDrawingTest, OrderThenDistanceDecideWhatIsInFront) {
  auto* first = Square(red, 0, 0, 5);
  Square(green, 0, 0, -200);
  EXPECT_EQ(At(0, 0), red);
  first->sortingOrder = -201;
  EXPECT_EQ(At(0, 0), green);
  // The order equals that of the green square, so distance decides: z = -1 is nearer to the camera
  // at -10.
  Square(blue, 0, 0, -200, -1);
  EXPECT_EQ(At(0, 0), blue);
  first->GetObject()->SetLocalPosition({3, 1, 0});
  EXPECT_EQ(At(3, 1), red);
  first->SetEnabled(false);
  EXPECT_EQ(At(3, 1), black);
}

TEST_F(SceneDrawingTest, MasksWorkOnTheirRangeOfOrdersAndTogether) {
  auto* inside = Square(red, 0, 0, 10, 0, 4);
  auto* free = Square(blue, 0, 0, 9, 0, 4);
  inside->maskInteraction = MaskInteraction::VisibleInside;
  EXPECT_EQ(At(0.5f, 0.5f), blue) << "without a mask nothing is inside";

  auto* mask = Object::Make("Mask")->Add<SpriteMask>();
  mask->sprite = halfSprite.get();
  auto* second = Object::Make("Mask 2")->Add<SpriteMask>();
  second->sprite = sprite.get();
  second->GetObject()->SetLocalPosition({1, 0, 0});
  // The first mask is opaque from -0.5 to 0 and the second covers 0.5 to 1.5. So -0.3 and 0.7 lie
  // inside, 0.3 falls between them, and 1.7 is beyond both.
  EXPECT_EQ(At(-0.3f, 0.3f), red);
  EXPECT_EQ(At(0.3f, 0.3f), blue) << "the transparent half of the mask";
  EXPECT_EQ(At(0.7f, 0.3f), red) << "the second mask adds to the first";
  EXPECT_EQ(At(1.7f, 0.3f), blue);

  inside->maskInteraction = MaskInteraction::VisibleOutside;
  EXPECT_EQ(At(-0.3f, 0.3f), blue);
  EXPECT_EQ(At(1.7f, 0.3f), red);

  mask->customRange = second->customRange = true;
  // The red square has order 10. The first mask's range from 10 to 10 just includes it, the
  // second's from 11 to 12 doesn't, so only the first still hides it.
  mask->backOrder = 10, mask->frontOrder = 10;
  second->backOrder = 11, second->frontOrder = 12;
  EXPECT_EQ(At(-0.3f, 0.3f), blue) << "both ends of the range count";
  EXPECT_EQ(At(0.7f, 0.3f), red);
  // Order 9 is in neither range, so no mask applies to this square and nothing of it is inside.
  // The red one is hidden here as well, which leaves the background.
  free->maskInteraction = MaskInteraction::VisibleInside;
  EXPECT_EQ(At(-0.3f, 0.3f), black);
}

TEST_F(SceneDrawingTest, CamerasDrawTheirPartAndTheirLayers) {
  Square(red, 0, 0, 0, 0, 20);
  auto* other = Square(green, 0, 0, 1, 0, 20);
  other->GetObject()->layer = Layers::Number("Other");
  camera->layers = LayerMask("all -Other");
  auto* second = Object::Make("Second")->Add<Camera>();
  second->layers = LayerMask("Other");
  // The greater depth draws later, so this camera's part lies over the first one's picture.
  second->depth = 1;
  second->GetObject()->SetLocalPosition({0, 0, -10});
  // Measured from the lower left in parts of the screen: this camera gets the upper right quarter.
  second->viewPosition = {0.5f, 0.5f};
  second->viewSize = {0.5f, 0.5f};
  EXPECT_EQ(At(-1, 1), red);
  EXPECT_EQ(At(1, -1), red);
  EXPECT_EQ(At(1, 1), green);
  EXPECT_EQ(device::Viewport(), glm::ivec4(0, 0, Screen::Size())) << "the interface gets the whole screen";
  // A part without width draws nothing, and the first camera's picture shows there again.
  second->viewSize = {0, 1};
  EXPECT_EQ(At(1, 1), red);
}

TEST_F(SceneDrawingTest, PointsGoToTheScreenAndBack) {
  for (bool orthographic : {true, false}) {
    camera->orthographic = orthographic;
    camera->GetObject()->SetLocalRotation({0, 0, 30});
    glm::vec3 point{1.5f, -0.7f, 3}, screen = camera->WorldToScreen(point);
    // The third coordinate is the distance in front of the camera: from -10 to 3 is 13. Turning
    // the camera around its line of sight doesn't change it.
    EXPECT_NEAR(screen.z, 13, 1e-4);
    EXPECT_LT(glm::distance(camera->ScreenToWorld(screen), point), 1e-4f);
    camera->GetObject()->SetLocalRotation({0, 0, 0});
    EXPECT_LT(glm::distance(camera->WorldToScreen({0, 0, 0}), glm::vec3(20, 10, 10)), 1e-4f);
  }
  // The loop ended with the perspective camera. Half of its angle of view is 30 degrees, so 10
  // units away it sees about 5.77 up and down.
  EXPECT_NEAR(camera->HalfHeightAt(10), 10 * std::tan(glm::radians(30.0f)), 1e-4);
}

TEST_F(SceneDrawingTest, HitsComeFrontToBack) {
  auto* back = Square(red, 0, 0, 1)->GetObject();
  auto* front = Square(red, 0.2f, 0, 5)->GetObject();
  auto* near = Square(red, 0, 0, 0, -1)->GetObject();
  auto* aside = Square(red, 3, 0)->GetObject();
  for (Object* object : {back, front, near, aside}) object->Add<BoxCollider>();
  front->Add<CircleCollider>()->radius = 0.1f;
  std::vector<Object*> found;
  for (const Hit& hit : Collider::Under(*camera, {20, 10})) found.push_back(hit.object);
  // Distance comes before the sorting order here, the other way round than in drawing: the nearest
  // object leads with order 0, and then 5 goes before 1.
  EXPECT_EQ(found, (std::vector{near, front, back}));
  // This pixel is 0.2 units right of the middle, inside the small circle. Its object is hit
  // through both of its colliders and is listed twice, which makes four hits from three objects.
  EXPECT_EQ(Collider::Under(*camera, {21, 10}).size(), 4u);
  EXPECT_TRUE(Collider::Under(*camera, {20, 10}, LayerMask("Nobody")).empty());
}

TEST_F(SceneDrawingTest, LinesHaveWidthJointsAndCaps) {
  auto* line = Object::Make("Line")->Add<LineRenderer>();
  line->points = {{-2, -1, 0}, {2, -1, 0}, {2, 1, 0}};
  // The line reaches 0.4 to both sides of its points, so the first stretch covers y from -1.4 to
  // -0.6 and the second x from 1.6 to 2.4.
  line->startWidth = line->endWidth = 0.8f;
  line->startColor = line->endColor = green;
  EXPECT_EQ(At(0.1f, -0.9f), green);
  EXPECT_EQ(At(2.1f, 0.1f), green);
  EXPECT_EQ(At(0.1f, 0.1f), black);
  EXPECT_EQ(At(-2.3f, -0.9f), black);
  line->capVertices = 8;
  // Without caps the line ended at x = -2. A rounded end of radius 0.4 now covers -2.1.
  EXPECT_GT(At(-2.1f, -0.9f).g, 0.5f);
  // The closing stretch from (2, 1) back to (-2, -1) runs through the origin, which was empty
  // before.
  line->loop = true;
  EXPECT_EQ(At(0.1f, 0.1f), green);
}

TEST_F(SceneDrawingTest, AFilterIsComparedWithTheOriginalAtTheSplit) {
  Square(red, 0, 0, 0, 0, 8);
  auto* effect = camera->GetObject()->Add<PictureFilter>();
  Material gray("filter"), combine("compare");
  // Without saturation red and green become equal, which is how the checks tell the filtered side
  // from the original.
  gray.Set("saturation", -1.0f);
  effect->filter = &gray;
  EXPECT_NEAR(At(-2, 0).g, At(-2, 0).r, 0.02f);
  effect->combine = &combine;
  combine.Set("_EnableComparison", 1.0f);
  combine.Set("_Split", 0.5f);
  // Left of the split is the original, right of it the filtered picture. With the comparison off
  // the filter covers both sides, and without a filter the original shows even though the
  // combining material is still set.
  EXPECT_EQ(At(-2, 0), red);
  EXPECT_NEAR(At(2, 0).g, At(2, 0).r, 0.02f);
  combine.Set("_EnableComparison", 0.0f);
  EXPECT_NEAR(At(-2, 0).g, At(-2, 0).r, 0.02f);
  effect->filter = nullptr;
  EXPECT_EQ(At(-2, 0), red);
}

TEST_F(SceneDrawingTest, APictureIsTakenInAnySizeAndShownInTheScene) {
  Square(red, 0, 0, 0, 0, 2);
  Pixels photo = camera->TakePicture(80, 40);
  EXPECT_EQ(photo.width, 80);
  // In twice the size a unit is 10 pixels. The square of 2 units covers the 20 pixels around the
  // middle, and (2, 2) is background.
  EXPECT_EQ(photo.At(40, 20)[0], 255);
  EXPECT_EQ(photo.At(2, 2)[0], 0);

  Surface surface(8, 4, "mirror");
  camera->SetTarget(&surface);
  auto shown = Sprite::Whole(surface.Picture(), "mirror", 4);
  auto* second = Object::Make("Second")->Add<Camera>();
  // The first camera has to fill the surface before this one shows it, so this one is drawn later.
  // It stands 100 units aside, where neither sees the other's square.
  second->depth = 1;
  second->size = 2;
  second->GetObject()->SetLocalPosition({100, 0, -10});
  // 8 x 4 pixels at 4 a unit make a sprite of 2 x 1 units, with the red square in its middle.
  Square({}, 100, 0)->sprite = shown.get();
  EXPECT_EQ(At(0, 0), red);
}

}  // namespace
}  // namespace engine
