#pragma once
// A notice that any code can put on the screen: a header, a text and a button.
//
//   Infopopup::CreateInfoPopup("whoops_text", "better_internet", "letsstyle", [] { ... });
#include <functional>
#include <string>

#include "engine/ui/button.h"
#include "engine/ui/label.h"

class BasePopup : public engine::Component {
 public:
  COMPONENT_TYPE(BasePopup)
  // Shows the texts. Both buttons call the callback and remove the popup; each call adds one more callback.
  void CreateBasePopup(const std::string& header, const std::string& description,
                       const std::string& closeText, std::function<void()> onClose);
  void DestroyPopup() { GetObject()->Destroy(); }
  // Removes it without calling back.
  void CloseThisPopup() { DestroyPopup(); }

  engine::Ref<engine::Label> headerText, descriptionText, closeButtonText;
  engine::Ref<engine::Button> closeButton, crossButton;
};

class Infopopup final : public BasePopup {
 public:
  COMPONENT_TYPE(Infopopup)
  // None while there is no such popup on the screen.
  static inline engine::Ref<Infopopup> Instance;

  // Takes the keys of the texts. A popup that is open shows the new ones.
  static void CreateInfoPopup(const std::string& header, const std::string& description,
                              const std::string& closeText, std::function<void()> onClose = {});

 private:
  void OnCreate() override;
};
