/*
 * Declares the special events' version of the general chapters screen, which calls these overrides
 * for its mode, its choice of cards and its reports.
 */
#pragma once
// The scene "SpecialEvents": a card for each event of the set.
#include "game/timed_modes/screens/chapters_screen.h"

using SpecialEventUI = TimedModes::ChapterCard;

class SpecialEventsListUIHandler final : public TimedModes::ChaptersScreen {
 public:
  COMPONENT_TYPE(SpecialEventsListUIHandler)
  TimedModes::ModeHandler& Mode() const override;
  void OnBackPressed(bool deviceback) override;

  void OnCreate() override;

 private:
  bool IsListed(int index) const override;
  bool HasFeaturedLayout() const override;
  // Gives a reference so that the base class can store the position as well as read it.
  float& ScrolledPostion() const override;
  bool MayChoose() override;
  void ReportScreen(const char* status, const char* action, const char* buttonName) const override;
  void ReportChoice(int index, const char* status) const override;
};
