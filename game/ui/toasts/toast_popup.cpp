/*
 * Shows one message at a time, either as a bubble beside an element or as the large popup, and
 * animates whichever is active. Show fills in the texts, stores both callbacks, grows the holder
 * and queues its delayed shrinking; the end of the shrinking calls the hide callback and switches
 * the toast off. The other public methods alter a toast that Show has set up, using its stored
 * message and active holder, so Show must come first.
 */
#include "game/ui/toasts/toast_popup.h"

#include <utility>

#include "engine/core/log.h"
#include "engine/tween/objects.h"
#include "game/foundation/devices.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;

COMPONENT(ToastPopup,
          (messageAnchor, messageText, messageTextWithButton, popup1Speech, PopUp, PopUp1, PopUp2, PopUpRect2,
           PopUp2Image, popUpTexts, TapToContinue, npcImages, npcImage, animationDuration),
          (Hide, OnClickClose, ShowMessageWithButton, ShowMessageWithTapToContinue, EnablePopup2))

namespace {

// In interface units.
constexpr float kBesideAnchor = -45, kAboveForTap = 50, kFromRightEdge = -150;
constexpr float kSmall = 0.5f, kGone = 0.1f;
constexpr float kFaster = 1.5f;

void SetActive(const Ref<Object>& object, bool active) {
  if (object) object->SetActive(active);
}
void SetActive(const Ref<Label>& label, bool active) {
  if (label) label->GetObject()->SetActive(active);
}
void Call(const ToastPopup::Callback& callback) {
  if (callback) callback();
}

}  // namespace

// Depends on the bubble's active flag, so Show sets that flag before it scales anything; later
// tweens and kills then reach the same object.
Object* ToastPopup::Holder() const {
  Object* bubble = messageAnchor->GetObject();
  return bubble->IsActive() ? bubble : PopUp.Get();
}

float ToastPopup::FullScale() { return Devices::IsIPhoneX() ? 1.f : Devices::IsPhone() ? 0.85f : 0.8f; }

void ToastPopup::Show(NPCExpression npcExpression, Rect* anchor, const std::string& message, bool popupActive,
                      float displayDuration, Callback onShowComplete, Callback onAutoHideComplete) {
  if (GetObject()->IsActive()) return;
  EnablePopup1();
  SetActive(PopUp, popupActive);
  // Remembered once, before anything has moved the popup. ShowMessageWithTapToContinue lifts it by
  // 50, and without this reset each such toast would stand higher than the last.
  if (!popUpPlace_) popUpPlace_ = PopUp->LocalPosition();
  PopUp->SetLocalPosition(*popUpPlace_);
  messageAnchor->GetObject()->SetActive(!popupActive);
  for (const Ref<Image>& face : npcImage)
    face->SetSprite(npcImages.at(static_cast<std::size_t>(npcExpression)).Get());
  Object* bubble = messageAnchor->GetObject();
  // The order matters: the offset is in local units and is added to the place just taken from the
  // anchor.
  bubble->SetWorldPosition(anchor->GetObject()->WorldPosition());
  bubble->SetLocalPosition(bubble->LocalPosition() + glm::vec3(kBesideAnchor, 0, 0));

  SetActive(messageText, true);
  SetActive(messageTextWithButton, false);
  // In Arabic the lines begin at the right edge.
  messageText->SetAlign(TextLocalization::IsArabic() ? TextAlign::Left : TextAlign::Center);
  SetActive(popup1Speech, true);
  SetActive(TapToContinue, false);
  rawMessage_ = message;
  messageText->SetText(message);
  for (const Ref<Label>& text : popUpTexts) text->SetText(message);
  GetObject()->SetActive(true);

  onShowComplete_ = std::move(onShowComplete);
  onHideComplete_ = std::move(onAutoHideComplete);
  // Grow must come first, since Shrink shortens animationDuration: from 0.3 the toast grows in 0.3
  // seconds and shrinks in 0.2, and the next one grows in 0.2 if nobody closed this one early.
  Grow();
  Shrink(displayDuration);
}

void ToastPopup::ShowMessageWithButton() {
  if (!messageTextWithButton) return;
  EnablePopup1();
  messageTextWithButton->SetText(rawMessage_);
  SetActive(messageText, false);
  SetActive(messageTextWithButton, true);
}

void ToastPopup::ShowMessageWithTapToContinue() {
  if (!TapToContinue) return;
  Object* holder = Holder();
  holder->SetLocalPosition(holder->LocalPosition() + glm::vec3(0, kAboveForTap, 0));
  EnablePopup1();
  if (messageTextWithButton) messageTextWithButton->SetText(rawMessage_);
  SetActive(messageText, true);
  SetActive(popup1Speech, false);
  messageText->SetAlign(TextAlign::Left);
  SetActive(TapToContinue, true);
}

void ToastPopup::EnablePopup1() {
  LogInfo("Enable Popup 1");
  SetActive(PopUp1, true);
  SetActive(PopUp2, false);
}

void ToastPopup::EnablePopup2() {
  SetActive(PopUp1, false);
  SetActive(PopUp2, true);
  Object* holder = Holder();
  // Also removes the shrinking that Show has queued, which is why this layout stays. The show
  // callback is called at the end of the new tween too.
  Tweens::Kill(holder);
  tween::Scale(holder, 1, animationDuration).OnComplete([this] { Call(onShowComplete_); });
  if (PopUpRect2) {
    PopUpRect2->SetAnchors({1, 0}, {1, 0});
    PopUpRect2->SetPivot({1, 0});
    PopUpRect2->SetAnchoredX(kFromRightEdge);
  }
  if (PopUp2Image) PopUp2Image->GetObject()->SetLocalScale(glm::vec3(1));
}

void ToastPopup::Hide() {
  Tweens::Kill(Holder());
  Shrink(0);
}

void ToastPopup::OnClickClose() {
  Hide();
  Call(onHideComplete_);
}

void ToastPopup::Grow() {
  Object* holder = Holder();
  holder->SetLocalScale(glm::vec3(kSmall));
  tween::Scale(holder, FullScale(), animationDuration).OnComplete([this] { Call(onShowComplete_); });
}

void ToastPopup::Shrink(float delay) {
  Object* holder = Holder();
  animationDuration /= kFaster;
  tween::Scale(holder, kGone, animationDuration).Delay(delay).OnComplete([this] {
    // The toast is still active during this callback, so a Show from inside it returns without
    // effect.
    Call(onHideComplete_);
    GetObject()->SetActive(false);
  });
}
