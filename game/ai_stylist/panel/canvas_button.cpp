/*
 * Opens the stylist's panel from its button and keeps the button's mark and check mark up to date.
 * Entering a level and tapping the button share ActivateAIStylist, which fills the panel, marks
 * the button and opens the canvas. Entering also sets the icon first and may introduce the stylist
 * afterwards.
 */
#include "game/ai_stylist/panel/canvas_button.h"

#include "game/ai_stylist/level/ai_stylist_manager.h"
#include "game/ai_stylist/panel/ui_manager.h"
#include "game/analytics/events/styling_extras.h"
#include "game/analytics/events/styling_level.h"
#include "game/foundation/game_variables.h"
#include "game/foundation/scenes/screens.h"
#include "game/persistence/saved.h"

using namespace engine;

namespace Qorv::AIStylist {

COMPONENT(AIStylistCanvasButton,
          (selectedOption, checkMark, aistylistDressupIcon, aistylistMakeupIcon, aistylistSelectedtexture,
           aistylistUnSelectedtexture),
          (OnAiCanvasButtonClicked))

Sprite* AIStylistCanvasButton::Icon() const {
  return (AIStylistManager::CurrentEntry()->is2DAILook ? aistylistMakeupIcon : aistylistDressupIcon).Get();
}

void AIStylistCanvasButton::ActivateOnLevelEnter() {
  // Both the selected and the unselected image get the icon, so it stays the same when the mark
  // changes.
  for (const auto& image : {aistylistSelectedtexture, aistylistUnSelectedtexture}) image->SetSprite(Icon());
  ActivateAIStylist();
  // The exchange sets the flag and hands back its old value: 0 goes on, 1 stops here. Cards test
  // the same flag on a tap.
  if (std::exchange(Saved::FTUE_AI_MENTOR_SHOWN, 1)) return;
  QorvFireBaseEvents::DisplayFTUEAI("shown", "auto", "");
  if (MyGame::GameVariables::GetSubCategory() == MyGame::SubCategory::Thefirstdance)
    AIStylistUIManager::Instance->ShowIntroduction();
}

void AIStylistCanvasButton::ActivateAIStylist() {
  AIStylistUIManager::Instance->OnMentorClicked();
  SetSelected(true);
  // With no styling screen open the canvas is skipped, but the panel is open by then.
  if (auto* styling = OpenScreen<StylingScreen>())
    styling->OpenAiCanvas(AIStylistManager::CurrentEntry()->is2DAILook);
  QorvFireBaseEvents::SelectCategory("ai_canvas", "category_tap");
  QorvFireBaseEvents::AIStylistLooksTray("", "shown", "gameplay");
}

void AIStylistCanvasButton::SetSelected(bool selected) {
  selectedOption->SetActive(selected);
  RefreshCheckMarkVisibility();
}

void AIStylistCanvasButton::RefreshCheckMarkVisibility() {
  checkMark->SetActive(AIStylistManager::IsLookUsed());
}

}  // namespace Qorv::AIStylist
