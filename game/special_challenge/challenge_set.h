#pragma once
// A set of challenges, as the asset "SpecialChallengeSet" of its meta bundle describes it.
#include <string>
#include <vector>

#include "game/timed_modes/content/chapter_meta.h"

namespace Qorv::SpecialChallenge {

using SpecialChallengeConfig = TimedModes::ChapterConfig;

struct SpecialChallengeMeta : TimedModes::ChapterMeta {
  SpecialChallengeMeta() { numberOfLevels = 3; }

  std::string banner;               // on its card, behind the model
  std::string chapterSelectBanner;  // the same at home
  std::string headerBanner;         // above its levels
  std::string nextBanner;           // when it is over
  std::string modelTexture;
  glm::vec2 modelPos{0}, modelScale{1};
};
DESCRIBE_DERIVED(SpecialChallengeMeta, TimedModes::ChapterMeta, banner, chapterSelectBanner, headerBanner,
                 nextBanner, modelTexture, modelPos, modelScale)

struct SpecialChallengeSet {
  int MaxFeaturedEventCount = -1;  // below 0: the chapters screen has no featured layout
  std::vector<SpecialChallengeMeta> specialChallengeMetas;
};
DESCRIBE(SpecialChallengeSet, MaxFeaturedEventCount, specialChallengeMetas)

}  // namespace Qorv::SpecialChallenge
