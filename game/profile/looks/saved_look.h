#pragma once
// A look that a finished level left as a picture, and what the player can do with it.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

struct SavedLook {
  std::string filePath;
  GameMode m_gameMode = GameMode::SinglePlayer;
  int levelId = 0;
  // Its position in the order of single player or versus, -1 when that lacks it; in other modes the id.
  int level = 0;
  int score = 0;  // 0 to 10
  int event = 0;  // the special event or challenge; 0 when the picture does not tell

  // The looks of a mode by the ids of their levels, without those of levels that its list does not show.
  static std::vector<SavedLook> AllOf(GameMode mode);

  // The key of its level's name, or the name itself.
  std::string NameKey() const;
  // "Score: 8", with something behind the number.
  std::string ScoreText(const std::string& suffix = {}) const;

  // Hands the picture to the system's share sheet; nothing when it is gone.
  void Share() const;
  // Points the game at its level of single player. False when the diary does not have that.
  bool ChooseLevel() const;
  // The event "profile_my_looks".
  void Report(const char* action, int levelNumber) const;
};
