/*
 * Moves between the screens of a list, of which one is current. Going forward puts the screen
 * being left on a stack, and going back takes the last one off it. Both end in the same step,
 * which fades the old screen out and the new one in, lets the new one prepare itself and then
 * tells the listeners.
 */
#include "game/mini_games/word_connect/screens/screen_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "game/mini_games/word_connect/screens/fading.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(Screen, (id), ())
COMPONENT(ScreenManager, (screens), (Back))

void ScreenManager::Show(const std::string& screenId) {
  // Without this, a repeated request would stack the current screen, and going back would lead to
  // itself.
  if (CurrentScreenId() == screenId) return;
  auto found = std::ranges::find(screens, screenId, [](const auto& screen) { return screen->id; });
  if (found == screens.end())
    return LogError("[ScreenController] Could not find screen with the given screenId: {}", screenId);
  if (current_) backStack_.push_back(current_);
  Switch(**found, "");
}

bool ScreenManager::Back() {
  if (backStack_.empty()) return false;
  const Ref<Screen> last = backStack_.back();
  backStack_.pop_back();
  Switch(*last, CurrentScreenId());
  return true;
}

void ScreenManager::Switch(Screen& to, const std::string& backFrom) {
  LogInfo("[ScreenController] Showing screen {}", to.id);
  if (current_) FadeShown(*current_->GetObject(), false, Screen::kTransitionTime);
  current_ = &to;
  FadeShown(*to.GetObject(), true, Screen::kTransitionTime);
  to.OnShowing(backFrom);
  OnShowingScreen(to.id);
}

}  // namespace QorvPlugin::WordConnect
