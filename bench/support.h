#pragma once
// What measurements have in common.
#include <benchmark/benchmark.h>

#include <cstddef>

namespace bench {

// How often memory was asked for since the program's start.
std::size_t Allocations();

// A sixtieth of a second of the whole game, with its picture.
void Frame();

// Adds "allocations" and "draw calls" for each round to a measurement, from here to the end of the scope.
class Counters {
 public:
  explicit Counters(benchmark::State& state);
  ~Counters();

 private:
  benchmark::State& state_;
  std::size_t allocations_;
  unsigned drawCalls_;
};

}  // namespace bench
