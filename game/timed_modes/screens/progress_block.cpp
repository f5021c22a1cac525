/*
 * Draws the star tape of a chapter and offers the rewards that are due, one at a time. On start,
 * new stars first run up the tape, and only then does OfferWhenFree wait for a free screen and
 * open a popup. The popup takes its payout from PayoutOf; when an ordinary one closes it calls
 * CheckForMultipleMileStones, which redraws the marks and starts the next round, until none is
 * due. The mega reward comes last and leaves for the chapters.
 */
#include "game/timed_modes/screens/progress_block.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "engine/object/children.h"
#include "engine/tween/objects.h"
#include "game/analytics/ga_helper.h"
#include "game/analytics/shared_values.h"
#include "game/foundation/constants/run_state.h"
#include "game/timed_modes/screens/levels_screen.h"
#include "game/timed_modes/screens/marks.h"
#include "game/timed_modes/screens/reward_popups.h"
#include "game/timed_modes/screens/titles.h"

using namespace engine;

namespace TimedModes {

COMPONENT(MilestoneHandler,
          (targetText, claimedImage, rewardText, rewardIcon, particleSystem, coinIcon, dimondIcon,
           megaRewardIcon),
          ())
COMPONENT_BASE(ProgressBlock, Component,
               (screen, bannerBg, titleText, timerText, totalStarsCollectedText, slider, knobImage, grayColor,
                greenColor, starImage, eventDetails, eventCompletedDetails, ring, milestones, milestonePrefab,
                megaMilestone, milestoneRewardPopup, megaRewardPopup, megaRewardInfoPopup, flight))

void MilestoneHandler::setData(const EventMilestoneRewards& reward, float place, bool isRewardClaimed) {
  Rect& mark = *GetObject()->GetRect();
  mark.SetAnchors({0, 0.5f}, {0, 0.5f});
  mark.SetAnchoredPosition({place, 0});
  targetText->SetText(std::to_string(reward.starsRequired));
  claimedImage->SetActive(isRewardClaimed);
  if (particleSystem) particleSystem->SetActive(!isRewardClaimed);
  // A mark without a reward text is finished here; one that has the text must have an icon too.
  if (!rewardText || reward.milestoneRewards.empty()) return;

  const auto [type, amount] = reward.milestoneRewards.front();
  rewardText->SetText(std::to_string(amount));
  rewardIcon->SetSprite((type == EventRewardType::Dimonds         ? dimondIcon
                         : type == EventRewardType::Coins_Dimonds ? megaRewardIcon
                                                                  : coinIcon)
                            .Get());
  for (Object* shown : {rewardText->GetObject(), rewardIcon->GetObject()}) shown->SetActive(!isRewardClaimed);
}

// Of a mark with its texts, in pixels.
static constexpr float kMarkWidth = 112;

ModeHandler& ProgressBlock::Mode() const { return screen->Mode(); }

void ProgressBlock::OnStart() {
  ModeHandler& mode = Mode();
  const auto progress = mode.Progress();
  if (!progress) return GetObject()->SetActive(false);
  bannerBg->Show({.banner = Banner()});
  if (titleText) ShowTitle(*titleText, mode.TitleKey(mode.selected), Letters::TitleCase);
  updateUI();
  if (progress->isAllLevelsPlayed() || mode.IsMegaClaimed(mode.selected))
    GAHelper::LogFireBaseEvent("display_spclevnt_compltd_baner_lvlselct", "spl_event_name_",
                               QorvFireBaseEvents::GetSpecialEventName(), false);

  // A chapter without an end has no clock.
  timerText->GetObject()->Parent()->SetActive(progress->HasEnd());
  updateTimer();
  CallRepeating("updateTimer", 0.1, 1, [this] { updateTimer(); });

  // The count is cleared before the celebration so that it is not repeated. Without level data it
  // stays, as CelebrateStars picks a row from the pool of cards.
  if (const int stars = mode.NewStars(); stars > 0 && mode.IsLevelsDataReady()) {
    mode.SetNewStars(0);
    animateTotalStars(stars);
  } else {
    ShowStars(progress->TotatlStars());
    StartRoutine(OfferWhenFree(false));
  }
}

void ProgressBlock::updateTimer() {
  if (const auto progress = Mode().Progress()) timerText->SetText(progress->getRemainingTime1());
}

void ProgressBlock::updateUI() {
  const ModeHandler& mode = Mode();
  const ChapterConfig& config = mode.Config();
  const ChapterProgress progress = *mode.Progress();
  const bool isCompleted = mode.IsCompleted(mode.selected);
  eventDetails->SetActive(!isCompleted);
  eventCompletedDetails->SetActive(isCompleted);
  ring->Show(progress.levelsPlayed, mode.Selected()->LevelCount(), isCompleted);
  knobImage->SetColor(progress.TotatlStars() > 0 ? greenColor : grayColor);
  screen->UpdateUIPatch();

  // This runs again after each ordinary reward, so the old marks must go or they would pile up.
  DestroyChildren(*milestones);
  const float tape = milestones->GetRect()->Size().x;
  std::vector<float> places;
  // On a tape of 1000 pixels, 30 of 120 stars stand at 250. The mega reward has the end for
  // itself, and KeepApart holds the others away from it.
  for (const EventMilestoneRewards& reward : config.milestoneRewards)
    if (!reward.isMegaReward)
      places.push_back(tape * static_cast<float>(reward.starsRequired) /
                       static_cast<float>(config.Mega().starsRequired));
  places = KeepApart(std::move(places), kMarkWidth, tape);
  // Two counters, as claims go by the index among all rewards, but places by that among the
  // ordinary ones.
  for (std::size_t index = 0, ordinary = 0; const EventMilestoneRewards& reward : config.milestoneRewards) {
    const bool isClaimed = progress.isRewardClaimedForIndex(static_cast<int>(index++));
    if (reward.isMegaReward) megaMilestone->setData(reward, tape, isClaimed);
    else
      Object::Copy(milestonePrefab.Get(), milestones.Get())
          ->Get<MilestoneHandler>()
          ->setData(reward, places[ordinary++], isClaimed);
  }
}

// --- Stars ---

void ProgressBlock::ShowStars(float count) {
  // 12.3 of 60 stars set the slider to 0.205 and read 13/60. The total must not be 0, and the knob
  // goes once it is reached.
  const auto total = static_cast<float>(Mode().Config().Mega().starsRequired);
  slider->SetValue(count / total);
  totalStarsCollectedText->SetText(fmt::format("{}/{}", std::ceil(count), total));
  knobImage->GetObject()->SetActive(count < total);
}

void ProgressBlock::animateTotalStars(int count) {
  constexpr float kSeconds = 2;
  const ChapterProgress progress = *Mode().Progress();
  const float now = progress.TotatlStars();
  // With an actual total of 65, a shown total of 60 and 3 new stars, 62 is clamped to 60, so the
  // tape never runs backwards.
  const float before = std::clamp(progress.TotatlStarsActual() - static_cast<float>(count), 0.f, now);
  ShowStars(before);
  screen->CelebrateStars(count);
  tween::PunchScale(starImage.Get(), glm::vec3(0.2f), kSeconds, 10, 0.5f);
  Tween::To(this, before, now, kSeconds, [this](float shown) { ShowStars(shown); }).OnComplete([this] {
    StartRoutine(OfferWhenFree(false));
  });
}

// --- Rewards ---

// A gift that opened below a panel or a level's card would be paid unseen.
Routine ProgressBlock::OfferWhenFree(bool checkForEnd) {
  co_await Until([this] { return !screen->IsCovered() && !megaRewardInfoPopup->GetObject()->IsActive(); });
  // Only the round that follows a closed reward passes true, so arriving with nothing due does not
  // count as the end.
  if (!checkMilestonesAndClaim() && checkForEnd) OnNothingDue();
}

bool ProgressBlock::checkMilestonesAndClaim() {
  const auto progress = Mode().Progress();
  std::vector<int> due = progress && MayOfferRewards() ? progress->DueMilestones() : std::vector<int>();
  if (due.empty()) return false;
  // The mega reward leads away from this screen, so it waits for all others.
  const int mega = Mode().Config().MegaIndex();
  std::erase(due, mega);
  // With 1, 2 and 4 due and 4 the mega reward, 2 opens first, then 1, and 4 when it stands alone.
  const int index = due.empty() ? mega : due.back();
  RunState::MilestoneRewardCount = index + 1;
  if (index == mega) megaRewardPopup->openMegaPopup(*this);
  else milestoneRewardPopup->openPopup(*this, index);
  return true;
}

void ProgressBlock::CheckForMultipleMileStones() {
  updateUI();
  screen->expandContainerAfterComplete();
  CallLater("checkMilestonesAndClaim", 1, [this] { StartRoutine(OfferWhenFree(true)); });
}

Payout ProgressBlock::PayoutOf(int index) const {
  ModeHandler& mode = Mode();
  if (mode.Progress()->isRewardClaimedForIndex(index)) return {};
  // The function handed over notes the claim. It holds the mode by reference, so the mode must
  // outlive the payout, and it asks for the progress anew because that may be gone by then.
  return Payout(mode.Config().milestoneRewards.at(static_cast<std::size_t>(index)).Amounts(), [&mode, index] {
    if (auto progress = mode.Progress()) progress->claimReward(index);
  });
}

void ProgressBlock::onClickOPenMegaPopup() {
  megaRewardInfoPopup->openMegaRewardInfoPopup(Mode().Config().Mega());
}

// Closes at most one popup for a press. The answer is true even when a milestone popup refuses to
// close yet, which keeps the back key from leaving the screen before the gift is claimed.
bool ProgressBlock::CloseOpenPopup() {
  if (megaRewardPopup->GetObject()->IsActive()) megaRewardPopup->close();
  else if (megaRewardInfoPopup->GetObject()->IsActive()) megaRewardInfoPopup->close();
  else if (milestoneRewardPopup->GetObject()->IsActive()) milestoneRewardPopup->close();
  else return false;
  return true;
}

}  // namespace TimedModes
