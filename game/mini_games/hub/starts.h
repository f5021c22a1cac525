#pragma once
// Where the key of a mini-game leads.
#include <string>

#include "engine/object/object.h"

// From the hub a game opens at once. From a banner, those that have a lock go by way of the hub, which knows it.
enum class MiniGameOpener { Hub, Banner };

// Reports the start and opens the game; popups go under the parent. Offline the player is told instead.
void StartMiniGame(const std::string& key, MiniGameOpener opener, engine::Object* popupParent);
