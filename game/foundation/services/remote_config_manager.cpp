/*
 * Starts the back end in a routine, then fetches the remote configuration and tells those who wait
 * for it. BringUp sets IsFirebaseInitialized, which lets the getters ask the service, and starts
 * Identify and Fetch side by side. Fetch only sets HasFetchCompleted; a repeating timer sees that
 * flag and raises the waiting callbacks, so fetchAgain can still serve them after a failed first
 * try. If the back end does not start, the getters keep returning the caller's default.
 */
#include "game/foundation/services/remote_config_manager.h"

#include <limits>

#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/tween/tween.h"
#include "game/foundation/constants/run_state.h"
#include "game/foundation/timing/singleton.h"
#include "platform/analytics/analytics.h"
#include "platform/back_end/back_end.h"
#include "platform/crash_reports/crash_reports.h"
#include "platform/remote_config/remote_config.h"

using namespace engine;
using Outcome = platform::RemoteConfigService::Outcome;

COMPONENT(RemoteConfigManager, (), ())

namespace {

constexpr double kCacheSeconds = 30;
// Between two looks at whether something has arrived, in real seconds.
constexpr float kPoll = 0.5f;

template <class Number>
Number FetchNumber(const std::string& key, Number otherwise) {
  if (!RemoteConfigManager::IsFirebaseInitialized) return otherwise;
  auto text = platform::RemoteConfig().Get(key);
  auto number = text ? ParseNumber<double>(*text) : std::nullopt;
  using Limits = std::numeric_limits<Number>;
  // Checked before the cast, because converting a double outside the range of the target type is
  // undefined. For int, "3000000000" gives the default, while "2.9" passes and is cut to 2.
  const bool fits = number && *number >= Limits::lowest() && *number <= Limits::max();
  return fits ? static_cast<Number>(*number) : otherwise;
}

}  // namespace

int RemoteConfigManager::FetchInt(const std::string& name, int otherwise) {
  return FetchNumber(name, otherwise);
}
float RemoteConfigManager::FetchFloat(const std::string& name, float otherwise) {
  return FetchNumber(name, otherwise);
}
std::string RemoteConfigManager::FetchString(const std::string& name, const std::string& otherwise) {
  return IsFirebaseInitialized ? platform::RemoteConfig().Get(name).value_or("") : otherwise;
}

void RemoteConfigManager::OnCreate() { BecomeTheOne(instance, this); }

void RemoteConfigManager::OnStart() { StartRoutine(BringUp()); }

Routine RemoteConfigManager::BringUp() {
  // The start's progress bar counts these messages; this one says that the work has begun.
  Messages::Send("DownloadResponse", "RemoteConfig Initialized");
  std::string fault;
  co_await platform::BackEnd().Start(fault);
  if (!fault.empty()) {
    Messages::Send("DownloadResponse", "RemoteConfig Not Initialized");
    LogError("[RemoteConfig:] QORV_ERROR: {}", fault);
    co_return;
  }
  platform::CrashReports::Start();
  co_await RealSeconds(kPoll);
  // Set before the event is raised, so a listener that reads a value finds the back end ready.
  IsFirebaseInitialized = true;
  OnFirebaseInitedAction.Raise();

  StartRoutine(Identify());
  StartRoutine(Fetch());
  co_await RealSeconds(kPoll);
  tween::Every(this, kPoll, [this] { TryFireCompletionAction(); }).RealTime().Id("TryFireCompletionAction");
}

Routine RemoteConfigManager::Identify() {
  std::string id;
  co_await platform::BackEnd().GetInstallationId(id);
  // Keeps the id non-empty when none came; RunState and both services then get the same "N".
  if (id.empty()) id = "N";
  RunState::FirebaseUserID = id;
  platform::CrashReports::SetUserId(id);
  platform::Analytics().SetUserId(id);
}

Routine RemoteConfigManager::Fetch() {
  Outcome outcome;
  co_await platform::RemoteConfig().Fetch(kCacheSeconds, outcome);
  if (outcome != Outcome::Success) {
    LogWarning("[RemoteConfig:] {}",
               outcome == Outcome::Throttled ? "Fetch throttled" : "Fetch encountered an error.");
    co_return;
  }
  // Before anyone hears of it, so that nobody reads the old values.
  platform::RemoteConfig().Activate();
  HasFetchCompleted = true;
  LogInfo("[RemoteConfig:] Fetch completed successfully!");
}

void RemoteConfigManager::fetchAgain() {
  if (IsFirebaseInitialized) StartRoutine(Fetch());
}

void RemoteConfigManager::TryFireCompletionAction() {
  if (!HasFetchCompleted) return;
  Tweens::KillId("TryFireCompletionAction");
  // Moves the listeners out first, so the static event is already empty while they run and keeps
  // no callbacks afterwards.
  auto loaded = std::exchange(OnRemoteConfigLoadedAction, {});
  loaded.Raise();
}

void RemoteConfigManager::WhenLoaded(engine::Referable* owner, std::function<void()> apply) {
  // Between the end of the fetch and the timer tick that notices it, a new caller is served at
  // once and so runs ahead of those already waiting.
  if (HasFetchCompleted) apply();
  else if (owner) OnRemoteConfigLoadedAction.Add(owner, std::move(apply));
  else OnRemoteConfigLoadedAction.Add(std::move(apply));
}
