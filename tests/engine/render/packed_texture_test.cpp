/*
 * Unpacks textures from picture files on demand and watches how many bytes stay unpacked, how
 * often a file is read and what the screen shows. Textures are made from the bands of a file plus
 * a function that reads the file again when its pixels are needed. The tests set a budget, let
 * frames pass and then look at which textures were kept. Others feed in files that are banded,
 * torn or replaced.
 */
#include "engine/render/packed_texture.h"

#include <gtest/gtest.h>
#include <webp/encode.h>

#include <algorithm>
#include <array>
#include <atomic>

#include "engine/app/engine.h"
#include "engine/files/files.h"
#include "engine/render/bands.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/render/sprite_renderer.h"
#include "engine/testing/playtest.h"

using namespace engine;

namespace {

// 30 x 30 pixels of 4 bytes are 3600, and the smaller copies add a third: 4800 in all.
constexpr int kSide = 30, kBytes = kSide * kSide * 4 * 4 / 3;

Bytes White() {
  Pixels pixels = Pixels::Blank(kSide, kSide);
  std::ranges::fill(pixels.rgba, 255);
  return pixels.EncodePng();
}

// A white square that counts how often its file is read.
struct Square {
  // The reader holds its own share of the counter, so it may still count after the square is gone.
  // The counter comes first because the texture's initializer copies it, and the sprite comes last
  // because it is made from the texture.
  const std::shared_ptr<std::atomic<int>> reads = std::make_shared<std::atomic<int>>();
  PackedTexture texture{"square", BandsOf(White()), [reads = reads] {
                          ++*reads;
                          return White();
                        }};
  std::unique_ptr<Sprite> sprite = Sprite::Whole(texture, "square", 1);
};

class PackedTextures : public testing::Test {
 protected:
  PackedTextures() {
    Screen::SetSize(40, 40);
    Object* eye = Object::Make("Camera");
    eye->SetLocalPosition({0, 0, -10});
    eye->Add<Camera>();
  }
  // As in a window.
  void Watch(int frames) {
    // Both halves are needed: the frame moves the game on, and drawing the changes is what uses
    // the textures on screen.
    for (; frames > 0; --frames) game.Frame(), Screen::DrawChanges(&Engine::Draw);
  }

  // Declared before the renderer, so the game exists by the time the first object is made.
  Playtest game;
  SpriteRenderer* shown = Object::Make("Shown")->Add<SpriteRenderer>();
};

TEST_F(PackedTextures, BeyondTheBudgetThoseUsedLongestAgoGoAndComeBackUnnoticed) {
  PackedTexture::budget = 2 * kBytes;
  Square first, second, third;
  // The first square is asked for again before the third arrives. That leaves the second as the
  // one unused for longest, and it has to go when three squares exceed a budget of two.
  for (Square* asked : {&first, &second, &first, &third}) asked->texture.Unpack(), Watch(30);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), PackedTexture::budget);
  // An empty result means that there is nothing to wait for.
  EXPECT_FALSE(first.texture.Unpack() || third.texture.Unpack()) << "they are ready";

  shown->sprite = second.sprite.get();
  EXPECT_EQ(*game.Look().At(20, 20), 255);
  // One read for the first unpacking and one more when drawing brought it back.
  EXPECT_EQ(*second.reads, 2);
}

TEST_F(PackedTextures, WhatAStillScreenShowsStaysWhateverTheBudget) {
  PackedTexture::budget = 0;
  Square square;
  shown->sprite = square.sprite.get();
  // The picture doesn't change, so for most of these frames nothing is drawn anew. The texture
  // must still count as used: with a budget of 0 it would otherwise be dropped, and a second read
  // would show it.
  Watch(60);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), kBytes);
  EXPECT_EQ(*square.reads, 1);

  shown->maskInteraction = MaskInteraction::VisibleInside;
  Watch(60);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), 0) << "no mask shows it";
}

TEST_F(PackedTextures, OneThatIsOnItsWayCanBeDrawnOrDestroyed) {
  Square square;
  // The second square is a temporary that is destroyed at the end of this statement, while its
  // unpacking may still be under way.
  const auto arrival = square.texture.Unpack(), inVain = Square().texture.Unpack();
  shown->sprite = square.sprite.get();
  // This looks before any frame has run. The picture must be complete all the same, and the count
  // below shows that drawing didn't read the file a second time.
  EXPECT_EQ(*game.Look().At(20, 20), 255);
  game.Frame();
  EXPECT_TRUE(arrival->Done() && inVain->Done());
  EXPECT_EQ(*square.reads, 1);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), kBytes);
}

