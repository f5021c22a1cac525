/*
 * Handles the cards that choose nothing, no music or no companion. A tap empties the canvas
 * through the styling screen and registers the choice there; the cards keep no answer of their own
 * but ask the screen whether they are chosen.
 */
#include "game/styling/tray/none_cards.h"

#include "game/analytics/events/styling_extras.h"
#include "game/foundation/constants/run_state.h"
#include "game/styling/in_game_script.h"
#include "game/styling/tray/tray_items.h"

using MyGame::Category;

COMPONENT_DERIVED(NoneCardHandler, TrayCard, (), (OnNoneClicked))
COMPONENT_DERIVED(NoMusicHandler, TrayCard, (), (GoAloneHandler))
COMPONENT_DERIVED(GoAloneCompanionHandler, TrayCard, (), (GoAloneHandler))

static bool IsNoneChoice(Category category) {
  // Without a styling screen no card counts as chosen.
  return InGameScript::instance && InGameScript::instance->IsNoneChoice(category);
}

bool NoneCardHandler::IsChosen() const { return IsNoneChoice(category); }
bool NoMusicHandler::IsChosen() const { return IsNoneChoice(Category::Music); }
bool GoAloneCompanionHandler::IsChosen() const { return IsNoneChoice(Category::Companion); }

void NoneCardHandler::InitCategory(Category canvas) {
  category = canvas;
  // Needs the category set above, because IsChosen asks the screen about it.
  if (IsChosen()) Highlight(false);
}

// The choice of nothing leads on to the next canvas, whose chosen card must keep its mark.
void NoneCardHandler::OnNoneClicked() {
  InGameScript::instance->OnNoneSelected(category);
  if (IsActiveAndEnabled()) Highlight(true);
}

void NoMusicHandler::GoAloneHandler() {
  QorvFireBaseEvents::LogMusicSelectionScreen("tap", "no_music", "ingame_tray", "");
  InGameScript::instance->OnNoneSelected(Category::Music);
  RunState::goWithoutMusic = true;
  // OnNoneSelected has raised this already, but before goWithoutMusic was set.
  InGameScript::OnUpdateMandatoryItem.Raise(false, 0);
  if (IsActiveAndEnabled()) Highlight(true);
}

void GoAloneCompanionHandler::GoAloneHandler() {
  InGameScript& screen = *InGameScript::instance;
  screen.OnClearButtonClick();
  screen.ShowWayOnFromCompanion();
  RunState::goAloneCompanion = true;
  Highlight(true);
  // Registered after the clearing, which forgets a choice of "none" for the open canvas.
  screen.RegisterNoneSelection(Category::Companion, TrayItems::NoneId(Category::Companion));
  InGameScript::OnUpdateMandatoryItem.Raise(false, 0);
  QorvFireBaseEvents::LogCompanionSelectionScreen("tap", "go_alone", "ingame_companion_tray", "");
}
