#include "engine/app/window.h"

#include <SDL.h>

#include <algorithm>
#include <future>
#include <memory>
#include <string_view>
#include <utility>

#include "engine/app/display_errors.h"
#include "engine/core/log.h"
#include "engine/render/pixels.h"

namespace engine {
namespace {

constexpr glm::ivec2 smallest{270, 480};

SDL_Window* window = nullptr;
SDL_Window* launchWindow = nullptr;
SDL_GLContext context = nullptr;
bool visible = false;

// What Open was asked for, until the window is made.
struct Wish {
  std::string title;
  glm::ivec2 size;
  std::future<void> driver;
};
// Never destroyed: over a broken driver the desktop's library ends the process, from the very thread that a future
// would then wait for.
Wish& wish = *new Wish;

using Picture = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

Picture View(const Pixels& pixels) {
  return {SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(pixels.rgba.data()), pixels.width,
                                             pixels.height, 32, pixels.width * 4, SDL_PIXELFORMAT_RGBA32),
          &SDL_FreeSurface};
}

void CloseLaunchWindow() {
  if (launchWindow) SDL_DestroyWindow(std::exchange(launchWindow, nullptr));
}

// A window that the graphics driver draws into cannot be made before the driver is loaded. So this is another one,
// without a frame, that lies over its place. A desktop that places windows itself cannot show one: asked for it under
// Wayland, the library crashes.
void ShowLaunchPicture(const Pixels& pixels, glm::ivec2 size) {
  if (pixels.Empty() || pixels.width * size.y != pixels.height * size.x) return;
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  launchWindow = SDL_CreateWindow("", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                                  SDL_WINDOW_POPUP_MENU | SDL_WINDOW_BORDERLESS | SDL_WINDOW_SKIP_TASKBAR);
  SDL_Surface* inside = launchWindow ? SDL_GetWindowSurface(launchWindow) : nullptr;
  if (!inside) return CloseLaunchWindow();
  const Picture picture(SDL_ConvertSurface(View(pixels).get(), inside->format, 0), &SDL_FreeSurface);
  if (!picture || SDL_SoftStretchLinear(picture.get(), nullptr, inside, nullptr) != 0)
    return CloseLaunchWindow();
  SDL_UpdateWindowSurface(launchWindow);
  LogInfo("The launch picture is shown");
}

void ChooseKindOfContext() {
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
}

bool Create(const char* title, glm::ivec2 size, Uint32 flags) {
  window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                            SDL_WINDOW_OPENGL | flags);
  context = window ? SDL_GL_CreateContext(window) : nullptr;
  if (!context && window) {
    SDL_DestroyWindow(window);
    window = nullptr;
  }
  return context;
}

bool CreateAsWished() {
  wish.driver.get();
  visible = Create(wish.title.c_str(), wish.size,
                   SDL_WINDOW_HIDDEN | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!visible) return false;
  SDL_SetWindowMinimumSize(window, smallest.x, smallest.y);
  SDL_GL_SetSwapInterval(1);
  return true;
}

bool CreateUnseen() {
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody would read the request to quit
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  ChooseKindOfContext();
  return Create("", {16, 16}, SDL_WINDOW_HIDDEN);
}

}  // namespace

glm::ivec2 Window::SizeFor(glm::ivec2 room) {
  // A tenth is left for the window's frame.
  const int unit = std::max(std::min(room.x / 9, room.y * 9 / 10 / 16), smallest.x / 9);
  return {9 * unit, 16 * unit};
}

void Window::SetIcon(const Pixels& icon) {
  if (const Picture picture = View(icon); window && picture) SDL_SetWindowIcon(window, picture.get());
}

void Window::Tell(const std::string& title, const std::string& message) {
  CloseLaunchWindow();  // it would lie above
  if (SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), message.c_str(), nullptr) != 0)
    LogWarning("no window can say so: {}", SDL_GetError());
}

bool Window::Open(const std::string& title, glm::ivec2 size, const Pixels& launchPicture) {
  if (context || visible) return visible;
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0) {
    SDL_Rect room{0, 0, 1920, 1080};
    SDL_GetDisplayUsableBounds(0, &room);
    if (size.x <= 0) size = SizeFor({room.w, room.h});
    // Without a display the library may fall back to a driver that shows nothing.
    std::string_view driver = SDL_GetCurrentVideoDriver();
    if (driver == "offscreen" || driver == "dummy") SDL_SetError("there is no display");
    else {
      if (driver == "x11") {
        SurviveDisplayErrors();
        ShowLaunchPicture(launchPicture, size);
      }
      ChooseKindOfContext();
      // Should this fail, so will the window, and tell why.
      wish = {title, size, std::async(std::launch::async, [] { SDL_GL_LoadLibrary(nullptr); })};
      return visible = true;
    }
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
  }
  LogInfo("no window: {}; everything is drawn unseen", SDL_GetError());
  return false;
}

bool Window::IsOpen() { return visible; }

bool Window::CanBeSeen() {
  return visible && window && !(SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN));
}

glm::ivec2 Window::PixelSize() {
  glm::ivec2 size{0};
  if (visible && !window) size = wish.size;
  else if (visible) SDL_GL_GetDrawableSize(window, &size.x, &size.y);
  return size;
}

void Window::Swap() {
  if (!visible) return;
  static bool hasAppeared = false;
  if (!std::exchange(hasAppeared, true)) SDL_ShowWindow(window);
  SDL_GL_SwapWindow(window);
  CloseLaunchWindow();
}

bool Window::NeedContext() {
  static bool failed = false;
  if (context) return true;
  if (failed) return false;
  failed = !(visible ? CreateAsWished() : CreateUnseen());
  if (failed) LogError("nothing can be drawn on this machine: {}", SDL_GetError());
  return !failed;
}

}  // namespace engine
