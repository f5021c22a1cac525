#pragma once
// Loads materials. Their files name a shader and give its values:
//
//   {"shader": "filter", "saturation": -0.4, "shadows": "#203050/30", "_PatternTex": "patterns/dots"}
//
// Numbers, colours, lists of two to four numbers, and textures by their path.
#include "engine/core/json.h"
#include "engine/render/material.h"

namespace engine {

// Gives a material the values of a JSON object. A wrong one throws ResourceError.
void SetValues(Material& material, const Json& values);

}  // namespace engine
