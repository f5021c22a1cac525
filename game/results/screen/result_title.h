#pragma once
// The word of praise, or of comfort, for so many stars.
#include <map>
#include <string>

#include "engine/core/random.h"

struct ResultTitle {
  std::string key;
  bool isPraise = false;

  // Each kind of result has three. The first comes by chance, and then they take turns.
  static ResultTitle Next(int stars) {
    constexpr int kVariations = 3;
    static std::map<std::string, int> turns;
    const std::string kind = stars > 7 ? "above7" : stars == 7 ? "for7" : stars >= 4 ? "4to6" : "below4";
    int& turn = turns.try_emplace(kind, engine::Random::Range(0, kVariations)).first->second;
    turn = turn % kVariations + 1;
    return {"endtext_" + kind + "_" + std::to_string(turn), stars >= 7};
  }
};
