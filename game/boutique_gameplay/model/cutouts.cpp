/*
 * Turns the cut-out sprites into numbers for the garment's shader. AddCutout gathers renderers,
 * and OnLateUpdate rebuilds the lists from their present world matrices and hands them to the
 * shared material.
 */
#include "game/boutique_gameplay/model/cutouts.h"

#include <cmath>

#include "engine/object/object.h"

using namespace engine;

Hole::Hole(const SpriteRenderer& cutout) {
  const SpriteCorners corners(*cutout.sprite);
  const glm::mat4& world = cutout.GetObject()->WorldMatrix();
  const glm::vec2 middle = world * glm::vec4((corners.place[0] + corners.place[2]) / 2.f, 0, 1);
  // The length of the x axis scales both sides, so an even scale is assumed: corners at -1 and 1
  // with scale 2 give a size of 4.
  place = {middle, (corners.place[2] - corners.place[0]) * glm::length(glm::vec2(world[0]))};
  shape = {corners.uv[3], corners.uv[1].x - corners.uv[3].x};
  angle = std::atan2(world[0].y, world[0].x);
}

void MultiCutoutManager::AddCutout(SpriteRenderer& cutout) {
  cutout.SetEnabled(false);
  cutoutRenderers.emplace_back(&cutout);
}

void MultiCutoutManager::OnLateUpdate() {
  // Must come before the loop, which follows each reference unchecked.
  std::erase_if(cutoutRenderers, [](const auto& cutout) { return !cutout; });
  cutoutData.clear();
  cutoutUVs.clear();
  for (const auto& cutout : cutoutRenderers) {
    // Hole reads the sprite, so a renderer without one is passed over and takes up none of the
    // places.
    if (!cutout->sprite || cutoutData.size() == MAX_CUTOUTS) continue;
    const Hole hole(*cutout);
    cutoutData.push_back(hole.place);
    cutoutUVs.emplace_back(hole.shape, hole.angle);
    material_.Set("_CutoutTex", cutout->sprite->texture.Get());
  }
  material_.Set("_CutoutCount", static_cast<int>(cutoutData.size()));
  material_.Set("_CutoutData", std::span<const glm::vec4>(cutoutData));
  material_.Set("_CutoutUVs", std::span<const glm::vec4>(cutoutUVs));
}