// One colour, as a file.
Bytes Plain(int width, int height, std::array<std::uint8_t, 3> colour) {
  Bytes rgb;
  for (int i = 0; i < width * height; ++i) rgb.insert(rgb.end(), colour.begin(), colour.end());
  std::uint8_t* file = nullptr;
  const std::size_t size = WebPEncodeLosslessRGB(rgb.data(), width, height, 3 * width, &file);
  // The encoder allocates the file itself, so it is copied first and then freed with the library's
  // own function.
  const Bytes bytes(file, file + size);
  WebPFree(file);
  return bytes;
}

Bytes Joined(const std::vector<Bytes>& files) {
  Bytes all;
  for (const Bytes& file : files) all.insert(all.end(), file.begin(), file.end());
  return all;
}

TEST_F(PackedTextures, BandsMakeOnePicture) {
  // Three files back to back, of 16, 16 and 8 rows, make one picture of 32 x 40.
  const Bytes file =
      Joined({Plain(32, 16, {255, 0, 0}), Plain(32, 16, {0, 255, 0}), Plain(32, 8, {0, 0, 255})});
  ASSERT_EQ(SizeOf(BandsOf(file)), glm::ivec2(32, 40));
  PackedTexture texture("bands", BandsOf(file), [&] { return file; });
  const auto arrival = texture.Unpack();
  game.Frame();
  EXPECT_TRUE(arrival->Done());
  const auto sprite = Sprite::Whole(texture, "bands", 1);
  shown->sprite = sprite.get();
  for (const int smaller : {1, 2, 4}) {  // its smaller copies too
    // At size 20 the camera shows 40 units on 40 pixels, so a row of the picture is a row of the
    // screen. At 80 it shrinks to a quarter around row 20: row 34 is then found at 20 + 14 / 4 =
    // 23.
    Camera::Main()->size = 20 * static_cast<float>(smaller);
    const Pixels look = game.Look();
    for (const auto& [row, part] : {std::pair{2, 0}, {12, 0}, {18, 1}, {29, 1}, {34, 2}, {38, 2}})
      EXPECT_GT(look.At(20, 20 + (row - 20) / smaller)[part], 250) << smaller << ", " << row;
  }
}

TEST(Bands, ThoseThatDoNotFitAreNoPicture) {
  const Bytes good = Plain(32, 16, {}), narrow = Plain(31, 16, {}), odd = Plain(32, 15, {});
  Bytes torn = good;
  torn.resize(20);
  // Widths must agree, an odd height is accepted only for a file with a single band, and one bad
  // band makes the whole file no picture. The torn file ends after its headers, before any picture
  // data.
  for (const auto& files : {std::vector{good, narrow}, {odd, good}, {good, odd}, {good, torn}, {torn}})
    EXPECT_TRUE(BandsOf(Joined(files)).empty());
  EXPECT_EQ(BandsOf(odd).size(), 1);
}

TEST_F(PackedTextures, OneWhoseFileWasReplacedByAnUpdateShowsTheNewPicture) {
  Pixels striped = Pixels::Blank(kSide, kSide);
  for (std::size_t i = 0; i < striped.rgba.size(); ++i) striped.rgba[i] = i % 4 == 3 ? 255 : i * i % 251;
  // The new file must be longer than the old one, which the bands still describe. Reading just the
  // old length would cut it short.
  ASSERT_GT(striped.EncodePng().size(), White().size());
  PackedTexture texture("updated", BandsOf(White()), [&] { return striped.EncodePng(); });
  EXPECT_EQ(texture.Read().rgba, striped.rgba);
}

TEST_F(PackedTextures, ADamagedOneIsTransparent) {
  PackedTexture damaged("torn", BandsOf(White()), [] { return Bytes(5000, 7); });
  // The size is still known from the bands, so the result is an empty picture of the right size
  // instead of none.
  EXPECT_EQ(damaged.Read().rgba, Pixels::Blank(kSide, kSide).rgba);
  EXPECT_TRUE(game.HasLogged("picture torn"));
}

}  // namespace
