#pragma once
// A popup that is shown by switching its canvas on:
// texts, and up to three buttons whose meaning the caller gives.
//
//   popup->SetActions(retry, leave, {}).Open("That took too long.");
#include <functional>
#include <string>

#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/label.h"

class PopupBase : public engine::Component {
 public:
  COMPONENT_TYPE(PopupBase)
  using Action = std::function<void()>;

  // Each adds to what the button does already.
  PopupBase& SetPositiveAction(Action action);
  PopupBase& SetNegativeAction(Action action);
  PopupBase& SetNeutralAction(Action action);
  PopupBase& SetActions(Action positive, Action negative, Action neutral);

  // A popup without the label for a text stays closed.
  void Open(const std::string& message);
  void Open(const std::string& message, const std::string& header);
  virtual void Open();
  virtual void Close();
  bool IsOpen() const { return isOpen_; }

  engine::Ref<engine::Label> bodyText, headerText;
  engine::Ref<engine::Button> positiveButton, negativeButton, neutralButton;

 protected:
  void OnCreate() override;

 private:
  static void Add(const engine::Ref<engine::Button>& button, Action action);

  engine::Ref<engine::Canvas> canvas_;
  bool isOpen_ = false;
};

// Tells that a download took too long. It is a panel of the scene "PopUp"; either button closes that.
class PopupDownloadTimeout final : public PopupBase {
 public:
  COMPONENT_TYPE(PopupDownloadTimeout)
  void Close() override;

 private:
  void OnStart() override;
};
