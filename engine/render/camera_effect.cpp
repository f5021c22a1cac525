/*
 * Draws a picture as one quad over a whole surface, and builds on that a filter of one or two
 * passes. With both materials set, the filtered picture goes to a surface in between, which the
 * combining material then reads beside the untouched one.
 */
#include "engine/render/camera_effect.h"

#include "engine/render/draw_list.h"

namespace engine {

void DrawPicture(Texture& picture, Surface& into, Material* material, glm::vec2 size, glm::vec2 offset) {
  KeepSurface keep;
  static DrawList& list = *new DrawList;
  list.Clear();
  glm::vec2 low = offset, high = offset + size;
  list.Use(&picture, material);
  // The offset counts from the lower left but v from the top, hence 1 - y.
  list.Quad({{-1, -1, 0}, {1, -1, 0}, {1, 1, 0}, {-1, 1, 0}},
            {{low.x, 1 - low.y}, {high.x, 1 - low.y}, {high.x, 1 - high.y}, {low.x, 1 - high.y}},
            0xffffffffu);
  into.Use();
  into.Clear({0, 0, 0, 0});
  Draw(list, glm::mat4(1));
}

COMPONENT(PictureFilter, (filter, combine), ())

void PictureFilter::OnPicture(Texture& picture, Surface& result) {
  if (!combine) return DrawPicture(picture, result, filter.Get());
  if (!filter) {
    combine->Set("_OriginalTexture", &picture);
    return DrawPicture(picture, result, combine.Get());
  }
  // Kept between frames and made anew only when the size changes.
  if (!filtered_ || filtered_->Size() != result.Size())
    filtered_ = std::make_unique<Surface>(result.Size().x, result.Size().y, "filtered picture");
  DrawPicture(picture, *filtered_, filter.Get());
  combine->Set("_OriginalTexture", &picture);
  DrawPicture(filtered_->Picture(), result, combine.Get());
}

}  // namespace engine
