/*
 * Maps each play mode to a raw pointer that it does not own, and answers for the current level
 * through it. A source must be replaced or set to null before it is destroyed, or Of returns a
 * dangling pointer.
 */
#include "game/foundation/levels/level_source.h"

#include <map>

static std::map<GameMode, LevelSource*>& Sources() {
  static std::map<GameMode, LevelSource*> sources;
  return sources;
}

LevelSource* LevelSource::Of(GameMode mode) {
  auto found = Sources().find(mode);
  return found == Sources().end() ? nullptr : found->second;
}

void LevelSource::Set(GameMode mode, LevelSource* source) { Sources()[mode] = source; }

MyGame::LevelType CurrentLevel::Type() {
  const LevelSource* source = LevelSource::Of(mode);
  return source ? source->GetLevelType(id) : MyGame::LevelType::None;
}

MyGame::SubCategory CurrentLevel::Theme() {
  const LevelSource* source = LevelSource::Of(mode);
  return source ? source->GetSubCategory(id) : MyGame::SubCategory::Modern;
}
