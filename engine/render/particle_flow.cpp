/*
 * Keeps a pool of flying particles and turns them into quads. Play and Step add new ones through
 * Emit; Step also moves them and drops those whose life is over. Positions stay in the flow's own
 * space until Write applies the matrix.
 */
#include "engine/render/particle_flow.h"

#include <algorithm>
#include <cmath>
#include <glm/trigonometric.hpp>

#include "engine/render/sprite_renderer.h"

namespace engine {

float ParticleFlow::Between(glm::vec2 range) {
  return std::uniform_real_distribution<float>(0, 1)(chance_) * (range.y - range.x) + range.x;
}

void ParticleFlow::Play() {
  playing_ = true;
  time_ = due_ = 0;
  Emit(burst);
}

void ParticleFlow::Clear() {
  playing_ = false;
  particles_.clear();
}

void ParticleFlow::Emit(int count) {
  for (int i = 0; i < count; ++i) {
    float way = glm::radians(direction + Between({-spread / 2, spread / 2}));
    // A life of at least 0.01 keeps age / life in Write from dividing by zero.
    particles_.push_back({{Between({-area.x / 2, area.x / 2}), Between({-area.y / 2, area.y / 2})},
                          glm::vec2(std::cos(way), std::sin(way)) * Between(speed),
                          0,
                          std::max(Between(life), 0.01f),
                          Between(scale),
                          Between(angle),
                          Between(spin),
                          Between({0, 1})});
  }
}

void ParticleFlow::Step(float seconds) {
  for (Particle& one : particles_) {
    one.age += seconds;
    // The exponential makes the loss independent of the frame's length: a drag of 1 leaves about
    // 37% after a second, in one step or in many.
    one.velocity = (one.velocity + gravity * seconds) * std::exp(-drag * seconds);
    one.position += one.velocity * seconds;
    one.angle += one.spin * seconds;
  }
  std::erase_if(particles_, [](const Particle& one) { return one.age >= one.life; });
  if (!playing_) return;
  // Only the part before the end counts: at 0.9 of 1 second, a step of 0.3 gives 0.1.
  float left = std::min(seconds, std::max(duration, 0.01f) - time_);
  time_ += seconds;
  due_ += left * rate;
  Emit(static_cast<int>(due_));
  // The fraction waits for the next step: at 30 a second, steps of 0.016 add 0.48 each, so the
  // third reaches 1.44, emits one and keeps 0.44.
  due_ -= std::floor(due_);
  if (time_ < duration) return;
  if (loop) {
    time_ = 0;
    Emit(burst);
  } else {
    playing_ = false;
  }
}

void ParticleFlow::Write(std::vector<Vertex>& vertices, std::vector<std::uint32_t>& indices,
                         const glm::mat4& place, float factor) const {
  if (!sprite || !sprite->texture) return;
  SpriteCorners corners(*sprite);
  for (const Particle& one : particles_) {
    float passed = one.age / one.life;
    float grown = one.scale * glm::mix(1.0f, endScale, passed) * factor;
    glm::vec2 right = glm::vec2(std::cos(glm::radians(one.angle)), std::sin(glm::radians(one.angle))) * grown;
    Color tint{glm::mix(color.r, otherColor.r, one.mix), glm::mix(color.g, otherColor.g, one.mix),
               glm::mix(color.b, otherColor.b, one.mix), glm::mix(color.a, otherColor.a, one.mix)};
    // With a fade of 0.3, a particle at 0.85 of its life has half its alpha. Premultiplied needs
    // the final alpha, so this comes first.
    if (fade > 0) tint.a *= std::min(1.0f, (1 - passed) / fade);
    std::uint32_t first = static_cast<std::uint32_t>(vertices.size()), parts = tint.Premultiplied();
    for (int i = 0; i < 4; ++i) {
      glm::vec2 at =
          one.position + right * corners.place[i].x + glm::vec2(-right.y, right.x) * corners.place[i].y;
      vertices.push_back({glm::vec3(place * glm::vec4(at, 0, 1)), corners.uv[i], parts});
    }
    for (std::uint32_t corner : {0, 1, 2, 0, 2, 3}) indices.push_back(first + corner);
  }
}

}  // namespace engine
