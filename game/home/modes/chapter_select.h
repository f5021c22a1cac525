#pragma once
// The tile of the older home layout: the template "special_challenge/tile". It features one chapter after
// another, while the first one's times count.
#include <optional>
#include <vector>

#include "game/analytics/event_types.h"
#include "game/timed_modes/screens/home_banner.h"

namespace Qorv::SpecialChallenge {

class ChapterSelectUI final : public TimedModes::HomeBanner {
 public:
  COMPONENT_TYPE(ChapterSelectUI)
  enum class Redirection { ModeSelect, LevelSelect, GamePlay };

  // Makes it a recommendation of one chapter, among those that are shown with it.
  void HandleRecommendationLayout(int index, Redirection redirection,
                                  std::vector<analytics::Recommendation> shown);
  void OnClickPlayButton();

 private:
  TimedModes::ModeHandler* Mode() const override;
  int EventIndex() const override { return indexToLoad_.value_or(0); }
  void ShowTitle() override;
  TimedModes::ChapterArt RunningArt() const override;
  engine::Sprite* NextBanner() const override;
  void OnRunning() override;
  int Featured() const;
  // Answers whether the chapter is entered.
  bool LoadChallenge();

  static inline int LoggedChapterSelectIndex = -1;
  std::optional<int> indexToLoad_;  // of a recommendation
  Redirection redirection_ = Redirection::GamePlay;
  std::vector<analytics::Recommendation> shown_;
};

}  // namespace Qorv::SpecialChallenge
