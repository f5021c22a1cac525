#pragma once
// All that the word puzzle knows of the game around it.
#include "engine/object/object.h"
#include "game/mini_games/word_connect/rules/catalogue.h"
#include "game/mini_games/word_connect/rules/configs.h"
#include "game/mini_games/word_connect/rules/puzzle.h"

namespace QorvPlugin::WordConnect {

struct ActiveLevel {
  LevelPlace place;
  Puzzle puzzle;
};

struct LevelCompleteData {
  ActiveLevel level;
  bool wasCompletedBefore = false, isLastLevel = false;
  int currentGamePoints = 0, awardedGamePoints = 0;  // before the level, and for it
  int categoryCoinsAwarded = 0, extraWordsCoins = 0;
  float categoryProgress = 0;

  int Coins() const { return categoryCoinsAwarded + extraWordsCoins; }
};

class IMiniGameHandler {
 public:
  virtual const RewardConfig& GetRewardConfig() const = 0;
  virtual int LastCompletedLevel() const = 0;
  virtual int Coins() const = 0;

  // The reason is empty for the level with which the game opens.
  virtual void OnGameStart(const std::string& reason) = 0;
  // After each word that is new, on a level that was completed before or was not.
  virtual void OnGameProgress(const ActiveLevel& level, bool isReplay) = 0;
  // A second after the last word.
  virtual void OnGameEnd(const LevelCompleteData& data) = 0;
  virtual void OnExtraWordFound() = 0;
  // Letters with coins were uncovered; each is worth so many.
  virtual void OnCoinedWordFoundCallback(const std::vector<engine::Object*>& markers, int coinsEach) = 0;
  virtual void OnCategoryButtonClicked(const std::string& packName, const std::string& categoryName) = 0;

  // For a host that offers hints with a price.
  virtual void OnHintBought(int /*price*/) {}
  virtual void OnNotEnoughCoins(int /*coinsRequired*/) {}

 protected:
  ~IMiniGameHandler() = default;
};

}  // namespace QorvPlugin::WordConnect
