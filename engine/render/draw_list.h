#pragma once
// Triangles with what they are drawn with.
// Canvases and cameras fill lists and keep them until something changes.
#include <cstdint>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <memory>
#include <vector>

#include "engine/render/material.h"
#include "engine/render/texture.h"

namespace engine {

struct Vertex {
  glm::vec3 position;
  glm::vec2 uv;         // in fractions of the texture, from its upper left
  std::uint32_t color;  // premultiplied, red in the lowest byte
};

// Masks are levels that are raised where pictures are opaque; their edges are smooth. A mask within a mask
// raises the next level, up to four.
//
//   list.Use(shape, nullptr, clip, {Mask::Raise, 0});     the mask's own quads: they show nothing
//   list.Use(texture, nullptr, clip, {Mask::Inside, 1});  seen only where the mask was raised from 0 to 1
//   list.Use(shape, nullptr, clip, {Mask::Lower, 1});     the mask is over; any quads will do
struct Mask {
  enum Kind : std::uint8_t {
    Ignore,  // seen everywhere
    Inside,  // seen where exactly so many levels are raised: Inside 0 is outside of all masks
    Raise,   // raises this level by one
    Lower,   // takes this level back everywhere
  } kind = Ignore;
  std::uint8_t level = 0;
  // Raise: only what is more opaque than this counts.
  float cut = 0.5f;
  bool operator==(const Mask&) const = default;
};

// Left, bottom, right, top in the list's own space: nothing is seen outside of it.
using ClipBox = glm::vec4;
inline constexpr ClipBox noClip{-1e9f, -1e9f, 1e9f, 1e9f};

// Indices that share a texture, a material, a clipping rectangle and a mask.
struct DrawBatch {
  Ref<Texture> texture;    // none: plain colour
  Ref<Material> material;  // none: the plain one
  ClipBox clip = noClip;
  Mask mask;
  std::uint32_t first = 0, count = 0;
};

class DrawList {
 public:
  DrawList();
  ~DrawList();
  DrawList(DrawList&&) noexcept;
  DrawList& operator=(DrawList&&) noexcept;

  std::vector<Vertex> vertices;
  std::vector<std::uint32_t> indices;
  std::vector<DrawBatch> batches;
  // Grows with every change, so that the device's copy is renewed only then. Whoever writes into the vectors
  // by hand must raise it.
  unsigned version = 0;

  void Clear();
  // What follows is drawn with these. It joins the last batch where everything is the same; and batches that
  // differ in nothing but their textures are drawn together, so the order of textures costs little. New
  // materials, clips and masks are what costs.
  void Use(Texture* texture, Material* material = nullptr, const ClipBox& clip = noClip, Mask mask = {});
  // Corners in the order lower left, lower right, upper right, upper left.
  void Quad(const glm::vec3 (&corners)[4], const glm::vec2 (&uv)[4], const std::uint32_t (&colors)[4]);
  void Quad(const glm::vec3 (&corners)[4], const glm::vec2 (&uv)[4], std::uint32_t color);
  // Any triangles; the order counts from the first of these corners.
  void Triangles(const std::vector<Vertex>& corners, const std::vector<std::uint32_t>& order);

 private:
  friend void Draw(const DrawList& list, const glm::mat4& projection);
  struct DeviceCopy;
  mutable std::unique_ptr<DeviceCopy> copy_;
};

// Draws a list into the surface in use. The projection brings the list's space to -1..1 from left to right
// and from bottom to top.
void Draw(const DrawList& list, const glm::mat4& projection);

// How many draw calls were made since the program's start: tests and benchmarks compare.
unsigned DrawCalls();

}  // namespace engine
