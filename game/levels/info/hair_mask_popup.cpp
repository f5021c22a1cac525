/*
 * Reports which button was tapped, with the lower-case name of the selected side canvas or an
 * empty text when none is selected, and then closes the popup.
 */
#include "game/levels/info/hair_mask_popup.h"

#include "engine/core/text.h"
#include "game/analytics/events/styling_screen.h"
#include "game/gamedata/state/game_datas.h"
#include "game/ui/popups/popup.h"

COMPONENT(HairMaskPopup, (), (OnClickOkayButton, OnClickCloseButton))

void HairMaskPopup::Leave(const char* button) {
  const CanvasButton* canvas = GameDatas::sideCanvasSelected.Get();
  QorvFireBaseEvents::DisplayMutlipleAccJewToastPopup(
      "tap", button, canvas ? engine::Lower(engine::NameOf(canvas->myCat)) : "");
  PopUp::instance->CloseWithTransition();
}
