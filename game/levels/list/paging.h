#pragma once
// Which levels of a long list have buttons. A list opens with a short page at the player's level and turns
// longer pages as it is scrolled. Rows count from 0, downwards.

// How far the player has come in a list.
struct ListProgress {
  int levels = 0;
  int played = 0;      // which is also the row of the next level
  int lastPlayed = 0;  // the number of the level played last

  // Where the player goes on: the next level or, when all are played, after the one played last.
  int CurrentRow() const { return played < levels ? played : lastPlayed; }
};

// The rows from start up to, but without, end.
struct LevelWindow {
  int start = 0, end = 0;

  static constexpr int kFirstPage = 5, kPage = 10;
  static LevelWindow Opening(const ListProgress& progress, bool isFirstVisit);
  // So many pages further; below 0: one back. The next page begins with the last row of this one.
  LevelWindow Turned(int direction, int pageSize, int levels) const;
  // The page that a swipe asks for, as a direction; 0 for none. The swipe is above 0 when the finger went
  // down; `scrolled` is in rows.
  int Swiped(float swipe, float scrolled) const;

  bool operator==(const LevelWindow&) const = default;
};
