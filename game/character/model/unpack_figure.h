#pragma once
#include <string>

#include "engine/object/routine.h"

// A model's own skin and hair are large. After this, making and showing her holds up no frame.
engine::Routine UnpackFigure(std::string model);
