/*
 * Keeps the texts, effects and popups around a running level in step with the gameplay handler,
 * which holds the state of the level and is asked through Game(). A find raises flying_ and sends
 * a trail to the tick, and Count() lowers it again on arrival, so the number on the screen lags
 * behind the handler's own. The popup refs double as the record of what is open: the back button,
 * HasPopup() and the guards against opening a popup twice go by them. Leaving starts in
 * CloseGameplay(), which asks first and ends in GiveUp() or Stay().
 */
#include "game/spot_the_difference/screens/gameplay_canvas_ui.h"

#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/ui/canvas.h"
#include "game/ads/ad_helper.h"
#include "game/analytics/context.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/economy/prizes/free_rewards.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/translated.h"
#include "game/spot_the_difference/levels/progression.h"
#include "game/spot_the_difference/play/gameplay_handler.h"
#include "game/spot_the_difference/screens/gameplay_complete_popup.h"
#include "game/spot_the_difference/screens/how_to_play_popup.h"
#include "game/ui/tips/mini_game_popups.h"

using namespace engine;

namespace QorvPlugin::STD {

COMPONENT(GameplayCanvasUI,
          (popupPanel, skipPopupPanel, levelText, livesText, differenceFoundText, heartPumpTween, tickImage,
           freeHintCount, hintVideoIcon, trailEffectPool, spotFoundEffectDuration, debugDropDownPanel,
           levelDropDown),
          (OnClickHintButton, OnClickSkipLevelButton, OnClickHowToPlayButton, OnClickCloseButton,
           OnClickBackButton, OnClick_DEBUG_ShowAllSpot, OnClickStartDebugLevelButton,
           OnClickOpenCloseDebugLevel))

void LeaveGame() { LeaveFreeReward(Strings::SCENE_MINI_GAME_STD, false); }

void GameplayCanvasUI::OnCreate() {
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    CheckForDeviceBackButton();
    return true;
  });
}

// --- Counters ---

void GameplayCanvasUI::ShowLevel() {
  levelText->SetText(Translated("std_level", Game().CurrentLevelForEvents()));
  UpdateLives(Game().GetCurrentLives(), false);
  ShowCount();
}

void GameplayCanvasUI::UpdateLives(int lives, bool playAnim) {
  livesText->SetText(std::to_string(lives));
  if (playAnim) heartPumpTween->StartHeartPump(false);
}

// Shows the finds that have arrived, not those made: 3 found with 1 trail in the air reads as 2.
// The lower bound matters when the handler's count is below the number of trails, as 0 found with
// 1 in the air would otherwise read as -1.
void GameplayCanvasUI::ShowCount() {
  differenceFoundText->SetText(
      fmt::format("{}/{}", std::max(Game().GetFoundCount() - flying_, 0), Game().GetMaxDifference()));
}

void GameplayCanvasUI::OnDifferenceFound(const Object& spotFound) {
  const glm::vec3 from = spotFound.WorldPosition(), to = tickImage->GetObject()->WorldPosition();
  // The world distance becomes canvas units here, and spotFoundEffectDuration divides it as a
  // speed, not as a time: a way of 700 at 1400 takes 0.5 seconds.
  const float way = glm::distance(from, to) / Get<Canvas>()->PixelsPerUnit();
  Object* trail = trailEffectPool->GetObject(skipPopupPanel.Get());
  trail->SetActive(true);
  trail->SetWorldPosition(from);
  // Raised once for a trail and lowered once in Count(), so several finds in the air each hold
  // back one.
  ++flying_;
  tween::MoveWorld(trail, to, way / spotFoundEffectDuration).Ease(Ease::InQuad).OnComplete([this, trail] {
    trailEffectPool->ReturnObject(trail);
    Count();
  });
}

// Runs when a trail arrives. ShowCount() must come after the decrement, or the number would stay
// one behind.
void GameplayCanvasUI::Count() {
  --flying_;
  ShowCount();
  PlaySFX(SFXType::SPOT_COLLECT);
  tickImage->SetFill(0);
  tween::Fill(tickImage.Get(), 1, 0.3f);
  Object* counter = differenceFoundText->GetObject();
  // Ends the pulse of an earlier arrival, so that two finds in quick succession do not pull the
  // scale in two directions.
  Tweens::Kill(counter);
  tween::Scale(counter, 1.2f, 0.5f).OnComplete([counter] { tween::Scale(counter, 1, 0.2f); });
}

// The badge with the count and the video icon exclude each other: active shows the first and hides
// the second.
void GameplayCanvasUI::ToggleFreeHintCount(int totalCount, bool active) {
  freeHintCount->SetText(std::to_string(totalCount));
  freeHintCount->GetObject()->Parent()->SetActive(active);
  hintVideoIcon->SetActive(!active);
}

// --- Buttons and popups ---

void GameplayCanvasUI::OnClickHintButton() { Game().ShowHint(); }

// While the word about skipping is up, this button closes it and the level goes on; otherwise it
// skips.
void GameplayCanvasUI::OnClickSkipLevelButton() {
  if (skipLevelToastSTDPopup) CloseSkipLevelPopup();
  else Game().SkipLevel();
}

