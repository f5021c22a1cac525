#pragma once
// How the styling screen shows a canvas: its icon, and how near the camera comes.
#include <map>
#include <string>
#include <vector>

#include "game/foundation/vocabulary.h"

struct CanvasCameraSettings {
  MyGame::Category category{};
  MyGame::CameraTypes zoomOutCameraID = MyGame::CameraTypes::Camera_0;
  MyGame::CameraTypes zoomInCameraID = MyGame::CameraTypes::Camera_0;
  bool zoomSupported = false;
  bool throbCameraButton = false;  // until the player has tried it
  bool ShowFtueUI = false;
};
DESCRIBE(CanvasCameraSettings, category, zoomOutCameraID, zoomInCameraID, zoomSupported, throbCameraButton,
         ShowFtueUI)

// The resource "CanvasCameraConfig". A canvas without settings has the first camera and no zoom.
struct CanvasCameraConfig {
  std::vector<CanvasCameraSettings> settings;

  MyGame::CameraTypes GetZoomOutCameraID(MyGame::Category category) const {
    return Of(category).zoomOutCameraID;
  }
  MyGame::CameraTypes GetZoomInCameraID(MyGame::Category category) const {
    return Of(category).zoomInCameraID;
  }
  bool IsThrobSupported(MyGame::Category category) const { return Of(category).throbCameraButton; }
  bool isFtuePopupSupported(MyGame::Category category) const { return Of(category).ShowFtueUI; }
  // In make-up levels for hair in any case.
  bool IsZoomSupported(MyGame::Category category) const;

  // Whether the present theme's accessories and pets are small enough for a zoom.
  static bool CanShowZoomForAccessory();
  static bool CanShowZoomForPet();

 private:
  // The last settings of a category.
  const CanvasCameraSettings& Of(MyGame::Category category) const;
};
DESCRIBE(CanvasCameraConfig, settings)

// Resources of the canvases' icons. Some differ for male models, and that of accessories
// in levels against the clock.
struct CanvasIcons {
  static std::string GetIcon(MyGame::Category category);
  static std::string GetDressupIcon();
};
