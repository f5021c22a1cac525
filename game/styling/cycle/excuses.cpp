// A tap on the grey button: the mentor says why the look is not done yet.
#include <algorithm>
#include <utility>

#include "engine/ui/pointer.h"
#include "engine/ui/rect.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/constants/price_rules.h"
#include "game/foundation/styling/sections.h"
#include "game/foundation/texts/text_localization.h"
#include "game/gamedata/items/price_table.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/player/qorv_player_state.h"
#include "game/styling/in_game_script.h"
#include "game/styling/side_panel/scroll_buttons.h"
#include "game/styling/side_panel/side_panel_ui_handler.h"
#include "game/styling/tray/locked_item_panel.h"
#include "game/styling/tray/tray_card.h"
#include "game/ui/toasts/toast_popup.h"

namespace {

// 9999 seconds are nearly three hours, so in practice such a toast waits for a tap.
constexpr float kShort = 4, kUntilClosed = 9999;  // seconds

// "Dress, Shoes"
std::string MissingNames() {
  std::string names;
  for (MyGame::Category category : CanvasCycle::MissingMandatoryItems())
    names.append(names.empty() ? "" : ", ").append(engine::NameOf(category));
  return names;
}

// Empty when no side canvas is selected; the report is sent all the same.
std::string SelectedCanvasName() {
  return GameDatas::sideCanvasSelected ? std::string(engine::NameOf(GameDatas::sideCanvasSelected->myCat))
                                       : "";
}

// The names are gathered anew for each report, so "close" can list fewer missing items than "show"
// did.
void TriggerFirebaseEventToastPopup_Undo(const char* action) {
  QorvFireBaseEvents::DisplayToastPopup_Undo(MissingNames(), action, SelectedCanvasName());
}

}  // namespace

void InGameScript::TriggerFirebaseEventToastPopup(bool letStyle) {
  QorvFireBaseEvents::DisplayToastPopup(MissingNames(), letStyle, SelectedCanvasName());
}

// The reasons are tried in order and the first that fits is the only one given: a ready-made look
// in progress, an unused canvas, a locked item, a missing mandatory item.
void InGameScript::showTogglePreviewLockPopup() {
  if (isAiModeSelected) return Prompt("completelook", kUntilClosed);
  // A locked item on the open canvas is let past this, since "apply an item" would be the wrong
  // advice to someone who has just applied one.
  if (!AllCanvasesVisited() && !HasPendingLockedPurchaseOnOpenCanvas())
    return Prompt("completelook_applyitem", kShort);

  // With this setting off only a locked item is explained; without one the tap has no effect.
  if (Saved::PreviewGreyButtonActive != 1) {
    if (!lockedItemCategory) return;
    lockedPopUpPanel->CheckTrayLogic();
    return Alert("preview_alert");
  }

  // Set and announced before the cases part, so listeners hear of it for a locked item too.
  mandatoryState = 1;
  OnUpdateMandatoryItem.Raise(true, 1);
  // With the mandatory items in place, or a locked item on the look, the lock is the reason that
  // is left.
  if (AllMandatoryItemApplied() || (lockedItemCategory && lockedItemApplied)) return ExplainLockedItem();
  TriggerFirebaseEventToastPopup(false);
  Prompt(IsDesignMode()    ? "completelook_myd"
         : IsMakeupLevel() ? "completelook_makeup"
                           : "completelook_applyitem",
         kUntilClosed, [] { ScrollButtonsController::BottomButtonClick.Raise(); });
}

void InGameScript::TapBesideToast() {
  // Read before closing, which may change it. This is the message that Prompt asks for, so only
  // after such a request is the tap passed on.
  const bool asksForCard = toastPopup->messageTextWithButton->GetObject()->IsActive();
  toastPopup->OnClickClose();
  const engine::Pointer* finger = engine::Pointer::Find();
  engine::PointerTarget* target =
      asksForCard && finger ? engine::Pointer::ClickTargetAt(finger->position) : nullptr;
  // Only a tray card gets the tap. Any other target under the finger is ignored, so closing the
  // toast cannot press a button by accident.
  if (target && target->GetObject()->Get<TrayCard>()) target->OnClick(*finger);
}

void InGameScript::ExplainLockedItem() {
  // An item counts as one for a video only until it has been unlocked that way.
  const bool isForVideo = std::ranges::count(m_relevantFreeForVideo, currentItem) > 0 &&
                          !QorvPlayerState::IsItemUnlockedByVideo(currentItem);
  Alert(isForVideo ? "free_relevant_alert" : "preview_alert");
  if (AllMandatoryItemApplied()) TogglePreviewButton(false);
  // Must follow TogglePreviewButton, which during the cycle chooses between green and grey by
  // itself. This settles it on grey.
  SetDoneButtonsActive(false, true);
  if (!lockedItemCategory) return;
  // Puts the locked item on the look in the open category, under its own id.
  myEvent().SetCatValue(OpenCategory(), lockedItemCategory->itemId);
  if (!isForVideo) lockedPopUpPanel->CheckTrayLogic();
}

// The backdrop doubles as the mark that a toast is open. It goes on before Show and off at the
// first report of the end, so whenClosed runs once for each toast.
void InGameScript::Say(NPCExpression face, const std::string& text, bool isLarge, float seconds,
                       std::function<void()> whenClosed) {
  toastPopupBg->SetActive(true);
  toastPopup->Show(face, PreviewButtonGrey->GetRect(), text, isLarge, seconds, {}, [this, whenClosed] {
    if (!toastPopupBg->IsActive()) return;  // a tap reports the end twice
    toastPopupBg->SetActive(false);
    if (whenClosed) whenClosed();
  });
}

void InGameScript::Prompt(const std::string& key, float seconds, std::function<void()> whenClosed) {
  Say(NPCExpression::Sad, TextLocalization::Get(key), false, seconds, std::move(whenClosed));
  toastPopup->ShowMessageWithButton();
}

// Reports "show" before the toast appears and "close" when it ends. In design mode the end also
// tells the side panel to lock its canvases.
void InGameScript::Alert(const std::string& key) {
  TriggerFirebaseEventToastPopup_Undo("show");
  Say(NPCExpression::Neutral, TextLocalization::Get(key), true, kShort, [] {
    TriggerFirebaseEventToastPopup_Undo("close");
    if (IsDesignMode()) SidePanelUIHandler::LockMYDCanvasesLocked.Raise();
  });
  toastPopup->EnablePopup2();
}
