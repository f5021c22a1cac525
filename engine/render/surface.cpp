/*
 * Draws into textures through frame buffers, and remembers which surface is in use. Use makes the
 * frame buffer when it is first needed and directs drawing to it; reading and copying go through
 * Use as well, under a KeepSurface that restores the earlier surface and part. During a rehearsal
 * Clear and CopyFrom only pass on what they would do.
 */
#include "engine/render/surface.h"

#include "engine/app/window.h"
#include "engine/render/device.h"
#include "engine/render/read_back.h"
#include "engine/render/rehearsal.h"

namespace engine {
namespace {

Surface* current = nullptr;

void Fill(Color color) {
  // Colours are stored multiplied by their alpha: red 1 at alpha 0.5 is written as 0.5.
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT);
  ++device::textureChanges;
}

}  // namespace

// Surfaces are drawn upside down, so that their first row is the top one like in every other texture.

Surface::Surface(int width, int height, std::string name)
    : texture_(Texture::MakeBlank(width, height, std::move(name))) {}

Surface::~Surface() {
  if (current == this) current = nullptr;
  if (!frameBuffer_) return;
  // Drawing is directed away before the frame buffer is deleted.
  if (current == nullptr) device::DrawInto(0, {0, 0, 0, 0});
  glDeleteFramebuffers(1, &frameBuffer_);
}

void Surface::Use() { Use(0, 0, texture_->width, texture_->height); }

void Surface::Use(int x, int y, int width, int height) {
  current = this;
  unsigned picture = texture_->Handle();
  if (!picture) return;
  if (!frameBuffer_) {
    glGenFramebuffers(1, &frameBuffer_);
    device::DrawInto(frameBuffer_, {x, y, width, height});
    // Attaches to the bound frame buffer, so DrawInto has to come first.
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, picture, 0);
    // The scissor would limit the clearing to the part asked for, and the rest of the new picture
    // would keep undefined content.
    glDisable(GL_SCISSOR_TEST);
    Fill({0, 0, 0, 0});
    glEnable(GL_SCISSOR_TEST);
  }
  device::DrawInto(frameBuffer_, {x, y, width, height});
}

Surface* Surface::Current() { return current; }

void Surface::Clear(Color color) {
  if (Rehearsal* rehearsal = Rehearsal::Current()) return rehearsal->Clear(*this, color);
  if (frameBuffer_) Fill(color);
}

Surface& Surface::Masks() {
  if (!masks_) masks_ = std::make_unique<Surface>(texture_->width, texture_->height, "masks");
  return *masks_;
}

Pixels Surface::Read() {
  Pixels pixels;
  ReadBack(*this, pixels);
  return pixels;
}

void ReadBack(Surface& surface, Pixels& pixels) {
  const glm::ivec2 size = surface.Size();
  if (pixels.width != size.x || pixels.height != size.y) pixels = Pixels::Blank(size.x, size.y);
  KeepSurface keep;
  surface.Use();
  // OpenGL reads the bottom row first, which here is the top of the picture, so the rows need no
  // turning.
  if (surface.Picture().Handle())
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.rgba.data());
}

void Surface::CopyFrom(Surface& other, glm::ivec2 from, glm::ivec2 to) {
  if (Rehearsal* rehearsal = Rehearsal::Current()) return rehearsal->Copy(other, *this, from, to);
  ++device::textureChanges;
  KeepSurface keep;
  // Using both makes sure that both have frame buffers before the copy.
  other.Use();
  Use();
  // With 300 pixels there, a start at 250 and 80 pixels of room here, min(50, 80) = 50 are copied.
  // A start beyond either edge leaves nothing to copy.
  glm::ivec2 size = glm::min(other.Size() - from, Size() - to);
  if (frameBuffer_ && size.x > 0 && size.y > 0)
    device::Copy(other.frameBuffer_, frameBuffer_, from, to, size);
}

KeepSurface::KeepSurface() : surface_(current) {
  glm::ivec4 part = device::Viewport();
  for (int i = 0; i < 4; ++i) part_[i] = part[i];
}

KeepSurface::~KeepSurface() {
  const glm::ivec4 part(part_[0], part_[1], part_[2], part_[3]);
  // The part is compared too, because the same surface may have been used with another one
  // meanwhile.
  if (surface_ && (surface_ != current || part != device::Viewport()))
    surface_->Use(part.x, part.y, part.z, part.w);
}

void Surface::Show() {
  glm::ivec2 size = Window::PixelSize();
  if (!frameBuffer_ || size.x == 0) return;
  device::CopyToWindow(frameBuffer_, Size(), size);
  Window::Swap();
}

}  // namespace engine
