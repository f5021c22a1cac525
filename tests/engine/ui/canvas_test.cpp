/*
 * Checks the drawing of canvases, mostly by looking at pixels. The fixture sets a screen of 100 by
 * 100 and a fixed canvas on it, so one unit is one pixel. Add places coloured images by their
 * lower left corners, and Seen draws a whole frame and turns the chosen pixels into a string of
 * letters. Where it matters whether work was done again, the tests compare the version of the
 * canvas's list instead.
 */
#include "engine/ui/canvas.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <span>

#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/ui/clip.h"
#include "engine/ui/fade_group.h"
#include "engine/ui/image.h"
#include "engine/ui/label.h"

using namespace engine;

namespace {

const Color red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1};

struct CanvasTest : testing::Test {
  CanvasTest() {
    Screen::SetSize(100, 100);
    canvas = Object::Make("canvas")->Add<Canvas>();
    canvas->SetScaling(ScaleMode::Fixed, {100, 100});
  }
  // Destroyed at once, so that no canvas is left over for the next test to draw.
  ~CanvasTest() override { canvas->GetObject()->DestroyNow(); }
  Image& Add(Object* parent, glm::vec2 corner, glm::vec2 size, Color color) {
    Rect& rect = *Object::Make("image", parent)->Add<Rect>();
    // Anchor and pivot are both at the lower left, which makes the anchored position the distance
    // between the two lower left corners.
    rect.SetPreset(AnchorPreset::BottomLeft);
    rect.SetPivot({0, 0});
    rect.SetAnchoredPosition(corner);
    rect.SetSizeDelta(size);
    Image* image = rect.GetObject()->Add<Image>();
    image->SetColor(color);
    return *image;
  }
  // The colours at some places, from the lower left: r, g, b, black, or another one as numbers.
  std::string Seen(std::initializer_list<glm::ivec2> places) {
    // The lists have to be ready before anything is drawn, and the overlays come last so that they
    // lie over what the cameras drew.
    Interface::Prepare();
    Screen::Begin({0, 0, 0});
    Camera::DrawAll();
    Interface::DrawOverlays();
    Pixels picture = Screen::TakePicture();
    std::string seen;
    for (glm::ivec2 place : places) {
      // The picture counts its rows from the top and the places count from the bottom, so a height
      // of 10 is row 89.
      const std::uint8_t* pixel = picture.At(place.x, 99 - place.y);
      Color color{pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f};
      // The comparison is exact. A blended pixel matches no letter and shows up as numbers in the
      // failure message.
      seen += color == red              ? "r"
              : color == green          ? "g"
              : color == blue           ? "b"
              : color == Color{0, 0, 0} ? "."
                                        : color.ToText();
    }
    return seen;
  }
  Canvas* canvas;
};

TEST_F(CanvasTest, DrawsInTheOrderOfTheTree) {
  Image& first = Add(canvas->GetObject(), {0, 0}, {50, 50}, red);
  Image& second = Add(canvas->GetObject(), {20, 0}, {50, 50}, green);
  EXPECT_EQ(Seen({{10, 10}, {30, 10}, {60, 10}, {80, 10}}), "rgg.");
  // An index of -1 moves it to the end of its siblings, so red is now drawn over green where they
  // overlap.
  first.GetObject()->SetSiblingIndex(-1);
  EXPECT_EQ(Seen({{10, 10}, {30, 10}, {60, 10}, {80, 10}}), "rrg.");
  second.GetObject()->SetActive(false);
  EXPECT_EQ(Seen({{30, 10}, {60, 10}}), "r.");
  first.GetObject()->Destroy();
  EXPECT_EQ(Seen({{30, 10}}), ".");
}

TEST_F(CanvasTest, AnElementFollowsItsPivot) {
  Image& image = Add(canvas->GetObject(), {50, 50}, {40, 40}, red);
  EXPECT_EQ(Seen({{20, 20}, {70, 70}}), ".r");
  // The position stays at 50, 50 but now means the upper right corner, so the image covers 10 to
  // 50 instead of 50 to 90.
  image.GetRect().SetPivot({1, 1});
  EXPECT_EQ(Seen({{20, 20}, {70, 70}}), "r.");
}

