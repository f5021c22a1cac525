#pragma once
// From where the styling screen looks at the model. Views are named after a canvas that needs them: Dress is
// the whole figure, Jewellery the upper body, Hair the head with the shoulders, Face the face.
#include <glm/vec3.hpp>
#include <optional>
#include <vector>

#include "engine/core/values.h"
#include "game/foundation/vocabulary.h"

struct CameraPropertiesByCanvas {
  MyGame::Category canvas = MyGame::Category::Dress;  // the name of the view
  glm::vec3 localPosition{0, 0, -16};
  float fieldOfView = 64;
};
DESCRIBE(CameraPropertiesByCanvas, canvas, localPosition, fieldOfView)

struct CameraSettings {
  MyGame::CharacterPose modelId = MyGame::CharacterPose::brd_a;
  std::vector<CameraPropertiesByCanvas> cameraProperties;
};
DESCRIBE(CameraSettings, modelId, cameraProperties)

// The resource "CameraViews". A model lists only the views in which she differs from brd_a.
struct CameraViews {
  std::vector<CameraSettings> CommonCameraSettings;

  // Empty, with an error in the log, when the resource is missing.
  static const CameraViews& Loaded();
  // Null when neither the model nor brd_a has it.
  const CameraPropertiesByCanvas* Find(MyGame::CharacterPose model, MyGame::Category view) const;
  // The whole figure in place of a view that is missing.
  CameraPropertiesByCanvas Get(MyGame::CharacterPose model, MyGame::Category view) const;

  // For the comparison of two faces.
  glm::vec3 GetCompareScreenModelPose(MyGame::CharacterPose model) const;
  float GetCompareScreenModelFOV(MyGame::CharacterPose model) const;

  // --- Which view a canvas has in the running level ---
  static MyGame::Category ViewOf(MyGame::Category canvas);
  // What the zoom button leads to, and whether the groom is in the way. None: as on the canvas before.
  struct Zoom {
    std::optional<MyGame::Category> view;
    std::optional<bool> hidesGroom;
  };
  static Zoom ZoomOf(MyGame::Category canvas);
};
DESCRIBE(CameraViews, CommonCameraSettings)
