/*
 * Empties SDL's event queue and turns what it knows into calls to the pointer, the keyboard, the
 * world, the screen and the audio. Mouse and touch positions both pass through Place, so that the
 * game meets one kind of coordinate. Text input is switched after the events, since these may
 * change whether it is wanted.
 */
#include "engine/app/input.h"

#include <SDL.h>

#include <algorithm>
#include <vector>

#include "engine/audio/audio.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/ui/keyboard.h"
#include "engine/ui/pointer.h"

namespace engine {

namespace {

// Fingers have large numbers; the game counts them from 1, and the mouse is 0.
int NumberOf(SDL_FingerID finger, bool lifted) {
  // A finger's index here is its number less one, and -1 marks a free entry. With fingers 1 and 2
  // down, lifting the first frees number 1 for the next touch, while the other stays 2.
  static std::vector<SDL_FingerID> down;
  auto known = std::ranges::find(down, finger);
  if (known == down.end()) known = std::ranges::find(down, -1);
  if (known == down.end()) known = down.insert(down.end(), finger);
  *known = lifted ? -1 : finger;
  return static_cast<int>(known - down.begin()) + 1;
}

// From a fraction of the window, y down, to pixels from the lower left.
glm::vec2 Place(float x, float y) { return glm::vec2(x, 1 - y) * glm::vec2(Screen::Size()); }

glm::vec2 MousePlace(Uint32 window, int x, int y) {
  // Stay at 1 if SDL fills in nothing, so that the divisions below hold.
  int width = 1, height = 1;
  SDL_GetWindowSize(SDL_GetWindowFromID(window), &width, &height);
  // The half aims at the middle of a unit: in a window 100 wide, x 0 becomes 0.005 and x 99
  // becomes 0.995.
  return Place((static_cast<float>(x) + 0.5f) / static_cast<float>(width),
               (static_cast<float>(y) + 0.5f) / static_cast<float>(height));
}

void Press(SDL_Keycode key) {
  switch (key) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Keyboard::Press(Key::Back);
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Keyboard::Press(Key::Enter);
    case SDLK_BACKSPACE: return Keyboard::Press(Key::Backspace);
    case SDLK_F5:
      if (Input::reload) Input::reload();
      return;
    default: return;
  }
}

// The game goes to the background, or comes back.
void Rest(bool resting) {
  World::SetPaused(resting);
  Audio::SetPaused(resting);
}

void Deliver(const SDL_Event& event) {
  switch (event.type) {
    // The system makes mouse events out of touches too.
    case SDL_MOUSEBUTTONDOWN:
      // Let through, one touch would press pointer 0 as well as its finger's own number.
      if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
        Pointer::Press(0, MousePlace(event.button.windowID, event.button.x, event.button.y));
      break;
    case SDL_MOUSEBUTTONUP:
      if (event.button.which != SDL_TOUCH_MOUSEID && event.button.button == SDL_BUTTON_LEFT)
        Pointer::Release(0, MousePlace(event.button.windowID, event.button.x, event.button.y));
      break;
    case SDL_MOUSEMOTION:
      if (event.motion.which != SDL_TOUCH_MOUSEID)
        Pointer::Move(0, MousePlace(event.motion.windowID, event.motion.x, event.motion.y));
      break;
    case SDL_MOUSEWHEEL:
      Pointer::Scroll(MousePlace(event.wheel.windowID, event.wheel.mouseX, event.wheel.mouseY),
                      {event.wheel.preciseX, event.wheel.preciseY});
      break;
    case SDL_FINGERDOWN:
      Pointer::Press(NumberOf(event.tfinger.fingerId, false), Place(event.tfinger.x, event.tfinger.y));
      break;
    case SDL_FINGERMOTION:
      Pointer::Move(NumberOf(event.tfinger.fingerId, false), Place(event.tfinger.x, event.tfinger.y));
      break;
    case SDL_FINGERUP:
      // Frees the number but still returns it, so the release reaches the pointer that was
      // pressed.
      Pointer::Release(NumberOf(event.tfinger.fingerId, true), Place(event.tfinger.x, event.tfinger.y));
      break;
    case SDL_KEYDOWN: Press(event.key.keysym.sym); break;
    case SDL_TEXTINPUT: Keyboard::Type(event.text.text); break;
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) World::SetFocus(true);
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) World::SetFocus(false);
      // The finished picture is shown again, since the main loop presents only when something has
      // changed.
      if (event.window.event == SDL_WINDOWEVENT_EXPOSED) Screen::Present();
      if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) Rest(true);
      if (event.window.event == SDL_WINDOWEVENT_RESTORED) Rest(false);
      break;
    default: break;
  }
}

}  // namespace

bool Input::Deliver() {
  SDL_Event event;
  bool open = true;
  while (SDL_PollEvent(&event)) {
    // The loop goes on, so events queued behind the request to quit are still delivered.
    if (event.type == SDL_QUIT) open = false;
    engine::Deliver(event);
  }
  if (Keyboard::IsWanted() != static_cast<bool>(SDL_IsTextInputActive()))
    Keyboard::IsWanted() ? SDL_StartTextInput() : SDL_StopTextInput();
  return open;
}

}  // namespace engine
