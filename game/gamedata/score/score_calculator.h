#pragma once
// Turns a look of the running level into a number from 0 to 100.
#include <string>

#include "engine/core/event.h"
#include "game/gamedata/score/scoring.h"

struct ScoreCalculator {
  // The score of the player's look, a whole number, or that of the opponent's. The points of a class are drawn
  // once in a level, so the same look has the same score whenever it is asked for. For the mentor, the live
  // score shows it too.
  //
  // It leaves the points of each canvas in GameManager::GetAllCanvasScore, and what the player's look is made of
  // in GameManager::appliedItems. A look that cannot be scored is an error in the log and gets 5.
  static float CalculateScoreV2(bool isOpponentScore, bool calculateForMentor);

  // The player's look was scored for the mentor: its score of 10, and how many items it has.
  static inline engine::Event<int, int> mentorScored;

  // What an item is to the running level, on the player or on the opponent.
  static QorvPlugin::Scoring::ItemType ClassOf(const std::string& itemId, bool isOpponent);
};
