/*
 * Taps through the ByteBufferTest scene and checks that a second Create changes nothing: the used
 * share of the buffer and the number of sprites stay as the first Create left them.
 */
#include <gtest/gtest.h>

#include "engine/render/sprite_renderer.h"
#include "engine/testing/playtest.h"
#include "game/foundation/library/byte_buffer.h"

using namespace engine;

TEST(ByteBufferScreen, ShowsEachSampleOnceAndReadsItOnce) {
  Playtest game("ByteBufferTest");
  for (const char* button : {"Size", "Init", "Create"}) game.Tap(button);
  const float used = ByteBuffer::UsedPercent();
  const auto count = game.Find("Sprites").Children().size();
  EXPECT_GT(used, 0);

  game.Tap("Create");
  EXPECT_EQ(ByteBuffer::UsedPercent(), used);
  EXPECT_EQ(game.Find("Sprites").Children().size(), count);
  EXPECT_TRUE(game.Find("Sprites/play").Get<SpriteRenderer>()->sprite);
  EXPECT_EQ(game.Errors(), "");
}
