/*
 * Moves the close-up camera between the view of the open canvas and its zoom. OnCanvasChanged()
 * jumps to the view, keeps it in current and puts the goal of the zoom in camPropForZoomIn;
 * ResetSettingsPostZoomInOut() then travels between the two. Each move first stops the tweens on
 * the camera's object, so the latest request wins. The functions of InGameScript at the end choose
 * which of the screen's two cameras is active.
 */
#include "game/styling/camera/canvas_camera.h"

#include "engine/render/sprite_renderer.h"
#include "engine/tween/interface.h"
#include "engine/tween/objects.h"
#include "engine/tween/scene.h"
#include "engine/ui/fade_group.h"
#include "game/character/character_model.h"
#include "game/foundation/styling/sections.h"
#include "game/styling/in_game_script.h"
#include "game/styling/views/zoom_controller.h"

using namespace engine;
using MyGame::Category;

COMPONENT(CanvasCamera, (), ())

static void Place(Camera& camera, const CameraPropertiesByCanvas& view) {
  // A tween still under way would drag the camera off again after the jump.
  Tweens::Kill(camera.GetObject());
  camera.GetObject()->SetLocalPosition(view.localPosition);
  camera.fieldOfView = view.fieldOfView;
}

void CanvasCamera::OnCanvasChanged(MyGame::CharacterPose model, Category canvas) {
  modelId = model;
  // The same canvas again leaves the camera where it is, zoomed or not; only the model is noted.
  if (std::exchange(ogCategory, canvas) == canvas) return;
  const CameraViews& views = CameraViews::Loaded();
  current = views.Get(model, CameraViews::ViewOf(canvas));
  Place(*Get<Camera>(), current);

  const CameraViews::Zoom zoom = CameraViews::ZoomOf(canvas);
  // An empty view keeps the goal of the canvas before: after Shoes, which sets Dress, Music still
  // zooms to Dress.
  zoomCat = zoom.view.value_or(zoomCat);
  // Find() is asked because Get() would silently answer with Dress, where Jewellery is wanted.
  if (zoomCat == Category::Groom && !views.Find(model, Category::Groom)) zoomCat = Category::Jewellery;
  camPropForZoomIn = views.Get(model, zoomCat);
  DisableGroom = zoom.hidesGroom.value_or(DisableGroom);

  InGameScript& screen = *InGameScript::instance;
  if (SpriteRenderer* groom = screen.m_playerCharacter
                                  ? screen.m_playerCharacter->GetRendererForCategory(Category::Groom)
                                  : nullptr)
    groom->GetObject()->SetActive(!DisableGroom);
  Place(*screen.dressUpCamera, views.Get(model, Category::Dress));
  // The camera has just jumped to the plain view, so the button must not go on showing the zoomed
  // state.
  screen.zoomController->ManageZoomButton(false);
}

// Tries the canvas's own view, then Jewellery, then Dress, and stops at the first that shows the
// height y clear of the bottom. With the camera at height 10 and a half height of 8 the limit is
// 10 - 0.25 * 8 = 8: 9 passes, 7 goes on to the next view. If none fits, Dress remains.
void CanvasCamera::KeepInView(float y) {
  constexpr float kAboveTheClearButton = 0.25f;  // of the lower half of the picture
  Camera& camera = *Get<Camera>();
  for (Category name : {CameraViews::ViewOf(ogCategory), Category::Jewellery, Category::Dress}) {
    const CameraPropertiesByCanvas view = CameraViews::Loaded().Get(modelId, name);
    // The camera must stand in the view before the test, since HalfHeightAt() is asked of the
    // camera itself.
    Place(camera, view);
    if (y > view.localPosition.y - kAboveTheClearButton * camera.HalfHeightAt(-view.localPosition.z)) return;
  }
}

void CanvasCamera::ResetSettingsPostZoomInOut(bool quick) {
  // The direction is read from the camera, not stored, so the two views must differ in field of
  // view. At 64 with a goal of 40 it zooms in; at 40 it returns to current.
  const bool zoomsIn = std::abs(Get<Camera>()->fieldOfView - camPropForZoomIn.fieldOfView) > 0.01f;
  MoveTo(zoomsIn ? camPropForZoomIn : current, quick).OnComplete([zoomsIn] {
    InGameScript::instance->zoomController->ManageZoomButton(zoomsIn);
  });
}

void CanvasCamera::ResetSettingsForMakeup(bool quick, bool isZoomedCamera, bool forcefullZoom) {
  // In a makeup level Hair follows the zoom button, BG never counts as the face and the rest do;
  // in other levels only None does. forcefullZoom overrules all of it.
  const bool isOnTheFace = !IsMakeupLevel()               ? ogCategory == Category::None
                           : ogCategory == Category::Hair ? InGameScript::instance->zoomController->isZoomedIn
                                                          : ogCategory != Category::BG;
  const bool showsFace = forcefullZoom || (isZoomedCamera && isOnTheFace);
  MoveTo(CameraViews::Loaded().Get(modelId, showsFace ? Category::Face : Category::Hair), quick);
}

Tween CanvasCamera::MoveTo(const CameraPropertiesByCanvas& view, bool quick) {
  const float seconds = quick ? 0 : 0.5f;
  Tweens::Kill(GetObject());
  tween::Move(GetObject(), view.localPosition, seconds);
  // Both tweens take the same time, so the one returned stands for the whole move.
  return tween::FieldOfView(Get<Camera>(), view.fieldOfView, seconds);
}

// --- The styling screen changes between its two cameras ---

CanvasCamera& InGameScript::CloseUp() const { return *canvasCamera->Get<CanvasCamera>(); }

// False only when the close-up is the one active camera and isZoomedCamera is set as well.
bool InGameScript::IsDressUpCameraActive() const {
  return dressUpCamera->GetObject()->IsActive() || !canvasCamera->GetObject()->IsActive() || !isZoomedCamera;
}

void InGameScript::EnableDressUpCamera() { SwitchCamera(false); }
void InGameScript::EnableCanvasCamera() { SwitchCamera(true); }

void InGameScript::SwitchCamera(bool toCloseUp) {
  dressUpCamera->GetObject()->SetActive(!toCloseUp);
  canvasCamera->GetObject()->SetActive(toCloseUp);
  if (m_playerCharacter) m_playerCharacter->TweenOutfit(Color{}, 0, true);
  EnableGradient(toCloseUp && OpenCategory() != Category::Jewellery);
}

void InGameScript::EnableGradient(bool visible) {
  // Stops an opposite fade still running, so that quick switching ends in the state asked for
  // last.
  Tweens::Kill(makeUpFooter.Get());
  tween::Fade(makeUpFooter.Get(), visible ? 1 : 0, visible ? 0.1f : 0.25f);
}

void InGameScript::RestoreViewOf(Category canvas) {
  zoomController->RestoreFigure(canvas);
  zoomController->ZoomSuportedCategory(canvas);
}
