/*
 * Asks for the unpacking of all pictures on the models' templates first and waits for them
 * afterwards, so no request is held up by an earlier picture.
 */
#include "game/character/model/unpack_figures.h"

#include <memory>

#include "engine/layout/layouts.h"
#include "engine/render/sprite_renderer.h"
#include "game/character/limb.h"

using namespace engine;

Routine UnpackFigures(std::vector<std::string> models) {
  std::vector<std::shared_ptr<Completion>> pictures;
  // A model without a template adds nothing.
  for (const std::string& model : models)
    if (const Object* figure = Layouts::Template("All_Character/Prefab/Player/" + model))
      for (const SpriteRenderer* layer : figure->GetAllInChildren<SpriteRenderer>())
        if (layer->sprite) {
          Limb::ReadAhead(layer->sprite->name);
          pictures.push_back(layer->sprite->texture->Unpack());
        }
  for (const auto& picture : pictures) co_await picture;
}
