#include "game/economy/gifts/timer.h"

#include "engine/core/text.h"
#include "engine/settings/settings.h"
#include "game/economy/gifts/reward_system.h"

using namespace engine;
using namespace std::chrono;

COMPONENT(Timer, (time), ())
COMPONENT_BASE(MiniGameTimeManager, Component, (statusPanel, timerPanel, timer))

void Timer::SetTimer(const DateTime& endTime) {
  endTime_ = endTime;
  timerSet_ = true;
  Restart();
}

void Timer::Restart() {
  StopRoutines();
  if (timerSet_ && IsActiveAndEnabled()) StartRoutine(Countdown());
}

Routine Timer::Countdown() {
  for (DateTime::Span left; (left = endTime_ - RewardSystem::Now()).count() > 0;) {
    time->SetText(CountdownText(left));
    onTimerUpdate.Raise();
    co_await RealSeconds(1);
  }
  time->SetText(CountdownText({}));
  timerSet_ = false;
  onTimerFiredEvent.Raise();
}

DateTime MiniGameTimeManager::WaitEnds(const char* key, int interval) {
  const DateTime now = RewardSystem::Now();
  // A claim that lies further ahead was made by a wrong clock, and counts as made now.
  if (LastUnlock(key) > now + seconds(interval)) SetLastUnlock(key, now);
  return LastUnlock(key) + seconds(interval);
}

DateTime MiniGameTimeManager::LastUnlock(const char* key) {
  constexpr std::int64_t kFarthest = 300'000'000'000;  // seconds: about the year 9999
  const std::string text = Settings::GetText(key);
  // Below 0 where it is still 1969: a device that has lost its time begins with 1970 in UTC.
  const auto since = ParseNumber<std::int64_t>(text);
  if (since && *since > -kFarthest && *since < kFarthest) return DateTime::FromUnix(seconds(*since));
  if (!text.empty()) {
    LogError("[MiniGameTimeManager:] {} holds no time: {:.60}", key, text);
    Settings::SetText(key, "0");
  }
  return DateTime::FromUnix({});
}

void MiniGameTimeManager::SetLastUnlock(const char* key, const DateTime& moment) {
  // Rounding up would leave a wait that was just called off a fraction of a second to run.
  Settings::SetText(key, std::to_string(floor<seconds>(moment.SinceEpoch()).count()));
  Settings::Save();
}
