#pragma once
// The player's progress in design mode, as the saved player record keeps it.
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

class EventInfo;

// One finished design.
struct MYDSubmitted {
  std::string key;    // the mode's name, "_" and the name of its picture
  float version = 0;  // of the game that wrote it
  int levelID = 0;    // how many designs there were before it
  GameMode mode = GameMode::MakeYourDress;
  std::shared_ptr<EventInfo> eventInfo;
  std::string screenshotUrl;  // full path of the picture
  std::string theme;
  std::string modelId;
  std::string currentSkintone;
  bool isUpdated = false;  // edited and submitted again
  int sequenceNumber = 0;
  float score = 0;  // out of ten
};
DESCRIBE_DECLARED(MYDSubmitted)

struct MYDProgression {
  std::string userID;
  int ClosetAlertCount = 0;
  bool FtueDone = false;
  std::vector<::MYDSubmitted> MYDSubmitted;  // newest first
  int LastAvatarEdited = 0;                  // level id of the design that was opened again last
};
DESCRIBE(MYDProgression, userID, ClosetAlertCount, FtueDone, MYDSubmitted, LastAvatarEdited)
