#pragma once
#include <string_view>

namespace engine {

enum class Key { Back /* of the device, or Escape */, Enter, Backspace };

struct Keyboard {
  // The window and the tests report keys and typed text.
  static void Press(Key key);
  static void Type(std::string_view text);

  // Whether the key went down in this frame.
  static bool Pressed(Key key);
  static bool BackPressed() { return Pressed(Key::Back); }

  // Whether a text field waits for text: then the device shows its keyboard.
  static bool IsWanted();
};

}  // namespace engine
