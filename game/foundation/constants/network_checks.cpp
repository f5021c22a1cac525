/*
 * Asks the device whether it is online and, where wanted, opens a panel and reports the stop. The
 * public checks differ in the panel they name and in whether they go through CheckAndReport, which
 * adds the event before CheckWithPanel.
 */
#include "game/foundation/constants/network_checks.h"

#include "engine/device/device.h"
#include "game/analytics/events/ad_search.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "platform/notice/notice.h"

namespace {

bool CheckWithPanel(bool showPrompt, const char* panel) {
  bool online = engine::Device::IsOnline();
  // Loaded on top of the running scene, with the panel's name telling which one to show. The
  // answer stays false either way.
  if (!online && showPrompt) LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, panel);
  return online;
}

bool CheckAndReport(GameScreen screen, EventTriggerSource source, bool showPrompt, const char* panel) {
  // Without a prompt nothing is reported either, so silent checks leave no event.
  if (showPrompt && !engine::Device::IsOnline())
    QorvFireBaseEvents::TriggerNoInternetEvents(screen, engine::NameOf(source));
  return CheckWithPanel(showPrompt, panel);
}

}  // namespace

bool NetworkChecks::NetworkAvailable(bool showPrompt) {
  return CheckWithPanel(showPrompt, Strings::POPUP_NO_INTERNET_PANEL);
}
bool NetworkChecks::NetworkAvailable(GameScreen screen, EventTriggerSource source, bool showPrompt) {
  return CheckAndReport(screen, source, showPrompt, Strings::POPUP_NO_INTERNET_PANEL);
}
bool NetworkChecks::NetworkAvailableMoreGames(GameScreen screen, EventTriggerSource source, bool showPrompt) {
  return CheckAndReport(screen, source, showPrompt, Strings::POPUP_NO_INTERNET_PANEL_MORE_GAMES);
}
bool NetworkChecks::NetworkAvailableMiniGames(bool showPrompt) {
  return CheckWithPanel(showPrompt, Strings::POPUP_NO_INTERNET_PANEL_MINI_GAMES);
}

bool NetworkChecks::NetworkAvailableForGracePlay() {
  if (engine::Device::IsOnline()) return true;
  // Uses the general popup scene, not the no-internet one.
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_GRACEPLAY);
  return false;
}

// Does not look at the connection itself, so the caller decides when it fits.
void NetworkChecks::ShowNativeNoInternetPopup() {
  platform::ShowNotice(TextLocalization::Get("nointernetalert"), TextLocalization::Get("nointernetpopuptext"),
                       TextLocalization::Get("okaybutton"));
}
