#pragma once
// Decodes pictures beside the frames before something asks for them, so that asking holds up no frame.
//
//   co_await PreloadPicturesOf("figures/bride");
//   Layouts::Make("figures/bride", stage);
#include <memory>
#include <string>

#include "engine/object/routine.h"

namespace engine {

// Null when there is nothing to do: it is loaded, or no picture has this path.
std::shared_ptr<Completion> PreloadPicture(const std::string& path);
// Those that the top elements of a template among the resources name; not those of other templates that it uses.
Routine PreloadPicturesOf(std::string templatePath);

}  // namespace engine
