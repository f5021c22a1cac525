#pragma once
#include <string>
#include <vector>

#include "engine/render/camera.h"

// Frames the close-up of the hair for the model that is dressed.
class HairCameraHandler : public engine::Component {
 public:
  COMPONENT_TYPE(HairCameraHandler)
  struct HairCameraProps {
    std::string modelId;
    glm::vec3 localPosition{0};
    float fieldOfView = 60;  // degrees
  };
  engine::Ref<engine::Camera> camera;  // none: that of the same object
  // Of phones, tall phones and tablets.
  // The last entry of a model counts; without one the camera stays as it is.
  std::vector<HairCameraProps> phone, phoneTall, tab;

  void OnEnable() override;
};
DESCRIBE(HairCameraHandler::HairCameraProps, modelId, localPosition, fieldOfView)
