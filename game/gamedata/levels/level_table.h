/*
 * Holds a list of EventData and answers questions about single fields. InitOutfitInfo replaces the
 * whole list; the getters go through Level, which falls back to a default EventData when Find
 * returns null. Many of them return references into the list, so these hold only until the next
 * InitOutfitInfo.
 */
#pragma once
// The levels of one play mode, asked by the id of a level.
// A level that is not in the list answers like a new one.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "game/gamedata/levels/event_data.h"

class EventsContestScriptableObject {
 public:
  const std::vector<EventData>& eventData() const { return m_eventDataList; }
  // Takes the list by value and moves it in, so a caller that moves its own list avoids a copy.
  // Ids need not match places.
  void InitOutfitInfo(std::vector<EventData> levels) { m_eventDataList = std::move(levels); }
  int TotalLevel() const { return static_cast<int>(m_eventDataList.size()); }
  // Whether there are levels.
  bool CheckEventDataList() const { return !m_eventDataList.empty(); }

  // Null when there is no such level.
  const EventData* Find(int eventId) const;
  // An unknown id gives a level whose id is 0, so only Find tells a missing level from level 0.
  const EventData& Level(int eventId) const;

  const std::string& EventName(int eventId) const { return Level(eventId).name; }
  const std::string& EventDescription(int eventId) const { return Level(eventId).description; }
  const std::string& EventType(int eventId) const { return Level(eventId).type; }
  MyGame::SubCategory SubCategory(int eventId) const;
  const std::string& GetLevelTypeString(int eventId) const { return Level(eventId).levelType; }
  MyGame::LevelType GetLevelType(int eventId) const;
  const std::string& GetAnalyticsLevelTypeString(int eventId) const {
    return Level(eventId).analyticsLevelType;
  }
  // 45 for an unknown level, the default of EventData.
  int GetRudeDizaTimer(int eventId) const { return Level(eventId).RudeDizaTimer; }
  const std::string& ModelId(int eventId) const { return Level(eventId).model; }
  MyGame::CharacterPose CharacterPose(int eventId) const;
  const std::vector<Companion>& GetBridalPartyCompanions(int eventId) const {
    return Level(eventId).bridalPartyCompanions;
  }
  const std::string& GetBridalPartyLayoutName(int eventId) const {
    return Level(eventId).bridalPartyLayoutName;
  }
  // Weights stand at the places of Canvas. When Category leaves out an exception, its result no
  // longer lines up with them.
  const std::vector<int>& Score(int eventId) const { return Level(eventId).scores; }
  const std::vector<std::string>& Canvas(int eventId) const { return Level(eventId).canvas; }
  // The canvases as categories, without some.
  std::vector<MyGame::Category> Category(int eventId, const std::vector<MyGame::Category>& except = {}) const;
  std::vector<std::vector<std::string>> BestScoreList(int eventId, int type) const {
    return Level(eventId).GetBestScore(type);
  }
  std::vector<std::string> GetMakeOverLook(int eventId) const { return Level(eventId).GetMakeOverItems(); }

 private:
  std::vector<EventData> m_eventDataList;
};
