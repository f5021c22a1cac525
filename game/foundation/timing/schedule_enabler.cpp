/*
 * Starts a delayed activation on creation, unless free storage is 20 or less.
 */
#include "game/foundation/timing/schedule_enabler.h"

#include "engine/device/device.h"

COMPONENT(ScheduleEnabler, (object, delay), ())

void ScheduleEnabler::OnCreate() {
  GetObject()->SurviveSceneLoads();
  if (engine::Device::FreeStorage() <= 20) return;
  CallLater("Enable", delay, [this] {
    // The object may be gone by then.
    if (object) object->SetActive(true);
  });
}
