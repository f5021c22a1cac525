/*
 * Looks up a framing by pose and device and applies it to an orthographic camera, size and
 * position in separate calls. A change of size also starts a routine that moves the mask once the
 * canvas has settled.
 */
#include "game/ui/cameras/main_camera_handler.h"

#include <algorithm>

#include "engine/time/clock.h"

using namespace engine;
using MyGame::CharacterPose;

COMPONENT(MainCameraHandler, (cameraPositions, camera, masking, mainCanvas, maskOffset), ())

void MainCameraHandler::OnCreate() {
  useThisSetings_ = false;
  if (!camera) camera = Get<Camera>();
}

const MainCameraHandler::CameraPos* MainCameraHandler::Find(CharacterPose model,
                                                            Devices::DeviceType deviceType) const {
  auto found = std::ranges::find_if(cameraPositions, [&](const CameraPos& place) {
    return place.model == model && place.deviceType == deviceType;
  });
  // A missing camera counts as no entry, so a caller that gets a place can use the camera at once.
  return found == cameraPositions.end() || !camera ? nullptr : &*found;
}

void MainCameraHandler::SetCameraOrtho(CharacterPose model, Devices::DeviceType deviceType) {
  if (const CameraPos* place = Find(model, deviceType)) camera->size = place->orthoSize;
  // The scale is read before the routine waits, so that a later refit shows as a difference.
  if (masking) StartRoutine(PlaceMask(mainCanvas->GetObject()->LocalScale().x));
}

Routine MainCameraHandler::PlaceMask(float previousScale) {
  const glm::vec3 place = masking->LocalPosition();
  // The wait ends at the first change of scale, or after half a second if the canvas keeps its
  // scale.
  const double began = Time::Now();
  auto scale = [this] { return mainCanvas->GetObject()->LocalScale().x; };
  // The canvas may still be fitted to the screen.
  co_await Until([=] { return scale() != previousScale || Time::Now() - began > 0.5; });
  // With scale 0.01, size 5 and offset -66.5, x becomes -3.325.
  masking->SetLocalPosition({scale() * camera->size * maskOffset, place.y, place.z});
}

void MainCameraHandler::SetCameraPosition(bool withBottomTray, CharacterPose model,
                                          Devices::DeviceType deviceType) {
  if (const CameraPos* place = Find(model, deviceType))
    camera->GetObject()->SetLocalPosition(withBottomTray ? place->localPosition : place->localPosition2);
}

void MainCameraHandler::OverwriteStart() {
  // The exchange stands first, so the call uses up the flag on every device.
  if (!std::exchange(useThisSetings_, false) || !Devices::IsIPhoneX()) return;
  const glm::vec3 place = GetObject()->LocalPosition();
  GetObject()->SetLocalPosition({place.x, -0.02f, place.z});
}
