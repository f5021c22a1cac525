#pragma once
// The button that switches between the two views of a canvas: its usual one, and a nearer or wider one. Where the
// side panel may slide away, the button is not offered; the model still asks for the state.
#include <string>

#include "engine/ui/button.h"
#include "game/foundation/vocabulary.h"
#include "game/styling/views/attention.h"

namespace Qorv::InGame {

class InGameZoomController : public engine::Component {
 public:
  COMPONENT_TYPE(InGameZoomController)
  // What steps aside in the usual view of a canvas: garments only in the close-up of the feet, which levels against
  // the clock don't have.
  static bool HidesOutfit(MyGame::Category cat);
  static bool HidesGroom(MyGame::Category cat);
  bool IsOutfitHiddenForCanvas() const { return HidesOutfit(currentZoomCategory) && !isZoomedIn; }

  // Another canvas was opened.
  void HandleZoomButton(MyGame::Category cat);
  // Shows the button if the canvas has a second view.
  void ZoomSuportedCategory(MyGame::Category cat);
  void ManageButtonsAfterCat(MyGame::Category category);
  void ToggleZoom();
  void ResetZoom(bool instant);
  // The camera has arrived, in the second view or in the usual one.
  void ManageZoomButton(bool zoom);
  void EnableButtonsAfterZoom() { EnableButtons(true); }
  // The garments that hide the shoes, and the groom: as the player had left the view of a canvas.
  void RestoreFigure(MyGame::Category canvas) const;
  // Explains the button, once for each view that wants it.
  void ShowCameraFtue();

  // Whose views the button changes: a design's skin tones have those of the dress.
  MyGame::Category currentZoomCategory = MyGame::Category::None;
  bool isZoomedIn = false;
  bool ZoomOrFullscreenBusy = false;  // the camera is on its way
  bool CanHideMenuCanvasEvent = true;

  engine::Ref<engine::Object> zoomButton, m_ZoomNewTag;
  engine::Ref<engine::Image> effect, zoomButtonImage;
  engine::Ref<engine::Sprite> zoomInSprite, zoomOutSprite;
  float zoomOutFOV = 64, zoomDuration = 0.5f;  // of ResetZoom

 private:
  void OnCreate() override;
  void Zoom(bool in);
  void UpdateZoomIcon();
  void EnableButtons(bool enable);
  Attention attention_;
};

}  // namespace Qorv::InGame
