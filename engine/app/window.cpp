#include "engine/app/window.h"

#include <SDL.h>

#include <algorithm>
#include <string_view>

#include "engine/core/log.h"
#include "engine/render/pixels.h"

namespace engine {
namespace {

constexpr glm::ivec2 smallest{270, 480};

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;
bool visible = false;

bool Create(const char* title, int width, int height, Uint32 flags) {
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                            SDL_WINDOW_OPENGL | flags);
  context = window ? SDL_GL_CreateContext(window) : nullptr;
  if (!context && window) {
    SDL_DestroyWindow(window);
    window = nullptr;
  }
  return context;
}

}  // namespace

glm::ivec2 Window::SizeFor(glm::ivec2 room) {
  // A tenth is left for the window's frame.
  const int unit = std::max(std::min(room.x / 9, room.y * 9 / 10 / 16), smallest.x / 9);
  return {9 * unit, 16 * unit};
}

void Window::SetIcon(const Pixels& icon) {
  SDL_Surface* surface =
      SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(icon.rgba.data()), icon.width, icon.height,
                                         32, icon.width * 4, SDL_PIXELFORMAT_RGBA32);
  if (visible && surface) SDL_SetWindowIcon(window, surface);
  SDL_FreeSurface(surface);
}

void Window::Tell(const std::string& title, const std::string& message) {
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), message.c_str(), nullptr);
}

bool Window::Open(const std::string& title, glm::ivec2 size) {
  if (context) return visible;
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {
    SDL_Rect room{0, 0, 1920, 1080};
    SDL_GetDisplayUsableBounds(0, &room);
    if (size.x <= 0) size = SizeFor({room.w, room.h});
    // Without a display the library may fall back to a driver that shows nothing.
    std::string_view driver = SDL_GetCurrentVideoDriver();
    if (driver == "offscreen" || driver == "dummy") SDL_SetError("there is no display");
    else if (Create(title.c_str(), size.x, size.y, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI)) {
      SDL_SetWindowMinimumSize(window, smallest.x, smallest.y);
      SDL_GL_SetSwapInterval(1);
      return visible = true;
    }
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }
  LogInfo("no window: {}; everything is drawn unseen", SDL_GetError());
  return false;
}

bool Window::IsOpen() { return visible; }

bool Window::CanBeSeen() {
  return visible && !(SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN));
}

glm::ivec2 Window::PixelSize() {
  glm::ivec2 size{0};
  if (visible) SDL_GL_GetDrawableSize(window, &size.x, &size.y);
  return size;
}

void Window::Swap() {
  if (visible) SDL_GL_SwapWindow(window);
}

bool Window::NeedContext() {
  static bool failed = false;
  if (context) return true;
  if (failed) return false;
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody would read the request to quit
  failed = SDL_InitSubSystem(SDL_INIT_VIDEO) != 0 || !Create("", 16, 16, SDL_WINDOW_HIDDEN);
  if (failed) LogError("nothing can be drawn on this machine: {}", SDL_GetError());
  return !failed;
}

}  // namespace engine
