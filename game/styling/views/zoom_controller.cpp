/*
 * Keeps a canvas's two camera views, its button and the figure's clothes in step. Opening a canvas
 * passes through HandleZoomButton, which stores currentZoomCategory and decides whether the button
 * is offered. A tap passes through ToggleZoom, which takes the busy flag, lets Zoom move the
 * camera and adjust the figure, and gives the buttons back half a second later. Marks kept in the
 * settings decide when the new tag, the throbbing and the popup appear.
 */
#include "game/styling/views/zoom_controller.h"

#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/settings/settings.h"
#include "engine/tween/scene.h"
#include "game/analytics/events/zoom.h"
#include "game/character/character_model.h"
#include "game/character/ring_mode.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/styling/canvases.h"
#include "game/foundation/styling/sections.h"
#include "game/styling/camera/camera_views.h"
#include "game/styling/camera/canvas_camera.h"
#include "game/styling/in_game_script.h"
#include "game/styling/views/full_screen.h"

using namespace engine;
using MyGame::Category;

namespace Qorv::InGame {

COMPONENT(InGameZoomController,
          (zoomButton, m_ZoomNewTag, effect, zoomButtonImage, zoomInSprite, zoomOutSprite, zoomOutFOV,
           zoomDuration),
          (ToggleZoom))

namespace {

CanvasCamera& CloseUp() { return Level().CloseUp(); }
const CanvasCameraConfig& Config() { return Resources::Table<CanvasCameraConfig>("CanvasCameraConfig"); }

// In a make-up level the face is near already.
bool HasSecondView(Category cat) {
  // Outside make-up levels every canvas passes this first test. Inside them a make-up canvas fails
  // it, with Hair as the exception.
  const bool isEligible =
      !IsMakeupLevel() || cat == Category::Hair || !MyGame::GameVariables::IsMakeUpCanvas(cat);
  return isEligible && !IsTimedLevel() && Config().IsZoomSupported(cat);
}

// Marks of the first use, in the settings.
std::string Mark(Category cat, const char* what) { return std::string(NameOf(cat)) + what; }
// The key goes by the view, not the canvas, so canvases that share a view share their mark. Keys
// outlive the session: changing a suffix makes the hint appear again.
std::string ViewMark(const char* what) { return Mark(CloseUp().zoomCat, what); }
bool IsSet(const std::string& mark) { return Settings::GetInt(mark, 0) == 1; }
void Set(const std::string& mark) {
  Settings::SetInt(mark, 1);
  Settings::Save();
}

}  // namespace

bool InGameZoomController::HidesOutfit(Category cat) {
  // Shoes count only while they have a view of their own; if ViewOf maps them to another category,
  // the garments stay.
  return cat == Category::Shoes && CameraViews::ViewOf(cat) == cat;
}

bool InGameZoomController::HidesGroom(Category cat) {
  return cat == Category::Hair || cat == Category::Jewellery || cat == Category::Face;
}

void InGameZoomController::OnCreate() {
  // Read once, at creation. Until then the member's default of true keeps ZoomSuportedCategory
  // from showing the button.
  CanHideMenuCanvasEvent = MyGame::GameVariables::CanHideMenuCanvasEvent();
}

void InGameZoomController::HandleZoomButton(Category cat) {
  // Stores the new canvas and compares the old one in a single step. Opening the same canvas again
  // therefore leaves the player's zoom as it was.
  if (std::exchange(currentZoomCategory, cat) == cat) return;
  isZoomedIn = cat == Category::Ring;
  ZoomSuportedCategory(cat);
  Level().EnableGradient(HasSecondView(cat));
  // Stopped before the early return, so that the throbbing of the previous canvas does not go on
  // under a hidden button.
  attention_.Stop();
  if (!zoomButton->IsActive()) return;
  if (Config().IsThrobSupported(cat) && !IsSet(Mark(cat, "_throbbing"))) attention_.Draw(*effect);
  UpdateZoomIcon();
}

void InGameZoomController::ZoomSuportedCategory(Category cat) {
  zoomButton->SetActive(HasSecondView(cat) && !CanHideMenuCanvasEvent);
}

void InGameZoomController::ManageButtonsAfterCat(Category category) {
  if (!IsMakeupLevel()) return;
  zoomButton->SetActive(category != Category::BG && !CanHideMenuCanvasEvent);
  if (category == Category::BG) CloseUp().ResetSettingsForPreview(true);
  else CloseUp().ResetSettingsPostZoomIn(true);
}

void InGameZoomController::ToggleZoom() {
  // Tests and takes the lock at once: a second tap within the half second is dropped.
  if (std::exchange(ZoomOrFullscreenBusy, true)) return;
  attention_.Stop();
  Set(ViewMark("_zoom_tapped"));
  Set(Mark(Level().OpenCategory(), "_throbbing"));
  EnableButtons(false);
  // Has to come before the icon and the analytics event, since both read the isZoomedIn that it
  // sets.
  Zoom(!isZoomedIn);
  UpdateZoomIcon();
  QorvFireBaseEvents::LogZoomFeatureAccess(
      isZoomedIn || IsMakeupLevel() ? GameAction::zoom_in : GameAction::zoom_out, "ingame");
  CallLater("arrived", 0.5, [this] {
    ZoomOrFullscreenBusy = false;
    EnableButtonsAfterZoom();
  });
}

// For Shoes, in = true differs from "is the ring", so the camera takes the second view. For Ring,
// in = true equals it and the camera takes the usual view. The flag is stored first because
// IsOutfitHiddenForCanvas reads it below.
void InGameZoomController::Zoom(bool in) {
  isZoomedIn = in;
  const Category cat = currentZoomCategory;
  // The ring's canvas begins zoomed in, on the large hand; its other view is the whole figure.
  if (in != (cat == Category::Ring)) CloseUp().ResetSettingsPostZoomInOut(false);
  else CloseUp().ResetSettingsPostZoomIn(false);
  if (IsMakeupLevel()) return;
  CharacterModel& model = *Level().m_playerCharacter;
  if (cat == Category::Shoes) model.ManageOutfitVisibilityForShoes(cat, IsOutfitHiddenForCanvas());
  if (cat == Category::Jewellery) model.ManageGroomVisibilityForHairAndMakeup(cat, !in);
  // EnterRingMode is reached only with in true and canShowRingMode false, ExitRingMode only with
  // both reversed.
  if (cat != Category::Ring || in == MyGame::RingMode::canShowRingMode) return;
  if (in) model.EnterRingMode();
  else model.ExitRingMode();
}

void InGameZoomController::ResetZoom(bool instant) {
  // Changes just the field of view, the flag and the icon. Garments and groom stay as they are
  // until RestoreFigure or Zoom sets them.
  tween::FieldOfView(Level().dressUpCamera.Get(), zoomOutFOV, instant ? 0 : zoomDuration);
  isZoomedIn = false;
  UpdateZoomIcon();
}

void InGameZoomController::ManageZoomButton(bool zoom) {
  if (IsMakeupLevel()) zoomButtonImage->SetSprite((zoom ? zoomOutSprite : zoomInSprite).Get());
  Level().isZoomedCamera = zoom;
}

void InGameZoomController::RestoreFigure(Category canvas) const {
  InGameScript& level = Level();
  const bool isOnTheHead = currentZoomCategory == Category::Face || currentZoomCategory == Category::Hair;
  level.m_playerCharacter->ManageOutfitVisibilityForShoes(canvas, IsOutfitHiddenForCanvas());
  // Jewellery seen zoomed in passes false here, the same value that Zoom passes; Face and Hair
  // pass true in either view.
  level.m_playerCharacter->ManageGroomVisibilityForHairAndMakeup(level.OpenCategory(),
                                                                 isOnTheHead || !isZoomedIn);
}

void InGameZoomController::ShowCameraFtue() {
  const std::string mark = ViewMark("_cam_Ftue");
  if (!Config().isFtuePopupSupported(currentZoomCategory) || IsSet(mark)) return;
  StylingScreen::isSHowingFtue = true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, "CAMFtuePopup");
  Set(mark);
}

void InGameZoomController::UpdateZoomIcon() {
  m_ZoomNewTag->SetActive(!IsSet(ViewMark("_zoom_tapped")));
  zoomButtonImage->SetSprite((isZoomedIn ? zoomOutSprite : zoomInSprite).Get());
}

void InGameZoomController::EnableButtons(bool enable) {
  // Both buttons are locked together, so that full screen cannot be asked for while the zoom is
  // under way.
  for (const auto& button : {zoomButton, Level().fullScreenHandler->fullScreenButton})
    button->Get<Button>()->SetInteractable(enable);
}

}  // namespace Qorv::InGame
