/*
 * Steps the flow on updates and has its quads rebuilt in world space after a step or a move.
 */
#include "engine/render/particle_system.h"

#include "engine/time/clock.h"

namespace engine {

COMPONENT_DERIVED(ParticleSystem, Renderer, (PARTICLE_FIELDS), (Play, Stop))

void ParticleSystem::OnEnable() {
  Renderer::OnEnable();
  if (playOnEnable) Play();
}

void ParticleSystem::OnDisable() {
  Renderer::OnDisable();
  Clear();
}

void ParticleSystem::OnUpdate() {
  // Quads left over from the last particles call for one more step, so that RenewShape empties the
  // lists.
  if (!IsAlive() && indices_.empty()) return;
  Step(Time::Delta());
  stepped_ = true;
}

bool ParticleSystem::RenewShape(bool moved) {
  if (!moved && !stepped_) return false;
  stepped_ = false;
  vertices_.clear();
  indices_.clear();
  Write(vertices_, indices_, GetObject()->WorldMatrix());
  texture_ = sprite ? sprite->texture : nullptr;
  return true;
}

}  // namespace engine
