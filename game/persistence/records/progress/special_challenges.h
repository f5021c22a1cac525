#pragma once
// The player's progress in special challenges, as the saved player record keeps it.
#include <cstdint>
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class EventInfo;

namespace Qorv::SpecialChallenge {

// One chapter of the set.
struct SpecialChallengeProgression {
  int eventID = -1;                 // -1: belongs to no chapter
  std::int64_t eventEndTime = -1;   // milliseconds since 1970; -1: no end
  int levelsPlayed = 0;             // distinct levels, played in order
  std::vector<float> currentStars;  // by the level's position; empty until the chapter is entered
  std::deque<bool> levelWons;       // by the level's position: the rival was beaten once
  std::vector<int> rewardsClaimed;  // positions of claimed milestones
  bool hasUserEntered = false;
  int lastLevelPlayed = 0;   // counted from 1
  int totalLevelPlayed = 0;  // replays included
  bool endPopupShown = false;
  std::vector<std::shared_ptr<EventInfo>> challengeInfos;  // looks of its levels
  std::vector<std::string> dressesUnlocked;
  int challengeType = -1;
  bool useNewEventHeadersAndTitles = false;
  std::string bundleName;  // the chapter's levels
  bool infoPopupSeen = false;
  std::int64_t completedAtTime = 0;  // seconds since 1970; 0: not yet
};
DESCRIBE_DECLARED(SpecialChallengeProgression)

// The set of chapters that is live.
struct SpecialChallengeSetProgression {
  std::string bundleName;
  bool helpShown = false;
  bool hasUserEntered = false;
  int eventSetID = 0;
  std::vector<SpecialChallengeProgression> challengeProgressions;
  bool unlockPopUpShown = false;
  bool endPopupShown = false;
  bool infoPopupShown = false;
  bool infoPopupSeen = false;
};
DESCRIBE(SpecialChallengeSetProgression, bundleName, helpShown, hasUserEntered, eventSetID,
         challengeProgressions, unlockPopUpShown, endPopupShown, infoPopupShown, infoPopupSeen)

}  // namespace Qorv::SpecialChallenge
