#include <gtest/gtest.h>

#include <algorithm>
#include <cstdlib>

#include "engine/app/engine.h"
#include "engine/files/files.h"
#include "engine/files/places.h"
#include "engine/render/screen.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"

using namespace engine;

// The one takes the other's place, and nobody should notice.
TEST(LaunchPicture, LooksLikeTheFirstScene) {
  Playtest game;
  Screen::SetSize(540, 960);
  Scenes::Load("Preloader");
  Engine::EndFrame();
  const Pixels scene = game.Look();
  const Pixels launch =
      Pixels::Decode(Files::Read(Places::Shipped("look/launch.jpg")).value_or(Bytes()), "launch");

  // So small that neither the compression nor the progress bar counts.
  const Pixels one = scene.Scaled(9, 16), other = launch.Scaled(9, 16);
  const auto isNear = [](int a, int b) { return std::abs(a - b) < 24; };
  if (std::ranges::equal(one.rgba, other.rgba, isNear)) return;
  const std::string fresh = testing::TempDir() + "launch.jpg";
  Files::Write(fresh, scene.EncodeJpeg(90));
  FAIL() << "The first scene has changed: copy " << fresh << " to assets/look";
}
