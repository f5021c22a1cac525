#pragma once
// A set of special events, as the asset "SpecialEventSet" of its meta bundle describes it.
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"
#include "game/timed_modes/content/chapter_meta.h"
#include "game/ui/lists/small_box_masonry.h"

using SpecialEventScriptable = TimedModes::ChapterConfig;

// Where a level's header lies in a small card.
struct VuvudorEdadeLevelThumbnailPlacement {
  struct Framing {
    glm::vec2 pos, scale, size;
  };
  int levelId = 0;
  glm::vec2 shortPos{-40, -164.5f}, shortScale{1}, shortSize{773.68f, 331.36f};
  glm::vec2 tallPos = shortPos, tallScale = shortScale, tallSize = shortSize;

  Framing Of(SmallBoxVariant variant) const {
    return variant == SmallBoxVariant::Tall ? Framing{tallPos, tallScale, tallSize}
                                            : Framing{shortPos, shortScale, shortSize};
  }
};
DESCRIBE(VuvudorEdadeLevelThumbnailPlacement, levelId, shortPos, shortScale, shortSize, tallPos, tallScale,
         tallSize)

struct SpecialEvent : TimedModes::ChapterMeta {
  // A variant has a screen and a banner of its own, and its levels are played in any order.
  SE_EVENT_TYPE event_type = SE_EVENT_TYPE::None;
  std::string specialEventBanner;      // above its levels
  std::string specialEventMainBanner;  // on its card and at home, behind the model
  std::string nextEventBanner;         // when it is over
  std::string specialEventModel;
  glm::vec2 specialEventModelPos{0}, specialEventModelScale{1};
  glm::vec2 SpecialEventThumbnailPOS{-40, -164.5f};
  std::vector<std::string> vuvudorEdadeMainBannerList;  // of a variant, by level
  std::vector<VuvudorEdadeLevelThumbnailPlacement> vuvudorEdadeLevelThumbnailPlacements;

  // Of a variant, once its screen has been open: the levels that are done come last.
  std::vector<int> specialeventLevelOrderReordered;

  bool IsSpecialTypeEvent() const { return event_type != SE_EVENT_TYPE::None; }
  VuvudorEdadeLevelThumbnailPlacement GetVuvudorEdadeLevelThumbnailPlacement(int levelId) const {
    for (const auto& placement : vuvudorEdadeLevelThumbnailPlacements)
      if (placement.levelId == levelId) return placement;
    return {.levelId = levelId};
  }
};
DESCRIBE_DERIVED(SpecialEvent, TimedModes::ChapterMeta, event_type, specialEventBanner,
                 specialEventMainBanner, nextEventBanner, specialEventModel, specialEventModelPos,
                 specialEventModelScale, SpecialEventThumbnailPOS, vuvudorEdadeMainBannerList,
                 vuvudorEdadeLevelThumbnailPlacements)

struct SpecialEventSet {
  std::vector<SpecialEvent> specialEvents;  // the events screen never lists the last one
  int MaxFeaturedEventCount = 4;            // below 0: the screen has no featured layout
};
DESCRIBE(SpecialEventSet, specialEvents, MaxFeaturedEventCount)
