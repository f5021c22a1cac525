/*
 * Passes keys and typed text to the focused text field; without one, keys are kept for a single
 * frame, in which Pressed reports them.
 */
#include "engine/ui/keyboard.h"

#include <set>
#include <utility>

#include "engine/scene/scenes.h"
#include "engine/ui/text_field.h"

namespace engine {

namespace {

// Presses gather in the first set and are read from the second, so a key reported in the middle of
// a frame looks the same to all who ask. A key reported twice counts once.
std::set<Key> reported, pressed;

// What was reported since the last frame belongs to the next one.
[[maybe_unused]] const int listening = World::beforeUpdate.Add([] { pressed = std::exchange(reported, {}); });

}  // namespace

void Keyboard::Press(Key key) {
  TextField* field = TextField::Focused();
  if (!field) {
    reported.insert(key);
  } else if (key == Key::Backspace) {
    field->DeleteLast();
  } else {
    // Back and Enter end the typing and are not recorded, so the same press does nothing else.
    field->Leave();
  }
}

void Keyboard::Type(std::string_view text) {
  if (TextField* field = TextField::Focused()) field->Type(text);
}

bool Keyboard::Pressed(Key key) { return pressed.contains(key); }
bool Keyboard::IsWanted() { return TextField::Focused() != nullptr; }

}  // namespace engine
