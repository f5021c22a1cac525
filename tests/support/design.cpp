/*
 * Steers design mode by taps and reads the manager and the camera directly where the screen alone
 * does not tell enough. Enter, Submit and Reopen each end in AwaitLevel, so the next step finds a
 * level that has loaded and applied its items.
 */
#include "tests/support/design.h"

#include "engine/object/object.h"
#include "engine/render/camera.h"
#include "engine/scene/scenes.h"
#include "game/boutique_gameplay/model/design_on_model.h"
#include "game/foundation/styling/sections.h"
#include "game/styling/in_game_script.h"
#include "tests/support/journey.h"
#include "tests/support/styling.h"

using namespace engine;

namespace designing {

// The loading scene has to be seen open before it is awaited closed: right after a tap it may not
// have opened yet, and the second wait alone would then pass at once.
void AwaitLevel(Playtest& game) {
  game.WaitFor([] { return Scenes::IsOpen("GameplayLoading"); });
  game.WaitFor([] { return !Scenes::IsOpen("GameplayLoading"); });
  game.WaitFor([] { return !MYDGameplayManager::Instance->IsApplying(); });
  game.Wait(0.6);
}

void Enter(Playtest& game) {
  journey::TapTile(game, "tile_make_your_dress");
  // Leaves early once no page is shown, so it also serves a player who sees none.
  for (int page = 0; page < 3 && game.IsShown("DesignPages"); ++page) {
    game.Wait(0.6);
    game.Tap("DesignPages/Panel/Onward");
  }
  AwaitLevel(game);
}

ControlledObjectBase* Add(Playtest& game, MyGame::Category canvas, int card) {
  if (InGameScript::instance->currentCategory != canvas) styling::OpenCanvas(game, canvas);
  styling::TapCard(game, card);
  // The newest item is read from the end of the list below, so the card must have been applied
  // first.
  game.WaitFor([] { return !MYDGameplayManager::Instance->IsApplying(); });
  game.Wait(0.2);
  return IsMYDCustomisableCategory(canvas) ? MYDGameplayManager::Instance->CurrentItems.back().Get()
                                           : nullptr;
}

glm::vec2 PlaceOf(const ControlledObjectBase& piece) {
  return Camera::Main()->WorldToScreen(piece.GetObject()->WorldPosition());
}

void OpenPreview(Playtest& game) {
  if (game.IsShown("BackToCanvases")) game.Tap("BackToCanvases");
  game.Wait(0.4);
  game.Tap("DoneButtons/Next");
  game.Wait(1);
}

void Submit(Playtest& game) {
  game.Tap("Choices/Submit");
  AwaitLevel(game);
}

void Reopen(Playtest& game, int level) {
  game.Tap("MyCreations");
  game.Wait(0.5);
  game.Tap("Designs/" + std::to_string(level));
  game.Wait(0.5);
  game.Tap("CreationView/Panel/Edit");
  AwaitLevel(game);
}

}  // namespace designing
