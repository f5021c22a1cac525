#pragma once
// The player's one saved game in the cloud: the text of the player's state.
#include <optional>
#include <string>

#include "engine/object/routine.h"

namespace QorvPlugin {

struct SaveGameManager {
  static constexpr const char* saveGameKey = "PVWSaveGame";

  // Hands over a text, to be written when the ones before are through; of several that wait the last one.
  // What fails is dropped: the next save brings everything anew. An empty text is none.
  static void Save(std::string text);
  // Empty for a player who has never saved; none when the cloud did not answer.
  static engine::Routine Load(std::optional<std::string>& text);
  static void Delete();
};

}  // namespace QorvPlugin
