#pragma once
// What the door knows of a place: one row of the table in places.cpp.
#include <array>
#include <span>
#include <string>

#include "game/foundation/scenes/go.h"
#include "game/foundation/vocabulary.h"

class MainMenuScript;

struct PlaceRow {
  Place place;
  // Its scene: one that replaces the open ones, or lies over them.
  const char *screen = nullptr, *over = nullptr;
  // What is no scene; or what fetches its content, and goes straight to it then.
  void (*open)(const Visit&) = nullptr;
  const char* panel = "";          // of the scene "PopUp"
  GameMode mode = GameMode::NONE;  // of the levels that it lists
  bool needsNetwork = false;

  // Set while the home screen, or the loading overlay, is to go on to this place.
  std::array<bool*, 3> marks{};
  int page = 1;  // for the same: GameManager::MainMenuScreenNum
  // A mode: the home screen knows its lock and waits for its content.
  void (*atHome)(MainMenuScript& home) = nullptr;
  // They take where the player comes from, for the reports: of the place, and of the levels to which it leads on.
  std::array<std::string*, 2> sources{};

  // A mini-game, and what is reported of its start. One with a lock is opened by the hub, which knows that.
  struct Game {
    MyGame::CurrentMiniGame id = MyGame::CurrentMiniGame::None;
    bool hasLock = false;
    bool reportsPlay = false, reportsPlayAtHome = false;
  } game;

  static std::span<const PlaceRow> All();
  static const PlaceRow& Of(Place place);
};
