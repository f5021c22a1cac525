#pragma once
// What the tests of the mini-games share.
#include <set>

#include "engine/ui/rect.h"
#include "game/mini_games/word_connect/game_controller.h"
#include "game/spot_the_difference/play/gameplay_handler.h"
#include "tests/game/economy/player.h"

// From the home screen.
inline void OpenTheHub(engine::Playtest& game) {
  game.Tap("Places/Store");
  game.Wait(0.6);
  game.Drag("Shelves", {0, 700});
  game.Wait(1);
  Open(game, "MoreGames/Games");
}

// A point of an element, in fractions of it from the lower left.
inline glm::vec2 PointOf(const std::string& element, glm::vec2 share) {
  const auto corners = engine::Playtest::Find(element).GetRect()->WorldCorners();
  return glm::mix(glm::vec2(corners[0]), glm::vec2(corners[2]), share);
}

// Each answers the prize that is then shown.
inline Payout::Amounts ShownPrize(engine::Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Reward/Claim"); });
  game.Wait(0.5);
  const auto amount = [&](const char* row) { return game.IsShown(row) ? std::stoi(game.TextOf(row)) : 0; };
  return {amount("Won/InCoins"), amount("Won/InDiamonds")};
}

inline Payout::Amounts Spin(engine::Playtest& game) {
  game.Tap("Invitation/Spin");
  return ShownPrize(game);
}

inline Payout::Amounts Scratch(engine::Playtest& game) {
  for (float y = 0.05f; y < 1; y += 0.13f)
    game.DragAt(PointOf("Foil", {-0.05f, y}), PointOf("Foil", {0.98f, y}), 0.1);  // from beside it
  return ShownPrize(game);
}

// --- The word puzzle ---

inline QorvPlugin::WordConnect::GameController& Controller() {
  return *engine::Object::FindAny<QorvPlugin::WordConnect::GameController>();
}

inline void Spell(engine::Playtest& game, const std::string& word) {
  std::set<engine::Object*> taken;
  glm::vec2 place{0};
  for (char wanted : word)
    for (engine::Object* letter : game.Find("Wheel/Letters").Children()) {
      if (letter->name[0] != wanted || !taken.insert(letter).second) continue;
      place = letter->WorldPosition();
      if (taken.size() == 1) engine::Pointer::Press(0, place);
      else engine::Pointer::Move(0, place);
      game.Frame();
      break;
    }
  engine::Pointer::Release(0, place);
  game.Wait(0.1);
}

// All words of the level but the last so many.
inline void Solve(engine::Playtest& game, std::size_t left = 0) {
  const auto words = Controller().CurrentActiveLevel()->puzzle.Level().Words;
  for (std::size_t word = 0; word + left < words.size(); ++word) Spell(game, words[word].Word);
}

// --- Spot the difference ---

// From the home screen, through what a new player is told.
inline void OpenTheDifferences(engine::Playtest& game) {
  journey::TapTile(game, "tile_spot_it");
  game.Wait(0.8);
  Open(game, "HowToPlay/Panel/Go");
  Open(game, "SkipLevel/Ok");
}

inline void FindDifferences(engine::Playtest& game, int from, int to) {
  for (int id = from; id < to; ++id) {
    game.TapAt(PointOf((id % 2 ? "Image_A/Spot_" : "Image_B/Spot_") + std::to_string(id), {0.5f, 0.5f}));
    game.Wait(0.1);
  }
}

inline void TapInVain(engine::Playtest& game, int times) {
  const auto& level = QorvPlugin::STD::GameplayHandler::Instance->GetCurrentLevelData();
  for (glm::vec2 share(0.05f, 0.4f); times > 0 && share.x < 1; share.x += 0.1f) {
    if (level.SpotAt((share - 0.5f) * QorvPlugin::STD::kPictureSize)) continue;
    game.TapAt(PointOf("Image_A", share));
    game.Wait(0.1);
    --times;
  }
}

inline void WaitForTheResult(engine::Playtest& game) {
  game.WaitFor([&] { return game.IsShown("Leave"); });
  game.Wait(0.5);
}
