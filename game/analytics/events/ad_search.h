#pragma once
// Search for an ad, missing network.
#include "game/analytics/event_types.h"

namespace QorvFireBaseEvents {

void TriggerSearchForAdsEvents(Text action, Text type);
void TriggerSearchForAdsTryAgianEvents(Text action, Text type);
// A screen finds no network and is about to open a panel; then the panel's own report.
void TriggerNoInternetEvents(GameScreen source, Text buttonName);
void TriggerNoInternetEvents(Text source, Text buttonName, Text action, Text type);

}  // namespace QorvFireBaseEvents
