#pragma once
// Runs the special challenges: see ModeHandler for all that they share with the events. Their own is that they
// remember which duels were won.
//
// To lead into a chapter from anywhere:
//   challenges->selected = index;
//   challenges->Enter();
#include <memory>

#include "game/persistence/records/progress/special_challenges.h"
#include "game/special_challenge/challenge_set.h"
#include "game/timed_modes/mode_handler.h"

namespace Qorv::SpecialChallenge {

class MainChallengeHandler final : public TimedModes::ModeHandler {
 public:
  COMPONENT_TYPE(MainChallengeHandler)
  static inline engine::Ref<MainChallengeHandler> instance;
  MainChallengeHandler();

  // For chapters without pictures of their own.
  engine::Ref<engine::Sprite> banner, headerBanner, chapterSelectEventBanner, nextEventBanner;

  // --- The set ---
  static bool IsSpecialChallengeAvailable() { return instance && instance->IsAvailable(); }
  const SpecialChallengeSet& GetSpecialChallengeSet() const { return *specialChallengeSet_; }
  // Null outside the set, and for a faulty chapter.
  const SpecialChallengeMeta* GetChallengeMetaFromSet(int index) const;
  int ChapterCount() const override {
    return static_cast<int>(specialChallengeSet_->specialChallengeMetas.size());
  }
  Place LevelsPlace() const override;

  engine::Sprite* GetBanner(int index) const;
  engine::Sprite* GetChapterSelectBanner(int index) const;
  engine::Sprite* GetLevelSelectHeaderBanner(int index) const;
  engine::Sprite* GetNextChallengeBanner(int index) const;
  TimedModes::ChapterArt CardArt(int index) const override;

  // --- Progress ---
  // Null for a chapter that does not run.
  SpecialChallengeProgression* GetChallengeProgression(int index) const;
  std::optional<TimedModes::ChapterProgress> ProgressAt(int index) const override;
  // The duels of the selected chapter that were won at least once.
  int TotalLevelWon() const;
  // Whether its last level went well: its list then opens at that level, and not at the next.
  bool CanShowSliderProgressionAnimation() const;
  void CountFirstPlay() override;
  void StoreStars(int stars, bool hasBeatenOpponent) override;
  int TotalLevelsPlayed() const override;
  int TotalUniqueLevelsPlayed() const override;

  void OnCreate() override;

 private:
  void ReadSet(engine::Bundle& bundle) override;
  SpecialChallengeMeta& Chapter(int index) const override;
  std::shared_ptr<TimedModes::LevelsData> ReadLevels(std::unique_ptr<engine::Bundle> bundle,
                                                     const SpecialChallengeConfig& config) const override;
  SavedSet Saved() const override;
  void ResetProgression() override;
  int& MaxLevelSetting() const override;
  void ReportDownload(bool isCancelled, const char* state, const std::string& bundleName) const override;
  void SyncProgressionToLoadedLevelsData(int index) override;
  engine::Sprite* PictureOf(int index, std::string SpecialChallengeMeta::*name,
                            engine::Sprite* otherwise) const;
  std::string SliderAnimationFlagKey() const;

  std::unique_ptr<SpecialChallengeSet> specialChallengeSet_ = std::make_unique<SpecialChallengeSet>();
};

}  // namespace Qorv::SpecialChallenge
