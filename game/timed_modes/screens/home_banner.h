#pragma once
// A banner of the older home layout, which shows when the page of sections cannot be built: a picture with a
// title, and the time that is left, a lock, or the wait for the next chapter.
// Its template is "timed_modes/banner".
#include <string>
#include <string_view>

#include "engine/ui/button.h"
#include "engine/ui/label.h"
#include "game/timed_modes/screens/chapter_picture.h"

namespace TimedModes {

class HomeBanner : public engine::Component {
 public:
  COMPONENT_TYPE(HomeBanner)
  engine::Ref<ChapterPicture> art;
  engine::Ref<engine::Label> m_specialEventTitleText;        // the heading
  engine::Ref<engine::Label> m_specialEventActualTitleText;  // of the chapter or level that is featured
  engine::Ref<engine::Label> m_specialEventTimerText, m_nextspecialEventTimerText, specialEventunlocksAt;
  engine::Ref<engine::Image> bannerTag;
  engine::Ref<engine::Object> lockedSpecialEvent, nextSpecialEvent, playNowButtonSpecialEvent, newTag;
  engine::Ref<engine::Button> specialEventButton;

  void HandleLayout();
  bool IsLockActive() const { return lockedSpecialEvent->IsActive(); }

  void OnStart() override;

 protected:
  // Null in a game without its first scene.
  virtual ModeHandler* Mode() const = 0;
  // The chapter whose times count; below 0: the set has none.
  virtual int EventIndex() const = 0;
  virtual void ShowTitle() = 0;
  virtual ChapterArt RunningArt() const = 0;
  virtual engine::Sprite* NextBanner() const = 0;
  // A layout ends with one of these, unless the set is known to lack the chapter.
  virtual void OnRunning() = 0;
  virtual void OnEnded() {}
  virtual void OnNotConfigured() {}
  // Once for each turn of the rotation.
  void ReportShown(std::string_view kind, const std::string& titleKey, int turn, int& reportedTurn);

  std::string currentEventName;

 private:
  void updateSpecialEventTimer();
};

}  // namespace TimedModes
