/*
 * Rewrites a label at each update with the ad timer in whole seconds, two timer settings and
 * whether an interstitial is loaded, such as "Interstitial Timer: 42-30-60-True" for 41.6 seconds.
 */
#include "game/ads/debug_timer.h"

#include <cmath>

#include "engine/ui/label.h"
#include "game/ads/ad_helper.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tunables.h"
#include "game/persistence/saved.h"

COMPONENT(DebugTimer, (DebugTimerText), ())

void DebugTimer::OnUpdate() {
  DebugTimerText->SetText(fmt::format("Interstitial Timer: {}-{}-{}-{}",
                                      std::lrint(QorvAdHelper::interstitialTimer), Saved::InterstitialTimer,
                                      Tunables::InterstitialTimerEndScreen,
                                      RunState::isInterstitialLoaded ? "True" : "False"));
}
