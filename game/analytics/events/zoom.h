#pragma once
// Zoom and full view.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void LogZoomFeatureAccess(GameAction action);
void LogZoomFeatureAccess(GameAction action, Text source);
void LogFullScreenEvent(GameAction action, Text source);

}  // namespace QorvFireBaseEvents
