/*
 * Opens and closes the popups, one at a time. Show on the manager refuses while one is showing;
 * Hide ends it and gives the button to the callback that Show received. A popup counts as closed
 * as soon as its fade begins, not when it ends.
 */
#include "game/mini_games/word_connect/screens/popup_manager.h"

#include <algorithm>

#include "engine/core/log.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/mini_games/word_connect/screens/fading.h"

using namespace engine;

namespace QorvPlugin::WordConnect {

COMPONENT(Popup, (popupId, shownKey), (HideWithAction))
COMPONENT(PopupManager, (popups), ())

namespace {

constexpr float kAnimDuration = 0.15f;
constexpr double kHasty = 0.35;  // seconds

bool IsShowing(const Ref<Popup>& popup) { return popup->IsShowing(); }

}  // namespace

void Popup::Show(PopupClosed callback) {
  isShowing_ = true;
  shownAt_ = Time::Now();
  callback_ = std::move(callback);
  FadeShown(*GetObject(), true, kAnimDuration);
  // A popup with a key is remembered when it opens, whichever way it is closed later.
  if (shownKey.empty()) return;
  Settings::SetInt(shownKey, 1);
  Settings::Save();
}

void Popup::HideWithAction(std::string action) {
  // The wait holds for buttons only; Hide, and so CloseActivePopup, works at once.
  if (Time::Now() - shownAt_ > kHasty) Hide(action);
}

void Popup::Hide(const Button& button) {
  // A second call during the fade ends here, so the callback runs at most once for each Show.
  if (!std::exchange(isShowing_, false)) return;
  FadeShown(*GetObject(), false, kAnimDuration);
  // Taken out before it is called: the callback may open a popup, even this one, and the new
  // callback is not overwritten.
  if (auto callback = std::exchange(callback_, {})) callback(button);
}

Popup* PopupManager::Find(const std::string& id) const {
  auto found = std::ranges::find(popups, id, [](const auto& popup) { return popup->popupId; });
  if (found != popups.end()) return found->Get();
  LogError("[PopupController] Popup with id {} does not exist", id);
  return nullptr;
}

void PopupManager::Show(const std::string& id, Popup::PopupClosed popupClosed) {
  // When the popup is refused or unknown, the callback is dropped without being called.
  if (Popup* popup = Find(id); popup && !IsActivePopup()) popup->Show(std::move(popupClosed));
}

bool PopupManager::IsPopupShown(const std::string& id) const {
  const Popup* popup = Find(id);
  // An unknown id counts as shown, so a caller that asks first does not try to open it.
  return !popup || Settings::GetInt(popup->shownKey) == 1;
}

bool PopupManager::IsActivePopup() const { return std::ranges::any_of(popups, IsShowing); }

bool PopupManager::CloseActivePopup() {
  auto open = std::ranges::find_if(popups, IsShowing);
  if (open != popups.end()) (*open)->Hide(std::nullopt);
  return open != popups.end();
}

}  // namespace QorvPlugin::WordConnect
