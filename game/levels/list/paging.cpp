/*
 * Works out the windows of rows as plain arithmetic on its arguments, all clamped to the list by
 * From.
 */
#include "game/levels/list/paging.h"

#include <algorithm>

namespace {

LevelWindow From(int start, int pageSize, int levels) {
  start = std::max(start, 0);
  return {start, std::min(start + pageSize, levels)};
}

}  // namespace

LevelWindow LevelWindow::Opening(const ListProgress& progress, bool isFirstVisit) {
  const int rowsAbove = progress.played < progress.levels ? 1 : 3;
  return From(isFirstVisit ? 0 : progress.CurrentRow() - rowsAbove, kFirstPage, progress.levels);
}

LevelWindow LevelWindow::Turned(int direction, int pageSize, int levels) const {
  // From {6, 11} of 40 levels, 1 gives {10, 20} and -1 gives {0, 10}: the start is clamped before
  // the end is counted.
  return From(direction < 0 ? start - pageSize : end - 1 + (direction - 1) * pageSize, pageSize, levels);
}

int LevelWindow::Swiped(float swipe, float scrolled) const {
  constexpr int kRowsAhead = 4;
  if (swipe < 0 && scrolled >= static_cast<float>(end - kRowsAhead)) return 1;
  if (swipe > 0 && scrolled <= static_cast<float>(start)) return -1;
  return 0;
}
