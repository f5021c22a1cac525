#pragma once
// The word of praise, or of comfort, for so many stars.
#include <string>

#include "game/foundation/texts/variation.h"

struct ResultTitle {
  std::string key;
  bool isPraise = false;

  // Each kind of result has three.
  static ResultTitle Next(int stars) {
    const std::string kind = stars > 7 ? "above7" : stars == 7 ? "for7" : stars >= 4 ? "4to6" : "below4";
    return {"endtext_" + kind + "_" + std::to_string(NextVariation(kind, 3) + 1), stars >= 7};
  }
};
