/*
 * Checks pictures in memory: encoding and decoding, scaling, halving, cropping, and the reuse of
 * their memory. Pixels are premultiplied, and rounding is therefore allowed for where a format or
 * a filter recalculates them. The largest part feeds damaged files to the decoder, which must
 * return an empty picture or one whose buffer fits its size, and must name the file in the log
 * when it refuses it.
 */
#include "engine/render/pixels.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <utility>

#include "engine/core/log.h"
#include "engine/render/spare_pixels.h"

namespace engine {
namespace {

// Opacity falls by 20 a row and red rises from left to right. Red is computed from the opacity and
// stays below it, as premultiplied pixels require.
Pixels Gradient(int width, int height) {
  Pixels pixels = Pixels::Blank(width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      std::uint8_t* pixel = pixels.At(x, y);
      pixel[3] = std::uint8_t(255 - y * 20);
      pixel[0] = std::uint8_t(pixel[3] * x / width);
    }
  return pixels;
}

TEST(PixelsTest, PngKeepsEveryPixelAndJpegNearlyAll) {
  Pixels pixels = Gradient(33, 9);
  Pixels png = Pixels::Decode(pixels.EncodePng(), "png");
  ASSERT_EQ(png.width, 33);
  ASSERT_EQ(png.height, 9);
  // PNG stores colours that are not premultiplied, so going there and back can round a value by
  // one.
  for (std::size_t i = 0; i < png.rgba.size(); ++i) EXPECT_NEAR(png.rgba[i], pixels.rgba[i], 1) << i;

  Pixels jpeg = Pixels::Decode(pixels.EncodeJpeg(95), "jpeg");
  ASSERT_EQ(jpeg.width, 33);
  EXPECT_NEAR(jpeg.At(16, 0)[0], pixels.At(16, 0)[0], 8);
  // JPEG has no opacity. The source has 255 - 8 * 20 = 95 here, but it must read as opaque.
  EXPECT_EQ(jpeg.At(16, 8)[3], 255);
}

TEST(PixelsTest, ScalingKeepsTheMeanAndCroppingStaysInside) {
  Pixels checks = Pixels::Blank(40, 40);
  for (int i = 0; i < 1600; ++i)
    if ((i % 40 + i / 40) % 2) std::fill_n(&checks.rgba[4 * std::size_t(i)], 4, std::uint8_t(200));
  Pixels small = checks.Scaled(8, 10);
  for (std::uint8_t part : small.rgba) EXPECT_NEAR(part, 100, 8);
  EXPECT_EQ(checks.Scaled(80, 80).width, 80);

  // As a texture's smaller copies are: each side rounded down, without a drift towards an edge.
  for (const auto [width, height] : {std::pair{40, 40}, {33, 9}, {5, 1}, {1, 7}, {1, 1}}) {
    const Pixels half = Gradient(width, height).Halved();
    // 33 x 9 becomes 16 x 4, and a side of 1 stays 1 instead of vanishing.
    EXPECT_EQ(half.width, std::max(width / 2, 1));
    EXPECT_EQ(half.height, std::max(height / 2, 1));
    const Pixels exact = Gradient(width, height).Scaled(half.width, half.height);
    for (std::size_t i = 0; i < half.rgba.size(); ++i)
      EXPECT_NEAR(half.rgba[i], exact.rgba[i], 4) << width << i;
  }

  // Columns 35 to 134 are cut at 40, which leaves 5. Rows -5 to 1 lose those above the picture,
  // which leaves 2.
  Pixels corner = checks.Cropped(35, -5, 100, 7);
  EXPECT_EQ(corner.width, 5);
  EXPECT_EQ(corner.height, 2);
  EXPECT_TRUE(checks.Cropped(50, 50, 10, 10).Empty());
}

// A damaged picture is named in the log, reads as none, and never brings the game down.
TEST(PixelsTest, DamagedPicturesReadAsNone) {
  std::string lines;
  Log::enabled = false;
  // The listener must be told even though the log itself is switched off.
  Log::Listen([&](LogLevel, std::string_view line) { lines += line; });
  EXPECT_TRUE(Pixels::Decode({}, "empty.png").Empty());
  EXPECT_NE(lines.find("empty.png"), std::string::npos);

  Pixels pixels = Gradient(64, 64);
  for (auto bytes : {pixels.EncodePng(), pixels.EncodeJpeg()}) {
    // The lengths run 0, 1, 2, 3, 5, 7, 10, 14 and so on: close together in the headers, wider
    // apart in the data.
    for (std::size_t length = 0; length < bytes.size(); length += 1 + length / 3)
      Pixels::Decode({bytes.data(), length}, "cut short");
    for (std::size_t i = 0; i < bytes.size(); i += 7) {
      auto damaged = bytes;
      damaged[i] ^= 0x55;
      Pixels read = Pixels::Decode(damaged, "damaged");
      // Damage may go unnoticed by the decoder, so any content will do, but the buffer must match
      // the size it claims.
      EXPECT_EQ(read.rgba.size(), std::size_t(read.width) * read.height * 4);
    }
    // One wrong bit in a length or a name sends the decoder behind the end of the file.
    for (std::size_t bit = 0; bit < 64 * 8; ++bit) {
      auto damaged = bytes;
      damaged[bit / 8] ^= 1 << bit % 8;
      Pixels::Decode(damaged, "damaged");
    }
  }
  EXPECT_NE(lines.find("cut short"), std::string::npos);

  // A small file that claims 50000 x 50000 pixels costs no memory.
  auto png = pixels.EncodePng(), jpeg = pixels.EncodeJpeg();
  // A PNG keeps its width in bytes 16 to 19 and its height in 20 to 23, highest byte first; 0xc350
  // is 50000.
  png[18] = png[22] = 0xc3, png[19] = png[23] = 0x50;
  for (std::size_t i = 2; i + 9 < jpeg.size(); ++i)
    if (jpeg[i] == 0xff && jpeg[i + 1] == 0xc0) jpeg[i + 5] = jpeg[i + 7] = 0xc3;
  EXPECT_TRUE(Pixels::Decode(png, "huge.png").Empty());
  EXPECT_TRUE(Pixels::Decode(jpeg, "huge.jpg").Empty());
  // Nor does one that names its size where a quick look would miss it.
  const std::string text("\0\0\0\0tEXt\0\0\0\0\0\0\0\x40\0\0\0\x40", 20);
  // Put right behind the 8 bytes of the signature, this moves the real header back, and bytes 16
  // to 23 no longer hold the size.
  png.insert(png.begin() + 8, text.begin(), text.end());
  // A JPEG marker may be preceded by any number of 0xff bytes, so the file stays valid while its
  // markers move.
  jpeg.insert(jpeg.begin() + 2, 4, 0xff);
  EXPECT_TRUE(Pixels::Decode(png, "hidden.png").Empty());
  EXPECT_TRUE(Pixels::Decode(jpeg, "hidden.jpg").Empty());
  for (const char* name : {"huge.png", "huge.jpg", "hidden.png", "hidden.jpg"})
    EXPECT_NE(lines.find(name + std::string(": is too large")), std::string::npos) << name;
}

TEST(SparePixelsTest, MemoryThatHasServedGoesToTheNextPictureOfAboutItsSize) {
  constexpr std::size_t kSize = 1 << 20;
  auto block = SparePixels::Take(kSize);
  const std::uint8_t* memory = block.data();
  SparePixels::GiveBack(std::move(block));
  // The two requests that must miss come first, since a hit would take the block out of the store.
  // The address is only compared, never read through.
  EXPECT_NE(SparePixels::Take(kSize / 2).data(), memory) << "it would keep twice what it needs";
  EXPECT_NE(SparePixels::Take(kSize + 1).data(), memory);
  const auto again = SparePixels::Take(kSize - 9);
  EXPECT_EQ(again.data(), memory);
  EXPECT_NE(SparePixels::Take(kSize).data(), memory) << "it is in use";
}

TEST(SparePixelsTest, OneThatIsTooLargeToBeKeptDrivesOutNoOther) {
  auto block = SparePixels::Take(1 << 20);
  const std::uint8_t* memory = block.data();
  SparePixels::GiveBack(std::move(block));
  // A block one byte above the limit has to be dropped on its return. Making room for it would
  // push out the one given back before, which the next line asks for.
  SparePixels::GiveBack(SparePixels::Take(SparePixels::mostKept + 1));
  EXPECT_EQ(SparePixels::Take(1 << 20).data(), memory);
}

}  // namespace
}  // namespace engine
