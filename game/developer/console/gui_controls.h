#pragma once
// A grid of buttons above a log window, for the screens of developers. All in pixels from the upper left.
#include "engine/render/screen.h"
#include "engine/ui/rect.h"

struct GUIControls {
  glm::vec2 screen = engine::Screen::Size();
  int Cols = 2, Rows = 8;
  bool needLogWindow = true;
  float logWindowPercent = 0.35f;  // of the screen's height

  glm::vec2 GetButtonDimensions() const;
  // Rows, columns and buttons count from 1; the buttons row by row.
  glm::vec2 GetButtonPosition(int row, int col) const;
  engine::Box GetButtonRect(int number) const;

  // The log window; empty without one.
  engine::Box GetBox() const;
  // Along its right edge: the arrow up for -1, else the arrow down, and two buttons between them.
  engine::Box GetArrowRect(int off) const;
  engine::Box GetClearButtonRect() const { return BetweenTheArrows(0.33f); }
  engine::Box GetSaveButtonRect() const { return BetweenTheArrows(0.67f); }

 private:
  engine::Box BetweenTheArrows(float share) const;
};
