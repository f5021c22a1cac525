#pragma once
// A short message over a form, with one button.
#include <functional>
#include <string>

#include "engine/ui/label.h"
#include "game/ui/popups/popup_transaction.h"

class AlertBox : public engine::Component {
 public:
  COMPONENT_TYPE(AlertBox)
  // The callback is called when the box has closed, with false.
  void Show(const std::string& heading, const std::string& message, const std::string& dismissText,
            PopupTransaction::Callback onDismissed = {});
  // The source names the button, for the reports.
  void Dismiss(std::string source);

  engine::Ref<engine::Object> bg;
  engine::Ref<PopupTransaction> popup;
  engine::Ref<engine::Label> headingText, messageText, dismissButtonText;

 private:
  void OnCreate() override;
  PopupTransaction::Callback onAlertDismissed_;
};
