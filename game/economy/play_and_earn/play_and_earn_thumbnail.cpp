/*
 * Shows, hides and places a button at the screen's edge, and passes its taps on. ActivateButton
 * leads to ActivateDelay, at once or a little later, which sets the visibility and then the
 * position. A tap is reported first and then opens the free rewards or the popup.
 */
#include "game/economy/play_and_earn/play_and_earn_thumbnail.h"

#include "engine/ui/rect.h"
#include "game/analytics/events/mini_games.h"
#include "game/analytics/events/play_and_earn.h"
#include "game/economy/play_and_earn/play_and_earn.h"
#include "game/foundation/devices.h"
#include "game/foundation/scenes/go.h"
#include "game/persistence/player/qorv_player_state.h"

using namespace engine;

COMPONENT(PlayAndEarnThumbnail, (panelObject, activeButton, deactiveButton, playAndEarn),
          (OpenFreeRewards, OnClickActiveButton, OnClickDeactiveButton))
COMPONENT(FlipNoAdsRewards, (faceA, faceB), ())

void FlipNoAdsRewards::ShowFreeRewards() {
  faceA->SetActive(true);
  faceB->SetActive(false);
}

void PlayAndEarnThumbnail::ActivateButton(bool active, bool forceFull) {
  constexpr double kMoment = 0.2;
  // A call still waiting would undo a newer one: a button hidden at once, 0.1 seconds after a
  // delayed show, would come back.
  CancelCalls("ActivateDelay");
  if (forceFull) ActivateDelay(active);
  else CallLater("ActivateDelay", kMoment, [this, active] { ActivateDelay(active); });
}

void PlayAndEarnThumbnail::ActivateDelay(bool isActive) {
  // The player's state is asked when the call runs, not when it was scheduled, and can keep the
  // button hidden although it was asked for.
  panelObject->SetActive(isActive && QorvPlayerState::CanShowFreeCoinsFlow());
  activeButton->SetActive(false);
  deactiveButton->SetActive(false);
  StopAnimationAndReset();
}

void PlayAndEarnThumbnail::StopAnimationAndReset() {
  // Of its right edge from the screen's, in interface units.
  const bool isLeft = Saved::ToggleCanvasPanelShift, isWide = Devices::IsTablet();
  // The offset counts from the anchor set below: 145 from the left edge or 15 inside the right
  // one, and on a tablet 160 or 25.
  const float x = isLeft ? (isWide ? 160 : 145) : (isWide ? -25 : -15);
  const glm::vec2 anchor(isLeft ? 0 : 1, 0.5f);
  GetObject()->GetRect()->SetAnchors(anchor, anchor);
  GetObject()->GetRect()->SetAnchoredX(x);
}

void PlayAndEarnThumbnail::OpenFreeRewards() {
  QorvFireBaseEvents::LogMiniGameRewardButton("tap", GameScreen::ingame, "free_coins");
  GoStraightTo(Place::free_rewards, {.from = "minigame_ingame"});
}

void PlayAndEarnThumbnail::OpenPopup(const char* state) {
  QorvFireBaseEvents::PlayAndEarnBadge("tap", state);
  playAndEarn->Show("ingame");
}
