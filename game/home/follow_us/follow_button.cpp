/*
 * Runs the button that leads to the Instagram page, and names the place it was tapped from for the
 * reports. That name lives in a RunState string shared with other screens, so SetSource writes it
 * at the start, after a scene unloads and again at the tap. A tap then either follows, which
 * stores the choice and opens the page, or opens the panel for a missing connection. On a result
 * page the tap is reported there too, in both cases.
 */
#include "game/home/follow_us/follow_button.h"

#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/mode_entry.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/stored_settings.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"

using namespace engine;

COMPONENT(InstagramButton, (CurrentScreen, BlipIcon, InstagramBtn, placement), ())

namespace {

bool IsResultPage(GameScreen screen) {
  return screen == GameScreen::levelend || screen == GameScreen::chapter_endscreen_1 ||
         screen == GameScreen::chapter_endscreen_2;
}

GameScreen ShownResultPage() {
  const auto* result = OpenScreen<ResultScreen>();
  // Without an open result screen the second end page stands in.
  return result ? result->Page() : GameScreen::chapter_endscreen_2;
}

std::string SourceOf(GameScreen screen) {
  switch (screen) {
    case GameScreen::settings:
      // Settings can lie over several screens, so the one beneath gives the name; the home screen
      // is what remains when neither of the two is open.
      return OpenScreen<StylingScreen>()  ? "pause_settings"
             : OpenScreen<ResultScreen>() ? "levelend_settings"
                                          : "home_settings";
    case GameScreen::home: return "home_hud";
    case GameScreen::home_bud: return "home";
    default: break;
  }
  // These three names hold only while the lists are open. Elsewhere the same screens go by their
  // plain names.
  if (Scenes::IsOpen(Strings::SCENE_SPECIAL_EVENTS_LISTS)) {
    if (screen == GameScreen::special_event_top_banner) return "special_event_levelselect_banner_top";
    if (screen == GameScreen::special_event_levelselect) return "special_event_levelselect_bottom";
    if (screen == GameScreen::specialEventsSelectUI) return "spl_events_list";
  }
  return std::string(NameOf(screen));
}

}  // namespace

void InstagramButton::OnStart() {
  SetSource();
  InstagramBtn->clicked.Add(this, &InstagramButton::OnTapFollowUs);
}

void InstagramButton::OnEnable() {
  UpdateUI();
  // What lay over this screen has named itself as the source, and may have had a button of its own.
  Scenes::unloaded.Add(this, [this](const std::string&) {
    SetSource();
    UpdateUI();
  });
}

// Without this, each return to the screen would add one more listener, and a disabled button would
// go on overwriting the shared source.
void InstagramButton::OnDisable() { Scenes::unloaded.RemoveAll(this); }

void InstagramButton::UpdateUI() { BlipIcon->SetActive(!StoredSettings::FollowInstagram()); }

void InstagramButton::SetSource() {
  // Stores the page now shown in CurrentScreen itself, so the later reports of this tap use it
  // too.
  if (IsResultPage(CurrentScreen)) CurrentScreen = ShownResultPage();
  RunState::Firebase_Event_No_Internet_Source = SourceOf(CurrentScreen);
}

void InstagramButton::OnTapFollowUs() {
  SetSource();
  std::string& source = RunState::Firebase_Event_No_Internet_Source;
  // level_end_hud is not a result page, so SetSource has left it alone. Here the shown page gives
  // the name, with _hud behind it, and source is a reference, so the shared string changes as
  // well.
  if (CurrentScreen == GameScreen::level_end_hud) source = fmt::format("{}_hud", NameOf(ShownResultPage()));
  LogInfo("QorvGameConstants.Firebase_Event_No_Internet_Source {}", source);
  QorvFireBaseEvents::LogInstagramAction(GameAction::tap, source);

  if (Device::IsOnline()) Follow();
  else {
    // Offline nothing is stored, so the icon stays and the player can try again.
    if (auto* styling = OpenScreen<StylingScreen>()) styling->DismissNPCPopUp();
    QorvFireBaseEvents::TriggerNoInternetEvents(CurrentScreen, "instagram_button");
    LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, Strings::POPUP_NO_INTERNET_PANEL);
  }
  if (auto* result = OpenScreen<ResultScreen>(); result && IsResultPage(CurrentScreen))
    result->ReportPage(CurrentScreen, "tap", "insta");
}

void InstagramButton::Follow() {
  if (!placement.empty()) QorvFireBaseEvents::DisplayInstaFollowPopup(NameOf(CurrentScreen), placement);
  // Stored when the page is about to open, without waiting to learn whether the player follows
  // there. It must come before UpdateUI, which reads it to hide the icon.
  StoredSettings::SetFollowInstagram(true);
  UpdateUI();
  // The pause view is refreshed only if these settings were opened over the styling screen.
  if (auto* styling = OpenScreen<StylingScreen>(); styling && CurrentScreen == GameScreen::settings)
    styling->UpdatePauseUI();
  Device::OpenAddress(AppConfiguration::INSTAGRAM_CONFIG.PageURL);
}
