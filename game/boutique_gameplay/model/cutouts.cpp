#include "game/boutique_gameplay/model/cutouts.h"

#include <cmath>

#include "engine/object/object.h"

using namespace engine;

void MultiCutoutManager::AddCutout(SpriteRenderer& cutout) {
  cutout.SetEnabled(false);
  cutoutRenderers.emplace_back(&cutout);
}

void MultiCutoutManager::OnLateUpdate() {
  std::erase_if(cutoutRenderers, [](const auto& cutout) { return !cutout; });
  cutoutData.clear();
  cutoutUVs.clear();
  cutoutRotation.clear();
  for (const auto& cutout : cutoutRenderers) {
    if (!cutout->sprite || cutoutData.size() == MAX_CUTOUTS) continue;
    const SpriteCorners corners(*cutout->sprite);
    const glm::mat4& world = cutout->GetObject()->WorldMatrix();
    const glm::vec2 middle = world * glm::vec4((corners.place[0] + corners.place[2]) / 2.f, 0, 1);
    const glm::vec2 scale(glm::length(glm::vec2(world[0])), glm::length(glm::vec2(world[1])));
    cutoutData.emplace_back(middle, (corners.place[2] - corners.place[0]) * scale);
    cutoutUVs.emplace_back(corners.uv[3], corners.uv[1] - corners.uv[3]);
    cutoutRotation.push_back(std::atan2(world[0].y, world[0].x));
    material_.Set("_CutoutTex", cutout->sprite->texture.Get());
  }
  material_.Set("_CutoutCount", static_cast<int>(cutoutData.size()));
  material_.Set("_CutoutData", std::span<const glm::vec4>(cutoutData));
  material_.Set("_CutoutUVs", std::span<const glm::vec4>(cutoutUVs));
  material_.Set("_CutoutRotation", std::span<const float>(cutoutRotation));
}
