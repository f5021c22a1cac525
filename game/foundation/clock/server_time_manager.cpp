#include "game/foundation/clock/server_time_manager.h"

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/core/text.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "engine/time/clock.h"
#include "game/foundation/constants/formats.h"
#include "game/foundation/timing/singleton.h"

using namespace engine;

COMPONENT(ServerTimeManager, (worldClockUrl, m_maxRetries), ())

namespace {

constexpr int kStorageNeeded = 20;  // megabytes

std::int64_t DeviceTime() { return Formats::TimeHelper::GetCurrentEpochTime(); }

// The moment in the server's answer, or none.
std::optional<std::int64_t> ReadAnswer(std::string_view answer) {
  std::optional<std::int64_t> moment;
  Guard("[ServerTimeManager]", [&] {
    moment = ParseNumber<std::int64_t>(ParseJson(answer).at("currentDateTime").get<std::string>());
  });
  return moment;
}

}  // namespace

std::int64_t ServerTimeManager::NOW() {
  return Insance ? static_cast<std::int64_t>(Insance->m_now) : DeviceTime();
}

void ServerTimeManager::OnCreate() { BecomeTheOne(Insance, this); }

void ServerTimeManager::OnStart() {
  if (worldClockUrl.empty()) worldClockUrl = Settings::GetText("time_feed_address");
  if (Device::FreeStorage() > kStorageNeeded) StartRoutine(Fetch());
}

void ServerTimeManager::OnUpdate() {
  if (isInitialized) m_now += Time::Delta() * 1000.0;
}

void ServerTimeManager::Set(std::int64_t now) {
  m_now = static_cast<double>(now);
  isInitialized = true;
}

Routine ServerTimeManager::Fetch() {
  if (worldClockUrl.empty()) {
    Set(DeviceTime());
    co_return;
  }
  for (;; ++connectrionRetries) {
    auto request = Http::Get(worldClockUrl, {.timeout = 20});
    if (co_await request->End()) {
      Set(ReadAnswer(request->Text()).value_or(DeviceTime()));
      co_return;
    }
    if (connectrionRetries >= m_maxRetries) break;
  }
  Set(DeviceTime());
}

void ServerTimeManager::Refresh(bool isDue) {
  if (Device::FreeStorage() <= kStorageNeeded) return;
  if (isDue && !isActualTimeSet) StartRoutine(Fetch());
  isActualTimeSet = isDue;
}
