#pragma once
// The levels of spot the difference and its tuning: the resource "SpotTheDifference_LevelsConfig".
#include <optional>
#include <string>
#include <vector>

#include "engine/core/describe.h"
#include "engine/core/values.h"
#include "game/foundation/vocabulary.h"

namespace QorvPlugin::STD {

inline constexpr const char* GAME_NAME = "spot_the_difference";

// Places in a picture count from its middle, upwards, in units of 100 of its pixels.
inline constexpr glm::vec2 kPictureSize{10, 7};

// A difference: the ellipse that a tap must hit, the same in both pictures.
struct SpotInfo {
  glm::vec2 position{0, 0};
  glm::vec2 scale{1, 1};  // its width and height

  bool Covers(glm::vec2 point) const;
};
DESCRIBE(SpotInfo, position, scale)

struct Level {
  int level = 1;
  std::string levelName, assetBundleName;
  std::string imageAName, imageBName;  // in its bundle
  std::vector<SpotInfo> spotInfos;     // a difference is known by its place here

  // Of differences that overlap, the last.
  std::optional<std::size_t> SpotAt(glm::vec2 point) const;
  // For the editor. An index beyond the list adds one, or removes none.
  void AddUpdateSpot(std::size_t index, const SpotInfo& spot);
  void RemoveSpot(std::size_t index);
};
DESCRIBE(Level, level, levelName, assetBundleName, imageAName, imageBName, spotInfos)

struct LevelInfo {
  int maxLives = 3;
  int extraLivesOnRv = 1;  // for a video, after the last one was lost
  int totalFreeHint = 1;   // in each level
  std::vector<Level> levels;

  int Count() const { return static_cast<int>(levels.size()); }
  // The first for an index that is none; one without differences where there are no levels.
  const Level& GetLevel(int index) const;
  // For the lists of designers: "LEVEL 1" and so on.
  std::vector<std::string> Captions() const;
};
DESCRIBE(LevelInfo, maxLives, extraLivesOnRv, totalFreeHint, levels)

// For each difference that was found.
struct Rewards {
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
  int amount = 0;
};
DESCRIBE(Rewards, currencyType, amount)

enum class SFXType {
  NONE,
  SPOT_FOUND,
  SPOT_COLLECT,
  HINT_SPOT,
  WRONG_SPOT,
  REWARD_CLAIM,
  LEVEL_COMPLETE,
  OUT_OF_LIVES
};
DESCRIBE_ENUM(SFXType, NONE, SPOT_FOUND, SPOT_COLLECT, HINT_SPOT, WRONG_SPOT, REWARD_CLAIM, LEVEL_COMPLETE,
              OUT_OF_LIVES)

struct SFX {
  SFXType type = SFXType::NONE;
  std::string audioClip;  // a resource
};
DESCRIBE(SFX, type, audioClip)

struct LevelsConfig {
  static constexpr const char* ASSET_PATH = "SpotTheDifference_LevelsConfig";
  // The one of the game; without levels when it cannot be read.
  static LevelsConfig& Get();

  LevelInfo levelInfo;
  Rewards rewards;
  std::vector<SFX> sfxs;
};
DESCRIBE(LevelsConfig, levelInfo, rewards, sfxs)

// Silent for a type that the table does not have.
void PlaySFX(SFXType type);

}  // namespace QorvPlugin::STD
