#pragma once
// Pictures in main memory.
#include <cstdint>
#include <span>
#include <string>
#include <vector>

namespace engine {

// Rows from top to bottom, red first, colours multiplied with alpha.
struct Pixels {
  int width = 0, height = 0;
  std::vector<std::uint8_t> rgba;

  // Transparent ones.
  static Pixels Blank(int width, int height);
  // PNG, JPEG or WebP. Empty when the bytes are no picture; the name is for the log. Safe on any thread.
  static Pixels Decode(std::span<const std::uint8_t> bytes, const std::string& name);
  std::vector<std::uint8_t> EncodePng() const;
  // JPEG knows no transparency: what lies behind is black.
  std::vector<std::uint8_t> EncodeJpeg(int quality = 90) const;

  // The part that lies inside the picture.
  Pixels Cropped(int x, int y, int width, int height) const;
  // Smooth both ways: each new pixel is the mean of what it covers.
  Pixels Scaled(int width, int height) const;
  // Half as wide and high, rounded down: far quicker than Scaled.
  Pixels Halved() const;

  bool Empty() const { return rgba.empty(); }
  std::uint8_t* At(int x, int y) { return &rgba[4 * (std::size_t(y) * width + x)]; }
  const std::uint8_t* At(int x, int y) const { return &rgba[4 * (std::size_t(y) * width + x)]; }
};

// The picture, followed by so many smaller copies for a texture, each half as large as the one before.
std::vector<Pixels> WithSmallerCopies(Pixels pixels, int count);

}  // namespace engine
