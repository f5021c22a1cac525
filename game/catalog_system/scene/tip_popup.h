#pragma once
// The mentor says one thing about the open catalogue, or several in a row.
#include <functional>
#include <string>

#include "engine/ui/label.h"

class CatalogTipPopup final : public engine::Component {
 public:
  COMPONENT_TYPE(CatalogTipPopup)
  engine::Ref<engine::Label> descriptionText;
  engine::Ref<engine::Object> mainPanel;  // makes its entrance whenever it is shown

  // When another tip is next, closing this one hides only the panel.
  void ShowTip(const std::string& localizeKey, std::function<void()> onCloseCallback, bool next);
  void OnClickCloseButton();
  void HandleBackButton() { OnClickCloseButton(); }

 private:
  std::function<void()> OnCloseEvent;
  bool continueNext = false;
};
