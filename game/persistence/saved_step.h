#pragma once
// What the player pays, gets or earns counts whole or not at all, whenever the game is killed.
//
//   const SavedStep step;
//   Saved::IsGiftTaken = true;
//   Saved::CoinBalance += 500;
//
// At the end of the outermost one all that has changed is saved together: records, items and settings. Payout,
// Spend and WatchVideo bring their own. While the storage is full nothing of the step is saved, and no later
// change of its files either, until all of it can be.
#include "engine/files/file_writer.h"

class [[nodiscard]] SavedStep {
 public:
  SavedStep() { ++open_; }
  ~SavedStep();

 private:
  engine::FileWriter::Step step_;
  static inline int open_ = 0;
};
