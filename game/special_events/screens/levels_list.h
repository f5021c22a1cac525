#pragma once
// The scene "specialEventsLists": the levels of an event, which are played in order.
#include "game/timed_modes/screens/levels_screen.h"
#include "game/timed_modes/screens/progress_block.h"

class SpecialEventsListManager : public TimedModes::LevelsScreen {
 public:
  COMPONENT_TYPE(SpecialEventsListManager)
  TimedModes::ModeHandler& Mode() const override;
  void ReportLevelSelect(GameAction action, const char* buttonName) const override;
  const char* PlayButtonName() const override { return "play_now"; }
  std::string StartSource() const override;
  // How to play.
  void openInfoPopup();

  void OnCreate() override;
};

// Rewards wait until every level of the event has been played.
class SpecialEventProgressHandler final : public TimedModes::ProgressBlock {
 public:
  COMPONENT_TYPE(SpecialEventProgressHandler)
  void OnClickPlayMoreSpecialEvents();
  void ReportReward(GameAction action, const char* buttonName, Payout::Amounts amounts) const override;
  void LeaveToChapters(const char* source) override;

 private:
  engine::Sprite* Banner() const override;
  bool MayOfferRewards() const override;
  void OnNothingDue() override;
};
