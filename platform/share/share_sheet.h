#pragma once
// Hands something of the player's to the other programs of the device.
#include <functional>
#include <string>

namespace platform {

struct SharedThing {
  std::string file, text, subject;
};

// On a desktop the sheet shows the thing, and hands it to the clipboard or the gallery. Tests put their own here.
extern std::function<void(const SharedThing&)> ShowShareSheet;

}  // namespace platform
