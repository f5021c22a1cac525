#pragma once
// Sprites that fly: sparkles, petals, coins.
#include <glm/mat4x4.hpp>
#include <glm/vec2.hpp>
#include <random>
#include <vector>

#include "engine/render/draw_list.h"

namespace engine {

// The settings of a burst, a stream or a loop, and the particles that are alive. Renderers in a scene and
// elements of the interface both build on it. Pairs of numbers are the lowest and the highest value; each
// particle has its own between them. Lengths are in units of whoever draws it.
struct ParticleFlow {
  Ref<Sprite> sprite;
  int burst = 0;       // so many at the start, and at the start of each round
  float rate = 0;      // so many a second
  float duration = 1;  // how long new ones appear, in seconds
  bool loop = false;   // then a new round begins
  bool playOnEnable = true;
  glm::vec2 area{0, 0};     // they start in a rectangle of this size
  glm::vec2 life{1, 1};     // seconds
  glm::vec2 speed{1, 1};    // units a second
  float direction = 90;     // degrees, counter-clockwise from the right
  float spread = 360;       // degrees from one end to the other
  glm::vec2 gravity{0, 0};  // units a second, each second
  float drag = 0;           // the part of its speed that is lost each second
  glm::vec2 scale{1, 1};    // of the sprite
  float endScale = 1;       // times its own scale, at the end of its life
  glm::vec2 angle{0, 0};    // degrees at the start
  glm::vec2 spin{0, 0};     // degrees a second
  Color color, otherColor;  // each particle's colour lies between the two
  float fade = 0.3f;        // the last part of its life, in which it vanishes

  void Play();
  // Nothing new appears; what flies goes on to its end.
  void Stop() { playing_ = false; }
  void Clear();
  // New ones appear, or some are still flying.
  bool IsAlive() const { return playing_ || !particles_.empty(); }
  int Count() const { return static_cast<int>(particles_.size()); }

  void Step(float seconds);
  // Writes the particles with their texture's coordinates. The sprite's units are multiplied with a factor,
  // the result is brought to the list's space with a matrix.
  void Write(std::vector<Vertex>& vertices, std::vector<std::uint32_t>& indices, const glm::mat4& place,
             float factor = 1) const;

 private:
  struct Particle {
    glm::vec2 position, velocity;
    float age, life, scale, angle, spin, mix;
  };
  void Emit(int count);
  float Between(glm::vec2 range);

  std::vector<Particle> particles_;
  // Its own: what flies across the screen must not change the game's luck.
  std::minstd_rand chance_{1};
  bool playing_ = false;
  float time_ = 0, due_ = 0;
};

// The fields that layouts may fill.
#define PARTICLE_FIELDS                                                                                   \
  sprite, burst, rate, duration, loop, playOnEnable, area, life, speed, direction, spread, gravity, drag, \
      scale, endScale, angle, spin, color, otherColor, fade

}  // namespace engine
