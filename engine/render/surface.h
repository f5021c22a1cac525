#pragma once
// Pictures that are drawn into.
#include <glm/vec2.hpp>
#include <memory>
#include <string>

#include "engine/render/texture.h"

namespace engine {

// A picture that cameras and canvases draw into. Its texture can be shown like any other.
//
//   Surface photo(300, 400, "photo");
//   photo.Use();
//   Surface::Clear(Color{0, 0, 0, 0});
//   Draw(list, projection);
//   Pixels pixels = photo.Read();
class Surface : public Referable {
 public:
  Surface(int width, int height, std::string name);
  explicit Surface(std::unique_ptr<Texture> blank) : texture_(std::move(blank)) {}
  ~Surface() override;

  Texture& Picture() const { return *texture_; }
  glm::ivec2 Size() const { return {texture_->width, texture_->height}; }

  // From now on everything is drawn into it, or into a part of it, in pixels from its upper left.
  void Use();
  void Use(int x, int y, int width, int height);
  // The one in use; null before the first.
  static Surface* Current();

  // Fills the part in use with a colour.
  void Clear(Color color);
  // What was drawn into it.
  Pixels Read();
  // Copies what fits of another one, from a place there to a place here, in pixels from the upper left.
  void CopyFrom(Surface& other, glm::ivec2 from, glm::ivec2 to);
  // Fills the window with it.
  void Show();

  // The picture of its masks, see Mask. Draw fills it.
  Surface& Masks();

 private:
  std::unique_ptr<Texture> texture_;
  std::unique_ptr<Surface> masks_;
  unsigned frameBuffer_ = 0;
};

// Goes back to the surface that was in use, with its part, at the end of the scope.
class KeepSurface {
 public:
  KeepSurface();
  ~KeepSurface();
  KeepSurface(const KeepSurface&) = delete;

 private:
  Ref<Surface> surface_;
  int part_[4];
};

}  // namespace engine
