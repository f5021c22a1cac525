/*
 * Keeps a copy of the foil's pixels in memory, lowers their opacity along the finger's path and
 * shows the result through a texture of its own. OnCreate loads the pixels in the background and
 * Take puts them to use; until then foil_ is empty, and strokes and queries find nothing. After
 * that, pointer positions are turned into pixels, Erase works on foil_ first and copies the
 * changed part to texture_, and listeners hear the new share.
 */
#include "game/mini_games/scratch_card/scratch_surface.h"

#include <algorithm>
#include <cmath>

#include "engine/files/files.h"
#include "engine/scene/background.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

using namespace engine;

COMPONENT(ScratchSurface, (cover, brushRadius), ())

namespace {
constexpr float kSoftEdge = 4;  // pixels
}

// The picture itself stands in until its pixels, which take longer to read than a frame, can be scratched off.
void ScratchSurface::OnCreate() {
  if (!cover) return;
  Get<Picture>()->SetTexture(cover.Get());
  const auto foil = std::make_shared<Pixels>();
  // The first function works on what it has captured and leaves the component alone, which may be
  // gone before the second one runs; hence the check of self. If nothing could be decoded, the
  // cover stays up and cannot be scratched.
  Background::Run(
      [foil, file = cover->name] { *foil = Pixels::Decode(Files::Read(file).value_or(Bytes()), file); },
      [foil, self = Ref(this)] {
        if (self && !foil->Empty()) self->Take(std::move(*foil));
      });
}

void ScratchSurface::Take(Pixels foil) {
  foil_ = std::move(foil);
  // Every fourth byte from index 3 is a pixel's opacity. Measuring against this sum means that
  // parts of the picture that were transparent from the start do not count towards the share.
  for (std::size_t i = 3; i < foil_.rgba.size(); i += 4) whole_ += foil_.rgba[i];
  // Without smaller copies, which would be made anew after each stroke.
  texture_ = Texture::MakeBlank(foil_.width, foil_.height, cover->name);
  texture_->Update(0, 0, foil_.width, foil_.height, foil_.rgba.data());
  Get<Picture>()->SetTexture(texture_.get());
}

glm::vec2 ScratchSurface::PixelAt(glm::vec3 world) const {
  const Rect& rect = *GetObject()->GetRect();
  // The local area has its origin at the bottom, the pixel rows start at the top, so y is turned
  // over. In a 400 by 200 picture, a point a quarter across and three quarters up is pixel (100,
  // 50).
  const glm::vec2 share = (rect.ToLocal(world) - rect.Area().min) / rect.Size();
  return glm::vec2(share.x, 1 - share.y) * glm::vec2(foil_.width, foil_.height);
}

glm::vec2 ScratchSurface::PixelUnder(const Pointer& pointer) const {
  return PixelAt(GetObject()->GetRect()->GetCanvas()->FromScreen(pointer.position));
}

bool ScratchSurface::IsClearAt(glm::vec3 world) const {
  // Foil that has not been loaded hides everything, so no card can be won by its cells before
  // then.
  if (foil_.Empty()) return false;
  const glm::ivec2 pixel = PixelAt(world);
  const bool isInside = pixel.x >= 0 && pixel.y >= 0 && pixel.x < foil_.width && pixel.y < foil_.height;
  // Less than about half opacity counts as clear, and so does a point beside the picture, where
  // there is no foil to remove.
  return !isInside || foil_.At(pixel.x, pixel.y)[3] < 128;
}

void ScratchSurface::OnPress(const Pointer& pointer) {
  // The newest finger takes over, and drags of an earlier one are ignored from here on.
  finger_ = pointer.id;
  last_ = PixelUnder(pointer);
  Erase(last_, last_);
}

void ScratchSurface::OnDrag(const Pointer& pointer) {
  if (pointer.id != finger_) return;
  const glm::vec2 now = PixelUnder(pointer);
  // Each stroke starts where the last one ended, so quick movement leaves no gaps between two
  // events.
  Erase(std::exchange(last_, now), now);
}

// Only the rectangle around the stroke is looked at and sent to the graphics device.
void ScratchSurface::Erase(glm::vec2 from, glm::vec2 to) {
  // This also covers texture_, which does not exist until Take has run.
  if (foil_.Empty()) return;
  // The end is exclusive, hence the 1 added to it. A dot at (100, 30) with a brush of 60 covers x
  // from 40 to 160 and y from 0 to 90 in a picture large enough; the part above the edge is cut
  // off.
  const glm::ivec2 first = glm::max(glm::ivec2(glm::min(from, to) - brushRadius), 0);
  const glm::ivec2 end =
      glm::min(glm::ivec2(glm::max(from, to) + brushRadius) + 1, {foil_.width, foil_.height});
  // The lower bound of 1 avoids a division by zero when a press gives a stroke without length.
  const float wayX = to.x - from.x, wayY = to.y - from.y,
              perLength = 1 / std::max(wayX * wayX + wayY * wayY, 1.f);
  const std::int64_t before = erased_;
  for (int y = first.y; y < end.y; ++y) {
    for (int x = first.x; x < end.x; ++x) {
      std::uint8_t* pixel = foil_.At(x, y);
      const int opacity = pixel[3];
      if (opacity == 0) continue;
      const float dx = static_cast<float>(x) - from.x, dy = static_cast<float>(y) - from.y;
      // Finds the nearest point of the stroke, as a fraction of its way. For a stroke from (0, 0)
      // to (10, 0), pixel (5, 3) gives 50 * 0.01 = 0.5 and lies 3 away; pixel (20, 0) gives 2, is
      // clamped to 1 and lies 10 away, which rounds the ends.
      const float along = std::clamp((dx * wayX + dy * wayY) * perLength, 0.f, 1.f);
      const float offX = dx - along * wayX, offY = dy - along * wayY, squared = offX * offX + offY * offY;
      if (squared >= brushRadius * brushRadius) continue;
      // Nothing is kept from kSoftEdge inside the rim inwards. With a brush of 60, a pixel 58 away
      // keeps 1 - 2 / 4 = 0.5, so an opacity of 200 drops to 100.
      const float kept = std::max(1 - (brushRadius - std::sqrt(squared)) / kSoftEdge, 0.f);
      for (int channel = 0; channel < 4; ++channel)
        pixel[channel] = static_cast<std::uint8_t>(pixel[channel] * kept);
      // Counts what was really lost after rounding to bytes, so erased_ stays in step with foil_
      // and cannot pass whole_.
      erased_ += opacity - pixel[3];
    }
  }
  // A stroke over bare ground or beside the picture ends here, before an empty patch is cut. Going
  // on also means that whole_ is above zero for the division.
  if (erased_ == before) return;
  const Pixels patch = foil_.Cropped(first.x, first.y, end.x - first.x, end.y - first.y);
  texture_->Update(first.x, first.y, patch.width, patch.height, patch.rgba.data());
  OnProgress.Raise(static_cast<float>(erased_) / static_cast<float>(whole_));
}