void GameplayCanvasUI::ShowLevelCompletePopup() {
  if (!gameplayCompletePopup) gameplayCompletePopup = GameplayCompletePopup::OpenPopup(popupPanel.Get());
}

// Does nothing when the popup is already open or the level has ended. However it was opened, its
// closing is followed by the word about skipping, unless that is already shown.
void GameplayCanvasUI::ShowHowToPlayPopup(bool autoOpen) {
  if (howToPlayPopup || Game().CurrentGamePlayState() == GamePlayState::End) return;
  howToPlayPopup = HowToPlaySTDPopup::OpenPopup(popupPanel.Get());
  const auto closed = [this] {
    if (!SkipLevelToastSTDPopup::IsPopupShown()) ShowSkipLevelPopup();
  };
  howToPlayPopup->ShowPopup(closed, autoOpen);
}

void GameplayCanvasUI::ShowSkipLevelPopup() {
  QorvFireBaseEvents::DisplaySTDToastPopup("shown", CurrentLevel(), "skip_level", "");
  QorvFireBaseEvents::TapSTDScreenButton("skip_free", CurrentLevel());
  skipLevelToastSTDPopup =
      SkipLevelToastSTDPopup::ShowPopup([this] { CloseSkipLevelPopup(); }, skipPopupPanel.Get());
}

// The ref is emptied before the object is destroyed, so a second call returns at the top and logs
// no second tap.
void GameplayCanvasUI::CloseSkipLevelPopup() {
  if (!skipLevelToastSTDPopup) return;
  std::exchange(skipLevelToastSTDPopup, {})->GetObject()->Destroy();
  QorvFireBaseEvents::DisplaySTDToastPopup("tap", CurrentLevel(), "skip_level", "okay");
}

bool GameplayCanvasUI::HasPopup() const {
  return gameplayCompletePopup || dontGiveUpGenericPopup || howToPlayPopup;
}

// --- Leaving ---

void GameplayCanvasUI::CloseGameplay(const char* button) {
  // After the end the result is on its way, with what the player has earned.
  if (dontGiveUpGenericPopup || Game().CurrentGamePlayState() == GamePlayState::End) return;
  QorvFireBaseEvents::LogAbandonLevelDisplay_STD("shown", CurrentLevel(), "");
  QorvFireBaseEvents::LogDisplayMiniGameAbandon_STD("tap", CurrentLevel(), button);
  // Declining with the popup's own button is logged here, then takes the same way as the device's
  // back button, which calls Stay() directly.
  const auto no = [this] {
    QorvFireBaseEvents::LogAbandonLevelDisplay_STD("tap", CurrentLevel(), "no");
    Stay();
  };
  dontGiveUpGenericPopup =
      DontGiveUpGenericPopup::ShowPopup([this] { GiveUp(); }, no, popupPanel.Get(), "_STD");
}

// PrepareForMiniGame() names the placement and so comes before the request for the ad. ComeBack()
// is called only when the home screen opened and MinigamePopupSource is home_banner.
void GameplayCanvasUI::GiveUp() {
  QorvAdHelper::PrepareForMiniGame(GAME_NAME, Game().CurrentLevelForEvents(), "int_abandon_spot_diff");
  QorvAdHelper::CheckForInterstitial({}, "back_button");
  LeaveGame();
  QorvFireBaseEvents::LogAbandonLevelDisplay_STD("tap", CurrentLevel(), "yes");
  if (auto* home = OpenScreen<HomeScreen>();
      home && QorvFireBaseEvents::MinigamePopupSource == GameScreen::home_banner)
    home->ComeBack();
}

// Needs the question to be open, since the ref is used without a test. Emptying it is what lets
// CloseGameplay() ask again.
void GameplayCanvasUI::Stay() { std::exchange(dontGiveUpGenericPopup, {})->GetObject()->Destroy(); }

// One press goes to one popup, the first in this order that is open. On the question about leaving
// it means staying; with nothing open it brings that question up.
void GameplayCanvasUI::CheckForDeviceBackButton() {
  if (dontGiveUpGenericPopup) Stay();
  else if (gameplayCompletePopup) gameplayCompletePopup->OnClickDeviceBackButton();
  else if (howToPlayPopup) howToPlayPopup->OnClickDeviceBackButton();
  else if (skipLevelToastSTDPopup) CloseSkipLevelPopup();
  else CloseGameplay("abandon_device_backbutton");
}

// --- For designers ---

void GameplayCanvasUI::OnClick_DEBUG_ShowAllSpot() { Game().DEBUG_ShowAllSpot(); }
// The drop-down counts from 0 and the levels from 1, so entry 0 starts level 1.
void GameplayCanvasUI::OnClickStartDebugLevelButton() { Game().StartLevel(levelDropDown->Value() + 1); }

void GameplayCanvasUI::OnClickOpenCloseDebugLevel() {
  levelDropDown->SetOptions(LevelsConfig::Get().levelInfo.Captions());
  debugDropDownPanel->SetActive(!debugDropDownPanel->IsActive());
}

}  // namespace QorvPlugin::STD
