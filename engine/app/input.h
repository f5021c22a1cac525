#pragma once
// The player's fingers, mouse and keys, from the window to the game.

namespace engine {

struct Input {
  // Hands over everything that happened since the last frame; false when the window was closed.
  static bool Deliver();
  // Called for F5 in a developer's build.
  static inline void (*reload)() = nullptr;
};

}  // namespace engine
