#include "engine/render/packed_texture.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/app/engine.h"
#include "engine/render/camera.h"
#include "engine/render/screen.h"
#include "engine/render/sprite_renderer.h"
#include "engine/testing/playtest.h"

using namespace engine;

namespace {

constexpr int kSide = 30, kBytes = kSide * kSide * 4 * 4 / 3;

// A white square that counts how often its file is read.
struct Square {
  int reads = 0;
  PackedTexture texture{"square", {kSide, kSide}, [this] {
                          ++reads;
                          Pixels pixels = Pixels::Blank(kSide, kSide);
                          std::ranges::fill(pixels.rgba, 255);
                          return pixels.EncodePng();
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
    for (; frames > 0; --frames) game.Frame(), Screen::DrawChanges(&Engine::Draw);
  }

  Playtest game;
  SpriteRenderer* shown = Object::Make("Shown")->Add<SpriteRenderer>();
};

TEST_F(PackedTextures, BeyondTheBudgetThoseUsedLongestAgoGoAndComeBackUnnoticed) {
  PackedTexture::budget = 2 * kBytes;
  Square first, second, third;
  for (Square* asked : {&first, &second, &first, &third}) asked->texture.Unpack(), Watch(30);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), PackedTexture::budget);
  EXPECT_FALSE(first.texture.Unpack() || third.texture.Unpack()) << "they are ready";

  shown->sprite = second.sprite.get();
  EXPECT_EQ(*game.Look().At(20, 20), 255);
  EXPECT_EQ(second.reads, 2);
}

TEST_F(PackedTextures, WhatAStillScreenShowsStaysWhateverTheBudget) {
  PackedTexture::budget = 0;
  Square square;
  shown->sprite = square.sprite.get();
  Watch(60);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), kBytes);
  EXPECT_EQ(square.reads, 1);

  shown->maskInteraction = MaskInteraction::VisibleInside;
  Watch(60);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), 0) << "no mask shows it";
}

TEST_F(PackedTextures, OneThatIsOnItsWayCanBeDrawnOrDestroyed) {
  Square square;
  const auto arrival = square.texture.Unpack(), inVain = Square().texture.Unpack();
  shown->sprite = square.sprite.get();
  EXPECT_EQ(*game.Look().At(20, 20), 255);
  game.Frame();
  EXPECT_TRUE(arrival->Done() && inVain->Done());
  EXPECT_EQ(square.reads, 1);
  EXPECT_EQ(PackedTexture::UnpackedBytes(), kBytes);
}

TEST_F(PackedTextures, ADamagedOneIsTransparent) {
  PackedTexture damaged("torn", {kSide, kSide}, [] { return std::vector<std::uint8_t>(50, 7); });
  EXPECT_EQ(damaged.Read().rgba, Pixels::Blank(kSide, kSide).rgba);
  EXPECT_TRUE(game.HasLogged("picture torn"));
}

}  // namespace
