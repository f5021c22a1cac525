#pragma once
// The banners of the older home layout, which shows when the page of sections cannot be built. Their template
// is "special_events/banner".
#include <string>

#include "engine/ui/button.h"
#include "engine/ui/label.h"
#include "game/timed_modes/screens/chapter_picture.h"

// What both kinds show: a picture with a title, and the time that is left, a lock, or the wait for the next.
class EventBanner : public engine::Component {
 public:
  COMPONENT_TYPE(EventBanner)
  engine::Ref<TimedModes::ChapterPicture> art;
  engine::Ref<engine::Label> m_specialEventTitleText;        // the heading
  engine::Ref<engine::Label> m_specialEventActualTitleText;  // of the event or level that is featured
  engine::Ref<engine::Label> m_specialEventTimerText, m_nextspecialEventTimerText, specialEventunlocksAt;
  engine::Ref<engine::Image> bannerTag;
  engine::Ref<engine::Object> lockedSpecialEvent, nextSpecialEvent, playNowButtonSpecialEvent, newTag;
  engine::Ref<engine::Button> specialEventButton;

  void HandleLayout();
  bool IsLockActive() const { return lockedSpecialEvent->IsActive(); }

  void OnStart() override;

 protected:
  // The event whose times count; below 0: the set has none.
  virtual int EventIndex() const = 0;
  virtual void ShowTitle() = 0;
  virtual TimedModes::ChapterArt RunningArt() const = 0;
  virtual void OnRunning() = 0;
  static void ReportState(const char* status, const char* action);
  // Once for each turn of the rotation.
  void ReportShown(const std::string& kind, const std::string& titleKey, int turn, int& reportedTurn);

  std::string currentEventName;

 private:
  void UpdateBanner();
  void updateSpecialEventTimer();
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
