#pragma once
// One chapter of a set, as its meta bundle describes it: an event, or a chapter of a challenge.
#include <cstdint>
#include <glm/vec2.hpp>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/values.h"
#include "game/timed_modes/content/milestones.h"

namespace TimedModes {

class LevelsData;

// Whether a chapter brings levels of its own, or is made of regular ones.
enum class SPECIAL_EVENT_TYPE {
  NONE = -1,
  NEW_SPECIAL_EVENT_LEVELS,
  NEW_SPECIAL_EXLUSIVE_EVENT_LEVELS,
  EXISTING_SPECIAL_EVENT_LEVELS
};
DESCRIBE_ENUM(SPECIAL_EVENT_TYPE, NONE, NEW_SPECIAL_EVENT_LEVELS, NEW_SPECIAL_EXLUSIVE_EVENT_LEVELS,
              EXISTING_SPECIAL_EVENT_LEVELS)

struct ChapterConfig {
  int eventId = 0;  // saved progress and text keys go by it
  std::string metaBundleName;
  std::string endTime;  // milliseconds since 1970, in digits; "-1": no end
  int metaBundleVersion = 0;
  std::string levelsBundleName;
  int levelsBundleVersion = 0;
  int unlocksAfterLevel = 0;       // only the set's counts
  std::string nextEventStartTime;  // like the end
  SPECIAL_EVENT_TYPE specialEventType{};
  bool newHeadersAndTitles = false;
  std::vector<EventMilestoneRewards> milestoneRewards;  // saved progress goes by their positions
  std::vector<float> coin_multiplier_per_level;
  std::string bundleUrl;  // the folder of its levels bundle; empty: that of the set

  // 0 for what is no number.
  std::int64_t EventEndTime() const;
  std::int64_t NextEventStartTime() const;
  bool HasOwnLevels() const;
  // Without a mega reward: 0, and an empty milestone.
  int MegaIndex() const;
  const EventMilestoneRewards& Mega() const;

  // Why the chapter cannot run; empty for a sound one.
  std::string Fault() const;
};
DESCRIBE(ChapterConfig, eventId, metaBundleName, endTime, metaBundleVersion, levelsBundleName,
         levelsBundleVersion, unlocksAfterLevel, nextEventStartTime, specialEventType, newHeadersAndTitles,
         milestoneRewards, coin_multiplier_per_level, bundleUrl)

// Texts and pictures are names of assets in the meta bundle: see ModeHandler::Picture.
struct ChapterMeta {
  ChapterConfig config;
  std::string localisationFile;
  int numberOfLevels = 5;
  std::string levelSelectBgColor, levelSelectFrontPatchColor;
  glm::vec2 recommendationPopupImagePos{0}, recommendationPopupImagePos_iPAD{0};
  glm::vec2 recommendationPopupTopBottom{0};

  bool isSound = true;                     // a faulty chapter keeps its place, but does not run
  std::shared_ptr<LevelsData> levelsData;  // once its levels bundle is loaded

  // That of its levels when they are loaded.
  int LevelCount() const;
  glm::vec2 RecPopupPosition() const;
  glm::vec2 RecPopupTopBottom() const;
};
DESCRIBE(ChapterMeta, config, localisationFile, numberOfLevels, levelSelectBgColor,
         levelSelectFrontPatchColor, recommendationPopupImagePos, recommendationPopupImagePos_iPAD,
         recommendationPopupTopBottom)

}  // namespace TimedModes
