#pragma once
// How figures come by their pictures.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "engine/render/texture.h"
#include "game/foundation/vocabulary.h"

// In the order of their names; none for one that was not found.
using Pictures = std::vector<engine::Ref<engine::Sprite>>;

// Looks for pictures that belong together, all at once. Empty names are passed over.
engine::Routine FindPictures(ItemCanvas canvas, std::vector<std::string> names,
                             std::shared_ptr<Pictures> found);

// Runs a look-up and then calls back, unless the figure is gone by then. Unlike a routine of the figure's own
// it goes on while that is hidden, as figures are until their entrance.
void AfterLookUp(engine::Component* figure, engine::Routine lookUp, std::function<void()> then);
