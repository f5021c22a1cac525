#pragma once
#include <vector>

#include "engine/render/camera.h"
#include "engine/ui/rect.h"
#include "game/foundation/devices.h"
#include "game/foundation/vocabulary.h"

// Frames the model of the catalogue: each model has its own framing on each class of device. The mask that
// cuts the model follows the size of the canvas.
class MainCameraHandler : public engine::Component {
 public:
  COMPONENT_TYPE(MainCameraHandler)
  struct CameraPos {
    MyGame::CharacterPose model = MyGame::CharacterPose::brd_a;
    Devices::DeviceType deviceType = Devices::DeviceType::IPHONE;
    float orthoSize = 5;
    glm::vec3 localPosition{0};   // with the tray below the model
    glm::vec3 localPosition2{0};  // without it
  };
  std::vector<CameraPos> cameraPositions;
  engine::Ref<engine::Camera> camera;  // none: that of the same object
  engine::Ref<engine::Object> masking;
  engine::Ref<engine::Rect> mainCanvas;
  float maskOffset = -66.5f;

  void SetCameraOrtho(MyGame::CharacterPose model, Devices::DeviceType deviceType);
  void SetCameraPosition(bool withBottomTray, MyGame::CharacterPose model, Devices::DeviceType deviceType);
  // For wide backgrounds on tall phones. It counts only before the camera is first switched on.
  void OverwriteStart();

  void OnCreate() override;

 private:
  const CameraPos* Find(MyGame::CharacterPose model, Devices::DeviceType deviceType) const;
  engine::Routine PlaceMask(float previousScale);
  bool useThisSetings_ = true;
};
DESCRIBE(MainCameraHandler::CameraPos, model, deviceType, orthoSize, localPosition, localPosition2)
