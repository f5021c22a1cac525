/*
 * Leads the player through the tutorial's pictures, then a final screen, and unloads the scene.
 * OnEnable starts at step 0, and each tap reports the current step before Show moves to the next.
 * Finishing and skipping both end in removeTutorialScreen, which clears the flag set in OnEnable.
 */
#include "game/services/tutorial/tutorial_handler.h"

#include "engine/object/object.h"
#include "game/analytics/events/first_steps.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"

COMPONENT(TutorialHandler, (steps, finalScreen), (Tapped, finalPressed, skipPressed))

void TutorialHandler::OnCreate() {
  instance = this;
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    skipPressed();
    return true;
  });
}

void TutorialHandler::OnEnable() {
  RunState::tutorialVisible = true;
  Show(0);
}

// Behind the last picture comes the final screen. The reports count from 1.
void TutorialHandler::Show(int step) {
  step_ = step;
  const auto pictures = steps->Children();
  // With four pictures, steps 0 to 3 show one each. Step 4 matches none of them, so all are hidden
  // and the final screen appears, reported as 5.
  for (int i = 0; i < static_cast<int>(pictures.size()); ++i) pictures[i]->SetActive(i == step);
  finalScreen->SetActive(step == static_cast<int>(pictures.size()));
  QorvFireBaseEvents::Tutorial(step + 1, "shown");
}

void TutorialHandler::Tapped() {
  QorvFireBaseEvents::Tutorial(step_ + 1, "tap");
  Show(step_ + 1);
}

void TutorialHandler::finalPressed() { removeTutorialScreen(); }

void TutorialHandler::skipPressed() {
  // Leaving from the final screen is not reported as a skip, since all the pictures have been
  // seen.
  if (!finalScreen->IsActive()) QorvFireBaseEvents::Tutorial(step_ + 1, "skip");
  removeTutorialScreen();
}

void TutorialHandler::removeTutorialScreen() {
  RunState::tutorialVisible = false;
  LevelLoader::UnloadAdditive(Strings::SCENE_TUTORIAL);
}
