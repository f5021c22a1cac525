#pragma once
// Above the levels of a chapter: its stars on a tape that leads past the milestones to the mega reward. It
// celebrates the stars of the last level, and then offers what has become due. The template is
// "timed_modes/progress", that of its popups "timed_modes/rewards".
#include <string>

#include "engine/ui/label.h"
#include "engine/ui/slider.h"
#include "game/economy/prizes/prize_flight.h"
#include "game/foundation/analytics_names.h"
#include "game/timed_modes/screens/chapter_picture.h"
#include "game/timed_modes/screens/level_ring.h"

namespace TimedModes {

class LevelsScreen;
class MegaRewardInfoPopup;
class MegaRewardPopup;
class MileStoneRewardPopUp;

// A mark on the tape.
class MilestoneHandler final : public engine::Component {
 public:
  COMPONENT_TYPE(MilestoneHandler)
  engine::Ref<engine::Label> targetText;
  engine::Ref<engine::Object> claimedImage;
  // These show until it is claimed, and may be left out.
  engine::Ref<engine::Label> rewardText;
  engine::Ref<engine::Image> rewardIcon;
  engine::Ref<engine::Object> particleSystem;
  engine::Ref<engine::Sprite> coinIcon, dimondIcon, megaRewardIcon;

  // The place is in pixels from the beginning of the tape.
  void setData(const EventMilestoneRewards& reward, float place, bool isRewardClaimed);
};

class ProgressBlock : public engine::Component {
 public:
  COMPONENT_TYPE(ProgressBlock)
  engine::Ref<LevelsScreen> screen;
  engine::Ref<ChapterPicture> bannerBg;
  engine::Ref<engine::Label> titleText, timerText, totalStarsCollectedText;
  engine::Ref<engine::Slider> slider;
  engine::Ref<engine::Image> knobImage;
  engine::Color grayColor, greenColor;  // of the knob, before and after the first star
  engine::Ref<engine::Object> starImage, eventDetails, eventCompletedDetails;
  engine::Ref<LevelRing> ring;
  engine::Ref<engine::Object> milestones, milestonePrefab;  // the marks of ordinary milestones
  engine::Ref<MilestoneHandler> megaMilestone;
  engine::Ref<MileStoneRewardPopUp> milestoneRewardPopup;
  engine::Ref<MegaRewardPopup> megaRewardPopup;
  engine::Ref<MegaRewardInfoPopup> megaRewardInfoPopup;
  engine::Ref<PrizeFlight> flight;

  ModeHandler& Mode() const;
  void onClickOPenMegaPopup();
  // For the back key. False when none is open.
  bool CloseOpenPopup();

  // --- For its popups ---
  // Pays a milestone, and notes that it is claimed. One that is claimed already has nothing to pay.
  Payout PayoutOf(int index) const;
  virtual void ReportReward(GameAction action, const char* buttonName, Payout::Amounts amounts) const = 0;
  // The next reward comes a second later.
  void CheckForMultipleMileStones();
  // After the mega reward; the source is for the reports.
  virtual void LeaveToChapters(const char* source) = 0;

  void OnStart() override;

 protected:
  virtual engine::Sprite* Banner() const = 0;
  // Whether stars are all that a milestone waits for.
  virtual bool MayOfferRewards() const { return true; }
  // The last reward that was due has been closed.
  virtual void OnNothingDue() {}

 private:
  void updateUI();
  void ShowStars(float count);
  void animateTotalStars(int count);
  engine::Routine OfferWhenFree(bool checkForEnd);
  // Answers whether one was due.
  bool checkMilestonesAndClaim();
  void updateTimer();
};

}  // namespace TimedModes
