// The styling screen: the back key, the pause, and the way back from the preview.
#include "engine/scene/scenes.h"
#include "engine/ui/button.h"
#include "game/ads/ad_helper.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/ai_stylist/video/video_manager.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/events/styling_level.h"
#include "game/analytics/ga_helper.h"
#include "game/boutique_gameplay/level/first_use.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/levels/level_source.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/strings.h"
#include "game/foundation/styling/sections.h"
#include "game/fresh_arrival_system/fresh_arrival_popup.h"
#include "game/gamedata/look/event_info.h"
#include "game/levels/info/level_info_panel.h"
#include "game/levels/info/npc_info.h"
#include "game/styling/clock/time_keeper.h"
#include "game/styling/in_game_script.h"
#include "game/styling/pause/pause_screen.h"
#include "game/styling/prompts/canvas_prompts.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/score/incomplete_styling_popup.h"
#include "game/styling/score/score_report.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/timed/rudediza_manager.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/styling/tray/thumbnail_content_holder_handler.h"
#include "game/styling/views/full_screen.h"
#include "game/styling/views/jewellery_hint.h"
#include "game/styling/views/zoom_controller.h"
#include "game/ui/tips/closet_tip.h"
#include "game/ui/tips/timer_tutorial.h"
#include "game/ui/toasts/toast_popup.h"

using namespace engine;
using MyGame::Category;
using PhotoFilters::PostEffectController;

// --- The back key ---

void InGameScript::OnBackButtonHandler(bool isFromDeviceBackButton) {
  LogInfo("OnBackButtonHandler");
  // While the level is not in play, the key does nothing, yet the press still counts as used.
  if (!isGamePlayActive) return;
  // Whatever answers for the end of time goes first and uses up the press. Under the open store,
  // the styling screen leaves the key alone.
  if (BackButtonScript::CloseTopmost(BackOrder::TimeUp) || Scenes::IsOpen(Strings::SCENE_STORE)) return;
  // The device's key reports the closing and brings play back before hiding the preview; the
  // button on the screen only hides it.
  if (previewPanel->IsActive()) return isFromDeviceBackButton ? LeavePreviewByKey() : hidePreviewPanel();

  LogInfo("OnBackButtonHandler in PauseScreen");
  // Outside a design the key asks for the pause. In a design the HUD decides, and when its OnBack
  // says no, nothing is reported either.
  if (!IsDesignMode()) PauseGame("back_button");
  else if (!MYDIngameHUDHandler::Instance->OnBack()) return;
  QorvFireBaseEvents::TriggerBackPopup("shown");
}

// --- Back from the preview ---

void InGameScript::ResumeStyling() {
  // Shared by each way back from the preview that continues the styling: the key, the restyle
  // button and the choice of a single canvas. It allows play again and puts back the score, the
  // thumbnail and, on a timed level, the running clock.
  isGamePlayActive = true;
  RunState::tutorialVisible = false;
  playAndEarnThumbnail->ActivateButton(true, false);
  FashionScoreUIController::instance->EnableScoreUI(true);
  if (IsTimedLevel()) RudedizaManager::Instance->EnableTimer(true);
  DismissNPCPopUp();
}

void InGameScript::LeavePreviewByKey() {
  // Reported while the preview is still up, before anything about the screen changes.
  inGameScoreReport->TriggerFirebaseEvent("close", "device_back_button_close", false);
  ResumeStyling();
  hidePreviewPanel();
  // Filter mode is asked first, so it wins if companion mode is on as well. Both go through their
  // own done step; only an ordinary canvas gets its view restored directly.
  if (RunState::IsFilterModeGameplay) OnFilterDoneSelected();
  else if (IsCompanionMode) OnCompanionDoneSelected();
  else RestoreViewOf(OpenCategory());
}

void InGameScript::onBackPressed() {
  // Her words are closed first, so they do not stay behind over the trays.
  BackButtonScript::CloseTopmost(BackOrder::Mentor);
  if (previewPanel->IsActive()) hidePreviewPanel();
  sidePanel->SetActive(true);
  ThumbnailContentHolderHandler::Instance->MoveIntoView();
  // In the companion and filter steps, the step controls give way; otherwise the next and done
  // buttons are worked out anew for the look as it stands.
  if (IsCompanionMode || RunState::IsFilterModeGameplay) HideStepControls();
  else RefreshDoneButtons();
}

