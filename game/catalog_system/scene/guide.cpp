// The first visit: two tips, and then a hand that goes from card to card until the player taps one.
#include <ranges>

#include "engine/tween/objects.h"
#include "game/analytics/events/catalogues.h"
#include "game/catalog_system/data/progression.h"
#include "game/catalog_system/scene/panel.h"

using namespace engine;

namespace {
constexpr const char* kFirstTip = "display_ftue_catalog_popup_mentor_msg";
constexpr const char* kLastTip = "display_ftue_catlog_popup_mntr_othr_item";
constexpr int kCardsPointedAt = 4;  // so many are seen on every screen
}  // namespace

// The first link of a chain: closing this tip calls TipPopupCallback, closing the second calls
// TipPopupCloseCallback, and that sets the hand going. Once the stored flag is set, none of it
// starts.
void CatalogInterface::InitTipPopup() {
  if (CatalogProgress::Data().firstTimeFtueShown) return;
  catalogTipPopup->ShowTip(
      "item_part_catalog", [this] { TipPopupCallback(); }, true);
  QorvFireBaseEvents::CatalogFTUEPopupEvents(kFirstTip, "shown", "");
}

void CatalogInterface::TipPopupCallback() {
  catalogTipPopup->ShowTip(
      "catalog_tap_otherItems", [this] { TipPopupCloseCallback(); }, false);
  QorvFireBaseEvents::CatalogFTUEPopupEvents(kLastTip, "shown", "");
  QorvFireBaseEvents::CatalogFTUEPopupEvents(kFirstTip, "tap", "taptocontinue");
  // Set as the second tip appears, so a player who leaves during the first tip sees the guide
  // again.
  CatalogProgress::Data().firstTimeFtueShown = true;
}

void CatalogInterface::TipPopupCloseCallback() {
  QorvFireBaseEvents::CatalogFTUEPopupEvents(kLastTip, "tap", "taptocontinue");
  // take copes with fewer than four cards. The positions are read once here, so the hand does not
  // follow cards that move later.
  for (const auto& card : catalogThumbnailList | std::views::take(kCardsPointedAt))
    handMovePath.push_back(card->GetObject()->WorldPosition());
  // Each finished click moves the hand to the next card, and this goes on until HideHandClikAnim
  // removes the handler.
  HandClick::OnCompleteEvent.Add(this, &CatalogInterface::HandClickMoveAnimation);
  handClickAnim->ShowHand();
  HandClickMoveAnimation();
}

void CatalogInterface::HandClickMoveAnimation() {
  // Wraps round at the end: with four cards, 3 becomes 0. The path must hold at least one
  // position, as the remainder by zero is undefined.
  handMoveIndex = (handMoveIndex + 1) % handMovePath.size();
  // The click animation rests while the hand travels, and resumes from OnComplete once it has
  // arrived.
  handClickAnim->Pause(true);
  tween::MoveWorld(handClickAnim->GetObject(), handMovePath[handMoveIndex], handMoveDuration)
      .OnComplete([this] { handClickAnim->Pause(false); });
}

void CatalogInterface::HideHandClikAnim() {
  // Unsubscribing keeps a later click event from moving the hidden hand.
  HandClick::OnCompleteEvent.RemoveAll(this);
  handClickAnim->GetObject()->SetActive(false);
}
