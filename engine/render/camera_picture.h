#pragma once
// What a camera keeps of its picture from frame to frame. Only for Camera.
#include <memory>
#include <vector>

#include "engine/render/camera.h"
#include "engine/render/shape.h"

namespace engine {

class Renderer;
class SpriteMask;

class CameraPicture {
 public:
  // Draws what the camera sees.
  // The lists of the last frame serve again as long as nothing visible has changed.
  void Draw(const Camera& camera);
  // Hands the finished picture to the camera's effects and puts the result in its place.
  void ApplyEffects(const Camera& camera, Surface& surface, glm::ivec4 part);

 private:
  // A shape of ours or a guest, and what decides when it is drawn.
  struct Item {
    int layer, order;
    long farness;  // in thousandths of a unit, so that rounding errors decide nothing
    const Renderer* renderer;
    int guest;
  };
  // From back to front. The masks are no items.
  std::vector<Item> Items(const Camera& camera, std::vector<const SpriteMask*>& masks) const;
  void Build(const Camera& camera);
  void Add(const Renderer& renderer, const std::vector<const SpriteMask*>& masks);
  // The last part, if it is ours, or else a new one.
  DrawList& OwnList();
  void ChangeMask(DrawList& list, std::vector<const SpriteMask*> next);

  // Lists of our own and of guests, from back to front.
  struct Part {
    std::unique_ptr<DrawList> own;
    int guest = -1;
  };
  std::vector<Part> parts_;
  std::vector<std::unique_ptr<DrawList>> spare_;  // used again, with the memory they have
  std::vector<Camera::Guest> guests_, newGuests_;
  unsigned version_ = 0;
  LayerMask layers_;
  glm::vec3 direction_{0};
  std::vector<const SpriteMask*> raised_;

  std::unique_ptr<Surface> finished_, changed_;
};

}  // namespace engine
