#include "engine/render/spare_pixels.h"

#include <algorithm>
#include <deque>
#include <memory>
#include <mutex>
#include <utility>

#include "engine/scene/background.h"

namespace engine {
namespace {

constexpr std::size_t least = 256 << 10;  // smaller blocks cost little

struct Shelf {
  std::mutex mutex;
  std::deque<std::vector<std::uint8_t>> blocks;  // the oldest first
  std::size_t total = 0;
};

Shelf& TheShelf() {
  static auto* shelf = new Shelf;  // a worker may still decode while the program ends
  return *shelf;
}

}  // namespace

std::vector<std::uint8_t> SparePixels::Take(std::size_t size) {
  std::vector<std::uint8_t> block;
  if (size >= least) {
    Shelf& shelf = TheShelf();
    const std::lock_guard lock(shelf.mutex);
    const auto best = std::ranges::min_element(
        shelf.blocks, {}, [&](const auto& one) { return one.capacity() < size ? SIZE_MAX : one.capacity(); });
    // A small picture does not keep a large one's memory.
    if (best != shelf.blocks.end() && best->capacity() >= size && best->capacity() <= size + size / 2) {
      block = std::move(*best);
      shelf.blocks.erase(best);
      shelf.total -= block.capacity();
    }
  }
  block.resize(size);
  return block;
}

void SparePixels::GiveBack(std::vector<std::uint8_t> block) {
  if (block.capacity() < least) return;
  // What came last fits what comes next best: the pictures of one kind are equally large.
  const auto tooMuch = std::make_shared<std::vector<std::vector<std::uint8_t>>>();
  if (block.capacity() > mostKept) {  // it would push out all the others
    tooMuch->push_back(std::move(block));
  } else {
    Shelf& shelf = TheShelf();
    const std::lock_guard lock(shelf.mutex);
    shelf.total += block.capacity();
    shelf.blocks.push_back(std::move(block));
    while (shelf.total > mostKept) {
      shelf.total -= shelf.blocks.front().capacity();
      tooMuch->push_back(std::move(shelf.blocks.front()));
      shelf.blocks.pop_front();
    }
  }
  if (!tooMuch->empty()) Background::Run([=] { tooMuch->clear(); });
}

}  // namespace engine
