/*
 * Fills the atlas with random plain pictures, replaces many of them, and then reads the shared
 * textures back to see that each sprite still shows its own value. A second test covers the
 * pictures that the atlas doesn't share out.
 */
#include "engine/render/atlas.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <random>

namespace engine {
namespace {

Pixels Filled(int width, int height, int value) {
  Pixels pixels = Pixels::Blank(width, height);
  std::ranges::fill(pixels.rgba, std::uint8_t(value));
  return pixels;
}

// Hundreds of pictures come and go; none ever gets another one's pixels, and the memory comes back.
TEST(AtlasTest, PicturesShareTexturesWithoutTouchingEachOther) {
  std::mt19937 chance(7);
  std::vector<std::unique_ptr<Sprite>> sprites(600);
  for (int round = 0; round < 2400; ++round) {
    auto& sprite = sprites[chance() % sprites.size()];
    // Assigning destroys the slot's former sprite while its neighbours stay, which leaves gaps of
    // odd sizes for later pictures.
    sprite = Atlas::Add(Filled(1 + chance() % 150, 1 + chance() % 150, chance() % 256), "picture");
  }
  EXPECT_LE(Atlas::Pages(), 8);
  std::map<Texture*, Pixels> pages;
  std::map<Texture*, std::vector<bool>> taken;
  for (auto& sprite : sprites) {
    if (!sprite) continue;
    Texture* texture = sprite->texture.Get();
    if (!pages.contains(texture)) {
      pages[texture] = texture->Read();
      taken[texture].resize(std::size_t(texture->width) * texture->height);
    }
    std::uint8_t value = pages[texture].At(sprite->x, sprite->y)[0];
    // The loops go one pixel beyond the sprite on each side, so a 10 x 10 picture claims 12 x 12.
    // That border must repeat the picture's value and belong to no other sprite.
    for (int y = sprite->y - 1; y <= sprite->y + sprite->height; ++y)
      for (int x = sprite->x - 1; x <= sprite->x + sprite->width; ++x) {
        std::size_t at = std::size_t(y) * texture->width + x;
        ASSERT_FALSE(taken[texture][at]);
        taken[texture][at] = true;
        ASSERT_EQ(pages[texture].At(x, y)[2], value);
      }
  }
  sprites.clear();
  EXPECT_EQ(Atlas::Pages(), 0);
}

TEST(AtlasTest, LargePicturesHaveTheirOwnTexture) {
  auto large = Atlas::Add(Filled(Atlas::largestShared + 1, 10, 9), "large");
  EXPECT_EQ(large->texture->width, large->width);
  EXPECT_EQ(Atlas::Pages(), 0);
  Ref<Texture> texture = large->texture;
  large.reset();
  // The reference turns false once the sprite is gone, so nothing else kept the texture alive.
  EXPECT_FALSE(texture);
  EXPECT_EQ(Atlas::Add({}, "damaged"), nullptr);
}

}  // namespace
}  // namespace engine
