/*
 * Hides the styling controls and the preview so that the look remains, and later brings back
 * whichever the player came from. ToggleFullScreen is the single switch: the back key goes through
 * it too, and it calls Open or Close once the flag has changed. Open remembers whether the preview
 * was showing, and Close uses that to show it again or to return to styling with its zoom and ring
 * mode.
 */
#include "game/styling/views/full_screen.h"

#include "engine/render/camera.h"
#include "game/analytics/events/zoom.h"
#include "game/character/character_model.h"
#include "game/character/filters/post_effects.h"
#include "game/character/ring_mode.h"
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/styling/sections.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/score/fashion_score.h"
#include "game/styling/timed/rudediza_manager.h"
#include "game/styling/views/zoom_controller.h"

using MyGame::Category;

COMPONENT(FullScreenHandler, (fullScreenButton, fullScreenCloseButton), (ToggleFullScreen))

namespace {

void ShowControls(bool isShown) {
  Level().uiPanel->SetActive(isShown);
  RudedizaManager::Instance->EnableTimer(isShown);
  FashionScoreUIController::instance->EnableScoreUI(isShown);
  Level().playAndEarnThumbnail->ActivateButton(isShown, !isShown || Level().m_isCompanionLoaded);
}

void ShowPreview(bool isShown) {
  Level().previewPanel->SetActive(isShown);
  // A level may do without this object.
  if (Level().beforeAndAfterObject) Level().beforeAndAfterObject->SetActive(isShown);
}

}  // namespace

void FullScreenHandler::OnCreate() {
  BackButtonScript::Answer(BackOrder::FullScreen, this, [this] { return OnClickbackButton(); });
}

void FullScreenHandler::ToggleFullScreen() {
  if (!Level().isGamePlayActive) return;
  IsFullScreen = !IsFullScreen;
  fullScreenButton->SetActive(!IsFullScreen);
  fullScreenCloseButton->SetActive(IsFullScreen);
  // The cameras below stay as they are, so there is nothing to restore.
  if (!IsMakeupLevel()) Level().screenShotCamera->GetObject()->SetActive(IsFullScreen);
  if (IsFullScreen) Open();
  else Close();
}

bool FullScreenHandler::OnClickbackButton() {
  if (!IsFullScreen) return false;
  ToggleFullScreen();
  return true;
}

// Depends on the preview flag, so both reports are sent while that is still valid: after Open has
// set it and before Close clears it.
const char* FullScreenHandler::Source() const {
  if (isPreviewScreenActive && !IsDesignMode()) return "preview";
  return Level().IsCompanionMode && Level().m_isCompanionLoaded ? "companion" : "ingame";
}

void FullScreenHandler::Open() {
  InGameScript& level = Level();
  // Must be read before ShowPreview hides the panel, since afterwards it would be inactive in
  // either case.
  isPreviewScreenActive = level.previewPanel->IsActive();
  ShowControls(false);
  ShowPreview(false);
  PhotoFilters::PostEffectController::SplitAction.Raise(0);
  if (IsMakeupLevel()) level.CloseUp().ResetSettingsForMakeup(true, false, false);
  if (MyGame::RingMode::canShowRingMode) level.m_playerCharacter->ExitRingMode();
  level.m_playerCharacter->SetModelForFullScreen(isPreviewScreenActive);
  level.m_playerCharacter->ManageOutfitVisibilityForShoes(level.OpenCategory(), false);
  level.m_playerCharacter->ManageGroomVisibilityForHairAndMakeup(level.OpenCategory(), false);
  QorvFireBaseEvents::LogFullScreenEvent(GameAction::full_screen_open, Source());
}

void FullScreenHandler::Close() {
  if (IsMakeupLevel()) Level().CloseUp().ResetSettingsForMakeup(true, true, isPreviewScreenActive);
  if (isPreviewScreenActive) ShowPreview(true);
  else ReturnToStyling();
  // A preview opened in design mode is left without a closing report.
  if (!(isPreviewScreenActive && IsDesignMode()))
    QorvFireBaseEvents::LogFullScreenEvent(GameAction::full_screen_close, Source());
  // Cleared last, because the choice of what to bring back, the report and IsFromPreview depend on
  // it until then.
  isPreviewScreenActive = false;
}

void FullScreenHandler::ReturnToStyling() {
  InGameScript& level = Level();
  auto& zoom = *level.zoomController;
  ShowControls(true);
  // In these sub-screens the controls return, but the figure and ring mode are not restored.
  if (level.InCompanionOrFilterSubScreen()) return zoom.ManageZoomButton(false);
  zoom.ManageZoomButton(zoom.isZoomedIn);
  zoom.RestoreFigure(level.OpenCategory());
  // Open may have left ring mode, so it is entered again, but only while the ring canvas is open
  // and still zoomed in.
  if (level.OpenCategory() == Category::Ring && zoom.isZoomedIn) level.m_playerCharacter->EnterRingMode();
}