TEST_F(CanvasTest, AStillCanvasKeepsItsList) {
  Image& image = Add(canvas->GetObject(), {0, 0}, {50, 50}, red);
  Interface::Prepare();
  Interface::Prepare();
  unsigned version = canvas->List().version;
  Interface::Prepare();
  // Setting the colour and position it already has must not count as a change, or the list would
  // be built again.
  image.SetColor(red);
  image.GetRect().SetAnchoredPosition({0, 0});
  Interface::Prepare();
  EXPECT_EQ(canvas->List().version, version);
  image.SetColor(green);
  Interface::Prepare();
  EXPECT_NE(canvas->List().version, version);
}

TEST_F(CanvasTest, ClipsAndFadesWhatIsBelow) {
  Image& panel = Add(canvas->GetObject(), {10, 10}, {40, 40}, blue);
  // The corner is relative to the panel, so red covers 30 to 90 across and reaches beyond the
  // panel's edge at 50.
  Add(panel.GetObject(), {20, 0}, {60, 20}, red);
  EXPECT_EQ(Seen({{20, 20}, {40, 20}, {60, 20}}), "brr");
  auto* clip = panel.GetObject()->Add<Clip>();
  EXPECT_EQ(Seen({{20, 20}, {40, 20}, {60, 20}}), "br.");
  // The padding narrows the opening until the red at 40, 20 is gone. The panel itself stays, since
  // its own clip does not cut it.
  clip->SetPadding({0, 20, 0, 0});
  EXPECT_EQ(Seen({{20, 20}, {40, 20}, {60, 20}}), "bb.");
  // Without the clip the red at 60 would be back, so the dots below are the work of the fading
  // alone, on the panel and its child.
  clip->SetEnabled(false);
  panel.GetObject()->Add<FadeGroup>()->SetAlpha(0);
  EXPECT_EQ(Seen({{20, 20}, {40, 20}, {60, 20}}), "...");
}

TEST_F(CanvasTest, OneInsideAnotherHidesWhatIsBelowWhenItIsOff) {
  Image& panel = Add(canvas->GetObject(), {10, 10}, {40, 40}, blue);
  Add(panel.GetObject(), {20, 0}, {60, 20}, red);
  auto* inner = panel.GetObject()->Add<Canvas>();
  EXPECT_EQ(Seen({{20, 20}, {40, 20}}), "br");
  // The inner canvas sits on the panel itself, so turning it off hides the panel along with its
  // child.
  inner->SetEnabled(false);
  EXPECT_EQ(Seen({{20, 20}, {40, 20}}), "..");
  inner->SetEnabled(true);
  EXPECT_EQ(Seen({{20, 20}, {40, 20}}), "br");
}

TEST_F(CanvasTest, ShapesCutAlongTheirOpaqueParts) {
  Pixels pixels = Pixels::Blank(2, 1);
  std::ranges::fill(std::span(pixels.rgba).first(4), 255);  // the left half is opaque
  auto texture = Texture::Make(pixels, "shape");
  auto sprite = Sprite::Whole(*texture, "shape");
  Image& shape = Add(canvas->GetObject(), {0, 0}, {40, 40}, green);
  shape.SetSprite(sprite.get());
  Add(shape.GetObject(), {10, 10}, {80, 20}, red);
  Add(canvas->GetObject(), {30, 30}, {20, 20}, blue);
  auto* clip = shape.GetObject()->Add<Clip>();
  clip->SetShaped(true);
  // The sprite is opaque only up to 20 across. Red starts at 10 and shows at 15 but not at 35 or
  // 60. Blue is no child of the shape and stays uncut at 35.
  EXPECT_EQ(Seen({{5, 5}, {15, 15}, {35, 15}, {60, 15}, {35, 35}}), "gr..b");
  // With false the shape itself is no longer drawn, so 5, 5 turns black, but it goes on cutting
  // its child.
  clip->SetShaped(true, false);
  EXPECT_EQ(Seen({{5, 5}, {15, 15}, {35, 15}, {60, 15}, {35, 35}}), ".r..b");
}

TEST_F(CanvasTest, TheEdgesOfWhatLiesAslantAreSmooth) {
  Image& image = Add(canvas->GetObject(), {50, 50}, {60, 60}, red);
  image.GetRect().SetPivot({0.5f, 0.5f});
  auto pixelsBetween = [&](float turn) {
    image.GetObject()->SetLocalRotation({0, 0, turn});
    // Asks for no places and is called only to draw the frame.
    Seen({});
    const Pixels picture = Screen::TakePicture();
    int count = 0;
    for (int i = 0; i < 100 * 100; ++i) {
      const std::uint8_t level = *picture.At(i % 100, i / 100);
      // Red is the first byte of a pixel. A level between the extremes belongs to an edge that
      // covers the pixel partly. Turned by 0 or 90 degrees the edges lie on pixel borders at 20
      // and 80, so there are none.
      count += level > 0 && level < 255;
    }
    return count;
  };
  EXPECT_EQ(pixelsBetween(0), 0);
  EXPECT_EQ(pixelsBetween(90), 0);
  EXPECT_GT(pixelsBetween(10), 200);  // one at each step of an edge that is 240 long
}

