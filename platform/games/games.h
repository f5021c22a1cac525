#pragma once
// The games service: who plays, what they have achieved, and the games that they have saved in the cloud. A saved game has a name and
// is the same on all devices of a player; the one that was saved last wins.
#include <memory>
#include <optional>
#include <string>

#include "engine/object/routine.h"

namespace platform {

struct GamesPlayer {
  std::string id, name;
  // A picture that ships with the game, or the address of one; empty for none.
  std::string picture;
};

class GamesService {
 public:
  enum class SignInStatus { Success, InternalError, Canceled };

  virtual ~GamesService() = default;
  // Silently it succeeds only for a player who has signed in on this device before.
  virtual engine::Routine SignIn(bool isInteractive, SignInStatus& status) = 0;
  virtual GamesPlayer Player() const = 0;

  // These need a player who is signed in. What fails answers none or false.

  // Empty for a game that was never saved.
  virtual engine::Routine Read(std::string name, std::optional<std::string>& data) = 0;
  // The description is what the service shows to the player about the game.
  virtual engine::Routine Write(std::string name, std::string data, std::string description,
                                bool& isWritten) = 0;
  virtual engine::Routine Delete(std::string name, bool& isDeleted) = 0;

  // The service keeps achievements for good. It can tell the player of one that is new.
  virtual bool Unlock(const std::string& achievement, bool isAnnounced) = 0;
  // For one that is earned step by step.
  virtual bool SetStepsAtLeast(const std::string& achievement, int steps) = 0;
  // The service's own list, over the game.
  virtual void ShowAchievements() = 0;
};

GamesService& Games();
void SetGames(std::shared_ptr<GamesService> service);

}  // namespace platform
