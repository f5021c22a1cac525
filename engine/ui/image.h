#pragma once
// Pictures and coloured shapes of the interface.
#include "engine/ui/graphic.h"
#include "engine/ui/layout.h"

namespace engine {

enum class ImageType {
  Auto,    // sliced when the sprite has slices, else simple
  Simple,  // stretched over the element
  Sliced,  // corners keep their size, edges and middle are stretched
  Tiled,   // repeated from the lower left
  Filled,  // only a part is shown
};
DESCRIBE_ENUM(ImageType, Auto, Simple, Sliced, Tiled, Filled)

// Horizontal fills from the left, Vertical from below, Radial clockwise from the top.
enum class FillMethod { Horizontal, Vertical, Radial };
DESCRIBE_ENUM(FillMethod, Horizontal, Vertical, Radial)

// Shows a sprite, or without one a plain rectangle. Interface pictures are drawn for a canvas 1080 wide: at
// their own size one pixel of them is one pixel there.
class Image final : public Graphic {
 public:
  COMPONENT_TYPE(Image)

  Sprite* GetSprite() const { return sprite_.Get(); }
  void SetSprite(Sprite* sprite);
  // Shows another sprite for a while, as on a pressed button; null: its own again.
  void Wear(Sprite* sprite);
  const Sprite* ShownSprite() const { return wornSprite_ ? wornSprite_.Get() : sprite_.Get(); }
  using Graphic::Wear;
  ImageType Type() const { return type_; }
  void SetType(ImageType type);
  void SetFillMethod(FillMethod method, bool reversed = false);

  // How much of a filled image is shown, from 0 to 1.
  float Fill() const { return fill_; }
  void SetFill(float fill);

  // The colour of the lower edge; the plain colour is that of the upper edge.
  void SetGradient(Color lower);
  // A stripe of light over the picture, from left (0) to right (1); outside of that it cannot be seen.
  float Shine() const { return shine_; }
  void SetShine(float place);

  // The picture's own size, in interface units.
  glm::vec2 NativeSize() const;
  void SetNativeSize() { GetRect().SetSize(NativeSize()); }

  LayoutSize Wanted(int axis) const override;

 private:
  static constexpr Color none{0, 0, 0, -1};
  struct Paint;
  void Build(Mesh& mesh) override;
  void BuildSliced(Mesh& mesh, const Paint& paint, const Sprite& sprite) const;
  void BuildTiled(Mesh& mesh, const Paint& paint, const Sprite& sprite) const;
  void BuildFilled(Mesh& mesh, const Paint& paint, const Sprite* sprite) const;
  void AddShine(Mesh& mesh, const Box& place) const;

  Ref<Sprite> sprite_, wornSprite_;
  ImageType type_ = ImageType::Auto;
  FillMethod fillMethod_ = FillMethod::Horizontal;
  bool fillReversed_ = false;
  bool keepAspect_ = false;  // fits the picture into the element without distortion
  float fill_ = 1, shine_ = -1;
  Color gradient_ = none;
  float sliceScale_ = 1;  // smaller: finer corners
};

// Shows a whole texture as it is: a camera's picture, a video, a photo.
class Picture final : public Graphic {
 public:
  COMPONENT_TYPE(Picture)

  Texture* GetTexture() const { return texture_.Get(); }
  void SetTexture(Texture* texture);
  // The shown part, in fractions of the texture from its lower left.
  void SetPart(Box part);

 private:
  void Build(Mesh& mesh) override;
  Ref<Texture> texture_;
  glm::vec2 partMin_{0}, partMax_{1};
};

}  // namespace engine
