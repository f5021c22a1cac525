#pragma once
// Particles in a scene.
#include "engine/render/particle_flow.h"
#include "engine/render/shape.h"

namespace engine {

// Sprites that fly from its object: see ParticleFlow for what can be set.
class ParticleSystem final : public Renderer, public ParticleFlow {
 public:
  COMPONENT_TYPE(ParticleSystem)
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  bool RenewShape(bool moved) override;
  bool stepped_ = true;
};

}  // namespace engine
