#pragma once
// What the player lets the game do on the device. Here everything is granted, unless the setting
// "permission.<name>" is 0.
#include <functional>
#include <string>

namespace platform {

struct Permissions {
  static bool IsGranted(const std::string& name);
  // Asks the player. The answer comes when they have given it.
  static void Request(const std::string& name, std::function<void(bool granted)> answer = {});
};

}  // namespace platform
