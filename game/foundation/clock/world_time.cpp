#include "game/foundation/clock/world_time.h"

#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/net/http.h"
#include "game/foundation/constants/app_configuration.h"

using namespace engine;

COMPONENT_BASE(WorldTime, Component, (useWorldClockApi, maxRetries))

namespace {
constexpr double kTimeLimit = 5;  // seconds for one request: screens wait for the answer
}

void WorldTime::OnStart() {
  if (!MayRun()) return;
  isActualTimeSet = true;
  StartRoutine(Begin());
  CallRepeating("UpdateNowTime", 1, 1, [this] { UpdateNowTime(); });
}

Routine WorldTime::Begin() {
  co_await InitializeDate();
  Initialized();
}

void WorldTime::UpdateNowTime() {
  now = DateTime::Now() + GlobalTimeOffset;
  if (!std::exchange(isActualTimeSet, true)) StartRoutine(InitializeDate());
  Tick();
}

void WorldTime::Refresh(bool isDue) {
  if (!MayRun()) return;
  if (isDue) UpdateNowTime();
  else isActualTimeSet = false;
}

Routine WorldTime::InitializeDate() {
  const std::string address = useWorldClockApi ? AppConfiguration::APP_CONFIG.WorldClockUrl : "";
  DateTime::Span offset{};
  while (!address.empty()) {
    auto request = Http::Get(address, {.timeout = kTimeLimit});
    if (co_await request->End()) {
      offset = OffsetOf(std::string(request->Text()));
      break;
    }
    if (connectrionRetries >= maxRetries) {
      isErrorConnect = true;
      errorMessage = request->Error();
      LogError("Error Loading World Clock:{}", errorMessage);
      break;
    }
    LogError("Error Loading World Clock. Retrying connection {}", ++connectrionRetries);
  }
  GlobalTimeOffset = offset;
  now = DateTime::Now() + offset;
  isInitialized = true;
}

DateTime::Span WorldTime::OffsetOf(const std::string& answer) {
  if (answer.empty()) return {};
  std::string fault = "there is no date";
  try {
    // Services write null for what they do not know.
    Json known = ParseJson(answer);
    for (auto field = known.begin(); known.is_object() && field != known.end();)
      field = field->is_null() ? known.erase(field) : std::next(field);
    ReadJson(worldClock = {}, known);
    if (auto date = DateTime::Parse(worldClock.currentDateTime)) return *date - DateTime::Now();
  } catch (const JsonError& error) {
    fault = error.what();
  }
  LogError("REWARD SYSTEM InitializeDate: clockJson: {:.200} Message: {}", answer, fault);
  return {};
}
