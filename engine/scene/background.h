#pragma once
// Work that would hold up a frame, done beside the game.
//
//   auto pixels = std::make_shared<Pixels>();
//   co_await Background::Run([=] { *pixels = Pixels::Decode(bytes, name); });
#include <cstddef>
#include <functional>
#include <memory>

#include "engine/object/routine.h"

namespace engine {

struct Background {
  // So many share the work, and take it in turn.
  static constexpr std::size_t threads = 4;

  // The work runs on another thread, and touches nothing but what it owns. At the start of the first frame
  // after its end `then` is called, and those who wait go on.
  static std::shared_ptr<Completion> Run(std::function<void()> work, std::function<void()> then = {});
  // Waits until all work has ended. Who steps frames by hand calls it before each, so that every run is alike.
  static void Finish();
};

}  // namespace engine
