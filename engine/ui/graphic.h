#pragma once
// What can be seen of an interface element.
#include <glm/vec2.hpp>
#include <optional>
#include <vector>

#include "engine/core/values.h"
#include "engine/render/material.h"
#include "engine/render/texture.h"
#include "engine/ui/layout.h"

namespace engine {

// Triangles of one element in its own space. The canvas moves them to their place and joins them with others.
class Mesh {
 public:
  struct Corner {
    glm::vec2 position, uv;
    std::uint32_t color;  // premultiplied
  };
  // Indices that share a texture and a material.
  struct Part {
    Ref<Texture> texture;  // none: plain colour
    Ref<Material> material;
    bool pictured;  // it had a texture: when that is gone, nothing is drawn in its place
    std::uint32_t first, count;
  };
  std::vector<Corner> corners;
  std::vector<std::uint32_t> indices;
  std::vector<Part> parts;
  Box bounds;  // of all corners
  // Pixels of the screen for one unit, for pictures that are made to measure.
  float pixelsPerUnit = 1;
  // A point that has to lie on a whole pixel while the element stands upright: it keeps text sharp.
  std::optional<glm::vec2> pixelAnchor;

  void Clear();
  // What follows is drawn with these.
  void Use(Texture* texture, Material* material = nullptr);
  // Colours in the order lower left, lower right, upper right, upper left. The picture part is given by its
  // lower left and its upper right corner.
  void Quad(const Box& place, const Box& uv, const std::uint32_t (&colors)[4]);
  void Quad(const Box& place, const Box& uv, std::uint32_t color) {
    Quad(place, uv, {color, color, color, color});
  }
  // Any convex shape; its corners were added since this many were there.
  void Fan(std::uint32_t firstCorner);
  // Nine cells between 16 corners that were added row by row, from the lower left. Those without a size are
  // left out.
  void Net(std::uint32_t firstCorner);

 private:
  void Triangle(std::uint32_t a, std::uint32_t b, std::uint32_t c);
  void Surround(std::uint32_t firstCorner);
};

// Base of images and labels. An object shows one of them at most.
class Graphic : public Component {
 public:
  COMPONENT_TYPE(Graphic)

  Color GetColor() const { return color_; }
  void SetColor(Color color);
  void SetAlpha(float alpha) { SetColor(color_.WithAlpha(alpha)); }
  // Shows another colour for a while, as on a disabled button; its own colour stays what it is.
  void Wear(std::optional<Color> color);

  // Whether it stops the pointer from reaching what lies behind.
  bool TakesPointer() const { return pointer_; }
  void SetTakesPointer(bool takes) { pointer_ = takes; }

  // Draws with another material; none: the plain one.
  void SetMaterial(Material* material);

  Rect& GetRect() const { return *GetObject()->GetRect(); }
  // What it asks of the layout.
  virtual LayoutSize Wanted(int) const { return {}; }

 protected:
  // Fills the mesh for the element's present area. Called only after a change.
  virtual void Build(Mesh& mesh) = 0;
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // The look changed: the mesh is built again before the next drawing.
  void Changed();
  // The content changed, and perhaps the size that it wants.
  void ContentChanged();
  // The colour to draw with.
  const Color& ShownColor() const { return worn_ ? *worn_ : color_; }

  Color color_;
  bool pointer_ = true;
  Ref<Material> material_;

 private:
  friend struct CanvasWriter;
  std::optional<Color> worn_;
  Mesh mesh_;
  Box builtFor_{{0, 0}, {-1, -1}};
  bool stale_ = true;
};

}  // namespace engine
