#pragma once
// The scene "SpecialChallengeCompareScreen": the brief form of the comparison. One tap skips all of the reveal,
// and Next leads straight to the result. Whoever loads it has finished a duel, with both scores in GameDatas.
#include "game/results/compare/compare_screen.h"

namespace Qorv::SpecialChallenge {

class SpecialChallengeCompareScreen final : public MPCCompanionCompareScreen {
 public:
  COMPONENT_TYPE(SpecialChallengeCompareScreen)

  // For developers, who switch the panel on: the unrounded scores, and those of the opponent's other looks.
  engine::Ref<engine::Object> d_scorePanel;
  engine::Ref<engine::Label> d_playerScoreText, d_botScoreText;
  void OnClickDebugScoreButton();
  void OnClickNextDebugButton() { TryLook(1); }
  void OnClickPreviousDebugButton() { TryLook(-1); }

 private:
  bool HasMakeOver() const override { return false; }
  void ReportFullScreen(bool) const override {}
  void TryLook(int step);
  engine::Routine DressTheOpponentAgain();

  int CURRENTINDEX = 0;
  engine::RoutineHandle dressing_;
};

}  // namespace Qorv::SpecialChallenge
