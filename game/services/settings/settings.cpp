/*
 * Runs the settings screen: it mirrors saved state into toggles and buttons, reports taps and
 * sends the player on to sign-in, web pages or other scenes. OnCreate subscribes to what can
 * change while the screen is up, and OnEnable reads the state afresh. Close and HomeButton both go
 * through Leave, which closes the panel, unloads the scene and only then runs what is to follow.
 * The back key enters at OnBackButtonHandler, which serves an open language panel before the
 * screen itself.
 */
#include "game/services/settings/settings.h"

#include "engine/device/device.h"
#include "engine/scene/scenes.h"
#include "engine/ui/label.h"
#include "engine/ui/toggle.h"
#include "game/analytics/events/ad_search.h"
#include "game/analytics/events/feedback.h"
#include "game/analytics/events/styling_screen.h"
#include "game/analytics/report.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/constants/tray_rules.h"
#include "game/foundation/scenes/back_button.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/scenes/screens.h"
#include "game/foundation/strings.h"
#include "game/foundation/texts/text_localization.h"
#include "game/foundation/texts/translated.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/cloud/social.h"
#include "game/persistence/saved.h"
#include "game/services/consent/legal_pages.h"
#include "game/services/settings/language_selection_panel.h"
#include "game/services/sign_in/games_account.h"
#include "game/services/sound/sound_manager.h"
#include "game/ui/popups/dim.h"
#include "game/ui/popups/popup_transaction.h"

using analytics::Report;
using engine::Device;
using engine::Scenes;

COMPONENT(Settings,
          (m_popupTransaction, m_languageSelectionPanel, soundToggle, btnSignIn, btnSignOut, handClick,
           leftBtn, rightBtn, selectedColor, deselectedColor, m_userIDText, userIDLine, copyText),
          (ToggleSound, OnToggleCanvasShift, OnClickLanguageSelectionButton, SignIn, SignOut,
           showAchievements, openFeedBack, onMoreGamesClick, onClickStartTutorial, openPrivacy,
           openTermsOfServiceURL, CopyUserID, HomeButton, Close))

namespace {

constexpr double kCopiedSeconds = 1.5;

void ReportTap(std::string_view action) {
  Report("open_setting").Add("source", RunState::SettingSource).Add("action", action).Send();
}

// Tells an offline player, and reports the button that needs the network.
bool IsOnline(const char* button) {
  if (!Device::IsOnline()) QorvFireBaseEvents::TriggerNoInternetEvents(GameScreen::settings, button);
  // The answer comes from this check; the one above only decides whether the event is sent.
  return NetworkChecks::NetworkAvailable(true);
}

// The first open scene in this order wins, and with none of the three open the source is empty.
const char* SourceOfCopy() {
  if (Scenes::IsOpen(Strings::SCENE_MAIN_MENU)) return "home_settings";
  if (Scenes::IsOpen(Strings::SCENE_IN_GAME)) return "pause_settings";
  return Scenes::IsOpen(Strings::SCENE_SCORE_SCENE) ? "levelend_settings" : "";
}

}  // namespace

void ReportSettingTap(std::string_view action, std::string_view buttonName) {
  Report("open_setting")
      .Add("source", RunState::SettingSource)
      .Level()
      .LevelName()
      .ContentName()
      .ModeName()
      .ModelType()
      .AddGiven("button_name", buttonName)
      .Add("action", action)
      .Send();
}

void Settings::OnCreate() {
  instance = this;
  GameDatas::isSetting = false;
  // Shared by the first display and by each change of language, because the id sits inside a
  // translated sentence.
  const auto showUserId = [this] {
    m_userIDText->SetText(Translated("settings_player_id", RunState::FirebaseUserID));
  };
  showUserId();
  TextLocalization::LocalizationChanged.Add(this, showUserId);
  // Decided once, at creation; an id that arrives later doesn't bring the line back by itself.
  userIDLine->SetActive(!RunState::FirebaseUserID.empty());
  // The exchange leaves 1 behind, so the event goes out on the first opening and not on later
  // ones.
  if (std::exchange(Saved::FTUESettings, 1) != 1) Report("ftue_setting").Add("tap", "tap").Send();
  // Set quietly, as in OnEnable, so that mirroring the sound's state isn't taken for a tap on the
  // toggle.
  SoundManager::OnSoundToggled.Add(this, [this](bool on) { soundToggle->SetOnQuietly(on); });
  QorvPlugin::Social::loggedIn.Add(this, &Settings::UpdateGameServicesLoginButtons);
  // Answers true in either case, because the handler always has something to close: the language
  // panel or the settings.
  BackButtonScript::Answer(BackOrder::Screen, this, [this] {
    OnBackButtonHandler();
    return true;
  });
}

void Settings::OnEnable() {
  soundToggle->SetOnQuietly(Saved::IsSoundOn);
  UpdateGameServicesLoginButtons();
  ShowPanelSide();
  // Reading the hint also clears it, so the hand appears for one opening per request.
  if (!std::exchange(isPanelShiftHinted, false)) return;
  handClick->SetActive(true);
  Saved::FTUECanvasShiftPopup = 1;
}

void Settings::OnPause(bool paused) {
  // The sign-in state can change while the game is in the background, so it is read again on
  // return.
  if (!paused) UpdateGameServicesLoginButtons();
}

void Settings::ToggleSound() { SoundManager::Instance().ToggleSound(soundToggle->IsOn(), true); }

// --- The side of the styling screen's categories ---

