#include "game/results/chapters.h"

Chapter Chapter::Current() {
  // open: special_events isAllLevelsPlayed, and TotatlStars against getMegaReward's starsRequired
  // open: special_challenge IsAllLevelsPlayed, and TotatlStars against GetMegaReward(-1)'s starsRequired
  return {};
}

void Chapter::CountLevel([[maybe_unused]] bool isFinished) {
  // open: special_events TotalLevelsPlayed + 1; when finished, LastLevelsPlayed = contestId + 1
  // open: special_challenge TotalLevelsPlayed + 1; when finished, SetLastLevelsPlayed(contestId + 1)
}

void Chapter::StoreStars([[maybe_unused]] int stars, [[maybe_unused]] bool hasBeatenOpponent) {
  // What is earned: the stars when they were stored and the mega reward is not claimed yet, else 0.
  // open: special_events addStars(stars, contestId); earned into inGameScore and "<eventID>_inGameScoreSE"
  // open: special_challenge AddStars(stars, contestId, hasBeatenOpponent); earned into inGameScore and InGameScore
  // open: special_challenge CanShowSliderProgressionAnimation: score > botScore, in versus play until mega is claimed
}

void Chapter::MoveOn() {
  // open: special_events with levelsPlayed at GetMaxLevel, LastLevelsPlayed = contestId
  // open: special_challenge with levelsPlayed at GetMaxLevel, SetLastLevelsPlayed(contestId)
}

SpecialEventsState SpecialEventsState::Current() {
  // open: special_events isSpecialEventAvailable; LevelsPlayed + MultiPlayerLevelsPlayed >= getSpecialEventUnlockLevel
  // open: special_events isCurrentEventRunning of the current and of the first event's progression
  // open: special_events isEventCompletedAndNewEventNotStartedYet without isRewardAvailableToCollect
  return {};
}
