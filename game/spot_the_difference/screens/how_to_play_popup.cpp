/*
 * Shows the rules of the game, notes in the settings that they have been seen, and tells the owner
 * when they have gone. OnCloseEvent doubles as the sign that the popup can be closed: ShowPopup()
 * sets it and the first ClosePopup() takes it, so an empty callback would leave the buttons
 * without effect.
 */
#include "game/spot_the_difference/screens/how_to_play_popup.h"

#include "engine/layout/layouts.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/spot_the_difference.h"
#include "game/spot_the_difference/levels/progression.h"
#include "game/ui/popups/popup_transaction.h"

using namespace engine;

namespace QorvPlugin::STD {

COMPONENT(HowToPlaySTDPopup, (), (OnClickCloseButton, OnClickLetsGoButton))

static constexpr const char* kShownKey = "HowToPlayPopup_FTUE_POPUP_SHOWN";

bool HowToPlaySTDPopup::FTUE_POPUP_SHOWN() { return Settings::GetInt(kShownKey) == 1; }

HowToPlaySTDPopup* HowToPlaySTDPopup::OpenPopup(Object* parent) {
  return Layouts::Make("Prefab/HowToPlaySTDPopup", parent)->Get<HowToPlaySTDPopup>();
}

void HowToPlaySTDPopup::ShowPopup(std::function<void()> callback, bool autoOpen) {
  Settings::SetInt(kShownKey, 1);
  Settings::Save();
  OnCloseEvent = std::move(callback);
  source_ = autoOpen ? "auto" : "gameplay_screen";
  QorvFireBaseEvents::HowToPlayScreen_STD(source_, "shown", CurrentLevel(), "");
}

void HowToPlaySTDPopup::ClosePopup(const char* button) {
  if (!OnCloseEvent) return;
  QorvFireBaseEvents::HowToPlayScreen_STD(source_, "tap", CurrentLevel(), button);
  // The callback moves into the lambda because the popup is destroyed before it is called. Taking
  // it also makes a second tap during the closing return early.
  CloseDialog(GetObject(), [popup = GetObject(), closed = std::exchange(OnCloseEvent, {})] {
    popup->Destroy();
    closed();
  });
}

}  // namespace QorvPlugin::STD
