/*
 * Works out a grid of buttons and a log window from shares of the screen's size. The button size
 * comes first, positions follow from it, and the arrows and the buttons between them are derived
 * from the log window's box.
 */
#include "game/developer/console/gui_controls.h"

using engine::Box;
using glm::vec2;

namespace {

constexpr float kBorder = 0.05f, kGap = 0.015f, kArrow = 0.05f;  // of the screen
constexpr float kStatusBar = 20;                                 // pixels

Box At(vec2 corner, vec2 size) { return {corner, corner + size}; }

}  // namespace

vec2 GUIControls::GetButtonDimensions() const {
  // Border, log window and gaps are taken off before dividing by the cells. On 1080 by 1920 pixels
  // the defaults give a button of 504.9 by 118.8.
  const vec2 cells(Cols, Rows), logWindow(0, needLogWindow ? logWindowPercent : 0);
  return screen * (1 - kBorder - logWindow - (cells - 1.0f) * kGap) / cells;
}

vec2 GUIControls::GetButtonPosition(int row, int col) const {
  return screen * (kBorder / 2) + (GetButtonDimensions() + screen * kGap) * vec2(col - 1, row - 1);
}

Box GUIControls::GetButtonRect(int number) const {
  // Turns the running number into a row and column, both from 1: with two columns, number 3 is row
  // 2, column 1.
  const vec2 corner = GetButtonPosition((number - 1) / Cols + 1, (number - 1) % Cols + 1);
  return At(corner + vec2(0, kStatusBar), GetButtonDimensions());
}

Box GUIControls::GetBox() const {
  if (!needLogWindow) return {};
  return {screen * vec2(kBorder, 1 - logWindowPercent), screen * (1 - kBorder)};
}

Box GUIControls::GetArrowRect(int off) const {
  const Box window = GetBox();
  const vec2 size = screen * kArrow;
  const float inset = 0.01f * screen.y;
  return At({screen.x * kBorder / 2 + window.Size().x - size.x,
             off == -1 ? window.min.y + inset : window.max.y - size.y - inset},
            size);
}

Box GUIControls::BetweenTheArrows(float share) const {
  const Box up = GetArrowRect(-1), down = GetArrowRect(1);
  // Share 0 would be the upper arrow's place and 1 the lower's.
  return At(up.min + (down.min - up.min) * share, up.Size());
}
