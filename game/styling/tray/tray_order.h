#pragma once
// In which order a tray shows its items: what the level favours first, then catalogues, new arrivals, and the
// rest by chance. Plain rows go in, their places come out.
#include <optional>
#include <span>
#include <string_view>
#include <vector>

#include "game/foundation/vocabulary.h"

struct TrayOrder {
  struct Row {
    bool isPerfect = false, isHot = false;
    bool isInCatalogue = false;  // of one that this level may show
    bool isFresh = false, isSeasonal = false;
  };

  struct Rules {
    // "P" and "H" are the first places, for a perfect and a hot item each. Or these items are mixed.
    std::string_view pattern;
    bool shufflesFavourites = false;
    bool shufflesRest = true;
    // The last plain row stands for "none", and stays last.
    bool pinsLast = false;
  };

  std::vector<std::size_t> places;
  std::optional<std::size_t> pinned;

  static TrayOrder Of(std::span<const Row> rows, const Rules& rules);
  // Whether a theme has drawn its own "none" for a canvas.
  static bool PinLastItemConfig(MyGame::SubCategory theme, MyGame::Category category);
};
