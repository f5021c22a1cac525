/*
 * Keeps one surface as large as the screen and draws the picture into it, either afresh after
 * Begin or only in its changed parts through DrawChanges; Present then puts it in the window.
 * Target makes the surface when first asked and again whenever the size differs, so a reference to
 * it must not be kept across a change of size.
 */
#include "engine/render/screen.h"

#include <algorithm>
#include <vector>

#include "engine/app/window.h"
#include "engine/render/device.h"
#include "engine/render/rehearsal.h"

namespace engine {
namespace {

glm::ivec2 unseenSize{1080, 1920};
Surface* target = nullptr;

}  // namespace

glm::ivec2 Screen::Size() {
  glm::ivec2 size = Window::IsOpen() ? Window::PixelSize() : unseenSize;
  return {std::max(size.x, 1), std::max(size.y, 1)};
}

void Screen::SetSize(int width, int height) { unseenSize = {width, height}; }

Surface& Screen::Target() {
  glm::ivec2 size = Size();
  if (target && target->Size() != size) {
    delete target;
    target = nullptr;
  }
  if (!target) {
    target = new Surface(Window::IsOpen() ? Texture::MakeForWindow(size.x, size.y, "screen")
                                          : Texture::MakeBlank(size.x, size.y, "screen"));
  }
  return *target;
}

void Screen::Begin(Color background) {
  Target().Use();
  Target().Clear(background);
}

bool Screen::DrawChanges(void (*draw)()) {
  static Rehearsal shown;
  static unsigned textureChanges = 0;
  const Rehearsal next = Rehearsal::Of(draw, Target());
  const glm::ivec4 whole{0, 0, Size()};
  const auto changed =
      textureChanges == device::textureChanges ? next.DifferenceTo(shown) : std::vector{whole};
  if (changed.empty()) return false;
  // The function runs once for each part, so it must draw the same picture every time.
  for (const glm::ivec4& part : changed) {
    if (part != whole) device::Confine(part);
    draw();
  }
  device::Confine({});
  shown = next;
  // Read after drawing: clears and copies made by draw raise the count too, and would otherwise
  // make the next call redraw everything.
  textureChanges = device::textureChanges;
  return true;
}

void Screen::Present() {
  if (!Window::IsOpen() || !target) return;
  target->Show();
}

bool Screen::HasPicture() { return target; }

Pixels Screen::TakePicture() { return Target().Read(); }

}  // namespace engine
