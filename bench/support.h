#pragma once
// What measurements have in common.
#include <benchmark/benchmark.h>

#include <cstddef>
#include <functional>
#include <string_view>

namespace bench {

// How often memory was asked for since the program's start.
std::size_t Allocations();
// What of it was not given back. The driver is not counted: while it drops its work it frees no texture.
std::size_t HeldBytes();

// A sixtieth of a second of the whole game, with its picture.
void Frame();
void Frames(int count);

// Frames until something has come about.
void FramesUntil(const char* what, const std::function<bool()>& isSo);

// From the start of the program to home, or on the way there to another scene, for a player who has come far.
void StartTheGame(const char* upTo = "MainMenu");

// Loads a scene, up to its first picture.
void GoTo(const char* scene);

// The time that the main thread has worked: pictures are decoded beside it.
double Milliseconds();

// Adds a figure to a measurement: of all that was watched, the most work of the main thread from one picture to the
// next.
class LongestFrame {
 public:
  explicit LongestFrame(benchmark::State& state, const char* name = "longest frame ms")
      : state_(state), name_(name) {}
  ~LongestFrame() { state_.counters[name_] = longest_; }
  // Such as the opening of a screen with its first frames.
  void Watch(const std::function<void()>& part);

 private:
  benchmark::State& state_;
  const char* name_;
  double longest_ = 0;
};

// What the processes of the start's measurement do: begins up to a point, and ends there.
[[noreturn]] void StartUpTo(std::string_view point);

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
