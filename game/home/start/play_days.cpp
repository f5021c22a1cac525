/*
 * Keeps the number of days played in a row: Count measures the distance from the last counted day,
 * raises or clears the saved number and then stores today.
 */
#include "engine/settings/settings.h"
#include "engine/time/date_time.h"
#include "game/analytics/ga_helper.h"
#include "game/foundation/clock/date_master.h"
#include "game/gamedata/state/game_datas.h"
#include "game/home/start/preloader.h"
#include "game/persistence/saved.h"

using engine::DateTime;
using engine::Settings;

namespace {
constexpr const char* kLastDay = "lastSavedDateString";

void StoreToday() {
  if (GameDatas::DiskSpaceAvailable()) Settings::SetText(kLastDay, DateTime::Now().Date().Pack());
}
}  // namespace

void PlayDays::Count() {
  if (!Settings::Has(kLastDay)) StoreToday();
  switch (After(DateMaster::instance ? DateMaster::instance->ConsecutiveDays() : 0)) {
    // On the same day nothing is stored or reported, so several sessions a day count once.
    case Change::None: return;
    case Change::NextDay:
      ++Saved::ConsecutiveDay;
      GAHelper::UserProperty("consec_days_played", Saved::ConsecutiveDay);
      break;
    case Change::Gap:
      // The old count is reported before it is cleared: after 5 days in a row and a gap, 5 goes
      // out and 0 is kept.
      GAHelper::UserProperty("days_since_lastplay", Saved::ConsecutiveDay);
      Saved::ConsecutiveDay = 0;
      break;
  }
  StoreToday();
}
