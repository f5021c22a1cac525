/*
 * Turns the raw fields of a chapter's description into usable answers: times out of text, the mega
 * reward out of the milestones, and substitutes for values left out. These answers give a neutral
 * value instead of failing; Fault is where bad data is reported, as a text for the first problem
 * found.
 */
#include "game/timed_modes/content/chapter_meta.h"

#include <algorithm>

#include "engine/core/text.h"
#include "game/foundation/devices.h"
#include "game/timed_modes/content/levels_data.h"
#include "game/timed_modes/content/stored_bundle.h"

using engine::ParseNumber;

namespace TimedModes {

std::int64_t ChapterConfig::EventEndTime() const { return ParseNumber<std::int64_t>(endTime).value_or(0); }
std::int64_t ChapterConfig::NextEventStartTime() const {
  return ParseNumber<std::int64_t>(nextEventStartTime).value_or(0);
}

bool ChapterConfig::HasOwnLevels() const {
  return specialEventType == SPECIAL_EVENT_TYPE::NEW_SPECIAL_EVENT_LEVELS ||
         specialEventType == SPECIAL_EVENT_TYPE::NEW_SPECIAL_EXLUSIVE_EVENT_LEVELS;
}

int ChapterConfig::MegaIndex() const {
  auto mega = std::ranges::find_if(milestoneRewards, &EventMilestoneRewards::isMegaReward);
  // 0 also stands for a mega reward in first place, so the index alone does not tell whether there
  // is one.
  return mega == milestoneRewards.end() ? 0 : static_cast<int>(mega - milestoneRewards.begin());
}

const EventMilestoneRewards& ChapterConfig::Mega() const {
  // Static, so that the returned reference outlives the call.
  static const EventMilestoneRewards none;
  auto mega = std::ranges::find_if(milestoneRewards, &EventMilestoneRewards::isMegaReward);
  return mega == milestoneRewards.end() ? none : *mega;
}

std::string ChapterConfig::Fault() const {
  if (std::ranges::count_if(milestoneRewards, &EventMilestoneRewards::isMegaReward) != 1)
    return "it needs exactly one mega reward";
  // With no stars asked, the reward would be due at once and TotatlStars would lose its cap.
  if (Mega().starsRequired < 1) return "its mega reward asks for no stars";
  for (const std::string& time : {endTime, nextEventStartTime})
    if (!ParseNumber<std::int64_t>(time)) return "the time \"" + time + "\" is no number";
  if (!StoredBundle::IsPlainName(levelsBundleName))
    return "no bundle may be called \"" + levelsBundleName + "\"";
  return {};
}

// Once loaded, the order of play is counted, not the list of levels.
int ChapterMeta::LevelCount() const { return levelsData ? levelsData->Count() : numberOfLevels; }

glm::vec2 ChapterMeta::RecPopupPosition() const {
  return Devices::IsTablet() ? recommendationPopupImagePos_iPAD : recommendationPopupImagePos;
}

glm::vec2 ChapterMeta::RecPopupTopBottom() const {
  return recommendationPopupTopBottom == glm::vec2(0) ? glm::vec2(-5, -33) : recommendationPopupTopBottom;
}

}  // namespace TimedModes
