#pragma once
// The player's progress in special events, as the saved player record keeps it.
#include <cstdint>
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class EventInfo;

// One event of the set.
struct SpecialEventProgression {
  int eventID = -1;
  std::int64_t eventEndTime = -1;   // milliseconds since 1970; -1: no end
  int levelsPlayed = 0;             // distinct levels completed
  std::vector<float> currentStars;  // best stars by the level's position in the order of play
  std::vector<int> rewardsClaimed;  // positions of claimed milestones
  bool hasUserEntered = false;
  int lastLevelPlayed = 0;   // counted from 1
  int totalLevelPlayed = 0;  // replays included
  bool endPopupShown = false;
  bool seIAPPopupShown = false;
  int seItemTapCount = 0;
  int seLockedItemTapCount = 0;
  std::vector<std::string> dressesUnlocked;
  int specialEventType = 0;  // content kind of the event; -1 after a reset
  bool useNewEventHeadersAndTitles = false;
  std::string bundleName;            // the event's levels
  std::vector<int> ftItemTapCount;   // by level
  std::deque<bool> ftIapPopupShown;  // by level
  bool infoPopupSeen = false;
  std::vector<std::shared_ptr<EventInfo>> specialEventInfos;  // looks of its levels
  int ft70TickRemapVersion = 0;
  std::int64_t completedAtTime = 0;  // seconds since 1970; 0: not yet
};
DESCRIBE_DECLARED(SpecialEventProgression)

// The set of events that is live.
struct SpecialEventSetProgression {
  std::string bundleName;
  bool helpShown = false;
  bool hasUserEntered = false;
  int eventSetID = -1;
  std::vector<SpecialEventProgression> eventSetsProgression;
  bool unlockPopUpShown = false;
  bool endPopupShown = false;
  bool infoPopupSeen = false;
  bool infoPopupShown = false;
};
DESCRIBE(SpecialEventSetProgression, bundleName, helpShown, hasUserEntered, eventSetID, eventSetsProgression,
         unlockPopUpShown, endPopupShown, infoPopupSeen, infoPopupShown)
