/*
 * Answers which spot a tap hits, edits a level's spots, and gives access to the one table of
 * levels and sounds that the game and the editor share.
 */
#include "game/spot_the_difference/levels/levels_config.h"

#include <algorithm>
#include <glm/geometric.hpp>

#include "engine/audio/sound_clip.h"
#include "engine/resources/resources.h"
#include "game/mini_games/game_sound.h"

using engine::Resources;

namespace QorvPlugin::STD {

// Dividing by the scale turns the ellipse into a circle of radius 0.5: with a scale of 2 by 1, a
// point 0.9 to the side counts as 0.45 and is inside, one 0.9 above is outside.
bool SpotInfo::Covers(glm::vec2 point) const { return glm::length((point - position) / scale) <= 0.5f; }

std::optional<std::size_t> Level::SpotAt(glm::vec2 point) const {
  for (std::size_t id = spotInfos.size(); id-- > 0;)
    if (spotInfos[id].Covers(point)) return id;
  return std::nullopt;
}

void Level::AddUpdateSpot(std::size_t index, const SpotInfo& spot) {
  if (index < spotInfos.size()) spotInfos[index] = spot;
  else spotInfos.push_back(spot);
}

void Level::RemoveSpot(std::size_t index) {
  if (index < spotInfos.size()) spotInfos.erase(spotInfos.begin() + static_cast<std::ptrdiff_t>(index));
}

const Level& LevelInfo::GetLevel(int index) const {
  static const Level none;
  return levels.empty() ? none : levels[index >= 0 && index < Count() ? static_cast<std::size_t>(index) : 0];
}

std::vector<std::string> LevelInfo::Captions() const {
  std::vector<std::string> captions;
  for (int number = 1; number <= Count(); ++number) captions.push_back("LEVEL " + std::to_string(number));
  return captions;
}

LevelsConfig& LevelsConfig::Get() {
  static LevelsConfig none;
  // Looked up once, on the first call; later calls return the same object, so an edit through the
  // reference is seen by all callers.
  static LevelsConfig* shipped = Resources::Get<LevelsConfig>(ASSET_PATH);
  return shipped ? *shipped : none;
}

void PlaySFX(SFXType type) {
  const std::vector<SFX>& sounds = LevelsConfig::Get().sfxs;
  if (auto sound = std::ranges::find(sounds, type, &SFX::type); sound != sounds.end())
    PlayGameSound(Resources::Get<engine::SoundClip>(sound->audioClip));
}

}  // namespace QorvPlugin::STD
