/*
 * Closes the introduction and reports the button used from the callback handed to CloseDialog.
 */
#include "game/ai_stylist/panel/ftue_popup.h"

#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/analytics/events/styling_extras.h"
#include "game/ui/popups/popup_transaction.h"

namespace Qorv::AIStylist {

COMPONENT(AIStylistFTUEPopup, (), (OnClickClose))

void AIStylistFTUEPopup::OnClickClose(const std::string& buttonName) {
  // The name is captured by copy, since the reference may not outlive this call.
  CloseDialog(GetObject(), [buttonName] {
    QorvFireBaseEvents::DisplayFTUEAI("tap", buttonName, AIStylistManager::CurrentLook());
  });
}

}  // namespace Qorv::AIStylist