TEST_F(CanvasTest, CanvasesOfTheirOwnOrderComeFirstOrLast) {
  Object* nested = Object::Make("nested", canvas->GetObject());
  // Stretched over the whole canvas, so that its children count from the same corner as the
  // canvas's own.
  nested->Add<Rect>()->SetPreset(AnchorPreset::StretchStretch);
  nested->GetRect()->SetSizeDelta({0, 0});
  Add(nested, {0, 0}, {50, 50}, red);
  Add(canvas->GetObject(), {0, 0}, {50, 50}, green);
  EXPECT_EQ(Seen({{10, 10}}), "g");
  // A nested canvas alone keeps its place in the tree, under green. Only with the override does
  // its order count: 1 puts it above the outer canvas and -1 below.
  auto* own = nested->Add<Canvas>();
  EXPECT_EQ(Seen({{10, 10}}), "g");
  own->SetOverrideOrder(true);
  own->SetOrder(1);
  EXPECT_EQ(Seen({{10, 10}}), "r");
  own->SetOrder(-1);
  EXPECT_EQ(Seen({{10, 10}}), "g");
  nested->SetActive(false);
  EXPECT_EQ(Seen({{10, 10}}), "g");
}

TEST_F(CanvasTest, FillsTheViewOfItsCamera) {
  auto* camera = Object::Make("camera")->Add<Camera>();
  camera->orthographic = false;
  // The camera stands off the centre on purpose of the check: the canvas must follow it and fill
  // its view, so the pixels match those of an overlay.
  camera->GetObject()->SetLocalPosition({7, 3, -20});
  canvas->SetCamera(camera, 5);
  Image& image = Add(canvas->GetObject(), {60, 60}, {40, 40}, red);
  EXPECT_EQ(Seen({{50, 70}, {62, 62}, {98, 98}}), ".rr");
  unsigned version = canvas->List().version;
  Interface::Prepare();
  EXPECT_EQ(canvas->List().version, version) << "a still camera costs nothing";
  glm::vec2 corner = canvas->ToScreen(image.GetRect().WorldCorners()[0]);
  EXPECT_NEAR(corner.x, 60, 0.01f);
  // The screen point lies 10 pixels to the right of the image's corner, which is also its pivot,
  // so it reads as 10 in the image's own space.
  EXPECT_NEAR(image.GetRect().ToLocal(canvas->FromScreen({70, 60})).x, 10, 0.01f);
}

TEST_F(CanvasTest, SlicesKeepTheirCornersAndFillsShowAPart) {
  // Red corners around a green middle, on a canvas where a pixel of the picture is one pixel.
  canvas->SetScaling(ScaleMode::Match, {100 * 768.0f / 1080, 100});
  // The canvas is 71.1 units wide on 100 pixels. This many units make one pixel, and the image
  // below covers 60 by 60 pixels.
  constexpr float unit = 768.0f / 1080;
  Pixels pixels = Pixels::Blank(6, 6);
  for (int y = 0; y < 6; ++y)
    for (int x = 0; x < 6; ++x) {
      bool corner = (x < 2 || x > 3) && (y < 2 || y > 3);
      pixels.At(x, y)[corner ? 0 : 1] = pixels.At(x, y)[3] = 255;
    }
  auto texture = Texture::Make(pixels, "slices");
  auto sprite = Sprite::Whole(*texture, "slices");
  sprite->border = {2, 2, 2, 2};
  Image& image = Add(canvas->GetObject(), {0, 0}, {60 * unit, 60 * unit}, {});
  image.SetSprite(sprite.get());
  EXPECT_EQ(Seen({{0, 0}, {1, 58}, {59, 59}, {20, 20}, {30, 0}, {30, 30}, {61, 30}}), "rrrggg.");
  // Until now the corners kept their 2 pixels. Stretched as a whole, a pixel of the picture
  // becomes 10 wide and a corner 20, so 3, 3 is red.
  image.SetType(ImageType::Simple);
  EXPECT_EQ(Seen({{3, 3}, {30, 30}}), "rg");

  image.SetSprite(nullptr);
  image.SetColor(blue);
  image.SetFillMethod(FillMethod::Horizontal);
  image.SetFill(0.5f);
  EXPECT_EQ(Seen({{5, 30}, {28, 30}, {32, 30}}), "bb.");
  // With true the filling starts from the other end, so the upper half remains.
  image.SetFillMethod(FillMethod::Vertical, true);
  EXPECT_EQ(Seen({{30, 28}, {30, 32}}), ".b");
  image.SetFillMethod(FillMethod::Radial);
  image.SetFill(0.375f);  // from the top over the right to the lower right corner
  // The filled part is 135 degrees. Seen from the centre, 50, 28 lies at about 96 degrees and is
  // shown, while 50, 5 lies at about 141 and is not.
  EXPECT_EQ(Seen({{28, 50}, {32, 50}, {50, 28}, {50, 5}, {28, 5}}), ".bb..");
  texture.reset();
}

