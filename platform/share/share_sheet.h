#pragma once
// Hands something of the player's to the other programs of the device.
#include <functional>
#include <string>

namespace platform {

struct SharedThing {
  std::string file, text, subject;
};

// A desktop has no such sheet: the text goes to the clipboard, and the file opens in its own program. Tests put
// their own here.
extern std::function<void(const SharedThing&)> ShowShareSheet;

}  // namespace platform
