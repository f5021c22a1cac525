/*
 * Fills in and opens a message box, and on dismissal closes it and then tells whoever opened it.
 * The callback given to Show is kept until the panel has finished closing.
 */
#include "game/ui/popups/alert_box.h"

#include <utility>

#include "game/analytics/events/feedback.h"
#include "game/ui/popups/dim.h"

COMPONENT(AlertBox, (bg, popup, headingText, messageText, dismissButtonText), (Dismiss))

void AlertBox::OnCreate() { popup->GetObject()->SetActive(false); }

void AlertBox::Show(const std::string& heading, const std::string& message, const std::string& dismissText,
                    PopupTransaction::Callback onDismissed) {
  headingText->SetText(heading);
  messageText->SetText(message);
  dismissButtonText->SetText(dismissText);
  onAlertDismissed_ = std::move(onDismissed);
  bg->SetActive(true);
  popup->GetObject()->SetActive(true);
  QorvFireBaseEvents::DisplayFeedbackThankYouPopupEvent("shown", "auto");
}

void AlertBox::Dismiss(std::string source) {
  QorvFireBaseEvents::DisplayFeedbackThankYouPopupEvent("shown", source);
  Dim::FadeOutIn(*GetObject());
  popup->DisablePanel([this](bool isOpen) {
    bg->SetActive(false);
    // The callback is taken out before it is called, so it runs once, and it may itself call Show
    // with a new one.
    if (auto dismissed = std::exchange(onAlertDismissed_, {})) dismissed(isOpen);
  });
}
