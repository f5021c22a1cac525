#pragma once
// What stands in a scene and has a shape there: renderers and masks.
#include <glm/vec3.hpp>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "engine/object/layers.h"
#include "engine/render/draw_list.h"

namespace engine {

// A box in the world by its lowest and highest corner.
struct Bounds {
  glm::vec3 low{0}, high{0};
  glm::vec3 Size() const { return high - low; }
  glm::vec3 Center() const { return (low + high) * 0.5f; }
  // Touching counts.
  bool Overlaps(const Bounds& other) const;
};

// Sorting layers from back to front. Within one, the order of the renderers counts.
struct SortingLayers {
  static void Set(std::vector<std::string> names);
  // Unknown names, and the empty one, are "Default", which is at the back unless it was set elsewhere.
  static int Rank(std::string_view name);
};

// Base of renderers and masks. Their fields are plain and may be changed at any time: cameras notice.
class Shape : public Component {
 public:
  void OnEnable() override;
  void OnDisable() override;

  // The box around it in the world. At the object's place when there is nothing to see.
  Bounds WorldBounds();

  // Those that are active, in the order in which they were made.
  static const std::vector<Shape*>& All();
  // Brings all of them up to date. The number stays the same until something visible changes.
  static unsigned Refresh();

 protected:
  // Compares the fields with those of the last call. When they changed, or the object has moved, writes the
  // triangles anew, in the world's space, and answers true.
  virtual bool Renew(bool moved) = 0;

  std::vector<Vertex> vertices_;
  std::vector<std::uint32_t> indices_;
  Ref<Texture> texture_;

 private:
  friend class CameraPicture;
  bool Update();

  unsigned serial_ = 0, place_ = 0;
  int layer_ = 0;
};

enum class MaskInteraction { None, VisibleInside, VisibleOutside };
DESCRIBE_ENUM(MaskInteraction, None, VisibleInside, VisibleOutside)

// Base of what cameras show.
class Renderer : public Shape {
 public:
  static const TypeInfo& FieldsOf();

  // Higher orders are drawn later, thus in front; of equal ones those nearer to the camera.
  std::string sortingLayer;
  int sortingOrder = 0;
  // What the masks do that cover its order: see SpriteMask.
  MaskInteraction maskInteraction = MaskInteraction::None;
  // None: pictures as they are.
  Ref<Material> material;

 protected:
  bool Renew(bool moved) final;
  virtual bool RenewShape(bool moved) = 0;

 private:
  friend class CameraPicture;
  struct Look {
    std::string layer;
    int order = 0;
    MaskInteraction mask = MaskInteraction::None;
    Ref<Material> material;
  } seen_;
};

}  // namespace engine
