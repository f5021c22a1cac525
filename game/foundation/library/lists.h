#pragma once
// Short lists that hold everything once, in the order of adding.
#include <algorithm>
#include <vector>

bool Contains(const std::ranges::range auto& list, const auto& value) {
  return std::ranges::find(list, value) != std::ranges::end(list);
}

// Answers whether it was not there yet.
template <class T>
bool AddOnce(std::vector<T>& list, const T& value) {
  if (Contains(list, value)) return false;
  list.push_back(value);
  return true;
}
