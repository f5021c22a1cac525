/*
 * Writes one mask setting to the sprite renderers below an object, once at start, so renderers
 * added later keep their own setting.
 */
#include "game/ui/comparison/change_mask_interaction.h"

#include "engine/render/sprite_renderer.h"

using namespace engine;

COMPONENT(ChangeMaskInteraction, (newMaskInteraction), ())

void ChangeMaskInteraction::UpdateMaskInteraction(Object& parent) const {
  for (Object* child : parent.Children())
    for (auto* renderer : child->GetAllInChildren<SpriteRenderer>())
      renderer->maskInteraction = newMaskInteraction;
}
