#pragma once
// Draws numbers by chance, each once before any comes again.
#include <algorithm>
#include <vector>

#include "engine/core/random.h"

class DrawBag {
 public:
  // A number from 0 up to, not including, the count. A smaller count than before only starts anew when the
  // numbers drawn so far are as many.
  int Next(int count) {
    if (static_cast<int>(drawn_.size()) >= count) drawn_.clear();
    std::vector<int> left;
    for (int number = 0; number < count; ++number)
      if (std::ranges::find(drawn_, number) == drawn_.end()) left.push_back(number);
    if (left.empty()) return 0;
    return drawn_.emplace_back(left[engine::Random::Range(0, static_cast<int>(left.size()))]);
  }

 private:
  std::vector<int> drawn_;
};
