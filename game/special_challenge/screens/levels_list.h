#pragma once
// The scene "SpecialChallengeLevelSelect": the levels of a chapter, which are played in order.
#include "game/timed_modes/screens/levels_screen.h"
#include "game/timed_modes/screens/progress_block.h"

namespace Qorv::SpecialChallenge {

class HowToPlayPopup;

class SpecialChallengeListManager final : public TimedModes::LevelsScreen {
 public:
  COMPONENT_TYPE(SpecialChallengeListManager)
  engine::Ref<HowToPlayPopup> MPCHowToPlayPopup;
  // Some chapters tell their story in one of these, and not in `info`.
  engine::Ref<TimedModes::ChapterInfo> specialChallengeInfor_AILook, specialChallengeInfor_fullScreen;

  TimedModes::ModeHandler& Mode() const override;
  void ReportLevelSelect(GameAction action, const char* buttonName) const override;
  const char* PlayButtonName() const override { return "letsplay"; }
  void AutoOpenInfoPopup() override;
  bool IsCovered() const override;
  void HandleBackButton() override;
  void PlayMoreSpecialChallenge();

  void OnCreate() override;

 private:
  bool OpensAtLastPlayed() const override;
};

class SpecialChallengeLevelUtility final : public TimedModes::ChapterLevelCard {
 public:
  COMPONENT_TYPE(SpecialChallengeLevelUtility)
  engine::Ref<engine::Object> duelTag;
  void initObject(int index, const std::string& tagName) override;
};

// A reward is offered as soon as its stars are there.
class SpecialChallengeProgressHandler final : public TimedModes::ProgressBlock {
 public:
  COMPONENT_TYPE(SpecialChallengeProgressHandler)
  void ReportReward(GameAction action, const char* buttonName, Payout::Amounts amounts) const override;
  void LeaveToChapters(const char* source) override;

 private:
  engine::Sprite* Banner() const override;
};

}  // namespace Qorv::SpecialChallenge
