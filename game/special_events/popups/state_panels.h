#pragma once
// The panels of the scene "PopUp" that tell how the special events stand.
#include <string>

#include "engine/ui/label.h"
#include "game/economy/prizes/prize_view.h"
#include "game/foundation/analytics_names.h"
#include "game/timed_modes/screens/chapter_picture.h"

// "SpecialEventLocked": how many levels open the events, and what they bring.
class SpecialEventsLockedHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialEventsLockedHandler)
  engine::Ref<engine::Label> unlockTextSpecialEvent, detailsText;
  engine::Ref<PrizeView> rewards;
  // Leads to the kind of level that was played last.
  void onClickContinueSpecialEventUnlock();
  void onClickCloseSpecialEventLocked();
  void OnEnable() override;

 private:
  static void Report(GameAction action, const char* buttonName);
};

// "SpecialEventUnLocked", after the level that has opened them.
class SpecialEventUnlockedHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialEventUnlockedHandler)
  engine::Ref<engine::Label> unlockText;
  engine::Ref<PrizeView> rewards;
  void OnClickLetsPlaySpecialEventUnlocked();
  void OnClickCloseSpecialEventUnlocked();
  void OnEnable() override;
};

// "SpecialEventUnLockedComingSoon": the same between two events.
class SpecialEventUnlockedComingSoonHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialEventUnlockedComingSoonHandler)
  engine::Ref<engine::Label> comingSoonTextSpecialEventUnlock;
  void OnEnable() override;

 private:
  void updateComingSoonTimer();
};

// "SpecialEventEnd". Both of its buttons lead home.
class SpecialEventEndHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialEventEndHandler)
  engine::Ref<TimedModes::ChapterPicture> specialEventEndedBanner;
  engine::Ref<engine::Label> SpecialEventEndScreenTimer;
  void onClickOkaySpecialEventEnded();
  void OnEnable() override;

 private:
  void updateEndScreenTimerSpecialEvents();
};

// "SpecialEventEnter": asks before it enters the selected event.
class SpecialEventEnterPopupHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialEventEnterPopupHandler)
  void onEnterSpecialEventClicked();
};

// "SpecialEventFTUE": how to play.
class SpecialEventHowToPlayHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(SpecialEventHowToPlayHandler)
  engine::Ref<PrizeView> rewards;
  void onSpecialEventHowToPlayButtonGotIt();
  void onSpecialEventHowToPlayButtonClose();
  void OnEnable() override;

 private:
  static void Answer(const char* buttonName);
};
