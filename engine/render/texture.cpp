/*
 * Holds pixels in main memory until a texture is first drawn, then creates the GL texture and
 * uploads them. Fill and Update put patches into waiting_, except that Update uploads at once when
 * the GL texture exists, nothing waits and there are no smaller copies. Handle creates the GL
 * texture if need be and empties the queue, oldest patch first, so that later patches cover
 * earlier ones. Read puts the picture together from the waiting patches as long as there is no
 * handle, and asks the device afterwards.
 */
#include "engine/render/texture.h"

#include <algorithm>
#include <cstring>
#include <utility>

#include "engine/app/window.h"
#include "engine/render/decoding.h"
#include "engine/render/device.h"
#include "engine/render/spare_pixels.h"

namespace engine {

Texture::Texture(std::string name, int width, int height, int smallerCopies)
    : name(std::move(name)), width(width), height(height) {
  ++device::textureChanges;
  // Each copy halves the sides, and the loop stops before the shorter one would become 0. A 10 x 4
  // picture that asks for 3 copies gets 2, as 4 >> 3 is 0.
  while (smallerCopies_ < smallerCopies && std::min(width, height) >> (smallerCopies_ + 1) > 0)
    ++smallerCopies_;
}

Texture::~Texture() { Release(); }

std::unique_ptr<Texture> Texture::Make(Pixels pixels, std::string name) {
  auto texture = MakeBlank(pixels.width, pixels.height, std::move(name), usualSmallerCopies);
  // The copies are counted by smallerCopies_, which can be less than what was asked for, so that
  // they match the levels that Handle reserves.
  texture->Fill(std::make_shared<Decoding>(WithSmallerCopies(std::move(pixels), texture->smallerCopies_)));
  return texture;
}

std::unique_ptr<Texture> Texture::MakeBlank(int width, int height, std::string name, int smallerCopies) {
  return std::unique_ptr<Texture>(new Texture(std::move(name), width, height, smallerCopies));
}

std::unique_ptr<Texture> Texture::MakeWhite(int width, int height, std::string name) {
  auto texture = MakeBlank(width, height, std::move(name));
  // Setting this after construction is early enough: the format is chosen only when Handle creates
  // the GL texture.
  texture->isWhite_ = true;
  return texture;
}

void Texture::Fill(std::shared_ptr<Decoding> whole) { waiting_.push_back({0, 0, std::move(whole)}); }

std::unique_ptr<Texture> Texture::MakeForWindow(int width, int height, std::string name) {
  auto texture = MakeBlank(width, height, std::move(name));
  texture->isForWindow_ = true;
  return texture;
}

void Texture::Release() {
  // Pixels are given back only by their last holder; a Decoding that is shared stays whole for the
  // others.
  for (const Patch& patch : std::exchange(waiting_, {}))
    if (patch.part.use_count() == 1) patch.part->GiveBack();
  // With handle_ back at 0, a second Release deletes nothing, and Handle can create the texture
  // anew. GL may reuse a deleted number, so the device is told first.
  if (const GLuint handle = std::exchange(handle_, 0)) {
    device::ForgetTexture(handle);
    glDeleteTextures(1, &handle);
  }
}

void Texture::Upload(int level, int x, int y, int partWidth, int partHeight, const std::uint8_t* rgba) const {
  device::BindTexture(device::uploadUnit, handle_);
  if (!isWhite_)
    return glTexSubImage2D(GL_TEXTURE_2D, level, x, y, partWidth, partHeight, GL_RGBA, GL_UNSIGNED_BYTE,
                           rgba);
  // Only every fourth byte, the opacity, is kept: 16 bytes of a 2 x 2 part become 4.
  std::vector<std::uint8_t> opacity(std::size_t(partWidth) * partHeight);
  for (std::size_t i = 0; i < opacity.size(); ++i) opacity[i] = rgba[4 * i + 3];
  // By default GL expects rows to start at multiples of 4 bytes, so it would read a row of 5
  // one-byte pixels as 8. RGBA rows fit either way, so the setting can stay.
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexSubImage2D(GL_TEXTURE_2D, level, x, y, partWidth, partHeight, GL_RED, GL_UNSIGNED_BYTE,
                  opacity.data());
}

void Texture::Update(int x, int y, int partWidth, int partHeight, const std::uint8_t* rgba) {
  // Letters come to places that were free, so nothing that is on the screen changes.
  if (!isWhite_) ++device::textureChanges;
  // A video does this in every frame: no copy of it is made.
  if (handle_ && waiting_.empty() && smallerCopies_ == 0) return Upload(0, x, y, partWidth, partHeight, rgba);
  // The pixels are copied because the caller's buffer need not last until the upload.
  Pixels part{partWidth, partHeight, {rgba, rgba + std::size_t(partWidth) * partHeight * 4}};
  bool whole = partWidth == width && partHeight == height;
  // A part of full size covers all that waited before it.
  if (whole) waiting_.clear();
  waiting_.push_back({x, y, std::make_shared<Decoding>(WithSmallerCopies(std::move(part), smallerCopies_))});
}

void Texture::Update(int x, int y, std::shared_ptr<Decoding> part) {
  ++device::textureChanges;
  waiting_.push_back({x, y, std::move(part)});
}

unsigned Texture::Handle() {
  // Without a context the patches stay in the queue for a later call.
  if (!Window::NeedContext()) return 0;
  if (!handle_) {
    glGenTextures(1, &handle_);
    device::BindTexture(device::uploadUnit, handle_);
    if (isForWindow_) {
      const GLenum order = device::OrderOfWindows();
      // The order serves as internal format and as pixel format. glTexStorage2D would not take it,
      // as it demands sized formats.
      glTexImage2D(GL_TEXTURE_2D, 0, order, width, height, 0, order, GL_UNSIGNED_BYTE, nullptr);
    } else {
      glTexStorage2D(GL_TEXTURE_2D, 1 + smallerCopies_, isWhite_ ? GL_R8 : GL_RGBA8, width, height);
    }
    // All four channels read the stored red one, so half opacity reads as 0.5 four times: white
    // multiplied by its opacity.
    if (isWhite_)
      for (GLenum colour : {GL_TEXTURE_SWIZZLE_G, GL_TEXTURE_SWIZZLE_B, GL_TEXTURE_SWIZZLE_A})
        glTexParameteri(GL_TEXTURE_2D, colour, GL_RED);
    // GL's default filter expects smaller copies, and a texture with level 0 alone would be
    // incomplete with it.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                    smallerCopies_ > 0 ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  }
  for (const auto& [x, y, part] : std::exchange(waiting_, {}))
    for (int level = 0; Pixels & pixels : part->Result()) {
      // The place shrinks with the level: x = 8 becomes 4 at level 1 and 2 at level 2.
      Upload(level, x >> level, (y + part->top) >> level, pixels.width, pixels.height, pixels.rgba.data());
      SparePixels::GiveBack(std::move(pixels.rgba));
      ++level;
    }
  return handle_;
}

Pixels Texture::Read() {
  if (!handle_) {
    Pixels pixels = Pixels::Blank(width, height);
    for (const auto& [x, y, part] : waiting_) {
      const Pixels& filled = part->Result()[0];
      for (int row = 0; row < filled.height; ++row)
        std::memcpy(pixels.At(x, y + part->top + row), filled.At(0, row), std::size_t(filled.width) * 4);
    }
    return pixels;
  }
  // Handle comes first because it uploads the patches that still wait.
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
