#pragma once
// Particles in the interface.
#include "engine/render/particle_flow.h"
#include "engine/ui/graphic.h"

namespace engine {

// Sprites that fly from the middle of an interface element: see ParticleFlow for what can be set. Lengths are
// in interface units; a sprite is as large as in an image of its native size.
class ParticleImage final : public Graphic, public ParticleFlow {
 public:
  COMPONENT_TYPE(ParticleImage)
  ParticleImage() { pointer_ = false; }
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void Build(Mesh& mesh) override;
};

}  // namespace engine
