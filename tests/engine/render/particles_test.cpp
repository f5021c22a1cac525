/*
 * Steps particle flows at 60 frames a second and counts the particles alive.
 */
#include <gtest/gtest.h>

#include "engine/render/particle_flow.h"

namespace engine {
namespace {

int CountAfter(ParticleFlow& flow, float seconds) {
  for (int i = 0; i < std::lround(seconds * 60); ++i) flow.Step(1 / 60.0f);
  return flow.Count();
}

TEST(ParticlesTest, BurstStreamAndLoop) {
  ParticleFlow burst;
  burst.burst = 20;
  burst.life = {0.5f, 0.9f};
  burst.Play();
  // 0.4 seconds is less than the shortest life, 1.1 in total more than the longest.
  EXPECT_EQ(CountAfter(burst, 0.4f), 20);
  EXPECT_EQ(CountAfter(burst, 0.7f), 0);
  EXPECT_FALSE(burst.IsAlive());

  ParticleFlow stream;
  stream.rate = 10;
  stream.duration = 2;
  stream.life = {100, 100};
  stream.Play();
  EXPECT_NEAR(CountAfter(stream, 1), 10, 1);
  EXPECT_NEAR(CountAfter(stream, 5), 20, 1);

  ParticleFlow loop;
  loop.burst = 5;
  loop.loop = true;
  loop.life = {100, 100};
  loop.Play();
  // Bursts at 0, 1 and 2 seconds make 15; stopping prevents more but keeps these.
  EXPECT_EQ(CountAfter(loop, 2.5f), 15);
  loop.Stop();
  EXPECT_EQ(CountAfter(loop, 2.5f), 15);
}

}  // namespace
}  // namespace engine
