#pragma once
#include "engine/render/texture.h"
#include "engine/ui/rect.h"

namespace engine {

// Hides everything below its element that lies outside of it. Pointers do not reach it there either.
class Clip final : public Component {
 public:
  COMPONENT_TYPE(Clip)

  // Cuts further inside; negative edges cut further outside.
  void SetPadding(Edges padding);
  Edges Padding() const { return padding_; }
  // Whether a world point on its plane is inside.
  bool Shows(glm::vec3 point) const;

 private:
  friend class Canvas;
  void OnAttach() override;
  void OnEnable() override;
  void OnDisable() override;
  // What stays visible, in the element's own space and in another one.
  Box Area() const;
  Box AreaIn(const glm::mat4& space) const;

  Edges padding_;
};

}  // namespace engine
