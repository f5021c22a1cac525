#pragma once
// What a camera keeps of its picture from frame to frame. Only for Camera.
#include <memory>
#include <vector>

#include "engine/render/camera.h"
#include "engine/render/shape.h"

namespace engine {

class SpriteMask;

class CameraPicture {
 public:
  // Draws what the camera sees.
  // The lists of the last frame serve again as long as nothing visible has changed.
  void Draw(const Camera& camera);
  // Hands the finished picture to the camera's effects and puts the result in its place.
  void ApplyEffects(const Camera& camera, Surface& surface, glm::ivec4 part);

 private:
  void Build(const Camera& camera);
  void ChangeMask(DrawList& list, std::vector<const SpriteMask*> next);

  // Lists of our own and of guests, from back to front.
  struct Part {
    std::unique_ptr<DrawList> own;
    int guest = -1;
  };
  std::vector<Part> parts_;
  std::vector<Camera::Guest> guests_, newGuests_;
  unsigned version_ = 0;
  LayerMask layers_;
  glm::vec3 direction_{0};
  std::vector<const SpriteMask*> raised_;

  std::unique_ptr<Surface> finished_, changed_;
};

}  // namespace engine
