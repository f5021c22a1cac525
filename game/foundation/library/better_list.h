#pragma once
// Small operations on lists that the standard library lacks.
#include <algorithm>
#include <vector>

#include "engine/core/random.h"

struct BetterList {
  // Mixes a list so that nothing stays in its place: two items always change places.
  template <class T>
  static std::vector<T>& Shuffle(std::vector<T>& list) {
    for (int i = static_cast<int>(list.size()) - 1; i > 0; --i)
      std::swap(list[i], list[engine::Random::Range(0, i)]);
    return list;
  }

  // Adds an item that is not there yet. Answers whether it did.
  template <class T>
  static bool AddSafely(std::vector<T>& list, const T& item) {
    if (std::ranges::find(list, item) != list.end()) return false;
    list.push_back(item);
    return true;
  }

  // Removes the first of these items. Answers whether there was one.
  template <class T>
  static bool RemoveSafely(std::vector<T>& list, const T& item) {
    auto found = std::ranges::find(list, item);
    if (found == list.end()) return false;
    list.erase(found);
    return true;
  }
};
