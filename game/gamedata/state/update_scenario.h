#pragma once
// What an update of the app does to the player's progress, as rules over plain records.
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class EventInfo;
using LookList = std::vector<std::shared_ptr<EventInfo>>;

struct UpdateScenario {
  // The look of a level; made when it is missing.
  static EventInfo& LookOf(LookList& looks, int levelId, MyGame::EventCategory type);

  // Levels whose content was replaced lose their scores. They stay completed.
  static void ResetReplacedLevels(float installedVersion, LookList& singlePlayer, LookList& versus);

  // Progress belongs to the places in the order of levels: after the order has changed, the levels in the
  // first places take over the states of those completed before, and all others begin anew. Ends with the
  // looks in the new order. Answers how many levels count as played.
  static int ReOrder(LookList& looks, const std::vector<int>& levelIds, int levelCount,
                     MyGame::EventCategory type);
  // The same where levels are played in any order: each state belongs to its level, and stays with it.
  static int ReOrderByLevel(LookList& looks, const std::vector<int>& levelIds);

  // Deletes the pictures of a level's looks.
  static void DeleteProfileFiles(GameMode mode, int levelId);

  // --- The steps of an update over the saved records of this run ---
  // Whether the saved data is older than the app.
  static bool IsUpdate();
  static void CheckForReOrderedLevel(GameMode mode);
  // Its two halves: the looks in their new order, and the pictures of levels that have begun anew. They cannot be
  // brought back, so a restore from the cloud deletes them once it is saved.
  static void UpdateLevelOrderV2(GameMode mode);
  static void DeletePicturesOfOpenLevels(GameMode mode);
};
