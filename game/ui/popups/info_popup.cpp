/*
 * Puts one localized notice on the screen and reuses it while it is still there. A request builds
 * the layout if Instance is empty, looks up the texts and passes them to the base class, which
 * fills the labels and hooks up both buttons. Those run the callback and then destroy the popup;
 * the back key destroys it without a callback.
 */
#include "game/ui/popups/info_popup.h"

#include <utility>

#include "engine/core/log.h"
#include "engine/layout/layouts.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;

COMPONENT(BasePopup, (headerText, descriptionText, closeButtonText, closeButton, crossButton), ())
COMPONENT_DERIVED(Infopopup, BasePopup, (), ())

void BasePopup::CreateBasePopup(const std::string& header, const std::string& description,
                                const std::string& closeText, std::function<void()> onClose) {
  headerText->SetText(header);
  descriptionText->SetText(description);
  closeButtonText->SetText(closeText);
  // Clicks from earlier calls stay bound: after two calls, one tap runs both callbacks.
  for (Button* button : {closeButton.Get(), crossButton.Get()})
    // Not bound to the popup: when it is gone, the callbacks that were added later still have their turn.
    button->clicked.Add([popup = Ref<BasePopup>(this), onClose] {
      if (onClose) onClose();
      if (popup) popup->DestroyPopup();
    });
}

void Infopopup::OnCreate() {
  BackButtonScript::Answer(BackOrder::InfoPopup, this, [this] {
    CloseThisPopup();
    return true;
  });
}

void Infopopup::CreateInfoPopup(const std::string& header, const std::string& description,
                                const std::string& closeText, std::function<void()> onClose) {
  LogInfo("CallingPopup");
  if (!Instance) {
    LogInfo("No popup");
    Object* popup = Layouts::Make("popups/info");
    // Without the layout no notice appears, and onClose is not called.
    if (!popup) return;
    Instance = popup->GetInChildren<Infopopup>();
    LogInfo("CreatingNewPopup");
  }
  LogInfo("Populizing it");
  Instance->CreateBasePopup(TextLocalization::Get(header), TextLocalization::Get(description),
                            TextLocalization::Get(closeText), std::move(onClose));
}
