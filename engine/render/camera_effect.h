#pragma once
// Changes to a camera's finished picture: filters, comparisons.
#include "engine/object/component.h"
#include "engine/render/material.h"
#include "engine/render/surface.h"

namespace engine {

// Draws a picture into the whole of a surface, through a material or as it is. The part that is seen starts
// at an offset and has a size, both in fractions of the picture from its lower left.
void DrawPicture(Texture& picture, Surface& into, Material* material = nullptr, glm::vec2 size = {1, 1},
                 glm::vec2 offset = {0, 0});

// Base of components beside a camera that change its picture. Several work one after the other.
class CameraEffect : public Component {
 public:
  // Draws into the result, which has the same size. What is not drawn there is lost.
  virtual void OnPicture(Texture& picture, Surface& result) = 0;
  // While it has nothing to change, the picture is not handed to it, which spares two copies a frame.
  virtual bool ChangesPicture() const { return true; }
};

// Passes the picture through a filter, then through a material that can show both versions side by side: it
// finds the first picture as "_OriginalTexture".
class PictureFilter final : public CameraEffect {
 public:
  COMPONENT_TYPE(PictureFilter)
  Ref<Material> filter;   // none: the picture stays as it is
  Ref<Material> combine;  // none: the filtered picture is shown alone
  void OnPicture(Texture& picture, Surface& result) override;

 private:
  std::unique_ptr<Surface> filtered_;
};

}  // namespace engine
