#pragma once
// The kinds of canvas that the cycle and the side panel tell apart.
#include "game/foundation/levels/level_source.h"

// Hair, skin and make-up; the others are dress-up canvases. The skin of a design's dummy belongs to those.
inline bool UsesMakeupSidePanel(MyGame::Category category) {
  using enum MyGame::Category;
  if (category == Skintone) return CurrentLevel::mode != GameMode::MakeYourDress;
  return category == Hair || category == Eyes || category == Lips || category == Face ||
         (category >= Eyeliner && category <= Freckles);
}

// What is put on the base dress of a design, and so has to wait for one.
inline bool IsMYDCustomisableCategory(MyGame::Category category) {
  return category >= MyGame::Category::MYDSleeve && category <= MyGame::Category::MYDPattern;
}

// Chosen after the look, each in a step of its own.
inline bool IsAfterTheLook(MyGame::Category category) {
  return category == MyGame::Category::Companion || category == MyGame::Category::Filters;
}

inline bool IsMakeupLevel() { return CurrentLevel::Type() == MyGame::LevelType::Makeup; }
inline bool IsTimedLevel() { return CurrentLevel::Type() == MyGame::LevelType::RudeDiza; }
inline bool IsDesignMode() { return CurrentLevel::mode == GameMode::MakeYourDress; }
