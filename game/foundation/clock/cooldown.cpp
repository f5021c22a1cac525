#include "game/foundation/clock/cooldown.h"

#include <fmt/core.h>

#include <algorithm>

#include "engine/core/log.h"
#include "engine/settings/settings.h"
#include "game/foundation/texts/text_localization.h"

using namespace engine;
using namespace std::chrono;

Cooldown Cooldown::Stored(const char* key, double intervalSeconds) {
  constexpr double kLongest = 1e9;  // seconds; a remote value may be anything
  const std::string text = Settings::GetText(key);
  const duration<double> interval(intervalSeconds > 0 ? std::min(intervalSeconds, kLongest) : 0);
  const Cooldown stored{DateTime::Parse(text), round<milliseconds>(interval)};
  if (!text.empty() && !stored.claimed) {
    LogError("[Cooldown:] {} holds no time: {:.60}", key, text);
    Forget(key);
  }
  return stored;
}

void Cooldown::Store(const char* key, const DateTime& claimed) {
  Settings::SetText(key, claimed.IsoText());
  Settings::Save();
}

void Cooldown::Forget(const char* key) {
  Settings::SetText(key, "");
  Settings::Save();
}

bool Cooldown::IsOver(const DateTime& now) const { return !claimed || abs(now - *claimed) >= interval; }

Cooldown::Span Cooldown::Remaining(const DateTime& now) const {
  return claimed ? interval - (now - *claimed) : interval;
}

std::string CountdownText(Cooldown::Span left) {
  if (left >= days(2))
    return fmt::format("{} {}", floor<days>(left).count(), TextLocalization::GetText("daytext"));
  const auto all = std::max<std::int64_t>(duration_cast<seconds>(left).count(), 0);
  return fmt::format("{:02}:{:02}:{:02}", all / 3600, all / 60 % 60, all % 60);
}
