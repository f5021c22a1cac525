/*
 * Draws a particle flow as one interface graphic. OnUpdate steps the flow and reports a change,
 * and Build then turns the particles into mesh corners placed around the middle of the element's
 * rectangle.
 */
#include "engine/ui/particle_image.h"

#include "engine/time/clock.h"
#include "engine/ui/rect.h"

namespace engine {

COMPONENT_DERIVED(ParticleImage, Graphic, (PARTICLE_FIELDS), (Play, Stop))

void ParticleImage::OnEnable() {
  Graphic::OnEnable();
  if (playOnEnable) Play();
}

void ParticleImage::OnDisable() {
  Graphic::OnDisable();
  Clear();
}

void ParticleImage::OnUpdate() {
  // Asked before the step, so the frame in which the last particle ends still reports a change and
  // the picture is built again without it.
  if (!IsAlive()) return;
  Step(Time::Delta());
  Changed();
}

void ParticleImage::Build(Mesh& mesh) {
  if (!sprite || Count() == 0) return;
  constexpr float unitsPerSpriteUnit = 100 * Length::perPixel;
  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> indices;
  Write(vertices, indices, glm::mat4(1), unitsPerSpriteUnit);
  mesh.Use(sprite->texture.Get(), material_.Get());
  glm::vec2 middle = GetRect().Area().Center();
  // Starts as a point at the middle, so the bounds grow from there.
  Box bounds{middle, middle};
  for (const Vertex& vertex : vertices) {
    glm::vec2 place = middle + glm::vec2(vertex.position);
    mesh.corners.push_back({place, vertex.uv, vertex.color});
    bounds = {glm::min(bounds.min, place), glm::max(bounds.max, place)};
  }
  mesh.indices.insert(mesh.indices.end(), indices.begin(), indices.end());
  mesh.parts.back().count += static_cast<std::uint32_t>(indices.size());
  mesh.bounds = bounds;
}

}  // namespace engine
