#pragma once
#include "engine/render/texture.h"
#include "engine/ui/rect.h"

namespace engine {

// Hides everything below its element that lies outside of its rectangle, or of the shape of its image.
// Pointers do not reach what is outside of the rectangle.
class Clip final : public Component {
 public:
  COMPONENT_TYPE(Clip)

  // Cuts further inside; negative edges cut further outside.
  void SetPadding(Edges padding);
  Edges Padding() const { return padding_; }
  // Cuts along the edge of the element's image, which may itself be hidden. Such an edge is not smooth.
  void SetShaped(bool shaped, bool showShape = true);
  bool IsShaped() const { return shaped_; }
  bool ShowsShape() const { return showShape_; }
  // Whether a world point on its plane is inside.
  bool Shows(glm::vec3 point) const;

 private:
  friend struct CanvasWriter;
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // What stays visible, in the element's own space and in another one.
  Box Area() const;
  Box AreaIn(const glm::mat4& space) const;

  Edges padding_;
  bool shaped_ = false, showShape_ = true;
};

}  // namespace engine
