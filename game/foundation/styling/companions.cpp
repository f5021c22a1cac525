/*
 * Finds a companion's place by comparing theme, model and name with each record in turn.
 */
#include "game/foundation/styling/companions.h"

CompanionCoorindateData CompanionCoordinatesConfig::GetCoordinate(MyGame::SubCategory theme,
                                                                  MyGame::CharacterPose model,
                                                                  const std::string& companionName) const {
  // The first match wins, so the order of the records decides between doubles.
  for (const CompanionCoorindateData& data : companionCoordinatesData)
    if (data.theme == theme && data.model == model && data.name == companionName) return data;
  return {};
}
