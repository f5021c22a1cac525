#pragma once
// A games service whose cloud is a folder of this machine. Two installations that share the folder are two
// devices of one player. Settings tell how it behaves:
//
//   games.folder    the cloud; "cloud" in the persistent folder unless it says otherwise
//   games.signedIn  1: the player has signed in on this device before. Signing in sets it
//   games.player, games.name, games.picture   of the player: the id, which tells accounts apart, and what is shown
//   games.fault     what fails: "signin", "cancel", "read", "write" or "delete"
//
// Without a network everything fails, but for achievements, which a real service would send later.
#include "platform/games/games.h"

namespace platform {

class FolderGames : public GamesService {
 public:
  engine::Routine SignIn(bool isInteractive, SignInStatus& status) override;
  GamesPlayer Player() const override;
  engine::Routine Read(std::string name, std::optional<std::string>& data) override;
  engine::Routine Write(std::string name, std::string data, std::string description,
                        bool& isWritten) override;
  engine::Routine Delete(std::string name, bool& isDeleted) override;
  bool Unlock(const std::string& achievement, bool isAnnounced) override;
  bool SetStepsAtLeast(const std::string& achievement, int steps) override;
  void ShowAchievements() override;

 private:
  bool Fails(const char* step) const;
  bool isSignedIn_ = false;
};

}  // namespace platform
