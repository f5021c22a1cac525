#pragma once
// The player's account at the games service.
#include <string>

#include "engine/core/event.h"
#include "engine/object/routine.h"

namespace engine {
class Sprite;
}

namespace QorvPlugin {

struct Social {
  enum class State { NONE, INITIALIZING, INITIALIZED, FAILED };

  // Silently, for a player who did it here before, or with the service's own dialog. One that is running
  // comes to its end first; a player who is signed in stays so.
  static engine::Routine Login(bool isInteractive);
  // Forgets the player; the service itself still knows them.
  static void Logout();

  static inline State state = State::NONE;
  static bool IsLoggedIn() { return state == State::INITIALIZED; }
  // The last sign-in failed because the player closed the service's dialog, which nobody needs to tell her.
  static inline bool isCanceled = false;

  // Of the player who has signed in last.
  static inline std::string FirstName, PlayerId, UserImageUrl;
  static inline engine::Ref<engine::Sprite> DisplayPicture;  // none until it has arrived, or for good

  // After each successful sign-in.
  static inline engine::Event<> loggedIn;

 private:
  static engine::Routine LoadPicture();
};

}  // namespace QorvPlugin
