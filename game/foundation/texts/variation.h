#pragma once
// Texts of which there are several for one occasion.
#include <map>
#include <string>

#include "engine/core/random.h"

// A number from 0 up to, not including, the count. The first comes by chance, and then they take turns.
inline int NextVariation(const std::string& occasion, int count) {
  static std::map<std::string, int> turns;
  int& turn = turns.try_emplace(occasion, engine::Random::Range(0, count)).first->second;
  return turn = (turn + 1) % count;
}
