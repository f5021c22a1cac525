#pragma once
// The word of praise, or of comfort, for so many stars.
#include <string>

struct ResultTitle {
  static constexpr int kVariations = 3;

  std::string key;
  bool isPraise = false;

  // Variations count from 1.
  static ResultTitle For(int stars, int variation) {
    const char* band = stars > 7 ? "above7" : stars == 7 ? "for7" : stars >= 4 ? "4to6" : "below4";
    return {std::string("endtext_") + band + "_" + std::to_string(variation), stars >= 7};
  }
};
