#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "game/analytics/events.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/clock/date_master.h"
#include "game/foundation/game_constants.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/core_services.h"
#include "game/foundation/strings.h"
#include "game/gamedata/state/game_datas.h"
#include "game/gamedata/tables/game_data_manager.h"
#include "game/results/screen/end_screen_ui.h"
#include "game/results/screen/score_handler.h"
#include "game/results/show.h"
#include "game/ui/tips/rate_us.h"

using namespace engine;
using Constants = QorvGameConstants;

// --- Versus levels ---

// What is opened is saved with the level; it is told after the reveal.
Routine ScoreHandlerScript::CheckMPUnlockStatus() {
  using Rule = MultiplayerUnlockConfiguration;
  if (outcome_.mode != GameMode::SinglePlayer) co_return;
  unlock_ = VersusUnlock::At(GameDatas::MPUnlockConfig, Constants::LevelsPlayed, Rule::UnlockedMPLevels(),
                             Constants::GetMaxLevel(GameMode::Multiplayer));
  if (!unlock_) co_return;

  Rule::SetUnlockedMPLevels(unlock_->after);
  Constants::NoOfMPLevelsUnlocked = unlock_->after;
  Constants::MultiPlayerUnlocked = true;
  GameDataManager::SetHasUnplayedMultiplayerMilestones(true);
  popups_.hasVersusUnlock = hasPopupToShow = true;

  co_await Until([this] { return !isAnimationPlaying; });
  if (Constants::EndScreenMPUnlockToggle == 1 && Constants::EndScreenMPUnlockType == 0) {
    // Its button leads away, so the reward comes first.
    co_await Until([this] { return pages->endScreenUIObject->IsActive(); });
    co_await Seconds(0.8);
    co_await MilestoneCreativeAnimation();
  }
  QorvFireBaseEvents::LogMultiplayerEarnedUnlock(GameAction::shown, unlock_->SplitUp());
  milestoneFtueHandClick->SetActive(GameDatas::MPUnlockConfig.IsFirstMilestone(Constants::LevelsPlayed));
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
  if (!Constants::ShowInstaPopup || Constants::DontShowPNS || isFromReplay) return;
  if (PNSManager::PNSPopUpCounter() >= kMostTimes) return;
  if (!std::ranges::count(kLevelsOfSession, Constants::LevelsPlayedPerSession)) return;
  Constants::PNSPopupShown = true;
  PNSManager::SetPNSPopUpCounter(PNSManager::PNSPopUpCounter() + 1);
  popups_.asksForNotifications = hasPopupToShow = true;
}

// --- Feedback ---

namespace {

void OpenFeedbackForm(const char* source) {
  Constants::FeedbackSource = source;
  QorvFireBaseEvents::FeedBack(source, "shown");
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_FEEDBACK);
}

void AskForFeedback(const char* source, EventTriggerSource trigger) {
  if (Constants::NetworkAvailable(GameScreen::levelend, trigger, true)) OpenFeedbackForm(source);
}

}  // namespace

void ScoreHandlerScript::openFeedBack() { AskForFeedback("endscreen", EventTriggerSource::feedback_button); }

void ScoreHandlerScript::openFeedBackAfterLevels() {
  const int played = ++Constants::TotalGameplayCount, every = std::abs(Constants::FeedbackLevel);
  if (every != 0 && played % every == 0 && !Constants::FeedbackShown)
    AskForFeedback("endscreen_auto", EventTriggerSource::feedback_auto);
}

void ScoreHandlerScript::ShowFeedbackPopup() {
  const std::array days{std::tie(Constants::Feedback_CountDay_1, Constants::Feedback_PopupShownDay_1),
                        std::tie(Constants::Feedback_CountDay_2, Constants::Feedback_PopupShownDay_2),
                        std::tie(Constants::Feedback_CountDay_3, Constants::Feedback_PopupShownDay_3)};
  const int day = DateMaster::instance->returnDay();
  if (!Constants::NetworkAvailable(false) || day < 1 || day > std::ssize(days)) return;
  auto& [levels, wasAsked] = days[day - 1];
  if (++levels < Constants::FeedbackLevel || Constants::FeedbackPopupCount > 3 || Constants::FeedbackShown)
    return;
  if (std::exchange(wasAsked, true)) return;
  ++Constants::FeedbackPopupCount;
  OpenFeedbackForm("auto_levelend");
}

void ScoreHandlerScript::onRemindLaterClick() {
  GAHelper::LogFireBaseEvent("rateus", "action", "feedback", true);
  if (Constants::NetworkAvailable(GameScreen::apprater, EventTriggerSource::remind_later_button, true)) {
    Constants::RateUsDone = true;
    OpenFeedbackForm("rateus_popup");
  }
  appRater->SetActive(false);
}
