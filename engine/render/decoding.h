#pragma once
// The pixels of a texture, or of a part of it, that are decoded beside the frames: by a worker, or by the game's own
// thread when it must draw them earlier.
#include <functional>
#include <memory>
#include <mutex>
#include <utility>
#include <vector>

#include "engine/render/pixels.h"
#include "engine/render/spare_pixels.h"

namespace engine {

class Decoding {
 public:
  // A picture, followed by its smaller copies.
  using Sizes = std::vector<Pixels>;
  // The work touches nothing but what it owns. A band of a picture begins so many rows below its top.
  explicit Decoding(std::function<Sizes()> work, int top = 0) : top(top), work_(std::move(work)) {}
  explicit Decoding(Sizes ready) : sizes_(std::move(ready)) {}

  const int top = 0;

  // Does the work, or waits for the thread that is at it.
  Sizes& Result() {
    std::call_once(once_, [this] {
      if (work_) sizes_ = std::exchange(work_, nullptr)();
    });
    return sizes_;
  }
  // What was never asked for serves other pictures. For the last owner, on the game's own thread.
  void GiveBack() {
    std::call_once(once_, [] {});  // what a worker has made is seen
    for (Pixels& pixels : sizes_) SparePixels::GiveBack(std::move(pixels.rgba));
  }

 private:
  std::function<Sizes()> work_;
  std::once_flag once_;
  Sizes sizes_;
};

}  // namespace engine
