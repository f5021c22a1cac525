/*
 * Shows an SDL message box with one button and waits until it is closed; when it cannot be shown,
 * the text goes to the log.
 */
#include "platform/notice/notice.h"

#include <SDL.h>

#include "engine/core/log.h"

namespace platform {

std::function<void(const std::string&, const std::string&, const std::string&)> ShowNotice =
    [](const std::string& title, const std::string& message, const std::string& button) {
      // The box borrows these pointers, which stay valid because the call below blocks.
      const SDL_MessageBoxButtonData buttons[] = {
          {SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 0, button.c_str()}};
      SDL_MessageBoxData notice{};
      notice.title = title.c_str();
      notice.message = message.c_str();
      notice.numbuttons = 1;
      notice.buttons = buttons;
      int pressed = 0;
      if (SDL_ShowMessageBox(&notice, &pressed) < 0) engine::LogWarning("{}: {}", title, message);
    };

}  // namespace platform
