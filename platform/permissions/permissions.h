#pragma once
// What the player lets the game do on the device. Here the setting "permission.<name>" holds it: 1 or none,
// granted; 2, not granted, and a request asks the player; 0, refused for good.
#include <functional>
#include <string>

namespace platform {

struct Permissions {
  static bool IsGranted(const std::string& name);
  // False when the player has refused for good.
  static bool MayAskAgain(const std::string& name);
  // Asks the player. The answer comes when they have given it.
  static void Request(const std::string& name, std::function<void(bool granted)> answer = {});
  // The system's page about the game, where a refusal for good can be taken back.
  static void OpenAppSettings(const std::string& name);

  // The version of the system, which decides what needs a permission: the setting "device.api_level".
  static int ApiLevel();
};

}  // namespace platform
