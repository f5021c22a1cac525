/*
 * Counts the enabled covers, so that closing one of two leaves RunState::tutorialVisible set.
 */
#include "game/ui/tips/covers_screen.h"

#include "game/foundation/constants/run_state.h"

COMPONENT(CoversScreen, (), ())

void CoversScreen::OnEnable() { RunState::tutorialVisible = ++shown_ > 0; }
void CoversScreen::OnDisable() { RunState::tutorialVisible = --shown_ > 0; }
