#pragma once
// Triangles with what they are drawn with. Canvases and cameras fill lists and keep them until something changes.
#include <cstdint>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <vector>

#include "engine/render/texture.h"

namespace engine {

class Material;

struct Vertex {
  glm::vec3 position;
  glm::vec2 uv;         // in fractions of the texture, from its upper left
  std::uint32_t color;  // premultiplied, red in the lowest byte
};

// Indices that share a texture, a material and a clipping rectangle.
struct DrawBatch {
  Ref<Texture> texture;    // none: plain colour
  Ref<Material> material;  // none: the plain one
  glm::vec4 clip{-1e9f, -1e9f, 1e9f, 1e9f};  // left, bottom, right, top in the list's own space
  std::uint32_t first = 0, count = 0;
};

class DrawList {
 public:
  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> indices;
  std::vector<DrawBatch> batches;
  // Grows with every change, so that the device's copy is renewed only then.
  unsigned version = 0;

  void Clear();
  // Joins the last batch where everything is the same, or opens a new one. Draw calls are what costs.
  void Use(Texture* texture, Material* material = nullptr, const glm::vec4& clip = {-1e9f, -1e9f, 1e9f, 1e9f});
  // Corners in the order lower left, lower right, upper right, upper left.
  void Quad(const glm::vec3 (&corners)[4], const glm::vec2 (&uv)[4], const std::uint32_t (&colors)[4]);
  void Quad(const glm::vec3 (&corners)[4], const glm::vec2 (&uv)[4], std::uint32_t color);
  void Triangles(const std::vector<Vertex>& corners, const std::vector<std::uint32_t>& order);
};

// Draws a list with a projection; the renderer keeps its buffers by the list's address and version.
void Draw(const DrawList& list, const glm::mat4& projection);

}  // namespace engine
