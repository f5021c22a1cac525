// What holes and prints do to a garment, in the picture.
#include <gtest/gtest.h>

#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/testing/playtest.h"
#include "game/boutique_gameplay/model/cutouts.h"
#include "game/boutique_gameplay/model/material_drivers.h"

using namespace engine;

namespace {

// A white cloth of 4 x 4 units in the middle, before black.
class Cloth : public testing::Test {
 protected:
  Cloth() {
    Screen::SetSize(200, 200);
    camera = Object::Make("Camera")->Add<Camera>();
    camera->GetObject()->SetLocalPosition({0, 0, -10});
    cloth->sprite = whole.get();
    // A bar of 2 x 1 units, of which only the upper half is opaque; on a page that is not square.
    bar->x = 1, bar->y = 0, bar->width = 4, bar->height = 2;
    cutout->sprite = bar.get();
    // The cutout is not drawn itself, as it would cover the cloth; its sprite and placement still
    // shape the hole.
    cutout->SetEnabled(false);
  }
  static std::unique_ptr<Texture> Page() {
    Pixels page = Pixels::Blank(8, 2);
    // Fills the first row, 8 pixels of 4 bytes, and leaves the second transparent.
    std::fill_n(page.rgba.begin(), 8 * 4, 255);
    return Texture::Make(std::move(page), "shapes");
  }
  // Screen heights count from the bottom and picture rows from the top, hence the flip: height 150
  // of 200 is row 50. Alpha is not looked at.
  bool IsWhiteAt(float x, float y) {
    game.Frame();
    const glm::ivec2 at = camera->WorldToScreen({x, y, 0});
    const Pixels seen = game.Look();
    return std::all_of(seen.At(at.x, seen.height - at.y), seen.At(at.x, seen.height - at.y) + 3,
                       [](int it) { return it > 240; });
  }

  Playtest game;
  Camera* camera;
  // Members are built in this order, so the textures must stand before the sprites that refer to
  // them.
  std::unique_ptr<Texture> white = Texture::Make({1, 1, {255, 255, 255, 255}}, "white"), page = Page();
  // The last number is pixels per unit: one pixel at 0.25 gives 4 units, and the bar's 4 by 2
  // pixels at 2 give 2 by 1.
  std::unique_ptr<Sprite> whole = Sprite::Whole(*white, "cloth", 0.25f), bar = Sprite::Whole(*page, "bar", 2);
  SpriteRenderer* cloth = Object::Make("Cloth")->Add<SpriteRenderer>();
  SpriteRenderer* cutout = Object::Make("Cutout")->Add<SpriteRenderer>();
};

}  // namespace

TEST_F(Cloth, AHoleHasTheShapeAndTheTurnOfItsCutout) {
  auto* holes = cloth->GetObject()->Add<MultiCutoutManager>();
  holes->AddTarget(*cloth);
  holes->AddCutout(*cutout);
  // The opaque half covers x from -1 to 1 and y from 0 to 0.5. The next two points lie in the
  // transparent half and beyond the bar's end.
  EXPECT_FALSE(IsWhiteAt(0.8f, 0.35f));
  EXPECT_TRUE(IsWhiteAt(0.8f, -0.35f) && IsWhiteAt(1.3f, 0.35f));
  cutout->GetObject()->SetLocalRotation({0, 0, 90});
  // A quarter turn takes (0.8, 0.35) to (-0.35, 0.8).
  EXPECT_FALSE(IsWhiteAt(-0.35f, 0.8f));
  EXPECT_TRUE(IsWhiteAt(0.35f, 0.8f) && IsWhiteAt(0.8f, 0.35f));
}

TEST_F(Cloth, TheSingleHoleFollowsItsCutoutAndStaysUpright) {
  Material material("Custom/MultiCutoutShader");
  cloth->material = &material;
  auto* mask = cloth->GetObject()->Add<CutOutMask>();
  mask->cutoutSprite = cutout;
  mask->topMaterial = &material;
  cutout->GetObject()->SetLocalPosition({0, -1, 0});
  cutout->GetObject()->SetLocalRotation({0, 0, 90});
  // The hole moves down by 1, so 0.35 becomes -0.65. Had it turned as well, it would end at x = 0
  // and miss this point.
  EXPECT_FALSE(IsWhiteAt(0.8f, -0.65f));
  EXPECT_TRUE(IsWhiteAt(0.8f, 0.35f));
}

TEST_F(Cloth, APrintRepeatsAllOverItAndTurns) {
  auto* print = cloth->GetObject()->Add<PetternOverlayFromSprite>();
  print->patternTexture = page.get();
  print->colorTint = {1, 0, 0, 1};
  // Red tint makes the opaque half of the print not white, while the cloth shows through the
  // other. The same pair two units apart shows the repeat.
  for (float y : {-1.f, 1.f}) EXPECT_TRUE(!IsWhiteAt(0.25f, y - 0.25f) && IsWhiteAt(0.25f, y + 0.25f)) << y;
  print->patternRotation = 90;
  // After a quarter turn the halves lie side by side, so the colour changes along x.
  EXPECT_TRUE(IsWhiteAt(-0.25f, -0.25f) && !IsWhiteAt(0.25f, -0.25f));
  EXPECT_EQ(game.Errors(), "");
}
