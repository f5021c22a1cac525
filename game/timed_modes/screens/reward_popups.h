#pragma once
// The popups of a chapter's rewards. What is claimed is paid at once; boxes and flights only show it.
#include <string>

#include "engine/ui/label.h"
#include "game/economy/prizes/gift_opening.h"
#include "game/economy/prizes/prize_view.h"
#include "game/foundation/analytics_names.h"
#include "game/timed_modes/content/milestones.h"

namespace TimedModes {

class ProgressBlock;

// An ordinary milestone. It cannot be closed before it is claimed; a video then pays it once more.
class MileStoneRewardPopUp final : public engine::Component {
 public:
  COMPONENT_TYPE(MileStoneRewardPopUp)
  engine::Ref<GiftOpening> gift;
  engine::Ref<engine::Label> reason;
  engine::Ref<PrizeView> rewards, doubled;
  engine::Ref<engine::Object> claimButton, doubleRewardButton, thanksButton, closeButton;
  bool opensByItself = false;  // without a tap on the claim button

  void openPopup(ProgressBlock& block, int index);
  void actualClaim();
  void AdsClaim();
  void close();

 private:
  engine::Routine OpenByItself();
  engine::Routine ShowDoubled();
  void AllowClosing(bool canClose);

  engine::Ref<ProgressBlock> block_;
  Payout reward_, bonus_;
};

// The mega reward: claimed once, or twice for a video.
// Closing it pays what was not claimed, and leaves the chapter.
class MegaRewardPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(MegaRewardPopup)
  engine::Ref<GiftOpening> gift;
  engine::Ref<PrizeView> rewards, doubled;
  engine::Ref<engine::Object> claimButton, doubleRewardButton, nextButton;
  // For the reports: the next button, when it has a name; the close button that also claims.
  std::string nextName, claimingCloseName = "close";
  bool repeatsPrize = false;  // in the report of the button that leaves after the claim

  void openMegaPopup(ProgressBlock& block);
  void claim() { Claim(1); }
  void Adsclaim();
  void OnClickNextButton();
  void close();

 private:
  void Claim(int times);
  engine::Routine DelayReward();
  void ReportLeaving(const char* buttonName) const;
  void Leave(const char* source);

  engine::Ref<ProgressBlock> block_;
  Payout reward_;
  bool isDoubleItused_ = false;
};

// What the mega reward holds.
class MegaRewardInfoPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(MegaRewardInfoPopup)
  engine::Ref<PrizeView> rewards;
  engine::Ref<engine::Label> goal;

  void openMegaRewardInfoPopup(const EventMilestoneRewards& mega);
  void close() { Close("close"); }
  void letsPlay() { Close("lets_play"); }

 private:
  void Close(const char* buttonName);
};

}  // namespace TimedModes
