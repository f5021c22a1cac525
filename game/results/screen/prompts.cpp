/*
 * Decides, once a level is over, what to tell or ask the player. The versus unlock and the
 * notification question are marked in popups_ with hasPopupToShow raised, and the unlock can also
 * appear on the page itself after the reveal. Feedback takes a shorter way: its callers count
 * levels or check the network and lead to OpenFeedbackForm, which logs the source and changes the
 * scene. The counters that limit the questions outlive the screen in Saved, RunState and
 * PNSManager.
 */
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/unlocks.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/constants/level_rules.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/services/core_services.h"
#include "game/gamedata/levels/style_event_access.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/persistence/saved.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/score_handler.h"
#include "game/results/show.h"
#include "game/ui/tips/rate_us.h"

using namespace engine;

// --- Versus levels ---

// What is opened is saved with the level; it is told after the reveal.
Routine ScoreHandlerScript::CheckMPUnlockStatus() {
  using Rule = MultiplayerUnlockConfiguration;
  if (outcome_.mode != GameMode::SinglePlayer) co_return;
  // The open levels are taken as of one played level earlier, so that what this level adds shows
  // as a difference; with the present count there would be no news.
  unlock_ = VersusUnlock::At(GameDatas::MPUnlockConfig, Saved::LevelsPlayed,
                             StyleEventAccess::After(Saved::LevelsPlayed - 1).unlocked,
                             LevelRules::GetMaxLevel(GameMode::Multiplayer));
  if (!unlock_) co_return;

  Rule::SetUnlockedMPLevels(unlock_->after);
  Saved::NoOfMPLevelsUnlocked = unlock_->after;
  Saved::MultiPlayerUnlocked = true;
  GameDataManager::SetHasUnplayedMultiplayerMilestones(true);
  popups_.hasVersusUnlock = hasPopupToShow = true;

  // The unlock and its popup are set before this first wait, so Next can already find them while
  // the reveal still runs.
  co_await Until([this] { return !isAnimationPlaying; });
  if (Saved::EndScreenMPUnlockToggle == 1 && Saved::EndScreenMPUnlockType == 0) {
    // Its button leads away, so the reward comes first.
    co_await Until([this] { return pages->endScreenUIObject->IsActive(); });
    co_await Seconds(0.8);
    co_await MilestoneCreativeAnimation();
  }
  QorvFireBaseEvents::LogMultiplayerEarnedUnlock(GameAction::shown, unlock_->SplitUp());
  milestoneFtueHandClick->SetActive(GameDatas::MPUnlockConfig.IsFirstMilestone(Saved::LevelsPlayed));
  Rule::SetHasShownLevelEndFTUE(true);
}

Routine ScoreHandlerScript::MilestoneCreativeAnimation() {
  milestoneText->SetText(unlock_->Text());
  show::Sound(milestoneSound.Get());
  co_await show::PopIn(milestonePanelImage->GetObject(), 0.35f);
  co_await show::PopIn(milestonePlayNowButton.Get(), 0.25f);
  tween::Shine(milestonePanelImage.Get(), 0.8f);
}

// --- Notifications ---

void ScoreHandlerScript::InitPNSPopup() {
  constexpr int kLevelsOfSession[] = {4, 9, 14, 19}, kMostTimes = 4;
  if (!RunState::ShowInstaPopup || Saved::DontShowPNS || isFromReplay()) return;
  if (PNSManager::PNSPopUpCounter() >= kMostTimes) return;
  // Only these exact counts ask: the fourth level of a session does, the fifth does not, the ninth
  // does again.
  if (!std::ranges::count(kLevelsOfSession, RunState::LevelsPlayedPerSession)) return;
  RunState::PNSPopupShown = true;
  PNSManager::SetPNSPopUpCounter(PNSManager::PNSPopUpCounter() + 1);
  popups_.asksForNotifications = hasPopupToShow = true;
}

// --- Feedback ---

namespace {

void OpenFeedbackForm(const char* source) {
  QorvFireBaseEvents::FeedBack(source, "shown");
  GoTo(Place::feedback, {.from = source});
}

void AskForFeedback(const char* source, EventTriggerSource trigger) {
  if (NetworkChecks::NetworkAvailable(GameScreen::levelend, trigger, true)) OpenFeedbackForm(source);
}

}  // namespace

void ScoreHandlerScript::openFeedBack() { AskForFeedback("endscreen", EventTriggerSource::feedback_button); }

void ScoreHandlerScript::openFeedBackAfterLevels() {
  const int played = ++Saved::TotalGameplayCount, every = std::abs(Saved::FeedbackLevel);
  // Zero is ruled out first, since a remainder by zero is undefined. With FeedbackLevel at 5 or -5
  // the form is due at 5, 10 and 15 played levels, until FeedbackShown is set.
  if (every != 0 && played % every == 0 && !Saved::FeedbackShown)
    AskForFeedback("endscreen_auto", EventTriggerSource::feedback_auto);
}

void ScoreHandlerScript::ShowFeedbackPopup() {
  // The tuples hold references, so raising levels or setting wasAsked below changes the saved
  // fields themselves, although the array is const.
  const std::array days{std::tie(Saved::Feedback_CountDay_1, Saved::Feedback_PopupShownDay_1),
                        std::tie(Saved::Feedback_CountDay_2, Saved::Feedback_PopupShownDay_2),
                        std::tie(Saved::Feedback_CountDay_3, Saved::Feedback_PopupShownDay_3)};
  const int day = DateMaster::instance->returnDay();
  if (!NetworkChecks::NetworkAvailable(false) || day < 1 || day > std::ssize(days)) return;
  auto& [levels, wasAsked] = days[day - 1];
  // The day's count rises first, whatever the other conditions say. With FeedbackLevel at 3, the
  // first two levels of a day stop here.
  if (++levels < Saved::FeedbackLevel || Saved::FeedbackPopupCount > 3 || Saved::FeedbackShown) return;
  // Comes last because it marks the day as used: a level stopped by the checks above must leave
  // the day's question open.
  if (std::exchange(wasAsked, true)) return;
  ++Saved::FeedbackPopupCount;
  OpenFeedbackForm("auto_levelend");
}

void ScoreHandlerScript::onRemindLaterClick() {
  GAHelper::LogFireBaseEvent("rateus", "action", "feedback", true);
  if (NetworkChecks::NetworkAvailable(GameScreen::apprater, EventTriggerSource::remind_later_button, true)) {
    Saved::RateUsDone = true;
    OpenFeedbackForm("rateus_popup");
  }
  appRater->SetActive(false);
}
