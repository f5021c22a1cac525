#pragma once
// Lists of the player's record that hold everything once, in the order of adding.
#include <algorithm>
#include <vector>

template <class T>
bool Contains(const std::vector<T>& list, const T& value) {
  return std::ranges::find(list, value) != list.end();
}

template <class T>
void AddOnce(std::vector<T>& list, const T& value) {
  if (!Contains(list, value)) list.push_back(value);
}
