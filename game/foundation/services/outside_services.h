#pragma once
// Chooses the outside services that the game talks to, and tells the reports what this part of the game
// knows. The application calls it once, before the first scene.

void ChooseOutsideServices();
