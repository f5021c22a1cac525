#pragma once
// The system's own notice, for what must be said outside of the game's screens.
#include <functional>
#include <string>

namespace platform {

// Shows a title, a message and one button, and returns when the player has read it. Tests put their own here.
extern std::function<void(const std::string& title, const std::string& message, const std::string& button)>
    ShowNotice;

}  // namespace platform
