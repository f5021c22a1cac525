#pragma once
// A dressed figure for tests, without a level.
#include <string>
#include <vector>

#include "game/character/character_model.h"

// A new model in the active scene, which wears these items when the call returns. It needs a Playtest.
CharacterModel& DressedFigure(const std::string& model, const std::vector<std::string>& items = {});
// More items for it; frames pass until they are worn.
void PutOn(CharacterModel& figure, const std::vector<std::string>& items);
