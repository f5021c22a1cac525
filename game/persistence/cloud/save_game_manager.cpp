/*
 * Passes the saved game to the platform's games service through one slot and one writing routine.
 * Save fills the slot and starts the routine if it is at rest; the routine takes the text out and
 * writes until the slot stays empty, so two writes never overlap. Load and Delete go to the
 * service directly, without waiting for that routine.
 */
#include "game/persistence/cloud/save_game_manager.h"

#include "engine/core/log.h"
#include "engine/time/date_time.h"
#include "game/persistence/cloud/cloud_init_manager.h"
#include "game/persistence/cloud/social.h"
#include "platform/games/games.h"

namespace QorvPlugin {

namespace {

std::optional<std::string> waiting;
engine::RoutineHandle writing;

engine::Routine WriteAll() {
  while (waiting) {
    std::string text = std::move(*waiting);
    // A moved-from optional still counts as filled, so it is emptied by hand, and before the wait:
    // a text that Save puts in during the write is then found by the next turn. While A is being
    // written, B and then C arrive: C follows, B is never sent.
    waiting.reset();
    bool isWritten = false;
    std::string description = "Saved game at " + engine::DateTime::Now().Text("%Y-%m-%d %H:%M:%S");
    co_await platform::Games().Write(SaveGameManager::saveGameKey, std::move(text), std::move(description),
                                     isWritten);
    if (!isWritten) engine::LogWarning("[SaveGameManager]: The cloud did not take the saved game");
  }
}

}  // namespace

void SaveGameManager::Save(std::string text) {
  if (text.empty() || !Social::IsLoggedIn()) return;
  waiting = std::move(text);
  if (!writing.IsRunning()) writing = CloudInitManager::Instance().StartRoutine(WriteAll());
}

engine::Routine SaveGameManager::Load(std::optional<std::string>& text) {
  co_await platform::Games().Read(saveGameKey, text);
}

void SaveGameManager::Delete() {
  if (!Social::IsLoggedIn()) return;
  CloudInitManager::Instance().StartRoutine([]() -> engine::Routine {
    bool isDeleted = false;
    co_await platform::Games().Delete(saveGameKey, isDeleted);
  }());
}

}  // namespace QorvPlugin
