/*
 * Brings the game up and moves on to the intro when its progress bar is full. OnCreate starts the
 * configuration and the services, and OnStart counts and reports the session. Progress arrives as
 * "DownloadResponse" messages of 50 each, one of them sent by ReportWhenReady. UpdateProgress adds
 * them up and, at 100, calls LoadIntro a second later.
 */
#include "game/home/start/preloader.h"

#include <cmath>

#include "engine/app/app.h"
#include "engine/core/event.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/files/places.h"
#include "engine/layout/layouts.h"
#include "engine/object/object.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/devices.h"
#include "game/foundation/game_constants.h"
#include "game/foundation/scenes/go.h"
#include "game/foundation/scenes/level_loader.h"
#include "game/foundation/services/core_services.h"
#include "game/foundation/strings.h"
#include "game/foundation/timing/yielder.h"
#include "game/gamedata/manager/game_manager.h"
#include "game/gamedata/state/game_datas.h"
#include "game/persistence/scriptable_object_holder.h"
#include "game/services/sound/sound_manager.h"

using namespace engine;
using MyGame::FTUEStates;

COMPONENT(PreloaderScript, (progressBar), (LoadIntro))

namespace {

// Seconds after which a resource that does not come no longer holds up the start.
constexpr double kPatience = 10;
constexpr int kSmallMemory = 1281;  // megabytes

void ReportSession() {
  // OnStart has already raised the count, so this session is included.
  const int session = Saved::SessionCount;
  if (Settings::GetInt("GRACEPLAY_SHOWN") == 1 && Device::IsOnline())
    GAHelper::LogFireBaseEvent("graceplay_popup", "internet_on", "1", false);
  LogInfo("APP_OPEN");
  GAHelper::LogFireBaseEvent("app_open", "version", Device::Facts().appVersion, false);
  GAHelper::LogFireBaseEvent("app_open", "session_count", session, true);
  GAHelper::LogFireBaseEvent("session_count", "session", session, true);
  GAHelper::UserProperty("session_count", session);
}

// A first level that was left half-way is not taken up again: the introduction is over.
void SetFTUE() {
  // A reference, so the assignments below change the saved step itself. The range test relies on
  // the order of the enumerators: a step added between LevelInfoScreen and ResultScreen is reset
  // as well.
  auto& step = Saved::FTUE;
  if (step >= FTUEStates::LevelInfoScreen && step <= FTUEStates::ResultScreen)
    step = FTUEStates::FTUESessionSecond;
  else if (step == FTUEStates::FTUE2Level) step = FTUEStates::FTUEFinished;
}

}  // namespace

void PreloaderScript::OnCreate() {
  LogInfo("HELLO {}", Places::Persistent());
#ifdef NDEBUG
  Log::filter = LogLevel::Error;
#else
  if (Settings::GetInt("developer.console") == 1) Layouts::Make("developer/console/console");
#endif
  instance = this;
  // Listens before the services start, so a report sent during their start is not lost.
  Messages::Listen("DownloadResponse", this, [](const std::string&) { UpdateProgress(50); });
  AppConfiguration::InitAppConfiguration();  // the clocks start before the preloader, and need their server
  QorvCoreServicesMain::Initialize();
  // A device with 1280 megabytes runs at 45 frames, one with 1281 at 60.
  App::frameRate = Device::Facts().memory < kSmallMemory ? 45 : 60;
  Devices::IsIPhoneX();  // classified before any screen asks
}

void PreloaderScript::OnStart() {
  QorvGameConstants::Initialize();
  // When the start is refused, the session is not counted and ReportWhenReady does not run, so its
  // half of the bar stays empty.
  if (!ScriptableObjectHolder::CanStart()) return;
  ++Saved::SessionCount;
  ReportSession();
  PlayDays::Count();
  GAHelper::UserProperty("unlock_style_event", Saved::MultiPlayerUnlocked == 1 ? 1 : 0);
  GAHelper::UserProperty("unlock_voting", Saved::VotingUnlocked ? 1 : 0);
  GameDatas::HandleUpdateScenario();
  if (!Saved::IsSoundOn) SoundManager::Instance().ToggleSound(false, false);
  StartRoutine(ReportWhenReady());
}

Routine PreloaderScript::ReportWhenReady() {
  // The same message goes out whether the game has loaded or the ten seconds have passed, so
  // whoever hears it cannot take isLoaded for granted.
  const double patience = Time::RealNow() + kPatience;
  co_await Until([patience] { return Qorv::GameManager::isLoaded || Time::RealNow() > patience; });
  Messages::Send("DownloadResponse", "Game Ready");
}

void PreloaderScript::UpdateProgress(float percent) {
  // The method is static and driven by messages, so it can be called when there is no screen.
  if (!instance) return;
  Slider& bar = *instance->progressBar;
  bar.SetValue(bar.Value() + percent);
  // Rounding up lets a sum that falls just short, such as 99.9, count as full. The scene check
  // drops reports that arrive after the preloader has been left.
  if (std::ceil(bar.Value()) < 100 || LevelLoader::GetActiveSceneName() != Strings::SCENE_PRELOADER ||
      !ScriptableObjectHolder::CanStart())
    return;
  // On the screen itself, so that no notice that opens in between can cancel it.
  instance->CancelCalls("LoadIntro");
  // With the cancel above, a further report starts the second anew and does not load the intro
  // twice.
  instance->CallLater("LoadIntro", 1, [] { instance->LoadIntro(); });
}

void PreloaderScript::LoadIntro() {
  // Has to come before the intro opens, because CloseFirstSteps reads the step as soon as
  // IntroScript is enabled.
  SetFTUE();
  GoStraightTo(Place::intro);
}