void InGameScript::onClickRestyle() {
  // An open timeRestylePanel makes this a restyle; without it, it is reported as the initial one
  // together with the mode. Decided before the screen changes below.
  if (timeRestylePanel->IsActive()) QorvFireBaseEvents::Restyle(GetOutFitIds());
  else QorvFireBaseEvents::InitialRestyle(CurrentLevel::mode, GetOutFitIds());
  inGameScoreReport->TriggerFirebaseEvent("hide", "restyle", false);
  // The pointer is visible only while the hint is on show, so a tap without it is not counted as a
  // first use.
  if (btnRestyle->GetObject()->Find("Pointer")->IsActive())
    GAHelper::LogFireBaseEvent("display_ftue_mentor_preview_restyle", "action", "tap", true);
  btnSendToClient->SetInteractable(true);
  // The look can change from here on, so the earlier final score no longer counts.
  hasCalculatedFinalScore = false;
  ResumeStyling();
  onBackPressed();

  if (IsCompanionMode || RunState::IsFilterModeGameplay) {
    // Both steps are left together, a "none" chosen for the filter is forgotten, and the canvas
    // open before them returns. This must happen before OpenCategory() is read below, or the zoom
    // and the view would be set for the step just left.
    LeaveCompanionAndFilter({Category::Companion, Category::Filters});
    ClearNoneSelection(Category::Filters);
    m_sidePanelUIHandler->OpenSelectedCanvas(m_prevCat);
  }
  const Category canvas = OpenCategory();
  zoomButtonContainer->SetActive(true);
  zoomController->HandleZoomButton(canvas);
  RestoreViewOf(canvas);
  PostEffectController::ToggleEffect.Raise(false);
  PostEffectController::SplitAction.Raise(0);
}

void InGameScript::RestyleCanvas(Category category) {
  ResumeStyling();
  // Going back to anything but the filters takes the filter off. The figure and the saved look are
  // both cleared, with -1 for no choice, as otherwise the look would still hold a filter that the
  // figure no longer wears.
  if (category != Category::Filters && RunState::IsFilterModeGameplay) {
    m_playerCharacter->ClearAccessory(Category::Filters);
    myEvent().setValues(Category::Filters, -1);
    PostEffectController::ToggleEffect.Raise(false);
  }
  PostEffectController::SplitAction.Raise(-0.1f);
  // The canvas opens first and the zoom follows for the same category.
  OpenSelectedCanvas(category);
  zoomController->ZoomSuportedCategory(category);
}

// --- Pausing and leaving ---

void InGameScript::PauseGame(const std::string& source) {
  // Refused while the level is not in play, over the preview and over the level's card. A refused
  // pause is not reported.
  if (!isGamePlayActive || previewPanel->IsActive() || m_levelInfoPanel->IsActive()) return;
  pauseScreen->SetActivatePauseScreen(true);
  QorvFireBaseEvents::LogPauseScreenDisplay(GameAction::shown, source);
}

// Asks for more than the flag of nearly the same name: the flag must be set, and nothing may lie
// over the level or have taken the player elsewhere. With the flag true but the settings open, the
// answer is still false.
bool InGameScript::IsGamePlayActive() const {
  if (Qorv::AIStylist::AIStylistVideoManager::IsVideoPlaying()) return false;
  if (IsDesignMode() && MYDFtueScreen::IsActive()) return false;
  const bool isCovered = Scenes::IsOpen(Strings::SCENE_STORE) || Scenes::IsOpen(Strings::SCENE_SETTINGS) ||
                         Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT) ||
                         QorvAdHelper::isWatchingVideo || pauseScreen->IsActive() ||
                         m_levelInfoPanel->IsActive() || NPCInfo::Instance || surpriseRewardPopup;
  // These views belong to the styling screen itself, yet the trays are not being played while they
  // are up.
  const bool isElsewhere = previewPanel->IsActive() || onCompanionScreen || FullScreenHandler::IsFullScreen;
  return isGamePlayActive && !isCovered && !isElsewhere;
}

// Kept apart from IsGamePlayActive, which does not look at toasts, the jewellery alert or the
// popup scene: play can be active while the player is reading.
bool InGameScript::IsReading() const {
  return toastPopupBg->IsActive() || m_JewelleryFTUEAlert->IsActive() || Scenes::IsOpen(Strings::SCENE_POPUP);
}

void InGameScript::CloseLevelInfo() { pauseScreen->CloseLevelInfoFromPause(); }

void InGameScript::OnClickYesButtonEventFromSinglePlayer() {
  // The clock is told and the abandoned outfit reported before the way to the diary begins, while
  // the look is still there to be read.
  TimeKeeper::instance->LeavingFromSinglePlayer();
  QorvFireBaseEvents::AbondenLevel("ingame_back_button", GetOutFit());
  GoSlowlyTo(Place::style_diary, {.isFromLevel = true});
}

void InGameScript::openStore() { GoTo(Place::store, {.from = "Ingame Screen"}); }

// Nothing is left yet: goOn is handed to the pause screen, which runs it only after a yes to the
// home question.
void InGameScript::AskToLeaveLevel(std::function<void()> goOn) { pauseScreen->AskToLeave(std::move(goOn)); }
void InGameScript::UpdatePauseUI() { pauseScreen->UpdateUI(); }
