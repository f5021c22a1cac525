#include "game/boutique_gameplay/level/questions.h"

#include "engine/object/object.h"
#include "game/analytics/events/design_mode.h"
#include "game/content/asset_bundle_api.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/screens.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/ui/popups/popup_transaction.h"

COMPONENT(MYDQuitPopup, (text), (OnClickYes, OnClickNo))
COMPONENT(MYDDressUndoPopup, (), (OnClickYes, OnClickNo))

void MYDQuitPopup::Activate() {
  const bool isBegun = Qorv::GameManager::currentPlayerEvent->getDressIndex(MyGame::Category::MYDDress) > 0;
  text->SetKey(isBegun ? "myd_quit_text" : "quit_text");
  GetObject()->SetActive(true);
  QorvFireBaseEvents::myd_Quit_Popup("shown");
}

void MYDQuitPopup::OnClickYes() {
  GoSlowlyTo(Place::home, {.onceThere = [] {
               auto& content = AssetBundleAPIBehaviour::Instance();
               content.StartRoutine(content.DelayedUnloadBundles());
             }});
  QorvFireBaseEvents::myd_Quit_Popup("tap", "yes");
}

void MYDQuitPopup::OnClickNo() {
  CloseDialog(GetObject(), [] { QorvFireBaseEvents::myd_Quit_Popup("tap", "no"); });
}

void MYDQuitPopup::OnBackPressed() {
  if (GetObject()->IsActive()) CloseDialog(GetObject());
  else Activate();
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
  const bool isOpen = GetObject()->IsActive();
  CloseDialog(GetObject());
  return isOpen;
}
