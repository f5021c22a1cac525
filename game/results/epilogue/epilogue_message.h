#pragma once
// Which last words fit a finished level.
#include <string>

#include "game/foundation/levels/epilogue.h"

struct EpilogueMessage {
  struct Level {
    MyGame::SubCategory theme{};
    std::string model;              // "brd_a"
    float score = 0, botScore = 0;  // 0 to 100
  };
  // The stars from which a look alone gets praise, and from which it gets motivation.
  struct Thresholds {
    int appreciation = 9, motivation = 6;
  };

  MyGame::EpilogueContext context{};
  int variation = 1;  // from 1
  std::string key;

  // Both draw by chance. What the table does not list has one variation.
  static EpilogueMessage Alone(const Level& level, Thresholds thresholds, const EpilogueDataSO& table);
  static EpilogueMessage AfterDuel(const Level& level, const EpilogueDataSO& table);
};
