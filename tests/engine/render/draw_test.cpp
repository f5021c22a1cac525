/*
 * Records quads in a draw list, draws them on a surface of 20 x 10 pixels and compares single
 * pixels read back from it. The fixture clears the surface to black before each test, and black in
 * a result therefore means that nothing was drawn there. Boxes are placed with y upwards, while
 * the pixels read back count rows from the top: y 0 to 1 is row 9.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cstring>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/render/device.h"
#include "engine/render/draw_list.h"
#include "engine/render/surface.h"

namespace engine {
namespace {

// One unit a pixel, the origin in the lower left.
glm::mat4 PixelSpace(const Surface& surface) {
  return glm::ortho(0.0f, float(surface.Size().x), 0.0f, float(surface.Size().y), -1.0f, 1.0f);
}

void Box(DrawList& list, float left, float bottom, float right, float top, Color color) {
  // The lower corners get v = 1 and the upper ones v = 0, so a picture's first row ends up at the
  // top of the box.
  list.Quad({{left, bottom, 0}, {right, bottom, 0}, {right, top, 0}, {left, top, 0}},
            {{0, 1}, {1, 1}, {1, 0}, {0, 0}}, color.Premultiplied());
}

Color At(const Pixels& pixels, int x, int y) {
  const std::uint8_t* pixel = pixels.At(x, y);
  return {pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f, pixel[3] / 255.0f};
}

const Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1}, black{0, 0, 0, 1};

std::unique_ptr<Texture> Plain(const Color& color) {
  // The colour goes in as four premultiplied bytes, the same form in which quads carry theirs.
  std::uint32_t one = color.Premultiplied();
  Pixels pixels = Pixels::Blank(2, 2);
  for (int i = 0; i < 4; ++i) std::memcpy(&pixels.rgba[4 * i], &one, 4);
  return Texture::Make(pixels, "plain");
}

struct DrawTest : testing::Test {
  void SetUp() override {
    surface.Use();
    surface.Clear(black);
  }
  // Neither the list nor the surface is cleared here. A second call draws everything recorded so
  // far again, over what the surface already shows.
  Pixels Drawn() {
    Draw(list, PixelSpace(surface));
    return surface.Read();
  }
  Surface surface{20, 10, "test"};
  DrawList list;
};

TEST_F(DrawTest, TheFirstRowIsTheTopOneOfPicturesAndOfWhatIsDrawn) {
  // Two rows of one pixel: red first, then blue. Drawn 10 pixels high, red must be in row 0 and
  // blue in row 9.
  Pixels twoRows{1, 2, {255, 0, 0, 255, 0, 0, 255, 255}};
  auto texture = Texture::Make(twoRows, "two rows");
  list.Use(texture.get());
  Box(list, 0, 0, 10, 10, {});
  Pixels seen = Drawn();
  EXPECT_EQ(At(seen, 5, 0), red);
  EXPECT_EQ(At(seen, 5, 9), blue);
  EXPECT_EQ(At(seen, 15, 5), black);
}

TEST_F(DrawTest, UpdatesReachTheirOwnTextureWhicheverWasDrawnLast) {
  auto first = Plain(red), second = Plain(green);
  auto show = [&](Texture& texture) {
    list.Clear();
    list.Use(&texture);
    Box(list, 0, 0, 20, 10, {});
    return At(Drawn(), 5, 5);
  };
  EXPECT_EQ(show(*first), red);
  EXPECT_EQ(show(*second), green);
  EXPECT_EQ(show(*first), red);
  std::uint32_t pixels[4];
  std::ranges::fill(pixels, blue.Premultiplied());
  // The first texture was the last one drawn. An update that went to whichever texture is bound
  // would turn the first one blue, which the last two checks would show.
  second->Update(0, 0, 2, 2, reinterpret_cast<const std::uint8_t*>(pixels));
  EXPECT_EQ(show(*second), blue);
  EXPECT_EQ(show(*first), red);
}

TEST_F(DrawTest, ManyTexturesAreDrawnInOrderWithFewCalls) {
  device::pretendsToBeACard = true;
  std::vector<std::unique_ptr<Texture>> textures;
  for (int i = 0; i < 100; ++i) {
    textures.push_back(Plain({i / 100.0f, 0, 0, 1}));
    list.Use(textures.back().get());
    // Box i starts at column i / 5, rounded down, and reaches the right edge, so it covers its
    // predecessors from there on.
    Box(list, i / 5, 0, 20, 10, {});
  }
  unsigned before = DrawCalls();
  Pixels seen = Drawn();
  EXPECT_LE(DrawCalls() - before, 16u);
  // Column x ends up with the last box that starts there, number 5x + 4: column 3 shows box 19, a
  // red of 0.19. One texture out of order would change a column.
  for (int x = 0; x < 20; ++x) EXPECT_NEAR(At(seen, x, 5).r, (5 * x + 4) / 100.0f, 0.01f) << x;
}

TEST_F(DrawTest, NothingIsSeenOutsideOfAClip) {
  // The clip names two corners, from (5, 0) to (10, 4), with y upwards. Columns 5 to 9 and rows 6
  // to 9 remain; column 10 and row 5 are the first ones outside.
  list.Use(nullptr, nullptr, {5, 0, 10, 4});
  Box(list, 0, 0, 20, 10, green);
  Pixels seen = Drawn();
  EXPECT_EQ(At(seen, 4, 9), black);
  EXPECT_EQ(At(seen, 5, 9), green);
  EXPECT_EQ(At(seen, 9, 6), green);
  EXPECT_EQ(At(seen, 9, 5), black);
  EXPECT_EQ(At(seen, 10, 9), black);
}

TEST_F(DrawTest, MasksShowWhatLiesInsideOrOutside) {
  list.Use(nullptr, nullptr, noClip, {Mask::Raise, 0});
  Box(list, 0, 0, 6, 10, {});
  Box(list, 4, 0, 10, 10, {});                // overlaps the first: both are one mask
  Box(list, 10, 0, 20, 10, {1, 1, 1, 0.2f});  // not opaque enough
  list.Use(nullptr, nullptr, noClip, {Mask::Inside, 1});
  Box(list, 0, 0, 20, 5, red);
  // Level 0 means outside of the mask. Column 5 was raised and stays black in the upper half,
  // while column 15, under the faint box, still counts as outside and turns green.
  list.Use(nullptr, nullptr, noClip, {Mask::Inside, 0});
  Box(list, 0, 5, 20, 10, green);
  Pixels seen = Drawn();
  EXPECT_EQ(At(seen, 5, 9), red);
  EXPECT_EQ(At(seen, 15, 9), black);
  EXPECT_EQ(At(seen, 5, 0), black);
  EXPECT_EQ(At(seen, 15, 0), green);
}

TEST_F(DrawTest, AMaskWithinAMaskShowsWhatLiesInBoth) {
  list.Use(nullptr, nullptr, noClip, {Mask::Raise, 0});
  Box(list, 0, 0, 10, 10, {});
  // This raises only what is already at level 1. The box reaches from 5 to 15, but the outer mask
  // ends at 10, so just columns 5 to 9 get to level 2 and show red.
  list.Use(nullptr, nullptr, noClip, {Mask::Raise, 1});
  Box(list, 5, 0, 15, 10, {});
  list.Use(nullptr, nullptr, noClip, {Mask::Inside, 2});
  Box(list, 0, 0, 20, 10, red);
  list.Use(nullptr, nullptr, noClip, {Mask::Lower, 2});
  // The box covers a single pixel in the corner, yet green is expected at column 7 too, which had
  // reached level 2. Its size must not limit where the outer mask applies again.
  Box(list, 0, 0, 1, 1, {});
  list.Use(nullptr, nullptr, noClip, {Mask::Inside, 1});
  Box(list, 0, 0, 20, 2, green);
  Pixels seen = Drawn();
  EXPECT_EQ(At(seen, 2, 2), black);
  EXPECT_EQ(At(seen, 7, 2), red);
  EXPECT_EQ(At(seen, 12, 2), black);
  EXPECT_EQ(At(seen, 2, 9), green);
  EXPECT_EQ(At(seen, 7, 9), green);
  EXPECT_EQ(At(seen, 12, 9), black);
}

TEST_F(DrawTest, AChangedListIsDrawnAnewAndALostTextureLeavesNothing) {
  auto texture = Plain(red);
  list.Use(texture.get());
  Box(list, 0, 0, 10, 10, {});
  EXPECT_EQ(At(Drawn(), 5, 5), red);
  // The list was drawn once already and now grows. Blue at column 7 shows that the new quad is
  // taken up and still lies over the older one.
  list.Use(nullptr);
  Box(list, 5, 0, 10, 10, blue);
  EXPECT_EQ(At(Drawn(), 7, 5), blue);
  texture.reset();
  surface.Clear(black);
  // Column 2 was covered by the textured box alone. The list still holds that box, but with its
  // texture destroyed it must be left out, not drawn in plain white.
  EXPECT_EQ(At(Drawn(), 2, 5), black);
}

}  // namespace
}  // namespace engine
