#pragma once
// Uses the game as a player does: sees what is shown, touches what can be reached.
#include <functional>
#include <glm/vec2.hpp>
#include <stdexcept>
#include <string>

#include "engine/object/object.h"
#include "engine/render/pixels.h"

namespace engine {

// What a player cannot do: "Play cannot be pressed: Popup/Dim covers it".
struct PlayerError : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Objects are named by their name or the end of their path, such as "Close" or "Popup/Close"; those that are
// shown come first. Everything that fails throws PlayerError.
struct Player {
  // Loads a scene and runs its first frame.
  static void Load(const std::string& scene);
  // Lets time pass: one frame of so many seconds, or as many short ones as are needed.
  static void Frame(double seconds = 1.0 / 60);
  static void Wait(double seconds);
  static void WaitFor(const std::function<bool()>& condition, double limit = 10);
  // Background work has always ended by the next frame, so that every run is alike. Off: frames overtake it, as
  // on a slow device, and a screen may close while its pictures are still being decoded.
  static inline bool waitsForWork = true;

  static Object& Find(const std::string& name);
  static bool IsShown(const std::string& name);
  // The text of a label, or of the first one shown below the object.
  static std::string TextOf(const std::string& name);

  // What is covered, disabled, hidden or outside the screen cannot be pressed.
  static void Tap(const std::string& name);
  static void Hold(const std::string& name, double seconds);
  // By so many interface units, x right and y up.
  static void Drag(const std::string& name, glm::vec2 by, double seconds = 0.3);
  // Moves the lists around an element so that it stands where no header or footer covers it.
  static void ScrollTo(const Object& element);
  // In pixels from the lower left of the screen.
  static void TapAt(glm::vec2 position);
  static void DragAt(glm::vec2 from, glm::vec2 to, double seconds = 0.3);
  // Taps a text field and writes into it.
  static void Type(const std::string& name, const std::string& text);
  static void PressBack();

  // The screen as it is now.
  static Pixels Look();
  // Writes it as a PNG.
  static void SaveLook(const std::string& file);
};

}  // namespace engine
