/*
 * Whenever it is enabled, picks the list for the class of device, seeks the current model's
 * entries there and copies their position and field of view to the camera.
 */
#include "game/ui/cameras/hair_camera_handler.h"

#include "game/foundation/constants/run_state.h"
#include "game/foundation/devices.h"

using namespace engine;

COMPONENT(HairCameraHandler, (camera, phone, phoneTall, tab), ())

void HairCameraHandler::OnEnable() {
  if (!camera) camera = Get<Camera>();
  for (const HairCameraProps& props : Devices::IsIPhoneX() ? phoneTall : Devices::IsPhone() ? phone : tab) {
    if (props.modelId != RunState::CurrentModelName) continue;
    camera->GetObject()->SetLocalPosition(props.localPosition);
    camera->fieldOfView = props.fieldOfView;
  }
}
