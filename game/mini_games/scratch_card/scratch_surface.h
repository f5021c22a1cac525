#pragma once
// Foil that comes off under the finger. It shows itself in the Picture of its object.
#include <memory>
#include <optional>

#include "engine/render/texture.h"
#include "engine/ui/pointer.h"

class ScratchSurface : public engine::PointerTarget {
 public:
  COMPONENT_TYPE(ScratchSurface)
  engine::Ref<engine::Texture> cover;  // the foil's picture, as a resource
  float brushRadius = 60;              // in pixels of that picture

  // After each stroke that took something off: the share that is gone, from 0 to 1.
  engine::Event<float> OnProgress;
  bool IsClearAt(glm::vec3 world) const;

  unsigned Takes() const override { return Clicks | Drags; }
  void OnPress(const engine::Pointer& pointer) override;
  void OnDrag(const engine::Pointer& pointer) override;

 private:
  void OnCreate() override;
  void Take(engine::Pixels foil);
  glm::vec2 PixelAt(glm::vec3 world) const;
  glm::vec2 PixelUnder(const engine::Pointer& pointer) const;
  void Erase(glm::vec2 from, glm::vec2 to);

  engine::Pixels foil_;  // empty until it can be scratched
  std::unique_ptr<engine::Texture> texture_;
  std::int64_t whole_ = 0, erased_ = 0;  // sums of opacity
  int finger_ = 0;                       // that came down last
  glm::vec2 last_{0};                    // where it was
};
