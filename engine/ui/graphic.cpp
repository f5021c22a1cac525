/*
 * Collects the triangles of one element and notes when they have to be built again. A builder
 * calls Use, adds corners and joins them with Quad, Fan or Net, which write the indices, count
 * them into the latest part and widen the bounds. A change of look marks the mesh as stale and
 * asks for a redraw; a change of content also tells the layout, since the wanted size may differ.
 */
#include "engine/ui/graphic.h"

#include <glm/common.hpp>

namespace engine {

COMPONENT_BASE(Graphic, Component, (color_, pointer_, material_))

// ---------------------------------------------------------------------------------------------- meshes

void Mesh::Clear() {
  corners.clear();
  indices.clear();
  parts.clear();
  // Turned inside out, so that the first corner sets both sides.
  bounds = {glm::vec2(INFINITY), glm::vec2(-INFINITY)};
  pixelAnchor.reset();
}

void Mesh::Use(Texture* texture, Material* material) {
  // Only the latest part is compared: going back to an earlier one would change the order of
  // drawing.
  if (!parts.empty() && parts.back().texture == texture && parts.back().material == material) return;
  parts.push_back({texture, material, texture != nullptr, static_cast<std::uint32_t>(indices.size()), 0});
}

void Mesh::Quad(const Box& place, const Box& uv, const std::uint32_t (&colors)[4]) {
  auto first = static_cast<std::uint32_t>(corners.size());
  corners.push_back({place.min, uv.min, colors[0]});
  corners.push_back({{place.max.x, place.min.y}, {uv.max.x, uv.min.y}, colors[1]});
  corners.push_back({place.max, uv.max, colors[2]});
  corners.push_back({{place.min.x, place.max.y}, {uv.min.x, uv.max.y}, colors[3]});
  Fan(first);
}

void Mesh::Triangle(std::uint32_t a, std::uint32_t b, std::uint32_t c) {
  indices.insert(indices.end(), {a, b, c});
  // Needs a part, so Use has to come before any shape.
  parts.back().count += 3;
}

void Mesh::Surround(std::uint32_t firstCorner) {
  for (std::size_t i = firstCorner; i < corners.size(); ++i) {
    bounds.min = glm::min(bounds.min, corners[i].position);
    bounds.max = glm::max(bounds.max, corners[i].position);
  }
}

void Mesh::Fan(std::uint32_t firstCorner) {
  auto end = static_cast<std::uint32_t>(corners.size());
  // Four corners from 8 on give the triangles 8, 9, 10 and 8, 10, 11.
  for (std::uint32_t i = firstCorner + 2; i < end; ++i) Triangle(firstCorner, i - 1, i);
  Surround(firstCorner);
}

void Mesh::Net(std::uint32_t firstCorner) {
  for (std::uint32_t row = 0; row < 3; ++row) {
    for (std::uint32_t column = 0; column < 3; ++column) {
      // One row up is 4 corners on, and one column more makes 5. With first corner 0, row 1 and
      // column 2, the cell runs from 6 to 11.
      std::uint32_t low = firstCorner + row * 4 + column, high = low + 5;
      glm::vec2 size = corners[high].position - corners[low].position;
      if (size.x <= 0 || size.y <= 0) continue;
      Triangle(low, low + 1, high);
      Triangle(low, high, low + 4);
    }
  }
  Surround(firstCorner);
}

// ---------------------------------------------------------------------------------------------- graphics

void Graphic::OnAttach() { GetObject()->GetOrAdd<Rect>()->graphic_ = this; }

void Graphic::OnEnable() { ContentChanged(); }
void Graphic::OnDisable() { ContentChanged(); }

void Graphic::Changed() {
  stale_ = true;
  // The mark is set even while the object is inactive, so the old mesh is not taken for a current
  // one later.
  if (GetObject()->IsActiveInHierarchy()) GetRect().Redraw();
}

void Graphic::ContentChanged() {
  Changed();
  Layout::Changed(GetRect());
}

void Graphic::SetColor(Color color) {
  if (color_ == color) return;
  color_ = color;
  Changed();
}

void Graphic::Wear(std::optional<Color> color) {
  if (worn_ == color) return;
  worn_ = color;
  Changed();
}

void Graphic::SetMaterial(Material* material) {
  material_ = material;
  Changed();
}

}  // namespace engine
