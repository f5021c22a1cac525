/*
 * Disables the button in its own click handler and leaves a delayed call to enable it again; the
 * object must carry a Button.
 */
#include "game/levels/info/button_event_delay.h"

#include "engine/ui/button.h"

COMPONENT(ButtonEventDelay, (), ())

void ButtonEventDelay::OnStart() {
  auto* button = Get<engine::Button>();
  button->clicked.Add(this, [this, button] {
    button->SetEnabled(false);
    CallLater("ActiveButton", 2, [button] { button->SetEnabled(true); });
  });
}
