#pragma once
// What a scratch card can bring, and how its cells are dealt.
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "game/foundation/vocabulary.h"

struct ScratchCardVariables {
  // The table of the remote configuration; it is preferred to the resource "scratchdata".
  static inline std::string ScratchCardRewardData;
};

struct PrizeItem {
  std::string name;  // with "Coin" in it, it pays coins; any other diamonds
  bool isImageOnly = false, isComposite = false, isTextOnly = false;
  int probability = 0;  // its weight in the draw
  int value = 0;        // of one cell
  std::string label;

  bool IsVoid() const;
  MyGame::CurrencyType Currency() const;
};
DESCRIBE(PrizeItem, name, isImageOnly, isComposite, isTextOnly, probability, value, label)

struct PrizeTable {
  static constexpr int kWinningCells = 3, kMostCells = 48;

  std::vector<PrizeItem> allPrizes;
  int numberOfPrizesDisplay = 12;

  // None, with the reason in the log, for a text that is no table.
  static std::optional<PrizeTable> Read(std::string_view json);
  // The remote one if it can be read, else the built-in one, else one without prizes.
  static PrizeTable InForce();

  // Prizes are named by their place in the table. It must have some.
  std::size_t Draw() const;
  // A prize for each cell: the won one three times, the others at most twice while there are enough of them.
  // A card too small for three has no cells.
  std::vector<std::size_t> Deal(std::size_t won) const;
};
