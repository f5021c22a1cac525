#include "engine/app/window.h"

#include <SDL.h>

#include <string_view>

#include "engine/core/log.h"

namespace engine {
namespace {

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

bool Window::Open(const std::string& title, int width, int height) {
  if (context) return visible;
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {
    // Without a display the library may fall back to a driver that shows nothing.
    std::string_view driver = SDL_GetCurrentVideoDriver();
    if (driver == "offscreen" || driver == "dummy") SDL_SetError("there is no display");
    else if (Create(title.c_str(), width, height, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI)) {
      SDL_GL_SetSwapInterval(1);
      return visible = true;
    }
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }
  LogInfo("no window: {}; everything is drawn unseen", SDL_GetError());
  return false;
}

bool Window::IsOpen() { return visible; }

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
  failed = SDL_InitSubSystem(SDL_INIT_VIDEO) != 0 || !Create("", 16, 16, SDL_WINDOW_HIDDEN);
  if (failed) LogError("nothing can be drawn on this machine: {}", SDL_GetError());
  return !failed;
}

}  // namespace engine
