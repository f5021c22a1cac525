// What a design's level has more, and in the place of the pause and of the customer's wishes.
#include "engine/scene/scenes.h"
#include "game/analytics/events/first_steps.h"
#include "game/analytics/events/level_start_end.h"
#include "game/analytics/shared_values.h"
#include "game/boutique_gameplay/level/hud.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/boutique_gameplay/pieces/selection_manager.h"
#include "game/boutique_gameplay/session/myd_manager.h"
#include "game/foundation/strings.h"
#include "game/gamedata/look/event_info.h"
#include "game/gamedata/state/game_datas.h"
#include "game/levels/start/level_facts.h"
#include "game/persistence/saved.h"
#include "game/styling/in_game_script.h"

using namespace engine;

namespace {

// Only the pieces of the open canvas; of the patterns only those on the chosen garment.
bool IsWorkedOn(const ControlledObjectBase& piece) {
  const InGameScript& screen = *InGameScript::instance;
  // With uiPanel hidden, or the store or the mini-game choice on top, no piece matches, whatever
  // its category.
  const bool isCovered = !screen.uiPanel->IsActive() || Scenes::IsOpen(Strings::SCENE_STORE) ||
                         Scenes::IsOpen(Strings::SCENE_MINI_GAME_LEVELSELECT);
  // A piece without appliedOn is judged by its category alone.
  return !isCovered && piece.category == screen.OpenCategory() &&
         (!piece.appliedOn || piece.appliedOn == MYDGameplayManager::Instance->SelectedPatternParent());
}

}  // namespace

void InGameScript::BeginDesign() {
  MYDManager::Instance().BeginLevel(myEvent());
  const std::string theme = LevelFacts::Theme();
  QorvFireBaseEvents::LogLevelStart(GameDatas::startSource, theme);
  // The exchange writes 1 and tests the value from before, so the first-use event goes out on the
  // first start and stays silent once the 1 is saved.
  if (std::exchange(Saved::FTUEStartLevel, 1) != 1)
    QorvFireBaseEvents::FTUE_Level("ftue_start_level", QorvFireBaseEvents::CurrentLevel(), theme,
                                   GameAction::tap, true);
}

void InGameScript::AddDesignControls() {
  MYDIngameHUDHandler& hud = MYDIngameHUDHandler::AddTo(*GetObject(), *uiPanel);
  hud.GetObject()->SetSiblingIndex(toastPopupBg->SiblingIndex());
  uiPanel->Find("Header/Pause")->SetActive(false);
  // MessageButton now means the tips button of the HUD, and the exchange hands back the former one
  // to be hidden; code that uses MessageButton needs no case for designs.
  std::exchange(MessageButton, hud.tipsButtonMYD->GetObject())->SetActive(false);
  // Has to be filled before SetCanvasPanelPos, which pins each of these controls to the corner
  // away from the panel.
  headerCornerControls = {hud.tipsButtonMYD, hud.myCreationsButton};
  SelectionManager::Instance->MatchesCurrentCategory = IsWorkedOn;
}
