#pragma once
// The popups of the word puzzle. Each closes with the name of the button that was tapped.
//
//   popups->Show("hint_toast", [this](const auto& button) { ... });
#include <functional>
#include <optional>

#include "engine/object/object.h"

namespace QorvPlugin::WordConnect {

// Beside a fade group. Its buttons call HideWithAction(okay), HideWithAction(close) and the like.
class Popup : public engine::Component {
 public:
  COMPONENT_TYPE(Popup)
  using Button = std::optional<std::string>;  // none: it was cancelled
  using PopupClosed = std::function<void(const Button&)>;

  std::string popupId;
  std::string shownKey;  // of one that is shown once: the setting that remembers it

  void Show(PopupClosed callback);
  void Hide(const Button& button);
  // Nothing happens at first: the second tap of a hasty finger is no answer to what just opened.
  void HideWithAction(std::string action);
  bool IsShowing() const { return isShowing_; }

 private:
  bool isShowing_ = false;
  double shownAt_ = 0;
  PopupClosed callback_;
};

class PopupManager : public engine::Component {
 public:
  COMPONENT_TYPE(PopupManager)
  std::vector<engine::Ref<Popup>> popups;

  // Nothing happens while any is open: there are never two.
  void Show(const std::string& id, Popup::PopupClosed popupClosed = {});
  bool IsPopupShown(const std::string& id) const;  // ever
  bool IsActivePopup() const;
  // Cancels the open one; false when there is none.
  bool CloseActivePopup();

 private:
  Popup* Find(const std::string& id) const;
};

}  // namespace QorvPlugin::WordConnect
