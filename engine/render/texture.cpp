#include "engine/render/texture.h"

#ifdef __linux__
#  include <malloc.h>
#endif

#include <algorithm>
#include <cstring>

#include "engine/app/window.h"
#include "engine/render/device.h"

namespace engine {

// Pictures leave holes in the heap, which count as the game's until they are handed to the system.
static void CountAsGone(int pixels) {
  constexpr int kWorthHandingBack = 1'000'000;
  static int gone = 0;
  if ((gone += pixels) < kWorthHandingBack) return;
  gone = 0;
#ifdef __linux__
  malloc_trim(0);
#endif
}

std::unique_ptr<Texture> Texture::Make(Pixels pixels, std::string name) {
  auto texture = MakeBlank(pixels.width, pixels.height, std::move(name), 3);
  texture->waiting_.push_back({0, 0, std::move(pixels)});
  return texture;
}

std::unique_ptr<Texture> Texture::MakeBlank(int width, int height, std::string name, int smallerCopies) {
  std::unique_ptr<Texture> texture(new Texture(std::move(name), width, height));
  ++device::textureChanges;
  while (texture->smallerCopies_ < smallerCopies &&
         std::min(width, height) >> (texture->smallerCopies_ + 1) > 0)
    ++texture->smallerCopies_;
  return texture;
}

Texture::~Texture() {
  waiting_.clear();
  if (handle_) {
    device::ForgetTexture(handle_);
    glDeleteTextures(1, &handle_);
  }
  CountAsGone(width * height);
}

void Texture::Update(int x, int y, int partWidth, int partHeight, const std::uint8_t* rgba) {
  ++device::textureChanges;
  // A video does this in every frame: no copy of it is made.
  if (handle_ && waiting_.empty() && smallerCopies_ == 0) {
    device::BindTexture(device::uploadUnit, handle_);
    return glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, partWidth, partHeight, GL_RGBA, GL_UNSIGNED_BYTE, rgba);
  }
  Pixels part{partWidth, partHeight, {rgba, rgba + std::size_t(partWidth) * partHeight * 4}};
  bool whole = partWidth == width && partHeight == height;
  if (whole) waiting_.clear();
  waiting_.push_back({x, y, std::move(part)});
}

unsigned Texture::Handle() {
  if (!Window::NeedContext()) return 0;
  if (!handle_) {
    glGenTextures(1, &handle_);
    device::BindTexture(device::uploadUnit, handle_);
    glTexStorage2D(GL_TEXTURE_2D, 1 + smallerCopies_, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                    smallerCopies_ > 0 ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  }
  if (!waiting_.empty()) {
    device::BindTexture(device::uploadUnit, handle_);
    for (const Patch& patch : waiting_)
      glTexSubImage2D(GL_TEXTURE_2D, 0, patch.x, patch.y, patch.pixels.width, patch.pixels.height, GL_RGBA,
                      GL_UNSIGNED_BYTE, patch.pixels.rgba.data());
    waiting_.clear();
    waiting_.shrink_to_fit();
    if (smallerCopies_ > 0) glGenerateMipmap(GL_TEXTURE_2D);
  }
  return handle_;
}

Pixels Texture::Read() {
  if (!handle_) {
    Pixels pixels = Pixels::Blank(width, height);
    for (const Patch& patch : waiting_)
      for (int row = 0; row < patch.pixels.height; ++row)
        std::memcpy(pixels.At(patch.x, patch.y + row), patch.pixels.At(0, row),
                    std::size_t(patch.pixels.width) * 4);
    return pixels;
  }
  return device::ReadTexture(Handle(), width, height);
}

std::unique_ptr<Sprite> Sprite::Whole(Texture& texture, std::string name, float pixelsPerUnit) {
  auto sprite = std::make_unique<Sprite>();
  sprite->name = std::move(name);
  sprite->texture = &texture;
  sprite->width = texture.width;
  sprite->height = texture.height;
  sprite->pixelsPerUnit = pixelsPerUnit;
  return sprite;
}

}  // namespace engine
