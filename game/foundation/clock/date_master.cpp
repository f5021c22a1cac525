#include "game/foundation/clock/date_master.h"

#include <algorithm>
#include <cmath>
#include <nlohmann/json.hpp>

#include "engine/core/json.h"
#include "engine/core/log.h"
#include "engine/device/device.h"
#include "engine/net/http.h"
#include "engine/settings/settings.h"
#include "game/analytics/events/ads.h"
#include "game/foundation/constants/app_configuration.h"
#include "game/foundation/timing/singleton.h"
#include "game/persistence/saved.h"

using namespace engine;
using namespace std::chrono_literals;

COMPONENT(DateMaster, (), ())
COMPONENT(DayTrackEventHandler, (), ())

namespace {

constexpr int kLeastStorage = 20;  // megabytes
constexpr int kRetries = 3;

constexpr const char* kFirstStart = "DateString";
constexpr const char* kLastVisit = "lastSavedDateString";
constexpr const char* kInstallDay = "installDay";
constexpr const char* kDayCounted = "day_date_key";
constexpr const char* kDayCounter = "day_counter_key";

std::optional<DateTime> Load(const char* key) { return DateTime::Unpack(Settings::GetText(key)); }
void Store(const char* key, const DateTime& date) { Settings::SetText(key, date.Pack()); }

}  // namespace

void DateMaster::OnCreate() { BecomeTheOne(instance, this); }

void DateMaster::OnStart() {
  if (Device::FreeStorage() > kLeastStorage) StartRoutine(AskWorldClock());
}

Routine DateMaster::AskWorldClock() {
  const std::string address = AppConfiguration::APP_CONFIG.WorldClockUrl;
  for (int tries = 0; !address.empty() && tries <= kRetries; ++tries) {
    auto request = Http::Get(address, {.timeout = 20});
    if (!co_await request->End()) continue;
    std::optional<DateTime> date;
    Guard("[DateMaster:] QORV_ERROR: InitializeDate", [&] {
      date = DateTime::Parse(ParseJson(request->Text()).at("currentDateTime").get<std::string>());
    });
    Begin(date.value_or(DateTime::Now()));
    co_return;
  }
  Begin(DateTime::Now());
}

void DateMaster::Begin(DateTime now) {
  currentDate = now;
  if (!Load(kFirstStart)) Store(kFirstStart, now);
  oldDate = Load(kFirstStart).value_or(now);
  isInitialized = true;
}

int DateMaster::ConsecutiveDays() const {
  auto last = Load(kLastVisit);
  return last ? static_cast<int>(Days(DateTime::Now().Date() - last->Date())) : 0;
}

int DateMaster::returnDays() const { return static_cast<int>(Days(currentDate - oldDate) + 1); }

int DateMaster::returnDay() {
  if (!isInitialized) Begin(DateTime::Now());
  return static_cast<int>(std::nearbyint(static_cast<float>(Days(currentDate - oldDate) + 1)));
}

// The first start notes the day a moment after it has taken the time.
int DateMaster::returnInstallationDay() const {
  const double days = Days(currentDate - Load(kInstallDay).value_or(currentDate));
  return static_cast<int>(std::max(days, 0.0)) + 1;
}

void DateMaster::ResetAppReaterValues() {
  Store(kFirstStart, DateTime::Now());
  oldDate = DateTime::Now();
  Saved::RateUs_CountDay_1 = Saved::RateUs_CountDay_2 = Saved::RateUs_CountDay_3 = 0;
  Saved::RateUs_PopupShownDay_1 = Saved::RateUs_PopupShownDay_2 = Saved::RateUs_PopupShownDay_3 = false;
  Saved::RateUsDone = false;
  Saved::RateUsPopupCount = 0;
}

int DayTrackEventHandler::Day() { return Settings::GetInt(kDayCounter); }

void DayTrackEventHandler::OnCreate() {
  DateTime now = DateTime::Now();
  auto counted = Load(kDayCounted);
  if (counted && now - *counted <= 24h) return;
  Store(kDayCounted, now);
  if (!counted) return;
  Settings::SetInt(kDayCounter, Day() + 1);
  QorvFireBaseEvents::RetentionEvent(Day());
}
