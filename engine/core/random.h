#pragma once
// The game's one source of chance. Tests seed it.
#include <cstdint>
#include <utility>
#include <vector>

namespace engine {

struct Random {
  static void Seed(std::uint64_t seed);
  // A whole number from low up to, not including, high; low where the range is empty.
  static int Range(int low, int high);
  // A real number from low to high, both included.
  static float Range(float low, float high);

  template <class T>
  static void Shuffle(std::vector<T>& items) {
    for (int i = static_cast<int>(items.size()) - 1; i > 0; --i) std::swap(items[i], items[Range(0, i + 1)]);
  }
};

}  // namespace engine