void Settings::ShowPanelSide() {
  // True means the right side: rightBtn then gets selectedColor and leftBtn deselectedColor.
  const bool isRight = Saved::ToggleCanvasPanelShift;
  leftBtn->SetColor(isRight ? deselectedColor : selectedColor);
  rightBtn->SetColor(isRight ? selectedColor : deselectedColor);
}

void Settings::OnToggleCanvasShift(bool right) {
  QorvFireBaseEvents::OpenSettings(RunState::SettingSource,
                                   right ? "canvas_panel_shift_right" : "canvas_panel_shift_left");
  // Compared before ChooseCanvasSide takes the new side; afterwards the old one could no longer be
  // told apart. A tap on the side already chosen is still reported but changes nothing on the
  // screen.
  const bool isNew = Saved::ToggleCanvasPanelShift != right;
  TrayRules::ChooseCanvasSide(right);
  if (!isNew) return;
  ShowPanelSide();
  if (Saved::FTUECanvasShiftPopup == 0) Saved::FTUECanvasShiftPopup = 1;
  handClick->SetActive(false);
  // The settings also open over other screens, where there is no styling screen to move.
  if (auto* styling = OpenScreen<StylingScreen>()) styling->SetCanvasPanelPos();
}

// --- Language ---

void Settings::OnClickLanguageSelectionButton() {
  ReportSettingTap("language");
  m_languageSelectionPanel->ShowPanel();
}

// --- The games service ---

void Settings::UpdateGameServicesLoginButtons() {
  btnSignIn->SetActive(!GooglePlus::IsSignedIn());
  // The service itself keeps the player signed in: there is nothing to offer.
  btnSignOut->SetActive(false);
}

void Settings::SignIn() {
  // An offline tap stops here and is not reported as sign_in; IsOnline reports the missing network
  // instead.
  if (!IsOnline("signin_button")) return;
  ReportTap("sign_in");
  if (GooglePlus::IsSignedIn()) return;
  GooglePlus::SignIn();
  LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
}

void Settings::SignOut() {
  // Reported before the checks, so unlike in SignIn an offline tap is counted too.
  ReportTap("sign_out");
  if (!NetworkChecks::NetworkAvailable(true) || !GooglePlus::IsSignedIn()) return;
  GooglePlus::SignOut();
  LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
}

void Settings::showAchievements() {
  ReportTap("achievements");
  GooglePlus::AchievementDashboard();
}

// --- Pages and other screens ---

void Settings::openPrivacy() {
  Report("tap_privacy_policy").Add("action", "tap").Add("source", "settings").Send();
  OpenLegalPage(LegalPage::Privacy, GameScreen::settings);
}
void Settings::openTermsOfServiceURL() {
  Report("tap_terms_of_service").Add("action", "tap").Add("source", "settings").Send();
  OpenLegalPage(LegalPage::Terms, GameScreen::settings);
}

void Settings::onMoreGamesClick() {
  // Offline, nothing is opened and the tap is not reported as moregames.
  if (!NetworkChecks::NetworkAvailableMoreGames(GameScreen::settings, EventTriggerSource::alsoplay, true))
    return;
  ReportTap("moregames");
  Device::OpenAddress(AppConfiguration::DEFAULT_VALUES.MoreGameUrl);
}

void Settings::openFeedBack() {
  if (!IsOnline("feedback_button")) return;
  ReportTap("feedback");
  Report("feedback").Add("source", "settings").Add("action", "shown").Send();
  // From here on every rule in RatingRules answers false, whether or not the player leaves a
  // rating.
  Saved::RateUsDone = true;
  SaveOnThisDevice();  // the player may not come back from the store
  Device::OpenAddress(AppConfiguration::RATE_US_CONFIG.RateUsLink());
}

void Settings::onClickStartTutorial() {
  // Raised before leaving, as ChangeLanguage does; the next Settings::OnCreate lowers it.
  GameDatas::isSetting = true;
  GoTo(Place::tutorial);
  Saved::IsFirstRun = false;
}

void Settings::CopyUserID() {
  Device::SetClipboard(RunState::FirebaseUserID);
  QorvFireBaseEvents::TapScreenButton(SourceOfCopy(), "copy");
  copyText->SetKey("settings_copied");
  // Drops the reset still pending from an earlier tap. With taps at 0 and 1 second the label would
  // otherwise change back at 1.5, half a second after the second tap; this way it stays until 2.5.
  CancelCalls("copied");
  CallLater("copied", kCopiedSeconds, [this] { copyText->SetKey("settings_copy"); });
}

// --- Leaving ---

void Settings::Leave(std::function<void()> then) {
  Dim::FadeOutIn(*m_popupTransaction->GetObject()->Parent());
  // The follow-up is moved into the callback because Leave returns before it is needed. The scene
  // is unloaded first, so the next place doesn't open with the settings still on top; an empty
  // function, as Close passes, just ends there.
  m_popupTransaction->DisablePanel([then = std::move(then)](bool) {
    LevelLoader::UnloadAdditive(Strings::SCENE_SETTINGS);
    if (then) then();
  });
}

void Settings::Close() {
  ReportSettingTap("close");
  Leave({});
}

void Settings::HomeButton() {
  ReportTap("home");
  // Captures nothing of this object, since it runs after the unloading of its scene has been
  // requested.
  Leave([] { GoTo(Place::home); });
}

void Settings::OnBackButtonHandler() {
  // The language panel in turn closes its own confirmation first, so the key peels off one layer
  // per press.
  if (m_languageSelectionPanel->IsOpen()) m_languageSelectionPanel->OnBackButtonPressed();
  else Close();
}
