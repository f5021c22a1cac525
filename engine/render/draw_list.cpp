/*
 * Collects triangles for Draw. Use opens a batch that starts at the present end of the indices;
 * Quad and Triangles then append to the vectors and lengthen that last batch. Clear, Quad and
 * Triangles raise the version, which makes Draw renew its copy. Use does not, since a batch
 * without indices draws nothing.
 */
#include "engine/render/draw_list.h"

namespace engine {

void DrawList::Clear() {
  vertices.clear();
  indices.clear();
  batches.clear();
  ++version;
}

void DrawList::Use(Texture* texture, Material* material, const ClipBox& clip, Mask mask) {
  if (!batches.empty()) {
    DrawBatch& last = batches.back();
    bool same =
        last.texture == texture && last.material == material && last.clip == clip && last.mask == mask;
    if (same) return;
    // Nothing was added since the last Use, so its batch goes. The new one is not compared with
    // the batch before that, even where both match.
    if (last.count == 0) batches.pop_back();
  }
  batches.push_back({texture, material, clip, mask, static_cast<std::uint32_t>(indices.size()), 0});
}

void DrawList::Quad(const glm::vec3 (&corners)[4], const glm::vec2 (&uv)[4],
                    const std::uint32_t (&colors)[4]) {
  if (batches.empty()) Use(nullptr);
  auto first = static_cast<std::uint32_t>(vertices.size());
  for (int i = 0; i < 4; ++i) vertices.push_back({corners[i], uv[i], colors[i]});
  for (std::uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
  batches.back().count += 6;
  ++version;
}

void DrawList::Quad(const glm::vec3 (&corners)[4], const glm::vec2 (&uv)[4], std::uint32_t color) {
  Quad(corners, uv, {color, color, color, color});
}

void DrawList::Triangles(const std::vector<Vertex>& corners, const std::vector<std::uint32_t>& order) {
  if (batches.empty()) Use(nullptr);
  auto first = static_cast<std::uint32_t>(vertices.size());
  vertices.insert(vertices.end(), corners.begin(), corners.end());
  for (std::uint32_t corner : order) indices.push_back(first + corner);
  batches.back().count += static_cast<std::uint32_t>(order.size());
  ++version;
}

}  // namespace engine
