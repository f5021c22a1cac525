// The screens and pages beside the modes.
#include "engine/device/device.h"
#include "engine/ui/label.h"
#include "game/analytics/events/navigation.h"
#include "game/analytics/ga_helper.h"
#include "game/catalog_system/store/entrance.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/constants/network_checks.h"
#include "game/foundation/scenes/go.h"
#include "game/home/screen/main_menu.h"
#include "game/services/consent/legal_pages.h"
#include "game/services/sign_in/games_account.h"

using namespace engine;

namespace {
// Counted from the latest line, since each call of Say starts the time anew.
constexpr double kNoticeSeconds = 2;

// The source names the tapped control to the network check. Without a network the address is not
// opened.
void OpenPage(EventTriggerSource source, const std::string& address) {
  if (NetworkChecks::NetworkAvailable(GameScreen::home, source, true)) Device::OpenAddress(address);
}
}  // namespace

void MainMenuScript::Say(const std::string& text) {
  mentorLine->GetInChildren<Label>()->SetText(text);
  mentorLine->SetActive(true);
  // Drops the timer of an earlier line. If one line comes at 0 s and another at 1.5 s, the first
  // timer would hide the second line at 2 s, after half a second; this way it stays until 3.5 s.
  CancelCalls("HideMentorLine");
  CallLater("HideMentorLine", kNoticeSeconds, [this] { mentorLine->SetActive(false); });
}

// --- Screens and pages ---

void MainMenuScript::ShowCatalog() { CatalogEntrance::Open(updatePanel->Parent(), catalogBlip.Get()); }

void MainMenuScript::openProfile() {
  GAHelper::LogFireBaseEvent("open_profile", "source", "home_screen", false);
  GoTo(Place::profile);
}

void MainMenuScript::onClickSettingBtn() {
  // The home screen is called "chapter_select" here and in the next line, but "main_menu" for the
  // store and "home_screen" for the profile.
  QorvFireBaseEvents::LogSettingsAccess(GameScreen::chapter_select);
  GoTo(Place::settings, {.from = "chapter_select"});
}

void MainMenuScript::openStore() { GoTo(Place::store, {.from = "main_menu"}); }
void MainMenuScript::openFeedBack() { GoTo(Place::feedback); }

void MainMenuScript::openPrivacy() {
  // One tap gives two events of the same name, one with the action and one with the source, so
  // counting both would double the taps.
  GAHelper::LogFireBaseEvent("tap_privacy_policy", "action", "tap", false);
  GAHelper::LogFireBaseEvent("tap_privacy_policy", "source", "home", true);
  OpenLegalPage(LegalPage::Privacy, GameScreen::home);
}
void MainMenuScript::onMoreGamesClick() {
  OpenPage(EventTriggerSource::alsoplay, AppConfiguration::DEFAULT_VALUES.MoreGameUrl);
}
void MainMenuScript::onRateUsClick() {
  OpenPage(EventTriggerSource::rate_button, AppConfiguration::RATE_US_CONFIG.RateUsLink());
}

void MainMenuScript::showAchievements() {
  // Unlike the pages above, the dashboard is opened without a network check of its own here.
  GAHelper::LogFireBaseEvent("Achievements", "Tap", "homescreen", true);
  GooglePlus::AchievementDashboard();
}
