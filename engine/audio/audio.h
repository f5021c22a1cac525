#pragma once
// The machine's sound. Without a sound device everything goes on silently: positions and ends follow the
// engine's clock then, frame by frame.
#include <cstdint>
#include <span>

namespace engine {

class Voice;

struct Audio {
  // Opens the device beside the game: the first sound would wait for it, longer than a frame may take.
  static void GetReady();

  // Holds all sound. Sources still count as playing and go on from the same place.
  static void SetPaused(bool paused);
  static bool IsPaused();

  // False: no sound device is used even if there is one. Tests start this way.
  // To be set before the first sound.
  static inline bool useDevice = true;
  // What would have been heard in this frame without a device: 44100 times a second one value for the left
  // and one for the right.
  static std::span<const std::int16_t> Heard();

 private:
  friend class Voice;
  static void Add(Voice* voice);
  static void Remove(Voice* voice);
  static void Step();
};

}  // namespace engine
