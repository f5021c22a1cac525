#include "engine/core/random.h"

#include <random>

namespace engine {

namespace {
std::mt19937_64& Source() {
  static std::mt19937_64 source{std::random_device{}()};
  return source;
}
}  // namespace

void Random::Seed(std::uint64_t seed) { Source().seed(seed); }

int Random::Range(int low, int high) {
  if (high <= low) return low;
  return std::uniform_int_distribution<int>(low, high - 1)(Source());
}

float Random::Range(float low, float high) {
  // 24 bits fill a 32-bit real exactly, and dividing by the greatest of them includes the upper end.
  constexpr std::uint32_t steps = (1u << 24) - 1;
  return low + (high - low) * (static_cast<float>(Source()() >> 40) / static_cast<float>(steps));
}

}  // namespace engine
