#pragma once
// What the tests of the profile share.
#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <vector>

#include "engine/files/files.h"
#include "engine/scene/scenes.h"
#include "engine/testing/playtest.h"
#include "game/gamedata/look/profile_folders.h"
#include "platform/share/share_sheet.h"

namespace album {

inline engine::Bytes Png(int width, int height) {
  engine::Pixels pixels = engine::Pixels::Blank(width, height);
  std::ranges::fill(pixels.rgba, 255);
  return pixels.EncodePng();
}

// Leaves a picture as a finished level does, and answers its path.
inline std::string Keep(GameMode mode, int levelId, int stars = 7, int width = 640) {
  const std::string path = fmt::format("{0}MVLB_{1}_{2}_{1}.png.bytes", ProfilePath(mode), levelId, stars);
  engine::Files::Write(path, Png(width, 16));
  return path;
}

// By the portrait of the screen that is open.
inline void Open(engine::Playtest& game) {
  game.Tap("Profile");
  game.WaitFor([] { return engine::Scenes::IsOpen("Profile") && !engine::Scenes::IsOpen("Loading"); });
  game.Wait(1.2);
}

// The names of what a grid shows.
inline std::vector<std::string> Shown(const std::string& grid) {
  std::vector<std::string> names;
  for (const engine::Object* child : engine::Player::Find(grid).Children())
    if (child->IsActiveInHierarchy()) names.push_back(child->name);
  return names;
}

inline void TapShowMore(engine::Playtest& game) {
  for (int swipes = 0; swipes < 2; ++swipes) game.DragAt({540, 300}, {540, 1600});
  game.Wait(1);
  game.Tap("ShowMore");
  game.Wait(1.5);
}

// Stands in for the system's share sheet.
struct ShareSheet {
  std::vector<platform::SharedThing> shared;
  ShareSheet() {
    platform::ShowShareSheet = [this](const platform::SharedThing& thing) { shared.push_back(thing); };
  }
};

}  // namespace album
