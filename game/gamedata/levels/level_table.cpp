/*
 * Finds a level by its id and translates its texts into the enums of GameVariables. The lookups
 * build on each other: the translating methods use the getters of the header, those use Level, and
 * Level uses Find.
 */
#include "game/gamedata/levels/level_table.h"

#include <algorithm>

#include "game/foundation/game_variables.h"

using MyGame::GameVariables;

const EventData* EventsContestScriptableObject::Find(int eventId) const {
  // Most lists hold a level at the place of its id.
  if (eventId >= 0 && eventId < TotalLevel() && m_eventDataList[eventId].id == eventId &&
      (eventId == 0 || m_eventDataList[eventId - 1].id != eventId))
    return &m_eventDataList[eventId];
  // Reached when ids and places differ, or when the place before holds the same id: with id 5 at
  // places 4 and 5, the scan gives place 4.
  auto level = std::ranges::find(m_eventDataList, eventId, &EventData::id);
  return level == m_eventDataList.end() ? nullptr : &*level;
}

const EventData& EventsContestScriptableObject::Level(int eventId) const {
  // Static, because the getters return references into it that must outlive the call.
  static const EventData none;
  const EventData* level = Find(eventId);
  return level ? *level : none;
}

MyGame::SubCategory EventsContestScriptableObject::SubCategory(int eventId) const {
  return GameVariables::GetSubCategoryByName(EventType(eventId));
}
MyGame::LevelType EventsContestScriptableObject::GetLevelType(int eventId) const {
  return GameVariables::GetLevelTypeByLevelTypeName(GetLevelTypeString(eventId));
}
MyGame::CharacterPose EventsContestScriptableObject::CharacterPose(int eventId) const {
  return GameVariables::GetCharacterPoseByModelName(ModelId(eventId));
}

std::vector<MyGame::Category> EventsContestScriptableObject::Category(
    int eventId, const std::vector<MyGame::Category>& except) const {
  std::vector<MyGame::Category> categories;
  for (const std::string& name : Canvas(eventId)) {
    MyGame::Category category = GameVariables::GetCategoryByName(name);
    // Keeps the order of the canvases; repeated categories stay.
    if (std::ranges::find(except, category) == except.end()) categories.push_back(category);
  }
  return categories;
}