// Many large letters need more room than there is: the first ones must be drawn again.
TEST_F(CanvasTest, TextStaysWhenTheRoomForLettersWasFull) {
  auto label = [&](std::string_view text, float size) -> Label& {
    Rect& rect = *Object::Make("label", canvas->GetObject())->Add<Rect>();
    Label& made = *rect.GetObject()->Add<Label>();
    made.SetFit(false);
    made.SetColor(red);
    made.SetAlign(TextAlign::Center);
    made.SetSize(size);
    made.SetText(text);
    return made;
  };
  label("I", 200);
  ASSERT_EQ(Seen({{50, 50}}), "r");
  unsigned before = Typeface::Generation();
  // Takes 16 new characters each time, until a changed generation tells that the room ran out.
  for (int letter = 0x4e00; Typeface::Generation() == before; letter += 16) {
    std::string text;
    // Writes the code point as three bytes of UTF-8: 0x4e00 becomes e4 b8 80.
    for (int i = 0; i < 16; ++i)
      text += {char(0xe0 | (letter + i) >> 12), char(0x80 | ((letter + i) >> 6 & 63)),
               char(0x80 | ((letter + i) & 63))};
    Label& large = label(text, 300);
    // Far outside the screen, so it uses up room for letters without covering the "I" in the
    // middle.
    large.GetRect().SetAnchoredPosition({0, 5000});
    Interface::Prepare();
    if (Typeface::Generation() == before) large.GetObject()->DestroyNow();
  }
  // The first label was never touched again, so its letter must have been renewed without a change
  // of its text.
  EXPECT_EQ(Seen({{50, 50}}), "r");
}

TEST(CanvasScaling, ThereIsAlwaysMoreRoomAndNeverLess) {
  struct Case {
    glm::ivec2 screen;
    ScaleMode mode;
    float match;
    glm::vec2 size;
  };
  // Expand takes the smaller of the two scales, so neither side falls below 768 by 1365: for 1536
  // by 2048 these are 2 and 1.5004, which gives 1023.75 by 1365. Match follows the width at 0 and
  // the height at 1. Fixed makes a unit a pixel here, whatever the reference size.
  const Case cases[] = {
      {{1080, 1920}, ScaleMode::Expand, 0, {768, 1365.33f}},
      {{1080, 2340}, ScaleMode::Expand, 0, {768, 1664}},
      {{1536, 2048}, ScaleMode::Expand, 0, {1023.75f, 1365}},
      {{1080, 2340}, ScaleMode::Match, 0, {768, 1664}},
      {{1080, 2340}, ScaleMode::Match, 1, {630, 1365}},
      {{1080, 2340}, ScaleMode::Fixed, 0, {1080, 2340}},
  };
  auto* canvas = Object::Make("canvas")->Add<Canvas>();
  for (const Case& one : cases) {
    Screen::SetSize(one.screen.x, one.screen.y);
    canvas->SetScaling(one.mode, {768, 1365}, one.match);
    Interface::Prepare();
    glm::vec2 size = canvas->GetObject()->GetRect()->Size();
    EXPECT_NEAR(size.x, one.size.x, 0.5f);
    EXPECT_NEAR(size.y, one.size.y, 0.5f);
    // Corner 2 is on the right side, and in world units it must lie at the screen's edge in
    // pixels.
    EXPECT_NEAR(canvas->GetObject()->GetRect()->WorldCorners()[2].x, one.screen.x, 0.5f);
  }
}

}  // namespace
