#pragma once
// Takes the pictures of a look: for the profile, for sharing, and with the preview's camera button for the
// device's gallery.
#include "engine/files/files.h"
#include "engine/ui/button.h"

class StageCamera;
class StoragePermission;

class LookCamera : public engine::Component {
 public:
  COMPONENT_TYPE(LookCamera)
  // The whole figure without the line of the preview, as PNG; 800 x 1420, or as large as the screen. It always
  // ends, with nothing in `png` when no picture came.
  engine::Routine Capture(engine::Bytes& png, bool atSourceResolution = false);
  // The camera button.
  void onclickCameraBtn();
  // Hands a picture to the system's share sheet.
  engine::Routine onClickShareBtn();

  engine::Ref<StageCamera> stageCamera;
  engine::Ref<engine::Button> btnScreenshot;
  engine::Ref<engine::Object> cameraEffect;  // the flash, which also keeps fingers away
  engine::Ref<StoragePermission> storagePermission;

 private:
  engine::Routine Pose(float aspect);
  engine::Routine SaveImage();
};
