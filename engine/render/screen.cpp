#include "engine/render/screen.h"

#include <algorithm>

#include "engine/app/window.h"
#include "engine/render/device.h"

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
  if (!target) target = new Surface(size.x, size.y, "screen");
  return *target;
}

void Screen::Begin(Color background) {
  Target().Use();
  Target().Clear(background);
}

void Screen::Present() {
  if (!Window::IsOpen() || !target) return;
  target->Show();
}

Pixels Screen::TakePicture() { return Target().Read(); }

}  // namespace engine
