#pragma once
// One level: who is dressed, for which theme, on which canvases, and against which opponents.
#include <string>
#include <vector>

#include "engine/core/json.h"

namespace pugi {
class xml_node;
}

// One place beside the bride in a bridal party, with the looks that may fill it: names of CompanionLooks.
struct Companion {
  std::vector<std::string> variations;
  std::string ToString() const;
};
DESCRIBE(Companion, variations)

struct EventData {
  // A ready-made look, as item ids.
  struct BestScore {
    std::vector<std::string> best;
    std::string ToString() const;
  };

  int id = 0;  // counts from 0; people read it as id + 1
  std::string name, description;
  std::string type;                 // theme, as MyGame::SubCategory names it
  std::string model;                // code of the customer, as MyGame::CharacterPose names it
  std::vector<std::string> canvas;  // categories to dress, in the order of the level ...
  std::vector<int> scores;          // ... and what each weighs in the score; together 100
  // These three travel with a level, but the tables of GameDataManager decide about them.
  std::vector<std::string> hotItems, perfectItems;
  std::string levelType = "None";           // see MyGame::LevelType
  std::string analyticsLevelType = "None";  // "solo", or nothing special
  std::vector<std::string> relevantLocked, relevantUnlocked;
  std::vector<BestScore> bestScoreType;  // looks of the opponents in versus levels
  int RudeDizaTimer = 45;                // seconds, in levels against the clock
  BestScore makeOverLook;                // of versus levels
  std::vector<Companion> bridalPartyCompanions;
  std::string bridalPartyLayoutName;  // empty: follows from who is in the party
  std::string companion = "None";

  EventData() = default;
  // A level of the authoring files: its parts go by their places, only some have names. Missing parts and bad
  // numbers throw std::invalid_argument.
  EventData(const pugi::xml_node& level, bool isSinglePlayer);
  // A level as keys and texts. The first bad value ends the reading; what was read before it stays.
  explicit EventData(const engine::Json& keys);

  // The looks of the opponents for type 1 (versus); none for any other.
  std::vector<std::vector<std::string>> GetBestScore(int type) const;
  std::vector<std::string> GetMakeOverItems() const { return makeOverLook.best; }

  // These only tell the log what is wrong with a level;
  // VerifyModelName also completes a part of a model's code.
  void VerifyEventData() const;
  void VerifyThemeName() const;
  void VerifyModelName();
  void VerifyCanvasName() const;
  void VerifyScore() const;
};
DESCRIBE(EventData::BestScore, best)
DESCRIBE(EventData, id, name, description, type, model, canvas, scores, hotItems, perfectItems, levelType,
         analyticsLevelType, relevantLocked, relevantUnlocked, bestScoreType, RudeDizaTimer, makeOverLook,
         bridalPartyCompanions, bridalPartyLayoutName, companion)

// A list of levels as it is stored.
struct EventDataCollection {
  std::vector<EventData> eventDataList;
  void AddList(EventData eventData) { eventDataList.push_back(std::move(eventData)); }
};
DESCRIBE(EventDataCollection, eventDataList)
