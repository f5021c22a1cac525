#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace monkey {

using Purse = std::array<int, 2>;  // coins and diamonds

// What outlives a run of the game: it lies in memory that all its processes share.
struct Memory {
  static Memory& MakeShared();

  int steps = 0, runs = 0, results = 0, mostCoins = 0;
  std::optional<Purse> purse;
  std::int64_t clock = 1'735'819'200'000'000;

  // Keeps each text of a kind once.
  void Note(std::string_view kind, std::string text);
  std::vector<std::string> All(const std::string& kind) const;

 private:
  char seen_[1 << 20] = {};  // lines of "<kind> <text>"
};

}  // namespace monkey
