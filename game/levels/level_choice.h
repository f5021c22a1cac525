#pragma once
// Points the game at a level, before Qorv::GameManager::StartLevel starts it.
//
//   if (!LevelChoice::MayStart(position)) return;
//   LevelChoice::Choose(position);
//   LevelChoice::SetSource("level_select");
//   Qorv::GameManager::StartLevel();
//
// All of it is about the current mode. A position is the 0-based place in its order of levels.
#include <string>

struct LevelChoice {
  // Counts a play, and sets the level with its header, its customer's skin and groom, and its opponent.
  static void Choose(int position);
  // The same for lists that have an order of their own.
  static void Choose(int position, int levelId);
  // The two halves of that, which count no play: the level with its header, and what is drawn anew each time.
  static void PointAt(int position, int levelId);
  static void Cast();
  // Where the level is started from, for the reports.
  static void SetSource(const std::string& source);

  // Without a network only the first levels start. For the others it tells the player so.
  static bool MayStart(int position);
};
