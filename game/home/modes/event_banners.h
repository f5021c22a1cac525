#pragma once
// The events in the older home layout.
#include "game/timed_modes/screens/home_banner.h"

class EventBanner : public TimedModes::HomeBanner {
 public:
  COMPONENT_TYPE(EventBanner)

 protected:
  static void ReportState(const char* status, const char* action);

 private:
  TimedModes::ModeHandler* Mode() const override;
  engine::Sprite* NextBanner() const override;
  void OnEnded() override { ReportState("active", "shown"); }
  void OnNotConfigured() override { ReportState("inactive", "hide"); }
};

// Features one event after another, and leads to the screen with all of them.
class SpecialEventChapterSelect final : public EventBanner {
 public:
  COMPONENT_TYPE(SpecialEventChapterSelect)
  void OnClickSpecialEventButton();

 private:
  static inline int LoggedChapterSelectIndex = -1;
  static int Featured();
  int EventIndex() const override { return 0; }
  void ShowTitle() override;
  TimedModes::ChapterArt RunningArt() const override;
  void OnRunning() override;

  bool eventCalled_ = false;
};

// Features one level of a variant after another, and leads into it, locked or not.
class VuvudorEdadeChapterSelect final : public EventBanner {
 public:
  COMPONENT_TYPE(VuvudorEdadeChapterSelect)
  SE_EVENT_TYPE sE_EVENT_TYPE = SE_EVENT_TYPE::VuvudorEdade;
  void OnClickVuvudorEdadeButton();

 private:
  static inline int LoggedChapterSelectIndex = -1;
  int EventIndex() const override;
  void ShowTitle() override;
  TimedModes::ChapterArt RunningArt() const override;
  void OnRunning() override;
};
