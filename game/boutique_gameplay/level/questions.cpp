/*
 * Asks the two questions of a design level and acts on the answer once the dialog closes.
 * MYDQuitPopup keeps what should follow as a function, so the same question serves the way home
 * and other destinations. MYDDressUndoPopup has one fixed outcome, the styling screen's clear
 * action.
 */
#include "game/boutique_gameplay/level/questions.h"

#include "engine/object/object.h"
#include "game/analytics/events/design_mode.h"
#include "game/boutique_gameplay/session/creations.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(MYDQuitPopup, (text), (OnClickYes, OnClickNo))
COMPONENT(MYDDressUndoPopup, (), (OnClickYes, OnClickNo))

bool MYDQuitPopup::IsWorkAtStake() {
  return !creations::IsSubmitted(MYDManager::ProgressData(), CurrentLevel::id,
                                 *Qorv::GameManager::currentPlayerEvent);
}

void MYDQuitPopup::Activate(std::function<void()> goOn) {
  goOn_ = std::move(goOn);
  // Chosen anew at each opening, since a design may have been submitted or changed since the last
  // one.
  text->SetKey(IsWorkAtStake() ? "myd_quit_text" : "quit_text");
  GetObject()->SetActive(true);
  QorvFireBaseEvents::myd_Quit_Popup("shown");
}

void MYDQuitPopup::OnClickYes() {
  // The stored step is handed over as the closing callback; "no" leaves it uncalled, and the next
  // Activate replaces it.
  CloseDialog(GetObject(), goOn_);
  QorvFireBaseEvents::myd_Quit_Popup("tap", "yes");
}

void MYDQuitPopup::OnClickNo() {
  CloseDialog(GetObject(), [] { QorvFireBaseEvents::myd_Quit_Popup("tap", "no"); });
}

void MYDQuitPopup::OnBackPressed() {
  if (GetObject()->IsActive()) return CloseDialog(GetObject());
  Activate([] {
    // The unloading starts after arrival and runs on the bundle service, so it does not depend on
    // this popup still existing.
    GoSlowlyTo(Place::home, {.onceThere = [] {
                 auto& content = AssetBundleAPIBehaviour::Instance();
                 content.StartRoutine(content.DelayedUnloadBundles());
               }});
  });
}

void MYDDressUndoPopup::Activate() {
  GetObject()->SetActive(true);
  QorvFireBaseEvents::undo_item_popup("shown");
}

void MYDDressUndoPopup::OnClickYes() {
  CloseDialog(GetObject(), [] {
    if (auto* styling = OpenScreen<StylingScreen>()) styling->ClearButtonAction();
    QorvFireBaseEvents::undo_item_popup("tap", "yes");
  });
}

void MYDDressUndoPopup::OnClickNo() {
  CloseDialog(GetObject(), [] { QorvFireBaseEvents::undo_item_popup("tap", "no"); });
}

bool MYDDressUndoPopup::HandleBackButton() {
  // Read before closing, because afterwards the answer would be lost.
  const bool isOpen = GetObject()->IsActive();
  CloseDialog(GetObject());
  return isOpen;
}
