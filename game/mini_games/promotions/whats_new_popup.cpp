/*
 * Shows the popup for the mini-games, reports it, and removes it once the player leaves. The three
 * ways out meet in Leave, which reports under both event names before destroying the object.
 */
#include "game/mini_games/promotions/whats_new_popup.h"

#include "game/analytics/events/mini_games.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"

COMPONENT(WhatsNewPopupMiniGame, (), (OpenMiniGameLevelSelect, OnClickClose))

static void Report(const char* action, const char* button) {
  QorvFireBaseEvents::LogMiniGameUpsellPopup(action, button);
  QorvFireBaseEvents::LogNewFeaturePopup(action, button);
}

void WhatsNewPopupMiniGame::ShowPopup() {
  GetObject()->SetActive(true);
  Report("shown", "");
  BackButtonScript::Answer(BackOrder::OnItsScreen, this, [this] {
    HandleBackButton();
    return true;
  });
}

void WhatsNewPopupMiniGame::OpenMiniGameLevelSelect() {
  // Offline the popup stays open and nothing is reported, so the tap can be repeated.
  if (!NetworkChecks::NetworkAvailable(true)) return;
  GoTo(Place::free_rewards, {.from = "upsell_popup"});  // first: the reports name it
  Leave("tap", "letsplay");
}

void WhatsNewPopupMiniGame::Leave(const char* action, const char* button) {
  Report(action, button);
  GetObject()->Destroy();
}
