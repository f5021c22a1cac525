/*
 * Two components that write shader values every frame: one passes a single hole, measured from a
 * cutout's sprite, to two materials, the other a repeated texture with its scale, turn, offset and
 * tint to a material of its own.
 */
#include "game/boutique_gameplay/model/material_drivers.h"

#include <glm/trigonometric.hpp>

#include "engine/object/object.h"
#include "game/boutique_gameplay/model/cutouts.h"

using namespace engine;

COMPONENT(CutOutMask, (cutoutSprite, topMaterial, patternMaterial), ())
COMPONENT(PetternOverlayFromSprite, (patternTexture, patternScale, patternRotation, patternOffset, colorTint),
          ())

void CutOutMask::OnLateUpdate() {
  // Without a cutout nothing is written, so the materials keep the values they had last.
  if (!cutoutSprite || !cutoutSprite->sprite) return;
  const Hole hole(*cutoutSprite);
  for (const auto& material : {topMaterial, patternMaterial}) {
    if (!material) continue;
    material->Set("_CutoutCount", 1);
    material->Set("_CutoutTex", cutoutSprite->sprite->texture.Get());
    material->Set("_CutoutData", hole.place);
    material->Set("_CutoutUVs", glm::vec4(hole.shape, 0));
  }
}

// The renderer gets the address of this component's member, so the component must live as long as
// the renderer draws with it.
void PetternOverlayFromSprite::OnStart() { Get<SpriteRenderer>()->material = &material; }

void PetternOverlayFromSprite::OnUpdate() {
  material.Set("_PatternTex", patternTexture.Get());
  material.Set("_PatternScale", patternScale);
  material.Set("_PatternRotation", glm::radians(patternRotation));
  material.Set("_PatternOffset", glm::vec4(patternOffset, 0, 0));
  material.Set("_Color", colorTint);
}
