/*
 * Shows and pays the rewards that ProgressBlock finds due, and explains the mega reward
 * beforehand. An ordinary milestone pays its reward and may pay the same again for a video, from
 * two separate payouts; the mega reward has one payout, claimed either plain or doubled. The
 * handlers ask Claim() first and report a payment only if it agrees, so that a repeated press or a
 * late video adds nothing. Closing a reward leads back to the block: to its next round, or out to
 * the chapters.
 */
#include "game/timed_modes/screens/reward_popups.h"

#include "game/ads/ad_helper.h"
#include "game/ads/watch_video.h"
#include "game/analytics/context.h"
#include "game/analytics/events/special_events.h"
#include "game/analytics/events/video_rewards.h"
#include "game/foundation/constants/placements.h"
#include "game/foundation/texts/translated.h"
#include "game/timed_modes/screens/progress_block.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;
using MyGame::CurrencyType;

namespace TimedModes {

COMPONENT(MileStoneRewardPopUp,
          (gift, reason, rewards, doubled, claimButton, doubleRewardButton, thanksButton, closeButton,
           opensByItself),
          (actualClaim, AdsClaim, close))
COMPONENT(MegaRewardPopup,
          (gift, rewards, doubled, claimButton, doubleRewardButton, nextButton, nextName, claimingCloseName,
           repeatsPrize),
          (claim, Adsclaim, OnClickNextButton, close))
COMPONENT(MegaRewardInfoPopup, (rewards, goal), (close, letsPlay))

namespace {

constexpr float kRattle = 0.8f;  // seconds before a box opens

Payout::Amounts Twice(Payout::Amounts amounts) { return {amounts.coins * 2, amounts.diamonds * 2}; }

void ReportVideo(const char* placement, Payout::Amounts amounts) {
  QorvFireBaseEvents::RewardsByWatchVideo(placement, 0, amounts.coins, amounts.coins, amounts.diamonds, 2,
                                          true);
}

}  // namespace

// --- An ordinary milestone ---

void MileStoneRewardPopUp::openPopup(ProgressBlock& block, int index) {
  block_ = &block;
  reward_ = block.PayoutOf(index);
  // A payout of its own with the same amounts, but without the note of a claim: 50 coins pay 50 on
  // opening and 50 more for the video, and ShowDoubled writes 100.
  bonus_ = Payout(reward_.Offered());
  GetObject()->SetActive(true);
  reason->SetText(
      Translated("milestone_reached", block.Mode().Config().milestoneRewards[index].starsRequired));
  rewards->Show(reward_.Offered());
  doubled->Show(Twice(reward_.Offered()));
  claimButton->SetActive(!opensByItself);
  doubleRewardButton->SetActive(false);
  // Stays shut until after the claim, so the gift cannot be closed away unpaid.
  AllowClosing(false);
  block.ReportReward(GameAction::shown, "", reward_.Offered());
  if (opensByItself) StartRoutine(OpenByItself());
}

Routine MileStoneRewardPopUp::OpenByItself() {
  gift->Rattle(kRattle);
  co_await Seconds(kRattle);
  actualClaim();
}

void MileStoneRewardPopUp::actualClaim() {
  if (!reward_.Claim()) return;
  gift->Open();
  block_->flight->Carry(reward_.Paid(), *rewards);
  claimButton->SetActive(false);
  doubleRewardButton->SetActive(true);
  CallLater("closeAvailable", 1, [this] { AllowClosing(true); });
}

void MileStoneRewardPopUp::AllowClosing(bool canClose) {
  closeButton->SetActive(canClose);
  thanksButton->SetActive(canClose);
}

void MileStoneRewardPopUp::AdsClaim() {
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "milestone_reward";
  WatchVideo(this, {.placement = Placements::MILESTONE_REWARD_DOUBLE, .pay = [this] {
                      if (!bonus_.Claim()) return;
                      ReportVideo(Placements::MILESTONE_REWARD_DOUBLE, bonus_.Paid());
                      block_->ReportReward(GameAction::tap, "video", bonus_.Paid());
                      // The bonus is paid even if the popup is no longer active; only the show
                      // needs it to be.
                      if (IsActiveAndEnabled()) StartRoutine(ShowDoubled());
                    }});
}

Routine MileStoneRewardPopUp::ShowDoubled() {
  doubleRewardButton->SetActive(false);
  rewards->Show(Twice(bonus_.Paid()));
  {
    // Both are held just until the video is gone: the inner block ends them before Carry starts
    // the flight.
    const MoneyUnderway coins(CurrencyType::Coin, bonus_.Paid().coins);
    const MoneyUnderway diamonds(CurrencyType::Diamond, bonus_.Paid().diamonds);
    co_await UntilTheVideoIsGone();
  }
  gift->Open();
  block_->flight->Carry(bonus_.Paid(), *rewards);
}

void MileStoneRewardPopUp::close() {
  // The button's state is the lock for the back key too, which comes here through CloseOpenPopup.
  if (!closeButton->IsActive()) return;
  CloseDialog(GetObject(), [this] {
    block_->ReportReward(GameAction::tap, "close", reward_.Offered());
    block_->CheckForMultipleMileStones();
  });
}

// --- The mega reward ---

void MegaRewardPopup::openMegaPopup(ProgressBlock& block) {
  block_ = &block;
  reward_ = block.PayoutOf(block.Mode().Config().MegaIndex());
  GetObject()->SetActive(true);
  rewards->Show(reward_.Offered());
  doubled->Show(Twice(reward_.Offered()));
  block.ReportReward(GameAction::shown, "", reward_.Offered());
}

void MegaRewardPopup::Adsclaim() {
  QorvFireBaseEvents::SEARCHING_FOR_ADS_SOURCE = "mega_reward_double";
  // The double replaces the plain claim here instead of following it.
  WatchVideo(this, {.placement = Placements::MEGA_REWARD_DOUBLE, .pay = [this] { Claim(2); }});
}

void MegaRewardPopup::Claim(int times) {
  // Whichever comes first, the claim or the video, uses up the payout, and both buttons go.
  if (!reward_.Claim(times)) return;
  // Kept for close(), which names another source after a doubled prize.
  isDoubleItused_ = times > 1;
  if (isDoubleItused_) ReportVideo(Placements::MEGA_REWARD_DOUBLE, reward_.Paid());
  block_->ReportReward(GameAction::tap, isDoubleItused_ ? "video" : "claim", reward_.Paid());
  rewards->Show(reward_.Paid());
  claimButton->SetActive(false);
  doubleRewardButton->SetActive(false);
  nextButton->SetActive(true);
  StartRoutine(DelayReward());
}

Routine MegaRewardPopup::DelayReward() {
  {
    // The counters wait for the flight.
    const MoneyUnderway coins(CurrencyType::Coin, reward_.Paid().coins);
    const MoneyUnderway diamonds(CurrencyType::Diamond, reward_.Paid().diamonds);
    co_await UntilTheVideoIsGone();
    gift->Rattle(kRattle);
    co_await Seconds(kRattle);
    gift->Open();
    // The rattle and this rest add up to 2 seconds between the end of the video and the flight.
    co_await Seconds(2 - kRattle);
  }
  block_->flight->Carry(reward_.Paid(), *rewards);
}

void MegaRewardPopup::OnClickNextButton() {
  QorvAdHelper::CheckForInterstitial({}, nextName);
  ReportLeaving(nextName.empty() ? "close" : nextName.c_str());
  Leave("super_prize_next");
}

void MegaRewardPopup::close() {
  // Closing without a claim still pays the plain reward, so that it is not lost; after a claim
  // only the leaving is reported.
  if (reward_.Claim()) block_->ReportReward(GameAction::tap, claimingCloseName.c_str(), reward_.Paid());
  else ReportLeaving("close");
  Leave(isDoubleItused_ ? "superprize_popup_rv_doubled_close" : "superprize_popup_close");
}

void MegaRewardPopup::ReportLeaving(const char* buttonName) const {
  // Unless repeatsPrize is set, default amounts go out, so the prize is not reported a second
  // time.
  block_->ReportReward(GameAction::tap, buttonName, repeatsPrize ? reward_.Offered() : Payout::Amounts());
}

void MegaRewardPopup::Leave(const char* source) {
  GetObject()->SetActive(false);
  block_->LeaveToChapters(source);
}

// --- What it holds ---

void MegaRewardInfoPopup::openMegaRewardInfoPopup(const EventMilestoneRewards& mega) {
  // A second call while it is open would report it shown twice.
  if (GetObject()->IsActive()) return;
  GetObject()->SetActive(true);
  rewards->Show(mega.Amounts());
  goal->SetText(Translated("mega_reward_goal", mega.starsRequired));
  QorvFireBaseEvents::DisplaySuperPrizePopup(GameScreen::level_select, "", GameAction::shown);
}

void MegaRewardInfoPopup::Close(const char* buttonName) {
  // Only the pointer is captured, so the name must live until the dialog has closed; a literal
  // does.
  CloseDialog(GetObject(), [buttonName] {
    QorvFireBaseEvents::DisplaySuperPrizePopup(GameScreen::level_select, buttonName, GameAction::tap);
  });
}

}  // namespace TimedModes
