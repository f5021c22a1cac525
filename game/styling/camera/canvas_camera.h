#pragma once
// Stands beside the close-up camera: frames what the open canvas dresses, and zooms from there. With "quick"
// a move takes no time, otherwise half a second.
#include "engine/render/camera.h"
#include "engine/tween/tween.h"
#include "game/styling/camera/camera_views.h"

class CanvasCamera : public engine::Component {
 public:
  COMPONENT_TYPE(CanvasCamera)
  // The canvas that is framed already stays as the zoom has left it.
  void OnCanvasChanged(MyGame::CharacterPose model, MyGame::Category canvas);

  // Steps back as far as needed to show the model down to a height, such as a bouquet's lower edge, and no further.
  void KeepInView(float y);

  // To the zoom's view, or back from it.
  void ResetSettingsPostZoomInOut(bool quick);
  // To the view of the canvas; to that of the zoom.
  void ResetSettingsPostZoomIn(bool quick) { MoveTo(current, quick); }
  void ResetSettingsForPreview(bool quick) { MoveTo(camPropForZoomIn, quick); }
  // To the face or to the whole head, for the preview and the full screen.
  void ResetSettingsForMakeup(bool quick, bool isZoomedCamera, bool forcefullZoom);

  CameraPropertiesByCanvas current, camPropForZoomIn;  // the views of the canvas and of its zoom
  MyGame::Category zoomCat = MyGame::Category::None;   // the name of the second

 private:
  engine::Tween MoveTo(const CameraPropertiesByCanvas& view, bool quick);

  MyGame::CharacterPose modelId = MyGame::CharacterPose::brd_a;
  MyGame::Category ogCategory = MyGame::Category::None;  // the canvas that is framed
  bool DisableGroom = false;
};
