#pragma once
// Turns a look of the running level into a number from 0 to 100.
#include <string>

#include "game/styling/score/scoring.h"

struct ScoreCalculator {
  // The score of the player's look, a whole number, or that of the opponent's. Points are drawn, so the same
  // look may score a little differently each time: keep the answer that counts. For the mentor, the live score
  // shows it too.
  //
  // It leaves the points of each canvas in GameManager::GetAllCanvasScore, and what the player's look is made of
  // in GameManager::appliedItems. A look that cannot be scored is an error in the log and gets 5.
  static float CalculateScoreV2(bool isOpponentScore, bool calculateForMentor);

  // What an item is to the running level, on the player or on the opponent.
  static QorvPlugin::Scoring::ItemType ClassOf(const std::string& itemId, bool isOpponent);
};
