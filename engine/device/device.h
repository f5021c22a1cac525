#pragma once
// What the game asks the device it runs on, and what it asks of it.
#include <functional>
#include <string>

#include "engine/core/describe.h"

namespace engine {

enum class Reachability { None, Mobile, LocalNetwork };
DESCRIBE_ENUM(Reachability, None, Mobile, LocalNetwork)

// The facts that the game decides by. At the start they hold what this machine says, or what a setting
// "device.<name>" says instead, such as "device.diagonal": 9.7 for a tablet. Tests write into them.
struct DeviceFacts {
  Reachability network = Reachability::LocalNetwork;
  // Free space for files in whole megabytes; below 0 the disk is asked each time.
  int freeStorage = -1;
  // Main memory in megabytes.
  int memory = 0;
  // Of the screen, in inches. The window of a desktop machine counts as a phone.
  float diagonal = 5.5f;
  // Language and country: "en_US".
  std::string locale = "en_US";
  // The English name of the device's language: "English", "ChineseSimplified".
  std::string language = "English";
  std::string appVersion = "13.0";
  std::string platform = "Android";
  std::string model = "Desktop";
};
DESCRIBE(DeviceFacts, network, freeStorage, memory, diagonal, locale, language, appVersion, platform, model)

struct Device {
  static DeviceFacts& Facts();

  static bool IsOnline() { return Facts().network != Reachability::None; }
  // In whole megabytes.
  static int FreeStorage();
  // Pixels per inch of the screen, the same in both directions.
  static float Dpi();

  static void SetClipboard(const std::string& text);
  static std::string Clipboard();
  // The screen does not go dark while the player only watches.
  static void KeepAwake(bool awake);

  // Shows a page in the player's browser.
  // Only http and https addresses; false, with an error in the log, for others.
  static bool OpenAddress(const std::string& address);
  // Asks the desktop, which may have nothing to open it with: then the answer is false.
  static bool OpenInBrowser(const std::string& address);
  // Who opens it; tests put their own here.
  static inline std::function<bool(const std::string& address)> openWith = OpenInBrowser;

  // Ends the program after this frame, as if the player had closed the window.
  static void Quit();
  static bool IsQuitting();
};

}  // namespace engine
