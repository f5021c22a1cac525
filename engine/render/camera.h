#pragma once
// Cameras show the scene's renderers.
#include <functional>
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <memory>
#include <vector>

#include "engine/object/component.h"
#include "engine/object/layers.h"
#include "engine/render/draw_list.h"
#include "engine/render/surface.h"

namespace engine {

class CameraPicture;

// Looks from its object along the z axis. All fields may be changed at any time.
class Camera final : public Component {
 public:
  COMPONENT_TYPE(Camera)
  Camera();
  ~Camera() override;

  bool orthographic = true;
  // Orthographic: half of the height it sees, in units.
  float size = 5;
  // Perspective: the angle from the lower to the upper edge, in degrees.
  float fieldOfView = 60;
  // Nothing nearer or farther is seen, in units.
  float nearest = 0.3f, farthest = 1000;

  // Cameras are drawn from the lowest depth to the highest.
  float depth = 0;
  // Its part of the picture, in fractions from the lower left. Without width or height nothing is drawn.
  glm::vec2 viewPosition{0, 0}, viewSize{1, 1};
  // Objects of other layers are not seen.
  LayerMask layers;
  // Fills its part with a colour first; otherwise it draws over the cameras before it.
  bool clears = true;
  Color background{0, 0, 0, 1};

  // Draws into a picture of its own instead of the screen. Whoever made the surface keeps it.
  void SetTarget(Surface* surface) { target_ = surface; }
  Surface* Target() const { return target_.Get(); }

  // From the world to -1..1 from left to right and from bottom to top.
  glm::mat4 ViewProjection() const;
  // Width by height of what it sees.
  float Aspect() const;
  // Half of the height that it sees at a distance, in units.
  float HalfHeightAt(float distance) const;
  // The size of its part of the picture, in pixels.
  glm::vec2 SizeInPixels() const;
  // A point of the world in pixels of its target, from the lower left; z is the distance along its view.
  glm::vec3 WorldToScreen(const glm::vec3& point) const;
  glm::vec3 ScreenToWorld(const glm::vec3& point) const;

  // Draws its picture now, whether it is enabled or not.
  void Render();
  // Draws its picture apart from the screen and reads it. Without a size it is as large as its target.
  Pixels TakePicture(int width = 0, int height = 0);

  // The enabled camera of the lowest depth that shows the screen, or none.
  static Camera* Main();
  // The enabled ones, in their order of drawing.
  static const std::vector<Camera*>& InOrder();
  // Draws them all. The main loop calls it between Screen::Begin and the interface.
  static void DrawAll();

  // A list that is drawn among the renderers by its order, such as a canvas in front of a camera.
  struct Guest {
    const DrawList* list;
    glm::mat4 place{1};  // from the list's space to the world
    std::string_view sortingLayer;
    int sortingOrder = 0;
    float distance = 0;
    bool operator==(const Guest&) const = default;
  };
  // Adds the guests of a camera; the interface sets it.
  static inline std::function<void(const Camera&, std::vector<Guest>&)> addGuests;

 private:
  glm::ivec2 TargetSize() const;
  glm::mat4 Place() const;
  void OnEnable() override;
  void OnDisable() override;

  Ref<Surface> target_;
  std::unique_ptr<CameraPicture> picture_;
};

}  // namespace engine
