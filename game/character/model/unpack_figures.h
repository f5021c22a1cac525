#pragma once
#include <string>
#include <vector>

#include "engine/object/routine.h"

// A model's own skin and hair are large. After this, making and showing these holds up no frame.
engine::Routine UnpackFigures(std::vector<std::string> models);
