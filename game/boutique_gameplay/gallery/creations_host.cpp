/*
 * Shows and hides the gallery page and reports both to analytics. The back button goes to the
 * large preview first, and only when that declines does the page close, in the same way as by its
 * own button.
 */
#include "game/boutique_gameplay/gallery/creations_host.h"

#include "engine/object/object.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/gallery/looks_panel.h"
#include "game/boutique_gameplay/level/toast_manager.h"
#include "game/boutique_gameplay/session/myd_manager.h"

COMPONENT(MYDMyCreationsHost, (previewPanel), (CloseGallery))

void MYDMyCreationsHost::OpenGallery() {
  QorvFireBaseEvents::myd_screen("my_creations", MYDManager::Instance().CurrentSkintone(), "tap",
                                 "ingame_icon");
  GetObject()->SetActive(true);
}

void MYDMyCreationsHost::CloseGallery() {
  GetObject()->SetActive(false);
  // The tip that the grid may have raised goes with the page.
  MYDToastManager::Instance->HideToast();
  QorvFireBaseEvents::myd_screen("my_creations", MYDManager::Instance().CurrentSkintone(), "tap", "back");
}

bool MYDMyCreationsHost::HandleBackButton() {
  if (!GetObject()->IsActive()) return false;
  if (!previewPanel->HandleBackButton()) CloseGallery();
  return true;
}
