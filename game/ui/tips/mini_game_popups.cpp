/*
 * Builds two popups from layout assets and passes their taps on to stored callbacks. ShowPopup
 * makes the layout under the parent, finds the component in it and only then stores the callbacks;
 * the click handlers just call them. No tap closes a popup here, so the callback has to see to
 * that.
 */
#include "game/ui/tips/mini_game_popups.h"

#include <utility>

#include "engine/layout/layouts.h"
#include "engine/settings/settings.h"

using namespace engine;

COMPONENT(DontGiveUpGenericPopup, (), (OnClickYesButton, OnClickNoButton, OnClickDevicebackButton))
COMPONENT(SkipLevelToastSTDPopup, (), (OnClickOkayButton, OnclickClose, OnClickDevicebackButton))

namespace {

// Null when the layout cannot be made; both ShowPopup methods check for it and hand the null on to
// their caller.
template <class Popup>
Popup* Make(const char* path, const std::string& suffix, Object* parent) {
  Object* made = Layouts::Make(path + suffix, parent);
  return made ? made->GetInChildren<Popup>() : nullptr;
}

// From a copy: the callback usually destroys the popup that holds it.
void Call(std::function<void()> callback) {
  if (callback) callback();
}

}  // namespace

DontGiveUpGenericPopup* DontGiveUpGenericPopup::ShowPopup(std::function<void()> onYesCallback,
                                                          std::function<void()> onNoCallback, Object* parent,
                                                          const std::string& prefabNamePrefix) {
  auto* popup = Make<DontGiveUpGenericPopup>(ASSET_PATH, prefabNamePrefix, parent);
  if (!popup) return nullptr;
  popup->onYes_ = std::move(onYesCallback);
  popup->onNo_ = std::move(onNoCallback);
  return popup;
}

void DontGiveUpGenericPopup::OnClickYesButton() { Call(onYes_); }
void DontGiveUpGenericPopup::OnClickNoButton() { Call(onNo_); }

bool SkipLevelToastSTDPopup::IsPopupShown() { return Settings::GetInt(FTUE_KEY) == 1; }

void SkipLevelToastSTDPopup::SetIsPopupShown(bool shown) {
  Settings::SetInt(FTUE_KEY, shown);
  Settings::Save();
}

SkipLevelToastSTDPopup* SkipLevelToastSTDPopup::ShowPopup(std::function<void()> onClickOkayCallback,
                                                          Object* parent,
                                                          const std::string& prefabNamePrefix) {
  auto* popup = Make<SkipLevelToastSTDPopup>(ASSET_PATH, prefabNamePrefix, parent);
  if (!popup) return nullptr;
  popup->onOkay_ = std::move(onClickOkayCallback);
  // Set only once the popup exists, so a layout that fails does not use up the showing. ShowPopup
  // never reads the flag: a caller that wants the toast once must ask IsPopupShown first.
  SetIsPopupShown(true);
  return popup;
}

void SkipLevelToastSTDPopup::OnClickOkayButton() { Call(onOkay_); }
